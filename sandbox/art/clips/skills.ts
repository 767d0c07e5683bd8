/*
 * Draws the battlefield effects for skills, shots, hits and buffs, and lists them by name as ready
 * designs. The drawing methods work out a picture from the moment `t` and keep nothing between
 * calls; scattered details come from generators that start again from a fixed seed in each call.
 * The easing helpers cut `t` into phases, and larger effects are put together from shared parts
 * such as the ground ring, the stones, the flames and the embers. One table holds the signs of the
 * buffs and serves both the lasting clips and the flashes with which a buff begins.
 */
import { drawMotif } from '../draw/motifs';
import { glint } from '../draw/ornaments';
import {
  at,
  blue,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  jade,
  mix,
  type Pen,
  poly,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  strokes,
  type Tone,
  write,
} from '../draw/pen';
import type { Design } from './films';

/**
 * The skills on the battlefield. The origin of each clip is a fighter's chest, and the ground lies 45 below. Blows
 * and shots go to the right.
 */

const GROUND = 45;

/** Runs from 0 to 1 between the moments `from` and `to`. */
const during = (t: number, from: number, to: number) => Math.min(1, Math.max(0, (t - from) / (to - from)));
/**
 * Starts fast and slows down towards the end: 0.5 gives 0.75. Past 1 the value would fall again,
 * so a moment that can leave the range from 0 to 1 has to go through `during` first.
 */
const out = (t: number) => 1 - (1 - t) ** 2;
/** The opacity of an effect: full until `from`, then fading out. */
const fade = (t: number, from = 0.65) => 1 - during(t, from, 1) ** 1.6;

const steel: Tone = { light: '#ffffff', plain: '#d3e2f2', dark: '#7d93ac', deep: '#2c3b4e' };
const thunder: Tone = { light: '#f2ecff', plain: '#a78bff', dark: '#5a3fd0', deep: '#24146a' };
const leaf: Tone = { light: '#eaffc8', plain: '#7fdc62', dark: '#2f8f3e', deep: '#124a20' };

/**
 * The light dies away to nothing at the radius `r`, because the last stop is the plain colour with
 * opacity 0. `strength` scales the other stops, so a caller can fade the whole glow with it.
 */
function glow(g: Pen, x: number, y: number, r: number, t: Tone, strength = 1) {
  fill(
    g,
    disc(x, y, r),
    glowing(
      g,
      x,
      y,
      r,
      clear('#ffffff', strength),
      clear(t.light, strength * 0.7),
      clear(t.plain, strength * 0.3),
      clear(t.plain, 0),
    ),
  );
}

/** A ring that spreads over the ground. */
function shock(g: Pen, t: number, reach: number, tone: Tone) {
  // `during` stops at 0 and 1, so callers can hand over a phase unchecked: before the blow and
  // after it nothing is drawn.
  if (t <= 0 || t >= 1) return;
  const r = reach * out(t);
  g.save();
  g.translate(0, GROUND);
  g.scale(1, 0.3);
  // The broad stroke lies under the narrow bright one, and both get thinner as the ring grows.
  // With a reach of 150 and t = 0.5 the radius is 112.5 and the widths are 15 and 6.
  stroke(g, disc(0, 0, r), clear(tone.plain, 0.5 * (1 - t)), 26 * (1 - t) + 2);
  stroke(g, disc(0, 0, r), clear(tone.light, 0.95 * (1 - t)), 10 * (1 - t) + 1);
  g.restore();
}

/** Earth and stones that a blow throws up. */
function debris(g: Pen, t: number, seed: string, reach = 90) {
  if (t <= 0 || t >= 1) return;
  // The generator starts again in each frame, and each stone takes its numbers in a fixed order. A
  // call of `next` made only in some frames would shift the values of all later stones and make
  // them jump.
  const next = random(seed);
  for (let i = 0; i < 11; i++) {
    const way = (next() - 0.5) * 2 * reach;
    const high = 40 + next() * 80;
    const size = 4 + next() * 7;
    const x = way * out(t);
    // A parabola: 4t(1 - t) is 0 at both ends and 1 in the middle. A stone with a height of 80 is
    // at y = -35 at t = 0.5 and back on the ground at t = 1.
    const y = GROUND - high * 4 * t * (1 - t);
    // The last argument is a turn in degrees. It takes the fourth number of each stone, so stones
    // tumble either way, by up to 200 degrees at the end.
    at(
      g,
      x,
      y,
      1,
      () => {
        const shape = poly([
          [-size, -size * 0.5],
          [size * 0.3, -size],
          [size, size * 0.4],
          [-size * 0.4, size * 0.8],
        ]);
        fill(g, shape, clear('#6d4a2c', 1 - t));
        stroke(g, shape, clear(ink.black, 0.7 * (1 - t)), 1.4);
      },
      t * 400 * (next() - 0.5),
    );
  }
}

