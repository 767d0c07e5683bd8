import { cityRow, isDefended, isLord, isVillage, type Post } from './YtTianxiaData';

const badge = (picture: number) => `215_json.215_${picture}`;
/** The flag of a post that nobody can take from the player now. */
export const HELD = badge(26);
const [OPEN, LORD_OPEN, LORD] = [badge(28), badge(29), badge(30)];

/**
 * The flag of the player's own post. It shows whether the player is the lord or an officer, and whether the post is
 * defended.
 */
export function badgeOf(post: Post | undefined): string {
  if (!post) return '';
  if (isVillage(cityRow(post.row.city_id))) return HELD;
  if (isLord(post)) return isDefended(post) ? LORD : LORD_OPEN;
  return isDefended(post) ? HELD : OPEN;
}
