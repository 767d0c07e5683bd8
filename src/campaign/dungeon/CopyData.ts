import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { CopyDefinition, type CopyVo } from './CopyDefinition';
import { CopyGloryDefinition } from './CopyGloryDefinition';

/** How a step of a daily dungeon stands. */
export interface CopyState {
  id: number;
  /** Attempts left today. */
  atkTimes: number;
  /** It has been cleared once. */
  pass: boolean;
}

export type Copy = CopyVo & CopyState;

/** One of the fastest through a chapter of the glory dungeon. */
export interface CopyGloryRankVo {
  pid: number;
  rank: number;
  name: string;
  /** How far he has come. */
  stageId: number;
  /** ms that it took him. */
  runTime: number;
  picId: number;
}

/** The first dungeon stands last. */
const LAST = 1;

/** The daily dungeons and the glory dungeon. */
export class CopyData extends Data {
  static get instance(): CopyData {
    return only(CopyData);
  }

  // Daily dungeons

  /** The step that the player fights in each of them. */
  list: Copy[] = [];
  /** Steps or attempts are known anew. */
  @watched update = 0;
  /** A step whose first win opens the next one: told after the battle. */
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
  /** The best of the chapter that shows. */
  gloryRanks: readonly CopyGloryRankVo[] = [];
  /** The player's stage or attempts are known anew. */
  @watched update1 = 0;
  @watched gloryRankChange = 0;

  /** Where the player's next stage is. */
  get chapter(): number {
    return CopyGloryDefinition.instance.chapterAfter(this.stageId);
  }
}
