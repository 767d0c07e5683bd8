/*
 * Shows a menu with the actions the player can take on one member and passes the chosen one to
 * `act`. Only the member's `pid` is kept, and the record is looked up again for drawing and for a
 * tap, so a changed post changes the menu. It closes itself when the member is gone or no action
 * remains.
 */
import { hear } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { CountryData, type PlayerInfos1 } from '../CountryData';
import { act, actions, actionsFor, type MemberAction, memberNow } from './memberActions';
import { CountryGhPanel1Skin, CountryGhRender1Skin } from './skins';

/** One or three actions stand in one column, two or four in two columns. */
const COLUMNS = {
  one: { x: 220, layout: { type: 'tile', columns: 1, gapY: -6 } },
  two: { x: 110, layout: { type: 'tile', columns: 2, gapX: 20, gapY: 16 } },
} as const;
/** The middle of the space for the actions. */
const MIDDLE = 568;

export interface CountryGhPanel1 extends Parts<typeof CountryGhPanel1Skin> {}

/** The menu with what the player can do with a member. */
export class CountryGhPanel1 extends Popup {
  static override readonly skin = CountryGhPanel1Skin;

  static get instance(): CountryGhPanel1 {
    return only(CountryGhPanel1);
  }

  private pid = 0;

  constructor() {
    super();
    this.list.cellClass = CountryGhRender1;
    this.btn1.on('tap', this.close, this);
    onRecordTap(this.list, (action: MemberAction) => {
      const member = memberNow(this.pid);
      if (!member || act(action, member)) this.close();
    });
    hear(this, CountryData.instance, ['ghchyupdate1', 'update'], this.showActions);
  }

  show({ pid }: PlayerInfos1): void {
    this.pid = pid;
    // Opened first, because `showActions` may close the popup again at once.
    this.open();
    this.showActions();
  }

  private showActions(): void {
    const member = memberNow(this.pid);
    // This local list hides the imported `actions` inside the method.
    const actions = member ? actionsFor(member) : [];
    if (!member || actions.length === 0) {
      this.close();
      return;
    }
    this.nameLb.text = member.nickname;
    // An empty list has returned above, so an even count here is at least two: 3 actions take
    // `COLUMNS.one`, 4 take `COLUMNS.two`.
    Object.assign(this.list, actions.length % 2 ? COLUMNS.one : COLUMNS.two);
    showRecords(this.list, actions);
    // Uses the height of the list as just filled: 200 would give 568 - 100 = 468.
    this.list.y = MIDDLE - this.list.height / 2;
  }
}

export interface CountryGhRender1 extends Parts<typeof CountryGhRender1Skin> {}

/** An action of the menu. A running impeachment shows how long it still takes. */
export class CountryGhRender1 extends ListRenderer<MemberAction> {
  static override readonly skin = CountryGhRender1Skin;

  protected override draw(action: MemberAction): void {
    this.btn.label = lang(action.name());
    const { thTime } = CountryData.instance;
    // Compares the object itself, so `actionsFor` has to return the entries of `actions` and not
    // copies.
    const runs = action === actions.impeach && thTime > serverNow();
    // At the end the row is drawn again, since `name()` gives 1008456 instead of 1008468 once
    // `thTime` has passed.
    countdown(this.time, runs ? thTime : 0, { days: 1008402, onEnd: () => this.draw(action) });
  }
}
