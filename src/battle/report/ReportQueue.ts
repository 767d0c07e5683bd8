import { mend } from '../../core/net/mend';
import { REPLAYS, TEAMS, WarType } from '../WarType';
import type { End, Header, ReportItem } from './reportItems';
import { type FighterVo, SkillReleaseVo, type View, WarReportVo } from './WarReportVo';

/** What comes next in a battle. */
export interface Turn {
  /** A wave begins with it, or the battle of the next team. */
  header?: Header;
  /** A second begins with it: some enter, walk, burn or leave. */
  report?: WarReportVo;
  /** What somebody does; without a skill only time passes. */
  cast: SkillReleaseVo;
  /** The battle is over. */
  end?: End;
}

/** Plays a battle's report: takes in what the server sends, and hands it out turn by turn. Knows no screen. */
export class ReportQueue {
  private items: ReportItem[] = [];
  private casts: SkillReleaseVo[] = [];
  private header: Header | undefined;
  private readonly view: View;
  private isPaused = false;
  private comesAlone = false;

  /** @param wave the first one that is fought. */
  constructor(
    private readonly type: WarType,
    private readonly pid: number,
    wave = 1,
  ) {
    this.view = { mirrored: false, round: wave - 1 };
  }

  /**
   * A whole report, in place of what is left of another one. Its items may be texts; what makes no sense is left out.
   */
  add(list: unknown): void {
    if (!Array.isArray(list)) return;
    this.comesAlone = false;
    this.items = list.flatMap(readItem);
  }

  /** The server sends the report second by second. */
  addOne(item: unknown): void {
    this.items.push(...readItem(item));
    this.comesAlone = true;
  }

  /** Nothing can be shown yet: a header says only that a wave will come. */
  get isEmpty(): boolean {
    return this.items.every(({ type }) => type === 1) && this.casts.length === 0;
  }

  /** How it will end, if that has come. */
  get end(): End | undefined {
    return this.items.find((item) => item.type === 3);
  }

  /** Who comes next, as far as that is known. */
  get newcomers(): readonly FighterVo[] {
    const next = this.items.find((item) => item.type === 2 && !!item.addFighters?.length);
    return next?.type === 2 ? new WarReportVo(next, this.view).addFighters : [];
  }

  /** The screen has fallen behind the server, and hurries. */
  get isLate(): boolean {
    return this.comesAlone && this.items.filter(({ type }) => type !== 1).length > 1;
  }

  /** Nothing when the rest has not come yet. */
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
    // In a replay each header opens its round, whatever follows.
    const header = item.reportId && !REPLAYS.includes(this.type) ? undefined : this.header;
    if (header) this.header = undefined;
    return { header, report, cast: first };
  }

  /** Teams take a breath before the next ones come. */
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
