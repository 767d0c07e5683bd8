import type { SkillVo } from '../../core/tables/SkillDefinition';
import { Container } from '../../engine';
import type { FighterVo } from '../report/WarReportVo';
import type { Overlay } from '../scene/overlays';
import { WarData } from '../WarData';
import { CountryWarStatPanel } from './CountryWarStatPanel';
import { WarSkillPanel } from './WarSkillPanel';

const INTRO = 440;

/** Announces players and great skills, over everything else. */
export class WarTopLayer extends Container implements Overlay {
  private intro: CountryWarStatPanel | undefined;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  begin(): void {
    this.removeChildren();
  }

  /** Introduces the two players. Battles of several teams have a banner for each fight instead. */
  enter(): void {
    const { isPvp, isType13, warRound } = WarData.instance;
    if (!isPvp || isType13 || warRound > 1) return;
    this.intro ??= Object.assign(new CountryWarStatPanel(), { y: INTRO });
    this.addChild(this.intro);
  }

  greatSkill(_skill: Readonly<SkillVo>, caster: FighterVo): void {
    WarSkillPanel.play(caster, this);
  }
}
