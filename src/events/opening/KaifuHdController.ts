/*
 * Connects three events of the opening window to server requests. A dispatched event selects its
 * command, and the reply goes into shared data: standings into KaifuHdData, the other ranking into
 * PaiHangData, claims into the activity data. The views aren't touched from here, apart from the
 * popup after a claim.
 */
import { ActivityData } from '../../activity/ActivityData';
import { noteClaim } from '../../activity/owners';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { type BillVo, PaiHangData } from '../../social/rankings/PaiHangData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { KaifuHdData, type Racer } from './KaifuHdData';
import { KaifuHd2rankEvent, KaifuHd3PHEvent, KaifuHd3RwEvent } from './KaifuHdEvents';

/**
 * Stores the standings of one race. A missing reply never wipes standings that are already there;
 * it only creates an empty entry for a race that has none.
 */
class KaifuHd2rankCommand extends ServerQuery<KaifuHd2rankEvent, Racer[] | undefined> {
  command = RmList.WAR_ROLERANKLIST;

  done(reply: Racer[] | undefined, { data: { type } }: KaifuHd2rankEvent): void {
    const races = KaifuHdData.instance;
    // Before any player has taken part, the server may send no list at all.
    if (reply || !races.raceOf(type)) races.takeRace(type, reply ?? []);
  }
}

interface RecruitersReply {
  ranks?: BillVo[];
  rankUser?: BillVo;
}

/**
 * Without a reply the ranking stays as it was.
 */
class KaifuHd3PHCommand extends ServerQuery<KaifuHd3PHEvent, RecruitersReply | undefined> {
  command = RmList.WAR_ROLEPAIHANG;

  done(reply: RecruitersReply | undefined, { data }: KaifuHd3PHEvent): void {
    if (reply) PaiHangData.instance.take(data.type, reply.ranks, reply.rankUser);
  }
}

/**
 * Claims a reward. The server knows the goods id as shopListId.
 */
class KaifuHd3RwCommand extends ServerCommand<KaifuHd3RwEvent> {
  command = RmList.WAR_ROLEREWARD;

  override payload({ goodsId }: KaifuHd3RwEvent) {
    return { shopListId: goodsId };
  }

  done(_: unknown, { shopId, goodsId }: KaifuHd3RwEvent): void {
    ShowRwPanel.instance.show(ShopDefinition.instance.row(goodsId).reward);
    // Noted before the two counters rise, so that whatever reacts to them already finds the claim.
    noteClaim(shopId, goodsId);
    ActivityData.instance.update++;
    HongDianData.instance.update++;
  }
}

/** Sends the requests of the opening events. */
export class KaifuHdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_KAIFUHUODONG);
    this.addCommand(KaifuHd2rankEvent, KaifuHd2rankCommand);
    this.addCommand(KaifuHd3PHEvent, KaifuHd3PHCommand);
    this.addCommand(KaifuHd3RwEvent, KaifuHd3RwCommand);
  }
}
