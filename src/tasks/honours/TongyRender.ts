/*
 * Draws the chest of the level it gets as data, reading the reward and the opened and waiting
 * states from `AchieveData`.
 */
import { ChestCell } from '../ChestCell';
import { AchieveData } from './AchieveData';

/** The achievement chest of a level. */
export class TongyRender extends ChestCell<number> {
  protected override draw(level: number): void {
    const achievements = AchieveData.instance;
    this.show(achievements.rewardOf(level), `Lv.${level}`, {
      isOpened: achievements.achieveLvs.includes(level),
      waits: achievements.canOpen(level),
    });
  }
}
