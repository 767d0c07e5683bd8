import { App, after, resources } from '../../engine';
import { Common } from '../Common';
import { LoadingComponent } from './LoadingComponent';
import { Main } from './Main';
import { isDacePfWidth, page } from './page';
import { resourceRoot } from './resourceRoot';

const WIDTH = 640;
const HEIGHT = 1136;
const NARROW_HEIGHT = 960;
/** Without the list of resources there is no game. */
const TRY_AGAIN = 3000;

/** Puts the empty stage into the page. */
export async function openStage(player: HTMLElement): Promise<App> {
  const app = new App(player, WIDTH, HEIGHT);
  await app.start();
  return app;
}

/** Loads all that the game needs to begin, and begins. */
export async function loadResource(app: App): Promise<void> {
  const root = resourceRoot();
  console.log('加载路径: ', root);
  LoadingComponent.resourceSrc = root;
  const version = page.versionId ?? Math.random();
  resources.versionUrl = (url) => `${url}?v=${version}`;
  const config = `${root}${Main.isHobbet() ? 'default2' : 'default'}.res.json`;
  await new Promise<void>((done) => {
    const load = () => resources.loadConfig(config, root, done, () => after(TRY_AGAIN, load));
    load();
  });
  Common.stage = app.stage;
  if (isDacePfWidth()) app.setSize(WIDTH, NARROW_HEIGHT);
  Main.loginVars.os = Main.isIOS ? 2 : 1;
  Common.initGame();
}
