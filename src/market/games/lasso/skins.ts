/*
 * Lays out the lasso screen and holds the coordinates that the picture and the game's logic share.
 * ShiChangGame2P1 reaches the parts by their keys here, and aims throws, hauls and dust with TRACK
 * and HAND. The field and air groups fill the screen from its corner, so both points hold inside
 * them unchanged, while the rope sits at HAND and takes places less that point.
 */
import { group, image, part, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../../ui/kit';
import { landFrame, pasture, scoreParts, startSign, thumb } from '../fieldSkin';
import { Rope } from './Rope';
import { TierMark } from './TierMark';

/** The animals run at this y, and the loop comes down around this x. */
export const TRACK = { x: 320, y: 600 };
/**
 * HAND does not follow from this: it lies 68 to the right and 54 higher, so move both together.
 */
const MAN = { x: 300, y: 880 };
/** The man's hand with the rope. */
export const HAND = { x: 368, y: 826 };

const icon = (item: string, y: number) =>
  image(`${item}_png`, { x: 540, y, width: 44, height: 44, ...still });
const count = (y: number) =>
  outlined({ x: 584, y, width: 54, height: 44, size: 24, valign: 'middle', ...still });

const BAR = { x: 132, width: 376 };
/**
 * Spaces the marks evenly by index, whatever catches they need: place 4 gives 132 + 376 - 40 =
 * 468, which centres the 80 wide mark on the bar's right end.
 */
const tier = (place: number) => part(TierMark, { x: BAR.x + (BAR.width * (place + 1)) / 5 - 40, y: 199 });

export const ShiChangGame2Skin = skin(640, 1136, {
  ...landFrame(pasture, {
    mark: image('273g1_json.ring', {
      ...{ x: TRACK.x, y: TRACK.y + 4, width: 190, height: 70, pivotX: 95, pivotY: 35, ...still },
    }),
    field: group({ width: 640, height: 1136, touchChildren: false, touchThrough: true, ...still }, {}),
    man: figure('taosheng01', { x: MAN.x, y: MAN.y }),
    rope: part(Rope, { x: HAND.x, y: HAND.y }),
    air: group({ width: 640, height: 1136, touchChildren: false, touchThrough: true, ...still }, {}),
  }),
  ...scoreParts,
  icon1: icon('js_niu0', 84),
  icon2: icon('js_yang0', 132),
  icon3: icon('js_ma0', 180),
  myNum1: count(84),
  myNum2: count(132),
  myNum3: count(180),
  comboLb: outlined({ text: '连中', x: 18, y: 190, width: 62, height: 40, size: 24, ...centred, ...still }),
  curLv: outlined({
    ...{ x: 104, y: 210, width: 70, height: 50, pivotX: 35, pivotY: 25, size: 36, color: tint.gold },
    ...{ ...centred, ...still },
  }),
  cBg0: image('ui_json.barBg', { x: BAR.x, y: 208, width: BAR.width, height: 22, ...still }),
  cBg1: image('ui_json.barGold', { x: BAR.x + 3, y: 211, width: BAR.width - 6, height: 16, ...still }),
  tier0: tier(0),
  tier1: tier(1),
  tier2: tier(2),
  tier3: tier(3),
  tier4: tier(4),
  num2: startSign,
  cut0: thumb('273g1_json.lasso', 250, 974, 140),
});
/**
 * Width of the full gold bar, 370, which leaves 3 free at either end.
 */
export const BAR_WIDTH = BAR.width - 6;
