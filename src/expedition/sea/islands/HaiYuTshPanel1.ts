/*
 * Draws an island that several players explore together, either for its host or for a guest.
 * `show` and `visit` fix the role, then `look` stores the point, opens the popup and dispatches an
 * event with the point and the host's id. From then on each `update` of the sea runs `showIsland`,
 * which redraws everything from the `island` getter. The role flag decides which island that
 * getter returns, so it has to be set before the popup opens. The buttons change nothing here:
 * they check, ask if needed and dispatch events.
 */
import { hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { MINUTE } from '../../../core/time/units';
import { only } from '../../../core/util/only';
import { escapeMarkup, type Parts } from '../../../engine';
import { INVITATION } from '../../../social/chat/ChatLine';
import { LiaoTianWordEvent } from '../../../social/chat/LiaoTianEvents';
import { InvitePanel } from '../../../social/friends/InvitePanel';
import { SingleRoleData } from '../../../social/profile/SingleRoleData';
import { iconOf, type Thing, thingsOf } from '../../../ui/cells/things';
import { countdown, leftText } from '../../../ui/countdown';
import { ask } from '../../../ui/dialogs/ask';
import { canPay, haveAndNeed } from '../../../ui/holdings';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../../ui/records';
import { showCentredRewards } from '../../../ui/rewards';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import {
  HaiYuChFEvent,
  HaiYuChFEvent1,
  HaiYuEndEvent1,
  HaiYuFriendEvent,
  HaiYuJhEvent,
} from '../HaiYuEvents';
import { type Island, IslandState } from '../IslandVo';
import { HaiYuTshRender2, type MemberPlace } from './HaiYuTshRender2';
import { IslandPopup, mayDispatch } from './IslandPopup';
import { HaiYuTshPanel1Skin, PLACES } from './skins';

const [CHOSEN, MORE_FOR_EACH] = [1008141, 1008139];
const [HOST_REWARD, GUEST_REWARD] = [1008115, 1008178];
const [NOT_ALL, LEAVE] = [1008151, 1008180];
/**
 * The first three go straight to `ErrorCode.addCode` when a tap on a place is refused; the last is
 * handed to `canPay` with the price.
 */
const [UNDER_WAY, ASLEEP, NOT_HOST, NO_ITEM] = [100282, 100284, 100283, 1358];
/**
 * Tuning values: how many players can take part, how many percent each of them adds to the owner's reward, and what
 * waking the island costs.
 */
const [MEMBERS, PERCENT, PRICE] = [319, 320, 321];

/**
 * Merges with the class below, which makes the parts of the skin typed members without declaring
 * them. A part renamed in the skin has to be renamed in this class too.
 */
export interface HaiYuTshPanel1 extends Parts<typeof HaiYuTshPanel1Skin> {}

/** A shared island, which players explore together: the player's own, or another player's. */
export class HaiYuTshPanel1 extends IslandPopup {
  static override readonly skin = HaiYuTshPanel1Skin;

  static get instance(): HaiYuTshPanel1 {
    return only(HaiYuTshPanel1);
  }

  private point = 0;
  private isGuest = false;

  constructor() {
    super();
    this.list.cellClass = HaiYuTshRender2;
    onRecordTap(this.list, this.choosePlace, this);
    this.pic.touchEnabled = true;
    this.pic.on('tap', () => ShowRewardPanel.instance.show(this.price));
    this.btn4.on('tap', this.wakeIt, this);
    this.btn2.on('tap', this.inviteAll, this);
    this.btn3.on('tap', this.setOut, this);
    this.btn6.on('tap', this.leave, this);
    this.hearWaiting(this.btn0, this.btn5);
    watch(this, this.sea, 'update', this.showIsland);
    // `HaiYuRwChangeCommand` raises this counter when a reward arrives. The host's popup closes on
    // it; a guest's popup stays until `showIsland` finds that the sea no longer counts the player
    // as a guest.
    hear(this, this.sea, 'effUpdate2', () => this.isGuest || this.close());
  }

  /**
   * A guest's island comes from `sea.visited` and not from the stored point. The result can be
   * undefined, so each user of it checks first or falls back to a default.
   */
  protected override get island(): Island | undefined {
    return this.isGuest ? this.sea.visited : this.sea.at(this.point);
  }

  private get price(): Thing | undefined {
    return thingsOf(tuningText(PRICE))[0];
  }

  /** Opens the player's own island. */
  show({ posID }: Island): void {
    this.isGuest = false;
    this.look(posID, 0);
  }

  /** Opens the other player's island, if the player still takes part there. */
  visit(): void {
    if (!this.sea.isGuest) return;
    this.isGuest = true;
    this.look(this.sea.islandPoint, this.sea.inPid);
  }

  private look(pointId: number, inPid: number): void {
    // Stored before `open`, because the host's island is looked up by this point.
    this.point = pointId;
    this.open();
    dispatch(new HaiYuChFEvent({ pointId, inPid }));
  }

  private showIsland(): void {
    const { island, isGuest } = this;
    // The player has left the island, or it is explored.
    if (isGuest && !this.sea.isGuest) {
      this.close();
      return;
    }
    if (!island) return;
    const { state, inPid, endTime, time } = island;
    const isRunning = state === IslandState.running;
    const isAsleep = state === IslandState.asleep;
    const isGathering = !isRunning && !isAsleep;
    const most = tuning(MEMBERS);
    // Free places are zeros in `inPid`. Dropping them moves the players to the front: with four
    // places, 7, 0, 9 is drawn as 7, 9, 0, 0.
    const members = inPid.filter(Boolean);
    this.title.text = island.title;
    this.island0.show(island.look);
    this.lb1.text = lang(MORE_FOR_EACH, tuning(PERCENT));
    this.lb0.text = `${lang(CHOSEN)} ${members.length}/${most}`;
    const places = Array.from({ length: most }, (_, i) => ({
      pid: members[i] ?? 0,
      isOpen: !isGuest && isGathering,
    }));
    showRecords(this.list, places);
    this.centrePlaces(this.slots, most);
    this.showRewards(island, members.length);
    // The conditions for the buttons exclude one another: a host sees one set for each state and a
    // guest sees only `btn6`. The skin relies on this, since several buttons share a position.
    this.btn2.visible = this.btn3.visible = isGathering && !isGuest;
    this.btn0.visible = this.btn5.visible = isRunning && !isGuest;
    this.lb1.visible = !isAsleep;
    this.btn4.visible = this.wake.visible = isAsleep && !isGuest;
    this.btn6.visible = isGuest;
    this.hourglass.visible = isRunning;
    if (this.price) {
      this.pic.source = iconOf(this.price);
      this.count0.runs = haveAndNeed(this.price);
    }
    countdown(this.time, isRunning ? endTime : 0, { onEnd: () => this.back() });
    // Before the start the label shows how long the exploration will take, with `time` in minutes.
    // This comes after `countdown`, so that its text is the one that stays.
    if (!isRunning) this.time.text = leftText(time * MINUTE);
  }

  private showRewards({ reward, member_reward }: Island, members: number): void {
    this.lb3.text = lang(this.isGuest ? GUEST_REWARD : HOST_REWARD);
    // The first member adds nothing. With 10 percent for each, three members give 1 + 2 * 10 / 100
    // = 1.2; one member or none gives 1. A guest's reward is shown without this factor.
    const more = 1 + (Math.max(0, members - 1) * tuning(PERCENT)) / 100;
    const things = this.isGuest ? thingsOf(member_reward) : thingsOf(reward, more);
    showCentredRewards(this.list0, things, PLACES.width);
  }

  /**
   * The order of the checks decides which message appears. A taken place is ignored silently, and
   * `mayDispatch` gives its own message, so that branch just returns. The friend list opens only
   * for a host's free place while the island is neither running nor asleep.
   */
  private choosePlace({ pid }: MemberPlace): void {
    const { island, isGuest } = this;
    if (!island) return;
    if (isGuest) ErrorCode.addCode(NOT_HOST);
    else if (island.state === IslandState.running) ErrorCode.addCode(UNDER_WAY);
    else if (pid || !mayDispatch()) return;
    else if (island.state === IslandState.asleep) ErrorCode.addCode(ASLEEP);
    else
      InvitePanel.instance.show((friends) => {
        dispatch(new HaiYuFriendEvent({ pids: friends.map((friend) => friend.pid) }));
      });
  }

  private wakeIt(): void {
    if (mayDispatch() && this.price && canPay([this.price], NO_ITEM)) dispatch(new HaiYuJhEvent());
  }

  /** Invites all players in the world's chat. */
  private inviteAll(): void {
    const { island } = this;
    if (!island || !mayDispatch()) return;
    const message = `${island.id};${island.posID}`;
    dispatch(new LiaoTianWordEvent({ type: INVITATION, id: 0, message }, true));
  }

  private setOut(): void {
    const { island, point } = this;
    if (!island || !mayDispatch()) return;
    // A full team leaves at once. Otherwise the same function runs only after the player confirms,
    // with the point read at the time of the tap.
    const send = () => dispatch(new HaiYuChFEvent1({ pointId: point }));
    if (island.inPid.filter(Boolean).length >= tuning(MEMBERS)) send();
    else ask(lang(NOT_ALL, tuning(PERCENT)), { ok: send });
  }

  private leave(): void {
    const host = SingleRoleData.instance.getsingle(this.sea.inPid);
    // The name is typed by a player and goes into a text that may hold markup, so it is escaped to
    // appear as plain characters.
    ask(lang(LEAVE, escapeMarkup(host.nickName)), { ok: () => dispatch(new HaiYuEndEvent1()) });
  }
}
