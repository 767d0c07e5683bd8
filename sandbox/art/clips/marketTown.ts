import type { SkeletonAnimation } from '../../../src/engine/resources/formats';
import { drawMotif, type MotifName } from '../draw/motifs';
import {
  at,
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  gold,
  ink,
  jade,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { drawBeast } from '../draw/townBuildings';
import { hairs } from '../figures/brush';
import { livestock } from '../figures/herd';
import { lookOf } from '../figures/looks';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { type Body, drawAtRest, faceOf, person } from '../figures/rig';
import { folk, stroll, walker } from './city';
import { clip, type Layer, pulse, sparks } from './clip';
import { banner, bubblePlate } from './looks';

/**
 * Clips of the market town: carts and soldiers that go in all four directions, people at work, and signs for the
 * player.
 */

/** Length of one step in ms. */
const STEP = 190;

/** Turns the legs and arms of a body as in the middle of a step. `side` says which leg is in front. */
function striding(body: Body, side: 1 | -1): Body {
  const turns: Record<string, number> = {
    nearThigh: 26 * side,
    farThigh: -26 * side,
    nearArm: -16 * side,
    mountLegA: 20 * side,
    mountLegB: -18 * side,
    mountLegC: -20 * side,
    mountLegD: 18 * side,
    legA: 20 * side,
    legB: -20 * side,
    legC: -16 * side,
    legD: 16 * side,
  };
  const bones = body.bones.map((bone) => ({
    ...bone,
    rotation: (bone.rotation ?? 0) + (turns[bone.name] ?? 0),
  }));
  return { ...body, bones };
}

/** Draws somebody who comes down the street or goes up it. `step` 0 is standing still, 1 and −1 are steps. */
type Drawn = (g: Pen, up: boolean, step: 0 | 1 | -1) => void;

/**
 * A clip that walks south-east, south-west, north-west and north-east ("daiji1" to "daiji4"). It stands still in
 * "daiji" when it faces down the street, and in "daiji5" when it faces up.
 */
function fourWays(w: number, h: number, draw: Drawn): Puppet {
  const frames = [false, true].flatMap((up) =>
    ([0, 1, -1] as const).map((step) => ({ name: `${up ? 'up' : 'down'}${step}`, up, step })),
  );
  const play = (up: boolean, mirrored: boolean, walks: boolean): SkeletonAnimation => {
    const way = up ? 'up' : 'down';
    const shown = (step: number) => {
      if (!walks) return step === 0 ? [1, 1] : [0, 0];
      if (step === 0) return [0, 0];
      const first = step === 1 ? 1 : 0;
      return keyed([0, first, 'step'], [STEP, 1 - first, 'step'], [2 * STEP, first, 'step']);
    };
    return motion(
      2 * STEP,
      { root: { scaleX: mirrored ? [-1, -1] : [1, 1], y: walks ? [0, -2, 0, -2, 0] : [0, 0] } },
      Object.fromEntries(
        frames.map(({ name, step }) => [name, { alpha: name.startsWith(way) ? shown(step) : [0, 0] }]),
      ),
    );
  };
  return {
    scale: 1.6,
    skeleton: {
      bones: [{ name: 'root' }],
      slots: frames.map(({ name }) => ({
        name,
        bone: 'root',
        picture: name,
        alpha: name === 'down0' ? 1 : 0,
      })),
      animations: {
        daiji: play(false, false, false),
        daiji5: play(true, false, false),
        daiji1: play(false, false, true),
        daiji2: play(false, true, true),
        daiji3: play(true, true, true),
        daiji4: play(true, false, true),
      },
    },
    pictures: frames.map(({ name, up, step }) => ({
      ...{ name, w, h },
      draw(g) {
        g.translate(w / 2, h / 2);
        draw(g, up, step);
      },
    })),
  };
}

const wood = { light: '#dcae74', plain: '#a5763f', dark: '#6b4423' };

function wheel(g: Pen, x: number, y: number, r: number, turned: number) {
  fill(g, oval(x, y, r * 0.86, r), ink.black);
  fill(g, oval(x, y, r * 0.86 - 2.4, r - 2.4), wood.plain);
  fill(g, oval(x, y, r * 0.86 - 5, r - 5), '#3a2415');
  for (let i = 0; i < 4; i++) {
    const a = (i * Math.PI) / 4 + turned;
    const [dx, dy] = [Math.cos(a) * (r * 0.86 - 3), Math.sin(a) * (r - 3)];
    stroke(g, `M${x - dx} ${y - dy} L${x + dx} ${y + dy}`, wood.light, 2);
  }
  fill(g, disc(x, y, 3.2), bronze.plain);
}

/** The bodies of the carts with their loads. Each stands on its axle at 0, 0. */
const loads: Record<string, (g: Pen) => void> = {
  // The farmer's cart, full of sheaves and cabbages.
  farm(g) {
    for (const [x, y, r] of [
      [-22, -30, 13],
      [0, -34, 14],
      [20, -30, 13],
      [-10, -42, 12],
      [11, -43, 12],
    ] as const) {
      fill(g, disc(x, y, r + 2), ink.black);
      fill(g, disc(x, y, r), shade(g, 0, y - r, 0, y + r, '#f8e29a', '#d9a648'));
      stroke(g, `M${x - r * 0.6} ${y + 1} h${r * 1.2}`, clear('#8a5a1c', 0.6), 2.4);
    }
    fill(g, box(-38, -26, 76, 22, 3), ink.black);
    fill(g, box(-36, -24, 72, 18, 2), shade(g, 0, -24, 0, -6, wood.light, wood.plain));
    stroke(g, 'M-34 -15 H34 M-18 -24 V-6 M2 -24 V-6 M20 -24 V-6', clear(ink.brown, 0.6), 1.8);
  },
  // The merchant's cart, with a canopy over bales of silk.
  trade(g) {
    fill(g, box(-36, -52, 72, 36), '#5a2a1c');
    for (const [x, colour] of [
      [-24, '#d8648a'],
      [-8, '#4f9fb8'],
      [8, '#e6a52e'],
      [24, '#6fa85a'],
    ] as const) {
      fill(g, box(x - 8, -40, 16, 20, 5), ink.black);
      fill(g, box(x - 6.4, -38.4, 12.8, 17, 4), colour);
    }
    fill(g, box(-38, -24, 76, 20, 3), ink.black);
    fill(g, box(-36, -22, 72, 16, 2), shade(g, 0, -22, 0, -6, '#c8553c', '#7c1f18'));
    stroke(g, 'M-34 -14 H34', bronze.plain, 2);
    const canopy = 'M-44 -50 C-36 -76 36 -76 44 -50 L38 -46 L-38 -46 Z';
    stroke(g, canopy, ink.black, 5);
    fill(g, canopy, shade(g, -44, 0, 44, 0, '#2f7a68', '#7fc8a8', '#2f7a68'));
    stroke(g, 'M-16 -68 L-18 -47 M0 -70 V-47 M16 -68 L18 -47', '#fff1d0', 3);
  },
  // The armoured cart of the army, with a flag.
  war(g) {
    fill(g, box(-26, -96, 3.6, 54), ink.black);
    const cloth = 'M-22 -94 L10 -90 L4 -80 L10 -70 L-22 -68 Z';
    stroke(g, cloth, ink.black, 3.4);
    fill(g, cloth, scarlet.plain);
    fill(g, disc(-9, -81, 7), '#fff1d0');
    fill(g, disc(-9, -81, 4), scarlet.dark);
    fill(g, box(-38, -46, 76, 42, 4), ink.black);
    fill(g, box(-36, -44, 72, 38, 3), shade(g, 0, -44, 0, -6, '#8c98a4', '#56636f', '#343d46'));
    for (const x of [-22, 0, 22]) fill(g, box(x - 2, -44, 4, 38), bronze.dark);
    for (let i = 0; i < 10; i++) fill(g, disc(-32 + (i % 5) * 16, i < 5 ? -39 : -11, 2), bronze.light);
    for (const x of [-8, 8, 24]) {
      stroke(g, `M${x} -46 L${x + 4} -74`, ink.black, 4.4);
      stroke(g, `M${x} -46 L${x + 4} -74`, wood.plain, 2.2);
      fill(g, `M${x + 4} -86 L${x + 8} -74 L${x} -74 Z`, '#e8eef4');
    }
  },
};

type Team = 'ox' | 'redhorse' | 'blackhorse';
const draught = new Map<string, Body>();
function animalOf(team: Team): Body {
  const known = draught.get(team);
  if (known) return known;
  const rider = team !== 'ox' && person({ ...lookOf('junguan'), mount: team }, 0, 5);
  const body = rider
    ? { ...rider, pieces: rider.pieces.filter(({ name }) => name.startsWith('mount')) }
    : livestock('niu')!;
  draught.set(team, body);
  return body;
}

/** A cart and its animals on a street that runs down or up. The clip's origin is the axle. */
const cart = (load: keyof typeof loads, team: Team): Puppet =>
  fourWays(200, 270, (g, up, step) => {
    const slope = up ? -0.46 : 0.46;
    g.save();
    g.transform(1, slope, 0, 1, 0, 0);
    fill(g, oval(4, 4, 82, 11), 'rgba(24,14,6,.32)');
    g.restore();
    const pull = () =>
      at(g, 50, 50 * slope + 4, team === 'ox' ? 0.34 : 0.33, () => {
        // Slants the animal half as much as the street. Otherwise its legs would not be under its body.
        g.transform(1, slope * 0.45, 0, 1, 0, 0);
        const body = animalOf(team);
        drawAtRest(g, step ? striding(body, step) : body, ['ground']);
      });
    const body = () => {
      g.save();
      g.translate(-26, -26 * slope - 6);
      g.transform(1, slope, 0, 1, 0, 0);
      for (const y of [-14, -9]) {
        stroke(g, `M30 ${y} L74 ${y - 6}`, ink.black, 5);
        stroke(g, `M30 ${y} L74 ${y - 6}`, wood.plain, 2.6);
      }
      loads[load]!(g);
      wheel(g, -22, 0, 13, step * 0.4);
      wheel(g, 21, 0, 13, step * 0.4);
      g.restore();
    };
    // The lower one of the two is nearer to the viewer, so it is drawn last.
    for (const draw of up ? [pull, body] : [body, pull]) draw();
  });

const guard = () => person({ ...lookOf('xunluobing'), weapon: 'spear' }, 0, 5);

/** A soldier on patrol. From behind he shows his cloak and the neck guard of his helmet. */
const soldier = () => {
  const body = guard();
  const face = faceOf(body);
  return fourWays(70, 110, (g, up, step) => {
    const size = 0.24;
    g.translate(0, 34);
    g.scale(size, size);
    drawAtRest(g, step ? striding(body, step) : body, up ? ['shout', 'blink'] : []);
    if (!up) return;
    const cloak = `M-34 -176 Q0 -190 36 -176 C52 -130 56 -90 50 -58 Q0 -40 -48 -58 C-52 -96 -50 -134 -34 -176 Z`;
    stroke(g, cloak, ink.black, 9);
    fill(g, cloak, shade(g, -50, 0, 50, 0, scarlet.plain, scarlet.light, scarlet.dark));
    stroke(g, 'M-12 -160 Q-18 -100 -16 -62 M16 -160 Q22 -104 20 -62', clear(scarlet.deep, 0.5), 5);
    at(g, face.x, face.y, 1, () => {
      const helmet = 'M-42 4 C-46 -54 46 -54 42 4 L47 26 Q0 44 -47 26 Z';
      stroke(g, helmet, ink.black, 9);
      fill(g, helmet, shade(g, -50, 0, 50, 0, '#6d7b88', '#dfe8f0', '#56636f'));
      stroke(g, 'M-42 4 Q0 18 42 4 M-45 16 Q0 32 45 16', clear('#2a333c', 0.7), 5);
      fill(g, disc(0, -46, 10), ink.black);
      fill(g, disc(0, -46, 7), red.plain);
    });
  });
};

/** A bubble over a place that needs the player. */
const bubble = (draw: (g: Pen) => void, dot = false): Puppet =>
  clip(1400, [
    {
      w: 96,
      h: 104,
      draw(g) {
        bubblePlate(g);
        g.save();
        draw(g);
        g.restore();
        if (!dot) return;
        fill(g, disc(33, -34, 11), ink.black);
        fill(g, disc(33, -34, 9), scarlet.plain);
        fill(g, oval(30, -38, 4, 2.6), 'rgba(255,255,255,.7)');
      },
      moves: { y: [0, -7, 0] },
    },
  ]);

const sign = (name: MotifName, tone?: Tone) => bubble((g) => drawMotif(g, name, 0, -5, 56, tone), true);

/** The people who give the player tasks, by the names of their pictures. */
export const givers: Readonly<Record<string, object>> = {
  shangren: { gear: 'square', cloth: gold, beard: 'goatee', build: { wide: 1.2, belly: 1 } },
  zhanggui: { gear: 'scholar', cloth: jade, beard: 'moustache' },
  nongfu: { gear: 'band', beard: 'none' },
  laoweng: { gear: 'loose', beard: 'long', age: 'old', hair: hairs[4] },
  xiuniang: { woman: true, gear: 'flower', beard: 'none', cloth: scarlet, skin: '#ffe3c8', gaze: 'doe' },
  guanjia: { gear: 'square', cloth: blue, beard: 'full', hair: hairs[0] },
  junguan: { gear: 'helmet', robe: false, beard: 'full', hair: hairs[0] },
};

export const giver = (name: string, tall = 0) =>
  person({ ...lookOf(name), weapon: 'none', cape: undefined, robe: true, ...givers[name] }, tall, 4);

/** A bubble with the face of somebody who has a task. */
const asks = (name: string) => () =>
  bubble((g) => {
    g.beginPath();
    g.rect(-35, -42, 70, 68);
    g.clip();
    const body = giver(name);
    const { x, y } = faceOf(body);
    g.translate(-x * 0.5, 2 - y * 0.5);
    g.scale(0.5, 0.5);
    drawAtRest(g, body, ['ground', 'weapon', 'shout', 'blink']);
  }, true);

const breath: Layer['moves'] = { scaleY: [1, 1.035, 1, 1.035, 1] };
const worker = { gear: 'band', robe: false, beard: 'none' } as const;

/** A tool that strikes again and again, with the chips that fly off. */
const strikes = (motif: MotifName, x: number, y: number, size: number): Layer[] => [
  {
    w: size * 1.5,
    h: size * 1.5,
    x,
    y,
    draw: (g) => drawMotif(g, motif, 0, 0, size),
    moves: { rotation: [-34, 30, -34, 30, -34] },
  },
  {
    w: 30,
    h: 20,
    x: x + size * 0.5,
    y: y + size * 0.46,
    draw(g) {
      for (const [dx, dy] of [
        [-9, 0],
        [0, -6],
        [9, 1],
      ] as const)
        fill(g, disc(dx, dy, 2.6), '#f4dfb0');
    },
    alpha: [0, 1, 0, 1, 0],
  },
];

/** Work in progress, in a turning ring of light. */
const making = (...work: Layer[]) =>
  clip(2400, [
    {
      w: 130,
      h: 130,
      draw(g) {
        fill(g, disc(0, 0, 54), clear(ink.black, 0.55));
        fill(g, disc(0, 0, 50), shade(g, 0, -50, 0, 50, '#7d4a2c', '#3a2014'));
        stroke(g, disc(0, 0, 50), bronze.dark, 6);
      },
    },
    {
      w: 130,
      h: 130,
      draw: (g) => stroke(g, 'M0 -50 A50 50 0 0 1 50 0', gold.light, 6),
      moves: { rotation: keyed([0, 0, 'linear'], [2400, 360]) },
    },
    ...work,
    { w: 120, h: 34, y: 48, draw: (g) => write(g, '制作中', 0, 0, { size: 24 }) },
  ]);

export const marketTownClips: Partial<Record<string, () => Puppet>> = {
  nongyongmache_man: () => cart('farm', 'ox'),
  shangyongmache_man: () => cart('trade', 'redhorse'),
  junyongmache_man: () => cart('war', 'blackhorse'),
  xunluobing: soldier,
  hongdiantishi: () => sign('hammer', gold),
  famutishi: () => sign('axe'),
  wakuangtishi: () => sign('pickaxe'),
  taoniutishi: () =>
    bubble((g) => {
      drawBeast(g, 'niu', -4, 22, 0.34);
    }, true),
  duihuantishi: () => sign('coin', gold),
  lingqutishi: () => sign('gift', scarlet),
  ...Object.fromEntries(
    Object.keys(givers).flatMap((name) => [
      [`${name}tishi`, asks(name)],
      // Somebody with a task, who waits at the side of the road.
      [`${name}_lubian`, () => clip(2600, [walker(giver(name), 0, 0, breath, 0.28)])],
    ]),
  ),
  // Customers in front of the player's stall, and a porter who brings more goods.
  zhuanmaishangdui: () =>
    clip(9000, [
      walker(folk('qiaojie', { woman: true, gear: 'buns', beard: 'none' }), -176, 110, breath),
      walker(folk('shangren', { gear: 'square', beard: 'goatee' }), -144, 114, {
        ...breath,
        scaleX: [-1, -1],
      }),
      walker(folk('tiejiang', worker), 60, 146, stroll(9000, 74, 22)),
    ]),
  zahuoshangren: () =>
    clip(6000, [
      walker(folk('zahuo', { gear: 'band', beard: 'full' }), -12, 62, breath),
      { w: 44, h: 44, x: 20, y: 54, draw: (g) => drawMotif(g, 'peach', 0, 0, 32) },
      walker(folk('laoweng', { gear: 'loose', beard: 'long' }), 48, 66, { ...breath, scaleX: [-1, -1] }),
    ]),
  // Two wrestlers and their audience.
  shuaijiao: () =>
    clip(2400, [
      {
        w: 150,
        h: 80,
        y: 46,
        draw(g) {
          fill(g, oval(0, 0, 68, 30), clear('#6b5233', 0.8));
          fill(g, oval(0, -2, 64, 27), '#e9cf96');
          stroke(g, oval(0, -2, 55, 22), red.plain, 3);
        },
      },
      walker(folk('kanke1', { gear: 'scholar' }), -58, 40, breath, 0.2),
      walker(
        folk('kanke2', { woman: true, gear: 'buns', beard: 'none' }),
        60,
        40,
        { ...breath, scaleX: [-1, -1] },
        0.2,
      ),
      walker(folk('lishi1', { ...worker, bare: true }), -16, 56, {
        x: [0, 7, -3, 5, 0],
        rotation: [4, 14, 6, 12, 4],
      }),
      walker(folk('lishi2', { ...worker, bare: true, beard: 'full' }), 18, 56, {
        x: [0, 6, -4, 4, 0],
        scaleX: [-1, -1],
        rotation: [-4, -10, -12, -6, -4],
      }),
    ]),
  jishidonghua01: () =>
    clip(1800, [walker(folk('kuanggong', worker), -10, 62, breath), ...strikes('pickaxe', 18, 38, 34)]),
  jishidonghua02: () =>
    clip(12000, [
      walker(folk('tiaofu', worker), -30, 40, stroll(12000, 66, -30)),
      walker(folk('jiangren', worker), 34, 66, breath),
    ]),
  jishidonghua03: () =>
    clip(7000, [
      walker(folk('haizi1', { gear: 'buns', beard: 'none' }), -30, 20, stroll(7000, 84, 18), 0.17),
      walker(folk('haizi2', { gear: 'band', beard: 'none' }), -54, 30, stroll(7000, 84, 18), 0.17),
    ]),
  // Dust and hammers on a building site.
  jianzhaotishi: () =>
    clip(
      1500,
      [
        {
          w: 240,
          h: 130,
          y: 30,
          draw(g) {
            for (const [x, y, r] of [
              [-66, 14, 34],
              [-24, 0, 42],
              [28, -4, 44],
              [70, 14, 34],
              [0, 24, 40],
            ] as const)
              fill(g, disc(x, y, r), clear('#f6ead0', 0.8));
          },
          alpha: keyed([0, 0], [160, 1], [1150, 1], [1500, 0]),
          moves: { scaleX: [0.7, 1.12], scaleY: [0.7, 1.1] },
        },
        ...([-1, 1] as const).map(
          (side): Layer => ({
            w: 110,
            h: 110,
            x: side * 34,
            y: -8,
            draw: (g) => at(g, 0, 0, 1, () => drawMotif(g, 'hammer', 0, 0, 84, gold), 0, side),
            alpha: keyed([0, 0], [160, 1], [1200, 1], [1500, 0]),
            moves: { rotation: [0, side * 34, 0, side * 34, 0, side * 34, 0] },
          }),
        ),
      ],
      1,
    ),
  shengjicg02: () => banner('升级成功', jade),
  // The work of the three workshops: milk boils, wood is cut, ore is broken.
  muchangzhizuo: () =>
    making({
      ...{ w: 70, h: 70, y: -8, draw: (g) => drawMotif(g, 'cauldron', 0, 0, 62, gold) },
      moves: { rotation: [-7, 7, -7, 7, -7], y: [0, -3, 0, -3, 0] },
    }),
  linchangzhizuo: () => making(...strikes('axe', -8, -12, 54)),
  kuangchangzhizuo: () => making(...strikes('pickaxe', -8, -12, 54)),
  // The richest ore of the mine glitters.
  jigaokuang: () => clip(1500, sparks(7, 100, 76, gold, 'ore')),
  // The sign that a workshop can be upgraded.
  shengjitb: () =>
    clip(1200, [
      {
        w: 40,
        h: 44,
        draw(g) {
          const d = 'M0 -17 L15 0 L7 0 L7 15 L-7 15 L-7 0 L-15 0 Z';
          stroke(g, d, ink.black, 5);
          fill(g, d, shade(g, 0, -17, 0, 15, '#e2ffb0', '#5fc04a', '#2c7a2c'));
        },
        moves: { y: [0, -6, 0] },
        alpha: pulse,
      },
    ]),
};
