import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { coloured, lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { Component, escapeMarkup, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryData, type CountryGhInfos } from '../CountryData';
import {
  CountryAllRhEvent,
  CountryEvent,
  CountryGhEndEvent,
  CountryGhJrEvent,
  CountryGhSsEvent,
} from '../CountryEvents';
import { CountryChJPanel } from './CountryChJPanel';
import { CountryMainRender } from './CountryMainRender';
import { CountryListSkin } from './listSkin';

/** Tuning value: the longest name of a guild. */
const NAME_LENGTH = 331;
const [NOT_YET, NONE_YET, TOO_YOUNG, NO_NAME] = [100291, 100346, 100292, 100186];
const [LEAVES, COUNTS] = [1008444, 1008416];

const guild = () => CountryData.instance;

export interface CountryList extends Parts<typeof CountryListSkin> {}

/** The guilds to join, for a player without one. The player can search, apply, or found a guild. */
export class CountryList extends Component {
  static override readonly skin = CountryListSkin;

  /** The name that the player has searched, while the results are shown. */
  private searched = '';

  protected override childrenCreated(): void {
    this.list.cellClass = CountryMainRender;
    this.text.maxLength = tuning(NAME_LENGTH);
    onRecordTap(this.list, this.choose, this);
    this.text.on('tap', () => {
      this.text.text = '';
    });
    this.btn.on('tap', () => CountryChJPanel.instance.show());
    this.btn1.on('tap', this.applyToAll, this);
    this.btn2.on('tap', this.search, this);
    this.btn3.on('tap', this.refresh, this);
    watch(this, guild(), 'update', this.showGuilds);
    hear(this, guild(), 'ssghupdate', () => this.showAll(guild().ghList));
    hear(this, guild(), 'addghupdate', this.showApplied);
  }

  /** After leaving a guild, the player has to wait before joining another one. */
  private get isLocked(): boolean {
    return guild().ghtime > serverNow();
  }

  private showGuilds(): void {
    if (!guild().addGhBol) this.searched = '';
    // The guilds in the results may be full by now, or dissolved.
    if (this.searched) this.find(this.searched);
    else this.showAll(guild().ghList);
    this.img1.visible = this.isLocked;
    countdown(this.time, this.isLocked ? guild().ghtime : 0, {
      before: 1008401,
      days: 1008402,
      onEnd: () => this.showGuilds(),
    });
  }

  /** Updates the marks on the guilds that are shown. The list stays the same, so search results stay too. */
  private showApplied(): void {
    const now = new Map(guild().ghList.map((one) => [one.idStr, one]));
    const shown = (this.list.collection?.source ?? []) as CountryGhInfos[];
    this.showAll(shown.map((one) => now.get(one.idStr) ?? one));
  }

  private showAll(guilds: readonly CountryGhInfos[]): void {
    showRecords(this.list, guilds, this.none);
  }

  /** A tap on a guild applies to it, or takes the application back. */
  private choose({ idStr: id, name, statusType, limitLelve }: CountryGhInfos): void {
    if (this.isLocked) ErrorCode.addCode(NOT_YET);
    else if (statusType === 1) confirm(LEAVES, name, () => dispatch(new CountryGhEndEvent({ id })));
    else if (RoleData.instance.level < limitLelve) ErrorCode.addCode(TOO_YOUNG);
    else confirm(COUNTS, name, () => dispatch(new CountryGhJrEvent({ id })));
  }

  private applyToAll(): void {
    if (this.isLocked) ErrorCode.addCode(NONE_YET);
    else dispatch(new CountryAllRhEvent());
  }

  private search(): void {
    const name = this.text.text.trim();
    if (name) this.find(name);
    else ErrorCode.addCode(NO_NAME);
  }

  private find(name: string): void {
    this.searched = name;
    dispatch(new CountryGhSsEvent({ name }));
  }

  /** Shows all guilds again. */
  refresh(): void {
    this.text.text = '';
    this.searched = '';
    dispatch(new CountryEvent());
  }
}

function confirm(question: number, name: string, ok: () => void): void {
  ask(lang(question, coloured('#A9281B', `【${escapeMarkup(name)}】`)), { ok });
}
