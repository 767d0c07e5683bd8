/*
 * Fills one shared tip with texts that the caller passes in. `setData` writes the texts first,
 * then sizes the background to fit the description, and places the tip last, because placing needs
 * the final size.
 */
import { only } from '../core/util/only';
import { Component, type Parts, type TextRun } from '../engine';
import { placeTip } from '../ui/popups/TargetTips';
import { RoleAllSkillTipSkin } from './tipSkins';

const SUFFIX = 0xbe5353;
const BELOW = 36;

export interface RoleAllSkillTip extends Parts<typeof RoleAllSkillTipSkin> {}

/** A small tip: a title, a name with a coloured suffix, and a description. */
export class RoleAllSkillTip extends Component {
  static override readonly skin = RoleAllSkillTipSkin;

  static get instance(): RoleAllSkillTip {
    return only(RoleAllSkillTip);
  }

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  setData(
    title: string | TextRun[],
    name: string,
    suffix: string,
    description: string | TextRun[],
    x: number,
    y: number,
    left = 0,
    up = 0,
  ): void {
    const { bg, lab } = this;
    this.title.text = title;
    this.nameLb.runs = [{ text: `${name} ` }, { text: suffix, color: SUFFIX }];
    lab.text = description;
    // Must follow the new text, since `textHeight` depends on it: y 60 and 40 of text give 136.
    bg.height = lab.y + lab.textHeight + BELOW;
    placeTip(this, bg.width, bg.height, x, y, left, up);
  }
}
