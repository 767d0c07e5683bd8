/*
 * Checks the table of heroes against the game's rows: no two heroes share a face, heroes and skins
 * with `initial` 0 have entries, and no weapon reaches past the screen. The first two tests
 * compare data, while the last paints each hero on a small canvas and looks for paint near its
 * edges.
 */
import { createCanvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { rows } from '../world';
import { finery, heroes } from './heroes';
import { lookOf } from './looks';
import { drawAtRest, person } from './rig';

const pics = rows('hero_list').map(({ pic = '' }) => pic);

test('every hero has a face of their own', () => {
  const faces = new Map<string, string>();
  for (const pic of pics) {
    const { woman, gaze, brows, nose, mouth, jaw, beard, moustache } = lookOf(pic);
    const face = [woman, gaze, brows, nose, mouth, jaw, beard, moustache].join(' ');
    expect(faces.get(face), `${pic} looks like`).toBeUndefined();
    faces.set(face, pic);
  }
});

test('every hero and every skin of the tables is drawn by hand', () => {
  expect(pics.filter((pic) => !heroes[pic])).toEqual([]);
  const bought = rows('hero_skin').filter(({ initial }) => initial === '0');
  expect(bought.map(({ pic = '' }) => pic).filter((pic) => !finery[pic])).toEqual([]);
});

/** Half the width of the screen in units of a large figure. The cape may reach six units further. */
const HALF = 320 / 1.72 + 6;

test('the weapon of a large hero stays on the screen', () => {
  const [scale, size, height] = [0.4, 240, 260];
  const isCut = (pic: string): boolean => {
    const g = createCanvas(size, height).getContext('2d');
    g.translate(size / 2, height - 30);
    g.scale(scale, scale);
    drawAtRest(g, person(lookOf(pic), 1, 2));
    // 192.05 units at 0.4 are 76.8 pixels, so 43 of the 120 on either side lie beyond.
    const beyond = Math.floor(size / 2 - HALF * scale);
    const edges = [0, size - beyond].map((x) => g.getImageData(x, 0, beyond, height).data);
    // Every fourth byte is the alpha. Up to 60 passes, so faint paint does not count.
    return edges.some((data) => data.some((value, i) => i % 4 === 3 && value > 60));
  };
  expect(pics.filter(isCut)).toEqual([]);
});
