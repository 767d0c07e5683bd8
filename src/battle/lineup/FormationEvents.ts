import { mvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';

/** Reads the line-up that `FormationData` is set to. */
export class FormationInfoEvent extends mvcEvent('war.FormationInfoEvent') {}

/** Saves the line-up as it stands. */
export class FormationOnEvent extends mvcEvent('war.FormationOnEvent') {
  /**
   * @param isConfirmed the player has pressed "save". When the line-up is saved, they get a message, and
   * `TeamRules.saved` runs.
   */
  constructor(readonly isConfirmed = false) {
    super();
  }
}

/** Swaps the numbers of two teams. */
export class FormationChangeTeamEvent extends mvcEvent('war.FormationChangeTeamEvent') {
  constructor(
    readonly num1: number,
    readonly num2: number,
  ) {
    super();
  }
}

export function readLineUp(): void {
  dispatch(new FormationInfoEvent());
}

export function saveLineUp(isConfirmed = false): void {
  dispatch(new FormationOnEvent(isConfirmed));
}
