/*
 * Sets up the three tabs of the friends window and keeps the dots on two of them in step with the
 * data. The dots are drawn when the panel is shown and again when `HongDianData.update` rises, so
 * a change to gifts or applications shows here only after that counter is raised.
 */
import { watch } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { addOrnament } from '../../ui/anim/ornament';
import { Module } from '../../ui/window/Module';
import type { TabRender } from '../../ui/window/TabRender';
import { FriendAddPanel } from './FriendAddPanel';
import { FriendApplyPanel } from './FriendApplyPanel';
import { FriendData } from './FriendData';
import { FriendPanel } from './FriendPanel';

/** The window with the player's friends, players to ask, and applications. */
export class FriendModule extends Module {
  protected override background = 'room_terrace_jpg';

  constructor() {
    super();
    this.dataList = [
      { idx: 0, txt: 1003806, fun: Fun.friends, page: () => FriendPanel },
      { idx: 1, txt: 1003807, fun: Fun.friends, page: () => FriendAddPanel },
      { idx: 2, txt: 1003808, fun: Fun.friends, page: () => FriendApplyPanel },
    ];
    this.topUi.title.source = 'wz_json.27';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
    watch(this, HongDianData.instance, 'update', this.showDots);
  }

  override showPanel(): void {
    this.showDots();
  }

  /**
   * Cells are matched by position, so the order must follow `dataList`: first the friends, third
   * the applications. The tab between them has no dot.
   */
  private showDots(): void {
    const [friends, , asking] = this.tabList.cells as readonly TabRender[];
    friends?.show(FriendData.instance.getLingq2());
    asking?.show(HongDianData.instance.getState(RedDot.friendRequests));
  }
}
