import type { List, Parts, Skin, TextInput } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { NumberRowSkin } from './skins';

interface NumberRules {
  /** The field's name in error messages. */
  name: string;
  /** The highest value. */
  cap?: number;
  required?: boolean;
  /** For ids: whether there is a record with this id. */
  exists?(id: number): boolean;
}

/**
 * The number that the player has entered, or 0 for an empty field. If it is not valid, a message says why, and the
 * result is undefined.
 */
export function numberField({ text }: TextInput, rules: NumberRules): number | undefined {
  const { name, cap = Infinity, required, exists } = rules;
  const value = Number(text);
  let wrong = '';
  if (!/^\d*$/.test(text) || (text && exists?.(value) === false)) wrong = '报错';
  else if (!(value <= cap)) wrong = '超过最大等级';
  else if (required && !text) wrong = '等级不能为空';
  if (!wrong) return value;
  ErrorCode.addLanguage(`${name}${wrong}`);
  return undefined;
}

/** A field for a number. */
export interface NumberEntry extends NumberRules {
  /** The name in the row, where it differs from the one in messages. */
  label?: string;
  hint?: string;
  value: number | string | undefined;
  /** Whether the field counts, which may depend on the numbers above it. */
  counts?(above: readonly number[]): boolean;
}

export interface NumberRow extends Parts<typeof NumberRowSkin> {}

/** A row with a name, a field for a number, and a hint. */
export class NumberRow extends ListRenderer<NumberEntry> {
  static override readonly skin: Skin = NumberRowSkin;

  protected override draw({ name, label = name, hint = '', value }: NumberEntry): void {
    this.nameLb.text = label;
    this.hint.text = hint;
    this.num.text = value ? String(value) : '';
  }
}

/** The numbers of all rows in a list. Undefined if one of them is not valid. */
export function numbersOf(list: List): number[] | undefined {
  const numbers: number[] = [];
  for (const { vo, num } of list.cellsOf(NumberRow)) {
    const counts = vo?.counts?.(numbers) ?? true;
    const value = vo && counts ? numberField(num, vo) : 0;
    if (value === undefined) return undefined;
    numbers.push(value);
  }
  return numbers;
}
