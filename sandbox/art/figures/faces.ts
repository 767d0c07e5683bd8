/*
 * Paints the front of a figure's head from its look: ear, face, skin, eyes, nose, brows, marks,
 * beard, mouth, and finally hair and headgear. The tables of jaws and noses hold path pieces that
 * the look selects by name, with fallbacks that often depend on whether the figure is a woman. All
 * the parts share one set of coordinates, in which the face is turned to the right, so its middle
 * line lies near x = 6. There is no depth other than the order of the calls: what is drawn later
 * covers what came before. The open mouth for a shout is a separate step, painted over a finished
 * head.
 */
import { at, clear, disc, fill, glowing, gold, inked, inside, mix, oval, shade, stroke } from '../draw/pen';
import { drawBeard, drawMoustache, drawStubble } from './beards';
import { type Brush, ball, black, line, part, seam, white } from './brush';
import { drawBrows, drawEyes } from './eyes';
import { fringes } from './hair';
import { gearOf } from './headgear';

/** The outline of a face from the near temple over the chin to the far temple. */
const jaws = {
  usual: 'C-32 12 -25 28 -9 35 C0 39 13 39 19 34 C30 24 33 8 31 -12',
  /** Slim, with a delicate chin. */
  fine: 'C-31 9 -24 23 -7 34 C2 40 11 40 16 35 C27 25 32 8 31 -12',
  long: 'C-31 14 -24 31 -8 42 C1 47 12 47 18 41 C29 29 32 10 31 -12',
  square: 'C-33 10 -35 24 -24 34 C-12 42 19 42 27 34 C36 24 34 8 31 -12',
  round: 'C-39 14 -32 33 -8 40 C2 43 14 43 21 39 C38 29 39 8 31 -12',
  /** With hanging cheeks. */
  heavy: 'C-36 4 -46 26 -29 38 C-13 48 21 48 33 37 C46 26 37 4 31 -12',
  /** So thin that the cheekbones stick out. */
  gaunt: 'C-32 4 -30 12 -26 17 C-22 30 -9 42 -2 44 C3 46 11 46 15 43 C24 36 27 26 28 17 C32 10 32 0 31 -12',
  /** A young hero's: broad at the angle of the jaw, with a firm chin. */
  firm: 'C-32 6 -32 18 -27 26 C-20 34 -10 41 -3 42 Q7 44 16 42 C23 38 29 30 30 20 C33 8 32 0 31 -12',
  /** High cheekbones, and straight lines from there to the chin. */
  keen: 'C-35 0 -32 8 -26 16 C-18 28 -8 41 2 46 Q7 48 12 45 C21 38 28 26 30 14 C34 4 32 -4 31 -12',
  /** Long and even. */
  noble: 'C-32 16 -23 33 -6 40 Q5 44 14 40 C27 32 32 14 31 -12',
  /** A boy's: round cheeks and a small chin. */
  boyish: 'C-38 10 -34 24 -17 30 C-9 33 -4 37 4 37 Q11 37 15 33 C30 28 36 10 31 -12',
  /** Thin and tired. */
  wan: 'C-31 4 -28 12 -25 17 C-23 27 -12 38 -3 41 Q5 43 12 41 C19 36 25 27 26 18 C31 10 32 0 31 -12',
  /** A woman's. */
  heart: 'C-33 9 -21 28 3 37 C25 29 34 10 31 -12',
  oval: 'C-32 12 -19 31 3 37 Q7 38 11 36 C27 28 33 10 31 -12',
} satisfies Record<string, string>;
/**
 * The names come from the table itself, so a new outline is at once a valid jaw. If its chin is
 * longer or shorter than usual, mouthIn needs an entry as well.
 */
export type Jaw = keyof typeof jaws;

/**
 * These are open lines that are stroked and not filled. Each lies to the right of x = 0 for the
 * most part, because the face is turned.
 */
