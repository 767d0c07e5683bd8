import { num, record, text } from './record';

/** An attribute that heroes, equipment, skins and titles can carry. */
export class AttributeVo extends record({
  /** The code in attribute strings. */
  efect: text('effect'),
  intro: text(),
  /** Power of one point. */
  fighting: num(),
  /** Not 0: a percentage, stored times 100. */
  percent: num(),
}) {}
