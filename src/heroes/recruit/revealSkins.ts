/*
 * Lays out the screens that present newly won heroes: a panel for one hero, a card with a face and
 * a back, and a table for ten cards with its buttons. The panels start from the same dark ground
 * and picture, and put their own parts over it. Positions count from the group that holds a part,
 * so the heading at y 4 in a group at y 796 lies at 800.
 */
import { group, image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { goodButton, mainButton, outlined, shade, tint } from '../../ui/kit';
import { HeroHeading } from '../cards/HeroHeading';
import { heroCardParts } from '../cards/parts';

/**
 * rolePic and three of the effects share this point, so they stay concentric whatever their scale.
 */
const CENTRE = { x: 320, y: 450 };
/** Covers the whole of the tallest and the widest phones. */
const WHOLE = { x: -60, y: -212, width: 760, height: 1560 };

/** A dark ground covers the screen below while the picture is loading. */
const night = (picture: string) => ({
  bg: group(
    { touchChildren: false },
    { dark: shade(0.94), sky: image(picture, { ...WHOLE, touchEnabled: false }) },
  ),
});

/**
 * In group0, the texts stand 12 away from the icon on both sides: lb0 is aligned right and ends at
 * 130 + 180 = 310, the icon runs from 322 to 398, and lb starts at 410. The icon is 76 high in a
 * row of 64, so its y of -6 lets it stand out equally above and below.
 */
export const RecruitGetPanelSkin = skin(640, 1136, {
  ...night(''),
  eft1: figure('', { ...CENTRE, scale: 1.5 }),
  eft3: figure('', { x: 320, y: 730, scale: 2.4 }),
  rolePic: figure('', CENTRE),
  eft2: figure('', { ...CENTRE, scale: 3 }),
  eft4: figure('', { ...CENTRE, scale: 1.6 }),
  group: group(
    { y: 796, width: 640, height: 80, touchEnabled: false, touchChildren: false },
    { heading: part(HeroHeading, { x: 130, y: 4 }) },
  ),
  img: image('218_json.218_new', { x: 470, y: 716, width: 110, height: 80, touchEnabled: false }),
  group0: group(
    { y: 890, width: 640, height: 64, touchEnabled: false, touchChildren: false },
    {
      fragmentBg: image('ui_json.plate', { x: 120, width: 400, height: 64 }),
      lb0: outlined({ lang: 1002961, x: 130, width: 180, height: 64, align: 'right', valign: 'middle' }),
      frame: image('', { x: 322, y: -6, width: 76, height: 76 }),
      img1: image('', { x: 322, y: -6, width: 76, height: 76 }),
      chip: image('ui_json.chip', { x: 324, y: -4, width: 26, height: 26 }),
      lb: outlined({ x: 410, width: 110, height: 64, size: 28, valign: 'middle', color: tint.gold }),
    },
  ),
  img0: image('ui_json.line', { x: 170, y: 1002, width: 300, height: 6, touchEnabled: false }),
  note: outlined({ lang: 1002960, x: 120, y: 1016, width: 400, align: 'center', color: tint.cream }),
  eft: figure('', { x: 320, y: 568, scale: 1.4 }),
});

const CARD = { width: 150, height: 210 };
/** Parts of a card that turn about its vertical middle line. */
const TURNING = { x: CARD.width / 2, pivotX: CARD.width / 2 };

/**
 * The edge is wider than the card and needs a pivot of its own, half of 172. It then runs from 75
 * - 86 = -11 to 161, which is 11 beyond the card on both sides. Its pivotX must follow the spread
 * of TURNING, or the card's 75 would win.
 */
export const RecruitGetRenderSkin = skin(CARD.width, CARD.height, {
  face: group(
    { ...TURNING, ...CARD },
    {
      ...heroCardParts(CARD.width),
      img0: image('218_json.218_new', { x: 88, y: 34, width: 66, height: 48 }),
      // The fragments hang below the card, so that they hide nothing of the hero.
      grp1: group(
        { y: 201, width: CARD.width, height: 32 },
        {
          fragmentBg: image('ui_json.label', { x: 22, width: 106, height: 32 }),
          img: image('', { x: 32, y: 2, width: 28, height: 28 }),
          lb: outlined({ x: 66, width: 60, height: 32, valign: 'middle', color: tint.gold }),
        },
      ),
    },
  ),
  glow: figure('', { x: CARD.width / 2, y: CARD.height / 2 }),
  back: image('218_json.218_back', { ...TURNING, ...CARD }),
  cardEdge: image('218_json.218_card1', {
    ...TURNING,
    x: CARD.width / 2,
    pivotX: 86,
    y: -14,
    width: 172,
    height: 238,
  }),
  effect: figure('', { x: CARD.width / 2, y: CARD.height / 2 }),
});

/** The ten cards, the price of ten more, and the buttons below. */
const table = () => ({
  ...night('218_reveal_jpg'),
  cards: group({ x: -15, y: 4, width: 640, height: 1000, touchEnabled: false, touchChildren: false }, {}),
  img: image('', { x: 345, y: 1010, width: 36, height: 36 }),
  lb: outlined({ x: 385, y: 1012, width: 130, size: 22 }),
  btn: goodButton({ lang: '收下', x: 110, y: 1050, width: 190 }),
  btn1: mainButton({ lang: 1002962, x: 340, y: 1050, width: 190 }),
});

export const RecruitGetPanel1Skin = skin(640, 1136, table());

/**
 * Has every part of the plain table, so code that fills that one can fill this one too. skipBtn
 * starts at x 240 in the same row as btn, which reaches to 300, so the two overlap if both are
 * visible.
 */
export const RecruitGetPanel1V2Skin = skin(640, 1136, {
  ...table(),
  skipBtn: goodButton({ lang: 1002963, x: 240, y: 1050 }),
});
