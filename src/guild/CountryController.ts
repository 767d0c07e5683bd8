import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { type CommandNumber, RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { openPanel } from '../core/panels';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { VipData } from '../core/tries/VipData';
import { after } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { HongDianData } from '../mainscreen/HongDianData';
import { Popup } from '../ui/popups/Popup';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ErrorCode } from '../ui/text/ErrorCode';
import { CountryJxData } from './affairs/CountryJxData';
import { CountryData, type CountryGhInfos, type CountryReply, type PlayerInfos1, Post } from './CountryData';
import {
  CountryAllRhEvent,
  CountryEvent,
  CountryGhChjEvent,
  CountryGhChyEvent,
  CountryGhChyEvent1,
  CountryGhChyEvent2,
  CountryGhEndEvent,
  CountryGhEndEvent1,
  CountryGhEvent,
  type CountryGhGgChangeEvent,
  CountryGhGgEvent,
  CountryGhJrEvent,
  CountryGhJrXzhEvent,
  CountryGhJrXzhEvent1,
  CountryGhShqEvent,
  CountryGhSsEvent,
  CountryGhThEvent,
  CountryGhZhwEvent,
  CountryJrGhEvent,
  CountryQiandRwEvent,
  Impeachment,
} from './CountryEvents';
import { levelRange } from './levelRange';
import { MemberCommand, MemberQuery } from './memberCommands';
import { CountryTrial5533Event, CountryTrialEvent } from './trial/CountryTrialEvents';
import { CountryWorkData, type WorkReply } from './work/CountryWorkData';

/** What buys strength for guild work. */
const STRENGTH = 22;
const [NOTICE_WRITTEN, IMPEACHED] = [100294, 100295];
/** The home city has come by then. */
const WAY_BACK = 30;

const guild = () => CountryData.instance;

function askMembers(): void {
  const id = guild().countryInfo?.id;
  if (id) dispatch(new CountryGhEvent({ id }));
}

interface MainReply extends CountryReply, WorkReply {
  contributeRewarded?: number[];
  countryLvRewarded?: number[];
}

const ROOMS = [Constants.UI_ID_COUNTRY_DATING, Constants.UI_ID_COUNTRY_SHOP, Constants.UI_ID_COUNTRY_TRIAL];

/** He has been sent away, or the guild is no more: nothing of it stays open before him. */
function leaveRooms(): void {
  const isThere = Common.scene.nowSceneId === Constants.SCENE_ID_COUNTRY;
  if (isThere || ROOMS.some((id) => Common.ui.hasModule(id))) Common.ui.hideAll();
}

class CountryCommand extends ServerQuery<CountryEvent, MainReply> {
  command = RmList.WAR_COUNTRY_MAIN;

  done(reply: MainReply): void {
    const wasMember = guild().post !== Post.none;
    const { contributeRewarded = [], countryLvRewarded = [] } = reply;
    const rewards = CountryJxData.instance;
    Object.assign(rewards, { signReward: contributeRewarded, countryLvRewarded });
    CountryWorkData.instance.take(reply);
    guild().take(reply);
    rewards.jxianUpdate++;
    rewards.lingQupdate++;
    if (wasMember && guild().addGhBol) leaveRooms();
    HongDianData.instance.update++;
    if (guild().post >= Post.deputy) dispatch(new CountryJrGhEvent());
    VipData.instance.reqNum([STRENGTH]);
    if (!FunVo.isOpen(Fun.guildTrial)) return;
    dispatch(new CountryTrialEvent());
    if (!wasMember && guild().post) dispatch(new CountryTrial5533Event());
  }
}

/** The answer is what it brings. */
class CountryQiandRwCommand extends MemberCommand<CountryQiandRwEvent, string | undefined> {
  command = RmList.WAR_COUNTRY_QIANDAORW;

  done(reward: string | undefined): void {
    ShowRwPanel.instance.show(reward);
    guild().qiandaoRW = true;
    HongDianData.instance.update++;
  }
}

class CountryGhChjCommand extends ServerCommand<CountryGhChjEvent> {
  command = RmList.WAR_GONGHUICHUANGJ;

  done(): void {
    const popup = openPanel('CountryChJPanel');
    if (popup instanceof Popup) popup.close();
    dispatch(new CountryEvent());
  }
}

interface GuildsReply {
  countrys?: CountryGhInfos[];
  succeed?: boolean;
}

class CountryGhJrCommand extends MemberCommand<CountryGhJrEvent, GuildsReply> {
  command = RmList.WAR_GONGHUIJIARU;

  done({ countrys = [], succeed }: GuildsReply): void {
    guild().ghList = countrys;
    if (succeed) dispatch(new CountryEvent());
    else guild().addghupdate++;
  }
}

class CountryGhEndCommand extends MemberCommand<CountryGhEndEvent, GuildsReply> {
  command = RmList.WAR_GONGHUIJIARUEND;

  done({ countrys = [] }: GuildsReply): void {
    guild().ghList = countrys;
    guild().addghupdate++;
  }
}

class CountryAllRhCommand extends MemberCommand<CountryAllRhEvent> {
  command = RmList.WAR_GONGHUIALLRHUI;

  done(): void {
    dispatch(new CountryEvent());
  }
}

class CountryGhSsCommand extends ServerQuery<CountryGhSsEvent, GuildsReply> {
  command = RmList.WAR_GONGHUISUOSUO;

  done({ countrys = [] }: GuildsReply): void {
    guild().ghList = countrys;
    guild().ssghupdate++;
  }
}

/** In the guild the server has other names for what all lists of players show. */
type Person = PlayerInfos1 & { name: string; fighting: number };

