/*
 * Describes the page of bonds, the battle page built on it, the expandable row and the hero's row
 * inside it. `FightersRow` calculates its height from the two exported constants, so they must
 * agree with the positions and gaps used here. The hero's row takes its own height from `HERO_ROW`
 * too.
 */
import { button, group, image, list, type Part, type Picture, skin } from '../../engine';
import { centred, listBox, mainButton, outlined, still, text, tint } from '../../ui/kit';
import { bondHeroes, grove } from '../BondHeroes';
import { bondListParts } from '../skills/skins';

export const FightersPageSkin = skin(640, 1136, {
  ...bondListParts,
  ...listBox(
    { x: 10, y: 166, width: 620, height: 886 },
    { layout: { type: 'vertical', gap: 6 }, middle: 480 },
  ),
});

/**
 * Spreads in all parts of the base page, because `FightersPage` uses them by name. The additions
 * lie below the list, which ends at 166 + 886 = 1052.
 */
export const JiBanPanel3Skin = skin(640, 1136, {
  ...FightersPageSkin.parts,
  plate: image('ui_json.plate', { x: 150, y: 1060, width: 340, height: 50, ...still }),
  num: outlined({ x: 190, y: 1066, width: 200, height: 38, size: 22, ...centred, color: tint.cream }),
  addBtn: button('btn_json.plus', { x: 402, y: 1062, width: 46, height: 46 }),
});

/** Height of a collapsed row. When expanded, a row of `HERO_ROW` is added for each hero. */
export const CLOSED = 166;
/**
 * Includes the gap of 4 between rows, so the hero's row itself is 104 high. Changing the gap in
 * the list means changing this as well.
 */
export const HERO_ROW = 108;

/**
 * The height is 0 here because `stretch` sets it at each draw. With three heroes the inner list
 * runs from 156 to 156 + 3 * 108 - 4 = 476, and the row ends at 496.
 */
export const FightersRowSkin = skin(608, 0, {
  bg: image('ui_json.slip', { width: 608, height: CLOSED, slice: [40, 40, 40, 40] }),
  grove: grove(),
  heroes: bondHeroes({ y: 14 }),
  arrow: image('btn_json.down', { x: 536, y: 58, width: 50, height: 50, ...still }),
  list: list({ x: 12, y: CLOSED - 10, layout: { type: 'vertical', gap: 4 } }),
});

/**
 * The sixth star starts at 5 * 42 = 210 and ends at 248, within the group's 250.
 */
const star = (i: number) => image('ui_json.star', { x: i * 42, width: 38, height: 38 }) as Part<Picture>;

export const JiBanRender6Skin = skin(584, HERO_ROW - 4, {
  bg: image('ui_json.hollow', { width: 584, height: HERO_ROW - 4 }),
  pic: image('', { x: 12, y: 8, width: 88, height: 88, ...still }),
  lb: outlined({
    lang: 1008289,
    x: 116,
    y: 8,
    width: 250,
    height: 24,
    size: 18,
    valign: 'middle',
    color: tint.cream,
  }),
  stars: group(
    { x: 114, y: 34, width: 250, height: 38 },
    {
      starPic0: star(0),
      starPic1: star(1),
      starPic2: star(2),
      starPic3: star(3),
      starPic4: star(4),
      starPic5: star(5),
    },
  ),
  num: text({ x: 116, y: 74, width: 250, height: 24, size: 18, valign: 'middle', color: tint.gold }),
  lb1: mainButton({ lang: 1008212, x: 430, y: 22, width: 136, height: 60 }),
});
