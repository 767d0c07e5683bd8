import { ANY, DEEDS, type Deed, type Line, RUNNING } from './deeds';
import { GuideData, GuideHook } from './GuideData';
import { GuideDefinition } from './GuideDefinition';

/**
 * Screens tell here what the player has just done: `tutorial.did('mail.claimAll')`. If a step of the tutorial waits
 * for it, the tutorial goes on. Which step that is stands in `deeds.ts`, or in the step's own row, as does the deed with
 * which a tutorial begins.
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
