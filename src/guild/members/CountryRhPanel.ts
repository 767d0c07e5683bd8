/*
 * Shows who has applied to the guild, with the settings for accepting players. `show` opens the
 * popup and asks for the applications. The answers arrive through two counters of `CountryData`:
 * `jrghupdate` draws the rows and the settings, `jrghupdate1` the settings alone. Taps change no
 * stored data themselves; they dispatch events, open `CountryRhYqPanel` or give a message.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryData } from '../CountryData';
import { Answer, CountryGhJrXzhEvent1, CountryGhShqEvent, CountryJrGhEvent } from '../CountryEvents';
import { MemberRow } from '../joining/MemberRow';
import { CountryRhYqPanel } from './CountryRhYqPanel';
import { CountryRhPanelSkin, CountryRhRenderSkin } from './skins';

const ONLY_LEADER = 100293;

const guild = () => CountryData.instance;

export interface CountryRhPanel extends Parts<typeof CountryRhPanelSkin> {}

/** The applications to the guild. The leader also sets whether everybody is accepted at once, and from which level. */
export class CountryRhPanel extends Popup {
  static override readonly skin = CountryRhPanelSkin;

  static get instance(): CountryRhPanel {
    return only(CountryRhPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CountryRhRender;
    this.btn0.on('tap', this.takeAll, this);
    this.addBtn.on('tap', () => {
      if (guild().isLeader) CountryRhYqPanel.instance.show();
      else ErrorCode.addCode(ONLY_LEADER);
    });
    watch(this, guild(), 'jrghupdate', this.showPlayers);
    watch(this, guild(), 'jrghupdate1', this.showSettings);
  }

  show(): void {
    this.open();
    dispatch(new CountryJrGhEvent());
  }

  private showPlayers(): void {
    showRecords(this.list, guild().jrghList, this.none);
    // The same answer brings `isTrue` and `ghLv`, so both are drawn with the rows.
    this.showSettings();
  }

  private showSettings(): void {
    this.btn0.selected = guild().isTrue;
    this.num.text = `${lang(1008412)}${lang(1008423, guild().ghLv)}`;
  }

  private takeAll(): void {
    // Read before `showSettings`, which sets the button back to `isTrue`. With `isTrue` false, a
    // tap that ticks the box gives type 1, the tick goes away, and it returns when the command has
    // set `isTrue` and raised `jrghupdate1`.
    const type = this.btn0.selected ? 1 : 0;
    // The tick box keeps its old state until the server has agreed.
    this.showSettings();
    if (guild().isLeader) dispatch(new CountryGhJrXzhEvent1({ type }));
    else ErrorCode.addCode(ONLY_LEADER);
  }
}

export interface CountryRhRender extends Parts<typeof CountryRhRenderSkin> {}

/** A player who has applied. */
export class CountryRhRender extends MemberRow {
  static override readonly skin = CountryRhRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // Reads `vo` at the tap, so the answer is for the player the row shows then.
    const answer = (type: Answer) => dispatch(new CountryGhShqEvent({ pid: this.vo!.pid, type }));
    this.CountryBtn1.on('tap', () => answer(Answer.yes));
    this.CountryBtn2.on('tap', () => answer(Answer.no));
  }
}
