import { button, image, skin } from '../../engine';
import {
  centred,
  entry,
  goodButton,
  heading,
  hollow,
  listBox,
  mainButton,
  outlined,
  ribbon,
  shade,
} from '../../ui/kit';

export const CountryListSkin = skin(640, 1136, {
  dusk: shade(0.34),
  ribbon: ribbon(18, 300),
  title: heading({ lang: '加入公会', y: 26 }),
  img1: image('ui_json.label', { x: 130, y: 80, width: 380, height: 38 }),
  time: outlined({ x: 130, y: 80, width: 380, height: 38, size: 20, ...centred }),
  ...listBox(
    { x: 8, y: 140, width: 624, height: 736 },
    { layout: { type: 'tile', columns: 2, gapX: 8, gapY: 8 } },
  ),
  field: hollow({ x: 12, y: 890, width: 424, height: 58 }),
  text: entry({ lang: 1008409, x: 30, y: 892, width: 390, height: 54 }),
  btn2: button('btn_json.search', { x: 450, y: 888, width: 62, height: 62 }),
  btn3: button('btn_json.refresh', { x: 562, y: 888, width: 62, height: 62 }),
  btn: mainButton({ lang: 1008407, x: 336, y: 966, width: 190, height: 66 }),
  btn1: goodButton({ lang: 1008408, x: 116, y: 966, width: 190, height: 66 }),
});