/** The trail of a blade on a flattened circle, between two angles. It is thinner at its beginning. */
function trail(g: Pen, r: number, from: number, to: number, width: number, tone: Tone, alpha: number) {
  const layer = (share: number, colour: string) => {
    const outer: [number, number][] = [];
    const inner: [number, number][] = [];
    // The outer edge runs forwards and the inner edge is collected backwards, so that the two
    // lists joined together go once round the band without crossing it.
    for (let i = 0; i <= 18; i++) {
      const a = from + ((to - from) * i) / 18;
      // The width grows from 0 at `from` to its full value at `to`; halfway along it is about 0.6
      // of that. The lines below put 35 percent of it outside the radius and 65 percent inside.
      const w = width * share * Math.sin((i / 18) * Math.PI * 0.5) ** 1.5;
      outer.push([Math.cos(a) * (r + w * 0.35), Math.sin(a) * (r + w * 0.35)]);
      inner.unshift([Math.cos(a) * (r - w * 0.65), Math.sin(a) * (r - w * 0.65)]);
    }
    fill(g, poly([...outer, ...inner]), colour);
  };
  // From the widest and faintest layer to the narrowest and brightest, because each one is painted
  // over the last.
  layer(1.25, clear(tone.plain, 0.4 * alpha));
  layer(0.9, clear(tone.light, 0.85 * alpha));
  layer(0.45, clear('#ffffff', alpha));
}

/** A sweep over half a circle in front of the caster. */
function sweep(g: Pen, t: number, tone: Tone) {
  // The blade needs only the first half of the clip. It starts at -2.5 radians and covers 3.7, so
  // it ends at 1.2.
  const done = out(during(t, 0, 0.5));
  g.save();
  g.translate(0, 18);
  g.scale(1, 0.52);
  trail(g, 132, -2.5, -2.5 + 3.7 * done, 74, tone, fade(t, 0.45));
  g.restore();
  shock(g, during(t, 0.3, 1), 150, tone);
  const next = random('sweep');
  for (let i = 0; i < 12; i++) {
    const a = -2 + next() * 3.1;
    // The distance is drawn before the test below, also for sparks that are not shown yet.
    // Otherwise the sparks would change places as the blade moves on.
    const d = 130 + 40 * out(during(t, 0.25, 1)) * next();
    // A spark lights up once the blade has passed its angle. The pen is no longer flattened here,
    // so the shift of 18 and the factor 0.52 are applied by hand and must match the transform of
    // the trail.
    if (a < -2.5 + 3.7 * done)
      glint(g, Math.cos(a) * d, 18 + Math.sin(a) * d * 0.52, 11 * fade(t, 0.3), tone.light, fade(t, 0.3));
  }
}

/** A blade of light that comes down on a single enemy. */
function cleave(g: Pen, t: number, tone: Tone) {
  // Squaring makes the fall gather speed: halfway through it, at t = 0.14, only a quarter of the
  // 170 is covered and y is -167.5.
  const fall = during(t, 0, 0.28) ** 2;
  const y = -210 + fall * 170;
  if (t < 0.62)
    at(g, 6, y, 1, () => {
      g.globalAlpha = fade(t, 0.34);
      // The gradient is transparent at the top and solid from y = 20 down, so the blade seems to
      // grow out of the light above it.
      const fading = (colour: string) =>
        shade(g, 0, -110, 0, 20, clear(colour, 0), clear(colour, 0.9), colour);
      const blade = 'M-16 -120 Q-46 0 -8 92 L4 104 L18 84 Q52 0 22 -120 Z';
      // Half opacity for the wide aura only. Doubling it afterwards gives the blade its own fading
      // back, which a fixed value would lose.
      g.globalAlpha *= 0.5;
      fill(g, 'M-30 -140 Q-66 0 -12 112 L4 122 L24 104 Q74 0 36 -140 Z', fading(tone.plain));
      g.globalAlpha *= 2;
      fill(g, blade, fading(tone.light));
      fill(g, 'M-2 -118 Q-12 0 2 90 Q16 0 10 -118 Z', fading('#ffffff'));
    });
  // Starts at the very moment when the fall ends, so both uses of 0.28 have to change together, as
  // well as the one for the stones.
  const hit = during(t, 0.28, 1);
  if (hit > 0) {
    glow(g, 0, 20, 100 * (1 - hit * 0.4), tone, (1 - hit) ** 1.5);
    // Nine rays, 40 degrees apart, make a full circle. They shoot out from a length of 60 to 150
    // while they fade.
    for (let i = 0; i < 9; i++)
      at(
        g,
        0,
        24,
        1,
        () => fill(g, `M-5 0 L0 ${-60 - 90 * out(hit)} L5 0 Z`, clear('#ffffff', 0.9 * (1 - hit))),
        i * 40 + 12,
      );
    stroke(
      g,
      'M-64 47 L-30 42 L-12 50 L10 43 L34 51 L70 45 M-12 50 L-20 58 M34 51 L44 60',
      clear(ink.black, 0.75 * fade(hit, 0.4)),
      4,
    );
  }
  shock(g, hit, 130, tone);
  debris(g, during(t, 0.28, 1), 'cleave');
}

