import { panel } from '../panels';
import { table } from './Definition';
import { Fun } from './Fun';
import { num, record, text } from './record';

/** What the condition of a function can ask for. */
export enum Condition {
  level = 1,
  vip = 2,
  /** The last stage that the player has won. */
  stage = 3,
  /** Days since the server opened. */
  day = 4,
  /** The floor reached in a tower; the condition's parameter names the tower. */
  floor = 5,
  guildLevel = 6,
}

const measures: Partial<Record<number, (parameter: number) => number>> = {};

/** Tells how to measure the player's progress for a condition. The data object that knows the progress calls it. */
export function measure(condition: Condition, how: (parameter: number) => number): void {
  measures[condition] = how;
}

/** The player's progress for a condition; undefined for conditions that are always met. */
const reached = (condition: number, parameter = 0): number | undefined => measures[condition]?.(parameter);

/** A function of the game and the condition that opens it for the player. */
export class FunVo extends record({
  id: num(),
  name: text(),
  /** Jump link to the function. */
  guide: text(),
  intro: text(),
  /** "kind_value" or "kind_value_parameter". Empty: always open. */
  condition: text(),
  /** The message that the player reads if the function is still closed. */
  note: text(),
  /** 0: its opening is not announced. 1: it is announced, with a jump to it. Anything else: it is only listed. */
  win_type: num(),
  reward: text(),
  level: num(),
}) {
  /** Whether a function is open. If not, the player reads why, unless `showNote` is off. */
  static checkCondition(id: number | string, showNote = true): boolean {
    const vo = Number(id) ? FunDefinition.instance.list[id] : undefined;
    if (!vo?.condition) return true;
    const [kind, value, parameter] = conditionOf(vo);
    const now = reached(kind, parameter);
    if (now === undefined || now >= value) return true;
    if (!showNote || Number.isNaN(value)) return false;
    // The battle screens explain this one themselves.
    if (vo.id === Fun.skipBattle && kind === Condition.stage) return true;
    if (kind !== Condition.floor || parameter) panel('ErrorCode')?.addLanguage(vo.note);
    return false;
  }

  /** Like `checkCondition`, but shows no message. */
  static isOpen(id: number | string): boolean {
    return FunVo.checkCondition(id, false);
  }

  /** Whether the player has reached the floor that opens a tower's seats. */
  static getFunVo(tower = 1): boolean {
    const vo = FunDefinition.instance.list[Fun.towerSeats - 1 + tower];
    if (!vo) return false;
    const [kind, value] = conditionOf(vo);
    return kind === Condition.floor && (reached(kind, tower) ?? 0) >= value;
  }

  /** The level, stage or floor that opens a function; 0 if it is always open. */
  static getFunValue(id: number | string): number {
    const vo = Number(id) ? FunDefinition.instance.list[id] : undefined;
    return vo?.condition ? conditionOf(vo)[1] : 0;
  }

  /** Whether the stage that opens a function is the last one that the player has won. */
  static isFunPoint(id: number | string): boolean {
    return reached(Condition.stage) === FunVo.getFunValue(id);
  }
}

function conditionOf(vo: FunVo): [kind: number, value: number, parameter: number] {
  const [kind = 0, value = NaN, parameter = 0] = vo.condition.split('_').map(Number);
  return [kind, value, parameter];
}

/** All functions of the game by id. */
export class FunDefinition extends table('function', FunVo, 'id') {
  declare static readonly instance: FunDefinition;

  /** The functions whose opening is announced, the most important first. */
  getAll(): FunVo[] {
    return this.rows.filter((vo) => vo.win_type).sort((a, b) => b.level - a.level || a.id - b.id);
  }
}
