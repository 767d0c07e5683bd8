/*
 * Builds the window around the realm map: three tabs whose pages load on demand, the buttons for
 * rules, records, rewards and ranking, and the renown counter. Tab 0 is the map itself, which lies
 * in the window instead of being a page. `showPanel` shows or hides it and may open the posts of a
 * city on top, and `leaves` undoes these steps one at a time.
 */
import { watch } from '../../core/mvc/life';
import { openPanel, withPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { Module } from '../../ui/window/Module';
import { YtTianxiaModuleSkin } from './skins';
import { showRealmRanking, showRealmRewards } from './standing/ranking';
import { cityRow, isVillage } from './YtTianxiaData';

const RULES = 1005022;
const LOG = 18;

export interface YtTianxiaModule extends Parts<typeof YtTianxiaModuleSkin> {}

/** The window of the realm campaign: the map, the player's posts, and two shops. */
export class YtTianxiaModule extends Module {
  static override readonly skin = YtTianxiaModuleSkin;

  protected override readonly firstTab = 1;
  protected override background = 'room_council_jpg';

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.34';
    this.topUi.img.width = 280;
    const fun = Fun.realm;
    // The indexes start at 1 because 0 means the map. Each page is imported when its function is
    // called, not together with the window.
    this.dataList = [
      {
        idx: 1,
        txt: 1009310,
        fun,
        page: () => import('./YtTianxiaCityPanel').then((m) => m.YtTianxiaCityPanel),
      },
      {
        idx: 2,
        txt: 1009311,
        fun,
        page: () => import('./standing/YtTianxiaShopPanel').then((m) => m.YtTianxiaShopPanel),
      },
      {
        idx: 3,
        txt: 1009312,
        fun,
        page: () => import('./standing/YtTianxiaShopPanel1').then((m) => m.YtTianxiaShopPanel1),
      },
    ];
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 6));
    this.recordBtn.on('tap', () => withPanel('ShiChangRzhPanel', (log) => log.show(LOG)));
    this.rewardBtn.on('tap', showRealmRewards);
    this.rankBtn.on('tap', showRealmRanking);
    for (const part of [this.renown, this.icon])
      part.on('tap', () => ShowRewardPanel.instance.show(GoodsDefinition.instance.getVo('renown')));
    watch(this, RoleData.instance, 'renown', (amount) => {
      this.renownLb.text = AutoUtil.getNumberStr1(amount);
    });
  }

  /** Without a tab, the map is shown. After a battle for a post, the posts of that city open as well. */
  override showPanel(): void {
    this.map.visible = this.tab === 0;
    if (this.tab !== 0) return;
    this.map.show();
    const city = this.page;
    // `page` holds a city id here. It is cleared before the popup opens, or each later return to
    // the map would open the same posts again.
    this.page = 0;
    // A village is left out, as a tap on a won village on the map opens no posts either.
    if (city && !isVillage(cityRow(city))) withPanel('YtTianxiaGzhPanel', (popup) => popup.show(city));
  }

  /** The back button leads from the posts or a tab to the map, and from the map out of the window. */
  override leaves(button: 'back' | 'main'): boolean {
    if (button === 'main') return true;
    const posts = openPanel('YtTianxiaGzhPanel');
    // The popup may be absent or already closed. In both cases the button acts on the tabs.
    if (posts instanceof Popup && posts.isOpen) {
      posts.back();
      return false;
    }
    if (this.tab === 0) return true;
    this.goTo(0);
    return false;
  }
}
