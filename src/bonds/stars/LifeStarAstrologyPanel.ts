/*
 * Lets the player pay for a reading of the sky and animates the stars that the server returns. A
 * tap on a button goes through `read`, which checks the price, blocks taps for a while and
 * dispatches the request. When the reply changes `astrologystars`, `play` takes the unseen stars,
 * and `next` and `fall` then call each other until `coming` is empty. Leaving the page or starting
 * another reading cuts this chain and announces what is left, so no found star goes unmentioned.
 */
import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel, withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { cancel, ease, type Parts, Picture, type Point, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { thingsOf } from '../../ui/cells/things';
import { ignoreTapsWhile } from '../../ui/hold';
import { canPay } from '../../ui/holdings';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { DIPPER, LifeStarAstrologyPanelSkin } from './itemSkins';
import { bagCount, LifeStarBagPanel } from './LifeStarBagPanel';
import { LifeStarData } from './LifeStarData';
import type { LifeStarVo } from './LifeStarDefinition';
import { LifeStarAstrilogyEvent } from './LifeStarEvents';
import { LifeStarRender } from './LifeStarRender';
import { LifeStarTip } from './LifeStarTip';
import { tellStars } from './starCommands';
import { ASTROLABE } from './starDots';
import { threadBetween } from './threadBetween';

/** Tuning values: the price of each kind of reading, and the points that the player gets. */
const COSTS = [88, 89, 90];
/**
 * Runs parallel to `COSTS`: the entries at index 1 of both belong to the second button, whose
 * reading has type 2.
 */
const POINTS = [91, 92, 93];
const SHORT = 1358;
/** The kind of reading that costs no astrolabes. The server checks whether the player can pay for it. */
const WITHOUT_ASTROLABE = 1;
const POINTS_SHOP = 7;
/** How long taps are ignored after a reading starts, in ms. */
const LOOKING = 2000;

/** How far the light runs along the Dipper, by the quality of the star. */
const REACH = [1, 1, 2, 3, 4, 6, 6];
const DIM = 0.28;
/**
 * Delay between two points of the Dipper in ms. It doubles as the pace that marks a reading with a
 * single star, so `QUICK` must keep a different value.
 */
const STEP = 170;
const QUICK = 420;
const FALL = 300;
const COLUMNS = 5;

export interface LifeStarAstrologyPanel extends Parts<typeof LifeStarAstrologyPanelSkin> {}

/**
 * The page where the player reads the sky and finds life stars. Light runs along the Dipper, and further for better
 * stars.
 */
export class LifeStarAstrologyPanel extends UIComponent {
  static override readonly skin = LifeStarAstrologyPanelSkin;

  /**
   * `points[i]` lies at `DIPPER[i]`, and `threads[i]` joins it to the point after it, so there is
   * one thread fewer than points.
   */
  private readonly points: Picture[] = [];
  private readonly threads: Picture[] = [];
  /** The stars that are already shown, and those that are still to come. */
  private found: LifeStarVo[] = [];
  /**
   * The first entry is the star being animated. It stays here until it has landed.
   */
  private coming: LifeStarVo[] = [];
  /**
   * Ids of the scheduled lights and of the fall for the current star, kept so that they can be
   * cancelled.
   */
  private steps: number[] = [];
  private isLooking = false;

  constructor() {
    super();
    this.touchThrough = true;
    ignoreTapsWhile(this, () => this.isLooking);
    this.buildSky();
    this.dim();
    this.foundList.cellClass = LifeStarRender;
    onRecordTap(this.foundList, (star: LifeStarVo) => LifeStarTip.instance.show(star));
    for (const [i, button] of [this.btn1, this.btn2, this.btn3].entries()) {
      // Types count from 1 while the buttons count from 0.
      button.on('tap', () => this.read(i + 1));
    }
    this.bagBtn.on('tap', () => LifeStarBagPanel.instance.show());
    this.shopBtn.on('tap', () => withPanel('RecruitShopPanel', (shop) => shop.show(POINTS_SHOP)));
    this.on('removed', this.rest, this);
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const word = (quality: number) => Common.config.getColorXMLWord(quality);
    const costs = COSTS.map((id) => tuning(id));
    this.btn1.label = lang(1003418, AutoUtil.getNumberStr1(costs[0] ?? 0));
    this.btn2.label = `x${costs[1]}`;
    this.btn3.label = `x${costs[2]}`;
    this.note1.html = lang(1003419, word(3));
    this.note2.html = lang(1003419, word(4));
    this.note3.html = lang(1003420, word(4), word(5), word(6));
    for (const [i, gain] of [this.gain1, this.gain2, this.gain3].entries())
      gain.text = `${lang(1003417)} x${tuning(POINTS[i]!)}`;
    watch(this, RoleData.instance, 'star_point', () => {
      this.score.text = String(RoleData.instance.star_point);
    });
    watch(this, LifeStarData.instance, 'update', this.updateCount);
    // The count of astrolabes comes from the item bag and the count of stars from the star data,
    // so both sources refresh the same texts.
    hear(this, BagData.instance, 'update', this.updateCount);
    hear(this, LifeStarData.instance, 'astrologystars', this.play);
  }

  private buildSky(): void {
    // `slice(1)` shifts the entries by one: at `i` 0, `to` is the second place and `DIPPER[i]` the
    // first.
    for (const [i, to] of DIPPER.slice(1).entries())
      this.threads.push(this.sky.addChild(threadBetween('221_json.threadOn', DIPPER[i]!, to)));
    for (const place of DIPPER) {
      const point = this.sky.addChild(new Picture('221_json.spark'));
      Object.assign(point, place, {
        width: 60,
        height: 60,
        pivotX: 30,
        pivotY: 30,
        alpha: DIM,
        scaleX: 0.7,
        scaleY: 0.7,
      });
      this.points.push(point);
    }
  }

  private updateCount(): void {
    this.count.text = lang(1003421, BagData.instance.getCount(ASTROLABE));
    this.bagLb.text = bagCount();
  }

  private read(type: number): void {
    const astrolabes = `[item:${ASTROLABE}:${tuning(COSTS[type - 1]!)}]`;
    // Returns before the lock is set, so a player who cannot pay may tap again at once.
    if (type !== WITHOUT_ASTROLABE && !canPay(thingsOf(astrolabes), SHORT)) return;
    this.isLooking = true;
    // The lock ends after this time or when the page is removed, and does not wait for the reply.
    later(this, LOOKING, this.lookAway);
    dispatch(new LifeStarAstrilogyEvent({ type }));
  }

  private lookAway(): void {
    this.isLooking = false;
  }

  /** Starts the animation for the stars that were found. */
  private play(): void {
    // Must come before `coming` is replaced, or the stars still waiting from the previous reading
    // would vanish without a message.
    this.tellRest();
    this.found = [];
    stopTweens(this.sphere);
    this.sphere.alpha = 1;
    // Empties the shared list in place. The code that handles the reply announces whatever remains
    // there, so stars left in it would be told twice.
    this.coming = LifeStarData.instance.unseen.splice(0);
    showRecords(this.foundList, []);
    panel('SoundManager')?.play('starlight_mp3');
    // The pace is chosen once and passed along, so the last of several stars still moves quickly
    // although it is then alone in `coming`.
    this.next(this.coming.length > 1 ? QUICK : STEP);
  }

  /** Runs the light along the Dipper, then lets the next star fall. */
  private next(pace: number): void {
    this.dim();
    const [star] = this.coming;
    if (!star) return;
    const reach = REACH[star.quality] ?? 1;
    const isSingle = pace === STEP;
    const steps = Array.from({ length: reach + 1 }, (_, i) =>
      later(this, isSingle ? i * STEP : 0, () => this.shine(i)),
    );
    const fall = later(this, isSingle ? (reach + 2) * STEP : pace, () =>
      this.fall(star, DIPPER[reach]!, pace),
    );
    this.steps = [...steps, fall];
  }

  /**
   * The thread that leads to point `i` has index `i - 1`, so the first point lights up without
   * one.
   */
  private shine(i: number): void {
    const point = this.points[i];
    const thread = this.threads[i - 1];
    if (point) tween(point).to({ alpha: 1, scaleX: 1.1, scaleY: 1.1 }, STEP, ease.quartOut);
    if (thread) tween(thread).to({ alpha: 1 }, STEP);
  }

  private fall(star: LifeStarVo, from: Point, pace: number): void {
    const { flying, foundList } = this;
    const at = this.found.length;
    // The place of the next cell in rows of five. For the eighth star `at` is 7, which gives
    // column 2 and row 1: 282 to the right of the list's corner and 159 below it.
    const to = {
      x: foundList.x + 50 + (at % COLUMNS) * 116,
      y: foundList.y + 43 + Math.floor(at / COLUMNS) * 116,
    };
    flying.show(star.pic);
    Object.assign(flying, from);
    tween(flying)
      .to(to, FALL, ease.quartIn)
      .call(() => {
        flying.show();
        // Moves the star from `coming` to `found` only on landing. If the flight is broken off,
        // the star is still in `coming` and gets announced.
        this.coming.shift();
        this.found.push(star);
        // From the sixth star on the list has a second row, and the sphere fades to make it
        // readable.
        if (this.found.length > COLUMNS) tween(this.sphere).to({ alpha: DIM }, FALL);
        showRecords(foundList, this.found);
        this.next(pace);
      });
  }

  private dim(): void {
    for (const part of [...this.points, ...this.threads]) {
      // A tween that kept running would overwrite the dimmed values set below.
      stopTweens(part);
      part.alpha = DIM;
    }
    for (const point of this.points) point.scaleX = point.scaleY = 0.7;
  }

  /** Announces the remaining stars in floating messages, because the player has left or started another reading. */
  private tellRest(): void {
    // Without this, a scheduled fall could start after the page is left or in the middle of the
    // next reading.
    for (const id of this.steps) cancel(id);
    stopTweens(this.flying);
    this.flying.show();
    tellStars(this.coming.splice(0));
  }

  /**
   * Also releases the lock, so that the page does not come back with its taps still ignored.
   */
  private rest(): void {
    this.tellRest();
    this.lookAway();
    this.dim();
  }
}
