import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, later } from '../../core/mvc/life';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import { type Parts, tween } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { haveAndNeed, holdingOf } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BaoWuData } from './BaoWuData';
import type { BaoWuVo } from './BaoWuDefinition';
import { BaoWuChaxEvent1, BaoWuFuyEvent } from './BaoWuEvents';
import { BaoWuPanel2Skin, BaoWuRender3Skin, PICTURE } from './skins';

const PIECES = 1005155;
const TOO_LITTLE = 100154;
const RULES = [1005162, 5] as const;
/** The flash over a piece, before it can be seen. */
const FLASH = 1500;

export interface BaoWuPanel2 extends Parts<typeof BaoWuPanel2Skin> {}

/** A treasure as a picture in pieces. With the last one it comes alive. */
export class BaoWuPanel2 extends Popup {
  static override readonly skin = BaoWuPanel2Skin;

  static get instance(): BaoWuPanel2 {
    return only(BaoWuPanel2);
  }

  private shown: BaoWuVo | undefined;
  private flashes = false;

  constructor() {
    super();
    this.list.cellClass = BaoWuRender3;
    this.btn.on('tap', this.restore, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(...RULES));
    this.item.on('tap', () => ShowRewardPanel.instance.show(this.item.vo as Thing));
    hear(this, BaoWuData.instance, 'update', this.showTreasure);
    hear(this, BaoWuData.instance, 'fyupdate', this.showRestored);
    hear(this, HongDianData.instance, 'update', this.showCost);
  }

  show(treasure: BaoWuVo): void {
    this.shown = treasure;
    this.flashes = false;
    BaoWuData.instance.baowVo = undefined;
    this.open();
    this.showTreasure();
    const { baowuId: treasureId } = treasure;
    MvcEventDispatcher.dispatch(Constants.UI_ID_BAOWU, new BaoWuChaxEvent1({ treasureId }));
  }

  private get pieces(): readonly number[] {
    const { baowVo } = BaoWuData.instance;
    return baowVo?.treasureId === this.shown?.baowuId ? (baowVo?.list ?? []) : [];
  }

  private showTreasure(): void {
    const { shown, pieces } = this;
    if (!shown || this.flashes) return;
    const whole = pieces.length >= shown.chip_num;
    this.nameLb.text = shown.name;
    this.note.text = shown.intro;
    this.num.text = lang(PIECES, pieces.length, shown.chip_num);
    this.img0.source = `${shown.pic}s_jpg`;
    this.img0.alpha = 1;
    this.img0.visible = this.list.visible = !whole;
    this.list.layout = { type: 'tile', columns: shown.row, gapX: 0, gapY: 0 };
    const rows = Math.ceil(shown.chip_num / shown.row);
    const size = { width: PICTURE.width / shown.row, height: PICTURE.height / rows };
    const cells = Array.from({ length: shown.chip_num }, (_, i) => ({
      n: i + 1,
      size,
      open: pieces.includes(i + 1),
    }));
    showRecords(this.list, cells);
    this.treasure.show(whole ? shown.pic : '');
    this.treasure.visible = whole;
    this.glow.visible = whole && shown.client_effect === 1;
    this.btn.visible = this.cost.visible = !whole;
    this.whole.visible = whole;
    this.showCost();
  }

  private showCost(): void {
    const [piece, copper] = thingsOf(this.shown?.cost);
    if (!piece) return;
    this.item.data = { ...piece, num: undefined } as unknown as Thing;
    this.count.runs = haveAndNeed(piece);
    this.copper.text = copper ? AutoUtil.getNumberStr(amountOf(copper)) : '';
  }

  private restore(): void {
    const { shown } = this;
    if (!shown || this.flashes || Common.service.isWaiting(RmList.WAR_BAOWUZHUFUYUAN)) return;
    if (thingsOf(shown.cost).some((thing) => holdingOf(thing) < amountOf(thing))) {
      ErrorCode.addCode(TOO_LITTLE);
      return;
    }
    const { baowuId: treasureId } = shown;
    MvcEventDispatcher.dispatch(Constants.UI_ID_BAOWU, new BaoWuFuyEvent({ treasureId }));
  }

  /** A piece has come: it flashes, and then can be seen. */
  private showRestored(): void {
    const { suiNum, baowVo } = BaoWuData.instance;
    if (baowVo?.treasureId !== this.shown?.baowuId) return;
    const cell = this.list.cellsOf(BaoWuRender3).find(({ vo }) => vo?.n === suiNum);
    if (cell) {
      const x = PICTURE.x + cell.x + cell.width / 2;
      EffectUtil.showEft('pingtu01', x, PICTURE.y + cell.y + cell.height / 2);
      tween(cell.img).to({ alpha: 0 }, FLASH);
    }
    this.flashes = true;
    later(this, FLASH, () => {
      this.flashes = false;
      if (cell) cell.img.alpha = 1;
      this.showTreasure();
      if (this.whole.visible) this.celebrate();
    });
  }

  /** The picture fades, and out of it grows the treasure. */
  private celebrate(): void {
    EffectUtil.showEft('huaban', 320, PICTURE.y + PICTURE.height / 2);
    this.img0.visible = true;
    tween(this.img0).to({ alpha: 0 }, 800);
    this.treasure.alpha = 0;
    tween(this.treasure).wait(500).to({ alpha: 1 }, 800);
  }
}

interface Piece {
  n: number;
  open: boolean;
  size: { width: number; height: number };
}

export interface BaoWuRender3 extends Parts<typeof BaoWuRender3Skin> {}

/** A piece of the picture, covered as long as it is missing. */
export class BaoWuRender3 extends ListRenderer<Piece> {
  static override readonly skin = BaoWuRender3Skin;

  protected override draw({ n, open, size }: Piece): void {
    Object.assign(this, size);
    Object.assign(this.img, size);
    Object.assign(this.lb, size);
    this.img.visible = !open;
    this.lb.text = open ? '' : String(n);
  }
}
