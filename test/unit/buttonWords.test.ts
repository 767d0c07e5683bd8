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

test('no word stands on buttons of two colours', () => {
  const words = new Map(readRows('client_language').map(({ id, value = '' }) => [Number(id), value]));
  texts.byId = (id) => (typeof id === 'string' ? id : (words.get(id) ?? ''));
  const skins = Object.values(modules).flatMap((module) =>
    Object.values(module).filter((one): one is Skin => !!one && typeof one === 'object' && 'parts' in one),
  );
  const colours = new Map<string, Set<string>>();
  for (const { label, icon } of skins.flatMap(({ parts }) => buttonsOf(parts)))
    colours.set(label, (colours.get(label) ?? new Set()).add(icon));
  expect(colours.size).toBeGreaterThan(100);
  // Those without a word get theirs later.
  expect([...colours].filter(([word, { size }]) => word && size > 1)).toEqual([]);
});
