import { everySecond, hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { openPrivateChat } from '../../social/chat/openChat';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { CountryData, type PlayerInfos1, Post } from '../CountryData';
import { CountryEvent, CountryGhEvent } from '../CountryEvents';
import { MemberRow } from '../joining/MemberRow';
import { CountryGhPanel1 } from './CountryGhPanel1';
import { actionsFor } from './memberActions';
import { CountryGhPanelSkin, CountryGhRenderSkin } from './skins';

/** How many rows fit on the screen. Keeping a row for every member would delay the opening and slow down each frame. */
const IN_VIEW = 8;

const guild = () => CountryData.instance;

export interface CountryGhPanel extends Parts<typeof CountryGhPanelSkin> {}

/** The members of the player's guild, with the actions that the player's post allows. */
export class CountryGhPanel extends UIComponent {
  static override readonly skin = CountryGhPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryGhRender;
    this.list.mostKept = IN_VIEW;
    this.btn.on('tap', this.showMembers, this);
    watch(this, guild(), ['ghchyupdate1', 'update'], this.showMembers);
    hear(this, guild(), 'update', this.askIfUnknown);
    everySecond(this, this.awaitOutcome);
  }

  override create(): void {
    this.btn.selected = false;
    this.bar.scrollV = 0;
    this.ask();
  }

  private ask(): void {
    const id = guild().countryInfo?.id;
    if (id) dispatch(new CountryGhEvent({ id }));
  }

  /** Right after the login, this page may open before the player's guild is known. */
  private askIfUnknown(): void {
    if (guild().membersOf(guild().countryInfo?.id).length === 0) this.ask();
  }

  private showMembers(): void {
    const { countryInfo: { id, numberMax = 0 } = {}, size } = guild();
    const members = guild()
      .membersOf(id)
      .filter(({ isOnline }) => isOnline || !this.btn.selected);
    // There is always at least one member online, so an empty list means that the answer has not come yet.
    showRecords(this.list, members, members.length > 0 ? this.none : undefined);
    this.num.text = `${lang(1008428)}：${size}/${numberMax}`;
  }

  /** When an impeachment has ended, the guild may have another leader. */
  private awaitOutcome(): void {
    const { thTime } = guild();
    if (!thTime || thTime > serverNow()) return;
    guild().thTime = 0;
    dispatch(new CountryEvent());
    this.ask();
  }
}

export interface CountryGhRender extends Parts<typeof CountryGhRenderSkin> {}

/** A member, with buttons for a private talk and for the actions that the player's post allows. */
export class CountryGhRender extends MemberRow {
  static override readonly skin = CountryGhRenderSkin;

  /** Where the button for the talk stands when the other button is there. */
  private readonly beside = this.gonghBtn.x;

  override childrenCreated(): void {
    super.childrenCreated();
    this.gonghBtn.on('tap', () => openPrivateChat(this.vo!.pid, this.vo!.nickname));
    this.gonghBtn1.on('tap', () => CountryGhPanel1.instance.show(this.vo!));
  }

  protected override draw(member: PlayerInfos1): void {
    super.draw(member);
    const isAccused = member.type === Post.leader && guild().thTime > serverNow();
    this.nameLb.runs = [
      { text: member.nickname },
      ...(isAccused ? [{ text: `(${lang(1008427)})`, color: 0xa9281b }] : []),
    ];
    this.gonghBtn.visible = member.pid !== Number(RoleData.instance.pid);
    this.gonghBtn1.visible = actionsFor(member).length > 0;
    this.gonghBtn.x = this.gonghBtn1.visible ? this.beside : this.gonghBtn1.x;
  }
}
