import { ANY, DEEDS, type Deed, type Line, RUNNING } from './deeds';
import { GuideData, GuideHook } from './GuideData';

/**
 * Screens tell here what the player has just done: `tutorial.did('mail.claimAll')`. If a step of the tutorial waits
 * for it, the tutorial goes on. Which step that is stands in `deeds.ts`, or in the step's own row.
 */
export const tutorial = {
  did(deed: Deed): void {
    const guide = GuideData.instance;
    const { guideId: running, shown } = guide;
    const lines: Line[] = DEEDS[deed];
    const isNamed = lines.some(({ during }) => during === running);
    for (const { group, steps, hook, during } of lines) {
      if (during !== ANY && during !== running && (during !== RUNNING || isNamed)) continue;
      for (const step of steps) guide.isGuideStart(group || running, step, hook);
    }
    if (shown?.until === deed) guide.isGuideStart(shown.group, shown.step, GuideHook.done);
  },
};
