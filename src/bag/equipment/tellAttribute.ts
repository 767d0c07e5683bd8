import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Attribute } from '../../core/tables/attributes';
import type { Label } from '../../engine';

/** "攻击  +120"; without an attribute nothing. */
export function tellAttribute(label: Label, [code, value]: Attribute | [] = []): void {
  const { instance } = AttributeDefinition;
  label.text = code === undefined ? '' : instance.getNameAtt3(code, value ?? 0, '  +', false, 2);
}
