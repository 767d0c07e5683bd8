/*
 * Lists the treasures of one tier with their progress, and below them the items that restore them.
 * The treasures come from the tables and their progress from `BaoWuData`, so the list can be drawn
 * before the server answers. `show` sets the tier, opens the popup and asks for the progress, and
 * the reply draws the rows again. Choosing a treasure opens `BaoWuPanel2`, unless its tier is
 * closed.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BaoWuData } from './BaoWuData';
import { BaoWuDefinition, type BaoWuVo } from './BaoWuDefinition';
import { BaoWuDhPanel } from './BaoWuDhPanel';
import { BaoWuChaxEvent, BaoWuChaxEvent2 } from './BaoWuEvents';
import { BaoWuPanel2 } from './BaoWuPanel2';
import { BaoWuPanel1Skin, BaoWuRender2Skin } from './skins';

const CLOSED_TIER = 100287;
const [IN_PROGRESS, AHEAD, LOCKED, PIECES] = [1005151, 1005152, 1005145, 1005155];

export interface BaoWuPanel1 extends Parts<typeof BaoWuPanel1Skin> {}

/** The treasures of a tier, and the items that the player has for restoring them. */
export class BaoWuPanel1 extends Popup {
  static override readonly skin = BaoWuPanel1Skin;

  static get instance(): BaoWuPanel1 {
    return only(BaoWuPanel1);
  }

  private type = 0;

  constructor() {
    super();
    this.list.cellClass = BaoWuRender2;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', () => BaoWuDhPanel.instance.show());
    watch(this, BaoWuData.instance, ['update', 'fyupdate'], this.showTreasures);
    // A change in the bag affects just the counts of items, so the treasures are not drawn again.
    hear(this, BagData.instance, 'update', this.showPieces);
  }

  show(type: number): void {
    // Set before `open`, because everything that is drawn depends on the tier. With the old number
    // the popup could show the tier opened before.
    this.type = type;
    this.bar.scrollV = 0;
    this.open();
    dispatch(new BaoWuChaxEvent2({ type }));
  }

  /** Updates the list of tiers, because pieces may have been restored. */
  override back(): void {
    super.back();
    dispatch(new BaoWuChaxEvent());
  }

  private get treasures(): readonly BaoWuVo[] {
    return BaoWuDefinition.instance.getType(this.type);
  }

  private showTreasures(): void {
    const now = BaoWuData.instance.type;
    this.tetle.text = this.treasures[0]?.name ?? '';
    // A complete tier has no text. With tier 3 in progress, 2 shows nothing, 3 shows `IN_PROGRESS`
    // and 4 shows `AHEAD`.
    this.lb.text = this.type < now ? '' : lang(this.type === now ? IN_PROGRESS : AHEAD);
    showRecords(this.list, this.treasures);
    this.showPieces();
  }

  /** Shows how many the player has of each item that restores these treasures. */
  private showPieces(): void {
    // Takes the first thing of each cost and keeps one for each name, so treasures restored with
    // the same item share one entry.
    const pieces = new Map(
      this.treasures.flatMap(({ cost }) => thingsOf(cost).slice(0, 1)).map((thing) => [thing.name, thing]),
    );
    // Replaces the number in the price with the number in the bag. A thing without an `itemId`
    // keeps the number from its price.
    for (const piece of pieces.values())
      if ('itemId' in piece) piece.num = BagData.instance.getCount(Number(piece.itemId));
    showRewards(this.list0, [...pieces.values()], PieceRender);
  }

  private choose(treasure: BaoWuVo): void {
    // Lower tiers pass this check, so complete treasures can still be opened.
    if (treasure.type > BaoWuData.instance.type) ErrorCode.addCode(CLOSED_TIER);
    else BaoWuPanel2.instance.show(treasure);
  }
}

/** An item with its count, which shows even when it is 0. */
class PieceRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    // Must run before the next line, which overrides whatever visibility it gave the count.
    super.draw(thing);
    this.count.visible = true;
  }
}

export interface BaoWuRender2 extends Parts<typeof BaoWuRender2Skin> {}

/** A treasure with its progress. */
export class BaoWuRender2 extends ListRenderer<BaoWuVo> {
  static override readonly skin = BaoWuRender2Skin;

  protected override draw(treasure: BaoWuVo): void {
    // Undefined until the server has sent this tier, which is not the same as 0 restored pieces.
    const restored = BaoWuData.instance.stateOf(treasure.baowuId)?.typeTreasureNum;
    // With `chip_num` 9, 9 restored pieces make it whole and 8 do not. Neither 0 nor an unknown
    // number counts as whole.
    const whole = !!restored && restored >= treasure.chip_num;
    const closed = treasure.type > BaoWuData.instance.type;
    this.nameLb.text = treasure.name;
    this.lb.text = treasure.intro;
    this.treasure.show(treasure.pic);
    this.treasure.alpha = closed && !whole ? 0.45 : 1;
    this.img.visible = whole;
    // Hidden while the progress is unknown, so a row does not claim 0 pieces before the reply. A
    // whole treasure shows `img` instead.
    this.count.visible = !whole && restored !== undefined;
    this.count.text = closed ? lang(LOCKED) : lang(PIECES, restored ?? 0, treasure.chip_num);
  }
}
