/*
 * Paints the maps of the secret realm, the way up to its gates, the gates themselves and the small
 * signs around them. The gates share one arched outline, which clips the land, carries the frame
 * and also shapes the dark cover for a locked chapter, so the layers fit when they are laid over
 * each other. Digits in the names are shifted to the numbers that the realm painters take.
 */
import type { MotifName } from '../draw/motifs';
import { bronzeEdge } from '../draw/ornaments';
import { windowPanel } from '../draw/panels';
import {
  cyan,
  disc,
  fill,
  glowing,
  ink,
  inside,
  notched,
  orange,
  type Pen,
  purple,
  random,
  type Shape,
  shade,
  stroke,
  strokes,
  type Tone,
  write,
} from '../draw/pen';
import { realmGround, realmView } from '../draw/realms';
import { landscape, lights, mistBand } from '../draw/scenes';
import { badge } from './byUse';
import { type Rule, range } from './rule';

const SIGNS: Record<string, [MotifName, Tone]> = {
  rules: ['scroll', orange],
  bag: ['bundle', orange],
  buffs: ['soul', purple],
  heroes: ['helmet', cyan],
};

/**
 * Returns a function that traces the path, so one outline can serve for clipping, stroking and
 * filling.
 */
const arch =
  (w: number, h: number): Shape =>
  (g) => {
    // Leaves a margin of 26. At 290 × 400 the radius is 119, the sides stand at x = 26 and 264,
    // the arch peaks at y = 26 and the foot is at 374.
    const r = w / 2 - 26;
    g.beginPath();
    g.moveTo(w / 2 - r, h - 26);
    g.lineTo(w / 2 - r, r + 26);
    g.arc(w / 2, r + 26, r, Math.PI, 0);
    g.lineTo(w / 2 + r, h - 26);
    g.closePath();
  };

/** A round gate in a wall, with a land behind it. */
function moonGate(g: Pen, w: number, h: number, draw: () => void) {
  windowPanel(g, w, h);
  const shape = arch(w, h);
  // The land comes before the frame, as it would otherwise cover the inner half of the strokes.
  inside(g, shape, draw);
  stroke(g, shape, ink.black, 9);
  bronzeEdge(g, shape, 0, h, 5);
}

/**
 * The course of the path in pixels of the 600 × 950 picture. The road and its steps both follow
 * it, so it must change with that size.
 */
const WAY = 'M300 680 C430 640 470 600 450 540 C420 470 210 480 160 400 C130 330 330 330 420 230';

function mist(g: Pen, w: number, h: number) {
  const next = random('clouds of the realm');
  for (let i = 0; i < 26; i++) {
    // The square root spreads the puffs evenly over an oval that reaches 0.3 of the width and
    // height from the centre.
    const [a, far] = [next() * Math.PI * 2, Math.sqrt(next()) * 0.3];
    const [x, y, r] = [
      w / 2 + Math.cos(a) * far * w,
      h / 2 + Math.sin(a) * far * h,
      h * (0.14 + next() * 0.06),
    ];
    // The glow has the same radius as the disc and ends at zero opacity, so no puff shows a hard
    // rim.
    fill(
      g,
      disc(x, y, r * 1.3),
      glowing(g, x, y, r * 1.3, 'rgba(238,240,248,.6)', 'rgba(214,218,234,.34)', 'rgba(200,206,226,0)'),
    );
  }
}

/** The maps of the secret realm, its chapters and everything on the maps. */
export const realmRules: Rule[] = [
  {
    match: /^263_map(\d)_jpg$/,
    size: [2000, 2000],
    fixed: true,
    // Maps 1 to 3 become realms 2 to 4. The gates 263_3 to 263_5 subtract 1 and reach the same
    // numbers, so each gate shows the realm of its map.
    draw: (g, w, h, [, map]) => realmGround(g, w, h, Number(map) + 1),
    keys: () => range(1, 3).map((map) => `263_map${map}_jpg`),
  },
  {
    match: /^263_bg_jpg$/,
    size: [640, 1136],
    draw: (g, w, h) => landscape(g, w, h, 'before the secret realm', lights.dawn),
  },
  {
    // The path up to the gates, of which each leads to one difficulty of the chapter.
    match: /^263_path_jpg$/,
    size: [600, 950],
    fixed: true,
    draw(g, w, h) {
      const shape = notched(5, 5, w - 10, h - 10, 16);
      // A JPEG has no transparency, so the strip outside the notched frame needs a colour of its
      // own.
      g.fillStyle = ink.black;
      g.fillRect(0, 0, w, h);
      inside(g, shape, () => {
        landscape(g, w, h, 'the way up', lights.dusk);
        strokes(g, WAY, [ink.brown, 46], ['#e2c08c', 36]);
        // Dashes of 5 with gaps of 13, drawn 30 wide on a road of 36, read as steps across it. The
        // empty list afterwards makes later strokes solid again.
        g.setLineDash([5, 13]);
        stroke(g, WAY, 'rgba(90,50,24,.6)', 30);
        g.setLineDash([]);
      });
      bronzeEdge(g, shape, 0, h, 5);
    },
  },
  {
    // Covers the land of a chapter that is still locked.
    match: /^263_json\.dim$/,
    size: [290, 400],
    fixed: true,
    draw: (g, w, h) => fill(g, arch(w, h), 'rgba(12,8,14,.64)'),
  },
  {
    match: /^263_json\.263_([345])$/,
    size: [290, 400],
    fixed: true,
    apart: true,
    draw: (g, w, h, [, picture]) => moonGate(g, w, h, () => realmView(g, w, h, Number(picture) - 1)),
    keys: () => range(3, 5).map((picture) => `263_json.263_${picture}`),
  },
  {
    match: /^263_json\.more$/,
    size: [290, 400],
    fixed: true,
    draw: (g, w, h) =>
      moonGate(g, w, h, () => {
        g.fillStyle = shade(g, 0, 0, 0, h, '#3d4a5c', '#8c9aa8', '#c8d0d4');
        g.fillRect(0, 0, w, h);
        const next = random('more');
        // The bands lie at 120, 200, 280 and 360 of 400. The words, "coming soon", follow them so
        // that the mist doesn't veil the text.
        for (const y of [0.3, 0.5, 0.7, 0.9]) mistBand(g, w, h * y, h * 0.3, '#e8eef0', next);
        write(g, '敬请期待', w / 2, h * 0.5, { size: 40, fill: '#fff6dc' });
      }),
  },
  { match: /^263_json\.cloud$/, size: [184, 160], fixed: true, draw: mist, keys: () => ['263_json.cloud'] },
  {
    // Mist behind the text at the edges of the map.
    match: /^263_json\.mist$/,
    size: [16, 120],
    fixed: true,
    draw(g, w, h) {
      // The fade starts at 0.45 of the height, 54 of 120. Above that a canvas gradient holds its
      // first colour, which keeps the top evenly dark.
      g.fillStyle = shade(
        g,
        0,
        h * 0.45,
        0,
        h,
        'rgba(16,10,14,.86)',
        'rgba(16,10,14,.5)',
        'rgba(16,10,14,0)',
      );
      g.fillRect(0, 0, w, h);
    },
  },
  {
    match: /^263_json\.(\w+)$/,
    // The pattern alone would also take names such as dim or cloud. This test narrows it to the
    // signs, and the lookups in draw rely on it.
    fits: ([, name = '']) => name in SIGNS,
    size: [94, 76],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      badge(g, w, h, SIGNS[name]![0], '', 'up', SIGNS[name]![1]);
    },
  },
];
