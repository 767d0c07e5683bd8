/*
 * Shows the tiers of treasures with the total progress, and leads to a tier's treasures, the
 * bonuses and the rules. Opening the window sends a request, and the reply raises a counter in
 * `BaoWuData`, which draws the list. Each row compares its tier with the one in progress to choose
 * its look.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { pointBelow } from '../../ui/moreBelow';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { Module } from '../../ui/window/Module';
import { BaoWuController } from './BaoWuController';
import { BaoWuData, type TierState } from './BaoWuData';
import { BaoWuDefinition } from './BaoWuDefinition';
import { BaoWuChaxEvent } from './BaoWuEvents';
import { BaoWuPanel1 } from './BaoWuPanel1';
import { BaoWuShxPanel } from './BaoWuShxPanel';
import { BaoWuModuleSkin, BaoWuRender1Skin } from './skins';

const ALL = 1005147;
/** Text id of the rules, and how many of the texts after it fill its places. */
const RULES = [1005136, 5] as const;

export interface BaoWuModule extends Parts<typeof BaoWuModuleSkin> {}

/** The treasures window: a list of tiers. */
export class BaoWuModule extends Module {
  static override readonly skin = BaoWuModuleSkin;

  protected override background = 'room_vault_jpg';
  protected override readonly hasTabs = false;

  constructor() {
    super();
    // Must happen before `showPanel` dispatches its event, or no command would be there to send
    // the request.
    BaoWuController.listen();
    this.topUi.title.source = 'wz_json.65';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = BaoWuRender1;
    pointBelow(this.bar);
    // Closed tiers open too. `BaoWuPanel1` refuses later, when the player chooses a treasure
    // there.
    onRecordTap(this.list, ({ type }: TierState) => BaoWuPanel1.instance.show(type));
    this.btn.on('tap', () => BaoWuShxPanel.instance.show());
    this.ruleBtn.on('tap', () => RulePanel.instance.show(...RULES));
    // A restoration raises `fyupdate` alone, so with `update` alone the progress would be out of
    // date after it.
    watch(this, BaoWuData.instance, ['update', 'fyupdate'], this.showTiers);
  }

  override showPanel(): void {
    // Asks again each time the window is shown. What is already known can be drawn until the reply
    // comes.
    dispatch(new BaoWuChaxEvent());
  }

  private showTiers(): void {
    const { allList, baowuNum, baowuNum1, update } = BaoWuData.instance;
    // The server has not answered yet.
    if (update === 0) return;
    showRecords(this.list, allList, this.none);
    this.num.text = `${lang(ALL)}：${baowuNum1}/${baowuNum}`;
  }
}

const [WHOLE, LOCKED] = ['239_json.239_10', '239_json.239_9'];

export interface BaoWuRender1 extends Parts<typeof BaoWuRender1Skin> {}

/** A tier of treasures: complete, in progress, or closed. */
export class BaoWuRender1 extends ListRenderer<TierState> {
  static override readonly skin = BaoWuRender1Skin;

  protected override draw({ type, treasureNum, treasureSunNum, isNew }: TierState): void {
    // If tier 3 is in progress, 2 is complete, 3 glows and shows its count, and 4 is closed.
    const now = BaoWuData.instance.type;
    // A tier has no name or banner of its own, so both come from its first treasure.
    const [first] = BaoWuDefinition.instance.getType(type);
    const closed = type > now;
    this.bg.source = `239_json.239_${closed ? 2 : 1}_${first?.pic2}`;
    this.nameLb.text = first?.name ?? '';
    this.nameLb.color = closed ? 0xb8aea0 : tint.gold;
    // The tier in progress has no mark. Of the others, closed ones get `LOCKED` and complete ones
    // `WHOLE`.
    this.img0.visible = type !== now;
    this.img0.source = closed ? LOCKED : WHOLE;
    this.glow.visible = type === now;
    this.lb.text = type === now ? `【${treasureNum}/${treasureSunNum}】` : '';
    // The server's `isNew` counts just for the tier in progress.
    this.img.visible = type === now && !!isNew;
  }
}
