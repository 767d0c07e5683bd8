/*
 * Lays out the popup with the ranking: column heads, a scrolling list and a single row below it.
 * That row, own, stands outside the scroller, so it stays in place while the list moves.
 */
import { image, list, part, scroller, skin } from '../../engine';
import { centred, popupFrame, still, text, tint } from '../../ui/kit';
import { CrossRankRender } from './CrossRankRender';

const head = (lang: number, x: number, width: number) =>
  text({ lang, x, y: 184, width, height: 28, size: 20, bold: true, color: tint.inkSoft, ...centred });

/**
 * With rows of 100, the height of CrossRankRenderSkin, six fit into the 612 of the scroller: 6 *
 * 100 + 5 * 2 = 610.
 */
export const CrossRankPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 130, width: 600, height: 876 }, { lang: 1005219 }),
  head0: head(1005222, 44, 100),
  head1: head(1005223, 150, 230),
  bar: scroller(
    { x: 44, y: 216, width: 552, height: 612, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 2 } }) },
  ),
  none: image('ui_json.nothing', { x: 200, y: 400, width: 240, height: 180, visible: false, ...still }),
  line: image('ui_json.line', { x: 44, y: 834, width: 552, height: 6 }),
  own: part(CrossRankRender, { x: 44, y: 844 }),
  note: text({ lang: 1005260, x: 44, y: 950, width: 552, height: 32, color: tint.inkSoft, ...centred }),
});
