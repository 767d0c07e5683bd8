/*
 * Runs a carousel of up to six advertising banners. Whenever activity, target, shop or VIP data
 * changes, `update` asks `bannersNow` afresh, fills the groups in the order of that list, and
 * takes the panel away if the list is empty. In between, `tick` slides the next banner in at every
 * fourth second. `voList`, the groups and `clips` share one index, and `count1` points into it, so
 * that a tap finds the link of the banner in front.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Activity1Event } from '../../activity/ActivityEvents';
import { everySecond, hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { Component, type Group, type Parts, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { askShop } from '../../shop/askShop';
import { ShopData } from '../../shop/ShopData';
import { TargetData } from '../../tasks/TargetData';
import { AutoUtil } from '../../ui/AutoUtil';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { MovieClip } from '../../ui/anim/MovieClip';
import { GuideManager } from '../../ui/managers/GuideManager';
import { BannerDefinition, type BannerVo } from './BannerDefinition';
import { bannersNow } from './banners';
import { MainGetRewardPanelSkin } from './skins';

/**
 * One number names both the activity, in `getTime`, and the shop, in `askShop`.
 */
const EXCHANGE = 17;
const SECONDS_EACH = 4;
const SLIDE = 300;
/** The x at which a banner waits, stands in front, and has gone. */
const [NEXT, FRONT, GONE] = [221, 40, -141];
const MIDDLE = { x: 90, y: 110 };

export interface MainGetRewardPanel extends Parts<typeof MainGetRewardPanelSkin> {}

/** Shows banners one after the other, each for something that the player can still get. Dormant: no screen shows it. */
export class MainGetRewardPanel extends Component {
  static override readonly skin = MainGetRewardPanelSkin;

  /** Records of the banners, with their links. */
  private voList: (BannerVo | undefined)[] = [];
  /** Index of the banner in front. */
  private count1 = 0;
  /**
   * Ticks since the last `update`, which sets it back to 0 so that the banner then in front stays
   * for four ticks.
   */
  private cnt = 0;
  /**
   * The animation in each group. A hidden group keeps its own, which can serve again later.
   */
  private readonly clips: (MovieClip | FrameMovieClip | undefined)[] = [];

  constructor() {
    super();
    this.touchEnabled = false;
  }

  protected override childrenCreated(): void {
    for (const group of this.groups) {
      group.on('tap', this.go, this);
      group.addChildAt(Object.assign(new FrameMovieClip('peiyuan_mc', undefined, -1), MIDDLE), 0);
    }
    const counters = ['active1Update', 'active1Reward1Update', 'activeReward1Update'] as const;
    watch(this, ActivityData.instance, counters, this.update);
    hear(this, TargetData.instance, 'update', this.update);
    hear(this, ShopData.instance, ['changeUpdate', 'update'], this.update);
    hear(this, RoleData.instance, 'vip', this.update);
    everySecond(this, this.tick);
  }

  private get groups(): Group[] {
    return [this.group0, this.group1, this.group2, this.group3, this.group4, this.group5];
  }

  /** Asks the server for what decides which banners there are. */
  show(): void {
    dispatch(new Activity1Event());
    if (FunVo.isOpen(Fun.exchangeEvent) && ActivityData.instance.getTime(EXCHANGE) > 0) askShop(EXCHANGE);
  }

  /** Runs when the player may have got something, or when something new may be on offer. */
  update(): void {
    const banners = bannersNow();
    this.voList = banners.map(({ place, kind }) => BannerDefinition.instance.getVo(place, kind));
    this.cnt = 0;
    // `voList` is already empty here, so `tick` finds fewer than two banners and moves nothing.
    if (banners.length === 0) {
      AutoUtil.remove(this);
      return;
    }
    const { bg0, bg1, bg2, bg3, bg4, bg5, dot0, dot1, dot2, dot3, dot4, dot5 } = this;
    const pictures = [bg0, bg1, bg2, bg3, bg4, bg5];
    [dot0, dot1, dot2, dot3, dot4, dot5].forEach((dot, i) => {
      dot.visible = i < banners.length;
    });
    // The marker moves in steps of 20, so a shift of 10 for each banner keeps the row centred: x
    // is 120 for one banner and 70 for six.
    this.dotGroup.x = 130 - 10 * banners.length;
    this.groups.forEach((group, i) => {
      // Groups go by position in the list, not by place: if just places 2 and 4 have banners, they
      // use `group0` and `group1`.
      const banner = banners[i];
      // A slide still under way would go on moving the group after its x has been set.
      stopTweens(group);
      group.visible = !!banner;
      group.x = NEXT;
      if (!banner) return;
      pictures[i]!.source = `banner_json.banner${banner.place}_${banner.kind}`;
      this.showClip(i, group);
    });
    // With two or more banners, the one at index 1 starts in front; a single one has index 0.
    // `toFront` does not move the group, so the next line places it there without a slide.
    this.toFront(Math.min(1, banners.length - 1));
    this.groups[this.count1]!.x = FRONT;
  }

  private showClip(i: number, group: Group): void {
    const vo = this.voList[i];
    const name = vo?.pic_type ? `${vo.pic}${vo.quality || ''}` : vo?.pic;
    // This also returns if the slot has no clip and the record names none.
    if (this.clips[i]?.res === name) return;
    this.clips[i]?.destroy();
    this.clips[i] = undefined;
    if (!name) return;
    const clip = vo?.pic_type ? new FrameMovieClip(name, undefined, -1) : new MovieClip(name);
    const scale = vo?.pic_type ? 0.5 : 0.9;
    this.clips[i] = group.addChild(Object.assign(clip, MIDDLE, { scaleX: scale, scaleY: scale }));
  }

  private toFront(i: number): void {
    this.count1 = i;
    this.dot.x = i * 20;
  }

  private tick(): void {
    this.cnt++;
    if (this.voList.length < 2 || this.cnt % SECONDS_EACH !== 0) return;
    const { groups } = this;
    const next = (this.count1 + 1) % this.voList.length;
    tween(groups[this.count1]!).to({ x: GONE }, SLIDE);
    // The group may still stand at -141 from its last exit, and has to come in from the other
    // side.
    groups[next]!.x = NEXT;
    tween(groups[next]!).to({ x: FRONT }, SLIDE);
    this.toFront(next);
  }

  private go(): void {
    // The index counts, not the tapped group. It changes as a slide starts, so a tap during the
    // slide follows the banner that is coming in.
    GuideManager.show(this.voList[this.count1]?.guide);
  }
}
