import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A sea, with the stars that lead to the next one, and the player level for that. */
export class HaiYuVo extends record({
  id: num(),
  level: num(),
  exp: num(),
  lord_level: num(),
  /** 1 for the last sea. */
  max_level: num(),
}) {}

/** The seas. */
export class HaiYuDefinition extends table('expedition_main', HaiYuVo, 'id') {}

export const seaRow = (level: number): Readonly<HaiYuVo> => {
  const rows = HaiYuDefinition.instance.by('level', level);
  return rows[rows.length - 1] ?? new HaiYuVo();
};

export enum EventKind {
  fight = 1,
  question = 2,
  gift = 3,
  trade = 4,
}

/** An event at sea. */
export class HaiYuEventVo extends record({
  eventId: num('id'),
  name: text(),
  type: num(),
  pic: text(),
  win_reward: text(),
  cost: text(),
  question_intro: text(),
  question1: text(),
  question2: text(),
  question3: text(),
  question4: text(),
  /** The right answer, from 1. */
  answer: num(),
  /** For a fight: the enemies of each wave, 1 if all of them are shown, and how many heroes may fight. */
  monster_group: text(),
  show_type: num(),
  pre_type: num(),
  map: num('map_pic'),
}) {}

/** The events that can happen at sea. */
export class HaiYuEventDefinition extends table('expedition_event', HaiYuEventVo, 'eventId') {}

/** A place for an island. */
export class HaiYuPosVo extends record({
  id: num(),
  coordinate_x: num(),
  coordinate_y: num(),
  /** 0: an idle island here can be replaced. */
  island_type: num(),
}) {}

/** The places for islands. */
export class HaiYuPosDefinition extends table('expedition_point', HaiYuPosVo, 'id') {}

/** The type of islands that players explore together. */
export const SHARED = 6;

/** An island, with the heroes that it needs, the time that it takes, and its reward. */
export class HaiYuWfVo extends record({
  id: num(),
  pic: text(),
  name: text(),
  type: num(),
  s_type: num(),
  island_level: num(),
  hero_num: num(),
  /** Whether the heroes' power counts. Otherwise their stars do. */
  hero_fighting: num(),
  /** The time that it takes, in minutes. */
  time: num(),
  reward: text(),
  /** 1: the quick choice takes the strongest heroes. */
  sort_type: num(),
  /** The reward for players who help the owner. */
  member_reward: text(),
}) {}

/** The islands. */
export class HaiYuWfDefinition extends table('expedition_island', HaiYuWfVo, 'id') {}
