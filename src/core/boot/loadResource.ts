import { App, after, Container, Picture, resources } from '../../engine';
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
  layOut(app);
  Main.loginVars.os = Main.isIOS ? 2 : 1;
  Common.initGame();
}

/** Gives the game its place on screens that are not like the others. */
function layOut(app: App): void {
  const { stage } = app;
  Common.stage = stage;
  const { screenWidth, screenHeight } = page.sysdata ?? {};
  if (Number(page.isIphoneX) === 1 && screenWidth && screenHeight) {
    const height = (WIDTH / screenWidth) * screenHeight;
    app.setSize(WIDTH, height);
    const behind = stage.addChild(new Picture('1bg_jpg'));
    Object.assign(behind, { width: WIDTH, height });
    Main.Offsety = (height - HEIGHT) / 2;
    Common.stage = stage.addChild(new Container());
    Object.assign(Common.stage, { width: WIDTH, height: HEIGHT, y: Main.Offsety });
  } else if (isDacePfWidth()) {
    app.setSize(WIDTH, NARROW_HEIGHT);
  }
}
