import '../../src/theme';
import { install } from '../../src/app/install';
import { openStage } from '../../src/core/boot/loadResource';
import { Main } from '../../src/core/boot/Main';
import { Common } from '../../src/core/Common';
import { loadXml } from '../../src/core/tables/loadXml';
import { Picture, resources } from '../../src/engine';
import { meetPlayer } from './player';

/**
 * Shows every control, clip and widget with the sandbox's data, without a login. `npm start`, then open
 * /test/gallery/ for the list of pages; `?page=popups` is one of them. Each file of `pages/` is a page: its
 * default export puts things onto the stage.
 */
const pages = import.meta.glob<{ default: () => void }>('./pages/*.ts');
const wanted = new URLSearchParams(location.search).get('page');
const page = wanted && pages[`./pages/${wanted}.ts`];

const load = (...keys: string[]) =>
  Promise.all(keys.map((key) => new Promise((done) => resources.load(key, done))));

function listPages(): void {
  for (const file of Object.keys(pages)) {
    const name = file.replace(/.*\/|\.ts/g, '');
    const link = Object.assign(document.createElement('a'), { href: `?page=${name}`, textContent: name });
    document.body.append(link);
  }
}

async function show(open: () => Promise<{ default: () => void }>): Promise<void> {
  install();
  const player = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'player' }));
  Main.app = await openStage(player);
  Object.assign(window, { Main });
  const root = '/resource/';
  await new Promise<void>((done, failed) =>
    resources.loadConfig(`${root}default.res.json`, root, done, failed),
  );
  await load('config_json', 'data1_zip', 'data2_zip', 'data3_zip', 'ui_json', 'btn_json');
  Common.config.initConfig();
  for (const file of [1, 2, 3]) loadXml(file);
  const { stage } = Main.app;
  Common.stage = stage;
  const ground = stage.addChild(new Picture('uibg1_jpg'));
  Object.assign(ground, { width: stage.width, height: stage.height });
  for (const layer of [Common.sceneLayer, Common.uiLayer, Common.popLayer]) stage.addChild(layer);
  meetPlayer();
  (await open()).default();
  document.title = 'ready';
}

if (page) show(page);
else listPages();
