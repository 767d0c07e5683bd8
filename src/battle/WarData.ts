import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** Battle types whose playback the player may speed up. */
const FAST_TYPES = [1, 6, 8, 12, 13, 14, 26, 27, 29, 101, 102, 103, 104, 105, 106, 107, 108, 116];

/** The battle that runs or is being watched. */
export class WarData extends Data {
  static get instance(): WarData {
    return only(WarData);
  }

  /** 0: none. */
  warType = 0;
  warMode = 0;
  /** Background of the next battle, and its number of waves. */
  mapId = 0;
  totalWarRound = 0;
  /** A replay is being watched. */
  isView = false;
  hangupData: unknown = null;
  /** Chosen speed of the playback: 1, 2 or 3. */
  jiasuNum = 1;
  /** The result is on the screen: time runs as usual again. */
  isEnd = false;
  pause = false;
  @watched pauseChange = 0;
  /** The line that the battle's story dialogue has reached. */
  duihuaNum = 1;
  /** The result is about to show: the fighters stand still. */
  @watched deadUnit2 = 0;
  /** Idle battles still to be watched, and whether their next list has to wait. */
  hangupList: unknown[] = [];
  notUpdataHangUp = false;
  /** The report that is being played back. */
  report?: { destroy(): void };

  /** A time of the playback at the chosen speed. */
  getJiasuNum(ms = 0, decimals = 1): number {
    const fast =
      FAST_TYPES.includes(this.warType) && !this.isEnd && Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
    return fast ? Number((ms / this.jiasuNum).toFixed(decimals)) : ms;
  }

  /** Leaves a replay that is being watched. */
  exitWar(): void {
    if (Common.scene.nowSceneId === Constants.SCENE_ID_WAR) Common.scene.showLastScene();
    this.warType = 0;
  }
}
