import { BossData } from '../../campaign/BossData';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../HongDianData';

/** Whether something waits for the player. */
type Rule = () => boolean;

const isOpen = (id: number) => FunVo.checkCondition(id, false);
/** Attempts left at what everybody may do so often a day. */
const hasTries =
  (gate: number, counter: number): Rule =>
  () =>
    isOpen(gate) && BossData.instance.getWanjNum(counter) > 0;

/**
 * What may wait behind the buildings and the icons of the home city. Features add their rules, and raise
 * `HongDianData.update` when one may have changed:
 *
 *     cityNotes.haiyu.push(() => HaiYuData.instance.getNote());
 */
export const cityNotes = {
  baowu: [() => isOpen(Fun.soloBoss) && BossData.instance.setNote1()] as Rule[],
  jiban: [] as Rule[],
  mijing: [() => HongDianData.instance.getMijingNote(), hasTries(Fun.soloBoss, 100)],
  shop: [] as Rule[],
  arena: [] as Rule[],
  hero: [] as Rule[],
  haiyu: [] as Rule[],
  daozao: [] as Rule[],
  siege: [] as Rule[],
  pet: [] as Rule[],
  shchang: [hasTries(Fun.woodcutting, 104), hasTries(Fun.lasso, 106), hasTries(Fun.mining, 107)],
  /** The peak contest. */
  contest: [] as Rule[],
  /** The realm campaign. */
  realm: [() => BossData.instance.getWanjNum(112) > 0],
};

export type CityPlace = keyof typeof cityNotes;

export function waitsInCity(place: CityPlace): boolean {
  return cityNotes[place].some((waits) => waits());
}
