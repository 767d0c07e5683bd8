import { cityRow, isDefended, isLord, isVillage, type Post } from './YtTianxiaData';

const [HELD, OPEN, LORD_OPEN, LORD] = [26, 28, 29, 30];

/** The flag over a post of the player's own: of its lord or of an officer, and whether he defends it. */
export function badgeOf(post: Post | undefined): string {
  if (!post) return '';
  const isSafe = isDefended(post) || isVillage(cityRow(post.row.city_id));
  const isHigh = isLord(post) && !isVillage(cityRow(post.row.city_id));
  if (isHigh) return `215_json.215_${isSafe ? LORD : LORD_OPEN}`;
  return `215_json.215_${isSafe ? HELD : OPEN}`;
}
