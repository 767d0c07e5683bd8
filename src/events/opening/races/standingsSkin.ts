/*
 * Lays out a race's standings, with the player's own row at 471, below the scroller, so that it
 * stays in view while the list moves.
 */
import { image, list, part, scroller, skin } from '../../../engine';
import { nothing, still } from '../../../ui/kit';
import { KaifuHd2Render1 } from './KaifuHd2Render1';

export const RaceStandingsSkin = skin(640, 570, {
  bar: scroller(
    { x: 18, width: 604, height: 458, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
  none: nothing(190),
  line: image('ui_json.line', { x: 18, y: 461, width: 604, height: 6, ...still }),
  own: part(KaifuHd2Render1, { x: 18, y: 471 }),
});
