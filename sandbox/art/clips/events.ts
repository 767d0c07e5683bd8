/*
 * Draws the moving pictures for events with canvas paths and hands them out as functions under
 * clip names, so a puppet is built only when its function is called. A puppet here is a list of
 * layers: a box, a draw function around the layer's own 0, 0, and curves for opacity, position,
 * scale and rotation. `clip` joins the layers under one length in ms. Where clips differ only in
 * size, colour, word or timing, they share one builder and pass other numbers.
 */
import { drawMotif } from '../draw/motifs';
import { cloud, glint, halo } from '../draw/ornaments';
import {
  box,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  jade,
  mix,
  oval,
  type Pen,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { clip, type Layer, sparks } from './clip';
import { crab } from './crab';

/**
 * The colours run across from x = -60 to 60, dark at both sides and lighter in the middle, which
 * makes the trunk look round.
 */
const bark = (g: Pen) => shade(g, -60, 0, 60, 0, '#4a2c1c', '#8a5a38', '#3a2015');

function trunk(g: Pen) {
  fill(g, oval(0, 214, 170, 26), 'rgba(10,6,4,.45)');
  const d =
    'M-34 210 C-16 150 -20 90 -32 30 L-120 -40 L-104 -56 L-20 0 L-10 -90 L14 -90 L20 -4 L104 -60 L120 -44 L34 34 C22 90 20 150 42 210 C70 214 84 222 96 232 L-92 232 C-78 220 -58 214 -34 210 Z';
  // The outline is 7 wide and centred on the path. The fill that follows covers its inner half, so
  // about 3.5 stays visible outside.
  stroke(g, d, ink.black, 7);
  fill(g, d, bark(g));
  stroke(g, 'M-10 190 C-2 140 -6 90 -12 40 M14 200 C6 150 10 90 12 30', 'rgba(30,14,8,.6)', 4);
}

const pink: Tone = { light: '#ffe3ea', plain: '#f59ab4', dark: '#c25678', deep: '#6e2440' };

/** Leaves in thick clouds. The deeper ones are darker, and blossoms grow between them. */
function leaves(g: Pen) {
  const next = random('wishes');
  const puffs = Array.from({ length: 46 }, (_, i) => {
    // The puffs lie on a spiral. 2.4 radians is close to the golden angle, so they do not line up
    // in rows, and the square root spreads them evenly over the area. Puff 0 has far ≈ 0.10 and
    // lies about 21 from the middle; puff 45 has far ≈ 0.99.
    const [turn, far] = [i * 2.4, Math.sqrt((i + 0.5) / 46)];
    return { x: Math.cos(turn) * far * 206, y: Math.sin(turn) * far * 112, r: 34 + next() * 22 };
  }).sort((a, b) => b.y - a.y);
  // All the dark ovals come before the first green one. Drawn puff by puff, the outlines would cut
  // across leaves that are already there.
  for (const { x, y, r } of puffs) fill(g, oval(x, y + 4, r + 5, r * 0.8 + 5), ink.black);
  for (const { x, y, r } of puffs) {
    // y grows downwards, so depth is 0 at the top (-112), 1 at the bottom (112) and 0.5 at y = 0.
    // The sort by falling y puts the low, dark puffs under the higher, lighter ones.
    const depth = (y + 112) / 224;
    const [lit, plain] = [mix(jade.light, jade.plain, depth), mix(jade.plain, jade.dark, depth)];
    fill(g, oval(x, y, r, r * 0.8), glowing(g, x - r * 0.3, y - r * 0.5, r * 1.5, lit, plain, jade.deep));
  }
  for (const { x, y, r } of puffs.filter((_, i) => i % 3 === 0))
    drawMotif(g, 'flower', x + r * 0.3, y, 20 + next() * 12, pink);
}

/**
 * The leaves must stay first in this list, because the shake of the tree treats its first layer
 * differently. The hanging things alternate, a coin at even and a lantern at odd indexes, and
 * these two kinds swing in opposite directions. Their heights repeat in threes: -28, -10, 8.
 */
const crown: Layer[] = [
  {
    w: 560,
    h: 360,
    y: -130,
    draw: leaves,
    moves: { rotation: [-1, 1, -1], scaleX: [1, 1.012, 1] },
  },
  ...[-196, -118, -40, 44, 120, 198].map(
    (x, i): Layer => ({
      w: 50,
      h: 80,
      x,
      y: -28 + (i % 3) * 18,
      draw(g) {
        stroke(g, 'M0 -38 L0 -10', scarlet.plain, 3);
        drawMotif(g, i % 2 ? 'lantern' : 'coin', 0, 8, 44, i % 2 ? scarlet : gold);
      },
      moves: { rotation: i % 2 ? [-7, 7, -7] : [6, -6, 6] },
    }),
  ),
];

const light: Layer = {
  w: 640,
  h: 520,
  y: -70,
  draw: (g) => halo(g, 0, 0, 250, gold.light, 18),
  alpha: [0.5, 0.8, 0.5],
};

/** The wishing tree. It sways, and shakes when the player makes a wish. */
function wishTree(): Puppet {
  const layers: Layer[] = [
    light,
    { w: 360, h: 500, draw: trunk },
    ...crown,
    ...sparks(8, 460, 260, gold, 'wish'),
  ];
  // The keys are layer indexes: 0 is the light, 1 the trunk, 2 the leaves, 3 to 8 the hanging
  // things, and the sparks follow. Only 2 to 8 turn. A layer added before the crown shifts these
  // numbers, so both uses of 2 below would have to change with it.
  const shaken = layers.map((_, i) => {
    const isCrown = i >= 2 && i < 2 + crown.length;
    const wide = i === 2 ? 4 : 22;
    // The swing starts and ends at 0 and halves before it stops: for a lantern -22, 22, -22, 22,
    // -11, 0. The last time equals the 700 ms of the motion.
    const turns = keyed(
      [0, 0],
      [90, -wide],
      [200, wide],
      [310, -wide],
      [420, wide],
      [540, -wide / 2],
      [700, 0],
    );
    return [`part${i}`, isCrown ? { rotation: turns } : {}] as const;
  });
  return clip(3200, layers, 0, { gongji: motion(700, Object.fromEntries(shaken), {}, 1) });
}

/** A small golden flag that catches the eye. */
const flag = (word: string): Puppet =>
  clip(1400, [
    {
      w: 84,
      h: 40,
      draw(g) {
        const shape = box(-38, -15, 76, 30, 8);
        fill(g, shape, shade(g, 0, -15, 0, 15, gold.light, gold.plain, gold.dark));
        stroke(g, shape, '#6b1210', 2);
        write(g, word, 0, 0, { size: 18, fill: '#8e1410', width: 0, fit: 66 });
      },
      moves: { scaleX: [1, 1.08, 1], scaleY: [1, 1.08, 1], rotation: [6, 9, 6] },
    },
  ]);

/** Glints on something precious. Each of the `places` has its position, its size and the time of its glint in ms. */
const glints = (...places: readonly [x: number, y: number, size: number, begin: number][]): Puppet =>
  clip(
    3600,
    places.map(([x, y, size, begin]) => ({
      w: size * 2,
      h: size * 2,
      x,
      y,
      // Nothing shows before `begin`. The light peaks 280 ms later and is gone after 700 ms, so a
      // `begin` of up to 2900 fits into the 3600 ms of the clip.
      draw: (g) => glint(g, 0, 0, size, gold.light),
      alpha: keyed([0, 0], [begin, 0], [begin + 280, 1], [begin + 700, 0]),
      moves: {
        rotation: keyed([0, 0], [begin, 0], [begin + 700, 40]),
        scaleX: keyed([0, 0.3], [begin, 0.3], [begin + 300, 1.1], [begin + 700, 0.4]),
        scaleY: keyed([0, 0.3], [begin, 0.3], [begin + 300, 1.1], [begin + 700, 0.4]),
      },
    })),
  );

/** The place to pray for luck: a slowly turning wheel of clouds, and a lotus with a burning lamp. */
function shrine(): Puppet {
  const wheel: Layer = {
    w: 600,
    h: 600,
    draw(g) {
      const rim = disc(0, 0, 288);
      fill(g, rim, glowing(g, 0, 0, 290, '#7a2a1c', '#4c1712', '#2a0c0a'));
      stroke(g, rim, ink.black, 8);
      // Narrower than the black line below it, so 1.75 of black remains on each side of the gold.
      stroke(g, rim, shade(g, 0, -290, 0, 290, gold.light, gold.plain, gold.dark), 4.5);
      for (const r of [196, 132]) stroke(g, disc(0, 0, r), 'rgba(255,214,130,.5)', 2);
      for (let i = 0; i < 10; i++) {
        // Angles count clockwise from the top, 36° apart, the first at 18° (x ≈ 0.31, y ≈ -0.95).
        // The spokes fill the band between the ring at 196 and the rim, and the clouds sit at 164,
        // midway between the two inner rings.
        const turn = ((i + 0.5) * Math.PI) / 5;
        const [x, y] = [Math.sin(turn), -Math.cos(turn)];
        stroke(g, `M${x * 196} ${y * 196} L${x * 284} ${y * 284}`, 'rgba(255,214,130,.38)', 2);
        cloud(g, x * 164, y * 164, 30, '#ffd98a');
      }
    },
    alpha: [1, 1],
  };
  const lotus: Layer = {
    w: 260,
    h: 200,
    y: -60,
    draw(g) {
      halo(g, 0, 0, 96, '#ffdf8a', 14);
      drawMotif(g, 'lotus', 0, 18, 150, pink);
      drawMotif(g, 'lantern', 0, -30, 62, scarlet);
    },
    moves: { y: [0, -5, 0] },
  };
  return clip(3600, [wheel, lotus, ...sparks(10, 380, 300, gold, 'luck')]);
}

/** An exploding firecracker: a flash, a ring of sparks, and smoke that drifts away. */
function burst(size: number, tone: Tone): Puppet {
  // Scale goes from 0.2 to `to` and then a tenth further, while `alpha` fades the part. With size
  // 0.8 the smoke reaches 0.96, then 1.056, and rises through -30 to -60.
  const part = (w: number, draw: Layer['draw'], to: number, alpha: number[], y = 0): Layer => ({
    w,
    h: w,
    draw,
    alpha,
    moves: { scaleX: [0.2, to, to * 1.1], scaleY: [0.2, to, to * 1.1], y: [0, y / 2, y] },
  });
  const sparkle: Layer['draw'] = (g) => {
    for (let i = 0; i < 16; i++) {
      const turn = (i * Math.PI) / 8;
      // Even rays are long and take the given tone, odd ones are short and golden. They start at
      // 24, which leaves the middle to the flash.
      const [dx, dy, r] = [Math.cos(turn), Math.sin(turn), i % 2 ? 60 : 86];
      stroke(g, `M${dx * 24} ${dy * 24} L${dx * r} ${dy * r}`, i % 2 ? gold.light : tone.light, 6);
      fill(g, disc(dx * r, dy * r, 5), '#fffbe0');
    }
  };
  const smoke: Layer['draw'] = (g) => {
    for (const [x, y, r] of [
      [-34, 8, 34],
      [30, 12, 38],
      [0, -22, 42],
    ] as const)
      fill(g, disc(x, y, r), glowing(g, x, y, r, 'rgba(240,226,210,.75)', 'rgba(200,180,170,0)'));
  };
  return clip(
    620,
    [
      part(220, smoke, size * 1.2, [0, 0.9, 0], -60),
      part(220, (g) => halo(g, 0, 0, 96, tone.light, 12), size, [1, 0.9, 0]),
      part(220, sparkle, size * 1.15, [1, 1, 0]),
    ],
    1,
  );
}

/** Lamps round the board where prizes are drawn. Every third one shines, and the light runs round. */
function runningLamps(width: number, height: number): Puppet {
  // Makes a picture of every third lamp of one side, lying flat and centred on 0. For 600 and 15
  // lamps, `apart` is 40, `reach` is 480, and the five lamps lie at -240, -120, 0, 120 and 240.
  // `lamps` must be a multiple of 3, or the rows do not fit together.
  const side = (length: number, lamps: number) => {
    const apart = length / lamps;
    const reach = length - 3 * apart;
    const draw = (g: Pen) => {
      for (let i = 0; i < lamps / 3; i++) {
        const x = 3 * apart * i - reach / 2;
        halo(g, x, 0, 15, gold.light, 8);
        fill(g, disc(x, 0, 5.5), glowing(g, x, 0, 6, '#fffdf0', gold.light, gold.plain));
        stroke(g, disc(x, 0, 5.5), gold.deep, 1);
      }
    };
    return { apart, reach, picture: { w: reach + 32, h: 32, draw } };
  };
  const [long, short] = [side(width, 15), side(height, 12)];
  // The sides go clockwise from the top left: right, down, left, up. Each one starts at its own
  // corner, and its last lamp stops one gap before the next, so no corner gets two lamps.
  const layers = [long, short, long, short].flatMap(({ apart, reach, picture }, corner) => {
    const [right, down] = [[1, 0, -1, 0][corner] ?? 0, [0, 1, 0, -1][corner] ?? 0];
    const x = corner === 0 || corner === 3 ? -width / 2 : width / 2;
    const y = corner < 2 ? -height / 2 : height / 2;
    // Three copies of the picture, each shifted by one lamp, fill the side and shine in turn. The
    // fourth moment repeats the first (for turn 0: 1, 0.3, 0.3, 1), so the light runs on without a
    // jump when the clip starts again.
    return [0, 1, 2].map((turn): Layer => {
      const along = turn * apart + reach / 2;
      return {
        ...picture,
        x: x + right * along,
        y: y + down * along,
        alpha: [0, 1, 2, 3].map((moment) => (moment % 3 === turn ? 1 : 0.3)),
        moves: { rotation: [90 * corner, 90 * corner] },
      };
    });
  });
  return clip(1200, layers);
}

/** The lantern of a floor. It is lit once the floor is cleared. */
const floorLantern = (isLit: boolean): Puppet =>
  clip(2800, [
    ...(isLit
      ? [
          {
            w: 190,
            h: 190,
            draw: (g: Pen) => halo(g, 0, 0, 90, gold.light),
            alpha: [0.6, 1, 0.6],
          } satisfies Layer,
        ]
      : []),
    {
      w: 150,
      h: 180,
      draw(g) {
        stroke(g, 'M0 -86 L0 -56', ink.black, 5);
        stroke(g, 'M0 -86 L0 -56', gold.plain, 2.4);
        drawMotif(g, 'lantern', 0, 4, 142, isLit ? scarlet : grey);
      },
      moves: { rotation: [-2.5, 2.5, -2.5] },
    },
  ]);

export const eventClips: Record<string, () => Puppet> = {
  denglong1: () => floorLantern(true),
  denglong2: () => floorLantern(false),
  bianpao_a: () => burst(0.8, scarlet),
  bianpao_b: () => burst(1.15, gold),
  bianpao_c: () => burst(1.6, scarlet),
  hongyunbeijing: shrine,
  // 600 / 15 gives gaps of 40 and 494 / 12 gives about 41, so the lamps look evenly spaced all
  // round.
  nihongdeng: () => runningLamps(600, 494),
  yaoqianshu: wishTree,
  sk_qipao: crab,
  keTiXian: () => flag('可提现'),
  QuanETiXian: () => flag('全额提现'),
  rexiao: () => flag('热销'),
  // The begins lie more than 700 ms apart, so one glint has gone out before the next appears: 200
  // to 900, 1100 to 1800, 2300 to 3000.
  shanguang01: () => glints([-34, -22, 20, 200], [30, 16, 15, 1100], [42, -26, 22, 2300]),
  shanguang02: () => glints([36, -18, 22, 900], [-40, 14, 15, 1900], [2, -34, 19, 2800]),
  shanguang04: () =>
    glints([-44, -40, 26, 100], [50, -20, 20, 1000], [12, 52, 24, 1900], [-30, 30, 16, 2700]),
};
