/*
 * Connects the forge's events with their server requests and puts the replies into `LianLuData`.
 * The constructor pairs an event class with a command class; after a request, the command's `done`
 * receives the reply. Replies that tell what lies in the fires go through `takeFires`, while
 * exchanging, melting and the saved stages have their own handling. The pages don't get replies
 * directly: they listen to counters such as `update` or `dhuanupdate`, so a command has to raise
 * the right one after storing its data.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type Cards, LianLuData } from './LianLuData';
import {
  LianLuChxEvent,
  LianLuDzaoCchEvent1,
  LianLuDzaoEvent,
  LianLuDzaoEvent1,
  LianLuEndAllEvent,
  LianLuEndEvent,
  LianLuEvent,
  LianLuLingqEvent,
} from './LianLuEvents';

const store = () => LianLuData.instance;

const FINISHED = 100268;
const MELTED = 1003245;

interface Fires {
  card?: Cards;
}

/** Stores what lies in the fires, and raises the given counter. */
function takeFires(reply: Fires | undefined, counter: 'update' | 'dzaoupdate'): void {
  // A missing reply changes nothing. A reply without `card` does go on, and `setCards` then treats
  // all fires as free.
  if (!reply) return;
  // Stored before the counter rises, so that whoever reacts to the counter already finds the new
  // fires.
  store().setCards(reply.card);
  store()[counter]++;
  HongDianData.instance.update++;
}

class LianLuChxCommand extends ServerQuery<LianLuChxEvent, Fires | undefined> {
  command = RmList.WAR_EQUIPLINGQCHAX;

  done(reply: Fires | undefined): void {
    takeFires(reply, 'update');
  }
}

class LianLuDzaoCommand extends ServerCommand<LianLuDzaoEvent, Fires | undefined> {
  command = RmList.EQUIP_DAZAO_ONE;

  done(reply: Fires | undefined): void {
    takeFires(reply, 'update');
  }
}

class LianLuLingqCommand extends ServerCommand<LianLuLingqEvent, (Fires & { award?: string }) | undefined> {
  command = RmList.WAR_EQUIPLINGQ;

  done(reply: (Fires & { award?: string }) | undefined): void {
    ShowRwPanel.instance.show(reply?.award);
    takeFires(reply, 'dzaoupdate');
  }
}

class LianLuEndCommand extends ServerCommand<MvcEvent, Fires | undefined> {
  command: CommandNumber = RmList.WAR_EQUIPLINGQEND;

  done(reply: Fires | undefined): void {
    // Told even when the reply is empty, in which case the stored fires stay as they are.
    // `LianLuEndAllCommand` inherits this and differs only in its command number.
    ErrorCode.addCode(FINISHED);
    takeFires(reply, 'dzaoupdate');
  }
}

class LianLuEndAllCommand extends LianLuEndCommand {
  override command = RmList.WAR_EQUIPLINGQENDALL;
}

class LianLuDzaoCommand1 extends ServerCommand<LianLuDzaoEvent1, string | undefined> {
  command = RmList.EQUIP_DUIHUAN_ONE;

  done(reward: string | undefined): void {
    // Without a reward the counter stays put, so `LianLuPanel2` doesn't restart and the wanted
    // blueprint remains marked.
    if (!reward) return;
    ShowRwPanel.instance.show(reward);
    store().dhuanupdate++;
  }
}

class LianLuCommand extends ServerCommand<LianLuEvent> {
  command = RmList.WAR_FORGEFENJ;

  done(): void {
    ErrorCode.addLanguage(MELTED);
    // Makes `LianLuPanel3` start over with the largest quantity it allows.
    store().fenJieupdate++;
    HongDianData.instance.update++;
  }
}

class LianLuDzaoCchCommand1 extends ServerQuery<LianLuDzaoCchEvent1, number[] | undefined> {
  command = RmList.WAR_TUXZHIFJCHAX;
  override payload = () => ({});

  done(stages: number[] | undefined): void {
    // Repeated stages are dropped and the first of each keeps its place: [3, 5, 3] becomes [3, 5].
    // A reply that is not an array leaves the stored stages alone.
    if (Array.isArray(stages)) store().numAll = [...new Set(stages)];
  }
}

/** Sends the requests of the forge. Changes of the bag arrive with pushes. */
export class LianLuController extends FrontController {
  constructor() {
    super(Constants.UI_ID_LIANLU);
    this.addCommand(LianLuChxEvent, LianLuChxCommand);
    this.addCommand(LianLuDzaoEvent, LianLuDzaoCommand);
    this.addCommand(LianLuLingqEvent, LianLuLingqCommand);
    this.addCommand(LianLuEndEvent, LianLuEndCommand);
    this.addCommand(LianLuEndAllEvent, LianLuEndAllCommand);
    this.addCommand(LianLuDzaoEvent1, LianLuDzaoCommand1);
    this.addCommand(LianLuEvent, LianLuCommand);
    this.addCommand(LianLuDzaoCchEvent1, LianLuDzaoCchCommand1);
  }
}
