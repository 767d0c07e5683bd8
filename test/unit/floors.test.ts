import { expect, test } from 'vitest';
import { type Import, imports } from './imports';

const FLOORS = ['engine', 'core', 'ui'];
const FEATURE = FLOORS.length;
const APP = FEATURE + 1;

/** State, records, table readers and events: anyone may import them. */
const MODEL = /(Data|Vo|Definition|Events)$/;

/** Rules that state shares with screens, or that screens of all floors use. None of them draws anything. */
const RULES = new Set([
  // Windows and popups tell the tutorial what the player did, and mark what waits for them.
  'mainscreen/guide/tutorial',
  'mainscreen/guide/deeds',
  'mainscreen/dots',
  // What a thing is, whether the player has enough of it, and what it costs.
  'ui/cells/things',
  'ui/keepers',
  'ui/holdings',
  'shop/prices',
  // What the player can do only so often a day.
  'ui/tries/TriesQuery',
  'ui/tries/buying',
  // How far a thing rises by what it is fed with.
  'ui/feeding/project',
  // What a battle is for, and how its report is read.
  'battle/WarType',
  'battle/report/ReportQueue',
  // What a feature does when one of its activities changes.
  'activity/owners',
]);
const isModel = (file: string) => MODEL.test(file) || RULES.has(file);

/** Models that the core may import all the same. */
const CORE_KNOWS: Record<string, RegExp> = {
  // A fighter is made from one row of each of these tables, and hundreds of files need fighters.
  'core/tables/UnitDefinition.ts': /Definition$|^heroes\/HeroVo$/,
  'core/tables/UnitVo.ts': /^heroes\/UpDefinition$/,
};

function floor(file: string): number {
  const [folder, rest] = file.split('/');
  if (!rest || folder === 'app') return APP;
  const at = FLOORS.indexOf(folder!);
  return at < 0 ? FEATURE : at;
}

const all = imports.filter(({ late }) => !late);
const show = (i: Import) => `${i.from} → ${i.to}`;

test('only the engine imports the renderer', () => {
  expect(all.filter((i) => i.to.startsWith('pixi.js') && floor(i.from) !== 0).map(show)).toEqual([]);
});

test('from a higher floor the game imports only models, and the core nothing', () => {
  const inside = all.filter((i) => i.to.includes('/') && !i.to.startsWith('pixi'));
  const up = inside.filter((i) => !i.typeOnly && floor(i.to) > floor(i.from));
  const mayKnow = (i: Import) => (floor(i.from) > 1 ? isModel(i.to) : CORE_KNOWS[i.from]?.test(i.to));
  const wrong = up.filter((i) => !mayKnow(i));
  expect(wrong.map(show)).toEqual([]);
});

test('models import no view', () => {
  const views = all.filter(
    (i) => isModel(i.from.replace(/\.ts$/, '')) && !i.typeOnly && floor(i.to) >= 2 && !isModel(i.to),
  );
  expect(views.filter((i) => i.to.includes('/')).map(show)).toEqual([]);
});