/** A charge through a whole row. */
function charge(g: Pen, t: number, tone: Tone) {
  const next = random('charge');
  for (let i = 0; i < 17; i++) {
    // All three numbers are taken before a streak can be skipped, so each streak keeps its row,
    // delay and length in all frames.
    const [y, late, long] = [(next() - 0.5) * 110, next() * 0.35, 70 + next() * 110];
    // Each streak is under way for half of the clip. The delay stays below 0.35, so the last one
    // is gone by 0.85.
    const p = during(t, late, late + 0.5);
    if (p <= 0 || p >= 1) continue;
    const x = -230 + p * 420;
    fill(
      g,
      `M${x - long} ${y} L${x} ${y - 3.6} L${x + 12} ${y} L${x} ${y + 3.6} Z`,
      clear(i % 3 ? tone.light : '#ffffff', Math.sin(p * Math.PI)),
    );
  }
  const rush = during(t, 0.05, 0.5);
  if (rush > 0 && rush < 1)
    at(g, -200 + rush * 330, 0, 1, () => {
      g.globalAlpha = Math.sin(rush * Math.PI) ** 0.5;
      fill(g, 'M-170 -6 C-90 -52 -10 -46 76 0 C-10 46 -90 52 -170 6 L-70 0 Z', clear(tone.plain, 0.55));
      fill(g, 'M-120 -2 C-60 -30 0 -28 62 0 C0 28 -60 30 -120 2 L-40 0 Z', tone.light);
      fill(g, 'M-50 0 Q10 -12 58 0 Q10 12 -50 0 Z', '#ffffff');
    });
  // Set to the dart above: at t = 0.34 `rush` is about 0.64 and the dart is near x = 13, so the
  // flash at x = 10 goes off just as it gets there.
  const hit = during(t, 0.34, 1);
  if (hit > 0) {
    glow(g, 10, 0, 84, tone, (1 - hit) ** 1.4);
    for (let i = 0; i < 8; i++)
      at(
        g,
        10,
        0,
        1,
        () => fill(g, `M-4 0 L0 ${-30 - 80 * out(hit)} L4 0 Z`, clear(tone.light, 1 - hit)),
        i * 45 + 20,
      );
  }
  debris(g, hit, 'charge', 110);
}

/** One flickering tongue of a fire. */
function tongue(g: Pen, x: number, foot: number, high: number, wide: number, t: number, phase: number) {
  // Two whole waves between t = 0 and t = 1, so the flame ends as it began and can be repeated
  // without a jump. `phase` keeps neighbouring flames from swaying together.
  const lick = (k: number) => Math.sin(t * Math.PI * 4 + phase + k) * wide * 0.35;
  // The outline shrinks towards the foot, so the inner flames stand on the same ground as the
  // outer one. The swaying is not scaled with `s`; all three layers lean equally far.
  const shape = (s: number) =>
    `M${x - wide * s} ${foot} C${x - wide * 1.3 * s + lick(0)} ${foot - high * 0.4 * s} ${x - wide * 0.2 * s + lick(1)} ${foot - high * 0.55 * s} ${x + lick(2)} ${foot - high * s} C${x + wide * 0.7 * s + lick(1.5)} ${foot - high * 0.6 * s} ${x + wide * 1.3 * s + lick(0.5)} ${foot - high * 0.35 * s} ${x + wide * s} ${foot} Q${x} ${foot + wide * 0.5 * s} ${x - wide * s} ${foot} Z`;
  fill(g, shape(1), shade(g, 0, foot - high, 0, foot, '#e8391a', '#f46a1e', '#b51d12'));
  fill(g, shape(0.7), shade(g, 0, foot - high * 0.7, 0, foot, '#ff9a28', '#ffc23c'));
  fill(g, shape(0.4), '#fff3b0');
}

function embers(g: Pen, t: number, tone: Tone, wide: number, high: number, count: number, seed: string) {
  const next = random(seed);
  for (let i = 0; i < count; i++) {
    const [x, late, size] = [(next() - 0.5) * 2 * wide, next(), 2 + next() * 4];
    // `late` sets an ember somewhere on its way at t = 0, and the remainder sends it back to the
    // ground after it has shrunk to nothing at the top. At t = 1 each ember is where it started.
    const p = (t + late) % 1;
    fill(
      g,
      disc(x + Math.sin(p * 6 + i) * 8, GROUND - p * high, size * (1 - p)),
      clear(i % 2 ? tone.light : tone.plain, 1 - p),
    );
  }
}

function blaze(g: Pen, t: number) {
  // The height shoots up in the first 0.3 and sinks again from 0.7 on. The product keeps both in
  // one factor for flames and glow.
  const up = out(during(t, 0, 0.3)) * fade(t, 0.7);
  // Stays in force for the glow, the flames and the embers, so the whole fire vanishes together, a
  // little after it has begun to sink.
  g.globalAlpha = fade(t, 0.78);
  glow(g, 0, 10, 120, { ...gold, plain: '#ff6a1e' }, 0.5 * up);
  // From the sides to the middle, so that the tallest flame is painted last and stands in front.
  for (const [x, high, wide, phase] of [
    [-46, 120, 22, 0],
    [44, 132, 24, 2],
    [-22, 176, 28, 4],
    [22, 168, 28, 1],
    [0, 205, 32, 3],
  ] as const)
    tongue(g, x, GROUND + 6, high * up + 6, wide * (0.5 + up / 2), t, phase);
  embers(g, t, { ...gold, plain: '#ff7a2a' }, 70, 220, 18, 'blaze');
}

