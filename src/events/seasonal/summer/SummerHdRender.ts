import { UnitDefinition } from '../../../core/tables/UnitDefinition';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { type Crossing, LANES, laneOf } from './SummerHdData';
import { SummerKind } from './SummerHdDefinition';
import { HEALTH, LANE, SummerHdRenderSkin } from './skins';

/** Distance across the beach, from outside one edge of the screen to outside the other. */
const WAY = 700;
const [LEFT, RIGHT] = [-100, 600];
/** Clips for boxes without a model in the table. */
const BOXES: Partial<Record<number, string>> = {
  [SummerKind.box]: 'bboxmc1',
  [SummerKind.lockedBox]: 'bboxmc3',
};

export interface SummerHdRender extends Parts<typeof SummerHdRenderSkin> {}

/** A monster that runs across the beach, or a box on it. */
export class SummerHdRender extends ListRenderer<Crossing> {
  static override readonly skin = SummerHdRenderSkin;

  private get isFromRight(): boolean {
    return (this.vo?.location ?? 0) > LANES;
  }

  protected override draw(crossing: Crossing): void {
    const { isBox, type, monster_level, monster_model, hp = 0, maxHp = 0 } = crossing;
    this.bg.visible = this.lb.visible = !isBox;
    this.hp.visible = !isBox && hp > 0;
    this.hp.width = HEALTH * Math.min(1, hp / (maxHp || 1));
    this.lb.text = `Lv:${monster_level}`;
    this.mc.show(UnitDefinition.instance.getMonsterModel(monster_model)?.pic ?? BOXES[type]);
    this.mc.mirrored = this.isFromRight;
    this.mc.repeat(isBox ? 'daiji' : 'paobu');
  }

  /** Moves to the position at this time of the server's clock. */
  moveTo(now: number): void {
    if (!this.vo) return;
    const { endTime, run_time } = this.vo;
    const way = WAY * Math.max(0, Math.min(1, 1 - (endTime - now) / (1000 * run_time)));
    this.x = this.isFromRight ? RIGHT - way : LEFT + way;
    this.y = LANE * laneOf(this.vo);
  }
}
