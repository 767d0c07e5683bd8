/*
 * Two rules that paint a landscape inside a notched frame: a camp at dawn, and banners that carry
 * a ribbon with the name of an offer. Both paint the scene within the shape first and put the
 * bronze edge on afterwards, so that the rim covers the border of the scene.
 */
import { bronzeEdge } from '../draw/ornaments';
import { ribbon } from '../draw/panels';
import { apart, clear, fill, hash, ink, inside, notched, oval, shade, write } from '../draw/pen';
import { landscape, lights, tent } from '../draw/scenes';
import { type Rule, range } from './rule';

/** The words on the banners of the main screen, by their place. */
const OFFERS = ['章节奖励', '七日好礼', '限时特卖', '贵族礼包', '成长基金', '精选礼包'];

export const idleRules: Rule[] = [
  {
    match: /^idle_json\.camp$/,
    size: [216, 336],
    fixed: true,
    draw(g, w, h) {
      const shape = notched(2, 2, w - 4, h - 4, 10);
      inside(g, shape, () => {
        landscape(g, w, h * 0.86, 'camp', lights.dawn);
        const [grass, deep] = lights.dawn.ground;
        fill(g, oval(w / 2, h * 0.93, w * 0.9, h * 0.3), shade(g, 0, h * 0.62, 0, h, grass, deep));
        apart(g, () => tent(g, w * 0.74, h * 0.7, 58, '#d9c49a'));
        apart(g, () => tent(g, w * 0.2, h * 0.67, 36, '#c9b184'));
      });
      bronzeEdge(g, shape, 0, h, 2.4);
    },
  },
  {
    match: /^banner_json\.banner(\d)_(\d)$/,
    size: [180, 200],
    fixed: true,
    draw(g, w, h, [key, place]) {
      const shape = notched(2, 2, w - 4, h - 4, 8);
      inside(g, shape, () => {
        landscape(g, w, h, `banner${hash(key)}`);
        g.fillStyle = clear(ink.black, 0.2);
        g.fillRect(0, 0, w, h);
      });
      bronzeEdge(g, shape, 0, h, 2.4);
      // The origin moves only after the edge is done, because `shape` is laid out from the corner
      // of the picture. Places count from 1: `banner2_1` reads 章节奖励, while place 0 finds no entry
      // and gets an empty text.
      g.translate(8, h - 50);
      ribbon(g, w - 16, 42);
      write(g, OFFERS[Number(place) - 1] ?? '', (w - 16) / 2, 19, { size: 21, fill: '#fff1d0' });
    },
    keys: () => range(1, 6).flatMap((slot) => range(0, 3).map((kind) => `banner_json.banner${slot}_${kind}`)),
  },
];
