/*
 * Pairs the courtyard's events with server requests and writes replies into the shared
 * BackyardData, whose rising counters the panels watch. Where a reply does not carry the changed
 * state, the command dispatches a further event to load it, such as the building after a place is
 * opened. A guest's progress sits in `reported` from BackyardData.report until the answer to 6503,
 * granted or refused, takes it out.
 */
import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { after } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { screenOnTop } from '../../ui/managers/onTop';
import { whenBackOn } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BackyardData, GUESTS } from './BackyardData';
import { BackyardTaskDefinition } from './BackyardDefinition';
import {
  Backyard6500Event,
  Backyard6502Event,
  Backyard6503Event,
  Backyard6504Event,
  Backyard6505Event,
  Backyard6509Event,
  Backyard6510Event,
  Backyard6511Event,
  Backyard6512Event,
  Backyard6513Event,
  Backyard6514Event,
  Backyard6515Event,
} from './BackyardEvents';
import { type Building, type bydRoleVo, type Drop, Stage, type YardTask } from './bydRoleVo';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Celebrates the new level of a building. */
    bydLvUpPanel: { show(level: number, group: number): void };
  }
}

const [RAISED, OPENED] = [100336, 100337];
const TASK_CHANGED = '更换成功';
/** ms until a guest who goes in has taken a place. */
const SEATED = 700;

const yard = () => BackyardData.instance;

interface YardReply {
  courtyardInfoMap?: Record<number, Building>;
  heroPidPointMap?: Record<number, bydRoleVo>;
  /** When the player may welcome one more guest, in seconds. */
  endTime?: number;
  dropMap?: Record<number, Drop>;
}

class Backyard6500Command extends ServerQuery<Backyard6500Event, YardReply> {
  command = RmList.BACKYARD_MAIN;

  override execute(event: Backyard6500Event): void {
    BossData.instance.reqNum([GUESTS]);
    super.execute(event);
  }

  /**
   * An empty reply leaves an empty yard: no buildings, guests or drops, and a countTime of 0,
   * which means that no chance is missing.
   */
  done({ courtyardInfoMap = {}, heroPidPointMap = {}, endTime = 0, dropMap = {} }: YardReply = {}): void {
    yard().setYard(courtyardInfoMap, Object.values(heroPidPointMap));
    yard().setRandomRew(dropMap, false);
    yard().countTime = endTime * 1000;
    yard().updateMain++;
    HongDianData.instance.update++;
  }
}

interface Arrival {
  heroPid: number;
  type?: number;
}

class Backyard6502Command extends ServerCommand<Backyard6502Event, Arrival> {
  command = RmList.BACKYARD_SERVE;

  /**
   * The event carries no data, so the reply must name the hero and has no default. initRoleVo
   * judges the countdown by the counter as it stood before the refresh requested here.
   */
  done({ heroPid, type }: Arrival): void {
    yard().initRoleVo(heroPid, type);
    BossData.instance.reqNum([GUESTS]);
  }
}

interface StageReply {
  type?: number;
  dropMap?: Record<number, Drop>;
}

class Backyard6503Command extends ServerCommand<Backyard6503Event, StageReply> {
  command = RmList.BACKYARD_POS;

  done({ type = 0, dropMap = {} }: StageReply = {}, { data: { heroPid, point } }: Backyard6503Event): void {
    yard().setRandomRew(dropMap, true);
    const guest = yard().getRoleVo(heroPid);
    // dismiss has already taken a leaving guest out of roleListData, so an entry found now under
    // the same heroPid may be a new visit and keeps its stage.
    if (guest && point !== Stage.left) guest.point = point;
    // Type 0 keeps the service that the guest already has; if there is none, assign falls back to
    // service 11.
    if (guest && point === Stage.received) yard().assign(guest, type);
    // The delay matters: a guest at Stage.served whom the loaded building does not list yet is
    // taken by seeOffServed for one who is finished, and is sent out.
    if (guest && point === Stage.served)
      after(SEATED, () => dispatch(new Backyard6504Event({ group: guest.group })));
    // Comes after the new stage is set: getTypeStatus counts a place as taken by either `point` or
    // `reported`, so it never looks free in between.
    this.settle(heroPid);
  }

  /**
   * The guest keeps the old stage. Dropping the report frees the place that it held in
   * getTypeStatus, and lets setYard list a guest again whose leaving was refused.
   */
  override refused({ data: { heroPid } }: Backyard6503Event): void {
    this.settle(heroPid);
  }

  private settle(heroPid: number): void {
    yard().reported.delete(heroPid);
    yard().update3++;
  }
}

class Backyard6504Command extends ServerQuery<Backyard6504Event, { courtyardInfo?: Building }> {
  command = RmList.BACKYARD_BUILDINFO;

  done({ courtyardInfo }: { courtyardInfo?: Building } = {}, { data: { group } }: Backyard6504Event): void {
    if (!courtyardInfo) return;
    // setBuilding files the building under its `group`, so the requested one is put in and wins
    // over any in the reply.
    yard().setBuilding({ ...courtyardInfo, group });
    yard().update4++;
    HongDianData.instance.update++;
  }
}

