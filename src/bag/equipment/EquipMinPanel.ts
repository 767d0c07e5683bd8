import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Label, Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { EquipResonateDefinition } from './EquipResonateDefinition';
import { EquipMinPanelSkin } from './skins';

/** Resonance gains a level with every 10 levels of the pieces. */
const STEP = 10;

export interface EquipMinPanel extends Parts<typeof EquipMinPanelSkin> {}

/**
 * Shows the resonance bonus that a hero gets when all worn pieces are raised alike: now, and at the next level.
 * Dormant.
 */
export class EquipMinPanel extends Popup {
  static override readonly skin = EquipMinPanelSkin;

  static get instance(): EquipMinPanel {
    return only(EquipMinPanel);
  }

  constructor() {
    super();
    this.sureBtn.on('tap', this.close, this);
  }

  /** `kind` is the kind of resonance, counted from 1. */
  show(kind: number, level: number, isTop = false): void {
    this.title.text = lang(1001950 + kind);
    this.note0.text = isTop ? lang(1001720) : lang(1001900 + kind, STEP * (level + 1));
    this.title0.text = lang(1001724, level);
    this.title1.text = lang(1001722, level + 1);
    this.group0.visible = level > 0;
    this.notLb.visible = level === 0;
    this.group1.visible = !isTop;
    this.group0.x = isTop ? 200 : 84;
    const { effect } = EquipResonateDefinition.instance.row(kind);
    this.tell([this.cur0, this.cur1, this.cur2, this.cur3], effect, level);
    this.tell([this.next0, this.next1, this.next2, this.next3], effect, level + 1);
    this.open();
  }

  private tell(lines: Label[], effect: string, level: number): void {
    const attributes = getAttributesArray(effect);
    lines.forEach((line, i) => {
      const [code = '', value = 0] = attributes[i] ?? [];
      const name = AttributeDefinition.instance.getName(code);
      line.text = name && `${name}  +${(value * level) / 100}%`;
    });
  }
}
