/*
 * Compares what the player's current stage yields per minute of idling with what the next stage
 * yields, in up to three rows. `show` fills in the texts and rows, opens the popup, starts the
 * clip and the fade, and sets the timer that closes it. The two timers are kept so that showing it
 * again replaces them.
 */
import { BattleDefinition, type BattleVo } from '../../campaign/BattleDefinition';
import { later } from '../../core/mvc/life';
import { tuning } from '../../core/tables/ConfigDefinition';
import { getRewards } from '../../core/tables/rewards';
import { green, lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { cancel, type DisplayObject, type Parts, stopTweens, tween } from '../../engine';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleData } from '../../heroes/RoleData';
import { MovieClip } from '../../ui/anim/MovieClip';
import { Popup } from '../../ui/popups/Popup';
import { together } from './hour';
import { GuajiPanel1Skin } from './skins';

/** Id of a tuning value: the tables give the output of that many minutes. */
const MINUTES = 106;
/**
 * In milliseconds. The last of the six fade steps ends at 600 + 5 * 300 + 300 = 2400, which leaves
 * 1600 to read everything.
 */
const OPEN = 4000;
const BEFORE = 600;
const FADE_IN = 300;

export interface GuajiPanel1 extends Parts<typeof GuajiPanel1Skin> {}

/** Shows how much more idling brings from the next stage on. It closes by itself. Dormant: no screen opens it. */
export class GuajiPanel1 extends Popup {
  static override readonly skin = GuajiPanel1Skin;

  static get instance(): GuajiPanel1 {
    return only(GuajiPanel1);
  }

  lv = 0;
  num = 0;
  private landing = 0;
  private closing = 0;
  private readonly eft = Object.assign(new MovieClip('zhanling'), { x: 320, y: 300, touchEnabled: false });

  constructor() {
    super();
    this.addChildAt(this.eft, 1);
    this.on('tap', this.close, this);
  }

  show(level: number, percentage: number): void {
    this.lv = level;
    this.num = percentage;
    const stage = RoleData.instance.nowBattleVo;
    // Without a current stage there is nothing to compare, and the popup stays closed.
    if (!stage) return;
    this.title.text = lang(1001041, `${stage.chapter_name} ${stage.level_name}`);
    this.lb.html = lang(1001040, green(`${percentage}%`));
    this.compare(stage);
    this.open();
    this.fadeIn();
    // Otherwise the timer of an earlier call would close the popup too soon: shown at 0 and again
    // at 3 seconds, it would close at 4 instead of 7.
    cancel(this.closing);
    this.closing = later(this, OPEN, this.close);
  }

  /** Compares the output of a stage with that of the next one. The last stage is compared with itself. */
  private compare(stage: BattleVo): void {
    const next = BattleDefinition.instance.list[stage.id + 1] ?? stage;
    // Turns table amounts into amounts per minute: a tuning value of 60 gives a share of 1/60. A
    // value of 0 or none counts as 1, which avoids a division by zero.
    const share = 1 / (tuning(MINUTES) || 1);
    const { lord_exp_reward } = LordDefinition.instance.row(RoleData.instance.level);
    const outputOf = ({ offline_reward }: BattleVo) => getRewards(offline_reward, share);
    const exp = () => getRewards(lord_exp_reward, share);
    const known = outputOf(stage);
    // Rows are paired by index. If the next stage has three rewards and this one two, the third is
    // cut off, so that the lord's experience follows at the same place on both sides.
    const after = together(outputOf(next).slice(0, known.length), exp());
    const before = together(known, exp());
    const perMinute = (count: number) => lang(1001039, count);
    this.rows.forEach(({ icon, name, old, now, all }, i) => {
      const [from, to] = [before[i], after[i]];
      // A row shows only if both sides have an entry. The fade changes `alpha` alone, so a hidden
      // row stays hidden.
      for (const part of all) part.visible = !!from && !!to;
      if (!from || !to) return;
      icon.source = `${to.pic}_png`;
      name.text = from.name;
      old.text = perMinute(from.num);
      now.text = perMinute(to.num);
    });
  }

  private get rows() {
    const { img1, img2, img3, img4, img5, img6, lb1, lb2, lb3, lb4, lb5, lb6, lb7, lb8, lb9 } = this;
    return [
      { icon: img1, name: lb1, old: lb7, now: lb4, all: [img1, lb1, lb7, img4, lb4] },
      { icon: img2, name: lb2, old: lb8, now: lb5, all: [img2, lb2, lb8, img5, lb5] },
      { icon: img3, name: lb3, old: lb9, now: lb6, all: [img3, lb3, lb9, img6, lb6] },
    ];
  }

  /** Fades the lines in one after the other, once the clip has landed. */
  private fadeIn(): void {
    const { title, group, img4, lb4, img5, lb5, img6, lb6, lb } = this;
    const steps: DisplayObject[][] = [[title], [group], [img4, lb4], [img5, lb5], [img6, lb6], [lb]];
    steps.flat().forEach((part) => {
      // A fade left over from an earlier call would go on raising `alpha` after it is set to 0.
      stopTweens(part);
      part.alpha = 0;
    });
    this.eft.gotoAndPlay('daiji1');
    cancel(this.landing);
    this.landing = later(this, BEFORE, () => {
      this.eft.gotoAndPlay('daiji2');
      // Each step waits for the ones before it: the third begins 600 ms after the clip has landed.
      steps.forEach((parts, i) => {
        for (const part of parts)
          tween(part)
            .wait(i * FADE_IN)
            .to({ alpha: 1 }, FADE_IN);
      });
    });
  }
}
