import { getNumberStr, getNumberStr1 } from '../util/numbers';
import { type Attribute, getOneAttributes } from './attributes';
import { reader, Table } from './Definition';
import { num, record, text } from './record';

/** An attribute that heroes, equipment, skins and titles can carry. */
export class AttributeVo extends record({
  /** The attribute's code in attribute strings. */
  efect: text('effect'),
  intro: text(),
  /** How much power one point gives. */
  fighting: num(),
  /** 0: a plain number. Anything else: a percentage, stored times 100. */
  percent: num(),
}) {}

/**
 * All attributes by code, and the forms in which players read their values. Each has a field in `UnitVo` for a hero's
 * amount of it; the sandbox lists these in `heroes/power.ts`. Its icon is in `art/rules/attributes.ts`.
 */
export class AttributeDefinition extends Table<AttributeVo> {
  static get instance() {
    return reader(AttributeDefinition);
  }

  constructor() {
    super('fighting', AttributeVo, ['efect']);
  }

  /** The stored record itself. */
  getVo(code: string): AttributeVo | undefined {
    return this.list[code];
  }

  /** How much power one point of an attribute gives. */
  getPower(code: string): number {
    return this.getVo(code)?.fighting ?? 0;
  }

  getName(code: string): string {
    return this.getVo(code)?.intro ?? '';
  }

  /** The first value of an attribute string: "15.5%", or a plain number. */
  getValue(attributes: string): string | number {
    const [code, value] = getOneAttributes(attributes);
    if (code === undefined || value === undefined) return 0;
    return this.getVo(code)?.percent ? `${value / 100}%` : value;
  }

  /** "15.50%" or "1.2万". */
  getValue1(code: string, value: number): string {
    return this.getVo(code)?.percent ? `${this.getNumberFix1(value / 100)}%` : getNumberStr(value);
  }

  /** "攻击+15.5%" */
  getNameAtt(code: string, value: number, withoutName = false): string {
    const vo = this.getVo(code);
    if (!vo) return '';
    const shown = vo.percent ? `${this.getNumberFix(value / 100)}%` : getNumberStr(value);
    return withoutName ? shown : `${vo.intro}+${shown}`;
  }

  /** "攻击：15.5%" */
  getNameAtt1(code: string, value: number, withoutName = false): string {
    return this.named(code, '：', this.getNameAtt(code, value, true), withoutName);
  }

  /** "攻击 +15.50%" */
  getNameAtt2(code: string, value: number, withoutName = false): string {
    return this.named(code, ' +', this.getValue1(code, value), withoutName);
  }

  /** "攻击  15.50%"; mode 2 spreads the name's characters. */
  getNameAtt3(code: string, value: number, separator = '  ', withoutName = false, mode = 0): string {
    const vo = this.getVo(code);
    if (!vo) return '';
    const name = mode === 2 ? vo.intro.replaceAll(' ', '   ') : vo.intro;
    return withoutName ? this.getValue1(code, value) : name + separator + this.getValue1(code, value);
  }

  /** The first entry of an attribute string: "攻击：15.5%" */
  getNameAttStr(attributes: string, withoutName = false): string {
    return this.first(attributes, '：', 1, withoutName);
  }

  /** The first entry: "攻击+15.5%" */
  getNameAttStr1(attributes: string, factor = 1): string {
    return this.first(attributes, '+', factor);
  }

  /** The first entry: "攻击：+15.5%" */
  getNameAttStr2(attributes: string, factor = 1): string {
    return this.first(attributes, '：+', factor);
  }

  /** One decimal for fractions. Whole numbers are shortened. */
  getNumberFix(value: number): string {
    return fixed(value, 1);
  }

  /** Like `getNumberFix`, with two decimals. */
  getNumberFix1(value: number): string {
    return fixed(value, 2);
  }

  private named(code: string, separator: string, shown: string, withoutName: boolean): string {
    const vo = this.getVo(code);
    if (!vo) return '';
    return withoutName ? shown : vo.intro + separator + shown;
  }

  private first(attributes: string, separator: string, factor: number, withoutName = false): string {
    const [code, value] = getOneAttributes(attributes);
    const vo = code === undefined ? undefined : this.getVo(code);
    if (!vo || value === undefined) return '';
    const shown = vo.percent
      ? `${this.getNumberFix((value * factor) / 100)}%`
      : this.getNumberFix(value * factor);
    return withoutName ? shown : vo.intro + separator + shown;
  }
}

function fixed(value: number, digits: number): string {
  return Number.isInteger(value) ? getNumberStr1(value) : value.toFixed(digits);
}

/** The power that attributes give, not rounded. */
export function powerOf(attributes: readonly Attribute[]): number {
  return attributes.reduce(
    (sum, [code, value]) => sum + AttributeDefinition.instance.getPower(code) * value,
    0,
  );
}
