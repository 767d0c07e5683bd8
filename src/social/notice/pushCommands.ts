/*
 * Stores a pushed announcement in `GongGaoData`, offers the panel if a reward waits, then starts
 * the countdown and raises the counters that others watch.
 */
import type { ICommand } from '../../core/mvc/ICommand';
import { offerPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { GongGaoData } from './GongGaoData';
import type { GongGaoChangeEvent } from './GongGaoEvents';

/** Takes in an announcement, and opens it if its reward waits. */
export class GongGaoChangeCommand implements ICommand<GongGaoChangeEvent> {
  execute({ data }: GongGaoChangeEvent): void {
    if (!data?.id) return;
    const news = GongGaoData.instance;
    news.myVo = data;
    // Without a claimed id this becomes 0, which differs from the id accepted above, so `waits` is
    // true.
    news.rewardedId = data.rewardedId ?? 0;
    if (FunVo.isOpen(Fun.notices) && news.waits) {
      news.rewardbol = false;
      offerPanel('GongGaoPanel', (panel) => panel.show());
    }
    news.countDown();
    news.update++;
    HongDianData.instance.update++;
  }
}
