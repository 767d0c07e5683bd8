import { escapeMarkup } from '../../engine';
import { offered } from '../features';
import { lang } from '../text/lang';
import { TimeUtil } from '../time/TimeUtil';
import { table } from './Definition';
import { FunDefinition } from './FunVo';
import { ItemDefinition } from './ItemDefinition';
import { num, record, text } from './record';
import { getRewards } from './rewards';
import { UnitDefinition } from './UnitDefinition';

/** Values that the parameters of one log line share. */
export interface LogLine {
  /** The city that the line is about. */
  city?: string;
}

declare module '../features' {
  interface Feature {
    /** Further kinds of parameters in log lines, such as the name of something in a feature's own table. */
    logParameters?: Readonly<Record<number, Render>>;
  }
}

/** Writes a parameter as text. Undefined leaves it out of the line. */
type Render = (parameter: string, line: LogLine) => string | undefined;

const language = (id: number, ...args: (string | number)[]) => lang(id, ...args);

/** A link in the text. The screen that shows the line gets the key at a tap. */
const link = (key: string, text: number) => `<a href='event:${key}'><u>${language(text)}</u></a>`;

/**
 * Writes the name that a table has for an id. A feature with a reader of its own adds the kind to `logParameters`
 * instead.
 */
function named(name: string, column = 'name'): Render {
  const Named = record({ id: num(), name: text(column) });
  const Names = table(name, Named, 'id');
  return (id) => Names.instance.row(id).name;
}

const kinds: Readonly<Record<string, Render>> = {
  1: (rewards) =>
    getRewards(rewards)
      .map(({ name, num }) => `${name}X${num}`)
      .join('、'),
  2: () => undefined,
  3: named('wf_yewai'),
  4: (n) => language(Number(n) === 4 ? 1005346 : 1002919 + Number(n)),
  5: (hero) => UnitDefinition.instance.getHero(hero).name,
  6: named('wf_yqdq_mian', 'gk_name'),
  7: (n) => (Number(n) === 2 ? 'SSR' : 'UR'),
  8: named('hd_ranking'),
  10: (id) => FunDefinition.instance.row(id).name,
  11: (ms) => TimeUtil.getTimeString1(Number(ms)),
  18: (key) => link(key, 1002427),
  20: (item) => ItemDefinition.instance.row(item).name,
  22: (n) => language(1005101, Math.floor(Number(n) / 10), Number(n) % 10),
  27: () => undefined,
  28: (n) => ItemDefinition.instance.row(400 + Number(n)).name.slice(0, 4),
  31: (rewards) => {
    const [first] = getRewards(rewards);
    return first ? `${first.name}x${first.num}` : '';
  },
  32: (city, line) => link(`${line.city ?? city};`, 1008232),
  33: (n) => language(1003378 + Number(n), ''),
};

/**
 * A parameter of a log line as styled text. Unknown kinds are escaped, because they may be a name that a player has
 * chosen.
 */
export function logParameter(kind: string, parameter: string, line: LogLine): string | undefined {
  const render = offered('logParameters')[Number(kind)] ?? kinds[kind];
  return render ? render(parameter, line) : escapeMarkup(parameter);
}
