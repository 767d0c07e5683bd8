/*
 * Connects the realm's events to server commands and writes the answers into `YtTianxiaData`. Most
 * commands finish by raising a watched counter or asking for fresh state, and panels redraw from
 * that. The data of the event is needed in several answers, because the reply itself does not say
 * which post, city or troop was meant.
 */
import { FormationData } from '../../battle/FormationData';
import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { ATTACKS } from './realmBattles';
import { type CityState, isLord, type Officer, postRow, YtTianxiaData } from './YtTianxiaData';
import {
  askPosts,
  YtTianxiaChxEvent,
  YtTianxiaCityChxEvent,
  YtTianxiaEndEvent,
  YtTianxiaLikEvent,
  YtTianxiaRwEvent,
  YtTianxiaShopEvent,
  YtTianxiaZhLEvent,
} from './YtTianxiaEvents';

const TAKEN = 1009340;

const realm = () => YtTianxiaData.instance;

class YtTianxiaZhLCommand extends ServerCommand<YtTianxiaZhLEvent> {
  command = RmList.WAR_YTTXZHLINGGZH;

  done(_: unknown, { data }: YtTianxiaZhLEvent): void {
    const row = postRow(data.officialId);
    // Written after every success, so taking a lesser post also clears a flag left over from an
    // earlier lordship.
    realm().isZhLChengZh = isLord({ row });
    ErrorCode.addLanguage(TAKEN);
    // The new holder is not entered locally; the city's posts are asked for again.
    askPosts(row.city_id);
    BossData.instance.reqNum([ATTACKS]);
  }

  /** Another player was faster, or defends the post by now. */
  override refused({ data }: YtTianxiaZhLEvent): void {
    askPosts(postRow(data.officialId).city_id);
  }
}

class YtTianxiaEndCommand extends ServerCommand<YtTianxiaEndEvent> {
  command = RmList.WAR_YTTXENTQEH;

  done(_: unknown, { data }: YtTianxiaEndEvent): void {
    // Drops the post from the player's own list and raises `cityschange`. The stored officers of
    // the city stay as they are.
    realm().delOffice(data.officialId);
  }
}

class YtTianxiaRwCommand extends ServerCommand<YtTianxiaRwEvent, { rewards?: string } | undefined> {
  command = RmList.WAR_YTTXLINGQRW;

  done(reply: { rewards?: string } | undefined): void {
    // Without a reply the waiting incomes stay counted.
    if (!reply) return;
    if (reply.rewards) ShowRwPanel.instance.show(reply.rewards);
    // `gzhRwBol` is not watched itself. It must be cleared before `notechange` rises, or watchers
    // could still read the old number.
    realm().gzhRwBol = 0;
    realm().notechange++;
    HongDianData.instance.update++;
  }
}

class YtTianxiaShopCommand extends ServerCommand<YtTianxiaShopEvent> {
  command = RmList.WAR_YTTXSHOPNPC;

  done(_: unknown, { data }: YtTianxiaShopEvent): void {
    // The answer is ignored, so the id comes from the event that asked.
    FormationData.instance.hire(data.npcId);
  }
}

class YtTianxiaChxCommand extends ServerQuery<YtTianxiaChxEvent, Partial<CityState> | undefined> {
  command = RmList.WAR_YTTXCHXGZH;

  done(city: Partial<CityState> | undefined, { data }: YtTianxiaChxEvent): void {
    if (!city) return;
    // An answer without officers means that all posts are free.
    realm().updateCity({ officers: [], ...city, cityId: data.cityId });
    // `updateCity` raises only `cityschange`, and only if the player has lost a post. Without this
    // step other changes of officers would go unnoticed by those who watch `update`.
    realm().update++;
  }
}

class YtTianxiaLikCommand extends ServerCommand<YtTianxiaLikEvent> {
  command = RmList.WAR_YTTXLIKAI;
  /**
   * Nothing is stored on leaving, so the answer needs no handling.
   */
  done(): void {}
}

class YtTianxiaCityChxCommand extends ServerQuery<
  YtTianxiaCityChxEvent,
  { officers?: Officer[] } | undefined
> {
  command = RmList.WAR_YTTXCHAXCITYS;

  done(reply: { officers?: Officer[] } | undefined): void {
    // Replaces the whole list, so posts that the server no longer names disappear. An answer
    // without officers empties it.
    realm().takeOfficials(reply?.officers ?? []);
  }
}

/** The commands of the realm campaign: posts, incomes and hired troops. */
export class YtTianxiaController extends FrontController {
  constructor() {
    super(Constants.UI_ID_YITONGTIANX);
    // Each event class is paired with its command here, so a new event needs a line of its own to
    // be handled by this controller.
    this.addCommand(YtTianxiaZhLEvent, YtTianxiaZhLCommand);
    this.addCommand(YtTianxiaEndEvent, YtTianxiaEndCommand);
    this.addCommand(YtTianxiaRwEvent, YtTianxiaRwCommand);
    this.addCommand(YtTianxiaShopEvent, YtTianxiaShopCommand);
    this.addCommand(YtTianxiaChxEvent, YtTianxiaChxCommand);
    this.addCommand(YtTianxiaLikEvent, YtTianxiaLikCommand);
    this.addCommand(YtTianxiaCityChxEvent, YtTianxiaCityChxCommand);
  }
}
