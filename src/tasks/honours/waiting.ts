import { BattleDefinition } from '../../campaign/BattleDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { RoleData } from '../../heroes/RoleData';
import { thingsOf } from '../../ui/cells/things';
import { isHeld } from '../../ui/holdings';
import { TargetData } from '../TargetData';
import { AchieveData } from './AchieveData';
import { OfficeDefinition } from './OfficeDefinition';

/** The next milestone whose reward is unclaimed, or undefined when all are claimed. */
export const nextMilestone = () =>
  BattleDefinition.instance.milestones.find(({ id }) => id > TargetData.instance.hasRewardId);

export function milestoneWaits(): boolean {
  const next = nextMilestone();
  return !!next && RoleData.instance.dungeonId > next.id;
}

/** Whether the player has the level and the merit for the next office. */
export function canRise(): boolean {
  const { officialId, level } = RoleData.instance;
  const { consume } = OfficeDefinition.instance.row(officialId);
  const next = OfficeDefinition.instance.row(officialId + 1);
  const [merit] = thingsOf(consume);
  return !!next.name && level > next.level && (!merit || isHeld(merit));
}

export const officeWaits = () => FunVo.isOpen(Fun.office) && (TargetData.instance.salaryWaits || canRise());

export const honoursWait = () => AchieveData.instance.waits || milestoneWaits() || officeWaits();
