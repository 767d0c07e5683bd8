/*
 * Places the parts of two popups of 640 by 1136, which share one frame. Each has a vertical list
 * in a scroller, and the player's own row is a separate part outside it, so it does not scroll
 * away with the list.
 */
import { group, image, list, part, scroller, skin } from '../../engine';
import { centred, popupFrame, still, text, tint } from '../kit';
import { BandRow } from './BandRow';
import { RankRow } from './RankRow';

const frame = { x: 20, y: 130, width: 600, height: 876 };

/** Position of the list of places. */
export const LIST = { x: 44, y: 214, width: 552, height: 660 };

/**
 * `RankingPopup.show` moves the headings and the list down by 34 when there is a rule, since the
 * rule takes this same y.
 */
const head = (x: number, width: number) =>
  text({ x, y: 180, width, height: 30, size: 20, bold: true, color: tint.inkSoft, ...centred });

export const RankingPopupSkin = skin(640, 1136, {
  ...popupFrame(frame),
  rule: text({ x: 44, y: 180, width: 552, height: 28, size: 19, color: tint.inkSoft, ...centred }),
  head0: head(44, 104),
  head1: head(148, 250),
  head2: head(406, 180),
  bar: scroller({ ...LIST, canH: false }, { list: list({ layout: { type: 'vertical', gap: 2 } }) }),
  line: image('ui_json.line', { x: 44, y: 880, width: 552, height: 6 }),
  own: part(RankRow, { x: 44, y: 892 }),
});

/**
 * `nothing` covers exactly the scroller of `own`: 44 + 106 = 150, and 436 wide, so the place at
 * the left stays clear.
 */
export const BandPopupSkin = skin(640, 1136, {
  ...popupFrame(frame),
  note: text({ x: 54, y: 182, width: 532, height: 58, size: 20, color: tint.inkSoft, ...centred }),
  bar: scroller(
    { x: 44, y: 246, width: 552, height: 736, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 2 } }) },
  ),
  mine: group(
    { touchThrough: true },
    {
      line: image('ui_json.line', { x: 44, y: 822, width: 552, height: 6 }),
      ownLb: text({ lang: 1002340, x: 50, y: 838, width: 540, size: 22, bold: true }),
      own: part(BandRow, { x: 44, y: 876 }),
      nothing: text({
        lang: 1002341,
        x: 150,
        y: 876,
        width: 436,
        height: 92,
        color: tint.inkSoft,
        ...centred,
        ...still,
      }),
    },
  ),
});
