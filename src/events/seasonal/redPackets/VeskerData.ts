import { Data, watched } from '../../../core/mvc/Data';
import { tuning, tuningList } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';

/** Kinds of the two events: daily sign-in packets and welfare packets. */
export const Packets = { signing: 62, welfare: 63 } as const;

/** Number of days with a sign-in packet. */
export const DAYS = 7;
/**
 * Tuning values for the amounts in sign-in and welfare packets, in hundredths. The value of day 1 has the next
 * number.
 */
const [SIGNED, GIVEN] = [235, 242];
/**
 * Tuning values: the money needed for each stage of the withdrawal. `BOUNDS` has the most signed days of each stage,
 * `CAMPAIGN` the campaign stage that must be reached.
 */
const NEEDED = [232, 233, 264] as const;
const [BOUNDS, CAMPAIGN] = [265, 266];
/** Text for each stage when the player has not come far enough in the campaign. */
const TOO_EARLY = [1007628, 1007632, 1007633] as const;
export const TOO_LITTLE = 100248;

/** An amount of money as text, such as "1.5元". */
export const money = (hundredths: number) => lang(1007613, hundredths / 100);
export const signedAmount = (day: number) => tuning(SIGNED + day);
export const welfareAmount = (day: number) => tuning(GIVEN + day);

/** Whether a withdrawal is possible. If not, `why` is an error code and `text` a text to show. */
type Withdrawal = { can: true } | { can: false; why?: number; text?: number };

/**
 * State of the red packets, which contain real money: one for each day's sign-in, and one on welfare days. Amounts
 * are in hundredths.
 */
export class VeskerData extends Data {
  static get instance(): VeskerData {
    return only(VeskerData);
  }

  /** Index of the open page. */
  anNiu = 0;

  /** Rise when the state of the sign-in packets or of the welfare packets has changed. */
  @watched update = 0;
  @watched update1 = 0;

  /** The days whose packet was opened, and the current day. */
  qdaoDays: number[] = [];
  day1 = 0;
  /** The balance, and the stages that were paid out. */
  qianNum = 0;
  qianList: Record<number, number> = {};
  nameList: string[] = [];

  /** The welfare days, the current day, and whether today's packet was taken. */
  qdaoDays1: number[] = [];
  day2 = 0;
  qianTixian = 0;
  nameList1: string[] = [];

  /** Whether today's sign-in packet can still be opened. */
  get isClosed(): boolean {
    return this.day1 >= 1 && this.day1 <= DAYS && !this.qdaoDays.includes(this.day1);
  }

  /** Index of the withdrawal stage for the number of signed days, or -1 beyond the last one. */
  private get stage(): number {
    return tuningList(BOUNDS).findIndex((bound) => this.qdaoDays.length <= bound);
  }

  private isPaid(stage: number): boolean {
    return !!this.qianList[stage + 1];
  }

  /** Whether the current stage was paid out. */
  get isStagePaid(): boolean {
    return this.isPaid(this.stage);
  }

  /** Whether the player can still reach a stage that was not paid out. */
  get hasMore(): boolean {
    const isLate = this.day1 > DAYS && this.qdaoDays.length < (tuningList(BOUNDS)[2] ?? 0);
    return !isLate && NEEDED.some((_, stage) => !this.isPaid(stage));
  }

  /** Whether the current stage can be paid out, together with all earlier stages that were not. */
  withdrawal(campaign: number): Withdrawal {
    const { stage } = this;
    if (stage < 0) return { can: false };
    if (this.isPaid(stage)) return stage < 2 ? { can: false, why: TOO_LITTLE } : { can: false };
    // The server refuses the last stage if the second was paid out without the first.
    if (stage === 2 && this.isPaid(1) && !this.isPaid(0)) return { can: false };
    const due = NEEDED.filter((_, one) => one <= stage && !this.isPaid(one));
    const needed = due.reduce((sum, id) => sum + tuning(id), 0);
    if (this.qianNum < needed) return { can: false, why: TOO_LITTLE };
    if (campaign < (tuningList(CAMPAIGN)[stage] ?? 0)) return { can: false, text: TOO_EARLY[stage] };
    return { can: true };
  }

  /** Whether today's welfare packet can be taken. */
  get welfareWaits(): boolean {
    return !this.qianTixian && this.qdaoDays1.includes(this.day2);
  }
}
