import { createCanvas } from '@napi-rs/canvas';
import type { FontFile } from '../../src/engine/resources/formats';
import { blue, brush, gold, ink, jade, type Pen, purple, scarlet, shade, type Tone } from './draw/pen';
import type { Frame } from './gallery';
import { packAt } from './sheets';

interface Face {
  size: number;
  tone: Tone;
  line: string;
}

/** Numbers over a battle and on counters: damage, healing, power, levels. */
const faces: Record<string, Face> = {
  font1: { size: 34, tone: gold, line: '#5a2408' },
  font2: { size: 40, tone: scarlet, line: '#3a0606' },
  font3: { size: 40, tone: jade, line: '#0c2c20' },
  font4: { size: 46, tone: gold, line: '#6a1408' },
  font5: { size: 40, tone: purple, line: '#2a0c3c' },
  font6: {
    size: 30,
    tone: { light: '#ffffff', plain: '#f4e3bd', dark: '#cfa766', deep: '' },
    line: ink.black,
  },
  font7: { size: 44, tone: blue, line: '#0c2440' },
  font8: { size: 52, tone: gold, line: '#4a1c08' },
};

const letters = [...'0123456789+-x×/:.,%()!万亿级星战力第波暴击闪避格挡免疫Lv.VIPKMBdl '].filter(
  (c, i, all) => all.indexOf(c) === i,
);

/** Characters that stand for others: the mark between three digits, and the word before a level. */
const signs: Record<string, string> = { d: ',', l: 'Lv.' };
const written = (letter: string) => signs[letter] ?? letter;

export const fontNames = Object.keys(faces);

const SCALE = 2;
const made = new Map<string, { file: FontFile; frames: readonly Frame[]; scale: number }>();
const measure = createCanvas(8, 8).getContext('2d');

export function fontOf(name: string) {
  const known = made.get(name);
  if (known) return known;
  const { size, tone, line } = faces[name] ?? (faces.font1 as Face);
  const edge = Math.max(2, size * 0.1);
  measure.font = brush(size);
  const widths = new Map(letters.map((letter) => [letter, measure.measureText(written(letter)).width]));
  const height = size * 1.2;
  const frames = letters
    .filter((letter) => letter !== ' ')
    .map(
      (letter): Frame => ({
        name: letter,
        w: Math.ceil((widths.get(letter) ?? size) + edge * 2),
        h: Math.ceil(height),
        draw(g: Pen) {
          g.font = brush(size);
          g.textBaseline = 'alphabetic';
          g.lineJoin = 'round';
          g.strokeStyle = line;
          g.lineWidth = edge * 2;
          const base = height * 0.5 + size * 0.35;
          g.strokeText(written(letter), edge, base);
          g.fillStyle = shade(g, 0, base - size * 0.75, 0, base, '#ffffff', tone.light, tone.plain);
          g.fillText(written(letter), edge, base);
        },
      }),
    );
  const packed = packAt(frames, SCALE);
  const glyphs: FontFile['glyphs'] = { ' ': [0, 0, 0, 0, 0, 0, size * 0.35 * SCALE] };
  for (const { name: letter, x, y, w, h } of packed.frames)
    glyphs[letter] = [
      x,
      y,
      w,
      h,
      -edge * SCALE,
      0,
      Math.round(((widths.get(letter) ?? size) + edge * 0.6) * SCALE),
    ];
  const font = {
    file: { image: `${name}.webp`, scale: SCALE, lineHeight: Math.ceil(height * SCALE), glyphs },
    frames,
    scale: SCALE,
  };
  made.set(name, font);
  return font;
}
