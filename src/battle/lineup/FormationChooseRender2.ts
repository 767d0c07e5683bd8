import { RoleAllRender2 } from '../../heroes/cards/RoleAllRender';
import type { HeroVo } from '../../heroes/HeroVo';
import { FormationData } from '../FormationData';

/** A hero in the chooser of a battle where wounds last. */
export class FormationChooseRender2 extends RoleAllRender2 {
  protected override healthOf(hero: HeroVo) {
    return FormationData.instance.rules.health?.(hero) ?? ([1, 1] as const);
  }

  protected override isInTeam({ id }: HeroVo): boolean {
    return FormationData.instance.isInTeam(id);
  }
}
