/*
 * Lays out the two kinds of page in the recruiting window, the tavern and a pool. They share the
 * helper for lines of text and the height of the buttons, so these keep their places when the
 * player turns from one page to the other.
 */
import { group, image, list, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../ui/kit';
import { HeroHeading } from '../cards/HeroHeading';
import { DrawButton } from './DrawButton';
import { FeaturedHero } from './FeaturedHero';
import { RecruitRender1 } from './RecruitRender1';

/**
 * With the width of 250 from DrawButtonSkin, the buttons at x 52 and 338 end at 302 and 588, which
 * leaves 52 at both edges.
 */
const BUTTONS = 890;

/** Place of a line of text, and of the plate behind it that keeps the text legible. */
const line = (y: number) => ({ x: 140, y, width: 360, height: 42 });

/**
 * Four seats of 154, the width in RecruitRenderSkin, take 616 and leave 12 on both sides. At 250
 * high they end at 878, just above the buttons, so a taller seat would run into them.
 */
export const TavernPageSkin = skin(640, 1136, {
  guest1: figure('diaochan_l', { x: 196, y: 372, scale: 0.8 }),
  guest0: figure('caocao_l', { x: 440, y: 372, scale: 0.8, mirrored: true }),
  table: image('218_json.218_table', { x: 76, y: 440, width: 488, height: 180, ...still }),
  petals: figure('hua_l', { x: 320, y: 300 }),
  noteBg: image('ui_json.plate', { ...line(92), ...still }),
  note1: outlined({ ...line(92), size: 22, ...centred }),
  list: list({ x: 12, y: 628, layout: { type: 'horizontal', gap: 0 } }),
  all: part(DrawButton, { x: 52, y: BUTTONS }),
  one: part(DrawButton, { x: 338, y: BUTTONS }),
});

/**
 * group0 shows one large hero and group1 four smaller ones with the wish. They cover the same
 * area, so the page has to hide one of them. touchThrough lets touches between their parts reach
 * what lies behind.
 */
export const PoolPageSkin = skin(640, 1136, {
  group0: group(
    { width: 640, height: 800, touchThrough: true },
    {
      rays: figure('beijing01', { x: 320, y: 390, scale: 1.1 }),
      base: figure('wujiangbg', { x: 320, y: 690, scale: 2 }),
      rolePic: figure('', { x: 306, y: 444, scale: 0.9 }),
      heading: part(HeroHeading, { x: 130, y: 742 }),
    },
  ),
  group1: group(
    { width: 640, height: 830, touchThrough: true },
    {
      hero0: part(FeaturedHero, { x: 62, y: 132 }),
      hero1: part(FeaturedHero, { x: 328, y: 132 }),
      hero2: part(FeaturedHero, { x: 62, y: 424 }),
      hero3: part(FeaturedHero, { x: 328, y: 424 }),
      wishBg: image('ui_json.plate', { x: 170, y: 734, width: 300, height: 70, ...still }),
      wishLb: outlined({ lang: 1002954, x: 190, y: 744, width: 140, height: 50, size: 24, ...centred }),
      wish: part(RecruitRender1, { x: 344, y: 724 }),
    },
  ),
  // The remaining time lies above the hero, because the plumes of riders reach as high.
  remaining: group(
    { touchEnabled: false },
    {
      timeBg: image('ui_json.plate', { ...line(86), ...still }),
      time: outlined({ ...line(86), ...centred, color: tint.gold }),
    },
  ),
  noteBg: image('ui_json.plate', { ...line(832), ...still }),
  note6: outlined({ ...line(832), size: 22, ...centred }),
  one: part(DrawButton, { x: 52, y: BUTTONS }),
  ten: part(DrawButton, { x: 338, y: BUTTONS }),
});
