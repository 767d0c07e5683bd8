import { App, resources } from '../../engine';
import { Common } from '../Common';
import { fetchFeatures } from '../wholeGame';
import { Channel } from './Channel';
import { LoadingComponent } from './LoadingComponent';
import { isDacePfWidth, page } from './page';
import { resourceRoot } from './resourceRoot';
import { firstGroup } from './startUp';

const WIDTH = 640;
const HEIGHT = 1136;
const NARROW_HEIGHT = 960;
/**
 * ms until the client asks for the list of resources again. It never gives up, because there is no game without the
 * list.
 */
const TRY_AGAIN = 3000;

/** Puts the empty stage into the page. */
export async function openStage(player: HTMLElement): Promise<App> {
  const app = new App(player, WIDTH, HEIGHT);
  await app.start();
  return app;
}

/**
 * Loads all that the game needs to begin, and starts it. Most of the player's wait is for the network. So the network
 * is never idle, and what the player sees first is loaded first.
 */
export async function loadResource(player: HTMLElement): Promise<App> {
  await fetchList();
  fetchFeatures();
  await fetchConfig();
  resources.loadUrl(LoadingComponent.picture);
  // Building the stage keeps a slow phone busy for half a second. The tables load meanwhile.
  resources.loadAhead(firstGroup());
  const app = await openStage(player);
  Common.stage = app.stage;
  if (isDacePfWidth()) app.setSize(WIDTH, NARROW_HEIGHT);
  Channel.loginVars.os = Channel.isIOS ? 2 : 1;
  Common.initGame();
  return app;
}

async function fetchList(): Promise<void> {
  const root = resourceRoot();
  console.log('加载路径: ', root);
  LoadingComponent.resourceSrc = root;
  const version = page.versionId ?? Math.random();
  resources.versionUrl = (url) => `${url}?v=${version}`;
  const config = `${root}${Channel.isHobbet() ? 'default2' : 'default'}.res.json`;
  await new Promise<void>((done) => {
    const load = () => resources.loadConfig(config, root, done, () => setTimeout(load, TRY_AGAIN));
    load();
  });
}

async function fetchConfig(): Promise<void> {
  resources.loadAhead('preload1');
  await new Promise<void>((done) => resources.insist(['config_json'], done));
  Common.config.initConfig();
  const version = `${page.versionId ?? ''}${Common.config.getConfig('versionId') ?? ''}`;
  resources.versionUrl = (url) => `${url}?v=${version}`;
}
