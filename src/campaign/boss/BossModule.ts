import { Module } from '../../ui/window/Module';
import { BossData } from '../BossData';
import { BossRoomsPage } from './BossRoomsPage';
import { leaveRoom } from './BossStartPanel';

/** Tabs of the window. They have no buttons, so the code that opens the window must name one. */
export enum BossTab {
  rooms = 1,
  world = 2,
}

/** Pictures with the title of each tab. */
const TITLES = { [BossTab.rooms]: 'wz_json.63', [BossTab.world]: 'wz_json.64' };

/** The window with the bosses in rooms, and the world boss. */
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

  /** In a room, the back button leads to the hall first. */
  override leaves(button: 'back' | 'main'): boolean {
    if (this.tab !== BossTab.rooms || !BossData.instance.room) return true;
    return leaveRoom() && button === 'main';
  }
}
