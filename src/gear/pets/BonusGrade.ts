/*
 * Lays out and fills a small card with a title and four rows, each holding an icon, an attribute
 * name and a percentage. The row helpers place the parts by index, and `show` fills the same
 * indexes from the attributes parsed out of `inspire`.
 */
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { Component, image, type Parts, skin } from '../../engine';
import { attributeSign } from '../../ui/cells/AttributeTile';
import { sheet, still, text, tint } from '../../ui/kit';
import type { ShenChongGuWuVo } from './ShenChongGuWuDefinition';

/** The number of pets in a group. The bonus is shown for all of them together. */
const PETS = 4;

const name = (i: number) =>
  text({ x: 52, y: 64 + i * 38, width: 90, height: 34, size: 20, color: tint.inkSoft, valign: 'middle' });
/**
 * Three pixels lower than the texts, which centres the 28 high icon in a row 34 high.
 */
const sign = (i: number) => image('', { x: 18, y: 67 + i * 38, width: 28, height: 28, ...still });
const value = (i: number) =>
  text({
    x: 130,
    y: 64 + i * 38,
    width: 84,
    height: 34,
    size: 22,
    bold: true,
    align: 'right',
    valign: 'middle',
  });

const BonusGradeSkin = skin(236, 226, {
  ground: sheet({ width: 236, height: 226 }),
  title: text({ y: 14, width: 236, height: 36, size: 24, bold: true, align: 'center', valign: 'middle' }),
  sign0: sign(0),
  sign1: sign(1),
  sign2: sign(2),
  sign3: sign(3),
  name0: name(0),
  name1: name(1),
  name2: name(2),
  name3: name(3),
  value0: value(0),
  value1: value(1),
  value2: value(2),
  value3: value(3),
});

export interface BonusGrade extends Parts<typeof BonusGradeSkin> {}

/** One grade of the bonus that a complete group of pets gives. */
export class BonusGrade extends Component {
  static override readonly skin = BonusGradeSkin;

  show(title: string, { inspire }: ShenChongGuWuVo): void {
    const { name0, name1, name2, name3, value0, value1, value2, value3 } = this;
    this.title.text = title;
    const gains = getAttributesArray(inspire);
    const names = [name0, name1, name2, name3];
    const signs = [this.sign0, this.sign1, this.sign2, this.sign3];
    // Loops over the labels, not the gains, so a reused card also clears rows that have no
    // attribute now. Attributes after the fourth are not shown.
    [value0, value1, value2, value3].forEach((label, i) => {
      const [code = '', gain = 0] = gains[i] ?? [];
      signs[i]!.source = code && attributeSign(code);
      names[i]!.text = AttributeDefinition.instance.getName(code);
      // The table holds the gain of one pet in hundredths of a percent: 250 becomes 250 * 4 / 100,
      // shown as "+10%".
      label.text = code && `+${(gain * PETS) / 100}%`;
    });
  }
}
