import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { type CommandNumber, RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { openPanel } from '../core/panels';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { after } from '../engine';
import { HongDianData } from '../mainscreen/HongDianData';
import { Popup } from '../ui/popups/Popup';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ErrorCode } from '../ui/text/ErrorCode';
import { VipData } from '../ui/tries/VipData';
import { CountryJxData } from './affairs/CountryJxData';
import { CountryData, type CountryGhInfos, type CountryReply, Post } from './CountryData';
import {
  CountryAllRhEvent,
  CountryEvent,
  CountryGhChjEvent,
  CountryGhChyEvent2,
  CountryGhEndEvent,
  CountryGhEndEvent1,
  type CountryGhGgChangeEvent,
  CountryGhGgEvent,
  CountryGhJrEvent,
  CountryGhSsEvent,
  CountryJrGhEvent,
  CountryQiandRwEvent,
} from './CountryEvents';
import { MemberCommand } from './memberCommands';
import { CountryTrial5533Event, CountryTrialEvent } from './trial/CountryTrialEvents';
import { CountryWorkData, type WorkReply } from './work/CountryWorkData';

/** The counter of bought energy for guild work, in `vip_permission`. */
const ENERGY = 22;
const NOTICE_WRITTEN = 100294;
const LEFT = '您已不在公会中';
/** ms until the home city has opened. */
const WAY_BACK = 30;

const guild = () => CountryData.instance;

interface MainReply extends CountryReply, WorkReply {
  contributeRewarded?: number[];
  countryLvRewarded?: number[];
}

const ROOMS = [Constants.UI_ID_COUNTRY_DATING, Constants.UI_ID_COUNTRY_SHOP, Constants.UI_ID_COUNTRY_TRIAL];

/** Closes all screens of the guild, because it has removed the player or was dissolved. */
function leaveRooms(): void {
  ErrorCode.addLanguage(LEFT);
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
    VipData.instance.reqNum([ENERGY]);
    if (!FunVo.isOpen(Fun.guildTrial)) return;
    dispatch(new CountryTrialEvent());
    // The bosses of a player who has just logged in or joined are not loaded yet.
    if (!wasMember && guild().post) dispatch(new CountryTrial5533Event());
  }
}

/** Takes the gift of the day. The answer is its reward string. */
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

class CountryGhGgCommand extends ServerCommand<CountryGhGgEvent> {
  command = RmList.WAR_GONGHUIXGGGAO;

  done(_reply: unknown, { data: { notice } }: CountryGhGgEvent): void {
    ErrorCode.addCode(NOTICE_WRITTEN);
    guild().ghggString = notice;
    guild().ghggupdate++;
  }
}

/**
 * Dissolves the guild. The player then returns to the hall by way of the home city, because the hall now lists guilds
 * to join.
 */
class CountryGhEndCommand1 extends MemberCommand<CountryGhEndEvent1 | CountryGhChyEvent2> {
  command: CommandNumber = RmList.WAR_GONGHUIJIESAN;

  /**
   * A player who has gone elsewhere meanwhile stays there. Links open the members from everywhere, so the player may
   * not have been in the hall at all.
   */
  done(): void {
    const { SCENE_ID_HOME, SCENE_ID_COUNTRY } = Constants;
    if (Common.scene.nowSceneId !== SCENE_ID_COUNTRY) {
      dispatch(new CountryEvent());
      return;
    }
    Common.scene.showScene(SCENE_ID_HOME);
    after(WAY_BACK, () => {
      if (Common.scene.nowSceneId === SCENE_ID_HOME) Common.scene.showScene(SCENE_ID_COUNTRY);
    });
  }
}

class CountryGhChyCommand2 extends CountryGhEndCommand1 {
  override command = RmList.WAR_GONGHUITUICHU;
}

/** Takes in the notice that the leader has written. */
export class CountryGhGgChangeCommand implements ICommand<CountryGhGgChangeEvent> {
  execute({ data }: CountryGhGgChangeEvent): void {
    if (!data) return;
    const { notice = '' } = data;
    Object.assign(guild(), { ghggStrBol: !!notice, ghggString: notice });
    guild().ghggupdate++;
    // Only members get notices, so a guild has accepted the player.
    if (guild().addGhBol) dispatch(new CountryEvent());
  }
}

/** Joins, leaves and dissolves guilds, and handles the notice and the gift of the day. */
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
    this.addCommand(CountryGhChyEvent2, CountryGhChyCommand2);
    this.addCommand(CountryGhGgEvent, CountryGhGgCommand);
    this.addCommand(CountryGhEndEvent1, CountryGhEndCommand1);
  }
}
