import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** What need not be undone after a refused request. */
const STAYS = new Set([
  // Worked out by whoever asks first, and the same for all.
  'campaign/worldBoss.ts fought',
  'contest/serverWar.ts matchUps',
  'contest/serverWar.ts reports',
  'contest/serverWar.ts powers',
  // Filled while the server starts.
  'campaign/idle.ts sources',
  'events/festival.ts packs',
  'events/opening/openingEvents.ts during',
  'events/wheels.ts withTickets',
  // Only the clock sets them.
  'contest/peak.ts begun',
  'expedition/cities.ts begun',
]);
/** Ids that have been given out do not come back. */
const IDS = /^(latest|last[A-Z]\w*|next|written)$/;

test('what features keep for everybody is shared, so that a refused request leaves it as it was', () => {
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
