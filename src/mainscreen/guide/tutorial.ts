import { ANY, DEEDS, type Deed, type Line, RUNNING } from './deeds';
import { GuideData, GuideHook } from './GuideData';
import { GuideDefinition } from './GuideDefinition';

/**
 * Screens report here what the player has just done: `tutorial.did('mail.claimAll')`. If a step of the tutorial waits
 * for that, the tutorial goes on. `deeds.ts` says which step it is. The step's own row can also name the deed that
 * ends it (`until`), or the one that begins its group (`since`).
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
    const first = guide.isTrue ? undefined : GuideDefinition.instance.startedBy(deed);
    if (first) guide.isGuideStart(first.group, first.step, GuideHook.start);
  },
};
