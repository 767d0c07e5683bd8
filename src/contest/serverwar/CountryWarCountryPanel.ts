/*
 * Shows one server's figures at once and its players when they arrive. show keeps the id, fills
 * the header from the data already loaded and dispatches a request. The reply raises
 * countryChange, which runs showMembers to fill the list and write the header again, now with the
 * number of players.
 */
import { Channel } from '../../core/boot/Channel';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { type CountryRankVo, CountryWarData, type Id } from './CountryWarData';
import { CountryWarCountryInfoEvent } from './CountryWarEvents';
import { nameInk } from './nameInk';
import { CountryWarCountryPanelSkin, CountryWarCountryRenderSkin } from './popupSkins';

export interface CountryWarCountryRender extends Parts<typeof CountryWarCountryRenderSkin> {}

/** A player who has signed up for their server. */
export class CountryWarCountryRender extends ListRenderer<CountryRankVo> {
  static override readonly skin = CountryWarCountryRenderSkin;

  /**
   * Labels with nothing to tell are set to empty text and not left alone, so a cell that is drawn
   * again keeps nothing of the player before.
   */
  protected override draw(player: CountryRankVo): void {
    const {
      pid,
      name,
      level,
      picture,
      fighting = 0,
      vip = 0,
      seqNum = 0,
      hallOfFameRnk = 0,
      mvpNum = 0,
    } = player;
    this.seq.text = seqNum;
    this.head.showFace({ pid, level, pictureId: picture });
    this.nameLb.text = name;
    this.nameLb.color = nameInk(CountryWarData.instance.isOwn(pid));
    this.zdl.text = lang(1001713) + AutoUtil.getNumberStr(fighting);
    this.vip.text = vip > 0 && !Channel.is_jp ? `VIP${vip}` : '';
    this.hall.text = hallOfFameRnk > 0 ? `${lang(1006547)} ${hallOfFameRnk}` : '';
    this.mvp.text = mvpNum > 0 ? `MVP ${lang(1006526, mvpNum)}` : '';
  }
}

export interface CountryWarCountryPanel extends Parts<typeof CountryWarCountryPanelSkin> {}

/** A server of the war, with the players who fight for it. */
export class CountryWarCountryPanel extends Popup {
  static override readonly skin = CountryWarCountryPanelSkin;

  static get instance(): CountryWarCountryPanel {
    return only(CountryWarCountryPanel);
  }

  private id: Id = 0;

  constructor() {
    super();
    this.list.cellClass = CountryWarCountryRender;
    hear(this, CountryWarData.instance, 'countryChange', this.showMembers);
  }

  show(id: Id): void {
    this.id = id;
    // Clears the players of the server shown before, who would otherwise stand under the new title
    // until the reply comes. The note for an empty list stays hidden too, since the number is not
    // known yet.
    showRecords(this.list, []);
    this.none.visible = false;
    this.open();
    this.showServer();
    dispatch(new CountryWarCountryInfoEvent({ countryId: id }));
  }

  /**
   * Without members the first line ends after its caption. A count of 0 is still written, because
   * ?? replaces only null and undefined.
   */
  private showServer(members?: number): void {
    const server = CountryWarData.instance.getCountryById(this.id);
    // If the id is not in the loaded list, the header keeps its former text.
    if (!server) return;
    const { id, name, score = 0, avgFighting = 0, rank } = server;
    this.title.text = lang(1006504, id, name);
    this.line0.text = lang(1006519) + (members ?? '');
    this.line1.text = lang(1006520) + score;
    this.line2.text = lang(1006521) + AutoUtil.getNumberStr(avgFighting);
    this.line3.text = lang(1006522) + rank;
  }

  private showMembers(): void {
    const { countryInfo } = CountryWarData.instance;
    this.showServer(countryInfo.length);
    showRecords(this.list, countryInfo, this.none);
  }
}
