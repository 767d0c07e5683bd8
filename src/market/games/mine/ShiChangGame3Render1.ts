import { ease, type Parts, stopTweens, tween } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { SoundManager } from '../../../ui/sound/SoundManager';
import { burst } from '../juice';
import { Dig, Lode, type scg3Mineral } from './MineData';
import { ORE, ShiChangGame3Render1Skin, SQUARE } from './skins';

const MIDDLE = { x: SQUARE.width / 2, y: SQUARE.height / 2 };
/** ms of one blow of the pickaxe, and the ms within which the squares of a new mine appear one by one. */
const [BLOW, SPREAD] = [150, 300];
const BLOWS = 2;
const POP = 320;

/** No rock looks like the one beside it. */
const ROCKS = ['273g3_json.cover1', '273g3_json.cover2', '273g3_json.cover3', '273g3_json.cover4'];

export interface ShiChangGame3Render1 extends Parts<typeof ShiChangGame3Render1Skin> {}

/** A square of the mine: a rock until the player has looked behind it, then what is there. */
export class ShiChangGame3Render1 extends ListRenderer<scg3Mineral> {
  static override readonly skin = ShiChangGame3Render1Skin;

  constructor() {
    super();
    this.touchChildren = false;
    Object.assign(this.cover, MIDDLE);
  }

  protected override draw({ pos, type, state }: scg3Mineral): void {
    this.cover.source = ROCKS[(pos + 2 * Math.floor((pos - 1) / 3)) % ROCKS.length];
    stopTweens(this.cover);
    Object.assign(this.cover, { visible: type === Lode.unknown, scaleX: 1, scaleY: 1, alpha: 1 });
    this.pick.visible = false;
    const hasOre = type > Lode.none && state === Dig.ready;
    this.bg.source = `273g3_json.g3_kdb${Math.max(Lode.none, type) + 1}`;
    this.bg.grey = state === Dig.done;
    this.ore.visible = hasOre;
    if (hasOre) this.ore.source = `273g3_json.g3_ore${type}`;
    this.shine.show(hasOre && type === Lode.rich ? 'jigaokuang' : '');
  }

  get isDigging(): boolean {
    return this.pick.visible;
  }

  /** Lets the rock pop up when a mine is new. Each one does so at a moment of its own. */
  appear(): void {
    const { cover } = this;
    stopTweens(cover);
    Object.assign(cover, { scaleX: 0, scaleY: 0 });
    tween(cover)
      .wait(Math.random() * SPREAD)
      .to({ scaleX: 1, scaleY: 1 }, POP, ease.backOut);
  }

  /** Breaks the rock with the pickaxe, then shows what the square holds. */
  dig(square: scg3Mineral, then: () => void): void {
    const { pick, cover } = this;
    stopTweens(pick);
    Object.assign(pick, { visible: true, rotation: 60 });
    const digging = tween(pick);
    for (let i = 0; i < BLOWS; i++)
      digging
        .to({ rotation: 74 }, BLOW * 0.45, ease.quadOut)
        .to({ rotation: -8 }, BLOW * 0.55, ease.quadIn)
        .call(() => {
          SoundManager.instance.play('pick_mp3', 1, false, true);
          burst(this, '273g3_json.stone', { ...MIDDLE, count: 5, size: 20 });
        });
    digging.call(() => {
      SoundManager.instance.play('crumble_mp3');
      burst(this, '273g3_json.stone', { ...MIDDLE, count: 10, size: 34 });
      this.data = square;
      Object.assign(cover, { visible: true });
      tween(cover).to({ alpha: 0, scaleX: 1.15, scaleY: 1.15 }, 160).set({ visible: false });
      this.popOre();
      then();
    });
  }

  private popOre(): void {
    const { ore } = this;
    stopTweens(ore);
    Object.assign(ore, { scaleX: 0.2, scaleY: 0.2, x: MIDDLE.x, y: MIDDLE.y });
    tween(ore).to({ scaleX: 1, scaleY: 1, ...ORE }, POP, ease.backOut);
  }
}
