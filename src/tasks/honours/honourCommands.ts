import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { RoleData } from '../../heroes/RoleData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { SoundManager } from '../../ui/sound/SoundManager';
import { TargetData } from '../TargetData';
import { AchieveData } from './AchieveData';
import type {
  TargetAchieveBoxEvent,
  TargetAchieveEvent,
  TargetBattleDrawEvent,
  TargetDrawEvent,
  TargetUpEvent,
} from './HonourEvents';
import { OfficeDefinition } from './OfficeDefinition';

interface Achieved {
  lv: number;
  achieve: number;
  totalAchieve: number;
  rewardLv?: number[];
}

export class TargetAchieveCommand extends ServerCommand<TargetAchieveEvent, Achieved> {
  command = RmList.ACHIEVE_INFO;

  done({ lv, achieve, totalAchieve, rewardLv = [] }: Achieved): void {
    const achievements = AchieveData.instance;
    TargetData.instance.achieveLv = Math.max(1, lv);
    Object.assign(achievements, { achieve, totalAchieve, achieveLvs: rewardLv });
    achievements.achieveInfoChange++;
  }
}

export class TargetAchieveBoxCommand extends ServerCommand<TargetAchieveBoxEvent> {
  command = RmList.ACHIEVE_DRAW_BOX;

  done(_reply: unknown, { data }: TargetAchieveBoxEvent): void {
    const achievements = AchieveData.instance;
    achievements.achieveLvs.push(data!.level);
    ShowRwPanel.instance.show(achievements.rewardOf(data!.level));
    achievements.achieveInfoChange++;
  }
}

export class TargetDrawCommand extends ServerCommand<TargetDrawEvent> {
  command = RmList.OFFICE_DRAW;

  done(): void {
    const { reward } = OfficeDefinition.instance.row(RoleData.instance.officialId);
    TargetData.instance.officeState = 1;
    ShowRwPanel.instance.show(reward);
  }
}

export class TargetUpCommand extends ServerCommand<TargetUpEvent> {
  command = RmList.OFFICE_UP;

  done(): void {
    RoleData.instance.officialId++;
  }
}

export class TargetBattleDrawCommand extends ServerCommand<TargetBattleDrawEvent> {
  command = RmList.BOSS_REWARD;

  done(_reply: unknown, { data }: TargetBattleDrawEvent): void {
    TargetData.instance.hasRewardId = data!.dungeonId;
    TargetData.instance.update++;
    SoundManager.instance.play('drop_mp3');
  }
}
