import { after, cancel, type DisplayObject, ease, type Parts, stopTweens, tween } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { iconOf } from '../../ui/cells/things';
import { drawHeroCard } from '../cards/heroCard';
import { fragmentsOf, type Won } from './RecruitData';
import { RecruitGetRenderSkin } from './revealSkins';

/** Heroes are famed from this quality on: they get a reveal of their own. */
export const FAMED = 3;

const TURN = 370;
const SHAKE = 2700;
const MARK = 600;
const EDGE = 500;

/** The jolts of a shaking card: x and y away from its place, and the duration in ms. */
const JOLTS = [
  [-2, -1, 120],
  [3, -3, 120],
  [-2, 4, 120],
  [4, -4, 100],
  [4, 1, 100],
  [-4, -4, 100],
  [-5, 5, 90],
  [5, -5, 90],
  [-3, 6, 80],
  [2, -6, 80],
  [-6, -5, 80],
  [6, -6, 70],
  [3, 6, 70],
  [6, -6, 70],
  [-5, 6, 50],
  [-5, -6, 50],
  [6, -1, 50],
  [-5, 6, 50],
  [5, 6, 50],
  [6, -2, 50],
  [5, 4, 50],
  [6, 7, 50],
  [-5, -6, 50],
  [6, -7, 50],
  [-5, 9, 50],
  [9, -6, 50],
  [-9, -7, 50],
] as const;

export interface RecruitGetRender extends Parts<typeof RecruitGetRenderSkin> {}

/** The card of a won hero. It is face up until `lay(false)`. */
export class RecruitGetRender extends ListRenderer<Won> {
  static override readonly skin = RecruitGetRenderSkin;

  private shaking = 0;

  protected override draw({ hero }: Won): void {
    drawHeroCard(this, hero);
    const { fragment, count } = fragmentsOf(hero);
    this.img.source = fragment ? iconOf(fragment) : '';
    this.lb.text = `x${count}`;
    this.cardEdge.source = `218_json.218_card${hero.quality}`;
    this.glow.show(hero.quality < FAMED ? '' : hero.quality === FAMED ? 'hongka' : 'jinka');
    this.lay(true);
  }

  /** Stops all animations and puts the card face up or face down. */
  lay(faceUp: boolean): void {
    this.still();
    const { width, height } = this;
    Object.assign(this.back, { x: width / 2, y: 0, scaleX: 1, scaleY: 1 });
    Object.assign(this.cardEdge, { x: width / 2, scaleX: 1, scaleY: 1, alpha: 1 });
    this.cardEdge.y = (height - this.cardEdge.height) / 2;
    this.face.scaleX = 1;
    this.face.visible = this.glow.visible = faceUp;
    this.back.visible = !faceUp;
    this.cardEdge.visible = false;
    this.mark(0);
  }

  /** Stops all animations. */
  still(): void {
    cancel(this.shaking);
    for (const part of [this.face, this.back, this.cardEdge, this.img0, this.grp1]) stopTweens(part);
    this.effect.show();
  }

  /** Marks the hero as new, or shows the fragments that it turns into. Fades in over `ms`. */
  private mark(ms: number): void {
    const isNew = !!this.vo?.isNew;
    this.img0.visible = isNew;
    this.grp1.visible = !isNew;
    const part = isNew ? this.img0 : this.grp1;
    part.alpha = ms ? 0 : 1;
    if (ms) tween(part).to({ alpha: 1 }, ms);
  }

  /**
   * Turns the card face up and calls `then`. The card of a famed hero shakes first, and `present` reveals the hero before
   * it calls `then`.
   */
  showTurnEft(then: () => void, present: (won: Won, then: () => void) => void): void {
    const { vo } = this;
    if (!vo) return;
    this.cardEdge.visible = true;
    if (vo.hero.quality < FAMED) {
      this.flip(then);
      return;
    }
    this.shakeEft(this.back);
    this.shakeEft(this.cardEdge);
    this.shaking = after(SHAKE, () => {
      present(vo, then);
      this.cardEdge.visible = this.back.visible = false;
      this.face.visible = true;
      this.mark(MARK);
    });
  }

  private flip(then: () => void): void {
    const { face, back, cardEdge } = this;
    tween(cardEdge)
      .to({ scaleX: 0 }, TURN, ease.quartIn)
      .to({ scaleX: 1 }, TURN, ease.quartOut)
      .to({ alpha: 0 }, EDGE)
      .set({ visible: false, alpha: 1 });
    this.img0.visible = this.grp1.visible = false;
    tween(back)
      .to({ scaleX: 0 }, TURN, ease.quartIn)
      .call(() => {
        back.visible = false;
        face.visible = true;
        face.scaleX = 0;
        this.flash('fanpai');
        tween(face)
          .to({ scaleX: 1 }, TURN, ease.quartOut)
          .call(() => {
            this.mark(MARK);
            then();
          });
      });
  }

  private shakeEft(part: DisplayObject): void {
    const { x, y } = part;
    const high = y - 3;
    const shaking = tween(part)
      .wait(300)
      .to({ y: high }, 400)
      .call(() => {
        if (part === this.back) this.flash('jindoudong');
      })
      .wait(100);
    for (const [dx, dy, ms] of JOLTS) shaking.to({ x: x + dx, y: high + dy }, ms, ease.quadInOut);
    shaking.to({ scaleX: 1.1, scaleY: 1.1 }, 100).wait(200).set({ x, y, scaleX: 1, scaleY: 1 });
  }

  private flash(clip: string): void {
    this.effect.flash(clip);
  }
}
