import { WarData } from '../../battle/WarData';
import { Common } from '../../core/Common';
import { Data, watched } from '../../core/mvc/Data';
import { panel, usedPanel } from '../../core/panels';
import type { FunVo } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';
import { GuideDefinition, GuideKind, type GuideVo } from './GuideDefinition';

/** Groups above this one begin by themselves, and so does 101. Each of the others follows the one before it. */
const OWN_START = 104;

/** The panels that the tutorial may lay over the screen. */
const OVERLAYS = ['GuidePanel', 'GuidePanel1', 'GuidePanel2'];

declare module '../../core/panels' {
  interface Panels {
    /** The overlay that shows a step. */
    GuidePanel1: { play(step: GuideVo): void; hide(): void };
    FunOpenPanel1: { show(type: 1 | 2): void; showNext(): void };
  }
}

/** What a screen reports with `isGuideStart`, about the step that it names. */
export enum GuideHook {
  /** The player has done the action of the step after it. */
  next = 1,
  /** The player has done the first action of the group after it. */
  nextGroup = 2,
  /** A group may begin here. */
  start = 3,
  /** The player has done the action of the step itself. */
  done = 4,
}

/** The tutorial: which step shows, and what follows when the player has done it. */
export class GuideData extends Data {
  static get instance(): GuideData {
    return only(GuideData);
  }

  /** The running group, or 0. */
  guideId = 0;
  /** The group whose skip button has already shown. */
  guideId1 = 0;
  /** Level and stage at which new functions were last looked for. */
  level = 0;
  dungeonId = 0;
  /** Functions that have just opened: those with a tutorial (`funList`), and the others (`funList1`). */
  funList: FunVo[] = [];
  funList1: FunVo[] = [];
  /** Whether the next notice of a new function reports its step to the server. */
  fristBol = false;
  /** Whether the overlay shows a step. */
  isTrue = false;
  /** Whether somebody speaks in the overlay. The news of a new level waits until they have finished. */
  isSpeaking = false;
  /** The step that the overlay shows, or showed last. */
  shown: GuideVo | undefined;
  /** Number of the dialogue line that shows. */
  duihuaNum = 1;

  /** Rises when new functions may have to be announced. */
  @watched update = 0;
  /** Rises when the main screen has to offer the tutorial step that is due. */
  @watched update1 = 0;
  /** Rises when the overlay comes or goes, or when a window closes. */
  @watched isTrueupdate = 0;

  /** Whether the opening tutorial is over, or all tutorials are switched off. */
  isEnd(): boolean {
    return !this.isOn || this.isGuideComplete(1);
  }

  private get isOn(): boolean {
    return !!Number(Common.config.getConfig('guide'));
  }

  /** Shows a step of a group. Without `step` it is the first that is not done. */
  playGuide(group: number, step = -1): void {
    if (!this.isOn) return;
    this.hideOverlay();
    const table = GuideDefinition.instance;
    if (table.isGuideComplete(group)) return;
    const vo = step === -1 ? table.getNowGuide(group) : table.getGuide(group, step);
    if (!vo) return;
    this.duihuaNum = 1;
    this.shown = vo;
    panel('GuidePanel1')?.play(vo);
  }

  /** Ends a step, and goes on to what follows. The step is `given`, or named by `group` and `step`. */
  completeGuide(given: GuideVo | null | undefined, group = 0, step = 0): void {
    const table = GuideDefinition.instance;
    const vo = given ?? table.getGuide(group, step);
    if (!vo) return;
    this.hideOverlay();
    table.completeGuide(vo);
    if (vo.type === GuideKind.steps) this.goOn(vo, !given);
    else if (this.funList.length > 0 && !vo.next) {
      panel('FunOpenPanel1')?.showNext();
    } else this.playGuide(vo.group);
  }

  private goOn({ group, step, start, next }: GuideVo, byHook: boolean): void {
    if (start === 1) {
      const war = WarData.instance;
      war.pause = false;
      war.pauseChange++;
    } else if (next) {
      if (group === 101 && step === 99) this.playGuide(102, 1);
      else if (group === 4 && step === 2) this.playGuide(5, 1);
      else this.playGuide(group);
    } else if (byHook && GuideDefinition.instance.getGuide(group, step + 1)) this.playGuide(group);
  }

  /**
   * Screens call this when the player has done something, or when a group may begin. If a step waits for that, the
   * tutorial goes on.
   */
  isGuideStart(group: number, step: number, hook: GuideHook): void {
    const done = (g: number, s: number) => this.isGuideStepComplete(g, s);
    const named = done(group, step);
    if (hook === GuideHook.next) {
      if (named && !done(group, step + 1)) this.complete(group, step + 1);
    } else if (hook === GuideHook.done) {
      if (!named) this.complete(group, step);
    } else if (hook === GuideHook.start && (group === 101 || group > OWN_START)) {
      if (!named) this.begin(group, step);
    } else if (named && !done(group + 1, 1)) {
      if (hook === GuideHook.start) this.begin(group + 1, 1);
      else this.complete(group + 1, 1);
    }
  }

  private complete(group: number, step: number): void {
    this.guideId = group;
    this.completeGuide(null, group, step);
  }

  private begin(group: number, step: number): void {
    this.guideId = group;
    this.playGuide(group, step);
  }

  isGuideComplete(group: number): boolean {
    return GuideDefinition.instance.isGuideComplete(group);
  }

  isGuideStepComplete(group: number, step: number): boolean {
    return GuideDefinition.instance.isGuideStepComplete(group, step);
  }

  /** Skips a whole group. */
  comGuideSeries(group: number): void {
    this.hideOverlay();
    this.completeGuideBySeries(group);
  }

  completeGuideBySeries(group: number): void {
    GuideDefinition.instance.completeGuideBySeries(group);
  }

  /**
   * Removes everything that the tutorial has laid over the screen, because the player begins anew or comes back after
   * a lost connection.
   */
  leave(): void {
    for (const name of OVERLAYS) (usedPanel(name) as { hide(): void } | undefined)?.hide();
  }

  private hideOverlay(): void {
    if (usedPanel('GuidePanel1')) panel('GuidePanel1')?.hide();
  }
}
