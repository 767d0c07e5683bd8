import type { SkillVo } from '../../core/tables/SkillDefinition';
import { Container } from '../../engine';
import type { FighterVo } from '../report/WarReportVo';
import type { Overlay } from '../scene/overlays';
import { WarSkillPanel } from './WarSkillPanel';

/** Announces over everything else who begins, and who casts his great skill. */
export class WarTopLayer extends Container implements Overlay {
  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  begin(): void {
    this.removeChildren();
  }

  greatSkill(_skill: Readonly<SkillVo>, caster: FighterVo): void {
    WarSkillPanel.play(caster, this);
  }
}