/** A bolt of lightning from the sky to the ground. Each `seed` gives another shape. */
function bolt(g: Pen, seed: string, x: number, tone: Tone, strength: number) {
  const next = random(seed);
  const way: [number, number][] = [[x + (next() - 0.5) * 60, -200]];
  // Eight bends on the way down, each about 27 lower than the one before. The 245 is the distance
  // from -200 to the ground and has to follow if `GROUND` changes.
  for (let i = 1; i < 9; i++) way.push([x + (next() - 0.5) * 52, -200 + (i / 9) * 245]);
  // The last point gets no random shift: the bolt strikes exactly at `x`.
  way.push([x, GROUND]);
  // Mitred corners would stick out as long spikes at the sharp bends.
  g.lineJoin = 'bevel';
  strokes(
    g,
    poly(way, false, true),
    [clear(tone.dark, 0.35 * strength), 24],
    [clear(tone.plain, 0.8 * strength), 11],
    [clear('#ffffff', strength), 4.6],
  );
  // Side branches leave the bolt at two of its bends. `way` has ten points, so both indices exist
  // and the cast below holds.
  for (const i of [3, 5]) {
    const [fx, fy] = way[i] as [number, number];
    const fork: [number, number][] = [
      [fx, fy],
      [fx + (next() - 0.5) * 90, fy + 24],
      [fx + (next() - 0.5) * 150, fy + 60],
    ];
    stroke(g, poly(fork, false, true), clear(tone.light, 0.85 * strength), 3);
  }
}

function lightning(g: Pen, t: number, tone: Tone) {
  // The number of the current flash, five to a clip. Inside this method the name hides the
  // imported `strokes`, which therefore cannot be called here.
  const strokes = Math.floor(t * 5);
  // Falls from 1 to 0 during each flash: at t = 0.5 flash 2 is half over and the value is 0.5.
  const fresh = 1 - (t * 5 - strokes);
  if (t < 0.8) {
    // The number is part of the seed, so a bolt keeps its shape while it dims and the next flash
    // brings a new one. The last fifth of the clip has no bolt, only rings and sparks.
    bolt(g, `bolt${strokes}`, strokes % 2 ? 16 : -8, tone, 0.45 + fresh * 0.55);
    // Only flashes 0 and 2 have a second bolt, the first to the left at -50, the other to the
    // right at 52.
    if (strokes % 2 === 0) bolt(g, `side${strokes}`, strokes % 4 ? 52 : -50, tone, fresh * 0.8);
    glow(g, 0, GROUND - 6, 60 + 50 * fresh, tone, 0.5 + fresh * 0.5);
  }
  shock(g, during(t, 0.05, 0.6), 120, tone);
  shock(g, during(t, 0.4, 1), 120, tone);
  embers(g, t, tone, 64, 90, 14, 'lightning');
}

/** An arrow that points to the right, with its tip at 0, 0. */
function arrow(g: Pen, tone: Tone = scarlet) {
  // The wider black line shows on both sides of the brown one as an outline. The head below is
  // done the same way.
  stroke(g, 'M-70 0 L-8 0', ink.black, 5.4);
  stroke(g, 'M-70 0 L-8 0', '#a8733e', 3);
  fill(g, 'M-16 -7 L2 0 L-16 7 L-11 0 Z', ink.black);
  fill(g, 'M-13 -4.6 L0 0 L-13 4.6 L-10 0 Z', steel.light);
  for (const d of ['M-74 -8 L-60 -8 L-50 0 L-64 0 Z', 'M-74 8 L-60 8 L-50 0 L-64 0 Z']) {
    fill(g, d, tone.plain);
    stroke(g, d, ink.black, 1.3);
  }
}

function arrowRain(g: Pen, t: number) {
  const next = random('arrows');
  // The landing places are fixed before anything is drawn. The last arrow sets out before 0.42 and
  // needs 0.22, so all have landed by 0.64.
  const shafts = Array.from({ length: 15 }, () => ({
    x: (next() - 0.5) * 190,
    y: GROUND + (next() - 0.5) * 30,
    late: next() * 0.42,
  }));
  // Arrows that land further down are nearer to the viewer and have to be painted over the others.
  shafts.sort((a, b) => a.y - b.y);
  for (const [i, { x, y, late }] of shafts.entries()) {
    const p = during(t, late, late + 0.22);
    if (p <= 0) continue;
    // The way still to go. Halfway, an arrow is 125 above its target and 52.5 to the left; this
    // slope of 1 to 0.42 is the 67 degrees to which the arrow is turned below.
    const left = (1 - p) * 250;
    // After landing the shaft quivers by up to 5 degrees and is still after a sixth of the clip.
    // The comparison with exactly 1 is sound because `during` cuts off there.
    const sway = p === 1 ? Math.sin((t - late) * 70) * 5 * Math.max(0, 1 - (t - late - 0.22) * 6) : 0;
    g.save();
    g.globalAlpha = fade(t, 0.8);
    at(
      g,
      x - left * 0.42,
      y - left,
      0.86,
      () => {
        if (p < 1) fill(g, 'M-200 -1.6 L-70 -3.4 L-70 3.4 L-200 1.6 Z', clear('#fff6d0', 0.7));
        arrow(g, i % 3 ? scarlet : gold);
      },
      67 + sway,
    );
    g.restore();
    // The flash begins 0.02 before the arrow lands, so it is already visible at the impact.
    const hit = during(t, late + 0.2, late + 0.42);
    if (hit > 0 && hit < 1) glint(g, x, y, 17 * (1 - hit), '#fff2c0', 1 - hit);
  }
}