const noses = {
  small: 'M10 11.6 Q12.4 14.6 8.4 15.4',
  straight: 'M8 2 Q8.6 9 11.6 13 Q12.4 16 7.4 16.2',
  /** Long and narrow, beginning between the brows. */
  fine: 'M4.6 -5 Q8 5 11.6 12.6 Q12 15.4 7.6 15.8',
  /** An eagle's beak. */
  hooked: 'M7 0 Q14.6 5 13.4 13 Q12.6 18.4 7.4 15.4 M3.6 14.6 Q1.8 12.6 4 11',
  broad: 'M9 6 Q10 10 14 12.4 Q17.4 16 12.4 17 Q8 19.4 3.6 17 Q-1 17 0.6 12.6',
  /** So upturned that the nostrils show. */
  upturned: 'M7 8 Q13 8 14.6 12 Q16.4 16.4 12 16.4 Q7 18 2.4 16.4 Q-0.6 15.4 2 11.6',
} satisfies Record<string, string>;
export type Nose = keyof typeof noses;

/**
 * A new name needs its own case in drawMouth or a line in the table of its default branch. Mouths
 * that stand open already must also be listed in drawShout.
 */
export type Mouth =
  | 'firm'
  | 'smile'
  | 'smirk'
  | 'frown'
  | 'grin'
  | 'laugh'
  | 'roar'
  /** Painted lips. */
  | 'lips'
  | 'pout';

/** How much lower than usual the mouth is, because the face is longer. */
const mouthIn: Partial<Record<Jaw, number>> = { firm: 2, keen: 3.4, noble: 1.6, boyish: -1.6, wan: 2 };

/** The colours that follow from the skin: its light, its shade, the lines in the face and its outline. */
const skinOf = ({ look: { skin } }: Brush) => ({
  light: mix(skin, '#fffaf0', 0.42),
  shade: mix(skin, '#a53f2c', 0.3),
  line: mix(skin, '#4a150c', 0.62),
  edge: mix(skin, '#170a08', 0.86),
});

function drawEar(b: Brush): void {
  const { g, look, pen } = b;
  const skin = skinOf(b);
  const large = look.ears === 'large';
  // Middle and radii. Only the near ear is drawn, and the face painted afterwards hides its inner
  // half.
  const [x, y, rx, ry] = large ? [-32, 9, 8.4, 17] : [-30, 5, 6.4, 9.6];
  inked(g, oval(x, y, rx, ry), mix(look.skin, skin.shade, 0.5), skin.edge, pen * 0.85);
  stroke(
    g,
    `M${x - 2} ${y - ry * 0.6} Q${x + 3} ${y - ry * 0.3} ${x - 1} ${y + ry * 0.4}`,
    skin.line,
    pen * 0.4,
  );
  // The ball overlaps the lobe by one unit. A usual ear ends at 5 + 9.6 = 14.6, and the ball, with
  // its middle at 17.6 and a radius of 4, begins at 13.6.
  if (look.earring) ball(b, x, y + ry + 3, 4, look.earring);
}

