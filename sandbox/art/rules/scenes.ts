import { battlefield, layers } from '../draw/battlefields';
import { roadOver } from '../draw/maps';
import { cloudPattern } from '../draw/ornaments';
import { box, bronze, fill, hash, shade } from '../draw/pen';
import { ceiling, type Room, room, roomNames } from '../draw/rooms';
import { chamber, gate, hall, landscape, lights } from '../draw/scenes';
import { legends } from '../figures/legends';
import { rows } from '../world';
import { type Rule, range } from './rule';

const size: [number, number] = [640, 1136];
/** The size of a background that includes the floor below the game, which the tallest phones show. */
const deep: [number, number] = [640, 1348];

/** The backgrounds of screens, battlefields and maps. */
export const sceneRules: Rule[] = [
  ...(
    [
      ['far', '_2_jpg'],
      ['middle', '_1_png'],
      ['near', '_0_png'],
    ] as const
  ).map(
    ([layer, ending]): Rule => ({
      match: new RegExp(`^map(\\d+)${ending}$`),
      size: [layers[layer].w, layers[layer].h],
      draw: (g, _w, _h, [, id = '']) => battlefield(g, id, layer),
      keys: () => range(1, 16).map((n) => `map${n}${ending}`),
    }),
  ),
  {
    // The place in front of the buildings where players fight each other.
    match: /^pvpZhdou_jpg$/,
    size,
    draw: (g, w, h) =>
      roadOver(g, w, h, 8, [
        [190, 960],
        [440, 700],
        [208, 430],
      ]),
  },
  {
    match: /^(loading|login\w*)_jpg$/,
    size,
    draw: (g, w, h) => gate(g, w, h, () => legends(g, w, h, ['#c4663c', '#d98e58'])),
    keys: () => ['loading_jpg'],
  },
  {
    // The background behind the page. It shows above and below the game on screens that are taller.
    match: /^1_?bg\d?_jpg$/,
    size,
    draw(g, w, h) {
      const all = box(0, 0, w, h);
      fill(g, all, shade(g, 0, 0, 0, h, '#4a2424', '#4a2424', '#2c1513', '#190d0a', '#190d0a'));
      cloudPattern(g, all, w, h, bronze.plain, 0.1, 60);
    },
    keys: () => ['1bg_jpg'],
  },
  {
    // The background behind the page on screens that are wider than the game.
    match: /^2bg_jpg$/,
    size: [1600, 1000],
    draw: (g, w, h) => {
      landscape(g, w, h, 'page', lights.dusk);
      g.fillStyle = 'rgba(25, 10, 10, 0.55)';
      g.fillRect(0, 0, w, h);
    },
    keys: () => ['2bg_jpg'],
  },
  {
    // Covers the screen while a window opens.
    match: /^uibg13_jpg$/,
    size,
    draw: chamber,
    keys: () => ['uibg13_jpg'],
  },
  {
    // The common background of windows.
    match: /^uibg1?_jpg$/,
    size: deep,
    draw: chamber,
    keys: () => ['uibg1_jpg'],
  },
  {
    // The ceiling above a room, which tall phones show.
    match: /^ceiling_jpg$/,
    size: [640, 212],
    draw: ceiling,
    keys: () => ['ceiling_jpg'],
  },
  {
    match: /^room_(\w+)_jpg$/,
    fits: ([, name]) => roomNames.includes(name as Room),
    size: deep,
    fixed: true,
    draw: (g, w, h, [, name]) => room(g, w, h, name as Room),
    keys: () => roomNames.map((name) => `room_${name}_jpg`),
  },
  {
    match: /^(203bg1|rolebg)_jpg$/,
    size,
    draw: (g, w, h, [name]) => hall(g, w, h, name),
    keys: () => ['203bg1_jpg', 'rolebg_jpg'],
  },
  {
    // The pillars of the hall in `rolebg_jpg`, as a layer of their own. They hide the heroes who wait at its sides.
    match: /^rolepillar([01])_png$/,
    size: [48, 760],
    fixed: true,
    draw(g, _w, _h, [, side]) {
      g.translate(side === '1' ? 48 - size[0] : 0, -100);
      hall(g, ...size, 'rolebg_jpg');
    },
    keys: () => ['rolepillar0_png', 'rolepillar1_png'],
  },
  {
    match: /^bg2_jpg$/,
    size,
    draw: (g, w, h) => landscape(g, w, h, 'river', lights.dawn),
    keys: () => ['bg2_jpg'],
  },
  {
    match: /^skinbg(\d+)_jpg$/,
    size,
    draw: (g, w, h, [name]) => landscape(g, w, h, name),
    keys: () =>
      [
        ...new Set(
          rows('hero_skin')
            .map(({ background }) => background)
            .filter(Boolean),
        ),
      ].map((name) => `${name}_jpg`),
  },
  {
    match: /^(\w+)_jpg$/,
    size,
    draw: (g, w, h, [name]) =>
      hash(name) % 3 === 0 && h > w ? hall(g, w, h, name) : landscape(g, w, h, name),
  },
];
