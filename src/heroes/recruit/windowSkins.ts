/*
 * Lays out the recruiting window: two pages in one place, arrows at the sides to change between
 * them, and small buttons near the edges.
 */
import { group, image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { beneath, goodButton, plainButton, redDot, sign } from '../../ui/kit';
import { PoolPage } from './PoolPage';
import { TavernPage } from './TavernPage';

/**
 * The exchange button ends at 520 + 104 = 624, so it keeps the same 16 from the edge as the note
 * button on the left.
 */
const small = { width: 104, height: 46, labelStyle: { size: 20 } };

/**
 * The arrows mirror each other: 34 from the left edge, and 564 + 42 = 606, which is 34 from the
 * right. In the event group, the glow at (45, 39) is the middle of btn7, 6 + 78 / 2 and 78 / 2.
 */
export const RecruitModelSkin = skin(640, 1136, {
  floor: beneath('218_bg3_jpg'),
  bg1: image('218_bg3_jpg', { width: 640, height: 1136 }),
  tavern: part(TavernPage),
  pool: part(PoolPage),
  note: plainButton({ lang: 1002956, x: 16, y: 92, ...small }),
  exchangeBtn: goodButton({ lang: 1002924, x: 520, y: 92, ...small }),
  // The arrow's area is large, so that a thumb hits it easily.
  leftBtn: group(
    { x: 0, y: 310, width: 76, height: 140, touchChildren: false },
    { leftArrow: figure('youfanye', { x: 34, y: 70, mirrored: true }) },
  ),
  rightBtn: group(
    { x: 564, y: 310, width: 76, height: 140, touchChildren: false },
    { rightArrow: figure('youfanye', { x: 42, y: 70 }) },
  ),
  rightEft: figure('gengduotishi', { x: 592, y: 422, scale: 0.5 }),
  pic0: redDot(40, 344),
  pic1: redDot(590, 344),
  // The event button lies at the bottom, because the page needs all the room above.
  event: group(
    { x: 538, y: 1030, width: 90, height: 104 },
    {
      glow: figure('equipLvGuang', { x: 45, y: 39, scale: 0.3 }),
      btn7: sign('218_json.218_event', { lang: 1008804, x: 6, width: 78, height: 78, labelStyle: { y: 58 } }),
      pic2: redDot(66, -2),
    },
  ),
  starGrp: group({ x: 320, y: 1072, height: 26 }, {}),
});
