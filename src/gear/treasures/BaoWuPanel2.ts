/*
 * Shows one treasure as a grid of covered pieces and lets the player pay to restore them one at a
 * time. Opening it clears the last answer, draws what is known and asks the server for the pieces;
 * each later data event redraws from BaoWuData. A restored piece first fades under a flash, during
 * which redraws are held back, and then the popup is drawn anew. If that completes the treasure,
 * the picture gives way to its figure.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { type Parts, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { canPay, haveAndNeed } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../ui/records';
import { BaoWuData } from './BaoWuData';
import type { BaoWuVo } from './BaoWuDefinition';
import { BaoWuChaxEvent1, BaoWuFuyEvent } from './BaoWuEvents';
import { BaoWuPanel2Skin, BaoWuRender3Skin, GROWN, PICTURE, WITH_PRICE, WITHOUT } from './skins';

const PIECES = 1005155;
const TOO_LITTLE = 100154;
const RULES = [1005136, 5] as const;
/** How long the flash covers a new piece, in ms. */
const FLASH = 1500;

/**
 * Merges with the class of the same name, which gives it typed fields for the parts of its skin.
 */
export interface BaoWuPanel2 extends Parts<typeof BaoWuPanel2Skin> {}

/** A treasure as a picture in pieces. When the last piece is restored, the treasure itself appears. */
export class BaoWuPanel2 extends Popup {
  static override readonly skin = BaoWuPanel2Skin;

  static get instance(): BaoWuPanel2 {
    return only(BaoWuPanel2);
  }

  private shown: BaoWuVo | undefined;
  /**
   * True while a new piece fades. Until then showTreasure keeps the old drawing and restore sends
   * nothing.
   */
  private flashes = false;

  constructor() {
    super();
    this.list.cellClass = BaoWuRender3;
    this.btn.on('tap', this.restore, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(...RULES));
    this.item.on('tap', () => ShowRewardPanel.instance.show(this.item.vo as Thing));
    hear(this, BaoWuData.instance, 'update', this.showTreasure);
    hear(this, BaoWuData.instance, 'fyupdate', this.showRestored);
    hear(this, BagData.instance, 'update', this.showCost);
  }

  show(treasure: BaoWuVo): void {
    this.shown = treasure;
    this.flashes = false;
    // The answer for an earlier treasure is dropped before the first drawing, so that the popup
    // starts in its waiting state.
    BaoWuData.instance.baowVo = undefined;
    this.open();
    this.showTreasure();
    const { baowuId: treasureId } = treasure;
    dispatch(new BaoWuChaxEvent1({ treasureId }));
  }

  /** The numbers of the restored pieces. Undefined until the server has answered. */
  private get pieces(): readonly number[] | undefined {
    const { baowVo } = BaoWuData.instance;
    // An answer counts only if it is about the treasure on display, so a late one for another
    // treasure is ignored. With nothing shown and no answer both sides are undefined and the
    // result is an empty list, which is why callers check `shown` first.
    return baowVo?.treasureId === this.shown?.baowuId ? (baowVo?.list ?? []) : undefined;
  }

  private showTreasure(): void {
    const { shown, pieces } = this;
    if (!shown || this.flashes) return;
    // Before the answer the count comes from the tier's state, so the popup already has its right
    // height and does not jump.
    const restored = pieces?.length ?? BaoWuData.instance.stateOf(shown.baowuId)?.typeTreasureNum ?? 0;
    this.box.height = restored < shown.chip_num ? WITH_PRICE : WITHOUT;
    const whole = !!pieces && pieces.length >= shown.chip_num;
    // Both flags are false until the server has answered, which hides the picture, the pieces and
    // the button as well as the finished treasure.
    const open = !!pieces && !whole;
    this.nameLb.text = shown.name;
    this.note.text = shown.intro;
    this.num.text = pieces ? lang(PIECES, pieces.length, shown.chip_num) : '';
    // The animation of celebrate may still be running on these two parts. It is stopped before
    // their place, size and alpha are set back, or it would go on changing them.
    for (const part of [this.img0, this.treasure]) stopTweens(part);
    Object.assign(this.img0, { source: `${shown.pic}s_jpg`, alpha: 1, ...PICTURE });
    for (const part of [this.img0, this.list, this.btn, this.cost]) part.visible = open;
    this.btn.enabled = true;
    this.list.layout = { type: 'tile', columns: shown.row, gapX: 0, gapY: 0 };
    const rows = Math.ceil(shown.chip_num / shown.row);
    // The cells fill the picture exactly: 12 pieces in 4 columns make 3 rows, so each cell is 492
    // / 4 = 123 wide and 369 / 3 = 123 high.
    const size = { width: PICTURE.width / shown.row, height: PICTURE.height / rows };
    const cells = Array.from({ length: shown.chip_num }, (_, i) => ({
      n: i + 1,
      cover: `239_${shown.type}_json.${shown.pic}_${String(i + 1).padStart(2, '0')}`,
      size,
      open: !!pieces?.includes(i + 1),
    }));
    showRecords(this.list, cells);
    this.treasure.show(whole ? shown.pic : '');
    Object.assign(this.treasure, { alpha: 1, scale: GROWN });
    this.glow.visible = whole && shown.client_effect === 1;
    this.whole.visible = whole;
    this.showCost();
  }

