import { motifFor } from '../draw/motifs';
import { label, lacquer } from '../draw/panels';
import { box, bronze, disc, fill, glowing, gold, ink, inked, scarlet, shade } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The buttons of the bar at the foot of the screen. */
const ways: Record<string, string> = {
  heroes: '武将',
  bag: '背包',
  tasks: '任务',
  shop: '充值',
  city: '主城',
  road: '征战',
};

/** The buttons of the events on the main screen. */
const events: Record<string, string> = { 1: '首充有礼', 2: '开服庆典', 3: '限时特惠', 4: '福利大厅' };

export const barRules: Rule[] = [
  {
    match: /^201_json\.strip$/,
    size: [640, 112],
    fixed: true,
    draw(g, w, h) {
      const edge = h - 5;
      fill(g, box(0, 0, w, h - 2), ink.black);
      lacquer(g, box(0, 0, w, edge), 0, edge, ['#5a2a20', '#1f100d']);
      fill(g, box(0, edge - 1, w, 2.4), shade(g, 0, 0, w, 0, bronze.dark, bronze.light, bronze.dark));
    },
  },
  {
    // The plate behind a window's title. It ends below the round button at the right.
    match: /^ui_json\.headPlate$/,
    size: [250, 50],
    draw: (g, w, h) => label(g, w - 60, h, ['#8a2f22', '#3a120f']),
  },
  {
    // The button that the player drags along a slider.
    match: /^btn_json\.knob$/,
    size: [40, 40],
    fixed: true,
    draw(g, w, h) {
      const r = Math.min(w, h) / 2 - 3;
      inked(g, disc(w / 2, h / 2, r), glowing(g, w / 2, h / 2, r, gold.light, gold.plain), ink.brown, 3);
      fill(g, disc(w / 2, h / 2, r * 0.42), gold.dark);
    },
  },
  {
    match: /^202_json\.(\w+)$/,
    size: [104, 112],
    fixed: true,
    draw(g, w, h, [, way = '']) {
      const name = ways[way] ?? '';
      const { name: motif, tone } = motifFor(name);
      badge(g, w, h, motif, name, 'up', tone ?? scarlet);
    },
  },
  {
    match: /^huodong_json\.hd_(\d+|\p{Script=Han}+)(_1)?$/u,
    pressed: '_1',
    size: [88, 88],
    fixed: true,
    draw(g, w, h, [, id = '', down]) {
      const name = events[id] ?? id;
      const { name: motif, tone } = motifFor(name);
      badge(g, w, h, motif, name, down ? 'down' : 'up', tone ?? scarlet);
    },
    keys: () => Object.keys(events).map((id) => `huodong_json.hd_${id}`),
  },
];
