import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { after, cancel } from '../../engine';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { BossData } from '../BossData';
import { BossWordInfoEvent } from '../BossEvents';

let asking = 0;

/** Tells the player that the boss has come, once for each: in a battle that waits until he is back. */
export function announceBoss(): void {
  const boss = BossData.instance;
  if (!boss.setNote1()) {
    boss.bossBol = true;
    return;
  }
  if (!boss.bossBol || !FunVo.isOpen(Fun.worldBoss)) return;
  GetGameTishiPanel.instance.show(0, 0);
  // The notice has not been taken: there is a battle on.
  if (boss.bossBol) return;
  cancel(asking);
  asking = after(300, () => dispatch(new BossWordInfoEvent(true)));
}
