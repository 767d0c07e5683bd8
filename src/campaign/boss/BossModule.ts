import { Module } from '../../ui/window/Module';
import { BossData } from '../BossData';
import { BossRoomsPage } from './BossRoomsPage';
import { leaveRoom } from './BossStartPanel';

/** The tabs of the window, which has no strip for them: whoever opens it names one. */
export enum BossTab {
  rooms = 1,
  world = 2,
}

/** The titles are pictures of words. */
const TITLES = { [BossTab.rooms]: 'wz_json.63', [BossTab.world]: 'wz_json.64' };

/** Bosses: those that players fight in rooms, and the one that all fight together. */
export class BossModule extends Module {
  protected override readonly hasTabs = false;
  protected override readonly firstTab = BossTab.rooms;

  constructor() {
    super();
    this.dataList = [
      { idx: BossTab.rooms, page: () => BossRoomsPage },
      { idx: BossTab.world, page: () => import('../worldboss/BossWordPanle').then((m) => m.BossWordPanle) },
    ];
    this.topUi.img.width = 280;
  }

  protected override settled(tab: number): number {
    return tab === BossTab.world ? tab : BossTab.rooms;
  }

  override showPanel(): void {
    this.topUi.title.source = TITLES[this.tab as BossTab];
  }

  /** Back leads out of a room into the hall first. */
  override leaves(button: 'back' | 'main'): boolean {
    if (this.tab !== BossTab.rooms || !BossData.instance.room) return true;
    return leaveRoom() && button === 'main';
  }
}
