/*
 * Fills a popup with two columns of resonance attributes, for a given level and for the one after
 * it. The caller passes the level to show, which looks up both rows, hides the column that doesn't
 * apply and opens the popup. The same instance is filled anew on each call, so show sets every
 * part that depends on the level.
 */
import { EquipMinPanelSkin } from '../../bag/equipment/skins';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Label, Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { LifeStarGmDefinition } from './LifeStarGmDefinition';

export interface LifeStarMainPanel extends Parts<typeof EquipMinPanelSkin> {}

/** The popup with a hero's resonance bonus, at the current level and at the next. */
export class LifeStarMainPanel extends Popup {
  static override readonly skin = EquipMinPanelSkin;

  static get instance(): LifeStarMainPanel {
    return only(LifeStarMainPanel);
  }

  constructor() {
    super();
    this.title.text = lang(1005727);
    this.note1.visible = false;
    this.sureBtn.on('tap', this.close, this);
  }

  show(level: number): void {
    const table = LifeStarGmDefinition.instance;
    const isTop = level >= table.getMaxLevel();
    // Undefined at the highest level, where group1 is hidden and the fallbacks below keep the
    // texts from failing. At level 0 the current column gives way to notLb, while the next one
    // shows level 1.
    const next = table.list[level + 1];
    this.note0.text = isTop ? lang(1005724) : lang(1003433, next?.level ?? 0);
    this.title0.text = lang(1005721, level);
    this.title1.text = lang(1005722, level + 1);
    this.group0.visible = level > 0;
    this.notLb.visible = level === 0;
    this.group1.visible = !isTop;
    this.group0.x = isTop ? 200 : 84;
    tell([this.cur0, this.cur1, this.cur2, this.cur3], table.list[level]?.effect);
    tell([this.next0, this.next1, this.next2, this.next3], next?.effect);
    this.open();
  }
}

/**
 * Writes one attribute to each line, dividing by 100, so a value of 250 reads +2.5%. Lines beyond
 * the last attribute lose their old text.
 */
function tell(lines: Label[], effect = ''): void {
  const attributes = getAttributesArray(effect);
  for (const [i, line] of lines.entries()) {
    const [code, value = 0] = attributes[i] ?? [];
    line.text = code && `${AttributeDefinition.instance.getName(code)}  +${value / 100}%`;
  }
}
