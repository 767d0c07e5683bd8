import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getOneAttributes } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A skill that a pet can have. */
export class ShenChongSkillVo extends record({
  id: num(),
  level: num(),
  effect: text(),
  /** Name of its icon in the sheet `245_json`. */
  pic: text(),
}) {
  /** The attribute as text: "攻击 +100". */
  get gain(): string {
    const [code = '', value = 0] = getOneAttributes(this.effect);
    return AttributeDefinition.instance.getNameAtt2(code, value);
  }
}

export class ShenChongSkillDefinition extends table('pet_skill', ShenChongSkillVo, 'id') {}
