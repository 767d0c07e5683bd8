import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A chapter of the duels. */
export class YqdxChapterVo extends record({
  chapter: num(),
  /** Stars that open the next chapter; 0 for the last. */
  new_chapter_star: num(),
  /** The stars for its four chests, and what lies in each: lists with ";". */
  reward_star: text(),
  reward: text(),
  /** How likely heroes are caught, in percent: "quality,rate;…". */
  capture_pro: text(),
  /** Captives for whom there is room, and the prestige from which the player needs no more. */
  custody_limit: num(),
  prestige_limit: num(),
}) {}
export class YqdxChapterDefinition extends table('wf_yqdq_reward', YqdxChapterVo, 'chapter') {}

/** One of its six stages. */
export class YqdxVo extends record({
  id: num(),
  chapter: num(),
  gk: num(),
  chapter_name: text(),
  gk_name: text(),
  /** A monster group for each wave, with ";" between them. */
  monster_group: text(),
  map: num('map_pic'),
  /** Heroes who may fight. */
  pre_type: num(),
  show_type: num(),
  /** Stars of who has won it all. */
  star: num(),
  /** Ms that the fight may last; 0 where the player need not know. */
  time: num(),
  reward: text(),
  /** Who speaks before the first fight of a day, and his lines, with "|" between them. */
  client_monster: num(),
  client_talk: text(),
}) {}
export class YqdxDefinition extends table('wf_yqdq_mian', YqdxVo, 'chapter', 'gk') {}