/** Light and shadow on the skin, and the traces of age. */
function drawSkin(b: Brush, face: string): void {
  const { g, look, pen } = b;
  const { woman, age = 'grown' } = look;
  const skin = skinOf(b);
  // The patches of shade run far beyond the face, so the clip alone gives them their edge. Their
  // colours are translucent and add up where they overlap.
  inside(g, face, () => {
    // The far cheek and everything below the lip are in shadow.
    fill(
      g,
      'M36 -20 Q24 -2 28 12 Q26 26 11 32 Q-2 36 -22 28 L-22 50 L44 50 L44 -20 Z',
      clear(skin.shade, 0.5),
    );
    // Shade on the forehead, ending just above the eyes.
    fill(
      g,
      'M-40 -46 L40 -46 L40 -11 Q26 -14 14 -15 Q0 -16 -16 -12 Q-28 -9 -40 2 Z',
      clear(skin.shade, 0.62),
    );
    // Hollows around the eyes, centred close to the positions that drawEyes uses. They are less
    // than half as strong for a woman.
    for (const x of [-9, 18])
      fill(
        g,
        oval(x, 1, 12, 8),
        glowing(g, x, 1, 12, clear(skin.shade, woman ? 0.2 : 0.46), clear(skin.shade, 0)),
      );
    const blush = woman || age === 'young' ? 0.4 : 0.2;
    for (const x of [-17, 24])
      fill(g, disc(x, 16, 9), glowing(g, x, 16, 9, clear('#f0503c', blush), clear('#f0503c', 0)));
    fill(g, oval(-16, 10.6, 5.6, 2.2, -0.3), clear(skin.light, 0.75));
    fill(g, oval(8.4, 9, 1.6, 4.6, -0.14), clear(skin.light, 0.85));
    if (look.jaw === 'gaunt') fill(g, 'M-28 16 Q-14 20 -12 34 L-30 40 Z', clear(skin.line, 0.24));
    if (look.jaw === 'wan' || look.jaw === 'keen')
      fill(g, 'M-30 14 Q-17 18 -13 32 L-8 44 L-34 44 Z', clear(skin.shade, 0.5));
    if (look.jaw === 'firm') seam(b, 'M7 36.6 L7.2 40', clear(skin.line, 0.6), 0.5);
    // Stubble is drawn within the clip, so it can't leave the jaw.
    drawStubble(b);
    // This mark is drawn here and not in drawMarks because its patches reach past the temples and
    // need the clip.
    if (look.mark === 'paint')
      for (const d of [
        'M-32 -4 Q-14 -16 1 -4 L-2 12 L-8 26 L-12 12 Q-22 10 -32 14 Z',
        'M9 -4 Q22 -16 36 -4 L34 12 L24 10 L20 24 L15 11 Z',
      ])
        fill(g, d, clear(look.cloth.dark, 0.62));
  });
  g.lineCap = 'round';
  const thin = pen * 0.38;
  // Age adds up: ripe faces get the folds beside nose and mouth, and old ones get these as well as
  // the wrinkles below. Young and grown faces get neither.
  if (age === 'ripe' || age === 'old')
    stroke(g, 'M-2.6 16 Q-8 19 -8.6 24.6 M16.4 15.6 Q20.4 18 20.6 23', clear(skin.line, 0.7), thin);
  if (age === 'old')
    stroke(
      g,
      'M-21 0 L-26 -3 M-21.4 4 L-27 5 M-20 8 L-25 11 M27 0 L30 -2 M27 5 L30.4 6 M-16 12.6 Q-10 15.4 -4 12 M12 12 Q18 15 23 12 M-8 -16 Q4 -19 18 -16',
      clear(skin.line, 0.6),
      thin,
    );
}

/** Scars, tattoos and paint. */
function drawMarks(b: Brush): void {
  const { g, look, pen } = b;
  // A light line within a wider dark one makes the scar look raised.
  const scar = (d: string) => {
    g.lineCap = 'round';
    stroke(g, d, '#8e2a20', pen * 0.62);
    stroke(g, d, '#f2a48e', pen * 0.24);
  };
  // The strap comes first, so that the patch covers its ends. The patch in turn hides the near
  // eye, which has already been drawn.
  if (look.mark === 'patch') {
    seam(b, 'M-34 -16 L-18 -2 M0 -3 L32 -22', line, 1.4);
    part(b, 'M-22 -5 Q-9 -12 3 -4 Q3 14 -9 17 Q-22 13 -22 -5 Z', black, 0.8);
    seam(b, 'M-17 0 Q-9 -5 -2 0', gold.plain, 0.6);
    scar('M-10 17 L-13 27 M-15 21 L-8 23');
  }
  if (look.mark === 'scar') scar('M-14 -17 L-20 22 M-22 12 L-15 15 M-21 17 L-14 20');
  if (look.mark === 'scars')
    scar('M10 -20 L25 20 M13 -8 L20 -11 M19 8 L26 5 M-26 10 L-12 18 M-22 16 L-18 10 M-3 27 L4 36');
  if (look.mark === 'tattoo')
    stroke(
      g,
      'M-27 8 C-20 6 -14 12 -18 18 C-21 22 -26 18 -22 15 M-24 24 Q-16 26 -14 20',
      '#1f4f86',
      pen * 0.7,
    );
  // The sign on the forehead is independent of the mark, so a face can have both.
  const { sign } = look;
  if (sign === 'drop') fill(g, 'M5.6 -18 Q9 -12 5.6 -9.4 Q2.2 -12 5.6 -18 Z', '#d83a34');
  // Five petals on a circle of radius 2.7, as 1.257 is about a fifth of a full turn. Petal 0 is at
  // the top, at (5.6, -16.1), and petal 1 at about (8.2, -14.2).
  if (sign === 'plum')
    for (let i = 0; i < 5; i++)
      fill(g, disc(5.6 + Math.sin(i * 1.257) * 2.7, -13.4 - Math.cos(i * 1.257) * 2.7, 1.7), '#e04a5c');
  if (sign === 'flame')
    fill(
      g,
      'M5.6 -20 Q7.4 -15 10.4 -15.4 Q9.4 -9.6 5.6 -8.6 Q1.8 -9.6 0.8 -15.4 Q3.8 -15 5.6 -20 Z',
      '#c9278a',
    );
}

