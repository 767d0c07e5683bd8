import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A chapter of the duels. */
export class YqdxChapterVo extends record({
  chapter: num(),
  /** Stars that open the next chapter. 0 in the last one. */
  new_chapter_star: num(),
  /** The stars that open each of the four chests, and the chests' rewards. Both are separated by ";". */
  reward_star: text(),
  reward: text(),
  /** The chance to catch a hero, in percent: "quality,rate;…". */
  capture_pro: text(),
  /** How many captives the prison holds, and the prestige mark that it shows beside the player's prestige. */
  custody_limit: num(),
  prestige_limit: num(),
}) {}
export class YqdxChapterDefinition extends table('wf_yqdq_reward', YqdxChapterVo, 'chapter') {}

/** One of the six stages of a chapter. */
export class YqdxVo extends record({
  id: num(),
  chapter: num(),
  gk: num(),
  chapter_name: text(),
  gk_name: text(),
  /** The monster groups of the waves, separated by ";". */
  monster_group: text(),
  map: num('map_pic'),
  /** How many heroes may fight. */
  pre_type: num(),
  show_type: num(),
  /** The stars for winning all waves. */
  star: num(),
  /** Time limit of the fight, in ms. 0 if the line-up does not show it. */
  time: num(),
  reward: text(),
  /** The monster who speaks before the first fight of a day, and its lines, separated by "|". */
  client_monster: num(),
  client_talk: text(),
}) {}
export class YqdxDefinition extends table('wf_yqdq_mian', YqdxVo, 'chapter', 'gk') {}
