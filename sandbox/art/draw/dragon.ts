/*
 * Paints a dragon along a chain of circles that is worked out once, from tail to head, and then
 * shared by the legs, spikes, skin, scales and head. Every layer covers part of the one before, so
 * the order of the passes matters: tail tuft and legs, outline, spikes, skin, scales and at last
 * the head. Pieces that sit on the body are drawn upright around 0, 0 and turned to follow the
 * chain.
 */
import { at, clear, disc, fill, gold, ink, inked, type Pen, scarlet, shade, stroke, type Tone } from './pen';

/** A dragon that winds its way through clouds to the right. It is about 680 wide and 330 high, around 0, 0. */
export function dragon(g: Pen, tone: Tone = gold, belly = '#fff4c8', line = ink.black) {
  const steps = 150;
  // t runs from 0 at the tail to 1 at the neck. The radius starts at 5, is about 31 at t = 0.8 and
  // narrows to 26.75 at the end.
  const body = Array.from({ length: steps + 1 }, (_, i) => {
    const t = i / steps;
    return {
      x: -330 + 520 * t - 26 * Math.sin(t * 20),
      y: 14 + 84 * Math.sin(t * 10 + 0.9) * (1 - t * 0.3),
      r: 5 + 27 * Math.sin(Math.min(1, t * 1.25) * Math.PI * 0.5) ** 1.3 - 7 * Math.max(0, t - 0.75) * 3,
    };
  });
  const angle = (i: number) => {
    // The direction comes from both neighbours. At the two ends the index is held inside the
    // chain, so the circle itself stands in for the missing neighbour.
    const [a, b] = [body[Math.max(0, i - 1)]!, body[Math.min(steps, i + 1)]!];
    return (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
  };
  const leg = (i: number, turn: number) => {
    const { x, y } = body[i]!;
    at(
      g,
      x,
      y,
      1,
      () => {
        inked(
          g,
          'M-15 0 C-20 26 -2 34 0 52 L20 50 C18 30 22 14 16 0 Z',
          shade(g, 0, 0, 0, 50, tone.plain, tone.dark),
          line,
          4,
        );
        for (const d of [
          'M2 48 Q-16 56 -20 74 Q-4 66 8 56 Z',
          'M8 50 Q4 66 8 84 Q18 68 18 54 Z',
          'M14 48 Q28 56 40 70 Q24 72 10 58 Z',
        ])
          inked(g, d, '#fff8e0', line, 3);
      },
      turn,
    );
  };
  inked(
    g,
    'M-318 64 C-360 40 -372 70 -392 52 C-384 82 -400 92 -384 104 C-368 112 -340 104 -312 82 Z',
    shade(g, -390, 0, -310, 0, scarlet.light, scarlet.plain),
    line,
    4,
  );
  // Both legs come before the body, which then hides their upper ends.
  leg(52, 24);
  leg(108, -8);
  // Drawn from tail to head, so that each part covers the one behind it.
  for (const { x, y, r } of body) fill(g, disc(x, y, r + 4), line);
  // The spikes go between outline and skin. Their feet reach 3 into the circle, where the skin
  // covers them, and their tips stand 17 outside it.
  for (let i = 4; i < steps - 6; i += 6) {
    const { x, y, r } = body[i]!;
    at(
      g,
      x,
      y,
      1,
      () => inked(g, `M-9 ${-r + 3} L-3 ${-r - 17} L11 ${-r + 3} Z`, scarlet.plain, line, 3),
      angle(i),
    );
  }
  // This is a separate pass after the whole outline. Outline and skin in one loop would leave dark
  // rings across the body; this way only the outer 4 units stay visible.
  for (const [i, { x, y, r }] of body.entries())
    at(
      g,
      x,
      y,
      1,
      () => {
        // The shading turns with the circle, so the belly colour stays opposite the spikes in
        // every bend.
        fill(g, disc(0, 0, r), shade(g, 0, -r, 0, r, tone.light, tone.plain, tone.plain, belly));
      },
      angle(i),
    );
  for (let i = 8; i < steps - 4; i += 5) {
    const { x, y, r } = body[i]!;
    at(
      g,
      x,
      y,
      1,
      () => {
        for (const row of [-0.62, -0.24, 0.14]) {
          g.beginPath();
          // The remainder keeps its sign, which shifts the three rows by -2.4, -4.8 and 2.8, so
          // the scales do not stand in one line.
          g.arc((row * 20) % 5, row * r, r * 0.24, -1.5, 1.5);
          g.strokeStyle = clear(tone.deep, 0.55);
          g.lineWidth = 2.2;
          g.stroke();
        }
        stroke(g, `M0 ${r * 0.45} L-2 ${r * 0.92}`, clear(tone.dark, 0.7), 2.4);
      },
      angle(i),
    );
  }
  const { x, y } = body[steps]!;
  // The head hangs on the last circle but is not turned with it, so a change to the wave moves the
  // head without tilting it.
  at(g, x + 14, y - 6, 1.12, () => {
    inked(
      g,
      'M-20 -34 C-52 -64 -76 -48 -96 -60 C-88 -36 -104 -24 -112 -16 C-90 -10 -98 10 -104 22 C-80 18 -72 40 -70 54 C-52 34 -30 38 -14 36 Z',
      shade(g, -110, 0, 0, 0, scarlet.light, scarlet.plain),
      line,
      4,
    );
    for (const d of [
      'M-6 -38 C-30 -64 -28 -92 -62 -108 C-40 -112 -10 -92 8 -46 Z',
      'M-34 -84 L-58 -82 L-36 -72 Z',
    ])
      inked(g, d, '#fff2cc', line, 3.4);
    inked(
      g,
      'M-30 -30 C-10 -52 24 -50 44 -34 C62 -40 92 -34 104 -18 C114 -4 104 8 88 4 L40 8 C52 18 76 18 92 16 C84 36 46 44 14 38 C-14 38 -36 20 -38 0 Z',
      shade(g, 0, -50, 0, 42, tone.light, tone.plain, tone.dark),
      line,
      4.4,
    );
    inked(g, 'M38 9 L88 5 L92 15 C74 19 52 18 38 9 Z', '#8e1420', line, 2.6);
    for (const tooth of [48, 60, 72, 84])
      fill(g, `M${tooth - 4} 7 L${tooth + 4} 6 L${tooth} 16 Z`, '#ffffff');
    inked(g, disc(14, -18, 10), '#fffbe8', line, 3);
    fill(g, disc(17, -17, 5), '#b3201a');
    stroke(g, 'M0 -32 Q14 -34 30 -24', line, 6);
    fill(g, disc(92, -16, 3.4), line);
    g.lineCap = 'round';
    for (const d of ['M88 -8 C124 4 118 40 150 34', 'M80 -30 C110 -66 132 -44 146 -74']) {
      stroke(g, d, line, 9);
      stroke(g, d, tone.light, 4.4);
    }
    inked(g, 'M6 38 C2 56 -10 62 -16 78 C6 74 26 62 36 40 Z', scarlet.plain, line, 3.4);
  });
}
