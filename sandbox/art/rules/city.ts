/*
 * Paints the home city in layers of sky, hills and ground, its buildings, the road of the valley
 * and the name signs for both places. An entry in the table of buildings becomes a rule of its
 * own, with the size and drawing function stored there, so a new building needs no change here.
 */
import { PLACES } from '../../../src/challenge/hub/places';
import { buildings, cityGround, farMountains, nearHills } from '../draw/city';
import { roadOver } from '../draw/maps';
import { bronze, fill, ink, notched, red, shade, stroke, write } from '../draw/pen';
import type { Rule } from './rule';

/** The names on the signs of the home city and of the valley of trials. */
const NAMES: Record<string, string> = {
  hero: '酒馆',
  daozao: '锻造坊',
  siege: '公会',
  jiban: '庭院',
  shop: '商城',
  arena: '竞技场',
  baowu: '藏宝阁',
  mijing: '试炼谷',
  shchang: '集市',
  pet: '灵宠园',
  haiyu: '码头',
  worldBoss: '世界首领',
  boss: '全民首领',
  duels: '一骑当先',
  tower: '通天塔',
  realm: '秘境',
  destiny: '天命',
};

export const cityRules: Rule[] = [
  { match: /^city_sky_jpg$/, size: [830, 640], fixed: true, draw: farMountains },
  { match: /^city_hills_png$/, size: [1010, 260], fixed: true, draw: nearHills },
  { match: /^city_json\.ground$/, size: [1020, 750], fixed: true, draw: cityGround },
  ...Object.entries(buildings).map(
    ([name, [w, h, draw]]): Rule => ({
      match: new RegExp(`^city_json\\.${name}$`),
      size: [w, h],
      fixed: true,
      draw,
    }),
  ),
  {
    match: /^7_bg_jpg$/,
    size: [640, 1136],
    // The road is laid through the places that the hub module exports, so moving a place there
    // also moves the road.
    draw: (g, w, h) => roadOver(g, w, h, 7, Object.values(PLACES)),
  },
  {
    match: /^(?:city|7)_json\.sign_(\w+)$/,
    size: [108, 38],
    draw(g, w, h, [, name = '']) {
      const shape = notched(2, 2, w - 4, h - 4, 6);
      // The black line is the widest and goes first. The fill hides its inner half and the thinner
      // bronze line covers part of the rest, which leaves a narrow dark rim outside.
      stroke(g, shape, ink.black, 4);
      fill(g, shape, shade(g, 0, 0, 0, h, red.plain, '#8a241c', red.deep));
      stroke(g, shape, shade(g, 0, 0, 0, h, bronze.light, bronze.plain, bronze.dark), 2);
      write(g, NAMES[name] ?? '', w / 2, h / 2, { size: 24, fill: '#fff1d0', line: ink.dark, width: 3 });
    },
  },
];
