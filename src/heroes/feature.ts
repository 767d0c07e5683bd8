/*
 * Registers with the core what heroes offer to the rest of the game: windows, links, dots,
 * commands, pages and panels, all in one object. Most screens are given as functions around
 * `import()`, so their code is fetched when first asked for; the two skill tips are imported
 * directly and load with this object.
 */
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { loadAhead } from '../core/load';
import { Fun } from '../core/tables/Fun';
import { openHero } from '../ui/window/openHero';
import { HeroInfoEvent, HeroInfoEvent1, HeroInfoEvent2, HeroInfoEvent3 } from './HeroEvents';
import { HeroInfoCommand, HeroInfoCommand1, HeroInfoCommand2, HeroInfoCommand3 } from './heroCommands';
import { levelRules } from './levelDots';
import { RoleAllData } from './RoleAllData';
import { RoleAllSkillTip } from './RoleAllSkillTip';
import { RoleAllSkillTip1 } from './RoleAllSkillTip1';
import { HeroTab, RoleData } from './RoleData';

/**
 * Used both to load the page ahead and to register it under `heroPages`, so both refer to the same
 * module, which is loaded once.
 */
const levelPage = () => import('./growth/RoleUpPanel').then((m) => m.RoleUpPanel);

/**
 * Heroes: their record (`HeroVo`), the player and their heroes (`RoleData`), and the screens that raise heroes.
 * `cards/` has cards and grids of heroes for all features.
 */
export const feature: Feature = {
  keepers: {
    // The player's experience. Some of these changes also carry the new level, in `itemId`.
    lord_exp: {
      count: () => RoleData.instance.exp,
      change({ itemId, number }) {
        // A missing or zero `itemId` leaves the level alone. The level is stored before the
        // experience, so code that reacts to `exp` finds both up to date.
        if (itemId) RoleData.instance.level = itemId;
        RoleData.instance.exp = number;
      },
    },
  },
  windows: {
    [Constants.UI_ID_HEROAWAKEN]: { fun: Fun.awakening },
    [Constants.UI_ID_ROLE_ALL]: { load: () => import('./roster/RoleAllModule').then((m) => m.RoleAllModule) },
    [Constants.UI_ID_TUJIAN]: { load: () => import('./compendium/TuJianModule').then((m) => m.TuJianModule) },
    [Constants.UI_ID_ROLE]: {
      // The page is not awaited: it loads alongside the window, which does not wait for it.
      async load() {
        // The hero window nearly always opens on this page.
        loadAhead(levelPage);
        return (await import('./window/RoleModule')).RoleModule;
      },
    },
  },
  links: {
    [Constants.UI_ID_ROLE](tab, page) {
      const heroes = RoleAllData.instance;
      // Resets the country and the sort order on the shared instance before the heroes are sorted,
      // so an earlier choice there does not survive this link.
      Object.assign(heroes, { countryId: 0, sortId: 0 });
      const [strongest] = heroes.getHeros(0).sort(heroes.sort);
      // A player without heroes gets no window, but the link still reports 'done'.
      if (strongest) openHero(strongest, tab, page);
      return 'done';
    },
  },
  dots: [['bar.heroes', () => RoleAllData.instance.setNote5()]],
  heroDots: levelRules.map((rule) => [HeroTab.level, rule] as const),
  commands: [
    [HeroInfoEvent, HeroInfoCommand],
    [HeroInfoEvent1, HeroInfoCommand1],
    [HeroInfoEvent2, HeroInfoCommand2],
    [HeroInfoEvent3, HeroInfoCommand3],
  ],
  heroPages: { [HeroTab.level]: levelPage },
  panels: {
    RoleAllSkillTip,
    RoleAllSkillTip1,
    // The keys are the names that callers pass to `withPanel`, as the skill page of the compendium
    // does with 'RoleTip', so renaming one means changing its callers.
    RoleTip: () => import('./growth/RoleTip').then((m) => m.RoleTip),
    RoleTip1: () => import('./growth/RoleTip1').then((m) => m.RoleTip1),
    RoleTip2: () => import('./growth/RoleTip2').then((m) => m.RoleTip2),
    RoleTip3: () => import('./growth/RoleTip3').then((m) => m.RoleTip3),
    RoleCountryPanel: () => import('./growth/RoleCountryPanel').then((m) => m.RoleCountryPanel),
    RoleLvPanel: () => import('./growth/RoleLvPanel').then((m) => m.RoleLvPanel),
    RolePfPanel1: () => import('./growth/RolePfPanel1').then((m) => m.RolePfPanel1),
  },
};
