import { group, image, label, skin, toggle } from '../../engine';
import {
  closeButton,
  currencyBar,
  heading,
  mainButton,
  panelBox,
  plainButton,
  ribbon,
  shade,
  text,
  tint,
} from '../kit';

const frame = {
  bg1: shade(),
  box: panelBox(60, 360, 520, 360),
  silk: ribbon(340),
  tetle: heading({ y: 348 }),
  cancelBtn1: closeButton(540, 344),
};
const message = (options: Parameters<typeof text>[0]) =>
  text({ x: 100, width: 440, size: 24, align: 'center', lineSpacing: 8, ...options });
const balances = (y: number) => group({ x: 127, y, touchThrough: true }, { balances: currencyBar(0, 0) });
const ok = mainButton({ x: 350, y: 630 });
const cancel = plainButton({ x: 130, y: 630 });

export const AlertSkin = skin(640, 1136, {
  ...frame,
  txt: message({ y: 447, height: 130, valign: 'middle' }),
  choiceGroup: group(
    { touchThrough: true },
    {
      btn: toggle('btn_json.tick', { x: 190, y: 576, width: 36, height: 36, selected: 'btn_json.tickOn' }),
      img2: image('ui_json.line', { x: 232, y: 606, width: 220, height: 4 }),
      lb2: text({ x: 236, y: 580, width: 260, size: 20, color: tint.inkSoft, touchEnabled: false }),
    },
  ),
  tip: toggle('btn_json.tick', {
    x: 190,
    y: 580,
    width: 36,
    height: 36,
    selected: 'btn_json.tickOn',
    labelStyle: { x: 44, width: 240, align: 'left', size: 20, color: tint.inkSoft },
  }),
  cancelBtn: cancel,
  sureBtn: ok,
  goldGroup: balances(284),
});

export const Alert1Skin = skin(640, 1136, {
  ...frame,
  txt: message({ y: 463 }),
  slot: image('ui_json.slot', { x: 226, y: 540, width: 72, height: 72 }),
  img: image('', { x: 232, y: 546, width: 60, height: 60 }),
  num: text({ x: 310, y: 564, width: 160, size: 24, bold: true }),
  cancelBtn: cancel,
  sureBtn: ok,
  goldGroup: balances(284),
});

export const Alert2Skin = skin(640, 1136, {
  bg: shade(),
  body: group(
    { touchThrough: true },
    {
      box: panelBox(60, 360, 520, 360),
      silk: ribbon(340),
      tetle: heading({ y: 348 }),
      cancelBtn: closeButton(540, 344),
      txt: message({ y: 447, height: 130, valign: 'middle' }),
      cancelBtn0: cancel,
      sureBtn: ok,
    },
  ),
});

export const Alert3Skin = skin(640, 1136, {
  ...frame,
  txt: message({ y: 440, height: 90, valign: 'middle' }),
  img: image('gold_png', { x: 250, y: 548, width: 48, height: 48 }),
  num: text({ x: 306, y: 558, width: 120, size: 26, bold: true }),
  cancelBtn0: cancel,
  lb: label({ x: 130, y: 692, width: 160, size: 16, align: 'center', color: tint.inkSoft }),
  sureBtn: ok,
  cancelBtn: closeButton(540, 344),
  goldGroup: balances(284),
});

export const GoldAlertPanelSkin = skin(640, 1136, {
  img: shade(),
  box: panelBox(60, 380, 520, 330),
  btn: closeButton(540, 364),
  lb1: message({ y: 450, height: 80, valign: 'middle' }),
  lb2: message({ y: 540, size: 20, color: tint.inkSoft }),
  btn2: plainButton({ x: 130, y: 620 }),
  btn1: mainButton({ x: 350, y: 620 }),
});

export const AlertNotePanelSkin = skin(640, 1136, {
  bg: shade(),
  box: panelBox(60, 320, 520, 460),
  silk: ribbon(300),
  title: heading({ y: 308 }),
  note: text({ x: 96, y: 388, width: 448, lineSpacing: 8 }),
});