function drawMouth(b: Brush): void {
  const { g, look, pen } = b;
  const skin = skinOf(b);
  const mouth: Mouth = look.mouth ?? (look.woman ? 'lips' : 'firm');
  g.lineCap = 'round';
  // The lip colour of the look counts only for women. Men get a redder tone of their own skin.
  const lip = look.woman ? (look.lips ?? '#cf3346') : mix(look.skin, '#a02c22', 0.55);
  // Teeth and tongue are drawn larger than the opening and cut off by it. The tongue comes first,
  // so the teeth lie over it.
  const open = (d: string, teeth: string, tongue?: string) => {
    inked(g, d, '#4e1010', line, pen * 0.6);
    inside(g, d, () => {
      if (tongue) fill(g, tongue, '#d8584c');
      fill(g, teeth, '#fffaf0');
    });
  };
  switch (mouth) {
    case 'lips':
    case 'pout': {
      // Half the width, and the height of the lowest point. Usual lips reach from 6 - 6.6 = -0.6
      // to 12.6; a pout is narrower and hangs one unit lower.
      const [w, low] = mouth === 'pout' ? [4.8, 29.4] : [6.6, 28.4];
      fill(
        g,
        `M${6 - w} 24 Q${6 - w * 0.4} 21.4 6 23 Q${6 + w * 0.4} 21.4 ${6 + w} 23.6 Q${6 + w * 0.4} ${low} 6 ${low} Q${6 - w * 0.4} ${low} ${6 - w} 24 Z`,
        lip,
      );
      stroke(
        g,
        `M${5.4 - w} 23.4 Q${6 - w * 0.4} 25.6 6 24.9 Q${6 + w * 0.4} 25.6 ${6.6 + w} 22.8`,
        mix(lip, '#3a0a10', 0.6),
        pen * 0.36,
      );
      fill(g, oval(7, 26.9, w * 0.3, 0.8), clear('#ffffff', 0.75));
      return;
    }
    case 'roar':
      open(
        'M-5 20 Q7 16 19 19 Q22 30 17 37 Q7 41 -2 37 Q-8 30 -5 20 Z',
        'M-6 18 L20 17 L18 24.4 Q7 22 -4 25 Z M0 40 Q7 35 15 39 L15 42 L0 42 Z',
        'M-1 40 Q7 27 16 38 Z',
      );
      // The fangs are drawn after the clip has ended, on top of the row of teeth, with their
      // points at y = 28.
      for (const x of [-1.6, 14.6]) fill(g, `M${x - 2.4} 23 L${x + 2.4} 23 L${x} 28 Z`, '#fffaf0');
      return;
    case 'laugh':
      if (look.woman)
        open(
          'M-0.6 22.4 Q6 24.6 13 21.8 Q12.6 30 6.4 30.4 Q0.4 30 -0.6 22.4 Z',
          'M-1 21 L13 21 L12 25 Q6 26.4 0.4 25.2 Z',
          'M1 31 Q6 25.6 11.6 30 Z',
        );
      else
        open(
          'M-5 21.6 Q7 24 19 20.6 Q19 33 7 34 Q-4 33.4 -5 21.6 Z',
          'M-6 20 L20 19 L18 25.4 Q7 27.4 -4 26 Z',
          'M0 36 Q7 27 15 34 Z',
        );
      return;
    case 'grin':
      open('M-4 22.6 Q7 25 18 20.6 Q17 29.6 7 30 Q-2 30 -4 22.6 Z', 'M-6 20 L20 18 L18 27 Q7 29 -3 27.6 Z');
      stroke(g, 'M1.6 24 L1.8 28 M7 24.4 L7 28.6 M12.4 23.8 L12.2 28', clear(line, 0.4), pen * 0.24);
      return;
    default: {
      // The cases above have returned for every other mouth, so the name is one of these four and
      // a path is always found.
      const d = {
        firm: 'M-0.6 25.6 Q3 24.2 7 25 Q11 24.2 15 24.8',
        smile: 'M-2.6 22.8 Q-1 25.6 7 26.8 Q13.6 26 16.6 21.4',
        smirk: 'M-1 26.6 Q8 27 15.4 22.4 Q17 21 16.4 19.4',
        frown: 'M-1.6 27.6 Q1 24 7 24.2 Q13 23.8 15.8 26.8',
      }[mouth];
      fill(g, 'M1 26 Q7 25 13 25.6 Q11 29.6 7 29.6 Q3 29.6 1 26 Z', clear(lip, 0.6));
      stroke(g, d, mix(skin.line, '#2a0805', 0.45), pen * 0.62);
    }
  }
}

