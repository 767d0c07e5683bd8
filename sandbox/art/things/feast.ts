/*
 * Draws two festive hammers from one shared shape, which differ in the colours of head and star.
 * The shape has its grip at 0, 0, and the pictures then shrink, turn and shift it.
 */
import { across, metal, part, shine, wood } from '../draw/crafts';
import { starShape } from '../draw/ornaments';
import { at, fill, gold, type Pen, scarlet, shade, type Tone } from '../draw/pen';
import type { Picture } from './index';

/** An upright hammer bound in gold. The hand holds it at 0, 0. */
function hammer(g: Pen, face: Pick<Tone, 'light' | 'plain' | 'dark'>, star: string) {
  part(g, 'M-6 -80 L6 -80 L8 10 Q0 18 -8 10 Z', across(g, -7, 7, wood));
  part(g, 'M-8 -6 L8 -6 L8 2 L-8 2 Z', scarlet.plain, 2);
  const head = shade(g, 0, -116, 0, -72, face.light, face.plain, face.dark);
  part(g, 'M-36 -116 Q-41 -94 -36 -72 L36 -72 Q41 -94 36 -116 Z', head);
  const ring = shade(g, 0, -119, 0, -69, '#fff8d0', metal.plain, metal.deep);
  for (const x of [-26, 26])
    part(g, `M${x - 5} -119 L${x + 5} -119 L${x + 5} -69 L${x - 5} -69 Z`, ring, 2.2);
  fill(g, starShape(0, -94, 13), star);
  shine(g, 'M-18 -111 L18 -111 L18 -106 L-18 -106 Z', 0.7);
}

export const goldenHammer = (g: Pen) => hammer(g, metal, scarlet.plain);

export const feast: Record<string, Picture> = {
  // The shift recentres the hammer, whose middle lies about 52 above the grip. Scaled by 0.66 and
  // turned by 34, that point lands about 19 right and 29 up, which -19, 27 nearly cancels.
  jinchui: (g) => at(g, -19, 27, 0.66, () => goldenHammer(g), 34),
  caichui: (g) => at(g, -19, 27, 0.66, () => hammer(g, scarlet, gold.plain), 34),
};
