/*
 * Paints the cards of the buffs, the glows around and behind them and the round seals of the buffs
 * in force. A card's quality is the index of its colour, and that tone runs through the silk, the
 * seam and the plate.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, cloudPattern, corners, halo, lifted } from '../draw/ornaments';
import { parchment } from '../draw/panels';
import {
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  grey,
  ink,
  inked,
  inside,
  jade,
  mix,
  orange,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { type Rule, range } from './rule';

/** Colours by quality. The names on the cards have the same ones. */
const GRADES: readonly Tone[] = [grey, blue, purple, scarlet, orange];

/** The card of a buff: silk in the colour of its quality above, and parchment for its effect below. */
function card(g: Pen, w: number, h: number, quality: number) {
  // The cards use 1 to 4, blue to orange. Grey stands at 0 and also serves any number beyond the
  // list.
  const tone = GRADES[quality] ?? grey;
  const shape = box(4, 4, w - 8, h - 8, 14);
  lifted(g, 7, 3, () => fill(g, shape, ink.dark));
  parchment(g, shape, 4, 4, w - 8, h - 8, 0, 0.5);
  // The silk ends at 162 of 300. The seam, its shadow and the glow all depend on this line.
  const silk = h * 0.54;
  // The fills below are plain rectangles and a large disc, and the clip alone gives them the
  // rounded corners of the card.
  inside(g, shape, () => {
    g.fillStyle = shade(g, 0, 0, 0, silk, tone.deep, tone.dark, mix(tone.dark, tone.plain, 0.6));
    g.fillRect(0, 0, w, silk);
    cloudPattern(g, box(0, 0, w, silk, 0), w, silk, tone.light, 0.16, 44);
    const [x, y, r] = [w / 2, h * 0.36, w * 0.56];
    fill(g, disc(x, y, r), glowing(g, x, y, r, clear(tone.light, 0.75), clear(tone.plain, 0)));
    // A shadow of 14 pixels below the silk makes it seem to lie on the parchment. The seam is
    // stroked over it, black first and then a narrower line in the tone.
    g.fillStyle = shade(g, 0, silk, 0, silk + 14, 'rgba(50,24,8,.4)', 'rgba(50,24,8,0)');
    g.fillRect(0, silk, w, 14);
    stroke(g, `M0 ${silk} L${w} ${silk}`, ink.black, 5);
    stroke(g, `M0 ${silk} L${w} ${silk}`, shade(g, 0, 0, w, 0, tone.plain, tone.light, tone.plain), 2.6);
  });
  // The plate for the grade.
  const plate = box(w / 2 - 46, 14, 92, 30, 15);
  inked(g, plate, shade(g, 0, 14, 0, 44, '#fff6dc', '#e6cf9c'), tone.deep, 3);
  bronzeEdge(g, shape, 0, h, 5);
  corners(g, 13, 13, w - 26, h - 26, 15);
}

const BUFFS: Record<string, [MotifName, Tone]> = {
  att: ['swords', scarlet],
  def: ['shield', blue],
  mdef: ['feather', purple],
  hp: ['heart', jade],
};

/** A round bronze seal. */
function emblem(g: Pen, w: number, motif: MotifName, tone: Tone) {
  // The picture is square, so c serves as both x and y.
  const [c, r] = [w / 2, w / 2 - 6];
  lifted(g, 4, 2, () => fill(g, disc(c, c, r), ink.dark));
  fill(g, disc(c, c, r), glowing(g, c, c * 0.7, r * 1.3, tone.plain, tone.dark, tone.deep));
  bronzeEdge(g, disc(c, c, r - 1), 0, w, w * 0.05);
  drawMotif(g, motif, c, c, w * 0.62, tone);
}

/** The windows that open over the map of the secret realm. */
export const realmPopupRules: Rule[] = [
  {
    match: /^263_json\.263_1_([1-4])$/,
    size: [180, 300],
    fixed: true,
    draw: (g, w, h, [, quality]) => card(g, w, h, Number(quality)),
    keys: () => range(1, 4).map((quality) => `263_json.263_1_${quality}`),
  },
  {
    match: /^263_json\.chosen$/,
    size: [240, 360],
    fixed: true,
    draw(g, w, h) {
      // From the widest and faintest box to the narrowest and strongest, so the light builds up
      // towards the middle. Without the extra margin the box would be 180 × 300, the size of a
      // card, so the glow reaches 6 to 24 pixels past a card laid at its centre.
      for (const [more, alpha] of [
        [24, 0.16],
        [17, 0.25],
        [11, 0.45],
        [6, 0.9],
      ] as const)
        fill(
          g,
          box(30 - more, 30 - more, w - 60 + more * 2, h - 60 + more * 2, 14 + more),
          clear('#ffe58a', alpha),
        );
    },
  },
  {
    match: /^263_json\.glow$/,
    size: [480, 480],
    fixed: true,
    draw(g, w, h) {
      const [x, y, r] = [w / 2, h / 2, w / 2];
      g.globalAlpha = 0.4;
      halo(g, x, y, r, '#ffd890', 14);
      // Put back before the disc is filled, or the soft light would be dimmed to 0.4 as well.
      g.globalAlpha = 1;
      fill(
        g,
        disc(x, y, r),
        glowing(g, x, y, r, 'rgba(255,214,140,.6)', 'rgba(255,190,100,.28)', 'rgba(255,180,90,0)'),
      );
    },
  },
  {
    match: /^buff_(\w+)_png$/,
    fits: ([, name = '']) => name in BUFFS,
    size: [110, 110],
    fixed: true,
    // The pair from the table is spread into motif and tone. The entry exists because the test
    // above lets only its keys through.
    draw: (g, w, _h, [, name = '']) => emblem(g, w, ...BUFFS[name]!),
    keys: () => Object.keys(BUFFS).map((name) => `buff_${name}_png`),
  },
];
