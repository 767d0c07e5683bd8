/*
 * Lays out the trial's three popups: the choice of a difficulty, the revival of a hero and the
 * task list. The code of each popup reaches the parts by the names given here.
 */
import { button, group, image, part, skin } from '../../engine';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  currencyBar,
  goodButton,
  heading,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  shade,
  still,
  text,
  tint,
} from '../../ui/kit';
import { CountryTipRender } from './CountryTipRender';

/**
 * The gates are 196 wide and stand 200 apart, which leaves gaps of 4 pixels. From 22 to 618 they
 * sit in the middle of the 640 wide screen.
 */
const gate = (x: number) => part(CountryTipRender, { x, y: 330 });

export const CountryTipSkin = skin(640, 1136, {
  bg: shade(0.78),
  plate: image('ui_json.plate', { x: 90, y: 150, width: 460, height: 90, ...still }),
  title: heading({ lang: 1009204, y: 168, size: 36 }),
  note: outlined({
    lang: 1009205,
    x: 60,
    y: 256,
    width: 520,
    height: 34,
    size: 22,
    color: tint.cream,
    ...centred,
  }),
  gates: group({ touchThrough: true }, { easy: gate(22), hard: gate(222), worst: gate(422) }),
  btn: mainButton({ lang: 1007767, x: 220, y: 860, width: 200, height: 74 }),
  backBtn: button('btn_json.back', { x: 24, y: 96, width: 60, height: 60 }),
  mainBtn: button('btn_json.home', { x: 556, y: 96, width: 60, height: 60 }),
});

/**
 * The frame is spread first, so that the parts after it lie on top. The halo and both texts are
 * centred on x = 320, like the frame itself.
 */
export const CountryRebornAlertSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 350, width: 520, height: 400 }, { lang: 1008746 }),
  balances: group({ x: 127, y: 274, touchThrough: true }, { balances: currencyBar(0, 0) }),
  halo: image('ui_json.halo', { x: 240, y: 380, width: 160, height: 160, alpha: 0.6, ...still }),
  item: part(BossRWRender, { x: 275, y: 416 }),
  lb: text({ x: 92, y: 530, width: 456, height: 60, size: 24, bold: true, ...centred }),
  num: text({ x: 92, y: 594, width: 456, height: 30, size: 20, color: tint.inkSoft, ...centred }),
  cancelBtn: plainButton({ lang: 1000003, x: 130, y: 656 }),
  sureBtn: goodButton({ lang: 1009201, x: 350, y: 656 }),
});

/**
 * The list ends at 226 + 754 = 980, which is 26 pixels above the frame's lower edge at 1006.
 */
export const CountryTaskPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 4, y: 130, width: 632, height: 876 }, { lang: 1009202 }),
  lb: text({
    lang: 1009203,
    x: 50,
    y: 186,
    width: 540,
    height: 32,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  ...listBox({ x: 20, y: 226, width: 600, height: 754 }, { x: 0, scaleX: 0.97, scaleY: 0.97 }),
});
