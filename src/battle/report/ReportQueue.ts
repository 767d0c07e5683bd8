import { mend } from '../../core/net/mend';
import { REPLAYS, TEAMS, WarType } from '../WarType';
import type { End, Header, ReportItem } from './reportItems';
import { type FighterVo, SkillReleaseVo, type View, WarReportVo } from './WarReportVo';

/** One step of the playback. */
export interface Turn {
  /** Set when a wave begins, or the fight of the next team. */
  header?: Header;
  /** Set when a second begins, with everybody who enters, moves, burns or leaves in it. */
  report?: WarReportVo;
  /** The skill that is cast now. Without a `skillId` only time passes. */
  cast: SkillReleaseVo;
  /** Set when the battle is over. */
  end?: End;
}

/** Takes in the report that the server sends, and hands it out turn by turn. It knows nothing about the screen. */
export class ReportQueue {
  private items: ReportItem[] = [];
  private casts: SkillReleaseVo[] = [];
  private header: Header | undefined;
  private readonly view: View;
  private isPaused = false;
  private comesAlone = false;

  /** @param wave the wave with which the battle begins */
  constructor(
    private readonly type: WarType,
    private readonly pid: number,
    wave = 1,
  ) {
    this.view = { mirrored: false, round: wave - 1 };
  }

  /**
   * Takes in a whole report, in place of what is left of the last one. Items may be JSON texts. Invalid ones are left
   * out.
   */
  add(list: unknown): void {
    if (!Array.isArray(list)) return;
    this.comesAlone = false;
    this.items = list.flatMap(readItem);
  }

  /** Takes in one item of a report that comes second by second. */
  addOne(item: unknown): void {
    this.items.push(...readItem(item));
    this.comesAlone = true;
  }

  /** Whether there is nothing to show yet. Headers alone don't count. */
  get isEmpty(): boolean {
    return this.items.every(({ type }) => type === 1) && this.casts.length === 0;
  }

  /** The battle's end, if it has arrived. */
  get end(): End | undefined {
    return this.items.find((item) => item.type === 3);
  }

  /** The fighters who enter next, if they have arrived. */
  get newcomers(): readonly FighterVo[] {
    const next = this.items.find((item) => item.type === 2 && !!item.addFighters?.length);
    return next?.type === 2 ? new WarReportVo(next, this.view).addFighters : [];
  }

  /** Whether the playback has fallen behind the server and should hurry. */
  get isLate(): boolean {
    return this.comesAlone && this.items.filter(({ type }) => type !== 1).length > 1;
  }

  /** The next turn, or undefined while the rest has not arrived. */
  next(): Turn | undefined {
    const cast = this.casts.shift();
    if (cast) return { cast };
    const item = this.items[0];
    if (!item) return undefined;
    if (item.type === 1 && this.pausesBefore()) return { cast: new SkillReleaseVo() };
    this.items.shift();
    if (item.type === 1) {
      this.open(item);
      return this.next();
    }
    if (item.type === 3) return { end: item, cast: Object.assign(new SkillReleaseVo(), { decTime: 0 }) };
    const report = new WarReportVo(item, this.view);
    const [first, ...rest] = report.skillReleases as [SkillReleaseVo, ...SkillReleaseVo[]];
    this.casts = rest;
    if (!first.skillId && rest.length === 0 && this.endsNow()) first.decTime = 1;
    // A header takes effect with the first step of its wave, `reportId` 0. In a replay it is whichever step comes
    // next.
    const header = item.reportId && !REPLAYS.includes(this.type) ? undefined : this.header;
    if (header) this.header = undefined;
    return { header, report, cast: first };
  }

  /** Whether to pause before the next header. Battles of several teams pause before each fight. */
  private pausesBefore(): boolean {
    const isFirst = this.header === undefined && this.view.round === 0;
    this.isPaused = !this.isPaused && TEAMS.includes(this.type) && !(isFirst && this.type === WarType.TYPEd1);
    return this.isPaused;
  }

  private open(header: Header): void {
    const { atkInfo, defInfo } = header;
    this.view.round++;
    this.view.mirrored = this.type === WarType.TYPE25 && Number(defInfo?.roleid) === this.pid;
    this.header = this.view.mirrored ? { ...header, atkInfo: defInfo, defInfo: atkInfo } : header;
  }

  private endsNow(): boolean {
    return this.items[0]?.type === 3 && !REPLAYS.includes(this.type);
  }
}

function readItem(item: unknown): ReportItem[] {
  try {
    const read = typeof item === 'string' ? (mend(JSON.parse(item)) as ReportItem) : (item as ReportItem);
    return [1, 2, 3].includes(read?.type) ? [read] : [];
  } catch {
    return [];
  }
}
