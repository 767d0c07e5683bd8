import type { SkillVo } from '../../core/tables/SkillDefinition';
import type { DisplayObject } from '../../engine';
import { WarPanel } from '../hud/WarPanel';
import { WarTopLayer } from '../hud/WarTopLayer';
import type { FighterVo } from '../report/WarReportVo';

/** What the scene tells its overlays. Anything that is a number can be watched in `WarData` instead. */
interface BattleEvents {
  /** Runs when the scene shows, and a battle is about to begin. */
  begin(): void;
  /** Runs when a wave, or the next team, enters the field. `WarData.warRound` says which. */
  enter(): void;
  /** Runs when a fighter casts a great skill. */
  greatSkill(skill: Readonly<SkillVo>, caster: FighterVo): void;
}

/** A part of the screen over the fighters. It has methods for the events that it needs. */
export type Overlay = DisplayObject & Partial<BattleEvents>;

/** All overlays from bottom to top. The scene creates each one once and keeps it for all battles. */
export const overlays: readonly (new () => Overlay)[] = [WarPanel, WarTopLayer];
