import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { DisplayObject, Label } from '../../engine';
import type { Thing } from './things';

/** The small signs on an icon that tell what kind of thing it is. A cell has only those for which it has room. */
export interface Marks {
  fragment: DisplayObject;
  stage: Label;
  stagePlate: DisplayObject;
  set: DisplayObject;
  gemLevel?: Label;
  jade?: DisplayObject;
  jadeHero?: Label;
  /** The stars of a jade, with their picture. */
  stars?: Label;
  star?: DisplayObject;
}

/** Shows the marks of a thing and hides all others; without a thing it hides all. */
export function showMarks(marks: Marks, thing: Thing | undefined): void {
  const { stage, stagePlate, gemLevel, jade, jadeHero, star, stars } = marks;
  marks.fragment.visible = thing instanceof DebrisVo;
  const equip = thing?.kind === 'equip' ? thing : undefined;
  stage.visible = stagePlate.visible = !!equip;
  stage.text = equip?.stage;
  marks.set.visible = !!equip && equip.suit_id > 0;
  if (gemLevel) {
    gemLevel.visible = thing?.kind === 'gem';
    if (thing?.kind === 'gem') gemLevel.text = `Lv.${thing.level}`;
  }
  if (star && stars) {
    const count = thing?.kind === 'jade' ? (thing.starLv ?? 0) : 0;
    star.visible = stars.visible = count > 0;
    stars.text = count;
  }
  if (!jade || !jadeHero) return;
  const heroId = thing?.kind === 'jade' ? thing.jadeVo.hero_id : 0;
  jade.visible = heroId !== 0;
  if (heroId) jadeHero.text = UnitDefinition.instance.list[heroId]?.name;
}
