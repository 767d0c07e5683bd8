/*
 * Turns a clip name into a film: a row of still pictures, plus the data that tells where each one
 * lies on a packed sheet and how it sits on the clip's origin. `filmOf` looks in a cache first;
 * otherwise `make` picks a design, from the game's records or by the name alone, and calls its
 * draw function once per picture with a rising `t`. The draw functions keep nothing between
 * pictures, so the movement comes from `t` alone. Those meant to loop are built so that `t` = 1
 * would look like `t` = 0. `filmNames` gathers the names for which films are wanted.
 */
import type { FrameClipFile } from '../../../src/engine/resources/formats';
import { drawMotif, motifFor } from '../draw/motifs';
import { glint, halo } from '../draw/ornaments';
import {
  blue,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  grey,
  hash,
  jade,
  orange,
  type Pen,
  purple,
  random,
  scarlet,
  stroke,
  type Tone,
} from '../draw/pen';
import { lifeStar } from '../draw/stars';
import type { Frame } from '../gallery';
import { packAt } from '../sheets';
import { drawThing } from '../things';
import { records, rows } from '../world';
import { skillFilms } from './skills';

/** A frame clip: its data and its pictures. Each picture is placed relative to the clip's origin. */
export interface Film {
  file: FrameClipFile;
  frames: readonly Frame[];
  scale: number;
}

/** Draws one moment around 0, 0. `t` runs from 0 to 1. */
type Moment = (g: Pen, t: number, tone: Tone) => void;

export interface Design {
  /** The side of a square, or width and height, in points. */
  size: number | [number, number];
  /** How many points of the height lie above the clip's origin. Half of them by default. */
  up?: number;
  /** Pixels per point. */
  scale?: number;
  /**
   * The number of pictures. Picture i gets t = i / count, so t = 1 is not drawn: with 16 the last
   * is 0.9375, and a looping clip does not show the same picture twice in a row.
   */
  count: number;
  rate: number;
  tone: Tone;
  draw: Moment;
}

/**
 * Fast at first, slow at the end: half the time gives 0.75 of the way.
 */
const ease = (t: number) => 1 - (1 - t) ** 2;

/** Lights that run round a cell. */
const glowFrame: Moment = (g, t, tone) => {
  const r = 43;
  // Turns a share of the way round into a point on the square, clockwise from the top left. The
  // double remainder brings negative shares into range, since % keeps the sign in JavaScript:
  // -0.013 becomes 0.987, a point on the left side just below the corner.
  const edge = (s: number): [number, number] => {
    const side = ((s % 1) + 1) % 1;
    const at = side * 4;
    const k = at % 1;
    if (at < 1) return [-r + k * 2 * r, -r];
    if (at < 2) return [r, -r + k * 2 * r];
    if (at < 3) return [r - k * 2 * r, r];
    return [-r, r - k * 2 * r];
  };
  // Five outlines, each 1.6 further out but 3.4 wide, overlap and add up to a soft band that
  // breathes with `t`.
  for (let i = 0; i < 5; i++) {
    g.beginPath();
    g.roundRect(-r - i * 1.6, -r - i * 1.6, (r + i * 1.6) * 2, (r + i * 1.6) * 2, 9);
    g.strokeStyle = clear(tone.plain, 0.2 + 0.05 * Math.sin(t * Math.PI * 2));
    g.lineWidth = 3.4;
    g.stroke();
  }
  // Two lights on opposite sides, each with a tail of 16 discs that shrink from 10 to 1.75 and
  // grow fainter. `t / 2` takes each light half way round, to where the other began, so the loop
  // closes.
  for (const start of [0, 0.5])
    for (let i = 0; i < 16; i++) {
      const [x, y] = edge(t / 2 + start - i * 0.013);
      const size = 10 - i * 0.55;
      fill(
        g,
        disc(x, y, size),
        glowing(g, x, y, size, clear(i < 3 ? '#ffffff' : tone.light, 0.85 - i * 0.045), clear(tone.plain, 0)),
      );
    }
};

