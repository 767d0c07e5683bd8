/*
 * Lays out the list of hero tasks in two columns and the card for one task, with the hero on the
 * left and the texts, bar and buttons on the right.
 */
import { group, image, list, skin } from '../../../engine';
import { heroCardParts } from '../../../heroes/cards/parts';
import { centred, goodButton, mainButton, outlined, tint } from '../../../ui/kit';

/**
 * For a part that starts hidden and never takes a tap, even once it is shown.
 */
const hidden = { visible: false, touchEnabled: false };

export const HeroTargetsSkin = skin(640, 570, {
  list: list({ x: 14, y: 2, layout: { type: 'tile', columns: 2, gapX: 8, gapY: 7 } }),
});

const RIGHT = { x: 140, width: 158 };

/**
 * The two buttons share one rectangle, so only one may be visible at a time. The fill starts 2
 * inside the track and is 4 narrower, which leaves an even rim.
 */
export const KaifuHd3nRender1Skin = skin(302, 184, {
  bg: image('247_json.card0', { width: 302, height: 184 }),
  card: group({ x: 10, y: 8, touchThrough: true }, heroCardParts(120)),
  lb: outlined({ ...RIGHT, y: 14, height: 54, size: 19, ...centred, color: tint.cream }),
  track: image('ui_json.barBg', { x: 148, y: 74, width: 142, height: 24, touchEnabled: false }),
  fill: image('ui_json.barGold', { x: 150, y: 76, width: 138, height: 20, touchEnabled: false }),
  num: outlined({ ...RIGHT, y: 72, height: 28, size: 17, ...centred }),
  btn: mainButton({ x: 150, y: 112, width: 138, height: 58 }),
  btn0: goodButton({ lang: 1008810, x: 150, y: 112, width: 138, height: 58 }),
  done: image('247_json.done', { x: 151, y: 108, width: 136, height: 70, ...hidden }),
});
