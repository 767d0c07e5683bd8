/*
 * Shows a short banner with panels taken from a pool: `play` adds one to the parent, and `show`
 * fills it and starts its tweens. The last step of the main tween detaches the panel, and
 * `leaveStage` makes it available for the next cast.
 */
import { Pool } from '../../core/util/Pool';
import { Component, type Container, ease, type Parts, stopTweens, tween } from '../../engine';
import type { FighterVo } from '../report/WarReportVo';
import { WarData } from '../WarData';
import { WarSkillPanelSkin } from './skins';

const Y = 90;
/**
 * Camp 0 takes the first entry and comes from beyond the left edge; any other camp takes the
 * second and comes from x 640.
 */
const SIDES = [
  { hidden: -356, x: -24 },
  { hidden: 640, x: 340 },
] as const;

const pool = new Pool(() => new WarSkillPanel());

export interface WarSkillPanel extends Parts<typeof WarSkillPanelSkin> {}

/** The fighter who casts a great skill slides in from their side, with the skill's name. */
export class WarSkillPanel extends Component {
  static override readonly skin = WarSkillPanelSkin;

  static play(caster: FighterVo, parent: Container): void {
    parent.addChild(pool.take()).show(caster);
  }

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  private show({ pic, camp }: FighterVo): void {
    const war = WarData.instance;
    const { hidden, x } = SIDES[camp === 0 ? 0 : 1];
    this.mc.show();
    this.mc.show('heidi');
    this.pic.source = `${pic}_5_png`;
    this.pic1.source = `${pic}_6_png`;
    // A panel that has run before still has alpha 0 and its old x.
    Object.assign(this, { x: hidden, y: Y, alpha: 1 });
    this.pic1.scaleY = 0;
    tween(this.pic1).wait(war.getJiasuNum(160)).to({ scaleY: 1 }, 210);
    tween<WarSkillPanel>(this)
      .to({ x }, war.getJiasuNum(250), ease.quadOut)
      .wait(war.getJiasuNum(750))
      .to({ alpha: 0 }, war.getJiasuNum(250))
      .call(() => this.detach());
  }

  override leaveStage(): void {
    super.leaveStage();
    // Tweens must end before the panel is pooled, or an old one could move or detach it during its
    // next use.
    stopTweens(this);
    stopTweens(this.pic1);
    pool.give(this);
  }
}
