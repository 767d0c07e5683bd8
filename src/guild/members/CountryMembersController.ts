/*
 * Sends the requests about a guild's members and applications to the server and brings the answers
 * into `CountryData`. The controller ties event classes to commands; a command's `done` stores the
 * answer, or what the event asked for, and raises a counter that the panels watch. Commands that
 * manage a member store nothing themselves and ask for the members again, so among these commands
 * it is `CountryGhCommand` that writes the list and the impeachment's time.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { serverNow } from '../../core/time/serverNow';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryData, type PlayerInfos1, Post } from '../CountryData';
import {
  CountryEvent,
  CountryGhChyEvent,
  CountryGhChyEvent1,
  CountryGhEvent,
  CountryGhJrXzhEvent,
  CountryGhJrXzhEvent1,
  CountryGhShqEvent,
  CountryGhThEvent,
  CountryGhZhwEvent,
  CountryJrGhEvent,
  Impeachment,
} from '../CountryEvents';
import { MemberCommand, MemberQuery } from '../memberCommands';
import { levelRange } from './levelRange';

const IMPEACHED = 100295;

const guild = () => CountryData.instance;

/**
 * Does nothing while the player's guild is unknown, since there is no id to ask for.
 */
function askMembers(): void {
  const id = guild().countryInfo?.id;
  if (id) dispatch(new CountryGhEvent({ id }));
}

/**
 * A player in the guild's answers. `name` and `fighting` are called `nickname` and `fightingScore` in all other
 * lists.
 */
type Person = PlayerInfos1 & { name: string; fighting: number };

/**
 * Copies the records and adds the usual names; `name` and `fighting` stay as well.
 */
const people = (list: Person[]): PlayerInfos1[] =>
  list.map((one) => ({ ...one, nickname: one.name, fightingScore: one.fighting }));

interface MembersReply {
  list?: Person[];
  accuseTime?: number;
}

class CountryGhCommand extends MemberQuery<CountryGhEvent, MembersReply> {
  command = RmList.WAR_GONGHUICHENGYUANXX;

  done({ list = [], accuseTime = 0 }: MembersReply, { data: { id } }: CountryGhEvent): void {
    // The server may still send the time of an impeachment that is over.
    const thTime = accuseTime > serverNow() ? accuseTime : 0;
    // Stored before the counter goes up, because the panels read these fields when it changes.
    Object.assign(guild(), { ghchyList: people(list), ghchyId: String(id), thTime });
    guild().ghchyupdate1++;
    const { countryInfo, post } = guild();
    // A player missing from the list counts as `Post.none`. After a removal that differs from the
    // stored post, and the guild is loaded again. For another guild's members the ids differ, so
    // the post isn't compared.
    const own = list.find(({ pid }) => pid === Number(RoleData.instance.pid));
    // The player has got another post, or was removed from the guild.
    if (countryInfo && String(id) === String(countryInfo.id) && (own?.type ?? Post.none) !== post)
      dispatch(new CountryEvent());
  }
}

interface ApplicationsReply {
  list?: Person[];
  isAuto?: number | boolean;
  limitLevel?: number;
}

function takeApplications({ list = [], isAuto, limitLevel = 0 }: ApplicationsReply): void {
  // A limit of 0 or none falls back to the least level of the range: with "30;100" it is 30.
  const ghLv = limitLevel || levelRange()[0];
  Object.assign(guild(), { jrghList: people(list), isTrue: !!isAuto, ghLv });
  guild().jrghupdate++;
  HongDianData.instance.update++;
}

class CountryJrGhCommand extends ServerQuery<CountryJrGhEvent, ApplicationsReply> {
  command = RmList.WAR_GONGHUIJIARUXXCHAX;

  done(reply: ApplicationsReply): void {
    takeApplications(reply);
  }

  /** The player may have lost the post that sees applications. */
  override refused(_event: CountryJrGhEvent, why?: object): void {
    if (why) askMembers();
  }
}

