import { TowerData } from '../../challenge/tower/TowerData';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { panel } from '../panels';
import { table } from './Definition';
import { Fun } from './Fun';
import { num, record, text } from './record';

/** A function of the game and the condition that opens it for the player. */
export class FunVo extends record({
  id: num(),
  name: text(),
  /** Jump link to the function. */
  guide: text(),
  intro: text(),
  /** kind_value or kind_value_parameter; empty: always open. */
  condition: text(),
  /** What the player reads who meets the closed function. */
  note: text(),
  /** 0: its opening is not announced; 1: with a jump to it; else only listed. */
  win_type: num(),
  reward: text(),
  level: num(),
}) {
  /** Whether a function is open; says why not, unless it is only about what to show. */
  static checkCondition(id: number | string, showNote = true): boolean {
    const vo = Number(id) ? FunDefinition.instance.list[id] : undefined;
    if (!vo?.condition) return true;
    const [kind, value, parameter] = conditionOf(vo);
    const reached = progress(kind, parameter);
    if (reached === undefined || reached >= value) return true;
    if (!showNote || Number.isNaN(value)) return false;
    // Its screens explain themselves why it is closed.
    if (vo.id === Fun.skipBattle && kind === '3') return true;
    if (kind !== '5' || parameter) panel('ErrorCode')?.addLanguage(vo.note);
    return false;
  }

  /** The same without a word: for what to show and what to ask the server. */
  static isOpen(id: number | string): boolean {
    return FunVo.checkCondition(id, false);
  }

  /** Whether the player has reached the floor that a tower's function asks for. */
  static getFunVo(tower = 1): boolean {
    const vo = FunDefinition.instance.list[Fun.towerSeats - 1 + tower];
    if (!vo) return false;
    const [kind, value] = conditionOf(vo);
    return kind === '5' && (TowerData.instance.lvList[tower] ?? 0) >= value;
  }

  /** The level, stage or floor that opens a function; 0 when it is always open. */
  static getFunValue(id: number | string): number {
    const vo = Number(id) ? FunDefinition.instance.list[id] : undefined;
    return vo?.condition ? conditionOf(vo)[1] : 0;
  }

  /** Whether the player stands at the first stage after the one that opens a function. */
  static isFunPoint(id: number | string): boolean {
    return RoleData.instance.dungeonId === FunVo.getFunValue(id) + 1;
  }
}

function conditionOf(vo: FunVo): [kind: string, value: number, parameter: number] {
  const [kind = '', value, parameter] = vo.condition.split('_');
  return [kind, Number(value), Number(parameter ?? 0)];
}

/** How far the player is in what a condition asks for; nothing for kinds that are always met. */
function progress(kind: string, parameter: number): number | undefined {
  const role = RoleData.instance;
  switch (kind) {
    case '1':
      return role.level;
    case '2':
      return role.vip;
    case '3':
      return role.dungeonId - 1;
    case '4':
      return role.openDay;
    case '5':
      return TowerData.instance.getCountryLv(parameter);
    case '6':
      return CountryData.instance.countrylv;
    default:
      return undefined;
  }
}

/** All functions of the game by id. */
export class FunDefinition extends table('function', FunVo, 'id') {
  declare static readonly instance: FunDefinition;

  /** The functions whose opening is announced, the most important first. */
  getAll(): FunVo[] {
    return this.rows.filter((vo) => vo.win_type).sort((a, b) => b.level - a.level || a.id - b.id);
  }
}
