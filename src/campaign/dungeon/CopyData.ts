import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { CopyDefinition, type CopyVo } from './CopyDefinition';
import { CopyGloryDefinition } from './CopyGloryDefinition';

/** The player's state in a step of a daily dungeon. */
export interface CopyState {
  id: number;
  /** Attempts left today. */
  atkTimes: number;
  /** Whether the player has cleared the step once. */
  pass: boolean;
}

export type Copy = CopyVo & CopyState;

/** One of the fastest players in a chapter of the glory dungeon. */
export interface CopyGloryRankVo {
  pid: number;
  rank: number;
  name: string;
  /** The last stage that this player has cleared. */
  stageId: number;
  /** How long it took, in ms. */
  runTime: number;
  picId: number;
}

/** `type` of the dungeon that is listed last. */
const LAST = 1;

/** The daily dungeons and the glory dungeon. */
export class CopyData extends Data {
  static get instance(): CopyData {
    return only(CopyData);
  }

  // Daily dungeons

  /** The player's present step in each dungeon. */
  list: Copy[] = [];
  /** Rises when steps or attempts have changed. */
  @watched update = 0;
  /** A step whose first win opens the next one. The player reads that after the battle. */
  newCopyStage = 0;

  setList(states: readonly CopyState[]): void {
    const place = ({ type }: Copy) => (type === LAST ? Infinity : type);
    this.list = states
      .map((state) => Object.assign(CopyDefinition.instance.getVo(state.id), state))
      .sort((a, b) => place(a) - place(b));
    this.update++;
  }

  // Glory dungeon

  /** The highest stage that the player has cleared. */
  stageId = 0;
  /** The best players of the chapter that is on the screen. */
  gloryRanks: readonly CopyGloryRankVo[] = [];
  /** Rises when the player's stage or attempts have changed. */
  @watched update1 = 0;
  @watched gloryRankChange = 0;

  /** The chapter of the player's next stage. */
  get chapter(): number {
    return CopyGloryDefinition.instance.chapterAfter(this.stageId);
  }
}
