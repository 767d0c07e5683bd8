import type { List, Parts, Skin, TextInput } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { NumberRowSkin } from './skins';

interface NumberRules {
  /** As the player reads it when something is wrong. */
  name: string;
  /** The highest that there is. */
  cap?: number;
  required?: boolean;
  /** For ids: whether there is such a thing. */
  exists?(id: number): boolean;
}

/** The number that the player has entered, 0 for none. When it can't be, he reads why, and there is none. */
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

/** A number that can be entered. */
export interface NumberEntry extends NumberRules {
  /** Where the name that shows is another one. */
  label?: string;
  hint?: string;
  value: number | string | undefined;
  /** Whether it counts at all, by the numbers above it. */
  counts?(above: readonly number[]): boolean;
}

export interface NumberRow extends Parts<typeof NumberRowSkin> {}

/** A line with a name, the number that the player enters, and what he should know of it. */
export class NumberRow extends ListRenderer<NumberEntry> {
  static override readonly skin: Skin = NumberRowSkin;

  protected override draw({ name, label = name, hint = '', value }: NumberEntry): void {
    this.nameLb.text = label;
    this.hint.text = hint;
    this.num.text = value ? String(value) : '';
  }
}

/** All numbers of a list; none when one of them is wrong. */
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
