import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { RoleData } from '../../heroes/RoleData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import { GemData, isWearable } from './GemData';
import {
  Gem1950Event,
  Gem1951Event,
  Gem1952Event,
  Gem1953Event,
  Gem1954Event,
  Gem1955Event,
  Gem1956Event,
  type Gem1956Param,
} from './GemEvents';

const store = () => GemData.instance;

const LORD_LEVEL = '未达到主公等级需求';

/** Whether the player's level allows the gem. If not, a message says so. */
export function canWear(gem: EquipjewelVo | undefined): boolean {
  const can = !!gem && isWearable(gem);
  if (!can) ErrorCode.addLanguage(LORD_LEVEL);
  return can;
}

/** Puts gems on heroes, after the server has allowed it. */
function wear(params: readonly Gem1956Param[]): void {
  for (const one of params) {
    store().wear(one);
    if (!store().flag1) RoleData.instance.flash(one.heroPid, one.hole);
  }
  store().Chaangeupdate++;
}

class Gem1950Command extends ServerCommand<Gem1950Event, { jewelId: number } | undefined> {
  command = RmList.GEM_1950;

  /** The changes in the bag have already arrived with a push. */
  done(reply: { jewelId: number } | undefined, { data, from, to, home }: Gem1950Event): void {
    for (const hero of data.heroPids) {
      const worn = store().getGem(hero, from);
      if (worn) store().updateEquipjewelVos(worn);
    }
    if (data.heroPids.length > 0) store().Chaangeupdate++;
    ShowRwPanel.instance.show(`[gem:${to}:1]`);
    const made = reply?.jewelId ?? 0;
    store().afterIdx = to;
    // The push with the new gem may come late, but the hero puts it on at once.
    if (made) store().idList[made] ??= to;
    store().update++;
    if (!home || !made) return;
    if (canWear(EquipjewelDefinition.instance.rowById(to)))
      dispatch(new Gem1951Event({ ...home, jewelPid: made, oldHeroPid: 0 }));
  }
}

class Gem1951Command extends ServerCommand<Gem1951Event> {
  command = RmList.GEM_1951;

  done(_reply: unknown, { data }: Gem1951Event): void {
    wear([data]);
    store().effupdate1++;
  }
}

class Gem1956Command extends ServerCommand<Gem1956Event> {
  command = RmList.GEM_1956;

  done(_reply: unknown, { data }: Gem1956Event): void {
    wear(data.JewelOnDtos);
  }
}

/** The gem arrives in the bag with a push. */
class Gem1952Command extends ServerCommand<Gem1952Event> {
  command = RmList.GEM_1952;

  done(): void {}
}

class Gem1955Command extends ServerCommand<Gem1955Event> {
  command = RmList.GEM_1955;

  done(): void {}
}

/** Base of the requests that merge many gems. It shows the player the new gems. */
abstract class MergeCommand<E extends Gem1953Event | Gem1954Event> extends ServerCommand<
  E,
  { award: string } | undefined
> {
  done(reply: { award: string } | undefined): void {
    if (!reply) return;
    ShowRwPanel.instance.show(reply.award);
    store().effupdate++;
  }
}

class Gem1953Command extends MergeCommand<Gem1953Event> {
  command = RmList.GEM_1953;
}

class Gem1954Command extends MergeCommand<Gem1954Event> {
  command = RmList.GEM_1954;
}

/** Sends the requests for gems. Screens that send them call `listen`. */
export class GemController extends FrontController {
  constructor() {
    super(Constants.UI_ID_EQUIP);
    this.addCommand(Gem1950Event, Gem1950Command);
    this.addCommand(Gem1951Event, Gem1951Command);
    this.addCommand(Gem1952Event, Gem1952Command);
    this.addCommand(Gem1953Event, Gem1953Command);
    this.addCommand(Gem1954Event, Gem1954Command);
    this.addCommand(Gem1955Event, Gem1955Command);
    this.addCommand(Gem1956Event, Gem1956Command);
  }
}
