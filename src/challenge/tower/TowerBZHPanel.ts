/*
 * Shows the lords' seats of the open tower, the player's own seat with its reward, and the pause
 * between challenges. On opening, it draws what `TowerData` already knows and asks the server for
 * the rest. The answer raises `bazhUpdate`, and that draws the panel again. A tap on a row's
 * button passes the checks in `takeSeat` and then starts a fight with the lord or claims the free
 * seat. The tower is read from `TowerData` each time it is needed, not stored here.
 */
import { editTeam } from '../../battle/startBattle';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { closest, ease, type Parts, type TouchInput, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { AutoUtil } from '../../ui/AutoUtil';
import { SmallGoodRender } from '../../ui/cells/SmallGoodRender';
import { countdown, leftText } from '../../ui/countdown';
import { GoldAlertPanel } from '../../ui/dialogs/GoldAlertPanel';
import { RecordPanel } from '../../ui/log/RecordPanel';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { TowerBZHPanelSkin } from './skins';
import { TowerBaZHRender } from './TowerBaZHRender';
import { type Seat, TowerData } from './TowerData';
import { TowerBaZHCdEvent, TowerBaZHEvent, TowerBaZHStartEvent } from './TowerEvents';
import { challengeLord, defenceOf } from './towerBattles';

const NAMES = 1003335;
const POWER = 1003307;
const OWN = 1003306;
const LORD = 1003312;
const NONE = 1003332;
const [STATE, RESTING] = [1003308, 1003331];
const END_IT = 1003326;
const RULES = 1005043;
const RULE_WORDS = 5;
const LOG = 27;
const LOG_TITLE = 1003325;
/**
 * The messages for a tap on a seat that can't go on: while the pause runs, and while the player
 * has no defending team.
 */
const [RESTS, UNDEFENDED] = [1757, 100279];

/** Tuning value: the price of a minute of the pause. */
const PRICE_OF_A_MINUTE = 17;
/** The distance from one seat to the next. */
const STEP = 154;

export interface TowerBZHPanel extends Parts<typeof TowerBZHPanelSkin> {}

/** The seats of a tower's lords. The player can take a free one, or fight for one. */
export class TowerBZHPanel extends UIComponent {
  static override readonly skin = TowerBZHPanelSkin;

  private readonly data = TowerData.instance;
  /** Whether the list has yet to scroll to the player's seat. */
  private isFresh = true;

  constructor() {
    super();
    this.list.cellClass = TowerBaZHRender;
    this.list.on('tap', this.takeSeat, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, RULE_WORDS));
    this.logBtn.on('tap', () => {
      // Opening the records counts as having seen them, so their red dot goes.
      HongDianData.instance.delHongdian(RedDot.towerRecords);
      RecordPanel.instance.show(LOG, LOG_TITLE);
    });
    this.teamBtn.on('tap', () => editTeam(defenceOf(this.tower)));
    this.cdBtn.on('tap', this.endPause, this);
    hear(this, this.data, 'bazhUpdate', this.draw);
    watch(this, RoleData.instance, 'power', this.showPower);
    whenDotsMayChange(this, () => {
      this.logBtn.note.visible = HongDianData.instance.getState(RedDot.towerRecords);
    });
  }

  private get tower(): number {
    return this.data.anNiu;
  }

  /** When the player may challenge a lord again, in ms. */
  private get pauseEnd(): number {
    // `fightCd` is in seconds, while `serverNow()` counts in ms.
    return this.data.seatsIn(this.tower).fightCd * 1000;
  }

  private get rests(): boolean {
    return this.pauseEnd > serverNow();
  }

  override create(): void {
    // This has to come before `draw`, which may scroll at once if the seats are already loaded.
    this.isFresh = true;
    this.title.text = lang(NAMES + this.tower);
    this.draw();
    dispatch(new TowerBaZHEvent({ bossType: this.tower }));
  }

  private showPower(): void {
    this.zdl.runs = [{ text: `${lang(POWER)} ` }, { text: AutoUtil.getNumberStr(RoleData.instance.power) }];
  }

  private draw(): void {
    // Before the first answer for this tower there is no entry in `seats`, and the list is drawn
    // empty. `isFresh` then stays true, so the scrolling waits for the answer.
    const seats = this.data.seats[this.tower] ? this.data.getBzhList(this.tower) : [];
    showRecords(this.list, seats);
    const own = seats.find(({ isOwn }) => isOwn);
    this.seat.text = `${lang(OWN)}: ${own ? `${own.need_level}${lang(LORD)}` : lang(NONE)}`;
    this.rewards.visible = !!own;
    showRewards(this.list0, own?.reward, SmallGoodRender);
    this.showPause();
    if (this.isFresh && seats.length > 0) this.scrollToOwn(seats);
  }

  /** Scrolls to the player's seat, or to the lowest seat if the player has none. */
  private scrollToOwn(seats: readonly Seat[]): void {
    // Later updates, such as the end of a pause, must not pull the list away from where the player
    // has scrolled.
    this.isFresh = false;
    const at = seats.findIndex(({ isOwn }) => isOwn);
    // The seat at index 3 gives 3 * 154 = 462. Near the end of the list the value is held at
    // `maxV`, so that the list doesn't scroll past its last row.
    const scrollV = at < 0 ? this.bar.maxV : Math.min(this.bar.maxV, at * STEP);
    tween(this.bar).to({ scrollV }, 200, ease.quartOut);
  }

  private showPause(): void {
    this.cooldown.visible = this.rests;
    this.note.visible = !this.rests;
    countdown(this.cdLb, this.pauseEnd, {
      write: (left) => `${lang(STATE)} ${lang(RESTING)} (${leftText(left)})`,
      // Once the pause is over, `rests` is false, so this second call swaps the countdown for the
      // note.
      onEnd: () => this.showPause(),
    });
  }

  private endPause(): void {
    // Kept for the callback, which runs after the player has confirmed. The pause that ends is
    // then the one whose price was shown.
    const bossType = this.tower;
    // A minute that has begun is charged in full: 90 seconds left count as 2 minutes.
    const minutes = Math.ceil((this.pauseEnd - serverNow()) / MINUTE);
    const end = () => dispatch(new TowerBaZHCdEvent({ bossType }));
    GoldAlertPanel.instance.show(minutes * tuning(PRICE_OF_A_MINUTE), end, lang(END_IT));
  }

  private takeSeat({ target }: TouchInput): void {
    const row = closest(target, TowerBaZHRender);
    // Taps count on the row's two buttons alone, not on the rest of the row, such as the reward
    // icons.
    if (!row?.vo || (target !== row.btn && target !== row.btn0)) return;
    const { lord, need_level: level } = row.vo;
    // The order decides which message the player sees: the pause comes before the missing team.
    // After both checks, a seat with a lord means a fight, and a seat without one is claimed
    // directly.
    if (this.rests) ErrorCode.addCode(RESTS);
    else if (!this.data.seatsIn(this.tower).battleArr) ErrorCode.addCode(UNDEFENDED);
    else if (lord) challengeLord(this.tower, lord);
    else dispatch(new TowerBaZHStartEvent({ bossType: this.tower, level }));
  }
}
