/*
 * Follows the imports of the client from its entry files to find screens that nothing leads to,
 * and compares them with the list in `DORMANT`. The comparison goes both ways, so the list can
 * neither miss a lost file nor keep an entry that no longer fits. A second test checks that the
 * panels which features offer are also named in the code.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { features } from '../../src/app/install';
import { files, imports, src } from './imports';

/**
 * Screens to which no way leads, each with what players use in its place. They wait for an edition that opens them.
 * The comment above each class also says "Dormant".
 */
const DORMANT: Record<string, string> = {
  'arena/graded/': 'the ladder of all players',
  'bag/equipment/(EquipMinPanel|EquipResonateDefinition)': 'the resonance of the life stars',
  'bag/forge/workshop/': 'the three tabs of the forge',
  'campaign/dungeon/': 'the secret realm',
  'expedition/field/YewaiRwPanel': 'the chests of `ShowRwPanel1`',
  'gear/pets/ShenChong(Bag|JN)Panel|gear/pets/skillSkin': 'the pets in the bag, whose skills stay',
  'heroes/compendium/TuJianSkillPanel': 'the two tabs of the compendium',
  'heroes/growth/ChooseRolePanel': 'the line-up',
  'heroes/growth/(ComboGetPanel|FitRolePic)': 'the bonds',
  'heroes/recruit/(Recruit(Drink|Lose|View)?Panel|olderSkins)$': 'the pools of the recruiting window',
  'mainscreen/guide/GuidePanel$': '`GuidePanel1`',
  'mainscreen/idle/GuajiPanel1': 'the chest of the main screen',
  'mainscreen/idle/(MainGetRewardPanel|BannerDefinition|banners)': 'the adverts',
  'market/courtyard/popups/BackyardRewardPanel': 'the rewards of one service, `bydPopPanel3`',
  'social/profile/collections/': 'the tabs of the profile',
  'tasks/welfare/LevelRewardPanel': 'the packs for levels in the shop',
  'ui/dialogs/(AlertNotePanel|ReConnectPanel)': '`Alert` and `Alert2`',
  'ui/popups/(TipUnit|tipSkins)': 'the tips of `TipManager`',
  'ui/prompts/FunOpenPanel$': '`FunOpenPanel1`',
};

/** All files that a player's page can ever load: these, and all that they import in turn. */
function reachable(): Set<string> {
  // The names lose their ".ts" here, because `to` in an import has no ending either.
  const found = new Set(
    files
      .map((file) => file.slice(0, -3))
      .filter((file) => /^(main|page|engine\/index)$|\/(feature|install)$/.test(file)),
  );
  // A loop over a set also visits what is added meanwhile, so this goes on until no new file turns
  // up. Circular imports end too, since a set takes each name once. Late imports count as ways
  // like the others.
  for (const file of found) for (const { from, to } of imports) if (from === `${file}.ts`) found.add(to);
  return found;
}

const textOf = (file: string) => readFileSync(join(src, `${file}.ts`), 'utf8');
const hasCode = (file: string) => /^export (abstract )?(class|const|function|enum)/m.test(textOf(file));

test('a way leads to every screen, except those that are known to be dormant', () => {
  const found = reachable();
  // Files without a class, constant, function or enum of their own, such as those with only types,
  // are left out.
  const lost = files.map((file) => file.slice(0, -3)).filter((file) => !found.has(file) && hasCode(file));
  // The names are patterns from the start of the path. One that ends in "/" covers a whole folder.
  const known = Object.keys(DORMANT).map((name) => new RegExp(`^(${name})`));
  expect(lost.filter((file) => !known.some((name) => name.test(file)))).toEqual([]);
  const saysSo = (file: string) => textOf(file).includes('Dormant');
  // An entry fails once none of its files is both lost and marked as dormant. So when a way to a
  // screen is opened, its entry has to go.
  expect(known.filter((name) => !lost.some((file) => name.test(file) && saysSo(file)))).toEqual([]);
});

test('each panel that a feature offers is opened by name somewhere', () => {
  const code = files.map((file) => textOf(file.slice(0, -3))).join('\n');
  const panels = features.flatMap((feature) => Object.keys(feature.panels ?? {}));
  // The name has to stand in single quotes. A plain key in a feature's `panels` isn't enough.
  expect(panels.filter((name) => !code.includes(`'${name}'`))).toEqual([]);
});
