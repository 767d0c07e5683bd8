import { BagData } from '../../bag/inventory/BagData';
import { hear } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, iconOf } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { draw } from './drawing';
import { costOf, type Won } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';
import { RecruitGetRender } from './RecruitGetRender';
import { RecruitGetPanel1Skin } from './revealSkins';

/** The top left corners of the ten cards. */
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
/** Cards turn about a point this far above their lower edge. */
const PIVOT = 100;

const SHORT = 0xff5f5f;
const ENOUGH = 0xfef9d5;

export interface RecruitGetPanel1 extends Parts<typeof RecruitGetPanel1Skin> {}

/** Ten won heroes as cards on a table, and the price of ten more. */
export class RecruitGetPanel1 extends Popup {
  static override readonly skin = RecruitGetPanel1Skin;

  static get instance(): RecruitGetPanel1 {
    return only(RecruitGetPanel1);
  }

  override readonly above = true;
  protected readonly dealt = PLACES.map(() => new RecruitGetRender());
  /** The pool that the heroes come from, if the player can draw ten more there. */
  protected pool: RecruitVo | undefined;

  constructor() {
    super();
    for (const card of this.dealt) {
      card.pivotX = card.width / 2;
      card.pivotY = card.height - PIVOT;
      this.cards.addChild(card);
    }
    this.btn.on('tap', this.close, this);
    this.btn1.on('tap', () => this.drawAgain() && this.hasDrawn());
    hear(this, BagData.instance, 'update', this.showHeld);
  }

  show(won: readonly Won[], pool?: RecruitVo): void {
    this.pool = pool;
    this.fill(won);
    this.layOpen();
    this.showHeld();
    this.open();
  }

  /** Runs when ten more were requested. */
  protected hasDrawn(): void {
    this.close();
  }

  protected fill(won: readonly Won[]): void {
    this.dealt.forEach((card, k) => {
      card.data = won[k];
    });
  }

  protected placeOf(k: number): { x: number; y: number } {
    const [x, y] = PLACES[k]!;
    const { pivotX, pivotY } = this.dealt[k]!;
    return { x: x + pivotX, y: y + pivotY };
  }

  /** Puts all cards in their places, face up. */
  protected layOpen(): void {
    this.dealt.forEach((card, k) => {
      card.lay(true);
      Object.assign(card, { ...this.placeOf(k), scaleX: 1, scaleY: 1, rotation: 0 });
    });
  }

  protected showHeld(): void {
    const cost = this.pool && costOf(this.pool);
    if (!cost) return;
    this.img.source = iconOf(cost);
    this.lb.runs = AutoUtil.getCountStr3(holdingOf(cost), 10 * amountOf(cost), SHORT, ENOUGH);
  }

  private drawAgain(): boolean {
    return !!this.pool && draw(this.pool, 10);
  }
}