/** Draws an open mouth over the closed one for a moment. */
export function drawShout(b: Brush): void {
  const { g, look, pen } = b;
  // Nothing to do for strange heads, for mouths that are open anyway, or behind a visor.
  if (look.strange || look.mouth === 'roar' || look.mouth === 'laugh' || look.gear === 'visor') return;
  const d = look.woman
    ? 'M1 22 Q6 20 11 21.6 Q13 31 6 32 Q-1 31 1 22 Z'
    : 'M-4 21.6 Q7 18.6 18 20.6 Q20 35 7 36 Q-5 35 -4 21.6 Z';
  // The shift is not undone here, so the caller must save and restore the state of the canvas
  // around this call. The jaw that drawHead chooses when none is given may be heart or round
  // instead of usual, but none of the three has an entry in mouthIn, so the closed mouth and the
  // shout stay aligned.
  g.translate(0, mouthIn[look.jaw ?? 'usual'] ?? 0);
  inked(g, d, '#4e1010', line, pen * 0.6);
  inside(g, d, () => {
    fill(g, 'M-6 18 L20 17 L18 25 Q7 23 -4 26 Z', '#fffaf0');
    fill(g, oval(7, 35, 7, 5), '#d8584c');
  });
}

/** The face of a warrior without a head: his breasts are his eyes, and his navel is his mouth. */
function drawChestFace(b: Brush): void {
  const { g, look, pen } = b;
  drawEyes(b);
  drawBrows(b);
  // The eyes keep their usual place, and this mouth is larger and lower than the one in an
  // ordinary face.
  inked(g, 'M-16 29 Q4 20 25 27 Q27 43 16 48 Q4 51 -8 48 Q-19 43 -16 29 Z', '#4e1010', line, pen * 0.8);
  for (const x of [-9, 1, 11]) part(b, `M${x - 3} 27 L${x + 6} 26 L${x + 1.5} 34 Z`, white, 0.45);
  for (const x of [-6, 10]) part(b, `M${x - 4} 49 L${x + 4} 49 L${x} 39 Z`, white, 0.5);
  stroke(
    g,
    'M-22 20 Q-26 34 -18 46 M30 18 Q35 34 26 45',
    clear(mix(look.skin, '#30100a', 0.7), 0.7),
    pen * 0.6,
  );
}

