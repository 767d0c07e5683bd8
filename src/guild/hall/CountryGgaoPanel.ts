/*
 * Shows the guild's notice and lets the leader change it. `showNotice` fills the panel from
 * `CountryData` whenever `ghggupdate` changes, and it also marks the notice as read. `publish`
 * sends a changed text as an event and leaves the shown data alone.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { checkText, readsOpenTexts } from '../../core/text/checkText';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { CountryData } from '../CountryData';
import { CountryGhGgEvent } from '../CountryEvents';
import { CountryGgaoPanelSkin } from './skins';

const LENGTH = 340;

export interface CountryGgaoPanel extends Parts<typeof CountryGgaoPanelSkin> {}

/** The notice for all members. The leader writes it here. */
export class CountryGgaoPanel extends Popup {
  static override readonly skin = CountryGgaoPanelSkin;

  static get instance(): CountryGgaoPanel {
    return only(CountryGgaoPanel);
  }

  constructor() {
    super();
    this.tetle.text = lang(1008425);
    this.txt.maxLength = tuning(LENGTH);
    this.btn.on('tap', this.publish, this);
    watch(this, CountryData.instance, 'ghggupdate', this.showNotice);
  }

  show(): void {
    this.open();
  }

  private showNotice(): void {
    const guild = CountryData.instance;
    const { isLeader, ghggString } = guild;
    this.btn.label = lang(isLeader ? 1008447 : 1008435);
    // The hint and the editing belong to the leader. For others the same field is plain text to
    // read.
    this.lb.visible = this.txt.editable = this.txt.touchEnabled = isLeader;
    this.txt.prompt = lang(1008442);
    this.txt.text = ghggString;
    // A notice that arrives while the panel is open counts as read.
    if (!guild.ghggStrBol) return;
    guild.ghggStrBol = false;
    // Tells other watchers, such as the hall's mark for news. This panel's own watcher runs again
    // too, so the flag has to be cleared first, or the two would go round without end.
    guild.ghggupdate++;
  }

  private publish(): void {
    const { isLeader, ghggString } = CountryData.instance;
    const notice = this.txt.text.trim();
    // For other members the button just closes the panel. A blank or unchanged text from the
    // leader sends nothing.
    if (!isLeader) this.close();
    else if (notice && notice !== ghggString)
      checkText(notice, () => dispatch(new CountryGhGgEvent({ notice })), readsOpenTexts());
  }
}
