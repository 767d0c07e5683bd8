/*
 * Lays out one star, with its dark picture and its clip both centred on 55, 50.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { outlined, redDot, still } from '../../ui/kit';

/**
 * Spread last into both labels, so these values win. The width is that of the skin, which centres
 * the text below the star.
 */
const below = {
  width: 110,
  height: 22,
  align: 'center',
  valign: 'middle',
  strokeColor: 0x0a0f24,
  ...still,
} as const;

/** A star over a hero, with its name and level below. */
export const LifeStarRender2Skin = skin(110, 128, {
  dark: image('', { x: 10, y: 5, width: 90, height: 90, ...still }),
  star: figure('', { x: 55, y: 50 }),
  nameLb: outlined({ y: 84, size: 18, color: 0xdfe6ff, ...below }),
  lv: outlined({ y: 104, size: 16, color: 0xffe7a8, ...below }),
  note: redDot(74, 8),
});
