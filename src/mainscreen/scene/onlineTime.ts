import { TimerUtil } from '../../core/time/TimerUtil';
import { HDZaiXianData } from '../../events/opening/HDZaiXianData';
import { HDZaiXianDefinition } from '../../events/opening/HDZaiXianDefinition';
import { HongDianData } from '../HongDianData';

/** After that there are no more rewards for time spent in the game. */
const LAST_REWARD = 120 * 60;

/** Counts the player's time in the game, from what the server last said. */
export function countOnlineTime(): void {
  if (HDZaiXianData.instance.time1 < LAST_REWARD) TimerUtil.addFun(tick);
  else stopOnlineTime();
}

export function stopOnlineTime(): void {
  TimerUtil.delFun(tick);
  HongDianData.instance.update++;
}

function tick(): void {
  const online = HDZaiXianData.instance;
  if (online.time1 >= LAST_REWARD) {
    stopOnlineTime();
    return;
  }
  online.time1++;
  const due = HDZaiXianDefinition.instance.getListVo().some(({ time }) => time * 60 === online.time1 - 1);
  if (due) HongDianData.instance.update++;
}
