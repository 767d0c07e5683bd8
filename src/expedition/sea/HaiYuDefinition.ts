import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A sea: how many stars it takes to the next one, and who may go there. */
export class HaiYuVo extends record({
  id: num(),
  level: num(),
  exp: num(),
  lord_level: num(),
  /** 1: there is none after it. */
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

/** Something that happens at sea. */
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
  /** Of a fight: the enemies, wave by wave, whether all of them are shown (1), and how many heroes may come. */
  monster_group: text(),
  show_type: num(),
  pre_type: num(),
  map: num('map_pic'),
}) {}

/** What can happen at sea. */
export class HaiYuEventDefinition extends table('expedition_event', HaiYuEventVo, 'eventId') {}

/** A place where an island lies. */
export class HaiYuPosVo extends record({
  id: num(),
  coordinate_x: num(),
  coordinate_y: num(),
  /** 0: another island can take the place of an idle one. */
  island_type: num(),
}) {}

/** Where islands lie. */
export class HaiYuPosDefinition extends table('expedition_point', HaiYuPosVo, 'id') {}

/** The kind of an island that players explore together. */
export const SHARED = 6;

/** An island: who is needed there, for how long, and what there is to win. */
export class HaiYuWfVo extends record({
  id: num(),
  pic: text(),
  name: text(),
  type: num(),
  s_type: num(),
  island_level: num(),
  hero_num: num(),
  /** Whether power counts there, and not stars. */
  hero_fighting: num(),
  /** Minutes. */
  time: num(),
  reward: text(),
  /** 1: the strongest heroes are the best for it. */
  sort_type: num(),
  /** What those win who help another player. */
  member_reward: text(),
}) {}

/** The islands. */
export class HaiYuWfDefinition extends table('expedition_island', HaiYuWfVo, 'id') {}
