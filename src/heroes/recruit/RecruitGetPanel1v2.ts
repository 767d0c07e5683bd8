import { hear } from '../../core/mvc/life';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import { after, cancel, ease, type Parts, stopTweens, tween } from '../../engine';
import { ShopData } from '../../shop/ShopData';
import { amountOf, iconOf } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { draw } from './drawing';
import { heroesSeen } from './heroesSeen';
import { costOf, RecruitData, type Won } from './RecruitData';
import { FAMED, RecruitGetRender } from './RecruitGetRender';
import { RecruitGetPanel1V2Skin } from './revealSkins';

/** The corners of the ten cards. */
const PLACES = [
  [167, 45],
  [360, 45],
  [90, 285],
  [260, 285],
  [430, 285],
  [90, 525],
  [260, 525],
  [430, 525],
  [167, 765],
  [360, 765],
] as const;
/** Cards turn about a point so far above their lower edge. */
const PIVOT = 100;
const STACKED = 1.15;
/** The stack lies below the edge of the tallest phone. */
const BELOW = 1500;

type Present = (won: Won, then: () => void) => void;

export interface RecruitGetPanel1v2 extends Parts<typeof RecruitGetPanel1V2Skin> {}

/** Ten heroes at once: they are dealt as cards and turned one by one, the famed ones with a show of their own. */
export class RecruitGetPanel1v2 extends Popup {
  static override readonly skin = RecruitGetPanel1V2Skin;

  static get instance(): RecruitGetPanel1v2 {
    return only(RecruitGetPanel1v2);
  }

  override readonly above = true;

  private readonly dealt = PLACES.map(() => new RecruitGetRender());
  private present: Present = (_, then) => then();
  /** What happens next by itself. */
  private next = 0;

  constructor() {
    super();
    for (const card of this.dealt) {
      card.pivotX = card.width / 2;
      card.pivotY = card.height - PIVOT;
      this.cards.addChild(card);
    }
    this.btn.on('tap', this.close, this);
    this.skipBtn.on('tap', this.showAllCardFace, this);
    this.btn1.on('tap', this.drawAgain, this);
    hear(this, ShopData.instance, 'changeUpdate', this.showHeld);
    this.on('removed', this.still, this);
  }

  /** `present` shows a famed hero by himself, and goes on when the player has seen him. */
  show(won: readonly Won[], present: Present): void {
    this.still();
    this.present = present;
    for (const part of this.controls) part.visible = false;
    this.skipBtn.visible = false;
    this.dealt.forEach((card, k) => {
      card.data = won[k];
      card.lay(false);
      Object.assign(card, { x: 328, y: BELOW, scaleX: STACKED, scaleY: STACKED, rotation: 0 });
    });
    this.open();
    this.next = after(160, this.deal, this);
  }

  private get controls() {
    return [this.img, this.lb, this.btn, this.btn1];
  }

  /** Only its buttons close it: it is too soon gone, and what it shows is worth a look. */
  override back(): void {}

  private placeOf(k: number): { x: number; y: number } {
    const [x, y] = PLACES[k]!;
    const { pivotX, pivotY } = this.dealt[k]!;
    return { x: x + pivotX, y: y + pivotY };
  }

  private deal(): void {
    this.dealt.forEach((card, k) => {
      const place = this.placeOf(k);
      const tilt = 180 - (Math.atan2(place.x - card.x, place.y - card.y) * 180) / Math.PI;
      card.rotation = tilt < 180 ? tilt + 6 : tilt - 6 - 360;
      tween(card)
        .wait(30 * k)
        .to(place, 1000 + 20 * k, ease.quartInOut);
      tween(card)
        .wait(30 * k + 800)
        .to({ rotation: 0, scaleX: 1, scaleY: 1 }, 400, ease.quartInOut);
    });
    this.next = after(30 * (PLACES.length - 1) + 1200, () => {
      this.skipBtn.visible = true;
      this.turn(0);
    });
  }

  private turn(k: number): void {
    const card = this.dealt[k];
    if (!card) {
      this.next = after(800, this.showAllCardFace, this);
      return;
    }
    this.next = after(200, () => {
      this.next = 0;
      card.showTurnEft(() => this.skipBtn.visible && this.turn(k + 1), this.present);
    });
  }

  /** All cards lie open, and the player can draw again. */
  private showAllCardFace(): void {
    this.still();
    this.dealt.forEach((card, k) => {
      card.lay(true);
      Object.assign(card, { ...this.placeOf(k), scaleX: 1, scaleY: 1, rotation: 0 });
    });
    this.skipBtn.visible = false;
    for (const part of this.controls) part.visible = true;
    const data = RecruitData.instance;
    if (data.delBol) this.img.visible = this.lb.visible = this.btn1.visible = false;
    data.delBol = false;
    this.showHeld();
    if (this.dealt.some(({ vo }) => vo && vo.hero.quality >= FAMED))
      this.next = after(500, () => heroesSeen(FAMED));
  }

  private showHeld(): void {
    const { anNiu } = RecruitData.instance;
    const cost = anNiu && costOf(anNiu);
    if (!cost) return;
    this.img.source = iconOf(cost);
    const need = 10 * amountOf(cost);
    this.lb.runs = AutoUtil.getCountStr3(holdingOf(cost), need, 0xff5f5f, 0xfef9d5);
  }

  private drawAgain(): void {
    const { anNiu } = RecruitData.instance;
    if (!anNiu || !draw(anNiu, 10)) return;
    for (const part of this.controls) part.visible = false;
  }

  /** Nothing moves on by itself any more. */
  private still(): void {
    cancel(this.next);
    for (const card of this.dealt) {
      stopTweens(card);
      card.still();
    }
  }
}
