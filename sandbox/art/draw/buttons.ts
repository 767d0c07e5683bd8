/*
 * Paints the small controls of an interface on a canvas pen, each fitted to the width and height
 * it is given. The larger ones are built up in the same order: a dark body with a shadow, a
 * gradient over it, some gloss, and the bronze rim on top so that it covers the seams. The
 * button's colours come from one lookup by tone and state, which the round button shares. The
 * round button and the checkbox both leave their symbol to the sign painter, which works around
 * its own centre.
 */
import { bronzeEdge, cloud, lifted } from './ornaments';
import {
  apart,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  ink,
  inside,
  jade,
  mix,
  notched,
  type Pen,
  poly,
  red,
  shade,
  stroke,
  type Tone,
  texture,
  write,
} from './pen';

export type ButtonState = 'up' | 'down' | 'selected' | 'disabled';
export type ButtonTone = 'red' | 'bronze' | 'jade' | 'ink';

const tones: Record<ButtonTone, Tone> = {
  red: { light: '#ef7a58', plain: '#c03a2b', dark: '#8a1c19', deep: '#4a0d0e' },
  bronze: { light: '#f5d896', plain: '#c08a44', dark: '#865325', deep: '#452711' },
  jade: { light: jade.light, plain: '#469573', dark: jade.dark, deep: jade.deep },
  ink: { light: '#8d6c54', plain: '#553b2d', dark: '#33221a', deep: '#1a100c' },
};
const off: Tone = { light: '#c0b8ac', plain: '#8d857a', dark: '#645d55', deep: '#37322d' };

/**
 * Disabled wins over the tone, so a red and a jade button look the same grey once they are
 * disabled.
 */
const toneOf = (tone: ButtonTone, state: ButtonState) => (state === 'disabled' ? off : tones[tone]);

/** A button of smooth lacquer with a bronze rim. While it is pressed, it is lower and darker. */
export function button(g: Pen, w: number, h: number, tone: ButtonTone, state: ButtonState = 'up') {
  const c = toneOf(tone, state);
  const down = state === 'down';
  // Only the top moves and the height stays h - 6. With h = 50 the face runs from 1.5 to 45.5 at
  // rest and from 3 to 47 when pressed.
  const top = down ? 3 : 1.5;
  const [x, y, bw, bh] = [2.5, top, w - 5, h - 6];
  const shape = notched(x, y, bw, bh, Math.min(8, h * 0.14));
  // At rest the deep copy lies 2 units lower and shows as a thick lower edge. Pressed, it has the
  // same outline as the face and disappears under it, so the button looks flat.
  if (down) fill(g, shape, c.deep);
  else lifted(g, 3, 2, () => fill(g, notched(x, y + 2, bw, bh, Math.min(8, h * 0.14)), c.deep));
  fill(
    g,
    shape,
    down
      ? shade(g, 0, y, 0, y + bh, c.dark, mix(c.dark, c.plain, 0.5))
      : shade(g, 0, y, 0, y + bh, mix(c.plain, c.light, 0.45), c.plain, c.dark),
  );
  inside(g, shape, () => {
    g.fillStyle = shade(
      g,
      0,
      y,
      0,
      y + bh * 0.5,
      clear('#ffffff', down ? 0.06 : 0.34),
      clear('#ffffff', 0.04),
    );
    // The gloss stops at 46% of the height, just before its gradient ends at 50%, and the clip
    // keeps this plain rectangle out of the notched corners.
    g.fillRect(x, y, bw, bh * 0.46);
    g.globalAlpha = 0.26;
    // Clouds need a wide button: at h = 50 a width of 100 gets them, while 80 does not, as the
    // limit is 85.
    if (w > h * 1.7) {
      const s = bh * 0.72;
      cloud(g, x + s * 0.55, y + bh * 0.62, s, c.light, 1, 2.2);
      cloud(g, x + bw - s * 0.55, y + bh * 0.62, s, c.light, -1, 2.2);
    }
  });
  bronzeEdge(g, shape, y, y + bh, Math.min(2.4, h * 0.05));
  if (h > 34)
    stroke(
      g,
      notched(x + 4.5, y + 4.5, bw - 9, bh - 9, Math.min(7, h * 0.12)),
      clear(bronze.light, 0.4),
      0.9,
    );
}

