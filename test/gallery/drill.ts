import {
  type Cast,
  type Change,
  Hurt,
  type Newcomer,
  type ReportItem,
  type Step,
} from '../../src/battle/report/reportItems';
import { SkillDefinition } from '../../src/core/tables/SkillDefinition';

const HP = 100_000;
/** Skills whose `target` is at most this are for the caster's own side. */
const OWN = 10;

/** A hero at one of the ten places of a side. */
function fighter(heroId: number, camp: 0 | 1, place: number): Newcomer {
  const x = (place < 5 ? 232 : 118) - (place % 5) * 9;
  const y = 96 + (place % 5) * 96;
  const who = { fid: camp * 100 + place + 1, heroId, type: 1 as const, camp, level: 60 };
  return { ...who, x: camp ? 672 - x : x, y, curHp: HP, maxHp: HP, curFury: 40 };
}

const CHANGES = [Hurt.blow, Hurt.critical, Hurt.blow, Hurt.blocked, Hurt.dodged];

/** What a skill does to its targets. Nobody ever runs out of health. */
function cast(from: Newcomer, skillId: number, time: number, team: Newcomer[], enemies: Newcomer[]): Cast {
  const { target, type, buff_id } = SkillDefinition.instance.row(skillId);
  const isHelp = Number(target.split(';')[0]) <= OWN;
  const many = type === 2 ? 5 : 1;
  const targets = isHelp ? team.slice(0, many) : enemies.slice(from.fid % 3, (from.fid % 3) + many);
  const skillResults = targets.map(({ fid }, i): Change => {
    const kind = isHelp ? Hurt.healing : CHANGES[(from.fid + i) % CHANGES.length]!;
    const hurt = kind === Hurt.dodged ? 0 : (isHelp ? 1 : -1) * (180 + ((from.fid * 37 + i * 53) % 900));
    return { fid, rid: from.fid, hurt, curHp: HP * 0.7 - hurt, type: kind, rt: 1 };
  });
  const buffEffects = buff_id
    ? targets.map(({ fid }) => ({ fid, buffId: buff_id, round: 4000, rid: from.fid }))
    : [];
  const { fid, camp } = from;
  return { skillId, fid, camp, time, type: type === 2 ? 1 : 0, curFury: 0, skillResults, buffEffects };
}

const header = { hp: 10 * HP, curHp: 10 * HP };

function battle(own: Newcomer[], others: Newcomer[], seconds: Step[]): ReportItem[] {
  const begin: Step = { type: 2, reportId: 0, addFighters: [...own, ...others] };
  return [
    { type: 1, time: 90_000, modeType: 1, totalNum: others.length, atkInfo: header, defInfo: { ...header } },
    begin,
    { type: 2, reportId: 1 },
    ...seconds,
  ];
}

const pause: Step = { type: 2, reportId: 1, valid: true };

/** A battle in which these heroes cast their great skills in turn, before ten enemies. */
export function drill(heroes: readonly [hero: number, skill: number][]): ReportItem[] {
  const own = heroes.slice(0, 10).map(([hero], i) => fighter(hero, 0, i));
  const others = ENEMIES.map((hero, i) => fighter(hero, 1, i));
  const seconds = heroes.flatMap(([, skill], i) => {
    const skillReleases = [cast(own[i]!, skill, 1, own, others)];
    return [{ ...pause, skillReleases }, pause, pause];
  });
  return battle(own, others, seconds);
}

const ENEMIES = [101, 105, 110, 103, 104, 107, 109, 102, 106, 108];

/** A battle of ten against ten for so many seconds, with six skills a second and buffs on everybody. */
export function melee(seconds = 60): ReportItem[] {
  const own = [203, 209, 204, 205, 210, 202, 201, 207, 208, 206].map((hero, i) => fighter(hero, 0, i));
  const others = ENEMIES.map((hero, i) => fighter(hero, 1, i));
  const all = [...own, ...others];
  const steps = Array.from({ length: seconds }, (_, second): Step => {
    const skillReleases = Array.from({ length: 6 }, (_, i) => {
      const one = all[(second * 6 + i * 7) % all.length]!;
      const [team, enemies] = one.camp ? [others, own] : [own, others];
      const skill = i === 0 ? one.heroId * 10 + 1 : (one.fid % 3) + 1;
      return cast(one, skill, 1 + i * 160, team, enemies);
    });
    return { ...pause, skillReleases };
  });
  return battle(own, others, steps);
}
