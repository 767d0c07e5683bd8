/*
 * Describes the seat table as a tree: a scrolling list of cards, a chat layer, a waiting notice
 * and a group of facts with page buttons. The waiting notice starts hidden and takes no touches
 * itself. The waiting and facts groups have no position of their own, so their children use the
 * coordinates of the whole skin, while children of chat count from 100, 896.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { centred, outlined, still, tint } from '../../ui/kit';

/**
 * Three columns with two gaps of 5 leave (604 - 10) / 3 = 198 for a card.
 */
export const SeatTableSkin = skin(640, 1136, {
  bar: scroller(
    { x: 18, y: 196, width: 604, height: 716, canH: false },
    { list: list({ layout: { type: 'tile', columns: 3, gapX: 5, gapY: 6 } }) },
  ),
  // Between the last row of cards and the buttons.
  chat: group({ x: 100, y: 896, touchThrough: true }, {}),
  waiting: group(
    { visible: false, touchEnabled: false },
    {
      plate: image('ui_json.plate', { x: 70, y: 470, width: 500, height: 110, ...still }),
      soon: outlined({
        lang: '席位争夺即将开启',
        x: 90,
        y: 478,
        width: 460,
        height: 54,
        size: 34,
        ...centred,
      }),
      beginLb: outlined({ x: 90, y: 530, width: 460, height: 36, size: 26, color: tint.gain, ...centred }),
    },
  ),
  facts: group(
    { touchThrough: true },
    {
      openLb: outlined({ x: 30, y: 122, width: 280, height: 28, size: 20, valign: 'middle' }),
      ownLb: outlined({
        x: 30,
        y: 152,
        width: 280,
        height: 28,
        size: 20,
        color: tint.gold,
        valign: 'middle',
      }),
      endLb: outlined({ x: 300, y: 122, width: 220, height: 28, size: 18, align: 'right', valign: 'middle' }),
      restLb: outlined({
        ...{
          x: 300,
          y: 152,
          width: 220,
          height: 28,
          size: 18,
          color: tint.lack,
          align: 'right',
          valign: 'middle',
        },
      }),
      leftBtn: button('btn_json.left', { x: 400, y: 944, width: 48, height: 48 }),
      pageLb: outlined({ x: 452, y: 944, width: 92, height: 48, size: 22, ...centred }),
      rightBtn: button('btn_json.right', { x: 548, y: 944, width: 48, height: 48 }),
    },
  ),
});
