/*
 * Shows the packs of one group at a time, with tabs for the groups and a countdown. `group` holds
 * the choice, and both the tabs and the list are drawn from it. A tap on a tab goes through
 * `choose`, which checks the gate, and then `turnTo`. A tap on a pack's button opens
 * VipShopRwPanel, which sends the purchase or claim. Activity updates redraw the whole page,
 * red-dot updates only the tabs.
 */
import { ActivityData } from '../../activity/ActivityData';
import { hear, watch } from '../../core/mvc/life';
import { FunVo } from '../../core/tables/FunVo';
import { Button, closest, type Parts } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBelow } from '../../ui/moreBelow';
import { showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { limitText } from '../prices';
import { ShopData } from '../ShopData';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';
import { showPackPrice } from './packPrice';
import { VipShopPanel2Skin, VipShopRender21Skin } from './skins';
import { PACKS, VipShopData } from './VipShopData';
import { VipShopRwPanel } from './VipShopRwPanel';

/** Text id for the name of the first group. The other two follow it. */
const NAMES = 1008608;

export interface VipShopRender21 extends Parts<typeof VipShopRender21Skin> {}

/** A pack. Its button opens the contents. */
export class VipShopRender21 extends ListRenderer<ShopVo> {
  static override readonly skin = VipShopRender21Skin;

  protected override draw(pack: ShopVo): void {
    const isLeft = ShopData.instance.left(pack) > 0;
    this.note.text = pack.name;
    this.bg0.source = `213_json.${pack.pic2}`;
    this.note0.text = limitText(pack);
    this.btn.visible = isLeft;
    this.rate.visible = !isLeft;
    // A used-up pack is dimmed and stamped in place of its button: `sold` if it costs money,
    // `done` if it was free.
    this.rate.source = pack.rmb ? 'ui_json.sold' : 'ui_json.done';
    this.bg0.alpha = isLeft ? 1 : 0.4;
    this.glint.visible = isLeft;
    // The dot marks only a free pack that can still be claimed, not one that has to be paid for.
    this.pic1.visible = isLeft && !pack.rmb;
    showPackPrice(this.btn, pack);
  }
}

export interface VipShopPanel2 extends Parts<typeof VipShopPanel2Skin> {}

/** The page with daily, weekly and monthly packs. Each group has one free pack. */
export class VipShopPanel2 extends UIComponent {
  static override readonly skin = VipShopPanel2Skin;

  private group = 0;

  protected override childrenCreated(): void {
    this.list.cellClass = VipShopRender21;
    pointBelow(this.bar);
    this.list.on('tap', ({ target }) => {
      const pack = closest(target, Button) && closest(target, VipShopRender21)?.vo;
      if (pack) VipShopRwPanel.instance.show(pack);
    });
    onSubTab(this.list1, (place) => this.choose(place));
    hear(this, HongDianData.instance, 'update', this.showGroups);
    watch(this, ActivityData.instance, 'update', this.show);
  }

  override create(): void {
    // Starts with the first group, whichever was chosen before.
    this.turnTo(0);
  }

  private choose(group: number): void {
    // If the condition fails, `group` keeps its value and the page is not redrawn.
    if (FunVo.checkCondition(PACKS[group]!.gate)) this.turnTo(group);
  }

  private turnTo(group: number): void {
    // Has to be set before `show`, which reads it. The scroll position is reset here and not in
    // `show`, so that an activity update does not throw the player back to the top.
    this.group = group;
    this.bar.scrollV = 0;
    this.show();
  }

  private showGroups(): void {
    // Gives the text ids 1008608, 1008609 and 1008610.
    const names = PACKS.map((_, i) => NAMES + i);
    showSubTabs(this.list1, names, this.group, (place) => VipShopData.instance.setNote1(place + 1));
  }

  private show(): void {
    const { id } = PACKS[this.group]!;
    this.showGroups();
    showRecords(this.list, ShopDefinition.instance.getShopBuyType(id), this.none);
    // The group's shop id serves here as its activity id, and the countdown runs to the end of
    // that activity.
    countdown(this.timeLb, ActivityData.instance.endOf(id), { before: 1008614, days: 1008615 });
  }
}