const burst: Moment = (g, t, tone) => {
  const size = 92;
  const next = random('burst');
  const open = ease(t);
  // This multiplies the alphas below. At t = 0.5 the white core has 0.75 × 0.5, about 0.38, so it
  // dies sooner than the ring.
  g.globalAlpha = 1 - t ** 2;
  fill(
    g,
    disc(0, 0, size * (0.3 + open * 0.6)),
    glowing(
      g,
      0,
      0,
      size * (0.3 + open * 0.6),
      clear('#ffffff', 1 - t),
      clear(tone.light, 0.8 * (1 - t)),
      clear(tone.plain, 0),
    ),
  );
  stroke(g, disc(0, 0, size * open * 0.86), clear(tone.light, 0.9), 7 * (1 - t) + 0.5);
  for (let i = 0; i < 12; i++) {
    // Two numbers are taken per glint, always in this order. A further call of `next` in the loop
    // would move the glints after it.
    const a = next() * Math.PI * 2;
    const reach = size * open * (0.5 + next() * 0.5);
    glint(g, Math.cos(a) * reach, Math.sin(a) * reach, 13 * (1 - t) + 2, tone.light);
  }
};

const spark: Moment = (g, t, tone) => {
  g.globalAlpha = 1 - t;
  stroke(g, disc(0, 0, 6 + 26 * ease(t)), clear(tone.light, 0.95), 4 * (1 - t) + 0.6);
  for (let i = 0; i < 6; i++) {
    const a = (i / 6) * Math.PI * 2 + 0.3;
    const d = 10 + 24 * ease(t);
    glint(g, Math.cos(a) * d, Math.sin(a) * d, 8 * (1 - t) + 2, tone.light);
  }
};

/** The trail of a blade: a crescent that sweeps across and fades. */
const slash: Moment = (g, t, tone) => {
  // The sweep is complete at t ≈ 0.59, while the thinning below already begins at 0.45, so the
  // blade's trail starts to fade before it has reached its end.
  const reach = ease(Math.min(1, t * 1.7));
  const thin = t < 0.45 ? 1 : Math.max(0, 1 - (t - 0.45) / 0.55);
  const from = -2.5;
  const to = from + 2.5 * reach;
  g.translate(6, 16);
  g.scale(1, 0.86);
  g.rotate(-0.15);
  // Stays at full strength until `thin` falls below two thirds, at t ≈ 0.63.
  g.globalAlpha = Math.min(1, thin * 1.5);
  // The outer arc runs forward and the inner one back, with a smaller radius and a lower centre,
  // which gives the crescent its shape. When `thin` nears 0 both arcs fall together and the area
  // vanishes.
  const arc = (width: number, colour: string) => {
    g.beginPath();
    g.arc(0, 0, 78, from, to);
    g.arc(0, width * 0.55 * thin, 78 - width * thin, to, from, true);
    g.closePath();
    g.fillStyle = colour;
    g.fill();
  };
  g.shadowColor = tone.plain;
  g.shadowBlur = 14;
  arc(34, clear(tone.plain, 0.55));
  // Ends the glow after the widest crescent, or the inner ones and the glints would cast it too.
  g.shadowColor = 'transparent';
  arc(22, tone.light);
  arc(11, '#ffffff');
  for (let i = 0; i < 5; i++) {
    const a = from + (to - from) * (0.3 + i * 0.17);
    glint(g, Math.cos(a) * (80 + i * 3), Math.sin(a) * (80 + i * 3), 15 * thin + 1, tone.light);
  }
};

/**
 * Uses fixed colours, so the tone of its design has no effect.
 */
const smoke: Moment = (g, t) => {
  const next = random('smoke');
  for (let i = 0; i < 11; i++) {
    const a = next() * Math.PI * 2;
    const d = 52 * ease(t) * (0.4 + next() * 0.6);
    const r = 15 + 24 * ease(t) * next();
    // The puffs spread less in height than in width, and the whole cloud rises by up to 22.
    const [x, y] = [Math.cos(a) * d, Math.sin(a) * d * 0.7 - 22 * t];
    fill(
      g,
      disc(x, y, r),
      glowing(
        g,
        x,
        y,
        r,
        clear('#fff8ea', 0.9 * (1 - t)),
        clear('#d8c6a6', 0.55 * (1 - t)),
        clear('#a8906c', 0),
      ),
    );
  }
};