/** A great arrow in flight. The animation is a loop, because the flight may take any time. */
function greatArrow(g: Pen, t: number, tone: Tone) {
  glow(g, 34, 0, 42, tone, 0.75);
  fill(g, 'M-130 0 C-60 -26 10 -22 56 0 C10 22 -60 26 -130 0 Z', clear(tone.plain, 0.45));
  for (let i = 0; i < 3; i++) {
    // Three rings, a third of a cycle apart. A ring has faded to nothing when it jumps back to the
    // front, and t = 1 gives the same picture as t = 0.
    const p = (t + i / 3) % 1;
    g.save();
    g.translate(40 - p * 140, 0);
    g.scale(0.34, 1);
    stroke(g, disc(0, 0, 12 + p * 20), clear(tone.light, 1 - p), 4);
    g.restore();
  }
  at(g, 58, 0, 1.25, () => arrow(g, tone));
}

function orb(g: Pen, t: number, tone: Tone) {
  for (let i = 0; i < 9; i++) {
    // Position in the tail, 0 at the ball and 1 at the far end. For i = 4 and t = 0.5 it is 0.5:
    // the disc lies at x = -30 with a radius of 9.5 and takes the plain colour.
    const p = (i + t) / 9;
    fill(
      g,
      disc(20 - p * 100, Math.sin(i * 2 + t * 6) * 9 * p, 19 * (1 - p)),
      clear(p < 0.4 ? tone.light : tone.plain, 0.7 * (1 - p)),
    );
  }
  glow(g, 24, 0, 40, tone, 0.9);
  // The centre of the gradient lies up and left of the middle of the disc, which makes it look
  // like a ball.
  fill(g, disc(24, 0, 17), glowing(g, 20, -5, 22, '#ffffff', tone.light, tone.plain, tone.dark));
  glint(g, 30, -8, 9, '#ffffff');
}

/** Light from above on a healed fighter. */
function column(g: Pen, t: number, tone: Tone) {
  // Swells and is gone at about t = 0.87. Without the limit of 1 the sine would turn negative, and
  // a negative number to the power of 0.7 is NaN.
  const a = Math.sin(Math.min(1, t * 1.15) * Math.PI) ** 0.7;
  g.fillStyle = shade(
    g,
    0,
    -170,
    0,
    GROUND,
    clear(tone.light, 0),
    clear(tone.light, 0.55 * a),
    clear(tone.plain, 0.35 * a),
  );
  g.fillRect(-48, -170, 96, 170 + GROUND);
  g.save();
  g.translate(0, GROUND);
  g.scale(1, 0.3);
  fill(g, disc(0, 0, 66), clear(tone.plain, 0.35 * a));
  stroke(g, disc(0, 0, 62), clear(tone.light, a), 8);
  stroke(g, disc(0, 0, 44), clear('#ffffff', 0.8 * a), 4);
  g.restore();
}

function blessing(g: Pen, t: number, tone: Tone) {
  column(g, t, tone);
  const next = random('petals');
  for (let i = 0; i < 14; i++) {
    const [late, wide] = [next() * 0.4, 34 + next() * 42];
    const p = during(t, late, late + 0.6);
    if (p <= 0 || p >= 1) continue;
    // An angle in radians. Each petal makes a little more than one turn on its way up, and the
    // factor 57 below turns the angle roughly into degrees.
    const a = i * 1.7 + p * 7;
    at(
      g,
      Math.cos(a) * wide * (1 - p * 0.4),
      GROUND - p * 190 + Math.sin(a) * 12,
      0.7 + 0.5 * Math.sin(p * Math.PI),
      () => {
        const petal = 'M0 10 C-10 2 -7 -10 0 -13 C7 -10 10 2 0 10 Z';
        fill(g, petal, shade(g, 0, -12, 0, 10, '#ffffff', '#ffb9d2', '#ee6f9c'));
        stroke(g, petal, clear('#8a2a4c', 0.7), 1.1);
      },
      a * 57,
    );
  }
}

function cross(g: Pen, x: number, y: number, r: number, alpha: number) {
  // Half the width of an arm. The outline goes round the twelve corners from the top left.
  const w = r * 0.34;
  const shape = `M${x - w} ${y - r} L${x + w} ${y - r} L${x + w} ${y - w} L${x + r} ${y - w} L${x + r} ${y + w} L${x + w} ${y + w} L${x + w} ${y + r} L${x - w} ${y + r} L${x - w} ${y + w} L${x - r} ${y + w} L${x - r} ${y - w} L${x - w} ${y - w} Z`;
  g.lineJoin = 'round';
  stroke(g, shape, clear(leaf.deep, alpha), 4);
  fill(g, shape, clear(leaf.light, alpha));
}

/** Healing rain. */
function rain(g: Pen, t: number, tone: Tone) {
  column(g, t, tone);
  const next = random('rain');
  for (let i = 0; i < 20; i++) {
    const [x, late] = [(next() - 0.5) * 150, next() * 0.6];
    const p = during(t, late, late + 0.26);
    if (p > 0 && p < 1) {
      const y = -180 + p * 220;
      fill(
        g,
        `M${x} ${y - 26} Q${x + 5} ${y} ${x} ${y + 5} Q${x - 5} ${y} ${x} ${y - 26} Z`,
        clear(tone.light, 0.95),
      );
    }
    // The cross starts rising just before its drop arrives at y = 40. Only every third drop sends
    // one up, so 7 of the 20 do.
    const rise = during(t, late + 0.22, late + 0.62);
    if (i % 3 === 0 && rise > 0 && rise < 1)
      cross(g, x * 0.75, 30 - rise * 90, 13 * Math.sin(rise * Math.PI) ** 0.5, 1 - rise ** 2);
  }
}

