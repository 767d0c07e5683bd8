import { install } from '../../src/app/install';
import { openStage } from '../../src/core/boot/loadResource';
import { Main } from '../../src/core/boot/Main';
import { Common } from '../../src/core/Common';
import { loadXml } from '../../src/core/tables/loadXml';
import { Picture, resources } from '../../src/engine';
import { meetPlayer } from './player';

export type Pages = Readonly<Record<string, () => Promise<{ default: () => void }>>>;

const layers = [Common.sceneLayer, Common.uiLayer, Common.popLayer];

const load = (...keys: string[]) =>
  Promise.all(keys.map((key) => new Promise((done) => resources.load(key, done))));

/** Loads what all screens need: the features, the tables and the shared pictures. */
export async function loadGame(): Promise<void> {
  install();
  const root = '/resource/';
  await new Promise<void>((done, failed) =>
    resources.loadConfig(`${root}default.res.json`, root, done, failed),
  );
  await load('config_json', 'data1_zip', 'data2_zip', 'data3_zip', 'ui_json', 'btn_json');
  Common.config.initConfig();
  for (const file of [1, 2, 3]) loadXml(file);
}

/** Starts the client as far as its screens need it, and shows one page. */
export async function openGallery(pages: Pages, first: string): Promise<void> {
  const player = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'player' }));
  Main.app = await openStage(player);
  await loadGame();
  const { stage } = Main.app;
  Common.stage = stage;
  const ground = stage.addChild(new Picture('uibg1_jpg'));
  Object.assign(ground, { width: stage.width, height: stage.height });
  for (const layer of layers) stage.addChild(layer);
  meetPlayer();

  /** Opens and closes pages without loading the client again. */
  const gallery = {
    names: Object.keys(pages),

    async open(name: string): Promise<void> {
      gallery.close();
      (await pages[name]?.())?.default();
    },

    close(): void {
      for (const layer of layers) layer.removeChildren();
      // Popups lie above the layers.
      for (const child of stage.children.slice(1 + layers.length)) stage.removeChild(child);
    },
  };
  Object.assign(window, { Main, gallery });
  await gallery.open(first);
}