const aura: Moment = (g, t, tone) => {
  // Flattens circles into ellipses that seem to lie on the ground.
  g.scale(1, 0.42);
  fill(
    g,
    disc(0, 0, 82),
    glowing(g, 0, 0, 82, clear(tone.plain, 0.1), clear(tone.plain, 0.45), clear(tone.plain, 0)),
  );
  for (let i = 0; i < 10; i++) {
    // The ten lights move on by two places in one run, so the last picture leads back to the
    // first.
    const a = ((i + t * 2) / 10) * Math.PI * 2;
    const [x, y] = [Math.cos(a) * 62, Math.sin(a) * 62];
    fill(g, disc(x, y, 16), glowing(g, x, y, 16, tone.light, clear(tone.plain, 0)));
  }
  stroke(g, disc(0, 0, 64), clear(tone.light, 0.8), 4);
  // Cancels the flattening, because the rising glints should stand upright and keep their height.
  g.scale(1, 1 / 0.42);
  for (let i = 0; i < 6; i++) {
    // Each glint is a sixth of the run behind its neighbour. It climbs from 8 to -68 and shrinks
    // and fades on the way, so its jump back to the bottom is hardly seen.
    const p = (t + i / 6) % 1;
    const x = Math.cos((i / 6) * 7) * 54;
    glint(g, x, 8 - p * 76, 9 * (1 - p) + 2, tone.light, 1 - p);
  }
};

const vortex: Moment = (g, t, tone) => {
  g.rotate(t * Math.PI * 2);
  fill(
    g,
    disc(0, 0, 78),
    glowing(g, 0, 0, 78, '#0a0612', clear(tone.deep, 0.95), clear(tone.plain, 0.4), clear(tone.plain, 0)),
  );
  for (let i = 0; i < 5; i++) {
    // The turns add up, 72° for each arm, on top of the full turn that the whole picture makes in
    // one run.
    g.rotate((Math.PI * 2) / 5);
    stroke(g, 'M14 0 C30 14 52 8 64 -22', clear(tone.light, 0.8), 5);
  }
};

/** A ring of light with sparks that run round it. */
const ring =
  (r: number): Moment =>
  (g, t, tone) => {
    const swell = 0.75 + Math.sin(t * Math.PI * 2) * 0.25;
    stroke(g, disc(0, 0, r + 2), clear(tone.plain, 0.22 * swell), 10);
    stroke(g, disc(0, 0, r + 1), clear(tone.plain, 0.5 * swell), 5);
    stroke(g, disc(0, 0, r), tone.light, 2);
    for (let i = 0; i < 3; i++) {
      // In one run a spark goes a third of the way round, to the place where the next one started.
      const a = ((i + t) / 3) * Math.PI * 2;
      glint(g, Math.cos(a) * r, Math.sin(a) * r, 9, '#ffffff');
    }
  };

/** Rings of light that spread over the ground one after the other. */
const ripples: Moment = (g, t, tone) => {
  g.scale(1, 0.42);
  for (const after of [0, 0.2]) {
    // The second ring waits at radius 20 until t = 0.2 and then has 0.8 of the run left. At t =
    // 0.6 it is half way in time, and `ease` puts it at 78.5.
    const way = Math.max(0, (t - after) / (1 - after));
    const r = 20 + 78 * ease(way);
    stroke(g, disc(0, 0, r), clear(tone.plain, 0.5 * (1 - way)), 16);
    stroke(g, disc(0, 0, r), clear(tone.light, 1 - way), 5);
  }
};

/** Glints that appear one after the other. */
const twinkle: Moment = (g, t, tone) => {
  for (const [x, y, r, begin] of [
    [-30, -26, 15, 0],
    [28, 18, 11, 0.18],
    [24, -32, 17, 0.4],
    [-26, 24, 10, 0.58],
  ] as const) {
    // Half a sine wave over 0.32 of the run: 0 before `begin`, 1 in the middle, 0 afterwards. The
    // last glint ends at 0.9.
    const shine = Math.sin(Math.PI * Math.min(1, Math.max(0, (t - begin) / 0.32)));
    if (shine > 0) glint(g, x, y, r * (0.5 + shine / 2), tone.light, shine);
  }
};

/** Precious equipment in a turning light. The pieces are pictures of items, each with its position and size. */
const treasured =
  (...pieces: readonly [pic: string, x: number, y: number, size: number][]): Moment =>
  (g, t, tone) => {
    g.save();
    // Saved and restored around the halo, so that the light turns by 45° while the pieces stay
    // upright.
    g.rotate((t * Math.PI) / 4);
    halo(g, 0, 0, 108, tone.light, 16);
    g.restore();
    const rise = Math.sin(t * Math.PI * 2) * 5;
    for (const [pic, x, y, size] of pieces) drawThing(g, pic, x, y + rise, size);
    // One glint grows while the other shrinks, so there is light on the pieces throughout.
    const shine = Math.sin(t * Math.PI);
    glint(g, 38, rise - 40, 20 * shine);
    glint(g, -30, rise + 26, 12 * (1 - shine));
  };