/** A whirl in place of a face without eyes or mouth. */
function drawVoid({ g, pen, look }: Brush): void {
  g.lineCap = 'round';
  // The dark, wide line comes first and leaves a rim around the thin one in the colour of the
  // eyes.
  for (const [colour, width] of [
    [mix(look.skin, '#10061c', 0.8), 1.5],
    [look.eyes, 0.6],
  ] as const)
    stroke(
      g,
      'M5 7 C10 2 16 8 10 14 C2 20 -10 12 -8 0 C-6 -12 14 -16 22 -4 C30 10 20 28 4 28 C-12 28 -22 16 -21 2',
      colour,
      pen * width,
    );
}

/**
 * Keep the order of the calls when adding a part. A head that is strange may end early: a headless
 * warrior gets only the face on his chest, and a faceless one gets ear, skin, whirl and the front
 * of his headgear.
 */
export function drawHead(b: Brush): void {
  const { g, look, pen } = b;
  if (look.strange === 'headless') {
    drawChestFace(b);
    return;
  }
  const skin = skinOf(b);
  const gear = gearOf(look.gear);
  // A jaw named in the look wins. Next comes being a woman, and only then the belly, so a stout
  // woman still gets the heart shape.
  const jaw = look.jaw ?? (look.woman ? 'heart' : look.build?.belly ? 'round' : 'usual');
  // The pieces in jaws only fit because each starts at (-30, -12) and ends at (31, -12). The last
  // curve closes the skull; its control points are at -42, but its top only reaches about 0.25 *
  // -12 + 0.75 * -42 = -34.5.
  const face = `M-30 -12 ${jaws[jaw]} C32 -42 -28 -42 -30 -12 Z`;
  drawEar(b);
  inked(
    g,
    face,
    shade(g, -24, -24, 28, 38, skin.light, look.skin, look.skin, skin.shade),
    skin.edge,
    pen * 0.95,
  );
  drawSkin(b, face);
  if (look.strange === 'faceless') {
    drawVoid(b);
    gear.front(b);
    return;
  }
  drawEyes(b);
  // The second pair is the same drawing, made smaller and moved up to the forehead.
  if (look.strange === 'foureyed') at(g, 1.4, -15, 0.62, () => drawEyes(b));
  const nose = look.nose ?? (look.woman ? 'small' : 'straight');
  g.lineCap = 'round';
  if (nose === 'upturned') for (const x of [5, 11]) fill(g, oval(x, 14.8, 1.5, 1), skin.line);
  stroke(g, noses[nose], skin.line, pen * (look.woman ? 0.42 : 0.56));
  drawBrows(b);
  drawMarks(b);
  drawBeard(b);
  // The mouth follows a beard so that it isn't buried, and comes before the moustache, which may
  // hang over the lip. Only the mouth moves with the length of the jaw.
  at(g, 0, mouthIn[jaw] ?? 0, 1, () => drawMouth(b));
  // A roaring mouth would be crossed by the moustache, so it is left out unless the beard is
  // spiky.
  if (look.mouth !== 'roar' || look.beard === 'spiky') drawMoustache(b);
  // The sign in flip bends each tusk outwards. The near one rises from y = 28 to its point at
  // (-11, 11), the far one to (24, 11).
  if (look.tusks)
    for (const [x, flip] of [
      [-6, -1],
      [19, 1],
    ] as const)
      part(
        b,
        `M${x - 4} 28 Q${x + flip * 7} 26 ${x + flip * 5} 11 Q${x + flip * 14} 26 ${x + 3} 32 Z`,
        white,
        0.6,
      );
  // Headgear that covers the head replaces the fringe, but locks are drawn in either case. The
  // front of the headgear comes last, so that it lies over the hair.
  if (!gear.covers) fringes[look.fringe ?? (look.woman ? 'parted' : 'drawn')](b);
  if (look.locks) fringes.locks(b);
  gear.front(b);
}
