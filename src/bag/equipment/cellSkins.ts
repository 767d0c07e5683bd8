import { image, type Parts, skin } from '../../engine';
import { centred, outlined, redDot, tint } from '../../ui/kit';

const SIDE = 90;
const hidden = { visible: false, touchEnabled: false };

/** The parts of a worn piece or gem: quality, icon, stage and level. */
const piece = {
  bg: image('ui_json.ui_51', { width: SIDE, height: SIDE }),
  pic: image('', { width: SIDE, height: SIDE }),
  pic1: image('ui_json.ui_567', { width: SIDE, height: SIDE, ...hidden }),
  plate: image('ui_json.label', { x: 5, y: 5, width: 26, height: 22, ...hidden }),
  lb: outlined({ x: 5, y: 5, width: 26, height: 22, size: 15, ...centred, ...hidden }),
  lv: outlined({ x: 4, y: 62, width: 80, height: 24, size: 18, align: 'right', valign: 'middle' }),
};

const PieceSkin = skin(SIDE, SIDE, piece);
export interface PieceParts extends Parts<typeof PieceSkin> {}

/** One of a hero's places, with the name and power of what is worn there. */
export const EquipBtnRenderSkin = skin(SIDE, 138, {
  ...piece,
  addPic: image('203_json.203_5', { width: SIDE, height: SIDE }),
  addSign: image('btn_json.plus', { x: 58, y: 58, width: 34, height: 34, ...hidden }),
  img: image('ui_json.select', { x: -6, y: -6, width: 102, height: 102, ...hidden }),
  nameLb: outlined({ x: -40, y: 92, width: 170, height: 22, size: 18, ...centred, ...hidden }),
  zdl: outlined({
    x: -40,
    y: 114,
    width: 170,
    height: 20,
    size: 17,
    color: tint.gold,
    ...centred,
    ...hidden,
  }),
  note: redDot(74, -8),
});

/** The chosen piece or gem, whose values stand beside it. */
export const EquipBtnRender1Skin = skin(SIDE, SIDE, {
  ...piece,
  EquipIntro: image('btn_json.search', { x: 60, y: -6, width: 36, height: 36, touchEnabled: true }),
});