/** The designs of clips, by the words in their names. The first one that fits wins. */
const designs: [RegExp, Design][] = [
  [/^shenren$/, { size: 220, count: 16, rate: 12, tone: orange, draw: treasured(['equip511', 0, 0, 170]) }],
  [
    /^taozhuang$/,
    {
      size: 220,
      count: 16,
      rate: 12,
      tone: scarlet,
      draw: treasured(['equip421', -46, -50, 96], ['equip441', 52, 48, 96], ['equip431', 0, 4, 124]),
    },
  ],
  [/^qualityEft|^xuanzhong/, { size: 112, count: 20, rate: 18, tone: gold, draw: glowFrame }],
  [/^shanguang/, { size: 110, count: 36, rate: 14, tone: gold, draw: twinkle }],
  // Lights round the icon of an event that is running, and of one that has something to sell.
  [/^huodongtexiao$/, { size: 112, count: 16, rate: 12, tone: cyan, draw: ring(44) }],
  [/^huodongtexiaobiao$/, { size: 112, count: 16, rate: 12, tone: gold, draw: ring(44) }],
  [/^guanquan/, { size: [220, 100], count: 14, rate: 20, tone: gold, draw: ripples }],
  [/^dianji/, { size: 90, count: 10, rate: 30, tone: gold, draw: spark }],
  [
    /^juexingtexiao|^wujiangfeisheng|^fate_star/,
    { size: 180, count: 16, rate: 14, tone: purple, draw: aura },
  ],
  // Lights round the chosen one of two options.
  [/^hero_refine/, { size: 110, count: 16, rate: 14, tone: gold, draw: ring(37) }],
  // This clip is less sharp, because the city shows it at half its size.
  [/^heidongchu_1/, { size: 170, scale: 0.75, count: 16, rate: 18, tone: purple, draw: vortex }],
  [/^heidongchu/, { size: 170, count: 16, rate: 18, tone: purple, draw: vortex }],
  [/^(die|xiaoshi|out|baiyan|yan|gongdayanwu)/, { size: 170, count: 12, rate: 20, tone: grey, draw: smoke }],
  [/^(shouji|hit|sweep)|(dao|zhan|atk)\d*$/, { size: 210, count: 9, rate: 24, tone: scarlet, draw: slash }],
];

/**
 * A skill's own film comes first, then the first pattern that fits. Order counts there:
 * `heidongchu_1` also fits the pattern for `heidongchu`, and only its earlier place gives it the
 * smaller scale. Names that fit nothing get a burst, with a tone picked by hash: a remainder of 2
 * gives blue.
 */
function designOf(name: string): Design {
  const skill = skillFilms[name];
  if (skill) return skill;
  const found = designs.find(([word]) => word.test(name))?.[1];
  const grade = Number(name.match(/^qualityEft(\d+)/)?.[1] ?? Number.NaN);
  // A number after `qualityEft` replaces the tone, so `qualityEft7` gets that of grade 7. It goes
  // into a copy, because the design in the list is shared by all names that fit.
  if (found) return Number.isNaN(grade) ? found : { ...found, tone: gradeTone(grade) };
  const tones = [gold, scarlet, blue, jade, purple, cyan];
  // One pixel per point is enough for a burst, because light has no hard edges.
  return {
    size: 210,
    scale: 1,
    count: 14,
    rate: 20,
    tone: tones[hash(name) % tones.length] as Tone,
    draw: burst,
  };
}

/**
 * Films already made, by full name. Callers who ask for the same name get the same object, so a
 * change to it reaches all of them.
 */
const made = new Map<string, Film>();

export function filmOf(name: string): Film {
  const known = made.get(name) ?? make(name);
  made.set(name, known);
  return known;
}

const SCALE = 1.5;

