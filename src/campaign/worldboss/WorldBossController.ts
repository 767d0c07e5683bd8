/*
 * Turns events about the world boss into requests and stores the answers in `BossData`, whose
 * counters then make the views redraw. One controller serves the window of the bosses and ties the
 * announcement to the icons, and the other takes in the ranking in the battle's scene.
 */
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { TimerUtil } from '../../core/time/TimerUtil';
import { HongDianData } from '../../mainscreen/HongDianData';
import { VipData } from '../../ui/tries/VipData';
import { BossData, type WorldBossReply } from '../BossData';
import { BossPaiHInfoEvent, BossWordInfoEvent, WordinspireCntInfoEvent } from '../BossEvents';
import { announceBoss } from './announceBoss';

/** Counter of the fights against the world boss. */
const FIGHTS = 6;

class BossWordInfoCommand extends ServerQuery<BossWordInfoEvent, WorldBossReply | undefined> {
  command = RmList.WAR_WORLDSTARTBOSS;
  override payload = () => ({});

  /**
   * An empty answer keeps the old state. Otherwise the state is stored before the counter rises,
   * because the views read it when the counter changes.
   */
  done(reply: WorldBossReply | undefined, { data: refresh }: BossWordInfoEvent): void {
    if (!reply) return;
    BossData.instance.setWorldBoss(reply);
    if (BossData.instance.bosstime > 0) TimerUtil.addFun(awaitEnd);
    BossData.instance.worldChangeupdate++;
    // The answer raises `worldupdate`.
    if (refresh) VipData.instance.reqNum([FIGHTS]);
  }
}

/** Updates the icons on the main screen when the boss has left. */
function awaitEnd(): void {
  // Stays on the timer while time is left, then removes itself before it updates the icons, so one
  // stay of the boss ends with one update.
  if (BossData.instance.bosstime > 0) return;
  TimerUtil.delFun(awaitEnd);
  HongDianData.instance.iconUpdate++;
}

class WordinspireCntInfoCommand extends ServerCommand<WordinspireCntInfoEvent> {
  command = RmList.WAR_WORLDINSPIRECNT;
  override payload = () => ({});

  done(): void {
    const { worldBoss } = BossData.instance;
    // The count is raised here without asking for the boss's state again: 4 becomes 5, and an
    // absent count becomes 1.
    if (worldBoss) worldBoss.inspireCnt = (worldBoss.inspireCnt ?? 0) + 1;
    BossData.instance.worldupdate++;
  }
}

/** Sends the requests about the world boss. */
export class WorldBossController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BOSS);
    this.addCommand(BossWordInfoEvent, BossWordInfoCommand);
    this.addCommand(WordinspireCntInfoEvent, WordinspireCntInfoCommand);
    BindUtil.bindSetter(announceBoss, HongDianData.instance, 'iconUpdate');
  }
}

/** Receives the ranking by damage during the fight. */
export class WorldBossRanking extends FrontController {
  constructor() {
    super(Constants.SCENE_ID_WAR);
    this.addCommand(BossPaiHInfoEvent, BossPaiHInfoCommand);
  }
}

class BossPaiHInfoCommand {
  execute({ data }: BossPaiHInfoEvent): void {
    // Data that is no list leaves the last ranking as it is.
    if (!Array.isArray(data)) return;
    BossData.instance.bossList = data.filter(({ rank }) => rank > 0);
    BossData.instance.harmrank++;
  }
}
