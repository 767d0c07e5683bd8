import type { Feature } from '../../../core/features';
import { HuoDongData } from '../HuoDongData';

/** A day's eggs. */
const EGGS = 10;

/** Golden eggs to be smashed: so far their pages are missing. */
export const feature: Feature = {
  resets: [() => HuoDongData.instance.getJiCHushuJu(EGGS)],
};
