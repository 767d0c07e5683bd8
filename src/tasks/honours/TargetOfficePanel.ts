/*
 * Shows the player's office beside the next one, with one button that serves both the salary and
 * the promotion. The two sheets come from the table rows at `officialId` and `officialId + 1`.
 * Opening the page requests the state of the salary; the reply lands in `TargetData.officeState`,
 * and changes of it, of the office or of the merit lead to `showOffice`.
 */
import { ConfigManager } from '../../core/boot/ConfigManager';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { SmallGoodRender } from '../../ui/cells/SmallGoodRender';
import { thingsOf } from '../../ui/cells/things';
import { canPay, haveAndNeed, showWaysTo } from '../../ui/holdings';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRewards } from '../../ui/rewards';
import { TargetData } from '../TargetData';
import { TargetDrawEvent, TargetOfficeInfoEvent, TargetUpEvent } from './HonourEvents';
import { OfficeDefinition, type OfficeVo } from './OfficeDefinition';
import { NEXT_OFFICE, TargetOfficePanelSkin } from './skins';

const [FROM_LEVEL, DRAW, RISE] = [1002509, 1006001, 1002512];

const NO_MERIT = '功勋不足';

/**
 * Takes at most four attributes, one on a line.
 */
const attributesOf = ({ effect }: Readonly<OfficeVo>) =>
  ConfigManager.getAttributesStringArray(effect).slice(0, 4).join('\n');

export interface TargetOfficePanel extends Parts<typeof TargetOfficePanelSkin> {}

/** The page with the player's office, its salary and the next office. */
export class TargetOfficePanel extends UIComponent {
  static override readonly skin = TargetOfficePanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => {
      // The price of a promotion stands in the row of the office that the player leaves, so row 0
      // prices the first office.
      const { consume } = OfficeDefinition.instance.row(RoleData.instance.officialId);
      // The salary goes first: while it waits, a tap draws it, and a promotion needs another tap
      // afterwards. `showOffice` picks the caption by the same order, so both must change
      // together.
      if (TargetData.instance.salaryWaits) dispatch(new TargetDrawEvent());
      else if (canPay(consume, NO_MERIT)) dispatch(new TargetUpEvent());
    });
    this.addBtn.on('tap', () => showWaysTo(GoodsDefinition.instance.row('gongxun')));
    watch(this, RoleData.instance, ['officialId', 'gongxun'], this.showOffice);
    hear(this, TargetData.instance, 'officeState', this.showOffice);
  }

  override create(): void {
    dispatch(new TargetOfficeInfoEvent());
  }

  private showOffice(): void {
    const { officialId } = RoleData.instance;
    const own = OfficeDefinition.instance.row(officialId);
    const next = OfficeDefinition.instance.row(officialId + 1);
    // An empty picture name stays empty instead of turning into "_png".
    this.pic.source = own.pic && `${own.pic}_png`;
    this.namePic.text = own.name;
    this.att.text = attributesOf(own);
    // A player without an office sees only the next one.
    const hasOffice = !!own.effect || !!own.reward;
    this.own.visible = this.arrow.visible = hasOffice;
    this.coming.x = hasOffice ? NEXT_OFFICE.beside : NEXT_OFFICE.alone;
    this.lb0.visible = !!own.reward;
    showRewards(this.list, own.reward, SmallGoodRender);

    // A next row without a name means that no higher office is left. The parts of the promotion
    // then give way to `top`.
    const rises = !!next.name;
    const { levelLb, att0, line0, lb2, list0, lb3, cost, addBtn } = this;
    for (const part of [levelLb, att0, line0, lb2, list0, lb3, cost, addBtn]) part.visible = rises;
    this.top.visible = !rises;
    levelLb.text = lang(FROM_LEVEL, next.level + 1);
    att0.text = attributesOf(next);
    showRewards(list0, next.reward, SmallGoodRender);
    const [merit] = thingsOf(own.consume);
    // Shows the first thing of the price. An empty price clears the text, so no older amount stays
    // behind.
    cost.runs = merit ? haveAndNeed(merit) : [];

    const { salaryWaits } = TargetData.instance;
    // At the highest office the button disappears once the salary is drawn.
    this.btn.visible = salaryWaits || rises;
    this.btn.label = lang(salaryWaits ? DRAW : RISE);
  }
}
