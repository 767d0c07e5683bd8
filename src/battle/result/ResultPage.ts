import { Component, type Label } from '../../engine';
import type { RoleHead1 } from '../../ui/cells/RoleHead1';
import type { Lord } from '../report/reportItems';

/** A part of the result for battles between players. It replaces the heroes' experience. */
export abstract class ResultPage extends Component {
  /** Whether the page has a button of its own. The result then stays open until it is tapped. */
  readonly waits: boolean = true;
  /** y of the page's lower end. The prizes show below it. */
  readonly end: number = 701;
  /** Closes the result. */
  leave: () => void = () => {};

  /** Runs before the rest of the result shows, because a page may decide who has won. */
  abstract show(): void;
}

export function showLord(head: RoleHead1, name: Label, lord: Partial<Lord>): void {
  head.sex = lord.pictureId ?? 0;
  head.lv = lord.level ?? '';
  head.titleId = lord.titleId ?? 0;
  name.text = lord.name ?? '';
}
