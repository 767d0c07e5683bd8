import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Attribute } from '../../core/tables/attributes';
import { Component, image, type Parts, skin } from '../../engine';
import { hollow, lineText, still, tint } from '../kit';

/** An attribute in per cent has the same icon as the attribute that it raises. */
const PER_CENT = /_percent$/;

export const attributeSign = (code: string) => `203_json.of_${code.replace(PER_CENT, '')}`;

const AttributeTileSkin = skin(226, 46, {
  ground: hollow({ width: 226, height: 46, alpha: 0.14, ...still }),
  sign: image('', { x: 8, y: 6, width: 34, height: 34, ...still }),
  nameLb: lineText({ x: 48, y: 8, width: 92, height: 30, color: tint.inkSoft }),
  value: lineText({
    x: 118,
    y: 8,
    width: 98,
    height: 30,
    size: 22,
    bold: true,
    color: tint.good,
    align: 'right',
  }),
});

export interface AttributeTile extends Parts<typeof AttributeTileSkin> {}

/** Shows an attribute on parchment: its icon, name and value. Without an attribute it is hidden. */
export class AttributeTile extends Component {
  static override readonly skin = AttributeTileSkin;

  show([code, value]: Attribute | readonly [] = []): void {
    this.visible = !!code;
    if (!code) return;
    const names = AttributeDefinition.instance;
    this.sign.source = attributeSign(code);
    this.nameLb.text = names.getName(code);
    this.value.text = `+${names.getNameAtt2(code, value ?? 0, true)}`;
  }
}
