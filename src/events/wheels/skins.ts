import { DrawPageSkin } from '../../activity/draws/skins';
import { group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { mainButton, outlined } from '../../ui/kit';

/** Centre of the wheel on the page. `WHEEL` has the centre in the wheel's own coordinates. */
export const DISC = { x: 320, y: 702 };
export const WHEEL = { x: 200, y: 200, radius: 146 };
/** Where the arrows start, depending on the button that was tapped. */
export const ARROW = { one: { x: 150, y: 930 }, many: { x: 490, y: 930 } };

const { board, lamps, spot, coin, count, btn, coin0, count0, btn0, lb0, ...head } = DrawPageSkin.parts;

/** The price above a draw button. */
const cost = (x: number) => ({
  coin: image('', { x, y: 896, width: 32, height: 32, touchEnabled: false }),
  count: outlined({ x: x + 36, y: 896, width: 160, height: 32, size: 19, valign: 'middle' }),
});
const one = cost(80);
const many = cost(420);

export const WheelPageSkin = skin(640, 1136, {
  ...head,
  board,
  lamps,
  stand: image('261_json.stand', { x: 92, y: 508, width: 456, height: 420, touchEnabled: false }),
  wheel: group(
    { x: DISC.x, y: DISC.y, width: 400, height: 400, pivotX: 200, pivotY: 200, touchThrough: true },
    { disc: image('261_json.wheel0', { width: 400, height: 400, touchEnabled: false }) },
  ),
  spot: figure('', { visible: false }),
  coin: one.coin,
  count: one.count,
  btn: mainButton({ x: 50, y: 934, width: 200, height: 64 }),
  coin0: many.coin,
  count0: many.count,
  btn0: mainButton({ x: 390, y: 934, width: 200, height: 64 }),
  lb0: outlined({ x: 250, y: 950, width: 140, height: 34, size: 19, align: 'center', valign: 'middle' }),
});
