import { ChestCell } from '../ChestCell';
import { AchieveData } from './AchieveData';

/** The chest of a level of achievements. */
export class TongyRender extends ChestCell<number> {
  protected override draw(level: number): void {
    const achievements = AchieveData.instance;
    this.show(achievements.rewardOf(level), `Lv.${level}`, {
      isOpened: achievements.achieveLvs.includes(level),
      waits: achievements.canOpen(level),
    });
  }
}
