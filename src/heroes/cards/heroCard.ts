import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import type { HeroCard } from './parts';

const MOST_STARS = 6;
/** The frame of fallen heroes, and of those that the player does not own yet. */
const GREY = 5;

/** The picture of a hero's name, for cards and headings. All skins of a hero share it. */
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

/** The players' name for a quality, such as SSR. */
export const grade = (quality: number): string => ['', 'R', 'SR', 'SSR', 'UR'][quality] ?? '';
