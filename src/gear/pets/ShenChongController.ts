/*
 * Binds each pet event to a server command whose `done` writes the outcome into `ShenChongData`.
 * Only the pet list and newly rolled skills are read from a reply; the other commands work out the
 * new state from the data of their own request. Joining and raising end in `praise`, which
 * measures power against the value last stored there.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { HongDianData } from '../../mainscreen/HongDianData';
import { PowerChange1 } from '../../ui/prompts/PowerChange';
import { type Raised, ShenChongData } from './ShenChongData';
import {
  type PetEntry,
  ShenChongBaoCEvent,
  ShenChongEvent,
  ShenChongJHEvent,
  ShenChongLvEvent,
  ShenChongPYEvent,
  ShenChongSuoEvent,
  ShenChongXiLEvent,
} from './ShenChongEvents';

class ShenChongCommand extends ServerQuery<ShenChongEvent, { petInfoDtoList?: PetEntry[] } | undefined> {
  command = RmList.WAR_SHENCHONG;
  override payload = () => ({});

  done(reply: { petInfoDtoList?: PetEntry[] } | undefined): void {
    // A reply without a list empties the player's pets. This also sets the power that later gains
    // are measured from, so loading the pets never counts as a gain.
    ShenChongData.instance.setPets(reply?.petInfoDtoList ?? []);
    HongDianData.instance.update++;
  }
}

/** Tells the player how much power the pets have gained. */
function praise(): void {
  // Taking the gain also moves the stored power, so a second call without a change gives 0. From
  // 1200 to 1350 it gives 150; a loss gives 0 and shows nothing.
  const gain = ShenChongData.instance.takeGain();
  if (gain > 0) PowerChange1.instance.powerChange(gain);
  HongDianData.instance.update++;
}

class ShenChongJHCommand extends ServerCommand<ShenChongJHEvent> {
  command = RmList.WAR_SHENCHONGJIHUO;

  done(_reply: unknown, { data }: ShenChongJHEvent): void {
    // The pet must be in the list before `praise`, or its power would be missing from the gain.
    ShenChongData.instance.getjihuonum(data.petId);
    praise();
  }
}

abstract class RaiseCommand<E extends ShenChongLvEvent | ShenChongPYEvent> extends ServerCommand<E> {
  /**
   * Also the name of the pet's field that `raise` increases by one for each successful reply.
   */
  protected abstract readonly what: Raised;

  done(_reply: unknown, { data }: E): void {
    ShenChongData.instance.raise(data.petId, this.what);
    panel('SoundManager')?.play('lv_mp3');
    praise();
  }
}

class ShenChongLvCommand extends RaiseCommand<ShenChongLvEvent> {
  command = RmList.WAR_SHENCHONGLV;
  protected readonly what = 'level';
}

class ShenChongPYCommand extends RaiseCommand<ShenChongPYEvent> {
  command = RmList.WAR_SHENCHONGPEIYU;
  protected readonly what = 'enhance';
}

class ShenChongXiLCommand extends ServerCommand<ShenChongXiLEvent, { newSkillInfo: string }> {
  command = RmList.WAR_SHENCHONGJINXIL;

  done({ newSkillInfo }: { newSkillInfo: string }, { data }: ShenChongXiLEvent): void {
    // The roll only waits beside the current skills. Power is computed from `skillInfo`, so
    // nothing is gained yet.
    ShenChongData.instance.getjihuonum1(data.petId, newSkillInfo);
  }
}

class ShenChongBaoCCommand extends ServerCommand<ShenChongBaoCEvent> {
  command = RmList.WAR_SHENCHONGJIN;

  done(_reply: unknown, { data }: ShenChongBaoCEvent): void {
    ShenChongData.instance.getjihuonum2(data.petId);
  }
}

class ShenChongSuoCommand extends ServerCommand<ShenChongSuoEvent> {
  command = RmList.WAR_SHENCHONGJINSUO;

  done(_reply: unknown, { data }: ShenChongSuoEvent): void {
    // The request carries the full set of locks, not a change, so [0, 2] simply replaces the old
    // value as "0;2".
    ShenChongData.instance.getjihuonum3(data.petId, data.locks);
  }

  override refused(): void {
    // Leaves the stored locks as they were. The counter makes the skill panel draw again, which
    // drops the lock it showed while waiting.
    ShenChongData.instance.locked++;
  }
}

/** Sends the requests for pets. */
export class ShenChongController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHENCHONG);
    this.addCommand(ShenChongEvent, ShenChongCommand);
    this.addCommand(ShenChongJHEvent, ShenChongJHCommand);
    this.addCommand(ShenChongLvEvent, ShenChongLvCommand);
    this.addCommand(ShenChongPYEvent, ShenChongPYCommand);
    this.addCommand(ShenChongXiLEvent, ShenChongXiLCommand);
    this.addCommand(ShenChongBaoCEvent, ShenChongBaoCCommand);
    this.addCommand(ShenChongSuoEvent, ShenChongSuoCommand);
  }
}
