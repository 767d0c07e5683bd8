/*
 * Asks the server which heroes and which equipment the player has collected, and stores the
 * answers in `TuJianData`. Each command sends an empty payload and writes its list before it
 * raises the counter beside it, so code that watches the counter finds the new list in place.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerQuery } from '../../core/net/ServerCommand';
import { TuJianData } from './TuJianData';
import { TuJianEquipInfoEvent, TuJianRoleInfoEvent } from './TuJianEvents';

/**
 * A reply that is not an array becomes an empty list, which still counts as an answer: the page
 * draws, with everything uncollected.
 */
const idsOf = (reply: unknown): number[] => (Array.isArray(reply) ? reply.map(Number) : []);

class TuJianRoleInfoCommand extends ServerQuery<TuJianRoleInfoEvent> {
  command = RmList.WAR_HEROTUJIAN;
  override payload = () => ({});

  done(heroIds: unknown): void {
    TuJianData.instance.heroList = idsOf(heroIds);
    TuJianData.instance.update++;
  }
}

class TuJianEquipInfoCommand extends ServerQuery<TuJianEquipInfoEvent> {
  command = RmList.WAR_EQUIPTUJIAN;
  override payload = () => ({});

  done(itemIds: unknown): void {
    TuJianData.instance.equipList = idsOf(itemIds);
    TuJianData.instance.useupdate++;
  }
}

/** Sends the requests of the compendium and the profile. */
export class TuJianController extends FrontController {
  constructor() {
    super(Constants.UI_ID_TUJIAN);
    this.addCommand(TuJianRoleInfoEvent, TuJianRoleInfoCommand);
    this.addCommand(TuJianEquipInfoEvent, TuJianEquipInfoCommand);
  }
}
