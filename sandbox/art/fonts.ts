/*
 * Turns each named look into a bitmap font: a table of glyphs and the frames from which its
 * picture is painted. `fontOf` measures the letters, packs their frames and writes the resulting
 * places into the table. The picture has to be packed from the same frames at the same scale, or
 * the table would point at the wrong spots. Finished fonts are kept by name, so callers share one
 * object.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { FontFile } from '../../src/engine/resources/formats';
import { blue, brush, cyan, gold, ink, jade, type Pen, purple, scarlet, shade, type Tone } from './draw/pen';
import type { Frame } from './gallery';
import { packAt } from './sheets';

interface Face {
  size: number;
  tone: Tone;
  line: string;
}

/** The looks of the number fonts: damage, healing, power, levels. */
const faces: Record<string, Face> = {
  font1: { size: 34, tone: gold, line: '#5a2408' },
  // Healing.
  font2: {
    size: 40,
    tone: { light: '#d8ff9a', plain: '#56cf3c', dark: '#1f7a2a', deep: '' },
    line: '#0c3312',
  },
  font3: { size: 40, tone: jade, line: '#0c2c20' },
  font4: { size: 46, tone: gold, line: '#6a1408' },
  font5: { size: 40, tone: purple, line: '#2a0c3c' },
  font6: {
    size: 34,
    tone: { light: '#ffffff', plain: '#f4e3bd', dark: '#cfa766', deep: '' },
    line: ink.black,
  },
  font7: { size: 44, tone: blue, line: '#0c2440' },
  font8: { size: 52, tone: gold, line: '#4a1c08' },
};

/** In `font3` a letter stands for a whole word, which tells what happened to a fighter. */
const battleWords: Record<string, [string, Tone]> = {
  a: ['暴击', scarlet],
  d: ['会心', gold],
  f: ['致命', purple],
  q: ['格挡', blue],
  y: ['招架', blue],
  z: ['破防', scarlet],
  l: ['闪避', cyan],
  k: ['克制', gold],
  p: ['穿甲', scarlet],
  g: ['护盾', blue],
  c: ['免疫', cyan],
  i: ['反伤', purple],
  e: ['无敌', gold],
  h: ['吸血', scarlet],
  w: ['沉默', purple],
  j: ['回怒', gold],
  m: ['眩晕', gold],
  n: ['中毒', jade],
  o: ['灼烧', scarlet],
  r: ['流血', scarlet],
  x: ['回春', jade],
};
/** Font size of these words. Two characters fit in front of the number. */
const WORD = 25;

const letters = [...'0123456789+-x×/:.,%()!万亿级星战力第波暴击闪避格挡免疫Lv.VIPKMBdl '].filter(
  (c, i, all) => all.indexOf(c) === i,
);

/** Letters that stand for something else in every font: the thousands separator, and the word before a level. */
const signs: Record<string, string> = { d: ',', l: 'Lv.' };

/**
 * Battle words win over `signs`: `d` is 会心 in `font3` but a comma elsewhere. An unknown font gets
 * the look of `font1`.
 */
function styleOf(font: string, letter: string): Face & { text: string } {
  const face = faces[font] ?? (faces.font1 as Face);
  const word = font === 'font3' ? battleWords[letter] : undefined;
  return word
    ? { text: word[0], size: WORD, tone: word[1], line: '#1c0d08' }
    : { ...face, text: signs[letter] ?? letter };
}

export const fontNames = Object.keys(faces);

const SCALE = 2;
const made = new Map<string, { file: FontFile; frames: readonly Frame[]; scale: number }>();
const measure = createCanvas(8, 8).getContext('2d');

export function fontOf(name: string) {
  const known = made.get(name);
  if (known) return known;
  const { size } = faces[name] ?? (faces.font1 as Face);
  const height = size * 1.2;
  const words = name === 'font3' ? Object.keys(battleWords) : [];
  // The space has no picture, only an advance: 23.8 pixels at size 34.
  const glyphs: FontFile['glyphs'] = { ' ': [0, 0, 0, 0, 0, 0, size * 0.35 * SCALE] };
  const advances = new Map<string, [edge: number, advance: number]>();
  const frames = [...new Set([...letters, ...words])]
    .filter((letter) => letter !== ' ')
    .map((letter): Frame => {
      const style = styleOf(name, letter);
      // A stroke lies half outside the letter, so drawing it at twice this width leaves one edge
      // visible all round. The frame is widened by an edge on both sides to hold it.
      const edge = Math.max(2, style.size * 0.1);
      measure.font = brush(style.size);
      const { width } = measure.measureText(style.text);
      // Less than the two edges in the frame, so the outlines of neighbours overlap. At size 34
      // the frame adds 6.8 to the text, the advance only 2.04.
      advances.set(letter, [edge, width + edge * 0.6]);
      return {
        name: letter,
        w: Math.ceil(width + edge * 2),
        h: Math.ceil(height),
        draw(g: Pen) {
          g.font = brush(style.size);
          g.textBaseline = 'alphabetic';
          g.lineJoin = 'round';
          g.strokeStyle = style.line;
          g.lineWidth = edge * 2;
          // Based on the letter's own size within the common height, so the smaller battle words
          // sit at mid-height beside the digits.
          const base = height * 0.5 + style.size * 0.35;
          // The outline goes first, because its inner half would otherwise cover the fill.
          g.strokeText(style.text, edge, base);
          const { light, plain } = style.tone;
          g.fillStyle = shade(g, 0, base - style.size * 0.75, 0, base, '#ffffff', light, plain);
          g.fillText(style.text, edge, base);
        },
      };
    });
  for (const { name: letter, x, y, w, h } of packAt(frames, SCALE).frames) {
    const [edge = 0, advance = 0] = advances.get(letter) ?? [];
    // The negative offset puts the outline before the pen position, so the letter itself starts
    // there.
    glyphs[letter] = [x, y, w, h, -edge * SCALE, 0, Math.round(advance * SCALE)];
  }
  const font = {
    file: { image: `${name}.webp`, scale: SCALE, lineHeight: Math.ceil(height * SCALE), glyphs },
    frames,
    scale: SCALE,
  };
  made.set(name, font);
  return font;
}
