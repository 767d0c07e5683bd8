import { GuideHook } from './GuideData';

/** What a deed of the player means for one group of the tutorial. */
export interface Line {
  group: number;
  steps: number[];
  hook: GuideHook;
  /** The group that must be running, or `RUNNING` or `ANY`. */
  during: number;
}

/** Stands for whichever group is running, unless the deed has a line of its own for that group. */
export const RUNNING = 0;
/** For lines that count whichever group is running, or none. */
export const ANY = -1;

const line =
  (hook: GuideHook) =>
  (group: number, ...steps: number[]): Line => ({ group, steps, hook, during: group });

/** For each of these steps that is done, the deed ends the step after it. */
const after = line(GuideHook.next);
/** The deed ends each of these steps. */
const ends = line(GuideHook.done);
/** The deed ends the first step of the next group, if this step is done. */
const afterGroup = line(GuideHook.nextGroup);

const during = (running: number, of: Line): Line => ({ ...of, during: running });
/** Like `after`, but also while another group is running. */
const always = (group: number, ...steps: number[]) => during(ANY, after(group, ...steps));

/** Deeds of the player for which the tutorial may be waiting, with the steps that they end. */
export const DEEDS = {
  // Windows, dialogs and popups
  'window.tab': [after(109, 3), after(RUNNING, 2)],
  'window.back': [after(123, 3)],
  'window.main': [after(103, 7), after(124, 5)],
  'alert.open': [after(111, 4), always(117, 3)],
  'alert.ok': [always(117, 4)],
  'alert1.open': [after(RUNNING, 3)],
  'alert1.ok': [after(RUNNING, 4)],
  'rewards.open': [ends(105, 1), after(105, 5), ends(122, 1), after(122, 5), after(109, 1), after(123, 1)],
  'rewards.close': [after(105, 1, 6), after(109, 2), after(122, 1), after(123, 2)],
  'chestRewards.close': [always(14, 12)],

  // Main screen and home city
  'main.open': [],
  'main.campaign': [after(106, 8), after(107, 20)],
  'idle.open': [],
  'idle.claim': [],
  'city.open': [afterGroup(102, 2), ends(RUNNING, 1)],
  'city.scene': [after(RUNNING, 1)],
  'bag.open': [],
  'bag.compose': [],
  'mail.open': [],
  'mail.claimAll': [],

  // Heroes: the roster, a hero's window and its pages
  'roster.open': [ends(106, 1), ends(107, 1), ends(126, 1), ends(127, 1)],
  'roster.pointsAtHero': [after(123, 4)],
  'hero.open': [after(107, 1), after(123, 5), after(127, 1)],
  'hero.level': [after(106, 1), after(126, 1)],
  'hero.raiseFive': [after(106, 2, 4, 6), after(123, 6)],
  'hero.next': [after(106, 3, 5), after(107, 4)],
  'hero.main': [after(106, 7), after(107, 19), after(123, 7), after(126, 8), after(127, 8)],
  'hero.wearBest': [always(107, 3, 5)],
  // The hero already wears the best, so the step that waits for it is left out.
  'hero.dressed': [ends(107, 4)],
  'hero.gems': [after(127, 3)],
  'hero.wearBestGems': [after(127, 4)],
  'hero.wearBestJades': [after(126, 3)],
  'recruit.open': [after(103, 1), after(124, 1)],
  'recruit.once': [after(103, 2)],
  'recruit.nextPool': [after(124, 2)],
  'recruit.shown': [after(103, 5), after(124, 3)],
  'recruit.end': [after(103, 6), after(124, 4)],

  // What heroes wear
  'enhance.open': [always(107, 6)],
  'enhance.choose': [always(107, 7, 10, 13, 16)],
  'enhance.do': [always(107, 8, 11, 14, 17)],
  'enhance.next': [always(107, 9, 12, 15)],
  'enhance.close': [always(107, 18)],
  'gems.open': [after(127, 5)],
  'gems.merge': [after(127, 6)],
  'gems.close': [after(127, 7)],
  'jade.open': [after(126, 4)],
  'jade.choose': [after(126, 5)],
  'jade.feed': [after(126, 6)],
  'jade.close': [after(126, 7)],
  'forge.open': [always(112, 1)],
  'forge.make': [always(112, 2)],
  'forge.finish': [],
  'forge.collect': [always(112, 5)],
  'pets.tab': [after(119, 1)],
  'pets.adventures': [always(118, 1)],
  'pets.raise': [always(119, 3)],

  // Line-ups, battles and the campaign
  'lineUp.open': [
    after(105, 8),
    after(108, 4),
    after(116, 5),
    after(117, 5),
    after(120, 3),
    after(RUNNING, 2),
  ],
  'lineUp.drag': [after(104, 6)],
  'lineUp.team': [after(120, 11)],
  'lineUp.fight': [after(101, 6), after(104, 7), after(108, 5)],
  'advice.gear': [],
  'advice.level': [],
  'chooser.open': [after(105, 9), after(117, 6), after(120, 4), after(RUNNING, 3)],
  'chooser.hero': [after(105, 10), after(120, 9, 8, 7, 6, 5), after(RUNNING, 4)],
  'chooser.confirm': [after(105, 11), after(120, 10), after(RUNNING, 5)],
  'campaign.open': [ends(101, 1), during(ANY, afterGroup(101, 7)), during(104, afterGroup(103, 8))],
  'campaign.chapter': [],
  'campaign.stages': [after(105, 1, 7), after(RUNNING, 1)],
  'campaign.back': [always(102, 1)],
  'stronghold.open': [after(105, 2), after(122, 2)],
  'stronghold.build': [after(105, 3), after(122, 3)],
  'stronghold.hurry': [after(105, 4), after(122, 4)],

  // Challenges and contests
  'boss.open': [always(113, 2)],
  'boss.match': [always(113, 3)],
  'tower.open': [always(108, 2)],
  'tower.floors': [always(108, 3)],
  'tower.heroes': [after(108, 5)],
  'realm.open': [always(111, 2)],
  'realm.chapter': [always(111, 3)],
  'realm.map': [after(111, 5)],
  'realm.move': [after(111, 6)],
  'arena.open': [always(110, 2)],
  'defence.open': [after(110, 3)],
  'defence.fill': [after(110, 4)],
  'defence.save': [after(110, 5)],
  'duels.open': [always(117, 2)],
  'crossContest.open': [always(120, 2)],

  // Tasks and bonds
  'tasks.daily': [ends(109, 1)],
  // If there is nothing to claim or no box to open, the steps that wait for it are left out.
  'tasks.nothing': [ends(109, 3)],
  'tasks.noBox': [ends(109, 5)],
  'tasks.claimBox': [always(109, 5, 4)],
  'welfare.open': [ends(123, 1)],
  'cat.open': [],
  'cat.draw': [],
  'bonds.open': [after(116, 1), after(125, 1)],
  'garden.open': [always(114, 1)],
  'banquet.open': [always(114, 2)],
  'banquet.invite': [always(114, 3)],
  'banquet.choose': [always(114, 4)],
  'banquet.invited': [always(114, 5)],
  'banquet.gift': [always(114, 7, 6)],
  'banquet.favour': [always(114, 8)],
  'bondBattles.open': [always(116, 2)],
  'bondBattles.country': [always(116, 3)],
  'bondBattles.choose': [always(116, 4)],

  // Islands, market and courtyard
  'islands.open': [always(115, 1)],
  'island.open': [always(115, 2)],
  'island.fill': [always(115, 3)],
  'island.start': [always(115, 4)],
  'market.open': [always(121, 1)],
  'lasso.open': [always(121, 2)],
  'marketGame.result': [always(121, 3)],
  'marketGame.close': [always(121, 4)],
  'workshop.open': [always(121, 5)],
  'workshop.make': [always(121, 6)],
  'workshop.collect': [always(121, 7)],
  'workshop.close': [always(121, 8)],
  'supplies.open': [always(121, 9)],
  'supplies.close': [always(121, 10)],
  'stall.open': [always(121, 11)],
  'stall.share': [always(121, 12)],
  'stall.close': [always(121, 13)],
  'courtyard.open': [after(125, 2)],
  'courtyard.guest': [after(125, 3, 8)],
  'courtyard.tasks': [after(125, 4)],
  'courtyard.tasksClose': [after(125, 5)],
  'courtyard.building': [after(125, 6)],
  'courtyard.buildingClose': [after(125, 7)],
} satisfies Record<string, Line[]>;

export type Deed = keyof typeof DEEDS;
