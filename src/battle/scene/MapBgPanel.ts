import { Component, type Group, type Parts, type Picture, resources, stopTweens, tween } from '../../engine';
import { fetchFirst } from '../../ui/anim/loadAll';
import { MapBgPanelSkin } from './skins';

/** How far a march leads through each layer, the farthest first: what is near passes quickly. */
const WAY = [160, 320, 640];
/** The layers' pictures and their widths. */
const LAYERS = [
  ['_2_jpg', 800],
  ['_1_png', 960],
  ['_0_png', 1280],
] as const;
const SCREEN = 640;
/** What may show beyond the screen's edges while the earth trembles. */
const EDGE = 16;
/** The land of those who name none. */
const USUAL = 2;

const filesOf = (map: number) => LAYERS.map(([file]) => `map${map}${file}`);

/** For a screen that begins with this land. */
export const fetchLand = (map = USUAL) => fetchFirst(...filesOf(map));

const SHAKES = 7;
const SHAKE = 60;

/**
 * The land on which a battle is fought. Each layer is its picture and the same mirrored, in turns, so that the
 * march from wave to wave never comes to its end.
 */
export interface MapBgPanel extends Parts<typeof MapBgPanelSkin> {}
export class MapBgPanel extends Component {
  static override readonly skin = MapBgPanelSkin;

  private way = 0;
  private readonly layers: [Group, Picture, Picture][] = [
    [this.group0, this.bg0, this.bg1],
    [this.group1, this.bg2, this.bg3],
    [this.group2, this.bg4, this.bg5],
  ];

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /** The beginning of a map. `ready` runs as soon as all of it is there. */
  show(map = USUAL, ready = () => {}): void {
    this.stop();
    let missing = this.layers.length;
    const files = filesOf(map);
    this.layers.forEach(([, plain, mirrored], i) => {
      const key = files[i]!;
      plain.source = mirrored.source = key;
      resources.loadFirst(key, () => {
        missing--;
        if (missing > 0) return;
        // Half faded in, the layers would look like two lands at once.
        for (const [, ...pictures] of this.layers) for (const picture of pictures) picture.settle();
        ready();
      });
    });
    this.marched = 0;
  }

  /** The heroes march on, and the land passes by. */
  march(ms: number): void {
    this.stop();
    tween<MapBgPanel>(this).to({ marched: Math.floor(this.way) + 1 }, ms);
  }

  /** The land at the end of the first march: nobody marches to a match. */
  arrive(): void {
    this.stop();
    this.marched = 1;
  }

  /** The number of marches so far. */
  get marched(): number {
    return this.way;
  }
  set marched(way: number) {
    this.way = way;
    this.layers.forEach(([layer, plain, mirrored], i) => {
      const [, width] = LAYERS[i]!;
      const at = way * WAY[i]!;
      layer.x = -at;
      // The one at the left edge of the screen, and the one after it.
      const first = Math.floor((at - EDGE) / width);
      const last = Math.floor((at + SCREEN + EDGE) / width);
      for (const i of first === last ? [first] : [first, last]) {
        if (i % 2 === 0) plain.x = i * width;
        else mirrored.x = (i + 1) * width;
      }
      plain.visible = first !== last || first % 2 === 0;
      mirrored.visible = first !== last || first % 2 !== 0;
    });
  }

  /** The earth trembles, after so many ms. It does not do so faster at a higher speed. */
  shark(delay = 0): void {
    this.steady();
    const shaking = tween(this.land).wait(delay);
    for (let i = 0; i < SHAKES; i++) shaking.to(i % 2 ? { x: 0, y: -12 } : { x: 12, y: 12 }, SHAKE);
    shaking.to({ x: 0, y: 0 }, SHAKE);
  }

  private steady(): void {
    stopTweens(this.land);
    Object.assign(this.land, { x: 0, y: 0 });
  }

  private stop(): void {
    stopTweens(this);
    this.steady();
  }

  override leaveStage(): void {
    this.stop();
    super.leaveStage();
  }
}
