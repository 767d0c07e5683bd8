/*
 * Connects the requests of the workshop with the server and writes the replies into the shared
 * store. The controller pairs each event with a command, whose `done` handles the reply. It first
 * updates the records and then raises a counter on the store, so that a page hearing the counter
 * finds the new state.
 */
import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand } from '../../../core/net/ServerCommand';
import { afterBattle } from '../../../ui/popups/Popup';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { EquipData } from '../../equipment/EquipData';
import { LianLuData } from '../LianLuData';
import { LianLuChShEvent, LianLuDzaoCchEvent, LianLuHChEvent, LianLuRoleEvent } from '../LianLuEvents';
import { LianLuHCh1Panel } from './LianLuHCh1Panel';

const store = () => LianLuData.instance;

const SAVED = 100241;
const FAILED = 100202;

class LianLuDzaoCchCommand extends ServerCommand<LianLuDzaoCchEvent, number[] | undefined> {
  command = RmList.WAR_TUZHIFENGJ;

  done(stages: number[] | undefined): void {
    // Any reply but a list leaves the stored stages as they were and shows no message.
    if (!Array.isArray(stages)) return;
    ErrorCode.addCode(SAVED);
    // Removes duplicates: a reply of [2, 2, 3] is kept as [2, 3].
    store().numAll = [...new Set(stages)];
    store().fenJieupdate++;
  }
}

class LianLuChShCommand extends ServerCommand<LianLuChShEvent> {
  command = RmList.WAR_FORGECHSH;

  done(_reply: unknown, { data }: LianLuChShEvent): void {
    if (data) store().getQingKong(data.targetPid, data.type);
    store().chshupdate++;
  }
}

class LianLuRoleCommand extends ServerCommand<LianLuRoleEvent> {
  command = RmList.WAR_ROLEAWAKEN;

  done(): void {
    store().herochangeupdate++;
  }
}

class LianLuHChCommand extends ServerCommand<LianLuHChEvent, unknown> {
  command = RmList.WAR_EQUIPHECHENG;

  done(succeeded: unknown, { data }: LianLuHChEvent): void {
    const piece = EquipData.instance.getEquip(data?.targetPid ?? 0);
    // If the piece is no longer held, nothing is shown and no counter rises.
    if (!piece) return;
    // A refusal by the server and a piece without a successor both end in the failure branch.
    const next = succeeded ? store().getNext(piece) : undefined;
    if (next) {
      afterBattle(() => LianLuHCh1Panel.instance.show(piece, next));
      const { id, belongPid, bagType, num } = piece;
      // `getNext` builds the new record from its definition and carries over the levels. The id,
      // `belongPid`, `bagType` and amount have to be copied here, so that the result takes the
      // place of the old piece.
      EquipData.instance.addEquip(Object.assign(next, { id, belongPid, bagType, num }));
    } else {
      ErrorCode.addCode(FAILED);
      store().equipupdate1++;
    }
    // Rises after success and failure alike, whereas `equipupdate1` marks failure alone.
    store().equipupdate++;
  }
}

/** Sends the requests of the workshop. Its pages call `listen`. */
export class WorkshopController extends FrontController {
  constructor() {
    super(Constants.UI_ID_LIANLU);
    this.addCommand(LianLuDzaoCchEvent, LianLuDzaoCchCommand);
    this.addCommand(LianLuChShEvent, LianLuChShCommand);
    this.addCommand(LianLuRoleEvent, LianLuRoleCommand);
    this.addCommand(LianLuHChEvent, LianLuHChCommand);
  }
}
