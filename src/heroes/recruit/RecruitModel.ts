import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { type Parts, Picture } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ShopData } from '../../shop/ShopData';
import { fetchClips } from '../../ui/anim/loadAll';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onSwipe } from '../../ui/swipes';
import type { HubPage } from '../../ui/window/HubPageVo';
import { Module } from '../../ui/window/Module';
import { openWindow } from '../../ui/window/openWindow';
import { RecruitController } from './RecruitController';
import { canDraw, RecruitData, TAVERN, WISHES } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';
import { RecruitEvent } from './RecruitEvents';
import { RecruitModelSkin } from './windowSkins';

const DOT = { apart: 42, size: 22 };

/** Whether draws from this pool count for recruiting events. */
const countsForEvents = (pool: number) => (pool >= 118 && pool <= 123) || (pool >= 230 && pool <= 232);
/** Where recruiting points are spent: the second group of the shop window. */
const EXCHANGE = { tab: 1, page: 2 };

const rules = (pool: number) => (pool === TAVERN ? 1002942 : pool === WISHES ? 1002969 : 1002943);

export interface RecruitModel extends Parts<typeof RecruitModelSkin> {}

/** The recruiting window: the tavern and the pools, side by side. */
export class RecruitModel extends Module {
  static override readonly skin = RecruitModelSkin;

  protected override hasCurrencies = true;
  protected override readonly hasTabs = false;
  private pools: readonly RecruitVo[] = [];

  constructor() {
    super();
    RecruitController.listen();
    this.topUi.title.source = 'wz_json.69';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    // Loads the clips of the reveal early.
    fetchClips('kaimen01', 'beijing01', 'lizi01', 'wuhundiban', 'sanguang01', 'jindoudong', 'fanpai');
    // Nothing here costs copper.
    this.topUi.copperGroup.visible = false;
    this.note.on('tap', () => RulePanel.instance.show(rules(this.shownId), 0, lang(1002956)));
    this.exchangeBtn.on('tap', this.exchange, this);
    this.btn7.on('tap', this.openEvent, this);
    this.leftBtn.on('tap', () => this.turn(-1));
    this.rightBtn.on('tap', () => {
      tutorial.did('recruit.nextPool');
      this.turn(1);
    });
    // A swipe to the left turns to the next pool.
    onSwipe(this, (to) => this.turn(to === 'left' ? 1 : -1));
    hear(this, RecruitData.instance, 'deleteUpdate', this.gather);
    hear(this, RecruitData.instance, 'update', this.draw);
    // The server may push the items that a draw cost before or after its reply.
    hear(this, BagData.instance, 'update', this.draw);
    hear(this, ActivityData.instance, 'update', () => (this.pools.length > 0 ? this.draw() : this.gather()));
    whenDotsMayChange(this, this.showDots);
  }

  override showPanel(): void {
    tutorial.did('recruit.open');
    RecruitData.instance.anNiu = undefined;
    this.gather();
  }

  private get shownId(): number {
    return RecruitData.instance.anNiu?.shop_hall_id ?? 0;
  }
  private get at(): number {
    const { anNiu } = RecruitData.instance;
    return anNiu ? this.pools.indexOf(anNiu) : -1;
  }

  /** Finds the open pools. The player stays at the current one while it is open, otherwise the first one shows. */
  private gather(): void {
    this.pools = RecruitData.instance.pools;
    this.choose(this.pools[Math.max(0, this.at)]);
  }

  private turn(by: number): void {
    const next = this.pools[this.at + by];
    if (next) this.choose(next);
  }

  private choose(pool: RecruitVo | undefined): void {
    RecruitData.instance.anNiu = pool;
    this.draw();
    if (pool) dispatch(new RecruitEvent({ shopHallId: pool.shop_hall_id }));
  }

  private draw(): void {
    const { anNiu: pool } = RecruitData.instance;
    const isTavern = this.shownId === TAVERN;
    this.tavern.visible = isTavern;
    this.pool.visible = !!pool && !isTavern;
    this.bg1.source = isTavern || !pool ? '218_bg3_jpg' : `${pool.background || '218_1_bg0'}_jpg`;
    if (pool) (isTavern ? this.tavern : this.pool).show(pool);
    this.leftBtn.visible = this.at > 0;
    this.rightBtn.visible = this.rightEft.visible = this.at >= 0 && this.at < this.pools.length - 1;
    this.event.visible = !!this.running;
    this.showPlaces();
    this.showDots();
  }

  /** Draws a dot for each pool. A tap on it turns to the pool. */
  private showPlaces(): void {
    this.starGrp.removeChildren();
    const { apart, size } = DOT;
    this.pools.forEach((pool, i) => {
      const dot = this.starGrp.addChild(new Picture());
      dot.source = `218_json.218_${pool === RecruitData.instance.anNiu ? 22 : 23}`;
      dot.width = dot.height = size;
      dot.x = (i - this.pools.length / 2) * apart + (apart - size) / 2;
      dot.on('tap', () => this.choose(pool));
    });
  }

  private showDots(): void {
    const waits = (pool: RecruitVo) =>
      pool.shop_hall_id === TAVERN ? RecruitData.instance.hongdian1() : canDraw(pool);
    this.pic0.visible = this.pools.slice(0, Math.max(0, this.at)).some(waits);
    this.pic1.visible = this.pools.slice(this.at + 1).some(waits);
    const { recruits, dot } = this.running ?? {};
    this.pic2.visible = !!(recruits?.dot ?? dot)?.();
  }

  // Events and shop

  /** The running event that draws from this pool count for. */
  private get running(): HubPage | undefined {
    if (!countsForEvents(this.shownId)) return undefined;
    return offered('hubPages').find(({ recruits }) => recruits && TimeHdData.instance.isOn(recruits.run));
  }

  private openEvent(): void {
    const { running } = this;
    if (running) openWindow(running.window, running.tab, running.recruits?.page);
  }

  private exchange(): void {
    RecruitData.instance.shopBol = true;
    ShopData.instance.curIdx = EXCHANGE.tab;
    openWindow(Constants.UI_ID_SHOP, EXCHANGE.tab, EXCHANGE.page);
  }
}
