import { only } from '../../core/util/only';
import { after, cancel, ease, type Parts, stopTweens, tween } from '../../engine';
import { centreRow } from '../../ui/placing';
import { heroesSeen } from './heroesSeen';
import type { Won } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';
import { RecruitGetPanel1 } from './RecruitGetPanel1';
import { FAMED } from './RecruitGetRender';
import { RecruitGetPanel1V2Skin } from './revealSkins';

const STACKED = 1.15;
/** The y of the stack of cards, below the edge of the tallest phone. */
const BELOW = 1500;

/** Opens the cards: `RecruitGetPanel`. */
interface Dealer {
  /** Reveals a famed hero on its own, and calls `then` when the player has seen it. */
  present(won: Won, then: () => void): void;
  /** Runs when the player has closed the cards. */
  next(): void;
}

export interface RecruitGetPanel1v2 extends Parts<typeof RecruitGetPanel1V2Skin> {}

/** Deals ten won heroes as cards and turns them one by one. Famed heroes get a reveal of their own. */
export class RecruitGetPanel1v2 extends RecruitGetPanel1 {
  static override readonly skin = RecruitGetPanel1V2Skin;

  static override get instance(): RecruitGetPanel1v2 {
    return only(RecruitGetPanel1v2);
  }

  private dealer: Dealer | undefined;
  /** Timer of the next step. */
  private next = 0;

  constructor() {
    super();
    this.skipBtn.on('tap', this.showAllCardFace, this);
    this.on('removed', () => {
      this.still();
      this.dealer?.next();
    });
  }

  override show(won: readonly Won[], pool?: RecruitVo, dealer?: Dealer): void {
    this.still();
    this.pool = pool;
    this.dealer = dealer;
    for (const part of this.controls) part.visible = false;
    this.skipBtn.visible = false;
    this.fill(won);
    for (const card of this.dealt) {
      card.lay(false);
      Object.assign(card, { x: 328, y: BELOW, scaleX: STACKED, scaleY: STACKED, rotation: 0 });
    }
    this.open();
    this.next = after(160, this.deal, this);
  }

  /** Keeps these cards and their buttons until new heroes arrive, because the server may refuse. */
  protected override hasDrawn(): void {}

  /** Whether some cards are still face down. */
  get isDealing(): boolean {
    return this.isOpen && !this.btn.visible;
  }

  private get controls() {
    return [this.img, this.lb, this.btn, this.btn1];
  }

  /** A tap beside the buttons does not close it: the cards would too easily be gone. */
  protected override onTap(): void {}

  /** The phone's back button first turns all cards over, and then closes the panel. */
  override back(): void {
    if (this.skipBtn.visible) this.showAllCardFace();
    else if (this.btn.visible) this.close();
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
    this.next = after(30 * (this.dealt.length - 1) + 1200, () => {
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
      card.showTurnEft(
        () => this.skipBtn.visible && this.turn(k + 1),
        (won, then) => this.dealer?.present(won, then),
      );
    });
  }

  /** Turns all cards over and shows the buttons. */
  private showAllCardFace(): void {
    this.still();
    this.layOpen();
    this.skipBtn.visible = false;
    for (const part of this.controls) part.visible = true;
    if (!this.pool) this.img.visible = this.lb.visible = this.btn1.visible = false;
    centreRow([this.btn, this.btn1]);
    this.showHeld();
    // Runs even if the player closes the panel at once.
    if (this.dealt.some(({ vo }) => vo && vo.hero.quality >= FAMED)) after(500, () => heroesSeen(FAMED));
  }

  /** Stops all running steps and animations. */
  private still(): void {
    cancel(this.next);
    for (const card of this.dealt) {
      stopTweens(card);
      card.still();
    }
  }
}
