import { Component, type Group, type Parts, type Picture, resources, stopTweens, tween } from '../../engine';
import { fetchFirst } from '../../ui/anim/loadAll';
import { MapBgPanelSkin } from './skins';

/** How far each layer moves in one march, the farthest layer first. Near layers move faster. */
const WAY = [160, 320, 640];
/** The layers' pictures and their widths. */
const LAYERS = [
  ['_2_jpg', 800],
  ['_1_png', 960],
  ['_0_png', 1280],
] as const;
const SCREEN = 640;
/** How much may show beyond the screen's edges while the earth shakes. */
const EDGE = 16;
/** The land of battles that name none. */
const USUAL = 2;

const filesOf = (map: number) => LAYERS.map(([file]) => `map${map}${file}`);

/** Loads a land for a screen that starts with it. */
export const fetchLand = (map = USUAL) => fetchFirst(...filesOf(map));

const SHAKES = 7;
const SHAKE = 60;

export interface MapBgPanel extends Parts<typeof MapBgPanelSkin> {}

/**
 * The land on which a battle is fought. Each layer repeats its picture and the mirrored one in turns, so that the
 * march from wave to wave never comes to an end.
 */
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

  /** Shows the start of a land. `ready` runs as soon as all layers have loaded. */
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
        // Skips the fade-in. Half transparent layers would look like two lands at once.
        for (const [, ...pictures] of this.layers) for (const picture of pictures) picture.settle();
        ready();
      });
    });
    this.marched = 0;
  }

  /** Moves the land past the marching heroes. */
  march(ms: number): void {
    this.stop();
    tween<MapBgPanel>(this).to({ marched: Math.floor(this.way) + 1 }, ms);
  }

  /** Jumps to the end of the first march, because nobody marches to a battle between players. */
  arrive(): void {
    this.stop();
    this.marched = 1;
  }

  /** How many marches the land has moved so far. */
  get marched(): number {
    return this.way;
  }
  set marched(way: number) {
    this.way = way;
    this.layers.forEach(([layer, plain, mirrored], i) => {
      const [, width] = LAYERS[i]!;
      const at = way * WAY[i]!;
      layer.x = -at;
      // Numbers of the pictures at the left edge of the screen and at the right one.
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

  /** Shakes the earth after `delay` ms. It takes the same time at any speed of the playback. */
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
