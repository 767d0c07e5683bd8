/*
 * Builds the layouts of the icon and portrait cells from shared pieces. Small functions make parts
 * that can be shifted sideways or adjusted, and constants hold those that stay in place. Each skin
 * spreads the pieces into one object, whose keys become the part names that the cell classes use
 * and whose order decides what lies on top. Marks start hidden and appear when a cell's drawing
 * code shows them.
 */
import { group, image, type LabelOptions, skin } from '../../engine';
import { centred, outlined, redDot, text, tint } from '../kit';

/** Size of an icon and of its frame. A glow is put between these two and the marks. */
const SIDE = 90;
/**
 * Marks also ignore touches, so a tap on one reaches what lies below it.
 */
const hidden = { visible: false, touchEnabled: false };
/**
 * Has to come first in a skin: `showHeroEffect` inserts its clip at child index 2, counting on
 * exactly these two parts below it.
 */
const icon = (x = 0) => ({
  bg: image('ui_json.ui_51', { x, width: SIDE, height: SIDE }),
  pic: image('', { x, width: SIDE, height: SIDE }),
});

/** The corner plate with the stage of a piece of equipment. */
const stage = { x: 5, y: 5, width: 26, height: 22 };
/**
 * `x` comes after the spread so that it replaces the one of `stage`: a shift of 20 puts the plate
 * at 25.
 */
const plate = (x = 0) => image('ui_json.label', { ...stage, x: stage.x + x, ...hidden });
const stageText = (x = 0) => outlined({ ...stage, x: stage.x + x, size: 15, ...centred, ...hidden });
const fragment = (x = 0) => image('ui_json.chip', { x: x + 3, y: 3, width: 30, height: 30, ...hidden });
/**
 * As large as the icon, so it lies over the whole frame instead of in a corner.
 */
const set = (x = 0) => image('ui_json.ui_567', { x, width: SIDE, height: SIDE, ...hidden });

/**
 * The options come last and win over the defaults. The right edge is at -13 + 95 = 82, and a cell
 * whose icon is shifted by 20 passes `x: 7` to keep that distance.
 */
const amount = (options: LabelOptions = {}) =>
  outlined({ x: -13, y: 62, width: 95, height: 24, size: 18, align: 'right', valign: 'middle', ...options });
/**
 * Extends 10 beyond the icon on both sides, so its middle stays at 45. `writeNameBelow` derives
 * the font size from this width.
 */
const name = (options: LabelOptions = {}) =>
  outlined({ x: -10, y: 92, width: 110, size: 17, align: 'center', ...options });

const gemLevel = outlined({ x: 6, y: 4, size: 16, ...hidden });
/**
 * Only the group is hidden; plate and name have no flag of their own and appear with it.
 */
const jade = group(
  { x: 4, y: 5, ...hidden },
  {
    jadePlate: image('ui_json.label', { width: 82, height: 22 }),
    jName: outlined({ width: 82, height: 22, size: 14, ...centred }),
  },
);

/** Marks of a jade that the player has: the hero who can wear it, and its stars. See `showMarks`. */
export const jadeMarks = {
  jadeGrp: jade,
  starImg: image('ui_json.star', { x: 4, y: 62, width: 22, height: 22, ...hidden }),
  starLv: outlined({ x: 25, y: 63, size: 16, ...hidden }),
};

/**
 * Marks follow the icon and the count follows the marks, so the amount stays readable on top.
 */
export const GoodRenderSkin = skin(SIDE, 116, {
  ...icon(),
  pic0: set(),
  pic1: fragment(),
  img: plate(),
  lb1: stageText(),
  gemLv: gemLevel,
  jadeGrp: jade,
  count: amount(),
  nameLb: name(),
});

/**
 * `pic2` is a check mark here, but the set overlay in `BossRenderSkin`; the same key does not mean
 * the same part across skins.
 */
export const GoodRender1Skin = skin(SIDE, SIDE, {
  ...icon(),
  pic0: set(),
  pic1: fragment(),
  img: plate(),
  lb1: stageText(),
  lb0: outlined({ x: 4, y: 40, width: 82, size: 15, align: 'center', ...hidden }),
  time: image('216_json.216_16', { x: 1, y: 1, width: 50, height: 24, ...hidden }),
  time0: outlined({ x: 1, y: 1, width: 50, height: 24, size: 15, ...centred, ...hidden }),
  count: amount(),
  pic2: image('ui_json.check', { x: 60, y: 2, width: 28, height: 28, ...hidden }),
  pic3: image('ui_json.new', { x: 54, y: -8, width: 42, height: 25, ...hidden }),
});

/**
 * `rare` and `lb` share one rectangle, the plate before its text, and reach 12 above the icon.
 */
export const GoodRender2Skin = skin(SIDE, SIDE, {
  ...icon(),
  pic0: set(),
  pic1: fragment(),
  img: plate(),
  lb1: stageText(),
  count: amount(),
  rare: image('ui_json.tag', { x: 14, y: -12, width: 62, height: 26, visible: false }),
  lb: outlined({ lang: 1004873, x: 14, y: -12, width: 62, height: 26, size: 15, ...centred, visible: false }),
});