  private showCost(): void {
    const [piece, copper] = thingsOf(this.shown?.cost);
    if (!piece) return;
    this.item.data = piece;
    // The cell's own count is hidden because the label beside it shows what the player has and
    // needs.
    this.item.count.visible = false;
    this.count.runs = haveAndNeed(piece);
    this.copper.text = copper ? AutoUtil.getNumberStr(amountOf(copper)) : '';
  }

  private restore(): void {
    const { shown } = this;
    if (!shown || this.flashes || !canPay(shown.cost, TOO_LITTLE)) return;
    const { baowuId: treasureId } = shown;
    dispatch(new BaoWuFuyEvent({ treasureId }));
  }

  /** Uncovers the new piece under a flash. */
  private showRestored(): void {
    const { suiNum } = BaoWuData.instance;
    const { shown } = this;
    if (!shown || !this.pieces) return;
    // The cells still show the state before this piece, so the new one is found by its number and
    // its cover can fade.
    const cell = this.list.cellsOf(BaoWuRender3).find(({ vo }) => vo?.n === suiNum);
    if (cell) {
      const x = PICTURE.x + cell.x + cell.width / 2;
      const y = PICTURE.y + cell.y + cell.height / 2;
      // Two types share one effect: types 1 and 2 play pingtu01, types 3 and 4 play pingtu02.
      EffectUtil.playMc(`pingtu0${Math.ceil(shown.type / 2)}`, x, y, this);
      tween(cell.img).to({ alpha: 0 }, FLASH);
      tween(cell.lb).to({ alpha: 0 }, FLASH);
    }
    this.flashes = true;
    this.btn.enabled = false;
    later(this, FLASH, () => {
      // The flag must fall first, or showTreasure would return at once. Its redraw also enables
      // the button again and sets `whole`, which the next step reads.
      this.flashes = false;
      this.showTreasure();
      if (this.whole.visible) this.celebrate();
    });
  }

  /** The picture shrinks away, and the treasure grows in its place. */
  private celebrate(): void {
    const { x, y, width, height } = PICTURE;
    // A fifth is cut from each side, so the picture shrinks towards its centre: x goes from 74 to
    // 172.4 and the width from 492 to 295.2.
    const small = { x: x + width / 5, y: y + height / 5, width: 0.6 * width, height: 0.6 * height };
    EffectUtil.playMc('huaban', x + width / 2, y + height / 2, this);
    // showTreasure has just hidden the picture because the treasure is whole.
    this.img0.visible = true;
    tween(this.img0)
      .wait(300)
      .to({ ...small, alpha: 0 }, 800);
    Object.assign(this.treasure, { alpha: 0, scale: 0.6 * GROWN });
    // The treasure starts at 1000 ms, while the picture fades until 1100 ms, so the two overlap
    // briefly.
    tween(this.treasure).wait(1000).to({ alpha: 1, scale: GROWN }, 800);
  }
}

/**
 * What a cell needs to draw itself. `n` counts from 1, and `open` means that the piece is
 * restored.
 */
interface Piece {
  n: number;
  cover: string;
  open: boolean;
  size: { width: number; height: number };
}

export interface BaoWuRender3 extends Parts<typeof BaoWuRender3Skin> {}

/** A piece of the picture. It is covered until it is restored. */
export class BaoWuRender3 extends ListRenderer<Piece> {
  static override readonly skin = BaoWuRender3Skin;

  protected override draw({ n, cover, open, size }: Piece): void {
    Object.assign(this, size);
    // The reused cell may still be fading from the treasure before.
    for (const part of [this.img, this.lb]) {
      stopTweens(part);
      Object.assign(part, size, { alpha: 1 });
    }
    this.img.source = cover;
    this.img.visible = !open;
    this.lb.text = open ? '' : String(n);
  }
}
