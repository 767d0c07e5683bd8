import { RmList } from '../../../core/net/RmList';
import type { Meal } from '../../../ui/feeding/Meal';
import type { JadeInfo } from '../HeroJadeDefinition';
import { JadeData } from '../JadeData';
import { type JadeFodder, JadeMeal } from './JadeMeal';

/** The refusal when enough jades are chosen for the star. */
export const ENOUGH = 1009157;

const chosen = () => JadeMeal.instance.xuanzhEquipIds;

/** The choice of jades to use up for a star. All are of the same kind as the target. */
export const starMeal: Meal<JadeInfo, JadeFodder> = {
  request: RmList.GEM_1234,
  all: ({ itemId }) =>
    JadeData.instance
      .getBagJadeList(false)
      .filter((jade) => jade.itemId === itemId)
      .sort(JadeData.instance.sort1)
      .reverse(),
  isThere: (fodder) => JadeMeal.instance.isThere(fodder),
  isChosen: (fodder) => JadeMeal.instance.isChosen(fodder),
  countOf: () => 0,
  get isEmpty() {
    return JadeMeal.instance.isEmpty;
  },
  exp: 0,
  copper: 0,
  clear: () => JadeMeal.instance.clear(),
  tap({ jadeVo, starLv }, fodder) {
    if (!('jadeVo' in fodder)) return false;
    const at = chosen().indexOf(fodder.id);
    if (at >= 0) chosen().splice(at, 1);
    else if (chosen().length >= jadeVo.copiesFor(starLv)) return ENOUGH;
    else chosen().push(fodder.id);
    return at < 0;
  },
  choose: () => undefined,
  growthOf: (jade) => JadeMeal.instance.growthOf(jade),
  topOf: ({ jadeVo }) => jadeVo.level_max,
  isPrecious: () => false,
};
