/*
 * Draws a chapter's cell from its table row and the player's level. It handles no taps:
 * `MiJingModule` does, and it checks the level again there.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { MiJingVo } from './MiJingDefinition';
import { MiJingMainRenderSkin } from './skins';

const OPENS = 1007763;

export interface MiJingMainRender extends Parts<typeof MiJingMainRenderSkin> {}

/** A chapter to choose. The last cell has no chapter, and says that more will come. */
export class MiJingMainRender extends ListRenderer<Readonly<MiJingVo>> {
  static override readonly skin = MiJingMainRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw({ stage, stage_name, lord_level }: Readonly<MiJingVo>): void {
    // The required level itself is enough: with a `lord_level` of 50, level 49 is locked and level
    // 50 is not.
    const isLocked = RoleData.instance.level < lord_level;
    this.btn0.visible = !stage_name;
    this.btn.visible = this.plate.visible = !!stage_name;
    // The picture's number is one above the stage, so chapter 2 uses `263_3`.
    if (stage_name) this.btn.source = `263_json.263_${stage + 1}`;
    this.lb.text = stage_name;
    this.pic.visible = this.pic0.visible = isLocked;
    this.lb0.text = isLocked ? lang(OPENS, lord_level) : '';
  }
}
