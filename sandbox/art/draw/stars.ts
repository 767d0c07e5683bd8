import { halo } from './ornaments';
import {
  apart,
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  type Pen,
  random,
  shade,
  stroke,
  type Tone,
} from './pen';
import { hills, mistBand, pavilion, pine, speck } from './scenes';

/** A long thin ray in both directions. */
function ray(g: Pen, long: number, wide: number, colour: string, turn: number) {
  at(
    g,
    0,
    0,
    1,
    () => {
      g.scale(1, wide / long);
      fill(g, disc(0, 0, long), glowing(g, 0, 0, long, '#ffffff', clear(colour, 0.55), clear(colour, 0)));
    },
    turn,
  );
}

/**
 * A shining star around 0, 0. Better grades have more rays, and from the fourth grade on a spark circles round the
 * star. `t` runs from 0 to 1 while the star pulses once.
 */
export function lifeStar(g: Pen, r: number, tone: Tone, grade: number, t = 0) {
  const breath = 1 + 0.08 * Math.sin(t * Math.PI * 2);
  fill(
    g,
    disc(0, 0, r),
    glowing(g, 0, 0, r, clear(tone.light, 0.75), clear(tone.plain, 0.3), clear(tone.plain, 0)),
  );
  apart(g, () => {
    g.globalAlpha *= 0.7;
    halo(g, 0, 0, r * 0.72 * breath, tone.light, 4 + 2 * Math.min(grade, 4));
  });
  for (const [turn, long] of [
    [0, 0.96],
    [90, 0.96],
    ...(grade > 2
      ? ([
          [45, 0.6],
          [-45, 0.6],
        ] as const)
      : []),
  ] as const)
    ray(g, r * long * breath, r * 0.045, tone.light, turn);
  fill(g, disc(0, 0, r * 0.3), glowing(g, 0, 0, r * 0.3, '#ffffff', '#ffffff', clear(tone.light, 0)));
  if (grade < 4) return;
  const angle = t * Math.PI * 2;
  at(g, Math.cos(angle) * r * 0.62, Math.sin(angle) * r * 0.3, 1, () =>
    fill(
      g,
      disc(0, 0, r * 0.1),
      glowing(g, 0, 0, r * 0.1, '#ffffff', clear(tone.light, 0.8), clear(tone.light, 0)),
    ),
  );
}

/** An unlit star, which shows where `lifeStar` will appear. */
export function darkStar(g: Pen, r: number) {
  fill(
    g,
    disc(0, 0, r * 0.5),
    glowing(g, 0, 0, r * 0.5, '#141a38', clear('#141a38', 0.8), clear('#2a3466', 0.25)),
  );
  stroke(g, disc(0, 0, r * 0.48), clear('#aebbe8', 0.55), r * 0.025);
  fill(
    g,
    disc(0, 0, r * 0.13),
    glowing(g, 0, 0, r * 0.13, '#c3cdf2', clear('#8c9ad0', 0.7), clear('#8c9ad0', 0)),
  );
}

/** The Milky Way over the mountains of the observatory. */
export function nightSky(g: Pen, w: number, h: number) {
  const horizon = h * 0.57;
  const next = random('night');
  g.fillStyle = shade(g, 0, 0, 0, horizon, '#050818', '#0b1434', '#1a2a5e', '#3d4a80', '#8d7b96');
  g.fillRect(0, 0, w, h);
  // Runs across the sky from the lower left to the upper right.
  const river = (along: number, aside: number): [number, number] => [
    w * (-0.15 + 1.3 * along) + aside * 0.5,
    horizon * (0.95 - 1.0 * along) + aside * 0.85,
  ];
  for (let i = 0; i < 90; i++) {
    const [x, y] = river(next(), (next() + next() + next() - 1.5) * 110);
    const r = 40 + next() * 80;
    const colour = ['#5b6fc4', '#7d6cc0', '#4a78b8', '#b08ab8'][i % 4]!;
    fill(g, disc(x, y, r), glowing(g, x, y, r, clear(colour, 0.1), clear(colour, 0.04), clear(colour, 0)));
  }
  const dot = (x: number, y: number, r: number, alpha: number) =>
    speck(g, x, y, r, clear(['#ffffff', '#cfdcff', '#ffe9cc'][Math.floor(next() * 3)]!, alpha));
  for (let i = 0; i < 1500; i++) {
    const [x, y] = river(next(), (next() + next() + next() - 1.5) * 130);
    dot(x, y, 0.3 + next() * 0.6, 0.25 + next() * 0.5);
  }
  for (let i = 0; i < 420; i++)
    dot(next() * w, next() ** 1.3 * horizon, 0.4 + next() * 0.8, 0.3 + next() * 0.6);

  hills(g, w, horizon + 30, 90, '#3c4674', '#77749a', next);
  mistBand(g, w, horizon + 66, 90, '#9a8fae', next);
  const near = hills(g, w, horizon + 96, 70, '#161d3c', '#2a3159', next);
  pavilion(g, w * 0.13, near(w * 0.13) + 8, 74, '#ffd890', '#0c1128', 2);
  pine(g, w * 0.04, near(w * 0.04) + 10, 70, '#0c1128', '#101a36');
  pine(g, w * 0.88, near(w * 0.88) + 12, 92, '#0c1128', '#101a36', -1);
  pine(g, w * 0.96, near(w * 0.96) + 14, 66, '#0c1128', '#101a36');
  g.fillStyle = shade(g, 0, horizon + 120, 0, h, clear('#0a0f24', 0), '#0a0f24', '#070a18');
  g.fillRect(0, horizon + 120, w, h);
}

/** A panel of dark silk with a fine bronze edge, for the text below the sky. */
export function nightPanel(g: Pen, w: number, h: number) {
  const shape = box(2, 2, w - 4, h - 4, 14);
  fill(g, shape, shade(g, 0, 0, 0, h, '#1c264f', '#131a3a', '#0d1229'));
  stroke(g, shape, '#0a0d1c', 4);
  stroke(g, shape, shade(g, 0, 0, 0, h, '#f1dca6', '#a47e48', '#6c5030'), 2);
  stroke(g, box(8, 8, w - 16, h - 16, 9), clear('#d9c08a', 0.28), 1);
}
