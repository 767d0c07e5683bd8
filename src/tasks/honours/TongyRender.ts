import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { QianDao1RenderSkin } from '../welfare/skins';
import { AchieveData } from './AchieveData';

export interface TongyRender extends Parts<typeof QianDao1RenderSkin> {}

/** The chest of a level of achievements. */
export class TongyRender extends ListRenderer<number> {
  static override readonly skin = QianDao1RenderSkin;

  protected override draw(level: number): void {
    const achievements = AchieveData.instance;
    const opened = achievements.achieveLvs.includes(level);
    [this.thing.data] = thingsOf(achievements.rewardOf(level));
    this.thing.grey = this.linq.visible = opened;
    this.glow.visible = achievements.canOpen(level);
    this.lb.text = `Lv.${level}`;
  }
}
