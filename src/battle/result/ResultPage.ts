import { Component, type Label } from '../../engine';
import type { RoleHead1 } from '../../ui/cells/RoleHead1';
import type { Lord } from '../report/reportItems';

/** What a result says of a battle between players, in place of what heroes have learnt. */
export abstract class ResultPage extends Component {
  /** It has a button of its own, and waits for it. */
  readonly waits: boolean = true;
  /** How far down it reaches: the prizes show below it. */
  readonly end: number = 701;
  /** Closes the result. */
  leave: () => void = () => {};

  /** Runs before anything else shows, so that it may judge who has won. */
  abstract show(): void;
}

export function showLord(head: RoleHead1, name: Label, lord: Partial<Lord>): void {
  head.sex = lord.pictureId ?? 0;
  head.lv = lord.level ?? '';
  head.titleId = lord.titleId ?? 0;
  name.text = lord.name ?? '';
}