/** A tab: a hanging plaque that lights up when its page is open. */
export function tab(g: Pen, w: number, h: number, on: boolean) {
  const cut = Math.min(w * 0.12, h * 0.3, 14);
  // An open tab starts higher than a closed one, which at h = 60 begins at 6 instead of 2. Both
  // end at h - 3, so a row of tabs of one size keeps a common foot.
  const top = on ? 2 : Math.min(7, h * 0.1);
  const shape = poly([
    [3, h - 3],
    [3, top + cut],
    [3 + cut, top],
    [w - 3 - cut, top],
    [w - 3, top + cut],
    [w - 3, h - 3],
  ]);
  lifted(g, 3, 1, () => fill(g, shape, ink.dark));
  fill(
    g,
    shape,
    on
      ? shade(g, 0, 0, 0, h, '#e5694a', red.plain, red.dark)
      : shade(g, 0, 0, 0, h, '#6d4d3a', '#41291f', '#251611'),
  );
  if (!on) texture(g, shape, 'wood', 0.6);
  inside(g, shape, () => {
    // The glow is centred on the lower edge, so only its upper half falls inside the plaque. Its
    // outer colour has no opacity, which avoids a visible rim.
    if (on)
      fill(
        g,
        disc(w / 2, h, w * 0.6),
        glowing(g, w / 2, h, w * 0.6, clear('#ffd977', 0.75), clear('#ffb545', 0)),
      );
    g.globalAlpha = on ? 0.35 : 0.16;
    cloud(g, w / 2, h * 0.36, Math.min(w * 0.5, h * 0.75), bronze.light, 1, 2);
  });
  bronzeEdge(g, shape, 0, h, on ? 2.4 : 1.5);
}

export type Sign =
  | 'close'
  | 'back'
  | 'home'
  | 'left'
  | 'right'
  | 'up'
  | 'down'
  | 'plus'
  | 'minus'
  | 'help'
  | 'check'
  | 'lock'
  | 'gear'
  | 'search'
  | 'refresh'
  | 'more'
  | 'max'
  | 'play'
  | 'skip'
  | 'chat'
  | 'mail'
  | 'swap';

/**
 * Paths are drawn around 0, 0 and reach about 12 units each way, which drawSign relies on for
 * centring and scaling. The signs for help, max and gear have no path here because drawSign paints
 * them by other means.
 */
const signs: Partial<Record<Sign, string>> = {
  close: 'M-9 -9 L9 9 M9 -9 L-9 9',
  back: 'M12 0 L-9 0 M0 -10 L-11 0 L0 10',
  home: 'M-12 0 L0 -11 L12 0 M-8 0 L-8 10 L8 10 L8 0 M-2 10 L-2 3 L3 3 L3 10',
  left: 'M5 -11 L-6 0 L5 11',
  right: 'M-5 -11 L6 0 L-5 11',
  up: 'M-11 5 L0 -6 L11 5',
  down: 'M-11 -5 L0 6 L11 -5',
  plus: 'M0 -10 L0 10 M-10 0 L10 0',
  minus: 'M-10 0 L10 0',
  check: 'M-11 0 L-3 8 L11 -8',
  search: 'M-9 -3 C-9 -13 6 -13 6 -3 C6 7 -9 7 -9 -3 M4 4 L11 11',
  refresh: 'M9 -5 C4 -13 -10 -11 -10 0 C-10 11 5 12 9 4 M10 -12 L9 -4 L1 -5',
  more: 'M-9 -6 L9 -6 M-9 0 L9 0 M-9 6 L9 6',
  play: 'M-6 -10 L10 0 L-6 10 Z',
  skip: 'M-10 -9 L0 0 L-10 9 M1 -9 L11 0 L1 9',
  chat: 'M-11 -8 L11 -8 L11 5 L0 5 L-6 11 L-6 5 L-11 5 Z M-5 -2 L5 -2',
  mail: 'M-12 -8 L12 -8 L12 8 L-12 8 Z M-12 -7 L0 2 L12 -7',
  swap: 'M-10 -5 L9 -5 L4 -10 M10 5 L-9 5 L-4 10',
};

