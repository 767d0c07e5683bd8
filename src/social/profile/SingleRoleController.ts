/*
 * Turns the profile events into server requests and stores the results. For a profile, equipment
 * or jades, the command's `done` fills `SingleRoleData` and then raises a counter, on which the
 * screens redraw. For a new name or portrait, it changes `RoleData` instead. The commands take
 * effect once `SingleRoleController` has been created, since its constructor ties each event to
 * its command.
 */
import type { EquipVo } from '../../bag/equipment/EquipDefinition';
import { EquipDefinition } from '../../bag/equipment/EquipDefinition';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { PageQuery, ServerCommand } from '../../core/net/ServerCommand';
import { initObject } from '../../core/tables/record';
import { jadeOf, placesOf } from '../../gear/jades/JadeData';
import type { JadeEntry } from '../../gear/jades/JadeEvents';
import { RoleData } from '../../heroes/RoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { pictureOf } from './portraits';
import { type SingleRole, SingleRoleData } from './SingleRoleData';
import {
  SingleNameEvent,
  SingleRoleEquipEvent,
  SingleRoleEvent,
  SingleRoleJadeEvent,
  SingleTouxEvent,
  SingleXXEvent,
} from './SingleRoleEvents';

class SingleRoleCommand extends PageQuery<SingleRoleEvent, SingleRole | undefined> {
  command = RmList.WAR_SINGLEROLE;

  done(profile: SingleRole | undefined): void {
    // Without a profile in the reply, the one already held stays and no counter rises.
    if (!profile) return;
    SingleRoleData.instance.fristVo = profile;
    SingleRoleData.instance.update++;
    // The profile lacks the base data, such as the guild's name and the hero list, so that is
    // requested for the same player. `pid` may be a string here, while the event takes numbers.
    const pidList = [Number(profile.pid)];
    dispatch(new SingleXXEvent({ pidList }));
  }
}

class SingleNameCommand extends ServerCommand<SingleNameEvent> {
  command = RmList.RE_GAINAME;

  done(_reply: unknown, { data }: SingleNameEvent): void {
    // The name comes from the event that was sent, as the reply isn't used.
    RoleData.instance.nickName = data.name;
    if (Channel.VERSION(Channel.PF_HOBBET)) RoleData.instance.report(4);
    Channel.startFun('changeName');
  }
}

const CHANGED = 100190;

class SingleTouxCommand extends ServerCommand<SingleTouxEvent> {
  command = RmList.RE_TOUXIANG;

  done(_reply: unknown, { data }: SingleTouxEvent): void {
    ErrorCode.addCode(CHANGED);
    // The event carries a hero's id, or 0 for the player's own figure, so `pictureOf` has to turn
    // it into a picture id first.
    RoleData.instance.pictureId = pictureOf(data.id);
  }
}

/**
 * Only `itemId` is required, because it finds the piece in the tables. The other fields are this
 * piece's own values.
 */
interface Equipment {
  equips?: (Partial<EquipVo> & { itemId: number })[];
}

class SingleRoleEquipCommand extends PageQuery<SingleRoleEquipEvent, Equipment | undefined> {
  command = RmList.WAR_SINGLEROLE_EQUIP;

  done(reply: Equipment | undefined): void {
    if (!reply) return;
    // The whole list is replaced. A reply without `equips` empties it, and `worn` still rises, so
    // the screens show a hero without equipment.
    SingleRoleData.instance.fristEVo = (reply.equips ?? []).map((entry) => {
      const piece = EquipDefinition.instance.getVo(entry.itemId);
      initObject(piece, entry);
      return piece;
    });
    SingleRoleData.instance.worn++;
  }
}

class SingleRoleJadeCommand extends PageQuery<SingleRoleJadeEvent, { jadeInfos?: JadeEntry[] } | undefined> {
  command = RmList.WAR_SINGLEROLE_JADE;

  done(reply: { jadeInfos?: JadeEntry[] } | undefined): void {
    if (!reply) return;
    SingleRoleData.instance.fristJVo = placesOf((reply.jadeInfos ?? []).map(jadeOf));
    // Equipment and jades arrive separately and share this counter, so either reply causes a
    // redraw, whichever comes first.
    SingleRoleData.instance.worn++;
  }
}

/** Loads a player's profile, and changes the player's own name and portrait. */
export class SingleRoleController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SINGLEROLE);
    this.addCommand(SingleRoleEvent, SingleRoleCommand);
    this.addCommand(SingleNameEvent, SingleNameCommand);
    this.addCommand(SingleTouxEvent, SingleTouxCommand);
    this.addCommand(SingleRoleEquipEvent, SingleRoleEquipCommand);
    this.addCommand(SingleRoleJadeEvent, SingleRoleJadeCommand);
  }
}
