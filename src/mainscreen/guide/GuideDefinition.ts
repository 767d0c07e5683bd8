import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { reader } from '../../core/tables/Definition';
import { getXML } from '../../core/tables/dataFiles';
import { num, readRow, record, text } from '../../core/tables/record';
import { GuideEvent } from './GuideEvents';

export enum GuideKind {
  /** The saved progress is the number of the last step that is done. */
  steps = 1,
  /** The saved progress only tells whether the group was begun. */
  whole = 2,
}

/** One step of the tutorial: an animation, a dialogue, or a hand that points at a control. */
export class GuideVo extends record({
  id: num(),
  type: num(),
  group: num(),
  step: num(),
  /** Centre of the place that can be tapped and of the hand, or position of the animation: "x;y". */
  xy: text(),
  /** Size of the place that can be tapped: "width;height". */
  xy_size: text(),
  story_id: num(),
  /** Jump link to follow before the group begins. */
  guide: text(),
  /** Not 0 if the server must learn that the step is done. */
  save: num(),
  /** The function whose opening starts the group. */
  function_id: num(),
  /** Not 0 if the next step follows at once. */
  next: num(),
  /** 1 if a paused battle goes on after the step. */
  start: num(),
  animation: text(),
  /** The deed of the player that ends the step, if `deeds.ts` has none for it. */
  until: text(),
  /** The deed of the player that begins the group, if no function does. */
  since: text(),
}) {
  /** Whether the step is done. */
  state = false;
}

/** All steps of the tutorial, and which of them are done. */
export class GuideDefinition {
  static get instance(): GuideDefinition {
    return reader(GuideDefinition);
  }

  /** The steps of each group, in their order. Some may be missing. */
  private readonly groups = new Map<number, (GuideVo | undefined)[]>();

  show(): void {
    for (const row of getXML('guide_main') ?? []) {
      const vo = readRow(row, GuideVo.columns, new GuideVo());
      const steps = this.groups.get(vo.group) ?? [];
      steps[vo.step - 1] = vo;
      this.groups.set(vo.group, steps);
    }
  }

  /** Takes over the progress that the server has saved. */
  initGuide(saved: Partial<Record<string, number>> | undefined): void {
    for (const [group, progress] of Object.entries(saved ?? {})) {
      for (const vo of this.steps(Number(group))) {
        vo.state = vo.type === GuideKind.steps ? vo.step <= Number(progress) : Number(progress) > 0;
      }
    }
  }

  clearGuide(): void {
    for (const group of this.groups.keys()) this.delGuide(group);
  }

  delGuide(group: number): void {
    for (const vo of this.steps(group)) vo.state = false;
  }

  getGuide(group: number, step = 1): GuideVo | undefined {
    return this.groups.get(group)?.[step - 1];
  }

  /** The first step that is not done. */
  getNowGuide(group: number): GuideVo | undefined {
    return this.steps(group).find((vo) => !vo.state);
  }

  /**
   * Marks a step and all before it as done, and those after it as not done. Tells the server if the step is to be
   * saved.
   */
  completeGuide(done: GuideVo): void {
    for (const vo of this.steps(done.group)) vo.state = vo.step <= done.step;
    if (!done.save || done.type !== GuideKind.steps) return;
    dispatch(new GuideEvent(done.group, done.step));
    if (done.group === 38 && done.step === 3) Channel.startFun('getNativeFun', 'FinishTutorial_newGuide');
  }

  /** Marks a whole group as done without telling the server. */
  completeGuide1(done: GuideVo): void {
    for (const vo of this.steps(done.group)) vo.state = true;
  }

  completeGuideBySeries(group: number): void {
    const last = this.steps(group).slice(-1)[0];
    if (last) this.completeGuide(last);
  }

  isGuideComplete(group: number): boolean {
    if (isOff()) return true;
    return this.groups.has(group) && !this.getNowGuide(group);
  }

  /** A step that does not exist counts as done. */
  isGuideStepComplete(group: number, step: number): boolean {
    return isOff() || (this.getGuide(group, step)?.state ?? true);
  }

  /** The first step of the group that belongs to a function. */
  getVo(functionId: number): GuideVo | undefined {
    const groups = [...this.groups.keys()].sort((a, b) => a - b);
    return groups.map((group) => this.getGuide(group)).find((vo) => vo?.function_id === functionId);
  }

  /** The first step of the group that begins with a deed, unless that step is done. */
  startedBy(deed: string): GuideVo | undefined {
    return [...this.groups.values()].map(([first]) => first).find((vo) => vo?.since === deed && !vo.state);
  }

  getAll(group: number): (GuideVo | undefined)[] {
    return this.groups.get(group) ?? [];
  }

  private steps(group: number): GuideVo[] {
    return this.getAll(group).filter((vo): vo is GuideVo => !!vo);
  }
}

/** Whether the configuration switches all tutorials off. */
function isOff(): boolean {
  return String(Common.config.getConfig('guide')) === '0';
}
