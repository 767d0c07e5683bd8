import { GuideData, GuideHook } from './GuideData';

/** What a deed means to one group of the tutorial. */
interface Line {
  group: number;
  steps: number[];
  hook: GuideHook;
  /** Also while another group runs. */
  anytime?: boolean;
}

/** Stands for any group that runs and that the deed does not name. */
const RUNNING = 0;

const line =
  (hook: GuideHook) =>
  (group: number, ...steps: number[]): Line => ({ group, steps, hook });
/** Ends the step after each of these, if that one is done. */
const after = line(GuideHook.next);
/** Ends the step itself. */
const ends = line(GuideHook.done);
/** Ends the first step of the next group. */
const afterGroup = line(GuideHook.nextGroup);
const anytime = (of: Line): Line => ({ ...of, anytime: true });

/** What the player can do that a step of the tutorial waits for. */
const DEEDS = {
  // Windows and dialogs
  'window.tab': [after(109, 3), after(RUNNING, 2)],
  'window.back': [after(123, 3)],
  'window.main': [after(103, 7), after(124, 5)],
  'alert.open': [after(111, 4), anytime(after(117, 3))],
  'alert.ok': [anytime(after(117, 4))],
  'alert1.open': [after(RUNNING, 3)],
  'alert1.ok': [after(RUNNING, 4)],
  'rewards.open': [ends(105, 1), after(105, 5), ends(122, 1), after(122, 5), after(109, 1), after(123, 1)],
  'rewards.close': [after(105, 1, 6), after(109, 2), after(122, 1), after(123, 2)],
  'chestRewards.close': [anytime(after(14, 12))],

  // Main screen and home city
  'main.open': [],
  'main.campaign': [after(106, 8), after(107, 20)],
  'city.open': [afterGroup(102, 2), ends(RUNNING, 1)],
  'city.scene': [after(RUNNING, 1)],
  'idle.open': [],
  'idle.claim': [],

  // Mail
  'mail.open': [],
  'mail.claimAll': [],
} satisfies Record<string, Line[]>;

export type Deed = keyof typeof DEEDS;

/**
 * Screens tell here what the player has just done: `tutorial.did('mail.claimAll')`. If a step of the tutorial waits
 * for it, the tutorial goes on. A new deed gets its line above; which step it ends stands nowhere else.
 */
export const tutorial = {
  did(deed: Deed): void {
    const guide = GuideData.instance;
    const running = guide.guideId;
    const shown = guide.shown;
    const lines: Line[] = DEEDS[deed];
    const isNamed = lines.some(({ group }) => group === running);
    for (const { group, steps, hook, anytime } of lines) {
      if (!anytime && group !== running && (group !== RUNNING || isNamed)) continue;
      for (const step of steps) guide.isGuideStart(group || running, step, hook);
    }
    if (shown && shown.until === deed) guide.isGuideStart(shown.group, shown.step, GuideHook.done);
  },
};
