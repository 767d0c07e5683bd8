/*
 * Shows the player's standing, registered heroes and chest, and runs the search for an opponent.
 * Taps send events; the answers change `FristZhdData`, whose counters redraw the standing, while
 * `pptime` alone drives the search display. Two timers keep the page current: one waits for the
 * announced opening, the other asks again every minute. Leaving the stage ends a running search,
 * and `hasLeft` covers a search whose answer is still on its way.
 */
import { TimeHdData } from '../../activity/TimeHdData';
import { everySecond, watch, whileOnStage, whileSeen } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import type { Parts } from '../../engine';
import { countdown, wholeSeconds } from '../../ui/countdown';
import { LogPopup } from '../../ui/log/LogPopup';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FristZhdPic } from './cards';
import { FristZhdData, HEROES, SEASON } from './FristZhdData';
import { FristZhdDefinition, standingOf } from './FristZhdDefinition';
import {
  FristZhdBoxEvent,
  FristZhdEvent,
  FristZhdEvent4,
  FristZhdppEvent,
  FristZhdRzhEvent,
} from './FristZhdEvents';
import { FristZhdRolePanel } from './FristZhdRolePanel';
import { FristZhdTip1 } from './FristZhdTip1';
import { dealFan, layFan } from './fan';
import { FristZhdPanel1Skin, POINTS_BAR } from './skins';

const [TOO_FEW, CLOSED, NOBODY] = [100260, 100261, 100264];
const RULES = { id: 1007942, words: 6 };
/** Tuning value: the hours of the contest, in two lines. */
const HOURS = 290;
const [OPEN, SHUT] = [1007902, 1007903];
const [MATCH, CANCEL] = [1007904, 1007954];
const searching = { before: '正在寻找对手', write: (ms: number) => ` ${wholeSeconds(ms)}s` };
const [NEXT_CHEST, NO_CHEST] = [1005226, 1004202];
const LOG = 1007910;

export interface FristZhdPanel1 extends Parts<typeof FristZhdPanel1Skin> {}

/** The player's standing in the contest, the registered heroes, and the search for an opponent. */
export class FristZhdPanel1 extends UIComponent {
  static override readonly skin = FristZhdPanel1Skin;

