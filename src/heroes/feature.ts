import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { HeroInfoEvent, HeroInfoEvent1, HeroInfoEvent2, HeroInfoEvent3 } from './HeroEvents';
import { HeroInfoCommand, HeroInfoCommand1, HeroInfoCommand2, HeroInfoCommand3 } from './heroCommands';
import { levelRules } from './levelDots';
import { RoleAllData } from './RoleAllData';
import { RoleAllSkillTip } from './RoleAllSkillTip';
import { RoleAllSkillTip1 } from './RoleAllSkillTip1';
import { HeroTab, RoleData } from './RoleData';

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_HEROAWAKEN]: { fun: Fun.awakening },
    [Constants.UI_ID_ROLE_ALL]: { load: () => import('./roster/RoleAllModule').then((m) => m.RoleAllModule) },
    [Constants.UI_ID_TUJIAN]: { load: () => import('./compendium/TuJianModule').then((m) => m.TuJianModule) },
    [Constants.UI_ID_ROLE]: { load: () => import('./window/RoleModule').then((m) => m.RoleModule) },
  },
  links: {
    [Constants.UI_ID_ROLE]() {
      const heroes = RoleAllData.instance;
      Object.assign(heroes, { countryId: 0, sortId: 0 });
      heroes.browse();
      heroes.vo = RoleData.instance.heroList1[0];
      return undefined;
    },
  },
  dots: [['bar.heroes', () => RoleData.instance.setNote5()]],
  heroDots: levelRules.map((rule) => [HeroTab.level, rule] as const),
  commands: [
    [HeroInfoEvent, HeroInfoCommand],
    [HeroInfoEvent1, HeroInfoCommand1],
    [HeroInfoEvent2, HeroInfoCommand2],
    [HeroInfoEvent3, HeroInfoCommand3],
  ],
  panels: { RoleAllSkillTip, RoleAllSkillTip1 },
};
