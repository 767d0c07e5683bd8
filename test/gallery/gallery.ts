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

/** Opens and closes pages without loading the client again. */
const gallery = {
  names: Object.keys(pages).map((file) => file.replace(/.*\/|\.ts/g, '')),

  async open(name: string): Promise<void> {
    gallery.close();
    (await pages[`./pages/${name}.ts`]?.())?.default();
  },

  close(): void {
    for (const layer of layers) layer.removeChildren();
    // Popups lie above the layers.
    const { stage } = Common;
    for (const child of [...stage.children].slice(1 + layers.length)) stage.removeChild(child);
  },
};
const layers = [Common.sceneLayer, Common.uiLayer, Common.popLayer];

const load = (...keys: string[]) =>
  Promise.all(keys.map((key) => new Promise((done) => resources.load(key, done))));

function listPages(): void {
  for (const name of gallery.names) {
    const link = Object.assign(document.createElement('a'), { href: `?page=${name}`, textContent: name });
    document.body.append(link);
  }
}

async function show(name: string): Promise<void> {
  install();
  const player = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'player' }));
  Main.app = await openStage(player);
  Object.assign(window, { Main, gallery });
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
  for (const layer of layers) stage.addChild(layer);
  meetPlayer();
  await gallery.open(name);
  document.title = 'ready';
}

if (wanted && gallery.names.includes(wanted)) show(wanted);
else listPages();
