/*
 * Lets the player recruit one or ten heroes for dragon coins and shows the progress towards the
 * featured hero. Opening it draws the state in `ShenMiShopData` and requests the featured hero.
 * The reply and each successful recruiting raise `roleupdate`, which runs `show` again, while
 * `roleupdate1` makes the panel request the hero anew. Balances are watched separately in
 * `RoleData`.
 */
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel, withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { coloured, lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { thingsOf } from '../../ui/cells/things';
import { countdown, eventTime } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { openWindow } from '../../ui/window/openWindow';
import { ShopDefinition } from '../ShopDefinition';
import { COIN_TAB } from './GoodsPage';
import { ShenMiRolePanel1 } from './ShenMiRolePanel1';
import { DRAGON_RECRUITING, ShenMiShopData } from './ShenMiShopData';
import { ShenMiRole1Event, ShenMiRoleEvent } from './ShenMiShopEvents';
import { ShenMiRolePanelSkin } from './skins';

/**
 * Adds a name to the panels that `withPanel` accepts. It affects types alone, so this code needs
 * no import of the panel class.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** The shop where the points of a kind of recruiting are spent. */
    RecruitShopPanel: { show(kind: number): void };
  }
}

/** Tuning values for one recruit and for ten: the price in dragon coins, and the points the player gets. */
const COSTS = { 1: 189, 10: 190 };
const BROUGHT = { 1: 191, 10: 192 };
const BRINGS = 1005337;
const TOO_FEW_COINS = 100170;
/**
 * Width of the progress bar when it is full.
 */
const FULL = 269;
const RULES = { text: 1005345, title: 1005331 };

export interface ShenMiRolePanel extends Parts<typeof ShenMiRolePanelSkin> {}

/** Recruiting for dragon coins. Each recruit brings the player closer to the featured hero. */
export class ShenMiRolePanel extends UIComponent {
  static override readonly skin = ShenMiRolePanelSkin;

  /**
   * Set by `show` once the featured hero is known. Until then a tap on the picture does nothing.
   */
  private hero: HeroVo | undefined;

  protected override childrenCreated(): void {
    this.count0.text = tuning(COSTS[1]);
    this.count1.text = tuning(COSTS[10]);
    this.get0.text = `${lang(BRINGS)}x${tuning(BROUGHT[1])}`;
    this.get1.text = `${lang(BRINGS)}x${tuning(BROUGHT[10])}`;
    this.recruitBtn.on('tap', () => this.recruit(1));
    this.allBtn.on('tap', () => this.recruit(10));
    this.viewBtn.on('tap', () => ShenMiRolePanel1.instance.show());
    this.exchangeBtn.on('tap', () => withPanel('RecruitShopPanel', (shop) => shop.show(DRAGON_RECRUITING)));
    this.lb.on('tap', () => RulePanel.instance.show(RULES.text, 0, lang(RULES.title)));
    this.mc.on('tap', () => this.hero && withPanel('RoleTip', (tip) => tip.show(this.hero!)));
    this.btn0.visible = Channel.showGold;
    this.btn0.on('tap', () => openWindow(Constants.UI_ID_SHENMISHOP, COIN_TAB));
    hear(this, ShenMiShopData.instance, 'roleupdate', this.show);
    hear(this, ShenMiShopData.instance, 'roleupdate1', this.askWho);
    // The points are watched too, because they decide about the note on the exchange button.
    watch(this, RoleData.instance, ['dragon_coin', 'hero_point'], this.showBalances);
  }

  override create(): void {
    // Draws the last known state first. The reply to the request below brings the new one.
    this.show();
    this.askWho();
  }

  private askWho(): void {
    dispatch(new ShenMiRole1Event());
  }

  private showBalances(): void {
    const { dragon_coin, hero_point } = RoleData.instance;
    this.count.text = AutoUtil.getNumberStr(dragon_coin);
    this.countLb.text = AutoUtil.getNumberStr(hero_point);
    // Uses the same threshold as the red dot on the tab, so the dot leads to a button that is
    // marked as well.
    this.exchangeBtn.note.visible = ShenMiShopData.instance.hasPoints;
  }

  private show(): void {
    const { heroId, roleNum, changeTime } = ShenMiShopData.instance;
    const { reward, condition } = ShopDefinition.instance.row(heroId);
    const [prize] = thingsOf(reward);
    countdown(this.time, changeTime, { ...eventTime, before: 1005338 });
    // A time of 0 means unknown, so no countdown is shown.
    this.time.visible = changeTime > 0;
    // Until the goods are known there is no hero to draw. A `condition` of 0 would also make the
    // remainder below NaN.
    if (!(prize instanceof HeroVo) || !condition) return;
    const hero = UnitDefinition.instance.getHero(prize.heroId);
    this.hero = hero;
    AutoUtil.setHero(this.nameLb, undefined, hero);
    this.mc.show(`${hero.pic}_l`);
    // Recruits count in rounds of `condition`. With a condition of 50, a `roleNum` of 120 gives
    // 20, and the bar is 269 × 20 / 50 = 107.6 wide. At exactly 100 the remainder is 0 and the bar
    // is hidden.
    const done = roleNum % condition;
    this.hp.visible = done > 0;
    this.hp.width = (FULL * done) / condition;
    this.lb1.html = lang(1005336, coloured('#ffea00', lang(1005344, done, condition)));
  }

  private recruit(times: 1 | 10): void {
    const cost = tuning(COSTS[times]);
    // Checked before the question, so a player with too few coins gets the error at once and is
    // not asked to confirm.
    if (RoleData.instance.dragon_coin < cost) {
      panel('ErrorCode')?.addCode(TOO_FEW_COINS);
      return;
    }
    // Sent on confirmation only. The balance is not reduced here: the label follows `RoleData`.
    const send = () => dispatch(new ShenMiRoleEvent(times));
    ask(lang(1005342, cost), { ok: send });
  }
}
