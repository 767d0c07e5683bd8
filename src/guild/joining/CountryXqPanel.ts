/*
 * Shows a popup with a guild's name, its member count and rows for its members. `show` keeps the
 * guild, asks for its members with `CountryGhEvent` and draws what `CountryData` holds at that
 * moment. When `ghchyupdate1` changes, `showMembers` draws again for the guild that was kept last.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { pointBelow } from '../../ui/moreBelow';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { CountryData, type CountryGhInfos } from '../CountryData';
import { CountryGhEvent } from '../CountryEvents';
import { MemberRow } from './MemberRow';
import { CountryXqPanelSkin, CountryXqRenderSkin } from './skins';

export interface CountryXqPanel extends Parts<typeof CountryXqPanelSkin> {}

/** The members of a guild that the player could join. */
export class CountryXqPanel extends Popup {
  static override readonly skin = CountryXqPanelSkin;

  static get instance(): CountryXqPanel {
    return only(CountryXqPanel);
  }

  private guild: CountryGhInfos | undefined;

  constructor() {
    super();
    this.list.cellClass = CountryXqRender;
    pointBelow(this.bar);
    watch(this, CountryData.instance, 'ghchyupdate1', this.showMembers);
  }

  show(guild: CountryGhInfos): void {
    // Kept before the rest, because `showMembers` takes no argument and looks the members up by
    // this guild's `idStr`.
    this.guild = guild;
    // The list may still be scrolled from the guild shown before.
    this.bar.scrollV = 0;
    this.title.text = guild.name;
    this.num.text = `${lang(1008403)}${guild.member}/${guild.memberMax}`;
    dispatch(new CountryGhEvent({ id: guild.idStr }));
    this.open();
    this.showMembers();
  }

  private showMembers(): void {
    showRecords(this.list, CountryData.instance.membersOf(this.guild?.idStr));
  }
}

class CountryXqRender extends MemberRow {
  static override readonly skin = CountryXqRenderSkin;
}
