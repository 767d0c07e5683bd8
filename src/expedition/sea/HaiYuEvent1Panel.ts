import { later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { countdown } from '../../ui/countdown';
import { Popup } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { HaiYuData, type Happening } from './HaiYuData';
import { HaiYuEvent, HaiYuEventEvent } from './HaiYuEvents';
import { HaiYuEvent1PanelSkin } from './popupSkins';
import { timeLeft } from './timeLeft';

const [TIME_OVER, NOT_CHOSEN] = [100195, 100200];
/** ms for which the player sees the right answer. */
const READ = 2000;

export interface HaiYuEvent1Panel extends Parts<typeof HaiYuEvent1PanelSkin> {}

/** A question at sea, with a reward for the right answer. */
export class HaiYuEvent1Panel extends Popup {
  static override readonly skin = HaiYuEvent1PanelSkin;

  static get instance(): HaiYuEvent1Panel {
    return only(HaiYuEvent1Panel);
  }

  private vo?: Happening;
  /** The number of the chosen answer, from 1. 0 without a choice. */
  private chosen = 0;
  /** The reward for the right answer, until it is shown. */
  private prize = '';
  private isAnswered = false;

  constructor() {
    super();
    for (const [i, option] of this.options.entries()) option.on('tap', () => this.choose(i + 1));
    this.btn.on('tap', this.send, this);
    this.on('removed', this.givePrize, this);
  }

  private get options() {
    return [this.option1, this.option2, this.option3, this.option4];
  }

  show(event: Happening): void {
    Object.assign(this, { vo: event, isAnswered: false });
    this.title1.text = event.name;
    this.pic.source = `${event.pic}1_png`;
    this.lb.text = event.question_intro;
    const { question1, question2, question3, question4 } = event;
    for (const [i, text] of [question1, question2, question3, question4].entries())
      this.options[i]!.label = text;
    for (const option of this.options) option.right.visible = option.wrong.visible = false;
    this.choose(0);
    countdown(this.time, event.end, { ...timeLeft, onEnd: () => dispatch(new HaiYuEvent()) });
    this.btn.visible = this.time.visible = true;
    this.open();
  }

  private choose(option: number): void {
    if (this.isAnswered) return;
    this.chosen = option;
    for (const [i, button] of this.options.entries()) button.selected = i + 1 === option;
  }

  private send(): void {
    const { vo, chosen } = this;
    if (!vo || this.isAnswered) return;
    if (!HaiYuData.instance.getInfo(vo.pos)) {
      ErrorCode.addCode(TIME_OVER);
      this.close();
    } else if (!chosen) ErrorCode.addCode(NOT_CHOSEN);
    else dispatch(new HaiYuEventEvent({ pos: vo.pos, param: chosen }));
  }

  /** Shows whether an answer was right. `option` is the one that was sent, whatever is marked by now. */
  answered(event: Happening, option: number): void {
    const isRight = event.answer === option;
    const { vo } = this;
    // Compares ids, because the server may have sent the same event again since the question was asked.
    if (!this.isOpen || vo?.pos !== event.pos || vo.eventId !== event.eventId) {
      if (isRight) ShowRwPanel.instance.show(event.win_reward);
      return;
    }
    this.choose(option);
    this.isAnswered = true;
    this.prize = isRight ? event.win_reward : '';
    this.btn.visible = this.time.visible = false;
    for (const [i, { right }] of this.options.entries()) right.visible = i + 1 === event.answer;
    const given = this.options[option - 1]!;
    given.wrong.visible = !isRight;
    if (isRight) EffectUtil.playMc('lizi04', given.x + given.width / 2, given.y + given.height / 2, this);
    later(this, READ, () => this.vo === vo && this.close());
  }

  private givePrize(): void {
    const { prize } = this;
    this.prize = '';
    if (prize) ShowRwPanel.instance.show(prize);
  }
}
