import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** Quality of a story. It determines the reward. */
export type StoryQuality = 1 | 2 | 3 | 4;

export enum Story {
  /** The story must be fought. */
  ahead = 0,
  /** The story was won. Its reward can be claimed once more without a fight. */
  won = 1,
  done = 2,
}

/** State of the stories. Each hero of a bond has one. */
export class StoryData extends Data {
  static get instance(): StoryData {
    return only(StoryData);
  }

  /** Stories left today. */
  num = 0;
  /**
   * Quality and state of the stories, by the heroes' table ids. `qualityAllList` has all heroes, the others only
   * those of bonds that were opened.
   */
  qualityAllList: Readonly<Record<number, StoryQuality | undefined>> = {};
  qualityList: Readonly<Record<number, StoryQuality | undefined>> = {};
  rewardList: Readonly<Record<number, Story | undefined>> = {};

  /** Rises when the server has sent stories. */
  @watched update = 0;

  /** Resets the stories for a new day, because they get a new quality. */
  beginDay(): void {
    this.qualityList = this.rewardList = {};
    this.update++;
  }

  stateOf(heroId: number): Story {
    return this.rewardList[heroId] ?? Story.ahead;
  }

  qualityOf(heroId: number): StoryQuality {
    return this.qualityList[heroId] ?? this.worthOf(heroId);
  }

  /** Like `qualityOf`, but with the value that is known before the bond is opened. */
  worthOf(heroId: number): StoryQuality {
    return this.qualityAllList[heroId] ?? 1;
  }
}
