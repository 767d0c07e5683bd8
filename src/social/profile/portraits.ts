import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { RoleData } from '../../heroes/RoleData';

/** The player's own figure, in place of a hero's id. */
const LORD = 0;
const LADY = 1;

/** A face that the player can wear. */
export interface Portrait {
  /** The hero, or `LORD`. */
  heroId: number;
  pictureId: number;
  name: string;
  quality: number;
  owned: boolean;
}

/** The portrait that a hero brings: the skin that he wears. A lady's own figure is among the skins as well. */
export function pictureOf(heroId: number): number {
  if (heroId <= LORD && RoleData.instance.roleid !== LADY) return 0;
  const worn = heroId > LORD ? RoleData.instance.getHeroByHeroId(heroId)?.model : undefined;
  return worn || (HeroPfDefinition.instance.getVo1(Math.max(LORD, heroId))?.id ?? 0);
}

/** All there are: the worn one first, then the lord's own, those of his heroes, and the others, the best first. */
export function portraits(lordName: string): Portrait[] {
  const heroes = UnitDefinition.instance.getHeroList().map(
    ({ heroId, name, quality }): Portrait => ({
      heroId,
      pictureId: pictureOf(heroId),
      name,
      quality,
      owned: RoleData.instance.getHeroByHeroId(heroId) !== null,
    }),
  );
  const lord = { heroId: LORD, pictureId: pictureOf(LORD), name: lordName, quality: 2, owned: true };
  const worn = ({ pictureId }: Portrait) => pictureId === RoleData.instance.pictureId;
  const place = (one: Portrait) => (worn(one) ? 0 : one.heroId === LORD ? 1 : one.owned ? 2 : 3);
  return [lord, ...heroes].sort(
    (a, b) => place(a) - place(b) || b.quality - a.quality || a.pictureId - b.pictureId,
  );
}
