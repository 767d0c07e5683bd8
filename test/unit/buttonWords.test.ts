import { expect, test } from 'vitest';
import { readRows } from '../../sandbox/tables/pack';
import { make, type PartList, type Skin } from '../../src/engine';
import { texts } from '../../src/engine/text/texts';
import { WordButton } from '../../src/ui/WordButton';

const modules = import.meta.glob('../../src/**/*{s,S}kins.ts', { eager: true }) as Record<string, object>;

function buttonsOf(parts: PartList): WordButton[] {
  return Object.values(parts).flatMap((part) => [
    ...((part.type as unknown) === WordButton ? [make(part) as unknown as WordButton] : []),
    ...buttonsOf(part.parts ?? {}),
  ]);
}

const skins = Object.values(modules).flatMap((module) =>
  Object.entries(module).filter(
    (entry): entry is [string, Skin] => !!entry[1] && typeof entry[1] === 'object' && 'parts' in entry[1],
  ),
);

/** So broad is a popup's frame, with its inner line. */
const FRAME = 19;

test('no button lies on the frame of its popup', () => {
  const popups = skins.filter(([, { parts }]) => 'box' in parts);
  expect(popups.length).toBeGreaterThan(100);
  const lying = popups.flatMap(([name, { parts }]) => {
    const box = make(parts.box!);
    const foot = box.y + box.height;
    return Object.entries(parts).flatMap(([part, made]) => {
      if ((made.type as unknown) !== WordButton) return [];
      const { y, height } = make(made);
      return y < foot && y + height > foot - FRAME ? `${name}.${part} by ${y + height - foot + FRAME}` : [];
    });
  });
  expect(lying).toEqual([]);
});

test('no word stands on buttons of two colours, and these are their own also in other languages', () => {
  const buttons = () => skins.flatMap(([, { parts }]) => buttonsOf(parts));
  texts.byId = () => '';
  const own = buttons().map(({ icon }) => icon);
  const words = new Map(readRows('client_language').map(({ id, value = '' }) => [Number(id), value]));
  texts.byId = (id) => (typeof id === 'string' ? id : (words.get(id) ?? ''));
  const worded = buttons();
  expect(worded.filter(({ icon }, i) => icon !== own[i]).map(({ label }) => label)).toEqual([]);
  const colours = new Map<string, Set<string>>();
  for (const { label, icon } of worded) colours.set(label, (colours.get(label) ?? new Set()).add(icon));
  expect(colours.size).toBeGreaterThan(100);
  // Those without a word get theirs later.
  expect([...colours].filter(([word, { size }]) => word && size > 1)).toEqual([]);
});