export function drawSign(
  g: Pen,
  x: number,
  y: number,
  size: number,
  sign: Sign,
  paint: string = bronze.light,
) {
  apart(g, () => {
    g.translate(x, y);
    // A size of 30 is one to one. Line widths scale too, so a sign of size 60 has strokes twice as
    // thick.
    g.scale(size / 30, size / 30);
    g.lineCap = 'round';
    g.lineJoin = 'round';
    const d = signs[sign];
    if (d) {
      // The wide dark line must come first: 7.5 under 3.8 leaves an outline of 1.85 on both sides.
      stroke(g, d, ink.black, 7.5);
      stroke(g, d, paint, 3.8);
      return;
    }
    if (sign === 'help') write(g, '?', 0, 0, { size: 30, fill: paint });
    if (sign === 'max') write(g, '满', 0, 0, { size: 24, fill: paint });
    if (sign === 'gear') {
      for (let i = 0; i < 8; i++) {
        // The turns add up, so eight steps of 45 degrees set the teeth around a full circle. They
        // reach in to 5.5, under the ring, which covers 4.4 to 8.8.
        g.rotate(Math.PI / 4);
        fill(g, box(-2.6, -12.5, 5.2, 7, 1), paint);
      }
      stroke(g, disc(0, 0, 6.6), paint, 4.4);
    }
  });
}

/** A round button with a sign for what it does. */
export function round(
  g: Pen,
  w: number,
  h: number,
  sign: Sign,
  tone: ButtonTone = 'red',
  state: ButtonState = 'up',
) {
  const r = Math.min(w, h) / 2 - 3;
  const [cx, cy] = [w / 2, h / 2 - (state === 'down' ? 0 : 0.8)];
  const c = toneOf(tone, state);
  const shape = disc(cx, cy, r);
  lifted(g, 3, 1.5, () => fill(g, shape, c.deep));
  fill(
    g,
    shape,
    state === 'down'
      ? shade(g, 0, cy - r, 0, cy + r, c.deep, c.dark)
      : shade(g, 0, cy - r, 0, cy + r, c.light, c.plain, c.dark),
  );
  fill(
    g,
    (p) => {
      p.beginPath();
      p.ellipse(cx, cy - r * 0.42, r * 0.74, r * 0.42, 0, 0, Math.PI * 2);
    },
    clear('#ffffff', state === 'down' ? 0.05 : 0.2),
  );
  bronzeEdge(g, shape, cy - r, cy + r, Math.max(r * 0.13, 1.4));
  drawSign(g, cx, cy, r * 1.08, sign, '#fff3cf');
}

/** A checkbox. */
export function tick(g: Pen, w: number, h: number, on: boolean) {
  const s = Math.min(w, h) - 4;
  const [x, y] = [(w - s) / 2, (h - s) / 2];
  const shape = box(x, y, s, s, s * 0.16);
  // Dark above and lighter below, the reverse of a raised button, makes the box look hollow.
  fill(g, shape, shade(g, 0, y, 0, y + s, '#1f140e', '#4c3627'));
  bronzeEdge(g, shape, y, y + s, Math.max(1.2, s * 0.06));
  if (on) drawSign(g, w / 2 + s * 0.04, h / 2 - s * 0.04, s * 0.95, 'check', '#8ef0b0');
}

/** The red dot, which marks something new. */
export function dot(g: Pen, w: number, h: number) {
  const r = Math.min(w, h) / 2 - 1.5;
  const shape = disc(w / 2, h / 2, r);
  lifted(g, 2, 1, () => fill(g, shape, '#7a0a08'));
  // The centre of the glow is moved up and left, so the dot looks like a lit ball.
  fill(g, shape, glowing(g, w / 2 - r * 0.3, h / 2 - r * 0.35, r * 1.4, '#ff9a82', '#ee3322', '#a90f0d'));
  stroke(g, shape, '#ffe9d6', Math.max(1, r * 0.16));
}
