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

/** So many rows fit. All of them at once would keep the player waiting, and cost much of each frame. */
const IN_VIEW = 8;

const guild = () => CountryData.instance;

export interface CountryGhPanel extends Parts<typeof CountryGhPanelSkin> {}

/** The members of the player's guild, and what his post lets him do with them. */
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

  /** Right after the login he may be here before it is known which guild is his. */
  private askIfUnknown(): void {
    if (guild().membersOf(guild().countryInfo?.id).length === 0) this.ask();
  }

  private showMembers(): void {
    const { countryInfo: { id, numberMax = 0 } = {}, size } = guild();
    const members = guild()
      .membersOf(id)
      .filter(({ isOnline }) => isOnline || !this.btn.selected);
    // There is always somebody, so as long as nobody is there the answer is not.
    showRecords(this.list, members, members.length > 0 ? this.none : undefined);
    this.num.text = `${lang(1008428)}：${size}/${numberMax}`;
  }

  /** When an impeachment is over the guild may have another leader. */
  private awaitOutcome(): void {
    const { thTime } = guild();
    if (!thTime || thTime > serverNow()) return;
    guild().thTime = 0;
    dispatch(new CountryEvent());
    this.ask();
  }
}

export interface CountryGhRender extends Parts<typeof CountryGhRenderSkin> {}

/** A member: a word with him, and what can be done with his membership. */
export class CountryGhRender extends MemberRow {
  static override readonly skin = CountryGhRenderSkin;

  /** Where the word with him stands beside the other button. */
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
