import type { SkillVo } from '../../core/tables/SkillDefinition';
import type { DisplayObject } from '../../engine';
import { WarPanel } from '../hud/WarPanel';
import { WarTopLayer } from '../hud/WarTopLayer';
import type { FighterVo } from '../report/WarReportVo';

/** What the scene tells those who lie over the field. Everything that has a number stands in `WarData`. */
interface BattleEvents {
  /** The scene shows: a battle is about to begin. */
  begin(): void;
  /** The fighters of a wave come onto the field, or the next teams; `WarData.warRound` says which. */
  enter(): void;
  /** Somebody casts his great skill. */
  greatSkill(skill: Readonly<SkillVo>, caster: FighterVo): void;
}

/** A part of the screen over the fighters. It hears of what it has a method for. */
export type Overlay = DisplayObject & Partial<BattleEvents>;

/** All of them, from bottom to top. The scene makes each once, and keeps it for all battles. */
export const overlays: readonly (new () => Overlay)[] = [WarPanel, WarTopLayer];