const people = (list: Person[]): PlayerInfos1[] =>
  list.map((one) => ({ ...one, nickname: one.name, fightingScore: one.fighting }));

interface MembersReply {
  list?: Person[];
  accuseTime?: number;
}

class CountryGhCommand extends MemberQuery<CountryGhEvent, MembersReply> {
  command = RmList.WAR_GONGHUICHENGYUANXX;

  done({ list = [], accuseTime = 0 }: MembersReply, { data: { id } }: CountryGhEvent): void {
    Object.assign(guild(), { ghchyList: people(list), ghchyId: String(id), thTime: accuseTime });
    guild().ghchyupdate1++;
    const { countryInfo, post } = guild();
    const own = list.find(({ pid }) => pid === Number(RoleData.instance.pid));
    // Somebody has given him another post, or has sent him away.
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

  /** He may have lost his post. */
  override refused(_event: CountryJrGhEvent, why?: object): void {
    if (why) askMembers();
  }
}

class CountryGhShqCommand extends MemberCommand<CountryGhShqEvent, ApplicationsReply> {
  command = RmList.WAR_GONGHUIJIARUTONGUO;

  done(reply: ApplicationsReply): void {
    takeApplications(reply);
  }
}

class CountryGhJrXzhCommand1 extends ServerCommand<CountryGhJrXzhEvent1> {
  command = RmList.WAR_GONGHUIJIARISTRUE;

  done(_reply: unknown, { data: { type } }: CountryGhJrXzhEvent1): void {
    guild().isTrue = type === 1;
    // Who had applied is a member now.
    if (type === 1) dispatch(new CountryJrGhEvent());
    guild().jrghupdate1++;
  }

  override refused(): void {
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

/** What is done with a member. He may be gone by now, or have another post. */
abstract class ManageCommand<E extends MvcEvent> extends ServerCommand<E> {
  done(_reply: unknown, _event: E): void {
    askMembers();
  }

  override refused(_event: E, why?: object): void {
    if (why) askMembers();
  }
}

class CountryGhZhwCommand extends ManageCommand<CountryGhZhwEvent> {
  command = RmList.WAR_GONGHUICHYUANZHWEI;
}

class CountryGhChyCommand extends ManageCommand<CountryGhChyEvent | CountryGhChyEvent1> {
  command: CommandNumber = RmList.WAR_GONGHUITIREN;

  override done(): void {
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
    if (type === Impeachment.begin) ErrorCode.addCode(IMPEACHED);
    askMembers();
  }
}

class CountryGhGgCommand extends ServerCommand<CountryGhGgEvent> {
  command = RmList.WAR_GONGHUIXGGGAO;

  done(_reply: unknown, { data: { notice } }: CountryGhGgEvent): void {
    ErrorCode.addCode(NOTICE_WRITTEN);
    guild().ghggString = notice;
    guild().ghggupdate++;
  }
}

/** Out of the guild: through the home city back to the hall, which lists guilds now. */
class CountryGhEndCommand1 extends MemberCommand<CountryGhEndEvent1 | CountryGhChyEvent2> {
  command: CommandNumber = RmList.WAR_GONGHUIJIESAN;

  done(): void {
    Common.scene.showScene(Constants.SCENE_ID_HOME);
    after(WAY_BACK, () => Common.scene.showScene(Constants.SCENE_ID_COUNTRY));
  }
}

class CountryGhChyCommand2 extends CountryGhEndCommand1 {
  override command = RmList.WAR_GONGHUITUICHU;
}

/** The leader has written something. */
export class CountryGhGgChangeCommand implements ICommand<CountryGhGgChangeEvent> {
  execute({ data }: CountryGhGgChangeEvent): void {
    if (!data) return;
    const { notice = '' } = data;
    Object.assign(guild(), { ghggStrBol: !!notice, ghggString: notice });
    guild().ghggupdate++;
    // Only members get it: a guild has taken him in.
    if (guild().addGhBol) dispatch(new CountryEvent());
  }
}

/** How the player joins a guild, and what he does in it. */
export class CountryController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COUNTRY_DATING);
    this.addCommand(CountryEvent, CountryCommand);
    this.addCommand(CountryQiandRwEvent, CountryQiandRwCommand);
    this.addCommand(CountryGhChjEvent, CountryGhChjCommand);
    this.addCommand(CountryGhJrEvent, CountryGhJrCommand);
    this.addCommand(CountryGhEndEvent, CountryGhEndCommand);
    this.addCommand(CountryAllRhEvent, CountryAllRhCommand);
    this.addCommand(CountryGhSsEvent, CountryGhSsCommand);
    this.addCommand(CountryGhEvent, CountryGhCommand);
    this.addCommand(CountryJrGhEvent, CountryJrGhCommand);
    this.addCommand(CountryGhShqEvent, CountryGhShqCommand);
    this.addCommand(CountryGhJrXzhEvent, CountryGhJrXzhCommand);
    this.addCommand(CountryGhJrXzhEvent1, CountryGhJrXzhCommand1);
    this.addCommand(CountryGhZhwEvent, CountryGhZhwCommand);
    this.addCommand(CountryGhChyEvent, CountryGhChyCommand);
    this.addCommand(CountryGhChyEvent1, CountryGhChyCommand1);
    this.addCommand(CountryGhChyEvent2, CountryGhChyCommand2);
    this.addCommand(CountryGhThEvent, CountryGhThCommand);
    this.addCommand(CountryGhGgEvent, CountryGhGgCommand);
    this.addCommand(CountryGhEndEvent1, CountryGhEndCommand1);
  }
}