  private readonly contest = FristZhdData.instance;
  /**
   * Field values are set after the base constructor and before the code in `childrenCreated` that
   * loops over the cards, so `fan` has to exist by then.
   */
  private readonly cards = layFan(this.fan, FristZhdPic);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { contest } = this;
    for (const part of [...this.cards, this.registerBtn])
      part.on('tap', () => {
        // Checked at each tap, because the registered heroes must not be edited during a search.
        if (!contest.isSearching) FristZhdRolePanel.instance.show();
      });
    this.btn.on('tap', this.match, this);
    this.chest.on('tap', this.openChest, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.id, RULES.words));
    this.logBtn.on('tap', () => LogPopup.instance.show(LOG, (take) => dispatch(new FristZhdRzhEvent(take))));
    // The tuning text holds two lines parted by a semicolon: "a;b" gives "a" and "b". Without a
    // semicolon the second line stays empty.
    const [hours = '', more = ''] = tuningText(HOURS).split(';');
    this.hours.text = [{ text: lang(1007909) }, { text: hours, color: 0xffffff }];
    this.hours1.text = more;

    watch(this, contest, ['update', 'roleupdate'], this.showStanding);
    watch(this, contest, 'pptime', this.showSearch);
    everySecond(this, this.awaitOpening);
    // The server does not say when the contest closes.
    whileSeen(this, MINUTE, () => dispatch(new FristZhdEvent()));
    // A player who looks at something else must not be matched.
    const arrive = () => {
      contest.hasLeft = false;
    };
    // The flag is set even when no search is known yet. If the player has just asked for one,
    // `pptime` is still 0 and nothing is sent here; `FristZhdppCommand` then finds the flag and
    // ends the search.
    const leave = () => {
      contest.hasLeft = true;
      if (contest.isSearching) dispatch(new FristZhdEvent4({ isQuiet: true }));
    };
    whileOnStage(this, arrive, leave);
  }

  override create(): void {
    super.create();
    dealFan(this.cards);
  }

  /**
   * Loads the contest when it opens. Players are called a few minutes earlier, and those who wait here can begin at
   * once.
   */
  private awaitOpening(): void {
    const { open, startime } = this.contest;
    // A start time of 0 means that no opening is awaited, so an open contest, an unknown time and
    // a future time all end here.
    if (open || !startime || startime > serverNow()) return;
    // Cleared before the request. This method runs every second and would otherwise ask again each
    // time until the answer arrived.
    this.contest.startime = 0;
    dispatch(new FristZhdEvent());
  }

  private showStanding(): void {
    const { contest } = this;
    const { code, open, lianshNum, xuanzRoles, update } = contest;
    // The cards come first because the heroes can arrive on their own, with `roleupdate`. Cards
    // beyond the number of heroes get undefined.
    for (const [i, card] of this.cards.entries()) card.data = xuanzRoles[i];
    // The rest is unknown until the server has answered.
    if (update === 0) return;
    this.status.text = [{ text: lang(1007901) }, { text: lang(open ? OPEN : SHUT), color: 0xffffff }];
    countdown(this.season, TimeHdData.instance.endOf({ activity: SEASON }), {
      before: 1007907,
      days: 1007908,
      ended: SHUT,
      color: 0xffffff,
    });
    const rank = FristZhdDefinition.instance.rankOf(code);
    this.badge.visible = !!rank;
    this.badge.source = rank ? `265_json.${rank.picture}` : '';
    this.rankLb.text = rank?.segment_name ?? '';
    // Passing the same points twice leaves out the change in brackets. In a rank from 101 to 200,
    // 150 points give "150/200" and (150 - 100) / (200 - 100) = 0.5, so the bar is half as wide as
    // `POINTS_BAR`.
    const { text, part } = standingOf(code, code);
    this.points.text = text;
    this.hp.visible = part > 0;
    this.hp.width = POINTS_BAR * part;
    this.streak.visible = lianshNum > 0;
    this.streakLb.text = lang(1007953, lianshNum);
    this.count.text = lang(1001202, xuanzRoles.length, HEROES);
    this.showChest();
  }

  private showChest(): void {
    const { chest, useChallengeNum } = this.contest;
    // A chest with a value of 10 stays closed after 7 duels and waits from the tenth on. When all
    // are opened, `waits` is false, so the closed picture shows in its other form.
    const { box, waits, isLast } = chest;
    this.closed.source = `265_json.265_${isLast ? 36 : 34}`;
    this.closed.visible = !waits;
    this.ready.visible = waits;
    this.chestLb.text = lang(isLast ? NO_CHEST : NEXT_CHEST, useChallengeNum, box?.value ?? 0);
  }

  private openChest(): void {
    const { box, waits, isLast } = this.contest.chest;
    if (!box || isLast) return;
    // The request names the chest by its level. A chest that is not yet earned shows its contents
    // instead.
    if (waits) dispatch(new FristZhdBoxEvent({ rewardId: box.level }));
    else ShowRwPanel1.instance.show(box.reward);
  }

  private showSearch(): void {
    const { pptime, isSearching } = this.contest;
    this.registerBtn.enabled = !isSearching;
    this.btn.label = lang(isSearching ? CANCEL : MATCH);
    // `pptime` is the end of the search, not its length. If it passes without an opponent,
    // `giveUp` runs.
    countdown(this.search, pptime, { ...searching, onEnd: () => this.giveUp() });
    if (isSearching) FristZhdTip1.instance.show();
    else FristZhdTip1.instance.close();
  }

  private giveUp(): void {
    // `pptime` is watched, so this alone resets the button and closes the popup. No request is
    // sent, because the search has run out.
    this.contest.pptime = 0;
    ErrorCode.addCode(NOBODY);
  }

  /**
   * One button starts and cancels, so a running search is handled first. Then the heroes are
   * counted, and 14 of 15 are too few, before the closed contest is reported. A request goes out
   * only when all three checks pass.
   */
  private match(): void {
    const { open, xuanzRoles, isSearching } = this.contest;
    if (isSearching) dispatch(new FristZhdEvent4({ isQuiet: false }));
    else if (xuanzRoles.length < HEROES) ErrorCode.addCode(TOO_FEW);
    else if (!open) ErrorCode.addCode(CLOSED);
    else dispatch(new FristZhdppEvent());
  }
}
