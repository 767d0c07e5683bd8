/*
 * Keeps the pets of each player and answers the requests that add, raise and teach them. A request
 * that costs something first finds the pet and checks the limits, then pays, and only then changes
 * the pet, so a refusal leaves it as it was. What the pets give is worked out anew from their
 * current state through `shares`, which is why the heroes are told after a change that affects
 * strength. Newly rolled skills wait in `newSkillInfo` and count for nothing until another request
 * adopts them.
 */
import type { PetEntry } from '../../../src/gear/pets/ShenChongEvents';
import { findRow, findRows, readRows } from '../../tables/pack';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { counts, gain, spend } from '../goods';
import { shares, tellHeroes } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { type Player, playerState } from '../Player';
import { profileParts } from '../social/profiles';

enum Refused {
  noPet = 100171,
  topLevel = 100176,
  allLocked = 100179,
}

/** The `bagType` of pets. */
const PET = 6;

type Pet = Required<PetEntry>;

/** The item that keeps a skill while a pet learns anew, and what a lesson costs. */
const LOCK = 1102;
const LESSON = '[item:1101:5]';

/** Pets of higher quality can learn more skills. */
const skillsOf = (petId: number) =>
  Math.max(0, Math.min(5, Number(findRow('pet_main', { id: petId })?.quality) - 1));

/**
 * Levels start at 0 but cultivation starts at 1, and both are keys into their tables. Each call
 * makes a new object, because the handlers change pets in place.
 */
const newPet = (petId: number): Pet => ({
  petId,
  level: 0,
  enhance: 1,
  skillInfo: '',
  newSkillInfo: '',
  lockInfo: '',
  succinct: LESSON,
  skill_num: skillsOf(petId),
});

/**
 * Splitting an empty string gives one empty entry, so the empty list needs its own case. Without
 * it a pet with no locks would pay for one.
 */
const places = (list: string) => (list ? list.split(';') : []);

/** The pets that follow a player. */
const pets = playerState((player): Pet[] => {
  // A neighbour of level 60 gets 20 years and so the first 5 pets of the table. The first has
  // level 2 and enhance 6, the fifth level 2 and enhance 5. Other players start with none.
  const years = neighbours.includes(player) ? Math.max(0, player.level - 40) : 0;
  return readRows('pet_main')
    .slice(0, Math.floor(years / 4))
    .map(({ id }, i) => ({
      ...newPet(Number(id)),
      level: Math.min(10, Math.floor((years - i) / 8)),
      enhance: 1 + Math.floor((years - i) / 4),
    }));
});

const petOf = (player: Player, petId: number) =>
  pets(player).find((pet) => pet.petId === Number(petId)) ?? refuse(Refused.noPet);
const rowOf = ({ petId }: Pet) => findRow('pet_main', { id: petId }) ?? refuse(Refused.noPet);
const gradeOf = (pet: Pet) => Number(rowOf(pet).quality);
/**
 * There is no row if the table does not know the level. The handler for levels then refuses, while
 * `effectOf` just adds nothing.
 */
const levelRow = (pet: Pet) => findRow('pet_level', { quality: gradeOf(pet), level: pet.level });
const stageRow = (pet: Pet) => findRow('pet_cultivate', { quality: gradeOf(pet), cultivate: pet.enhance });

/** What a complete group gives each of its pets. It depends on the lowest level among them. */
function bonusOf(player: Player, group = ''): string {
  const kinds = findRows('pet_main', { group });
  // A pet that does not follow the player counts as -1, which pulls the minimum below level 0.
  // Levels 5, 10, 4 and 6 give 4, and the last row of `pet_inspire` up to that level wins, so its
  // rows must stand in ascending order.
  const levels = kinds.map(({ id }) => pets(player).find(({ petId }) => petId === Number(id))?.level ?? -1);
  const reached = readRows('pet_inspire').filter(({ level }) => Number(level) <= Math.min(...levels));
  return reached.at(-1)?.inspire ?? '';
}

/** What a pet gives all heroes. A percentage in it only raises what this pet itself gives. */
function effectOf(player: Player, pet: Pet): string {
  const skills = places(pet.skillInfo).map((id) => findRow('pet_skill', { id })?.effect);
  // Missing effects may stay undefined here, since `join` turns them into empty text that the
  // pattern below skips.
  const effects = [
    levelRow(pet)?.effect,
    stageRow(pet)?.effect,
    ...skills,
    bonusOf(player, rowOf(pet).group),
  ];
  const sums: Record<string, number> = {};
  for (const [, code = '', value] of effects.join(';').matchAll(/\[(\w+):(\d+)\]/g))
    sums[code] = (sums[code] ?? 0) + Number(value);
  // Percentages count in ten-thousandths and are used up here, not passed on. With `[x:100]`,
  // `[x:50]` and `[x_percent:1000]` the result is 150 * 11000 / 10000, so `[x:165]`. A percentage
  // without a plain value of the same code gives nothing.
  return Object.entries(sums)
    .filter(([code]) => !code.endsWith('_percent'))
    .map(([code, value]) => {
      const percent = 10000 + (sums[`${code}_percent`] ?? 0);
      return `[${code}:${Math.floor((value * percent) / 10000)}]`;
    })
    .join(';');
}

