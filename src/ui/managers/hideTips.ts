import { closePanels } from '../../core/panels';

const TIPS = ['RoleAllSkillTip', 'RoleAllSkillTip1'];

/** Takes both kinds of tooltips off the screen. */
export function hideTips(): void {
  closePanels(TIPS);
}
