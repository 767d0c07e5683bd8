/*
 * Lays out the page for joining a guild on 640 by 1136: title, search row, two-column list and two
 * buttons at the bottom.
 */
import { button, image, skin } from '../../engine';
import {
  centred,
  entry,
  goodButton,
  heading,
  listBox,
  mainButton,
  outlined,
  ribbon,
  shade,
} from '../../ui/kit';

/**
 * Two cells of 302, the width in `CountryMainRenderSkin`, and a gap of 8 take 612 of the list
 * box's 624. `btn1` spans 120 to 310 and `btn` 330 to 520, which leaves 120 on both sides.
 */
export const CountryListSkin = skin(640, 1136, {
  dusk: shade(0.34),
  // The marquee runs between the title and the search.
  ribbon: ribbon(2, 300),
  title: heading({ lang: '加入公会', y: 10 }),
  img1: image('ui_json.label', { x: 130, y: 1006, width: 380, height: 36 }),
  time: outlined({ x: 130, y: 1006, width: 380, height: 36, size: 20, ...centred }),
  ...listBox(
    { x: 8, y: 146, width: 624, height: 856 },
    { layout: { type: 'tile', columns: 2, gapX: 8, gapY: 8 } },
  ),
  field: image('ui_json.label', { x: 12, y: 94, width: 388, height: 48 }),
  text: entry({ lang: 1008409, x: 32, y: 94, width: 350, height: 48 }),
  btn2: button('btn_json.search', { x: 412, y: 91, width: 54, height: 54 }),
  btn3: button('btn_json.refresh', { x: 482, y: 91, width: 54, height: 54 }),
  btn: mainButton({ lang: 1008407, x: 330, y: 1048, width: 190, height: 66 }),
  btn1: goodButton({ lang: 1008408, x: 120, y: 1048, width: 190, height: 66 }),
});
