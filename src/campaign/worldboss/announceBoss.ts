import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { after, cancel } from '../../engine';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { BossData } from '../BossData';
import { BossWordInfoEvent } from '../BossEvents';

let asking = 0;

/**
 * Tells the player that the world boss has come, once for each boss. During a battle this waits until the player is
 * back.
 */
export function announceBoss(): void {
  const boss = BossData.instance;
  if (!boss.setNote1()) {
    boss.bossBol = true;
    return;
  }
  if (!boss.bossBol || !FunVo.isOpen(Fun.worldBoss)) return;
  GetGameTishiPanel.instance.show(0, 0);
  // During a battle the notice did not show, and `bossBol` is still set.
  if (boss.bossBol) return;
  cancel(asking);
  asking = after(300, () => dispatch(new BossWordInfoEvent(true)));
}
