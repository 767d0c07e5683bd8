/*
 * Draws a stage's button from the shared trial data: selected, locked, or marked with a dot.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { CountryTrialData } from './CountryTrialData';
import { CountryTrialStageRenderSkin } from './cellSkins';

const STAGE = 1009213;

export interface CountryTrialStageRender extends Parts<typeof CountryTrialStageRenderSkin> {}

/** The button of a stage. */
export class CountryTrialStageRender extends ListRenderer<number> {
  static override readonly skin = CountryTrialStageRenderSkin;

  constructor() {
    super();
    // Taps go to the cell as a whole, so the toggle inside can't switch its own selection.
    this.touchChildren = false;
  }

  protected override draw(stage: number): void {
    const trial = CountryTrialData.instance;
    // With a `chapterId` of 2, stages 1 and 2 are open and stage 3 is grey with a lock.
    const isOpen = stage <= trial.chapterId;
    this.btn.label = lang(STAGE, stage);
    this.btn.selected = stage === trial.trialCurIdx;
    this.btn.grey = this.lock.visible = !isOpen;
    this.note.visible = trial.stageWaits(stage);
  }
}
