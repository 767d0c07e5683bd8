import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** Variables that need not be undone after a refused request. */
const STAYS = new Set([
  // Calculated at the first use, with the same result for everybody.
  'campaign/worldBoss.ts fought',
  'contest/serverWar.ts matchUps',
  'contest/serverWar.ts reports',
  'contest/serverWar.ts powers',
  // Filled while the server starts.
  'campaign/idle.ts sources',
  'events/festival.ts packs',
  'events/opening/openingEvents.ts during',
  'events/wheels.ts withTickets',
  // Set only by the clock.
  'contest/peak.ts begun',
  'expedition/cities.ts begun',
]);
/** Counters for new ids. An id that was given out once is not used again. */
const IDS = /^(latest|last[A-Z]\w*|next|written)$/;

test('what features keep for everybody is `shared`, so that a refused request changes nothing', () => {
  const files = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' }).filter(
    (file) => /[/\\].*\.ts$/.test(file) && !file.endsWith('.test.ts'),
  );
  const kept = files.flatMap((file) => {
    const text = readFileSync(join(import.meta.dirname, file), 'utf8');
    const found = text.matchAll(
      /^(?:export )?(?:let (\w+)|const (\w+)(?:: [^=]+)? = (?:new (?:Weak)?(?:Map|Set)\b|\[\]|\{\}))/gm,
    );
    return [...found].map(([, variable, collection]) => ({ file, name: variable ?? collection ?? '' }));
  });
  const forgotten = kept.filter(({ name }) => !IDS.test(name)).map(({ file, name }) => `${file} ${name}`);
  expect(forgotten.sort()).toEqual([...STAYS].sort());
});
