import { resources } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { iconOf, type Thing, thingsOf } from '../../ui/cells/things';
import type { FighterVo } from '../report/WarReportVo';
import { WarData } from '../WarData';

// What the result of a battle shows: the prizes, and the heroes who have learnt something.

const EXPERIENCE = ['lord_exp', 'hero_exp'];

/** Something that the player has won. */
export interface Prize {
  thing: Thing;
  /** Whether the prize is still in its chest. */
  isBox: boolean;
}

/** The prizes in a reward string: first those that lie open, then those in chests. */
export function prizesOf(rewards = ''): Prize[] {
  const [open = '', boxed = ''] = rewards.split('#');
  const isThing = ({ pic }: Thing) => !EXPERIENCE.includes(pic);
  return [
    ...thingsOf(open)
      .filter(isThing)
      .map((thing) => ({ thing, isBox: false })),
    ...thingsOf(boxed).map((thing) => ({ thing, isBox: true })),
  ];
}

/** The player's heroes who were on the field. */
export function ownHeroes(fighters: readonly FighterVo[]): HeroVo[] {
  const { heroList, pid } = RoleData.instance;
  const own = fighters.filter(
    ({ camp, type, playerPid }) => camp === 0 && type === 1 && (!playerPid || playerPid === Number(pid)),
  );
  return [...new Set(own.map(({ heroId }) => heroId))].flatMap((id) => {
    const [best] = heroList.filter((hero) => hero.heroId === id).sort((a, b) => b.level - a.level);
    return best ?? [];
  });
}

const iconsOf = (rewards: string | undefined) => prizesOf(rewards).map(({ thing }) => iconOf(thing));

/** Loads the prizes' pictures while the heroes fight. The report names the prizes from the start. */
export function fetchPrizes(): void {
  for (const icon of iconsOf(WarData.instance.rewards)) resources.loadLast(icon);
}

/** Decodes everything that the result will show. There is time for it between the last blow and the result. */
export function prepareResult(): void {
  const { rewards, fighters } = WarData.instance;
  loadAll([...iconsOf(rewards), ...ownHeroes(fighters).flatMap(({ pic }) => clipFiles(pic))], () => {});
}
