import { isSpinning } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { only } from '../../core/util/only';
import { after, cancel, closest, type Parts, type TouchInput } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { MovieClip } from '../../ui/anim/MovieClip';
import { TALLEST } from '../../ui/kit';
import { isReadingAbove, Popup } from '../../ui/popups/Popup';
import { GuideData } from './GuideData';
import { GuideDefinition, type GuideVo } from './GuideDefinition';
import { handTurn } from './handTurn';
import { endsBattle, leaveBattle } from './leaveBattle';
import { onThisScreen } from './onThisScreen';
import { StoryDefinition } from './StoryDefinition';
import { clipOf, pair, StoryPanel } from './StoryPanel';
import { GuidePanel1Skin } from './skins';
import { type Place, skipPlace } from './skipPlace';

/** Beyond this stage the player can skip a tutorial, `SKIP_AFTER` ms after it has begun. */
const NO_SKIP_UP_TO = 15;
const SKIP_AFTER = 5000;
/** Up to that stage the skip button shows only after this many ms at one step, to free a player who cannot do it. */
const STUCK_AFTER = 30_000;
const HAND_AFTER = 500;
/** ms after which the hand points again, if the player has tapped there and the tutorial has not gone on. */
const HAND_AGAIN = 1500;
const THROW_TIME = 6670;

const is = ({ group, step }: GuideVo, g: number, s: number) => group === g && step === s;

export interface GuidePanel1 extends Omit<Parts<typeof GuidePanel1Skin>, keyof StoryPanel> {}

/**
 * Shows a step of the tutorial above everything else. First it plays the step's clip or lets somebody speak. Then it
 * points a hand at one place, and blocks taps everywhere else.
 */
export class GuidePanel1 extends StoryPanel {
  static override readonly skin = GuidePanel1Skin;

  static get instance(): GuidePanel1 {
    return only(GuidePanel1);
  }

  vo: GuideVo | undefined;
  mc: MovieClip | undefined;
  hand: MovieClip | undefined;
  /** Shows how to throw, in the market's game. */
  eff: MovieClip | undefined;
  /** The button that skips the rest of the group. */
  readonly btn = Object.assign(new MovieClip('tiaoguo'), { x: 63, visible: false });
  private skipTimer = 0;
  private handTimer = 0;
  private throwTimer = 0;

  constructor() {
    super();
    this.addChild(this.btn);
  }

  play(step: GuideVo | undefined): void {
    if (!step) return;
    this.vo = step;
    this.clear();
    this.offerSkip(step);
    if (step.animation) this.animate(step);
    else {
      const line =
        step.story_id && StoryDefinition.instance.getVo(step.story_id, GuideData.instance.duihuaNum);
      if (line) {
        this.say(line);
        GuideData.instance.isSpeaking = true;
      } else this.point(step);
    }
    this.setShown(true);
    AutoUtil.add(this, Common.stage);
    Common.stage.on('tap', this.onFollowed, this);
  }

  hide(): void {
    this.clear();
    cancel(this.skipTimer);
    this.setShown(false);
    AutoUtil.remove(this);
    Common.stage.off('tap', this.onFollowed, this);
  }

  private setShown(shown: boolean): void {
    const guide = GuideData.instance;
    guide.isTrue = shown;
    guide.isTrueupdate++;
  }

  private clear(): void {
    this.hush();
    GuideData.instance.isSpeaking = false;
    this.group.visible = false;
    cancel(this.handTimer);
    cancel(this.throwTimer);
    for (const part of [this.mc, this.hand, this.eff]) AutoUtil.remove(part);
  }

  private offerSkip(step: GuideVo): void {
    const guide = GuideData.instance;
    cancel(this.skipTimer);
    this.btn.visible = false;
    const isBeginner = RoleData.instance.dungeonId <= NO_SKIP_UP_TO;
    const wait = isBeginner ? STUCK_AFTER : guide.guideId1 === step.group ? 0 : SKIP_AFTER;
    if (!isBeginner) guide.guideId1 = step.group;
    this.skipTimer = after(wait, () => {
      this.btn.y = skipPlace(placeOf(step));
      this.btn.visible = true;
    });
  }

  private animate({ animation, xy }: GuideVo): void {
    const [x, y] = xy ? pair(xy) : [Common.stageWidth / 2, Common.stageHeight / 2];
    this.mc = clipOf(this.mc, animation);
    this.mc.useFun(() => this.animationEnd());
    AutoUtil.add(this.mc, this, x, y);
    this.mc.gotoAndPlay('daiji');
  }

