/*
 * Lays out the story page, its bond rows and the hero rows inside them. The page and the bond rows
 * extend the skins of the bond battles, so changes to those skins reach these too.
 */
import { group, image, label, skin } from '../../engine';
import { centred, mainButton, outlined, plainButton, still, text, tint } from '../../ui/kit';
import { FACE, STEP } from '../BondHeroes';
import { FightersPageSkin, FightersRowSkin, HERO_ROW } from '../battles/skins';

export const JiBanPanel2Skin = skin(640, 1136, {
  ...FightersPageSkin.parts,
  plate: image('ui_json.plate', { x: 150, y: 1060, width: 340, height: 50, ...still }),
  lb: outlined({ x: 160, y: 1066, width: 320, height: 38, size: 22, ...centred, color: tint.cream }),
});

/** The frame around a hero's portrait, which shows the quality of the story. */
const frame = (i: number) => image('', { x: i * STEP - 5, width: FACE + 10, height: FACE + 10, ...still });

/** Height of the area below the heroes, with the button for rerolling the stories. */
export const FOOT = 74;

/**
 * Takes `bg` and `grove` out so that `frames` can be listed between them and the remaining parts.
 */
const { bg, grove, ...row } = FightersRowSkin.parts;

/**
 * `qian`, `cost` and `btn` have no `y` here, because it depends on the number of heroes.
 * `JiBanRender3` sets it when the row is open.
 */
export const JiBanRender3Skin = skin(608, 0, {
  bg,
  grove,
  frames: group({ y: 9, ...still }, { img0: frame(0), img1: frame(1), img2: frame(2) }),
  ...row,
  qian: image('gold_png', { x: 196, width: 44, height: 44, ...still }),
  cost: text({ x: 246, width: 90, height: 44, size: 22, bold: true, valign: 'middle' }),
  btn: plainButton({ lang: 1008214, x: 340, width: 140, height: 56 }),
});

/**
 * Each hero takes up `HERO_ROW`, so a height of 4 less leaves a gap of 4 between neighbours.
 */
export const JiBanRender5Skin = skin(584, HERO_ROW - 4, {
  bg: image('ui_json.hollow', { width: 584, height: HERO_ROW - 4 }),
  img: image('ui_json.ui_51', { x: 12, y: 8, width: 88, height: 88, ...still }),
  pic: image('', { x: 12, y: 8, width: 88, height: 88, ...still }),
  nameLb: label({ x: 118, y: 8, width: 300, height: 88, size: 24, bold: true, valign: 'middle' }),
  lb0: mainButton({ x: 430, y: 22, width: 136, height: 60 }),
  img0: image('ui_json.done', { x: 440, y: 16, width: 112, height: 72, ...still }),
});
