import { AttributeDefinition } from '../core/tables/AttributeDefinition';
import type { Attribute } from '../core/tables/attributes';
import type { Label } from '../engine';

/** Writes one attribute on each label: "攻击：100". Labels without an attribute are emptied. */
export function showAttributes(
  labels: readonly Label[],
  attributes: readonly (Attribute | undefined)[],
): void {
  labels.forEach((label, i) => {
    const [code, value] = attributes[i] ?? ['', 0];
    label.text = value > 0 ? AttributeDefinition.instance.getNameAtt1(code, value) : '';
  });
}