function make(name: string): Film {
  // The record is looked up without "_1", so the large and the small clip share one row. The full
  // name goes on to the design, which needs the ending to choose the size.
  const star = records().get(name.replace(/_1$/, ''));
  const design =
    star?.table === 'hero_fate'
      ? shining(name, Number(star.row.quality))
      : star?.table === 'hero_mq'
        ? living(name, star.row.name ?? '', Number(star.row.quality ?? 2))
        : designOf(name);
  const { size, count, rate, tone, draw, scale = SCALE } = design;
  const [w, h] = typeof size === 'number' ? [size, size] : size;
  const up = design.up ?? h / 2;
  const frames = Array.from(
    { length: count },
    (_, i): Frame => ({
      name: String(i),
      w,
      h,
      // Moves the origin to the middle of the width and `up` points below the top edge. Neither
      // this nor most draw functions restore the pen, so each picture needs a pen in its starting
      // state.
      draw(g) {
        g.translate(w / 2, up);
        draw(g, i / count, tone);
      },
    }),
  );
  const { frames: places } = packAt(frames, scale);
  // Finds places by name, so the order in which the packer returns them does not matter and the
  // file keeps the order of time.
  const place = new Map(places.map((frame) => [frame.name, frame]));
  return {
    scale,
    frames,
    file: {
      frameRate: rate,
      scale,
      frames: frames.map((frame) => {
        // These names hide the outer `w` and `h`: here they are the measures on the sheet, while
        // `up` is still in points and needs the scale. A height of 112 with the origin in the
        // middle gives -56 × 1.5 = -84.
        const { x = 0, y = 0, w = 0, h = 0 } = place.get(frame.name) ?? {};
        return [x, y, w, h, -w / 2, -up * scale];
      }),
    },
  };
}

/** A life star. Names ending in "_1" are the large ones. */
function shining(name: string, grade: number): Design {
  const large = name.endsWith('_1');
  return {
    size: large ? 200 : 100,
    count: 16,
    rate: 8,
    tone: gradeTone(grade),
    draw: (g, t, tone) => lifeStar(g, large ? 98 : 49, tone, grade, t),
  };
}

/** A weapon in a turning light. Names ending in "_1" are the large ones. */
function living(name: string, called: string, grade: number): Design {
  const large = name.endsWith('_1');
  // The grade's tone is used only if the motif brings none of its own.
  const { name: motif, tone = gradeTone(grade) } = motifFor(`${called} ${name}`, hash(name));
  return {
    size: large ? 190 : 96,
    count: 12,
    rate: 12,
    tone,
    draw(g, t) {
      const r = large ? 90 : 46;
      g.save();
      g.rotate((t * Math.PI) / 3);
      halo(g, 0, 0, r, tone.light, 12);
      g.restore();
      const y = Math.sin(t * Math.PI * 2) * r * 0.05;
      // The item's picture is tried first, under the name without "_1". If `drawThing` reports
      // that it drew nothing, the motif takes its place.
      if (!drawThing(g, name.replace(/_1$/, ''), 0, y, r * 1.5)) drawMotif(g, motif, 0, y, r * 1.2, tone);
    },
  };
}

const fixed =
  'dianji out xiaoshi shouji die die_1 equip_mc_ll equipup_mc equipup_mc1 wujiangfeisheng hero_refine_mc hero_level_up_mc peiyuan_mc shanguang03 heidongchu heidongchu_1 huodongtexiao huodongtexiaobiao baiyan baoshi fate_star_effect fate_star_line_effect shenren tanchawpcx gongdayanwu taozhuang xuanzhong recruit_light'.split(
    ' ',
  );

export function filmNames(): string[] {
  const names = [...fixed];
  for (let i = 1; i <= 16; i++) names.push(`qualityEft${i}`);
  for (let i = 1; i <= 6; i++) names.push(`juexingtexiao${i}`);
  for (const [name, { table }] of records()) if (table === 'hero_fate') names.push(name, `${name}_1`);
  // Leaves out skills over the whole screen, which are skeletal clips, and the `start_pic` of buffs that show a word
  // at their start.
  for (const { pic = '', eff_type, hit_eff = '', start_eff = '' } of rows('skill_list'))
    names.push(eff_type === '2' ? '' : pic, hit_eff, start_eff);
  for (const { continue_pic = '', start_pic = '', end_pic = '', pic_type } of rows('buff_list'))
    names.push(continue_pic, pic_type === '1' ? start_pic : '', end_pic);
  // Drops the empty strings that stand for missing pictures, and names that do not start with a
  // letter or hold other signs than letters, digits and "_". Duplicates stay in the list.
  return names.filter((name) => /^[a-z]\w*$/i.test(name));
}
