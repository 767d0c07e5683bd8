import { mvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';

/** Reads the line-up that `FormationData` is set to. */
export class FormationInfoEvent extends mvcEvent('war.FormationInfoEvent') {}

/** Saves it as it stands. */
export class FormationOnEvent extends mvcEvent('war.FormationOnEvent') {}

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

export function saveLineUp(): void {
  dispatch(new FormationOnEvent());
}
