import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Attribute } from '../../core/tables/attributes';
import type { Label } from '../../engine';

/** Writes an attribute as "攻击 +120", or nothing if there is none. */
export function tellAttribute(label: Label, [code, value]: Attribute | [] = []): void {
  const { instance } = AttributeDefinition;
  label.text = code === undefined ? '' : instance.getNameAtt3(code, value ?? 0, '  +', false, 2);
}