/**
 * The answer to a yes or no brings the list of applications again, so no new query is needed.
 */
class CountryGhShqCommand extends MemberCommand<CountryGhShqEvent, ApplicationsReply> {
  command = RmList.WAR_GONGHUIJIARUTONGUO;

  done(reply: ApplicationsReply): void {
    takeApplications(reply);
  }
}

class CountryGhJrXzhCommand1 extends ServerCommand<CountryGhJrXzhEvent1> {
  command = RmList.WAR_GONGHUIJIARISTRUE;

  done(_reply: unknown, { data: { type } }: CountryGhJrXzhEvent1): void {
    // The reply isn't used: the new state is the one that the event asked for.
    guild().isTrue = type === 1;
    // Players who had applied are members now.
    if (type === 1) dispatch(new CountryJrGhEvent());
    guild().jrghupdate1++;
  }

  override refused(): void {
    // `isTrue` is unchanged, so the panel draws the old tick again.
    guild().jrghupdate1++;
  }
}

class CountryGhJrXzhCommand extends ServerCommand<CountryGhJrXzhEvent> {
  command = RmList.WAR_GONGHUIJIARTJIAN;

  done(_reply: unknown, { data: { level } }: CountryGhJrXzhEvent): void {
    guild().ghLv = level;
    guild().jrghupdate1++;
  }
}

/**
 * A command about a member. After a refusal the members are loaded again: this one may have left, or have another
 * post.
 */
abstract class ManageCommand<E extends MvcEvent> extends ServerCommand<E> {
  /**
   * Asks anew instead of changing the stored list, so the posts shown are the server's.
   */
  done(_reply: unknown, _event: E): void {
    askMembers();
  }

  override refused(_event: E, why?: object): void {
    // A refusal that comes without `why` asks for nothing.
    if (why) askMembers();
  }
}

class CountryGhZhwCommand extends ManageCommand<CountryGhZhwEvent> {
  command = RmList.WAR_GONGHUICHYUANZHWEI;
}

class CountryGhChyCommand extends ManageCommand<CountryGhChyEvent | CountryGhChyEvent1> {
  /**
   * Typed as `CommandNumber` so that `CountryGhChyCommand1` can put its own number here.
   */
  command: CommandNumber = RmList.WAR_GONGHUITIREN;

  override done(): void {
    // The guild itself is loaded as well as its members, also for `CountryGhChyCommand1`, which
    // inherits this method.
    dispatch(new CountryEvent());
    askMembers();
  }
}

class CountryGhChyCommand1 extends CountryGhChyCommand {
  override command = RmList.WAR_GONGHUIZHYHZH;
}

class CountryGhThCommand extends ManageCommand<CountryGhThEvent> {
  command = RmList.WAR_GONGHUITANHE;

  override done(_reply: unknown, { data: { type } }: CountryGhThEvent): void {
    // Only a new impeachment gives this message, not joining one that runs.
    if (type === Impeachment.begin) ErrorCode.addCode(IMPEACHED);
    // The members' answer also brings `accuseTime`, from which `CountryGhCommand` sets `thTime`.
    askMembers();
  }
}

/** Loads members and applications, and changes them. */
export class CountryMembersController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COUNTRY_DATING);
    this.addCommand(CountryGhEvent, CountryGhCommand);
    this.addCommand(CountryJrGhEvent, CountryJrGhCommand);
    this.addCommand(CountryGhShqEvent, CountryGhShqCommand);
    this.addCommand(CountryGhJrXzhEvent, CountryGhJrXzhCommand);
    this.addCommand(CountryGhJrXzhEvent1, CountryGhJrXzhCommand1);
    this.addCommand(CountryGhZhwEvent, CountryGhZhwCommand);
    this.addCommand(CountryGhChyEvent, CountryGhChyCommand);
    this.addCommand(CountryGhChyEvent1, CountryGhChyCommand1);
    this.addCommand(CountryGhThEvent, CountryGhThCommand);
  }
}
