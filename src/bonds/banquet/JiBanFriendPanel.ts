/*
 * Lists the friends who have a banquet and takes the player to the one they tap, with two more
 * tabs for finding friends. `show` opens the popup on the first tab, and `turnTo` requests the
 * hosts there. The reply reaches the popup through `BanquetData`: a rise of `yhupdate1` makes
 * `showHosts` fill the list, and each row draws itself from its `Host`.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { hasPrivateTalks, openPrivateChat } from '../../social/chat/openChat';
import { FriendAddPanel } from '../../social/friends/FriendAddPanel';
import { FriendApplyPanel } from '../../social/friends/FriendApplyPanel';
import { PlayerRow } from '../../social/friends/PlayerRow';
import { tint } from '../../ui/kit';
import { pointBelow } from '../../ui/moreBelow';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { BanquetData, type Host, hasEnough, SEATS } from './BanquetData';
import { JiBanYhEvent5 } from './BanquetEvents';
import { type PopupTab, showTabs } from './JiBanRzhRender';
import { JiBanFriendPanelSkin, JiBanFriendRenderSkin } from './skins';
import { visit } from './visit';

const GUESTS = 1008239;
const ENOUGH = 1008238;
const AWAY = 100142;
const OPEN = tint.good;
const DONE = tint.inkSoft;

/**
 * The values run 0, 1, 2 in the order of `LABELS`, and the `idx` of a tapped tab is passed on as
 * one of them, so both must be changed together.
 */
enum Tab {
  hosts,
  add,
  asking,
}
const LABELS = [1003806, 1003807, 1003808];

export interface JiBanFriendRender extends Parts<typeof JiBanFriendRenderSkin> {}

/** A friend, with the number of guests at their banquet. */
export class JiBanFriendRender extends PlayerRow<Host> {
  static override readonly skin = JiBanFriendRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn0.on('tap', () => {
      if (!this.vo) return;
      JiBanFriendPanel.instance.close();
      visit(this.vo);
    });
    this.btn1.visible = hasPrivateTalks();
    this.btn1.on('tap', () => {
      if (!this.vo) return;
      // A friend who is offline gets a message instead of a chat.
      if (!this.vo.isOnline) ErrorCode.addCode(AWAY);
      else openPrivateChat(this.vo.pid, this.vo.nickname);
    });
  }

  protected override draw(host: Host): void {
    super.draw(host);
    const isFull = hasEnough(host);
    // The daily limit replaces the number of guests. Below the limit, a friend with three guests
    // shows "3/4" after the label.
    this.lb.text = isFull ? lang(ENOUGH) : `${lang(GUESTS)}${host.heroNum}/${SEATS}`;
    // A banquet without guests is greyed too, because nobody there could take a gift.
    this.lb.color = isFull || host.heroNum === 0 ? DONE : OPEN;
  }
}

export interface JiBanFriendPanel extends Parts<typeof JiBanFriendPanelSkin> {}

/** The popup with the banquets of friends, and pages to find more friends. */
export class JiBanFriendPanel extends Popup {
  static override readonly skin = JiBanFriendPanelSkin;

  static get instance(): JiBanFriendPanel {
    return only(JiBanFriendPanel);
  }

  /**
   * Both pages are built once with the popup and used again at each turn. The hosts need no entry,
   * because their list belongs to the popup's own skin.
   */
  private readonly pages = { [Tab.add]: new FriendAddPanel(), [Tab.asking]: new FriendApplyPanel() };

  constructor() {
    super();
    this.list1.cellClass = JiBanFriendRender;
    this.mainBtn.on('tap', toMainScreen);
    pointBelow(this.bar1);
    onRecordTap(this.tabs, ({ idx, isSelected }: PopupTab) => {
      // A tap on the current tab is ignored, which also avoids requesting the hosts again.
      if (!isSelected) this.turnTo(idx);
    });
    watch(this, BanquetData.instance, 'yhupdate1', this.showHosts);
  }

  show(): void {
    this.open();
    this.turnTo(Tab.hosts);
  }

  private turnTo(tab: Tab): void {
    showTabs(this.tabs, LABELS, tab);
    this.group.visible = tab === Tab.hosts;
    // Takes off both pages first, so at most one is attached afterwards, and none on the tab of
    // the hosts.
    for (const page of Object.values(this.pages)) page.detach();
    if (tab === Tab.hosts) dispatch(new JiBanYhEvent5());
    else {
      this.page.addChild(this.pages[tab]);
      this.pages[tab].create();
    }
  }

  private showHosts(): void {
    const { hosts, yhupdate1 } = BanquetData.instance;
    // The note about an empty list appears only after the first reply.
    showRecords(this.list1, hosts, yhupdate1 > 0 ? this.none : undefined);
  }
}
