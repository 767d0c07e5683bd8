import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { RoleData } from '../../heroes/RoleData';

/** Stands for the player's own figure, where other portraits have a hero's id. */
const LORD = 0;
const LADY = 1;

/** A portrait that the player can choose. */
export interface Portrait {
  /** The hero's id, or `LORD`. */
  heroId: number;
  pictureId: number;
  name: string;
  quality: number;
  owned: boolean;
}

/**
 * The picture in a portrait, as the id of a skin. For a hero it is the skin that the hero wears. The player's own
 * figure has a skin if it is the lady, and 0 if it is the lord.
 */
export function pictureOf(heroId: number): number {
  if (heroId <= LORD && RoleData.instance.roleid !== LADY) return 0;
  const worn = heroId > LORD ? RoleData.instance.getHeroByHeroId(heroId)?.model : undefined;
  return worn || (HeroPfDefinition.instance.getVo1(Math.max(LORD, heroId))?.id ?? 0);
}

/**
 * All portraits, in this order: the chosen one, the player's own figure, owned heroes, other heroes. Better heroes
 * come first.
 */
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
