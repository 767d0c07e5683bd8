import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HDZaiXianDefinition } from './HDZaiXianDefinition';

/** How long the player has been in the game today, and which rewards he has claimed for it. */
export class HDZaiXianData extends Data {
  static get instance(): HDZaiXianData {
    return only(HDZaiXianData);
  }

  /** Seconds, as the reward popup and as the main screen count them. */
  time = 0;
  time1 = 0;
  readonly lingQuList: number[] = [];
  /** The server told the time. */
  @watched update = 0;

  /** Whether a reward can be claimed. */
  setNote(): boolean {
    const seconds = Math.max(this.time, this.time1);
    const due = HDZaiXianDefinition.instance.getListVo().filter(({ time }) => time * 60 <= seconds);
    return due.some(({ id }) => !this.lingQuList.includes(id));
  }
}
