/*
 * Lays out the lumbering game on a field of 640 by 1136: the tree with its stump, the score, a
 * combo counter with a bar, and an axe at the lower left and right. The scene group takes no
 * touches itself and lets them through. `man` and `aura` get no x here, so the code that uses this
 * skin has to place them.
 */
import { group, image, part, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../../ui/kit';
import { clearing, landFrame, scoreParts, startSign, thumb } from '../fieldSkin';
import { Trunk } from './Trunk';

/** Where the trunk stands; `REACH`: how far from it the lumberjack stands. */
export const FOOT = { x: 320, y: 950 };
/**
 * With the trunk at x 320, that is x 192 on the left and 448 on the right.
 */
export const REACH = 128;

/**
 * The gold bar lies 3 inside its frame on each side: 190 - 6 = 184 wide and 22 - 6 = 16 high.
 * `cNum` has its pivot in its middle, so its x and y mark the centre and it can be scaled without
 * shifting.
 */
export const ShiChangGame1Skin = skin(640, 1136, {
  ...landFrame(clearing, {
    scene: group(
      { width: 640, height: 1136, touchEnabled: false, touchChildren: false, touchThrough: true },
      {
        stump: image('273g1_json.stump', { x: 205, y: 930, width: 230, height: 90 }),
        trunk: part(Trunk, { x: FOOT.x, y: FOOT.y }),
        aura: image('ui_json.halo', { width: 300, height: 300, pivotX: 150, pivotY: 150, visible: false }),
        man: figure('famu1', { y: FOOT.y - 20, scale: 0.88 }),
      },
    ),
  }),
  ...scoreParts,
  comboGrp: group(
    { x: 14, y: 156, width: 190, height: 92, ...still },
    {
      comboLb: outlined({ text: '连击', y: 4, width: 84, height: 48, size: 26, ...centred }),
      cNum: outlined({
        ...{ x: 128, y: 28, width: 90, height: 60, pivotX: 45, pivotY: 30, size: 44, color: tint.gold },
        ...centred,
      }),
      cBg0: image('ui_json.barBg', { y: 58, width: 190, height: 22 }),
      cBg1: image('ui_json.barGold', { x: 3, y: 61, width: 184, height: 16 }),
    },
  ),
  invGrp: group(
    { x: 436, y: 84, width: 190, height: 64, ...still },
    {
      invBg: image('273g1_json.scoreBoard', { width: 190, height: 64 }),
      invLb: outlined({ text: '无敌', x: 12, width: 96, height: 62, size: 30, color: tint.gold, ...centred }),
      num3: outlined({ x: 108, width: 72, height: 62, size: 36, ...centred }),
    },
  ),
  num2: startSign,
  cut0: thumb('273g1_json.axeLeft', 26, 992, 132),
  cut1: thumb('273g1_json.axeRight', 482, 992, 132),
});
