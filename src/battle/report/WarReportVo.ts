import { initObject } from '../../core/tables/record';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { BuffDefinition, type BuffVo } from './BuffDefinition';
import { HurtVo } from './HurtVo';
import type { Cast, Move, Newcomer, Step } from './reportItems';

/** How much time one item of the report covers, in ms. */
export const REPORT_CD = 1000;

/** An x and its mirrored x on the other side add up to this. */
const MIRROR = 708;

/** A fighter on the field: the unit of the tables, and what the report says about it. */
export type FighterVo = UnitVo &
  Newcomer & { /** Number of the wave in which the fighter came. */ round: number };

/** A cast skill, and the time until the next one. */
export class SkillReleaseVo {
  skillResults: HurtVo[] = [];
  buffEffects: BuffVo[] = [];
  addFighters: FighterVo[] = [];
  removeFids: number[] = [];
  decTime = REPORT_CD;
  skillId = 0;
  fid = 0;
  camp: 0 | 1 = 0;
  time = 0;
  type: 0 | 1 = 0;
  curFury = 0;
}

/** How the player sees a report. */
export interface View {
  /**
   * Whether the player is the defender. The sides are swapped then, so that the player stands on the left as always.
   */
  mirrored: boolean;
  /** The current wave. */
  round: number;
}

/** One second of a battle, with all that the screen needs to play it. */
export class WarReportVo {
  readonly valid: boolean;
  readonly moveFighters: readonly Move[];
  readonly addFighters: readonly FighterVo[];
  readonly buffStates: readonly HurtVo[];
  readonly removeFids: readonly number[];
  readonly removeBuffs: Readonly<Record<number, number | number[]>>;
  /** The casts of this second. Together they last exactly that long. */
  readonly skillReleases: readonly SkillReleaseVo[];

  constructor(item: Step, view: View) {
    this.valid = !!item.valid;
    this.moveFighters = (item.moveFighters ?? []).map((move) => ({ ...move, x: seen(move.x, view) }));
    this.addFighters = fighters(item.addFighters, view);
    this.buffStates = (item.buffStates ?? []).map((change) => new HurtVo(change));
    this.removeFids = item.removeFids ?? [];
    this.removeBuffs = item.removeBuffs ?? {};
    this.skillReleases = timed((item.skillReleases ?? []).map((cast) => release(cast, view)));
  }
}

const seen = (x: number, { mirrored }: View) => (mirrored ? MIRROR - x : x);
const side = (camp: 0 | 1, { mirrored }: View) => (mirrored ? ((1 - camp) as 0 | 1) : camp);

function fighters(newcomers: readonly Newcomer[] = [], view: View): FighterVo[] {
  return newcomers.map((one) => {
    const units = UnitDefinition.instance;
    const fighter = one.type === 1 ? units.getHero(one.heroId) : units.getMonster(one.heroId);
    initObject(fighter, { ...one, x: seen(one.x, view), camp: side(one.camp, view), round: view.round });
    return fighter as UnitVo as FighterVo;
  });
}

function release(cast: Cast, view: View): SkillReleaseVo {
  return Object.assign(new SkillReleaseVo(), cast, {
    camp: side(cast.camp, view),
    skillResults: (cast.skillResults ?? []).map((change) => new HurtVo(change)),
    buffEffects: (cast.buffEffects ?? []).map((buff) =>
      Object.assign(BuffDefinition.instance.getVo(buff.buffId), buff),
    ),
    addFighters: fighters(cast.addFighters, view),
    removeFids: cast.removeFids ?? [],
  });
}

/**
 * Gives each cast the time until the next one, and the last one the rest of the second. A pause is added before the
 * first cast if needed.
 */
function timed(casts: SkillReleaseVo[]): SkillReleaseVo[] {
  casts.sort((a, b) => a.time - b.time);
  casts.forEach((cast, i) => {
    const next = casts[i + 1]?.time ?? REPORT_CD;
    cast.time = Math.max(1, cast.time);
    cast.decTime = Math.max(1, next - cast.time);
  });
  const begin = casts[0]?.time ?? REPORT_CD;
  return begin > 1 ? [Object.assign(new SkillReleaseVo(), { decTime: begin }), ...casts] : casts;
}
