import { Common } from '../core/Common';
import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** How far the player is in the tutorial. */
export class GuideData extends Data {
  static get instance(): GuideData {
    return only(GuideData);
  }

  /** The group of steps that runs, or 0. */
  guideId = 0;
  dungeonId = 0;
  level = 0;
  /** The next notice of a new function reports its step to the server. */
  fristBol = false;
  /** Functions just opened: those that a tutorial leads to, and the others. */
  funList: unknown[] = [];
  funList1: unknown[] = [];

  /** The tutorial is over, or switched off. */
  isEnd(): boolean {
    return this.isGuideComplete(1);
  }

  isGuideComplete(_group: number): boolean {
    return !Number(Common.config.getConfig('guide'));
  }

  /** Screens tell what the player just did; a step that waits for it goes on. */
  isGuideStart(_group: number, _step: number, _mode: number): void {}
}
