/*
 * Sends the requests of the honours pages and takes in the replies. Each `done` writes the new
 * state to the shared data objects first and then raises their counters, which the pages and the
 * dots follow. Where a reward is shown, it is looked up in the client's own tables and not read
 * from the reply.
 */
import { BattleDefinition } from '../../campaign/BattleDefinition';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { SoundManager } from '../../ui/sound/SoundManager';
import { TargetData } from '../TargetData';
import { AchieveData } from './AchieveData';
import {
  type TargetAchieveBoxEvent,
  type TargetAchieveEvent,
  type TargetBattleDrawEvent,
  type TargetDrawEvent,
  TargetOfficeInfoEvent,
  type TargetUpEvent,
} from './HonourEvents';
import { OfficeDefinition } from './OfficeDefinition';

interface Achieved {
  lv?: number;
  achieve?: number;
  totalAchieve?: number;
  rewardLv?: number[];
}

export class TargetAchieveCommand extends ServerQuery<TargetAchieveEvent, Achieved | undefined> {
  command = RmList.ACHIEVE_INFO;

  done(reply: Achieved | undefined): void {
    // Without a reply the points and chests stay as they were.
    if (!reply) return;
    const { lv = 1, achieve = 0, totalAchieve = 0, rewardLv = [] } = reply;
    const achievements = AchieveData.instance;
    // The level is at least 1, even if the reply says 0.
    TargetData.instance.achieveLv = Math.max(1, lv);
    Object.assign(achievements, { achieve, totalAchieve, achieveLvs: rewardLv });
    // Rises last, so that the pages find all the new values when they draw.
    achievements.achieveInfoChange++;
  }
}

export class TargetAchieveBoxCommand extends ServerCommand<TargetAchieveBoxEvent> {
  command = RmList.ACHIEVE_DRAW_BOX;

  done(_reply: unknown, { data }: TargetAchieveBoxEvent): void {
    const achievements = AchieveData.instance;
    // Adds to the array in place, so the counters below are what tells the page and the dots about
    // it.
    achievements.achieveLvs.push(data.level);
    ShowRwPanel.instance.show(achievements.rewardOf(data.level));
    achievements.achieveInfoChange++;
    HongDianData.instance.update++;
  }
}

/** The reply is 0 while today's salary can be drawn. */
export class TargetOfficeCommand extends ServerQuery<TargetOfficeInfoEvent, number | undefined> {
  command = RmList.OFFICE_INFO;

  /**
   * Compares as text, so the number 0 and the string "0" both mean that the salary waits.
   */
  done(state: number | undefined): void {
    // Without a reply there is no salary either.
    TargetData.instance.officeState = String(state) === '0' ? 0 : 1;
    HongDianData.instance.update++;
  }
}

export class TargetDrawCommand extends ServerCommand<TargetDrawEvent> {
  command = RmList.OFFICE_DRAW;

  done(): void {
    const { reward } = OfficeDefinition.instance.row(RoleData.instance.officialId);
    // Marks the salary as drawn at once, without asking the server again.
    TargetData.instance.officeState = 1;
    HongDianData.instance.update++;
    ShowRwPanel.instance.show(reward);
  }
}

export class TargetUpCommand extends ServerCommand<TargetUpEvent> {
  command = RmList.OFFICE_UP;

  done(): void {
    // The client counts the office up by itself. This must come before the new request, so that
    // the pages already know the office when the salary state arrives.
    RoleData.instance.officialId++;
    // After the promotion to the first office, its salary can be drawn.
    dispatch(new TargetOfficeInfoEvent());
  }
}

export class TargetBattleDrawCommand extends ServerCommand<TargetBattleDrawEvent> {
  command = RmList.BOSS_REWARD;

  done(_reply: unknown, { data }: TargetBattleDrawEvent): void {
    // The id comes from the request. It marks this milestone and all before it as claimed, which
    // is why `claim` in `TargetPanel` sends the next one and no later one.
    TargetData.instance.hasRewardId = data.dungeonId;
    TargetData.instance.update++;
    HongDianData.instance.update++;
    ShowRwPanel.instance.show(BattleDefinition.instance.row(data.dungeonId).chapter_reward);
    SoundManager.instance.play('drop_mp3');
  }
}
