import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getOneAttributes } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Something that a pet can learn. */
export class ShenChongSkillVo extends record({
  id: num(),
  level: num(),
  effect: text(),
  /** Its icon on the pets' sheet. */
  pic: text(),
}) {
  /** "攻击 +100" */
  get gain(): string {
    const [code = '', value = 0] = getOneAttributes(this.effect);
    return AttributeDefinition.instance.getNameAtt2(code, value);
  }
}

export class ShenChongSkillDefinition extends table('pet_skill', ShenChongSkillVo, 'id') {}
