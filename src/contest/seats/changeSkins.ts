/*
 * Lays out the popup for a changed seat: the old rank, a sign and the new rank in one row on a
 * band, with a note below.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, shade, still, tint } from '../../ui/kit';

/**
 * Both ranks share this box. At x 70 and 370 with width 200, they leave 70 free on either side of
 * the 640 wide screen.
 */
const place = (x: number, color: number) => ({
  x,
  y: 488,
  width: 200,
  height: 50,
  size: 34,
  color,
  ...centred,
});

export const CrossAllChangePanelSkin = skin(640, 1136, {
  bg: shade(0.84),
  eft: figure('paiweitisheng', { x: 320, y: 536 }),
  band: image('ui_json.plate', { y: 470, width: 640, height: 180, ...still }),
  last: outlined(place(70, tint.cream)),
  img: image('ui_json.becomes', { x: 294, y: 486, width: 52, height: 50, ...still }),
  now: outlined(place(370, tint.gain)),
  note: outlined({
    lang: 1007427,
    x: 60,
    y: 576,
    width: 520,
    height: 30,
    size: 22,
    color: tint.gold,
    ...centred,
  }),
  title: outlined({ lang: 1002027, x: 60, y: 700, width: 520, height: 30, size: 20, ...centred }),
});
