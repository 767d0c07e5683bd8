import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** How much a story is worth. */
export type StoryQuality = 1 | 2 | 3 | 4;

export enum Story {
  /** It has to be fought. */
  ahead = 0,
  /** It was won, and its reward can be had once more without a fight. */
  won = 1,
  done = 2,
}

/** The stories behind the bonds, one for each hero. */
export class StoryData extends Data {
  static get instance(): StoryData {
    return only(StoryData);
  }

  /** Left for today. */
  num = 0;
  /** By heroes' ids in the table: of all, and of the bonds that were looked at. */
  qualityAllList: Readonly<Record<number, StoryQuality | undefined>> = {};
  qualityList: Readonly<Record<number, StoryQuality | undefined>> = {};
  rewardList: Readonly<Record<number, Story | undefined>> = {};

  /** Rises when the server has told of all stories, or of those of a bond. */
  @watched update = 0;

  /** Tomorrow all of them can be heard again, and are worth something else. */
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

  /** The same as it shows before its bond is looked at. */
  worthOf(heroId: number): StoryQuality {
    return this.qualityAllList[heroId] ?? 1;
  }
}
