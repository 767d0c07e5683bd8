import { expect, test } from 'vitest';
import { rows } from '../world';
import { finery, heroes } from './heroes';
import { lookOf } from './looks';

const pics = rows('hero_list').map(({ pic = '' }) => pic);

test('no hero has the face of another', () => {
  const faces = new Map<string, string>();
  for (const pic of pics) {
    const { woman, gaze, brows, nose, mouth, jaw, beard, moustache } = lookOf(pic);
    const face = [woman, gaze, brows, nose, mouth, jaw, beard, moustache].join(' ');
    expect(faces.get(face), `${pic} looks like`).toBeUndefined();
    faces.set(face, pic);
  }
});

test('heroes of the tables and what they wear on feast days are drawn by hand', () => {
  expect(pics.filter((pic) => !heroes[pic])).toEqual([]);
  const bought = rows('hero_skin').filter(({ initial }) => initial === '0');
  expect(bought.map(({ pic = '' }) => pic).filter((pic) => !finery[pic])).toEqual([]);
});