interface CollectReply {
  dropMap?: Record<number, Drop>;
  /** The building that has gained a level through these guests, and its new level. */
  group?: number;
  level?: number;
  award?: string;
}

class Backyard6505Command extends ServerCommand<Backyard6505Event, CollectReply> {
  command = RmList.BACKYARD_REWARDREC;
  private served: number[] = [];

  /**
   * Notes who is done at the moment of sending, since isDone depends on the clock. If 5 and 8 are
   * done now and 9 finishes before the reply, only 5 and 8 are dismissed.
   */
  override payload({ data }: Backyard6505Event) {
    this.served = yard()
      .doneAt(data.type)
      .map(({ heroPid }) => heroPid);
    return data;
  }

  done({ dropMap = {}, level, award }: CollectReply = {}, { data }: Backyard6505Event): void {
    yard().setRandomRew(dropMap, true);
    // Also removes the guests from roleListData, so that seeOffServed does not send them out a
    // second time when the building is loaded next.
    yard().dismiss(data.type, this.served);
    ShowRwPanel.instance.show(award);
    dispatch(new Backyard6504Event({ group: data.group }));
    dispatch(new Backyard6512Event());
    // Each level makes room for more guests.
    if (level) BossData.instance.reqNum([GUESTS]);
  }

  /** The player first sees the gifts, then the new level. */
  override opens({ group, level }: CollectReply = {}): void {
    if (!group || !level) return;
    whenBackOn(screenOnTop(), () => withPanel('bydLvUpPanel', (popup) => popup.show(level, group)));
  }
}

class Backyard6509Command extends ServerCommand<Backyard6509Event> {
  command = RmList.BACKYARD_6509;

  done(): void {
    ErrorCode.addCode(RAISED);
    // Loads the whole yard, not just the building, because that also refreshes the guest counter,
    // which grows with a level.
    dispatch(new Backyard6500Event());
  }
}

class Backyard6510Command extends ServerCommand<Backyard6510Event> {
  command = RmList.BACKYARD_6510;

  done(_reply: unknown, { data: { group } }: Backyard6510Event): void {
    ErrorCode.addCode(OPENED);
    dispatch(new Backyard6504Event({ group }));
  }
}

class Backyard6511Command extends ServerCommand<Backyard6511Event> {
  command = RmList.BACKYARD_6511;

  done(_reply: unknown, { data: { group } }: Backyard6511Event): void {
    ErrorCode.addCode(OPENED);
    dispatch(new Backyard6504Event({ group }));
  }
}

interface TaskReply {
  taskInfos?: YardTask[];
  taskNum?: number;
}

class Backyard6512Command extends ServerQuery<Backyard6512Event, TaskReply> {
  command = RmList.BACKYARD_6512;
  override payload = () => ({});

  /**
   * An empty reply stands for no task and none claimed, which turns hasTask false.
   */
  done(reply: TaskReply = {}): void {
    yard().setTasks(reply);
  }
}

class Backyard6513Command extends ServerCommand<Backyard6513Event> {
  command = RmList.BACKYARD_6513;

  done(_reply: unknown, { data: { id } }: Backyard6513Event): void {
    // The reward comes from the task table by the claimed id, not from the reply.
    ShowRwPanel.instance.show(BackyardTaskDefinition.instance.row(id).reward1);
    dispatch(new Backyard6512Event());
  }
}

class Backyard6514Command extends ServerCommand<Backyard6514Event, TaskReply> {
  command = RmList.BACKYARD_6514;

  done(reply: TaskReply = {}): void {
    ErrorCode.addLanguage(TASK_CHANGED);
    yard().setTasks(reply);
  }
}

class Backyard6515Command extends ServerCommand<Backyard6515Event, { award?: string }> {
  command = RmList.BACKYARD_6515;

  done({ award }: { award?: string } = {}, { data: { index } }: Backyard6515Event): void {
    ShowRwPanel.instance.show(award);
    // The drop stays in rewPosInfos until the server has granted it.
    yard().delRandomRew(index);
  }
}

/** Sends the requests of the courtyard. */
export class BackyardController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BACKYARD);
    this.addCommand(Backyard6500Event, Backyard6500Command);
    this.addCommand(Backyard6502Event, Backyard6502Command);
    this.addCommand(Backyard6503Event, Backyard6503Command);
    this.addCommand(Backyard6504Event, Backyard6504Command);
    this.addCommand(Backyard6505Event, Backyard6505Command);
    this.addCommand(Backyard6509Event, Backyard6509Command);
    this.addCommand(Backyard6510Event, Backyard6510Command);
    this.addCommand(Backyard6511Event, Backyard6511Command);
    this.addCommand(Backyard6512Event, Backyard6512Command);
    this.addCommand(Backyard6513Event, Backyard6513Command);
    this.addCommand(Backyard6514Event, Backyard6514Command);
    this.addCommand(Backyard6515Event, Backyard6515Command);
  }
}
