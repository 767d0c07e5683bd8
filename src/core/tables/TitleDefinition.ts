import { table } from './Definition';
import { num, record, text } from './record';
import { SkillVo } from './SkillDefinition';

/** A title that a player can earn and wear. */
export class TitleVo extends record(
  {
    id: num(),
    type: num(),
    pic: text(),
    icon: text(),
    getfrom: num(),
    /** Tells the player how to earn the title. */
    getintro: text(),
    effect: text(),
    /** Jump link to the place where the title is earned. */
    guide: text(),
    titleTxt: text('name'),
  },
  SkillVo,
) {}

/** All titles by id. */
export class TitleDefinition extends table('title', TitleVo, 'id') {}