export const GoodRender3Skin = skin(SIDE, SIDE, {
  ...icon(),
  country: outlined({ x: 6, y: 62, width: 78, size: 18, align: 'right' }),
});

export const SmallGoodRenderSkin = skin(130, 40, {
  pic: image('', { width: 40, height: 40 }),
  count: outlined({ x: 44, width: 86, height: 40, size: 18, valign: 'middle' }),
});

/**
 * The name ends at 52 + 76 = 128, which leaves a gap of 6 before the rate at 134.
 */
const output = skin(220, 48, {
  pic: image('', { width: 48, height: 48 }),
  lb: outlined({ x: 52, width: 76, height: 48, size: 17, valign: 'middle' }),
  lb1: outlined({ x: 134, width: 86, height: 48, size: 17, valign: 'middle', color: tint.gold }),
});
/**
 * Both names refer to one skin object, so a change to `output` alters both cells.
 */
export const SmallGoodRender1Skin = output;
export const SmallGoodRender2Skin = output;
export const SmallGoodRender3Skin = skin(102, 30, {
  pic: image('', { width: 26, height: 26 }),
  lb1: text({ x: 28, width: 76, height: 26, size: 15, valign: 'middle' }),
});

/**
 * `pic0` is third, so a clip inserted at index 2 goes beneath it.
 */
const portrait = {
  ...icon(),
  pic0: image('ui_json.ui_561', { width: SIDE, height: SIDE, ...hidden }),
};

/**
 * Level and stars start visible, unlike `sub` and `addBtn`; `RolePic` sets all of them on each
 * draw. The button is centred: 23 + 44 / 2 is 45.
 */
const ownHero = {
  ...portrait,
  lv: outlined({ x: 6, y: 4, width: 78, size: 16 }),
  starPic: image('ui_json.star', { x: 5, y: 62, width: 22, height: 22 }),
  star: outlined({ x: 27, y: 64, size: 16 }),
  step: outlined({ x: 44, y: 64, width: 40, size: 16, align: 'right', color: tint.gain }),
  sub: image('ui_json.substitute', { x: 58, y: 4, width: 28, height: 28, ...hidden }),
  addBtn: image('btn_json.plus', { x: 23, y: 23, width: 44, height: 44, ...hidden }),
};
/**
 * Reaches 5 beyond the icon on every side, so the frame stays visible around it.
 */
const chosen = image('ui_json.select', { x: -5, y: -5, width: 100, height: 100, ...hidden });

export const RolePicSkin = skin(SIDE, SIDE, ownHero);
export const RolePic3Skin = skin(SIDE, SIDE, { ...ownHero, select: chosen });
/**
 * The spread comes first, so selection and red dot lie above all parts of the hero.
 */
export const RolePic4Skin = skin(SIDE, SIDE, { ...ownHero, select: chosen, note: redDot(70, -4) });

export const RolePic1Skin = skin(SIDE, SIDE, {
  ...icon(),
  hasPic: image('ui_json.label', { x: 8, y: 62, width: 74, height: 24 }),
  hasLb: outlined({
    lang: 1002919,
    x: 8,
    y: 62,
    width: 74,
    height: 24,
    size: 15,
    ...centred,
    color: tint.gain,
  }),
});

/**
 * The 26 below the portrait are for the name, which starts at 94.
 */
export const RolePic2Skin = skin(SIDE, 116, { ...portrait, nameLb: name({ y: 94 }) });

export const SmallRolePicSkin = skin(64, 64, {
  bg: image('ui_json.ui_61', { width: 64, height: 64 }),
  pic: image('', { width: 64, height: 64 }),
});

/**
 * The stage text is called `lb` here, not `lb1`, and the set overlay `pic2`, not `pic0`. Code that
 * maps parts to `Marks` has to follow these names.
 */
export const BossRenderSkin = skin(SIDE, SIDE, {
  ...icon(),
  pic2: set(),
  pic1: fragment(),
  img: plate(),
  lb: stageText(),
  gemLv: gemLevel,
  jadeGrp: jade,
  time: image('216_json.216_16', { x: 30, y: 2, width: 58, height: 26, ...hidden }),
  time0: outlined({ x: 30, y: 2, width: 58, height: 26, size: 16, ...centred, ...hidden }),
  count: amount(),
  img0: image('ui_json.tag', { x: 14, y: 0, width: 62, height: 26, ...hidden }),
  lb0: outlined({ x: 14, y: 0, width: 62, height: 26, size: 16, ...centred, ...hidden }),
});

/** Wider than the others, so that names have room in a grid. */
export const showRwRenderSkin = skin(130, 113, {
  ...icon(20),
  pic0: set(20),
  pic1: fragment(20),
  img: plate(20),
  lb1: stageText(20),
  count: amount({ x: 7 }),
  nameLb: name({ x: 5, width: 120, size: 16 }),
});
