/*
 * Connects the events of the special shops to server requests and writes the replies into
 * `ShenMiShopData`. Panels don't get the replies directly: they listen to its watched counters, so
 * a command first stores the values and then raises the counter.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { ShenMiShopData } from './ShenMiShopData';
import { ShenMiRole1Event, ShenMiRoleEvent, ShenMiShopEvent } from './ShenMiShopEvents';

const RESTOCKED = '限购的货品已经补齐';

class ShenMiShopCommand extends ServerCommand<ShenMiShopEvent> {
  command = RmList.WAR_SHENMISHOP;
  override payload = () => ({});

  /** Refreshing does not change the goods, it only resets their limits. */
  done(): void {
    ErrorCode.addLanguage(RESTOCKED);
    // The number itself has no meaning. Changing it tells the listeners to look again.
    ShenMiShopData.instance.update++;
    HongDianData.instance.update++;
  }
}

/** Recruits heroes for dragon coins. The reply lists their ids. */
class ShenMiRoleCommand extends ServerCommand<ShenMiRoleEvent, number[] | undefined> {
  command = RmList.WAR_SHOPROLEREWARD;
  override readonly shows = 'RecruitGetPanel';
  override readonly goesOut = 'alone';

  override payload({ id }: ShenMiRoleEvent) {
    // The number of recruits, 1 or 10.
    return { clientParam: id };
  }

  done(heroIds: number[] | undefined): void {
    // A reply without a list changes nothing, neither the progress nor the display.
    if (!Array.isArray(heroIds)) return;
    // Progress is advanced here, by 10 for ten ids, so the featured hero need not be requested
    // again.
    ShenMiShopData.instance.roleNum += heroIds.length;
    // Passes a copy, so the panel can change its list without affecting the reply.
    withPanel('RecruitGetPanel', (reveal) => reveal.show([...heroIds]));
    ShenMiShopData.instance.roleupdate++;
  }
}

interface Featured {
  id: number;
  num?: number;
  /** When the featured hero changes, in ms. */
  updateTime?: number;
}

class ShenMiRole1Command extends ServerQuery<ShenMiRole1Event, Featured | undefined> {
  command = RmList.WAR_SHOPROLECHAX;
  override payload = () => ({});

  done(featured: Featured | undefined): void {
    if (!featured) return;
    // Without `num` the progress starts at 0, and without `updateTime` the panel hides its
    // countdown.
    const { id, num = 0, updateTime = 0 } = featured;
    // The three values are stored together before the signal, because `show` reads them all at
    // once.
    Object.assign(ShenMiShopData.instance, { heroId: id, roleNum: num, changeTime: updateTime });
    ShenMiShopData.instance.roleupdate++;
  }
}

/** Sends the requests of the special shops. */
export class ShenMiShopController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHENMISHOP);
    this.addCommand(ShenMiShopEvent, ShenMiShopCommand);
    this.addCommand(ShenMiRoleEvent, ShenMiRoleCommand);
    this.addCommand(ShenMiRole1Event, ShenMiRole1Command);
  }
}
