/*
 * Binds the requests for halls, gifts, level rewards and the ranking to server commands, and
 * stores the results in CountryJxData and CountryData. Queries replace the stored state with the
 * reply, while the gift and claim commands ignore the reply and work from the event that was sent.
 * Plain fields are written before the watched counter that announces them, so whoever reacts to
 * the counter finds the new data.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { panel } from '../../core/panels';
import { HongDianData } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { CountryData, type HallFields } from '../CountryData';
import { MemberCommand, MemberQuery } from '../memberCommands';
import { CountryDefinition } from './CountryDefinition';
import { CountryJxData, chestOf, type HonourRow } from './CountryJxData';
import {
  CountryJxEvent,
  CountryJxRWEvent,
  CountryLingQEvent,
  CountryLvEvent,
  CountryLvLqEvent,
  CountryPhEvent,
} from './CountryJxEvents';

interface HallsReply extends HallFields {
  lv?: number;
  exp?: number;
  contributeRewarded?: number[];
}

class CountryJxCommand extends MemberQuery<CountryJxEvent, HallsReply> {
  command = RmList.WAR_COUNTRY_DATING;

  /**
   * Splits off the list of taken chests and hands the rest of the reply, lv and exp included, to
   * takeHalls. Without that list in the reply, no chest counts as taken.
   */
  done({ contributeRewarded = [], ...halls }: HallsReply): void {
    CountryData.instance.takeHalls(halls);
    CountryJxData.instance.signReward = contributeRewarded;
    CountryJxData.instance.jxianUpdate++;
    HongDianData.instance.update++;
  }
}

/** Gives things to a hall. The hall's new level and experience come with a push. */
class CountryJxRWCommand extends MemberCommand<CountryJxRWEvent> {
  command = RmList.WAR_COUNTRY_JUANXIAN;

  /**
   * The hall is not sent. It stays in the event, where done reads it.
   */
  override payload({ data: { itemMap } }: CountryJxRWEvent) {
    return { itemMap };
  }

  done(_reply: unknown, { data: { hall } }: CountryJxRWEvent): void {
    CountryData.instance.ziyunUpdate++;
    CountryJxData.instance.given = hall;
    // `given` is not watched and does not change when the same hall gets two gifts in a row, so
    // this counter makes the second one noticeable.
    CountryJxData.instance.gifts++;
    HongDianData.instance.update++;
  }
}

class CountryLingQCommand extends MemberCommand<CountryLingQEvent> {
  command = RmList.WAR_COUNTRY_JUANXIANREWARD;

  done(_reply: unknown, { data: { contributeLv } }: CountryLingQEvent): void {
    const halls = CountryJxData.instance;
    // The reply is not read, so the level is added here: after [1], claiming 2 gives [1, 2] and
    // canOpen(2) turns false without another query.
    halls.signReward = [...halls.signReward, contributeLv];
    ShowRwPanel.instance.show(chestOf(contributeLv)?.reward);
    halls.jxianUpdate++;
    HongDianData.instance.update++;
  }
}

interface LevelReply {
  lv?: number;
  exp?: number;
  countryLvRewarded?: number[];
}

class CountryLvCommand extends MemberQuery<CountryLvEvent, LevelReply> {
  command = RmList.WAR_COUNTRY_LVREWARD;
  override payload = () => ({});

  /**
   * A missing level becomes 0, at which setNote1 finds no reward waiting.
   */
  done({ lv = 0, exp = 0, countryLvRewarded = [] }: LevelReply): void {
    CountryJxData.instance.countryLvRewarded = countryLvRewarded;
    Object.assign(CountryData.instance, { countrylv: lv, exp });
    CountryJxData.instance.lingQupdate++;
    HongDianData.instance.update++;
  }
}

class CountryLvLqCommand extends MemberCommand<CountryLvLqEvent> {
  command = RmList.WAR_COUNTRY_LINGQUREWARD;

  done(_reply: unknown, { data: { lv } }: CountryLvLqEvent): void {
    const levels = CountryJxData.instance;
    levels.countryLvRewarded = [...levels.countryLvRewarded, lv];
    // If there is no such panel, the call and its table lookup are skipped, but the claim is
    // already recorded.
    panel('BagUseData')?.getRewardFromBack(thingsOf(CountryDefinition.instance.row(lv).contry_reward));
    levels.lingQupdate++;
    HongDianData.instance.update++;
  }
}

interface RankingReply {
  rankDataList?: HonourRow[];
  myRank?: number;
}

class CountryPhCommand extends MemberQuery<CountryPhEvent, RankingReply> {
  command = RmList.WAR_COUNTRY_PAIHANGB;
  override payload = () => ({});

  /**
   * An empty reply still raises rongyUpdate, which tells an empty ranking from one that has not
   * been loaded.
   */
  done({ rankDataList = [], myRank = -1 }: RankingReply): void {
    Object.assign(CountryJxData.instance, { listAll: rankDataList, myRank });
    CountryJxData.instance.rongyUpdate++;
  }
}

/** Gives things to the guild's halls, claims the rewards for levels, and loads the ranking by honour. */
export class CountryJxController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COUNTRY_DATING);
    this.addCommand(CountryJxEvent, CountryJxCommand);
    this.addCommand(CountryJxRWEvent, CountryJxRWCommand);
    this.addCommand(CountryLingQEvent, CountryLingQCommand);
    this.addCommand(CountryLvEvent, CountryLvCommand);
    this.addCommand(CountryLvLqEvent, CountryLvLqCommand);
    this.addCommand(CountryPhEvent, CountryPhCommand);
  }
}
