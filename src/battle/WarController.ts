import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { battleKind } from './BattleKindVo';
import { exitWar, goBack } from './leaving';
import { WarData } from './WarData';
import {
  WarBeisuEvent,
  WarBeisuEvent1,
  WarEndEvent,
  WarEndEvent1,
  WarExitEvent,
  type WarHangUpEvent,
  type WarInfoEvent,
  WarPassEvent,
  WarUpdateEvent,
  WarUpdateEvent1,
} from './WarEvents';

/** Starts the battle for which the scene has just opened. */
export class WarInfoCommand extends ServerCommand<WarInfoEvent> {
  private readonly request = battleKind(WarData.instance.warType).start?.();
  readonly command = this.request?.[0] ?? RmList.WAR_HANG_UP;

  override payload() {
    return this.request?.[1];
  }

  override execute(event: WarInfoEvent): void {
    if (this.request) super.execute(event);
    else WarData.instance.play();
  }

  /** The report comes as a push. */
  done(): void {}

  /** Goes back. The player has read the reason, and another try would only be refused again. */
  override refused(): void {
    const { repeat } = battleKind(WarData.instance.warType);
    if (repeat) repeat.on = false;
    goBack();
  }
}

class WarUpdateCommand implements ICommand<WarUpdateEvent> {
  execute({ data }: WarUpdateEvent): void {
    WarData.instance.addSecond(data);
  }
}

class WarUpdateCommand1 implements ICommand<WarUpdateEvent1> {
  execute({ data }: WarUpdateEvent1): void {
    WarData.instance.addReport(data);
  }
}

class WarEndCommand implements ICommand<WarEndEvent> {
  execute({ data }: WarEndEvent): void {
    if (data) WarData.instance.end(data);
  }
}

/** Tells the server that the player is looking at the result. */
class WarEndCommand1 extends ServerCommand<WarEndEvent1> {
  readonly command = RmList.WAR_ZHANBAOEND;
  override payload = () => ({});

  done(): void {}
}

/** Leaves the battle, even if the server refuses. */
class WarExitCommand extends ServerCommand<WarExitEvent> {
  readonly command = RmList.WAR_EXIT;

  override execute(event: WarExitEvent): void {
    if (WarData.instance.isView && typeof event.way !== 'string') exitWar(event.way);
    else super.execute(event);
  }

  done(_reply: unknown, { way }: WarExitEvent): void {
    goBack(way);
  }

  override refused({ way }: WarExitEvent): void {
    goBack(way);
  }
}

const SPEEDS = [1, 2, 3];

class WarBeisuCommand extends ServerQuery<WarBeisuEvent, { quick?: number | string }> {
  readonly command = RmList.WAR_ZHDBEISUCHAX;

  done({ quick }: { quick?: number | string }): void {
    const speed = Number(quick);
    if (SPEEDS.includes(speed)) WarData.instance.jiasuNum = speed;
  }
}

class WarBeisuCommand1 extends ServerCommand<WarBeisuEvent1> {
  readonly command = RmList.WAR_ZHDBEISUBAOCUN;

  override payload({ num }: WarBeisuEvent1) {
    return { quick: num };
  }

  done(): void {}
}

/** Skips to the end of the battle, which comes as a push. */
class WarPassCommand extends ServerCommand<WarPassEvent> {
  readonly command = RmList.WAR_PASS;
  done(): void {}
}

/** Tells the server that the player's heroes fight at home again. The main screen makes up those fights by itself. */
export class WarHangUpCommand extends ServerCommand<WarHangUpEvent> {
  readonly command = RmList.WAR_HANG_UP;
  override payload = () => ({});

  override execute(event: WarHangUpEvent): void {
    if (FunVo.isOpen(Fun.idleRewards)) super.execute(event);
  }

  done(): void {}
}

/** Handles the requests and pushes of a battle. */
export class WarController extends FrontController {
  constructor() {
    super(Constants.SCENE_ID_WAR);
    this.addCommand(WarUpdateEvent, WarUpdateCommand);
    this.addCommand(WarUpdateEvent1, WarUpdateCommand1);
    this.addCommand(WarExitEvent, WarExitCommand);
    this.addCommand(WarEndEvent, WarEndCommand);
    this.addCommand(WarEndEvent1, WarEndCommand1);
    this.addCommand(WarPassEvent, WarPassCommand);
    this.addCommand(WarBeisuEvent, WarBeisuCommand);
    this.addCommand(WarBeisuEvent1, WarBeisuCommand1);
  }
}
