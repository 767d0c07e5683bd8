import { panel } from '../../core/panels';
import { FormationData } from '../FormationData';
import { FormationSetPanel } from './FormationSetPanel';
import { TowerSetPanel } from './TowerSetPanel';

const FIXED = 100289;

/** Opens the chooser that belongs to the battle, after a tap on a place. */
export function chooseHeroes(): void {
  const { fixed, choose, quota } = FormationData.instance.rules;
  if (fixed) panel('ErrorCode')?.addCode(FIXED);
  else if (choose) choose();
  else if (quota) TowerSetPanel.instance.show();
  else FormationSetPanel.instance.show();
}
