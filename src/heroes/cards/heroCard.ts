import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import type { HeroCard } from './parts';

const MOST_STARS = 6;
/** The frame of heroes that are not there: fallen ones, and those that the player has yet to win. */
const GREY = 5;

/** A hero's name as it is written on cards and headings; the same in all his skins. */
export function nameArt({ heroId }: Pick<UnitVo, 'heroId'>): string {
  const pic = HeroPfDefinition.instance.getVo1(heroId)?.pic;
  return pic ? `rolewz_json.${pic}` : '';
}

export const typeArt = ({ act_type, job }: Pick<UnitVo, 'act_type' | 'job'>): string =>
  `ui_json.ui_ty${act_type}${job}`;

/** Fills the parts of `heroCardParts`. */
export function drawHeroCard(card: HeroCard, hero: UnitVo & { star?: number }, grey = false): void {
  const frame = grey ? GREY : hero.quality;
  card.bg0.source = `266bg${frame}_png`;
  card.bg1.source = `${hero.pic}_${grey ? 8 : 4}_png`;
  card.bg2.source = `266bg${frame}_2_png`;
  card.country.source = `266_json.266_${22 + hero.country}`;
  card.lv.text = hero.level;
  card.stars.count = Math.min(hero.star ?? 0, MOST_STARS);
  card.typePic.source = typeArt(hero);
  card.nameLb.source = nameArt(hero);
}

/** What players call the qualities of heroes. */
export const grade = (quality: number): string => ['', 'R', 'SR', 'SSR', 'UR'][quality] ?? '';
