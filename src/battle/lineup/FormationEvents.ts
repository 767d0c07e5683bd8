import { mvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';

/** Reads the line-up that `FormationData` is set to. */
export class FormationInfoEvent extends mvcEvent('war.FormationInfoEvent') {}

/** Saves it as it stands. */
export class FormationOnEvent extends mvcEvent('war.FormationOnEvent') {
  /** @param isConfirmed the player has pressed "save": he hears that it is done, and so does the battle's kind. */
  constructor(readonly isConfirmed = false) {
    super();
  }
}

/** Lets two of several teams change their numbers. */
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