/** A bell of light over a fighter who is protected. */
function bell(g: Pen, t: number, tone: Tone) {
  const open = out(during(t, 0, 0.25));
  const a = fade(t, 0.7);
  // The origin moves to the ground, so the bell grows upwards from its rim and does not swell
  // around the chest.
  at(g, 0, GROUND, 0.4 + 0.6 * open, () => {
    const dome = 'M-82 0 C-86 -130 -44 -172 0 -174 C44 -172 86 -130 82 0 Q0 24 -82 0 Z';
    fill(
      g,
      dome,
      glowing(
        g,
        0,
        -84,
        110,
        clear(tone.light, 0.05 * a),
        clear(tone.plain, 0.2 * a),
        clear(tone.light, 0.65 * a),
      ),
    );
    // A clip region can only be taken back by restoring the saved state; otherwise it would also
    // cut the outline of the dome below.
    g.save();
    g.beginPath();
    g.rect(-90, -180, 180, 200);
    g.clip();
    for (let row = 0; row < 6; row++)
      for (let i = -3; i <= 3; i++) {
        // A honeycomb: every other row is shifted by half a cell. The sixth of pi added further
        // down turns the cells so that a corner points upwards and the rows fit together.
        const [x, y] = [i * 30 + (row % 2) * 15, -12 - row * 26];
        // Leaves out cells whose middle lies near or beyond the edge of the dome. In the lowest
        // row x = 60 gives 0.80 and stays, while x = 90 gives 1.17 and is skipped.
        if (Math.hypot(x / 78, (y + 40) / 130) > 0.94) continue;
        // A band of light runs down the bell and reaches a third of its height either way. A cell
        // at y = -38 is 0.78 of the way down and shines brightest at about t = 0.53. The factor
        // 1.3 carries the band past the foot, so the lowest row is dark again at the end.
        const lit = Math.max(0, 1 - Math.abs((y + 174) / 174 - during(t, 0.2, 0.75) * 1.3) * 3);
        const cell = Array.from({ length: 6 }, (_, k): [number, number] => {
          const turn = (k / 6) * Math.PI * 2 + Math.PI / 6;
          return [x + Math.cos(turn) * 16, y + Math.sin(turn) * 16];
        });
        stroke(g, poly(cell), clear(tone.light, (0.35 + 0.65 * lit) * a), 1.6 + lit * 2.4);
      }
    g.restore();
    stroke(g, dome, clear(tone.plain, 0.6 * a), 8);
    stroke(g, dome, clear('#ffffff', a), 3);
  });
  shock(g, during(t, 0.05, 0.6), 120, tone);
}

/** Eight trigrams on the ground, out of which a summoned fighter steps. */
function summons(g: Pen, t: number, tone: Tone) {
  // As with the column of light, the limit of 1 keeps the sine from turning negative under the
  // power. The circle is gone at about t = 0.91.
  const a = Math.sin(Math.min(1, t * 1.1) * Math.PI) ** 0.5;
  g.save();
  g.translate(0, GROUND);
  // Flattening has to come before the turn. The circle then spins within the plane of the ground;
  // the other way round the whole ellipse would tilt.
  g.scale(1, 0.34);
  g.rotate(t * 1.6);
  fill(
    g,
    disc(0, 0, 118),
    glowing(g, 0, 0, 118, clear('#ffffff', 0.7 * a), clear(tone.plain, 0.5 * a), clear(tone.plain, 0.1 * a)),
  );
  for (const [r, w] of [
    [116, 8],
    [84, 4],
    [40, 5],
  ] as const)
    stroke(g, disc(0, 0, r), clear(tone.light, a), w);
  for (let i = 0; i < 8; i++)
    at(
      g,
      0,
      0,
      1,
      () => {
        for (const y of [-108, -100, -92]) stroke(g, `M-13 ${y} L13 ${y}`, clear('#ffffff', a), 4);
      },
      i * 45,
    );
  g.restore();
  for (let i = 0; i < 7; i++) {
    const x = (i - 3) * 30;
    // The beams start in three groups, at 0.1, 0.2 and 0.3, and all are back in the ground at
    // 0.95.
    const high = 150 * Math.sin(during(t, 0.1 + (i % 3) * 0.1, 0.95) * Math.PI);
    g.fillStyle = shade(g, 0, GROUND - high, 0, GROUND, clear(tone.light, 0), clear(tone.light, 0.65 * a));
    g.fillRect(x - 7, GROUND - high, 14, high);
  }
  embers(g, t, tone, 90, 130, 16, 'summons');
}