// Pets make all heroes stronger, even those who are not in the team.
shares.push((player) =>
  pets(player)
    .map((pet) => effectOf(player, pet))
    .join(';'),
);
profileParts.push((player) => ({ petInfos: pets(player) }));

/** Pets: which of them follow the player, and how far they are raised. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    // The names below depend on the order of the rows within each group of the table.
    const of = (group: number) => findRows('pet_main', { group }).map(({ id }) => newPet(Number(id)));
    const [tiger, dragon, bird, turtle] = of(1);
    const [deer, fox, hawk, hare] = of(2);
    const [red] = of(3);
    // The numbers are level and enhance. The bird is left out, so group 1 gives no bonus yet, but
    // a copy of it is among the goods below and can be used to join.
    const followers: [Pet | undefined, number, number][] = [
      [deer, 5, 9],
      [fox, 10, 20],
      [hawk, 4, 6],
      [hare, 6, 12],
      [tiger, 3, 8],
      [dragon, 1, 2],
      [turtle, 0, 1],
      [red, 2, 5],
    ];
    for (const [pet, level, enhance] of followers)
      if (pet) pets(player).push(Object.assign(pet, { level, enhance }));
    const more = [tiger, tiger, tiger, tiger, bird, deer, hawk, hawk].map((pet) => `[pet:${pet?.petId}:1]`);
    gain(player, `${more.join(';')};[item:1104:160];[item:1113:1];[chip:30501:70];[chip:30503:12]`);
  },
  enter(player) {
    const held = counts(player, 'pet').map(([itemId, num]) => ({ itemId, num, bagType: PET }));
    player.push(6020, held);
  },
  replies: {
    WAR_SHENCHONG: (player) => ({ petInfoDtoList: pets(player) }),
    WAR_SHENCHONGJIHUO(player, { petId }: { petId: number }) {
      // This check comes before the payment, so asking twice does not cost a second copy.
      if (pets(player).some((pet) => pet.petId === Number(petId))) refuse(Refused.topLevel);
      if (!findRow('pet_main', { id: petId })) refuse(Refused.noPet);
      spend(player, `[pet:${petId}:1]`);
      pets(player).push(newPet(Number(petId)));
      tellHeroes(player, heroes(player));
      did(player, 'pet.join');
      return {};
    },
    WAR_SHENCHONGLV(player, { petId }: { petId: number }) {
      const pet = petOf(player, petId);
      // The cost is a bare number of copies of this same pet, unlike `cultivate_cost`, which is a
      // whole reward string.
      const { cost, max_level } = levelRow(pet) ?? refuse(Refused.topLevel);
      if (max_level === '1') refuse(Refused.topLevel);
      spend(player, `[pet:${petId}:${cost}]`);
      pet.level++;
      tellHeroes(player, heroes(player));
      did(player, 'pet.level');
      return {};
    },
    WAR_SHENCHONGPEIYU(player, { petId }: { petId: number }) {
      const pet = petOf(player, petId);
      // The row of the current stage holds the price of the next one, so it has to be read before
      // `enhance` goes up.
      const { cultivate_cost = '', max_cultivate } = stageRow(pet) ?? refuse(Refused.topLevel);
      if (max_cultivate === '1') refuse(Refused.topLevel);
      spend(player, cultivate_cost);
      pet.enhance++;
      tellHeroes(player, heroes(player));
      did(player, 'pet.cultivate');
      return {};
    },
    WAR_SHENCHONGJINXIL(player, { petId }: { petId: number }) {
      const pet = petOf(player, petId);
      const locks = places(pet.lockInfo);
      // The lesson has a fixed price, and each lock adds one item: two locks cost
      // `[item:1101:5];[item:1102:2]`.
      spend(player, [pet.succinct, ...(locks.length ? [`[item:${LOCK}:${locks.length}]`] : [])].join(';'));
      const known = places(pet.skillInfo);
      // Locks are positions from 0, kept as text, hence `String(i)`. With three skills and the
      // lock "1", the middle skill stays and the other two are drawn by their weight `pro`. Draws
      // are independent, so a skill can occur twice.
      pet.newSkillInfo = Array.from({ length: pet.skill_num }, (_, i) =>
        locks.includes(String(i)) ? known[i] : pick(readRows('pet_skill'), ({ pro }) => Number(pro)).id,
      ).join(';');
      return { newSkillInfo: pet.newSkillInfo };
    },
    WAR_SHENCHONGJIN(player, { petId }: { petId: number }) {
      const pet = petOf(player, petId);
      if (!pet.newSkillInfo) refuse(Refused.noPet);
      // Clearing the offer keeps it from being adopted twice. The heroes are told here and not at
      // the reroll, because `effectOf` reads `skillInfo` alone.
      Object.assign(pet, { skillInfo: pet.newSkillInfo, newSkillInfo: '' });
      tellHeroes(player, heroes(player));
      return {};
    },
    WAR_SHENCHONGJINSUO(player, { petId, locks }: { petId: number; locks: number[] }) {
      const pet = petOf(player, petId);
      // At least one place must stay open to change, so a pet with three skills takes two locks at
      // most. The list replaces the old one as a whole.
      if (locks.length >= pet.skill_num) refuse(Refused.allLocked);
      pet.lockInfo = locks.join(';');
      return {};
    },
  },
};
