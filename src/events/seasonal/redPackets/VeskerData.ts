import { Data, watched } from '../../../core/mvc/Data';
import { tuning, tuningList } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';

/** Kinds of the two events. */
export const Packets = { signing: 62, welfare: 63 } as const;

/** The days on which a packet can be signed for. */
export const DAYS = 7;
/** What a day's packet holds, and what one of the welfare holds, in hundredths: the tuning value before the first. */
const [SIGNED, GIVEN] = [235, 242];
/** What a stage of the withdrawal needs: money, days, and a stage of the campaign. */
const NEEDED = [232, 233, 264] as const;
const [BOUNDS, CAMPAIGN] = [265, 266];
/** Why a stage of the campaign is missing. */
const TOO_EARLY = [1007628, 1007632, 1007633] as const;
export const TOO_LITTLE = 100248;

/** "1.5元" */
export const money = (hundredths: number) => lang(1007613, hundredths / 100);
export const signedAmount = (day: number) => tuning(SIGNED + day);
export const welfareAmount = (day: number) => tuning(GIVEN + day);

/** What a tap on "withdraw" does. */
type Withdrawal = { can: true } | { can: false; why?: number; text?: number };

/** The red packets with money: those for each day's visit, and those of the welfare days. Money is in hundredths. */
export class VeskerData extends Data {
  static get instance(): VeskerData {
    return only(VeskerData);
  }

  /** The page that shows. */
  anNiu = 0;

  /** Counts up with all that is told of the visits, and of the welfare. */
  @watched update = 0;
  @watched update1 = 0;

  /** The days whose packet was opened, and today. */
  qdaoDays: number[] = [];
  day1 = 0;
  /** What has gathered, and the stages that were paid out. */
  qianNum = 0;
  qianList: Record<number, number> = {};
  nameList: string[] = [];

  /** The days of the welfare, today, and whether today's packet was taken. */
  qdaoDays1: number[] = [];
  day2 = 0;
  qianTixian = 0;
  nameList1: string[] = [];

  /** Whether today's packet is still closed. */
  get isClosed(): boolean {
    return this.day1 >= 1 && this.day1 <= DAYS && !this.qdaoDays.includes(this.day1);
  }

  /** The stage that goes with the days signed so far, from 0; beyond the last one there is none. */
  private get stage(): number {
    return tuningList(BOUNDS).findIndex((bound) => this.qdaoDays.length <= bound);
  }

  private isPaid(stage: number): boolean {
    return !!this.qianList[stage + 1];
  }

  /** Whether the stage of these days was paid out. */
  get isStagePaid(): boolean {
    return this.isPaid(this.stage);
  }

  /** Whether more can still be paid out, sooner or later. */
  get hasMore(): boolean {
    const isLate = this.day1 > DAYS && this.qdaoDays.length < (tuningList(BOUNDS)[2] ?? 0);
    return !isLate && NEEDED.some((_, stage) => !this.isPaid(stage));
  }

  /** Pays out the stage of these days, with all before it that nobody has asked for. */
  withdrawal(campaign: number): Withdrawal {
    const { stage } = this;
    if (stage < 0) return { can: false };
    if (this.isPaid(stage)) return stage < 2 ? { can: false, why: TOO_LITTLE } : { can: false };
    // The last one does not follow the second without the first.
    if (stage === 2 && this.isPaid(1) && !this.isPaid(0)) return { can: false };
    const due = NEEDED.filter((_, one) => one <= stage && !this.isPaid(one));
    const needed = due.reduce((sum, id) => sum + tuning(id), 0);
    if (this.qianNum < needed) return { can: false, why: TOO_LITTLE };
    if (campaign < (tuningList(CAMPAIGN)[stage] ?? 0)) return { can: false, text: TOO_EARLY[stage] };
    return { can: true };
  }

  /** Whether today's packet of the welfare waits. */
  get welfareWaits(): boolean {
    return !this.qianTixian && this.qdaoDays1.includes(this.day2);
  }
}