function cuts(g: Pen, t: number, tone: Tone) {
  for (const [turn, late] of [
    [-38, 0],
    [44, 0.14],
  ] as const) {
    const p = during(t, late, late + 0.3);
    // Only the time before the cut is skipped. Afterwards `p` stays at 1, and the cut keeps its
    // full length while it gets thinner and fades.
    if (p <= 0) continue;
    at(
      g,
      0,
      0,
      1,
      () => {
        const [long, thin] = [84 * out(p), 11 * fade(t, 0.3)];
        fill(
          g,
          `M${-long} 0 Q0 ${-thin * 1.7} ${long} 0 Q0 ${thin * 1.7} ${-long} 0 Z`,
          clear(tone.plain, 0.8 * fade(t, 0.4)),
        );
        fill(
          g,
          `M${-long} 0 Q0 ${-thin * 0.8} ${long} 0 Q0 ${thin * 0.8} ${-long} 0 Z`,
          clear('#ffffff', fade(t, 0.4)),
        );
      },
      turn,
    );
  }
  const next = random('cuts');
  for (let i = 0; i < 9; i++) {
    const [a, d] = [next() * 6.3, 20 + 60 * out(t) * (0.4 + next())];
    fill(
      g,
      disc(Math.cos(a) * d, Math.sin(a) * d, 5 * (1 - t)),
      clear(i % 2 ? '#ffe9a8' : tone.plain, 1 - t),
    );
  }
}

function pierced(g: Pen, t: number) {
  glow(g, 0, 0, 56, gold, (1 - t) ** 2);
  for (let i = 0; i < 7; i++)
    at(
      g,
      0,
      0,
      1,
      () => fill(g, `M-3.4 0 L0 ${-18 - 48 * out(t)} L3.4 0 Z`, clear('#fff2c4', 1 - t)),
      i * 51 + 10,
    );
  // The tip drives from x = 8 to 18 in the first fifth. Then the arrow stays, trembling less and
  // less.
  at(
    g,
    18 - 10 * (1 - out(during(t, 0, 0.2))),
    0,
    0.9,
    () => {
      g.globalAlpha = fade(t, 0.5);
      arrow(g);
    },
    Math.sin(t * 30) * 5 * (1 - t),
  );
}

function scattered(g: Pen, t: number, tone: Tone) {
  glow(g, 0, 0, 30 + 56 * out(t), tone, (1 - t) ** 1.3);
  stroke(g, disc(0, 0, 70 * out(t)), clear(tone.light, 1 - t), 12 * (1 - t) + 1);
  for (let i = 0; i < 10; i++)
    at(
      g,
      0,
      0,
      1,
      () => {
        // All shards are drawn pointing upwards at the same distance, from 20 to 82, and the turn
        // below spreads them over the circle.
        const y = -20 - 62 * out(t);
        fill(g, `M-6 ${y} L0 ${y - 22} L6 ${y} L0 ${y + 10} Z`, clear(i % 2 ? '#ffffff' : tone.light, 1 - t));
      },
      i * 36 + t * 50,
    );
}

/** The signs that circle round a fighter or hang over him as long as a buff lasts. */
const signs: Record<string, (g: Pen, t: number) => void> = {
  stun(g, t) {
    // A third of a turn per clip is enough: each star then stands where its neighbour was, and the
    // loop closes. Sorting paints the stars at the back first.
    const stars = [0, 1, 2]
      .map((i) => (i / 3 + t / 3) * Math.PI * 2)
      .sort((a, b) => Math.sin(a) - Math.sin(b));
    g.save();
    g.scale(1, 0.36);
    stroke(g, disc(0, 0, 34), clear('#fff0a0', 0.6), 4);
    g.restore();
    for (const a of stars)
      drawMotif(g, 'star', Math.cos(a) * 34, Math.sin(a) * 12, 20 + Math.sin(a) * 5, gold);
  },
  burn(g, t) {
    for (const [x, high, phase] of [
      [-28, 44, 0],
      [26, 50, 2],
      [0, 62, 4],
    ] as const)
      tongue(g, x, GROUND, high, 12, t, phase);
  },
  chaos(g, t) {
    g.save();
    g.scale(1, 0.6);
    // One whole turn per clip, made after the flattening, so the spiral spins inside a lying
    // ellipse.
    g.rotate(t * Math.PI * 2);
    g.lineCap = 'round';
    strokes(
      g,
      'M0 0 C10 -10 20 4 8 14 C-8 24 -28 8 -20 -12 C-10 -34 28 -32 36 -4',
      [purple.deep, 8],
      [purple.light, 4],
    );
    g.restore();
  },
  attup(g, t) {
    for (const i of [0, 1]) {
      // Two arrowheads, half a cycle apart. Their opacity is 0 at both ends of the way, which
      // hides the jump back.
      const p = (t + i / 2) % 1;
      const y = 14 - p * 34;
      const d = `M-20 ${y + 12} L0 ${y - 8} L20 ${y + 12} L20 ${y + 22} L0 ${y + 3} L-20 ${y + 22} Z`;
      const a = Math.sin(p * Math.PI);
      stroke(g, d, clear(scarlet.deep, a), 5);
      fill(g, d, clear(mix(scarlet.plain, '#ffb040', p), a));
    }
  },
  defup(g, t) {
    for (let i = 0; i < 3; i++) {
      const a = (i / 3 + t / 3) * Math.PI * 2;
      g.save();
      // Shields at the back are faint, down to 0.1, and those in front are fully opaque.
      g.globalAlpha = 0.55 + 0.45 * Math.sin(a);
      drawMotif(g, 'shield', Math.cos(a) * 48, Math.sin(a) * 12, 24 + Math.sin(a) * 6, blue);
      g.restore();
    }
  },
  taunt(g, t) {
    at(g, 0, -34, 0.85 + 0.2 * Math.abs(Math.sin(t * Math.PI * 2)), () => {
      g.lineCap = 'round';
      // The dark colour goes round all four marks before the bright one starts, so no dark edge
      // covers a bright stroke.
      for (const [colour, width] of [
        [scarlet.deep, 13],
        ['#ff5a3c', 7],
      ] as const)
        for (let i = 0; i < 4; i++)
          at(g, 0, 0, 1, () => stroke(g, 'M6 -24 Q7 -7 24 -6', colour, width), i * 90);
    });
  },
  regen(g, t) {
    for (let i = 0; i < 3; i++) {
      const p = (t + i / 3) % 1;
      cross(g, (i - 1) * 22, 16 - p * 38, 9, Math.sin(p * Math.PI));
    }
  },
  silence(g, t) {
    at(
      g,
      0,
      0,
      1,
      () => {
        fill(g, 'M-13 -24 L13 -24 L13 24 L-13 24 Z', '#fbe48c');
        stroke(g, 'M-13 -24 L13 -24 L13 24 L-13 24 Z', ink.black, 2.2);
        write(g, '禁', 0, 0, { size: 24, fill: '#b3201a', width: 0 });
      },
      Math.sin(t * Math.PI * 2) * 7,
    );
  },
};

