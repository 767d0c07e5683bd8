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
/** The stack lies below the edge of the tallest phone. */
const BELOW = 1500;

/** Who has the cards dealt. */
interface Dealer {
  /** Shows a famed hero by himself, and goes on when the player has seen him. */
  present(won: Won, then: () => void): void;
  /** The player has left the cards. */
  next(): void;
}

export interface RecruitGetPanel1v2 extends Parts<typeof RecruitGetPanel1V2Skin> {}

/** Ten heroes at once: they are dealt as cards and turned one by one, the famed ones with a show of their own. */
export class RecruitGetPanel1v2 extends RecruitGetPanel1 {
  static override readonly skin = RecruitGetPanel1V2Skin;

  static override get instance(): RecruitGetPanel1v2 {
    return only(RecruitGetPanel1v2);
  }

  private dealer: Dealer | undefined;
  /** What happens next by itself. */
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

  /** These cards stay, with their buttons, until the new ones come: the server may refuse. */
  protected override hasDrawn(): void {}

  /** The cards do not all lie open yet. */
  get isDealing(): boolean {
    return this.isOpen && !this.btn.visible;
  }

  private get controls() {
    return [this.img, this.lb, this.btn, this.btn1];
  }

  /** Only buttons close it: it is too soon gone, and what it shows is worth a look. */
  protected override onTap(): void {}

  /** The phone's button turns over what lies hidden, and then closes it. */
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

  /** All cards lie open, and the player can draw again where they come from. */
  private showAllCardFace(): void {
    this.still();
    this.layOpen();
    this.skipBtn.visible = false;
    for (const part of this.controls) part.visible = true;
    if (!this.pool) this.img.visible = this.lb.visible = this.btn1.visible = false;
    centreRow([this.btn, this.btn1]);
    this.showHeld();
    // Also when the player leaves at once.
    if (this.dealt.some(({ vo }) => vo && vo.hero.quality >= FAMED)) after(500, () => heroesSeen(FAMED));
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