  private animationEnd(): void {
    this.mc?.destroy();
    this.mc = undefined;
    const { vo } = this;
    if (!vo) return;
    if (endsBattle(vo)) leaveBattle(vo);
    else GuideData.instance.completeGuide(vo);
  }

  /** Points at one place, and leaves only that open to taps. */
  private point(step: GuideVo): void {
    this.group.visible = true;
    if (!step.xy) return;
    this.hand = clipOf(this.hand, is(step, 104, 7) ? 'shoutishi' : 'yindaoshou');
    this.handTimer = after(HAND_AFTER, this.showHand, this);
    this.openPlace(step);
    if (is(step, 121, 4)) this.showEff();
  }

  /** Blocks taps everywhere but at the step's place, and returns that place. */
  private openPlace(step: GuideVo): Place {
    const place = placeOf(step);
    const { x, y, width, height } = place;
    const { stageWidth } = Common;
    const [left, right, top, bottom] = [x - width / 2, x + width / 2, y - height / 2, y + height / 2];
    // On tall phones scenes continue above and below.
    const end = TALLEST.y + TALLEST.height;
    Object.assign(this.bg1, { y: TALLEST.y, width: stageWidth, height: top - TALLEST.y });
    Object.assign(this.bg2, { y: top, width: left, height });
    Object.assign(this.bg4, { x: right, y: top, width: stageWidth - right, height });
    Object.assign(this.bg5, { y: bottom, width: stageWidth, height: end - bottom });
    return place;
  }

  private showHand(): void {
    // What the player has tapped may be gone already, while what it opens is still loading.
    if (this.isCovered || isSpinning()) this.handTimer = after(HAND_AFTER, this.showHand, this);
    else if (this.vo) {
      const place = this.openPlace(this.vo);
      if (this.hand) Object.assign(this.hand, handTurn(place));
      AutoUtil.add(this.hand, this, place.x, place.y);
      // The screen to which the hand points has loaded by now. The skip button stays where it was if it can, because
      // the player may be about to tap it.
      this.btn.y = skipPlace(place, this.btn.visible ? this.btn.y : undefined);
    }
  }

  /**
   * Removes the hand when the player has tapped, because the screen to which it led may still be loading. Until that
   * has come, the hand would point at nothing.
   */
  private onFollowed({ target }: TouchInput): void {
    if (!this.hand?.parent || closest(target, GuidePanel1) || this.isBelow(closest(target, Popup))) return;
    AutoUtil.remove(this.hand);
    this.handTimer = after(HAND_AGAIN, this.pointAgain, this);
  }

  private isBelow(popup: Popup | null): boolean {
    const { children } = Common.stage;
    return !!popup && children.indexOf(popup) > children.indexOf(this);
  }

  /** Points again, above a window that has opened meanwhile. The next tap may belong at the same place there. */
  private pointAgain(): void {
    if (!isReadingAbove()) AutoUtil.add(this, Common.stage);
    this.showHand();
  }

  private showEff(): void {
    this.eff ??= new MovieClip('taoniuyindao');
    AutoUtil.add(this.eff, this, 320, 568);
    this.addChild(this.btn);
    this.eff.gotoAndPlay('daiji');
    this.throwTimer = after(THROW_TIME, () => AutoUtil.remove(this.eff));
  }

  protected override next(): void {
    GuideData.instance.duihuaNum++;
    this.play(this.vo);
  }

  protected override onTap({ target }: TouchInput): void {
    if (target === this.btn) this.skip();
    else if (target !== this.eff && target.parent !== this.group) this.next();
  }

  private skip(): void {
    const table = GuideDefinition.instance;
    const last = table.getAll(this.vo?.group ?? 0).slice(-1)[0];
    if (last && !last.state) table.completeGuide(last);
    this.hide();
    GuideData.instance.guideId = 0;
  }
}

/** The place at which a step points. For some steps it is a hero, whose position the roster knows. */
function placeOf(step: GuideVo): Place {
  const [width, height] = pair(step.xy_size);
  const [heroX, heroY] = RoleAllData.instance.posList;
  const isHero = is(step, 123, 6) || is(step, 106, 2) || is(step, 107, 2);
  if (isHero && heroX !== undefined && heroY !== undefined) return { x: heroX, y: heroY, width, height };
  const [x, y] = pair(step.xy);
  return { x, width, ...onThisScreen(y, height) };
}