/** A buff takes hold: its sign appears, large and in a flash. */
const strikes =
  (sign: string, tone: Tone): Design['draw'] =>
  (g, t) => {
    glow(g, 0, -20, 80, tone, (1 - t) ** 1.2);
    stroke(g, disc(0, -20, 78 * out(t)), clear(tone.light, 1 - t), 9 * (1 - t) + 1);
    g.globalAlpha = fade(t, 0.6);
    // The sign shrinks from 2.4 to 1.4 in the first quarter and then keeps that size; the two
    // branches meet at t = 0.25.
    const size = t < 0.25 ? 2.4 - t * 4 : 1.4;
    // The names are plain strings, so the compiler does not notice a wrong one. The sign would
    // just be missing, without an error.
    at(g, 0, -20, size, () => signs[sign]?.(g, t));
  };

const film = (size: Design['size'], tone: Tone, draw: Design['draw'], count = 16, rate = 24): Design => ({
  size,
  count,
  rate,
  tone,
  draw,
  scale: 1,
});
/**
 * For clips that repeat: a sign shown this way must look the same at t = 1 as at t = 0, or it
 * jerks at each round.
 */
const lasting = (sign: string, size: Design['size'] = [110, 90]): Design => ({
  size,
  count: 14,
  rate: 14,
  tone: gold,
  draw: (g, t) => signs[sign]?.(g, t),
});

/**
 * Where an entry spreads a film, its own values come afterwards and win, as `scale: 1.5` does over
 * the 1 from `film`. The plain `arrow` ignores the time and is a single picture; moving its tip to
 * 36 puts the shaft, which reaches from -74 to 2, in the middle.
 */
export const skillFilms: Record<string, Design> = {
  sk_sao: film([340, 220], steel, sweep),
  sk_zhan: { ...film([250, 300], gold, cleave), up: 205 },
  sk_chong: film([420, 200], { ...blue, light: '#eaf6ff' }, charge),
  sk_huo: { ...film([210, 270], scarlet, blaze, 18, 20), up: 200 },
  sk_lei: { ...film([240, 290], thunder, lightning, 15, 22), up: 205 },
  sk_jianyu: { ...film([300, 300], gold, arrowRain, 18, 22), up: 215 },
  sk_fu: { ...film([190, 250], { ...gold, light: '#fff6d8' }, blessing, 18, 20), up: 180 },
  sk_yu: { ...film([190, 250], leaf, rain, 18, 20), up: 180 },
  sk_hu: { ...film([230, 230], gold, bell, 18, 20), up: 150 },
  sk_zhao: { ...film([270, 220], purple, summons, 18, 20), up: 130 },
  sk_jian: { ...film([220, 80], gold, greatArrow, 8, 20), scale: 1.5 },
  arrow: { ...film([100, 30], scarlet, (g) => at(g, 36, 0, 1, () => arrow(g)), 1, 10), scale: 2 },
  magic: { ...film([140, 90], thunder, orb, 9, 20), scale: 1.5 },
  hit_cut: { ...film(190, scarlet, cuts, 10, 26), scale: 1.5 },
  hit_arrow: { ...film(150, gold, pierced, 10, 26), scale: 1.5 },
  hit_magic: { ...film(190, thunder, scattered, 10, 26), scale: 1.5 },
  buff_stun: lasting('stun'),
  buff_burn: lasting('burn', [120, 150]),
  buff_chaos: lasting('chaos'),
  buff_attup: lasting('attup'),
  buff_defup: lasting('defup', [150, 90]),
  buff_taunt: lasting('taunt', [110, 150]),
  buff_regen: lasting('regen'),
  buff_silence: lasting('silence'),
  xuanyun: film(190, gold, strikes('stun', gold), 12, 22),
  hunluan: film(190, purple, strikes('chaos', purple), 12, 22),
  chaofeng: film(190, scarlet, strikes('taunt', scarlet), 12, 22),
  huichun: film(190, jade, strikes('regen', leaf), 12, 22),
};
