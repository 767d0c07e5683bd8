/*
 * Lays out the town screen: the land lies in a scroller, while the money bar, the caravan count
 * and four buttons stay fixed above it. The skin places no buildings; `town` starts empty.
 */
import { button, group, image, scroller, skin } from '../../engine';
import { currencyBar, outlined, redDot, sign, still, tint } from '../../ui/kit';
import { marketMoney } from '../MarketPopup';
import { TOWN } from './places';

/**
 * 1560 points of town with 212 more above and below make a height of 1984.
 */
const LAND = { width: TOWN.width, height: TOWN.height + 2 * TOWN.beyond };

const leads = (name: string, lang: number, x: number) =>
  sign(`273_json.${name}`, { lang, x, y: 1036 }, { note: redDot(54, -4) });

/**
 * The scroller starts 212 points above the screen and `town` lies 212 points down the land. So
 * with nothing scrolled, a building at y 500 stands at y 500 of the screen.
 */
export const ShiChangModuleSkin = skin(640, 1136, {
  bar: scroller(
    { y: -TOWN.beyond, width: 640, height: 1136 + 2 * TOWN.beyond, bounce: false },
    {
      group: group(
        { ...LAND, touchThrough: true },
        {
          ground: image('273_town_jpg', { ...LAND, ...still }),
          town: group({ y: TOWN.beyond, touchThrough: true }, {}),
        },
      ),
    },
  ),
  money: currencyBar(284, 9, 354, marketMoney),
  caravans: group(
    { x: 10, y: 78, width: 250, height: 44, touchThrough: true, visible: false },
    {
      plate: image('ui_json.label', { width: 228, height: 40, ...still }),
      num0: outlined({
        x: 14,
        width: 176,
        height: 40,
        size: 19,
        color: tint.gold,
        valign: 'middle',
        ...still,
      }),
      addMore: button('btn_json.plus', { x: 192, y: -1, width: 42, height: 42 }),
    },
  ),
  ruleBtn: leads('rules', 1008902, 14),
  recordBtn: leads('records', 1008901, 104),
  btn: leads('chat', 1008925, 462),
  taskTshi: leads('tasks', 1008924, 552),
});
