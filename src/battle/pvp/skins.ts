import { button, group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { beyond, outlined, redDot, still, tint } from '../../ui/kit';

/** The clips cover the whole screen and are drawn around its middle, so all buildings have the same position. */
const middle = { x: 320, y: 568, touchEnabled: true };

/** The text below a building, with a red dot beside the roof. */
const note = (x: number, y: number) =>
  outlined({
    x: x - 130,
    y,
    width: 260,
    height: 30,
    size: 19,
    color: tint.cream,
    align: 'center',
    valign: 'middle',
  });

export const pvpZhdouPanelSkin = skin(640, 1136, {
  beyond: beyond('pvpZhdou_jpg'),
  ground: image('pvpZhdou_jpg', { width: 640, height: 1136, ...still }),
  arenaBtn: figure('paiweisai', middle),
  crossBtn: figure('kuafuzhan', middle),
  fristBtn: figure('dianfengsai', middle),
  group: group(
    { touchEnabled: false, touchChildren: false, visible: false },
    {
      arenaLb: note(200, 480),
      crossLb: note(440, 772),
      fristLb: note(190, 1034),
      arenaPic: redDot(276, 440),
      crossPic: redDot(516, 730),
    },
  ),
  backBtn: button('btn_json.back', { x: 548, y: 1036, width: 78, height: 78 }),
});
