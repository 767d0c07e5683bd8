import { cityRow, isDefended, isLord, isVillage, type Post } from './YtTianxiaData';

const badge = (picture: number) => `215_json.215_${picture}`;
/** The flag over what nobody can take from the player just now. */
export const HELD = badge(26);
const [OPEN, LORD_OPEN, LORD] = [badge(28), badge(29), badge(30)];

/** The flag over a post of the player's own: of its lord or of an officer, and whether he defends it. */
export function badgeOf(post: Post | undefined): string {
  if (!post) return '';
  if (isVillage(cityRow(post.row.city_id))) return HELD;
  if (isLord(post)) return isDefended(post) ? LORD : LORD_OPEN;
  return isDefended(post) ? HELD : OPEN;
}
