import { LanguageManager } from '../text/LanguageManager';
import { coloured } from '../text/lang';
import { TimeUtil } from '../time/TimeUtil';
import { reader, Table } from './Definition';
import { type LogLine, logParameter } from './logParameters';
import { num, record, text } from './record';

/** An event in a log, as the server sends it. */
export interface LogEntry {
  /** `type` is the feature, and `state` the event within it. */
  type: number;
  state: number;
  timeSec: number;
  /** The values for the text, separated by "#". */
  params?: string;
}

const GREEN = '#148711';
const MOST_PARAMETERS = 11;
const REWARDS = '1';
/** Kinds of parameters that are links. */
const LINKS = ['18', '32'];

/** The text of one kind of log line. */
export class RecordVo extends record({
  id: num(),
  funid: num('function'),
  type: num(),
  txt: text(),
  /** The kind of each parameter, separated by ";". */
  client: text(),
}) {
  /** The line with its date, as styled text. */
  getTxt({ type, state, timeSec, params = '' }: LogEntry): string {
    const kinds = this.client.split(';');
    const values = params.split('#');
    // In this event the last parameter, a link, has no value of its own. It follows from the others.
    const count = type === 18 && state === 4 ? kinds.length : values.length;
    const known = kinds.concat(Array(Math.max(0, count - kinds.length)).fill('')).slice(0, count);
    return TimeUtil.getTimeDayTime(timeSec * 1000) + this.fill(known, values, GREEN);
  }

  /**
   * A message of the server to everybody, as styled text. Its links are left out. Rewards can have a colour of their
   * own.
   */
  broadcast(params: string, color: string, rewards = color): string {
    const values = params.split('#');
    const kinds = this.client.split(';');
    return this.fill(
      values.map((_, i) => (LINKS.includes(kinds[i] ?? '') ? '' : (kinds[i] ?? ''))),
      values,
      color,
      rewards,
    );
  }

  private fill(kinds: readonly string[], values: readonly string[], color: string, rewards = color): string {
    const line: LogLine = {};
    const shown: string[] = [];
    for (const [i, kind] of kinds.entries()) {
      // A line break in a player's name could forge another line of the log, so all become blanks.
      const text = logParameter(kind, (values[i] ?? '').replace(/\s*\n\s*/g, ' '), line);
      if (text !== undefined) shown.push(coloured(kind === REWARDS ? rewards : color, text));
    }
    // The empty value at the end makes sure that there is at least one: only then unused places in the text are
    // emptied.
    const args = [...shown.slice(0, MOST_PARAMETERS), ''];
    return LanguageManager.getInstance().getReplaceString(this.txt, ...args);
  }
}

/** The texts of all log lines, by feature and event. */
export class RecordDefinition extends Table<RecordVo> {
  static get instance() {
    return reader(RecordDefinition);
  }

  constructor() {
    super('wf_log', RecordVo, ['funid', 'type']);
  }

  /** The stored text. */
  getVo(feature: number | string, event: number | string): RecordVo | undefined {
    return this.list[`${feature}_${event}`];
  }

  /** The stored text with that id. */
  getRecordVo(id: number): RecordVo | undefined {
    return this.by('id', Number(id))[0];
  }
}
