import { BagData } from '../bag/inventory/BagData';
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { RmList } from '../core/net/RmList';
import { PageQuery, ServerCommand } from '../core/net/ServerCommand';
import { panel } from '../core/panels';
import { ItemDefinition } from '../core/tables/ItemDefinition';
import { initObject } from '../core/tables/record';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import { showWaysTo } from '../ui/holdings';
import {
  RoleAwakeEvent,
  RoleAwakeEvent1,
  RolePfEvent,
  RoleStarEvent,
  RoleStarEvent1,
  RoleUpEvent,
  RoleUpEvent1,
  RoleUpEvent2,
} from './HeroEvents';
import type { HeroVo } from './HeroVo';
import { lessonOf } from './levelDots';
import { RoleAllData } from './RoleAllData';
import { RoleData } from './RoleData';

const AT_HIS_LIMIT = 1021;
const SAVED = 100301;
const THINNEST_BOOK = 112;

/** The whole hero after the change. `id` is the player's id for it. */
type Changed = Partial<HeroVo> & { id: number; heroId: number };
/** The reply may be missing or empty, for example when the hero has gained experience but no level. */
type MayHaveChanged = Partial<Changed> | undefined;

const isHero = (told: MayHaveChanged): told is Changed => !!told?.id;

const celebrate = () => panel('SoundManager')?.play('lv_mp3');

type RaiseEvent = MvcEvent<{ heroPid: number } | { heroId: number }>;
const idOf = ({ data }: RaiseEvent) => ('heroPid' in data ? data.heroPid : data.heroId);

/**
 * Base of the requests that raise a hero. `RoleData.raised` holds the hero that the reply is about: by then the
 * player may look at another one.
 */
abstract class RaiseCommand<E extends RaiseEvent> extends ServerCommand<E, MayHaveChanged> {
  /** The hero's values when the request was sent. The server may push the new ones before it replies. */
  protected before = { atk: 0, def: 0, hp: 0, heroExp: 0 };

  override execute(event: E): void {
    const { atk, def, hp, heroExp } = { ...this.before, ...RoleData.instance.getHero(idOf(event)) };
    this.before = { atk, def, hp, heroExp };
    super.execute(event);
  }

  done(reply: MayHaveChanged, event: E): void {
    RoleData.instance.raised = idOf(event);
    RoleAllData.instance.heroXXList = [];
    this.raised(isHero(reply) ? reply : undefined, event);
  }

  /** Handles the reply. `hero` is missing if the reply contains none. */
  protected abstract raised(hero: Changed | undefined, event: E): void;
}

// The order in which the counters are raised matters: the level page plays one effect after another.

class RoleUpCommand extends RaiseCommand<RoleUpEvent> {
  command = RmList.ROLE_UP;
  override readonly goesOut = 'repeatedly';
  /** Hero experience in the books that are being fed. */
  private lesson = 0;
  /**
   * The hero's experience as calculated here, until the server sends it. The player may feed the next book before
   * that.
   */
  private static reckoned = 0;

  override execute(event: RoleUpEvent): void {
    const { itemPid, num } = event.data;
    const book = BagData.instance.itemList.find(({ id }) => Number(id) === itemPid);
    this.lesson = book ? num * lessonOf(book.itemId) : 0;
    super.execute(event);
  }

  /** A reply without a hero means that the hero gained experience, but no level. */
  protected raised(hero: Changed | undefined, { data: { heroPid } }: RoleUpEvent): void {
    const role = RoleData.instance;
    if (hero) {
      role.updateHero(hero);
      role.effupdate++;
      role.effchange++;
      celebrate();
    } else {
      const exp = role.getHero(heroPid)?.heroExp;
      // Adds the experience only if the server has not pushed it yet.
      if (exp === this.before.heroExp || exp === RoleUpCommand.reckoned) {
        RoleUpCommand.reckoned = exp + this.lesson;
        role.updateHero({ id: heroPid, heroExp: RoleUpCommand.reckoned });
      }
    }
    role.effupdate2++;
    RoleAllData.instance.upChange++;
  }
}

class RoleUpCommand1 extends RaiseCommand<RoleUpEvent1> {
  command = RmList.ROLE_UP_ONE;

  protected raised(hero: Changed | undefined): void {
    if (!hero) return;
    const { atk, def, hp } = this.before;
    const role = RoleData.instance;
    role.updateHero(hero);
    // These values show the level page that this was a breakthrough.
    RoleAllData.instance.heroXXList = [atk, def, hp];
    role.effchange++;
    role.effupdate++;
    celebrate();
  }
}

class RoleUpCommand2 extends RaiseCommand<RoleUpEvent2> {
  command = RmList.ROLE_UP_FIVE;

  protected raised(hero: Changed | undefined): void {
    const role = RoleData.instance;
    if (!hero) {
      role.effupdate2++;
      return;
    }
    role.updateHero(hero);
    role.effupdate++;
    role.effchange++;
    celebrate();
  }

  override helps(_: RoleUpEvent2, { errorCode }: { errorCode?: number }): void {
    if (errorCode !== AT_HIS_LIMIT) showWaysTo(ItemDefinition.instance.row(THINNEST_BOOK));
  }
}

class RoleStarCommand extends RaiseCommand<RoleStarEvent> {
  command = RmList.ROLE_STAR;

  protected raised(hero: Changed | undefined): void {
    if (!hero) return;
    const { atk, def, hp } = this.before;
    const role = RoleData.instance;
    RoleAllData.instance.danqArr = [];
    role.updateHero(hero);
    role.starList1 = [atk, def, hp];
    role.effupdate1++;
  }
}

class RoleStarCommand1 extends PageQuery<RoleStarEvent1, MayHaveChanged> {
  command = RmList.ROLE_STARSHUX;

  done(hero: MayHaveChanged): void {
    const heroId = hero?.heroId;
    if (heroId) RoleData.instance.starList = [recordOf({ ...hero, heroId })];
  }
}

class RoleAwakeCommand extends RaiseCommand<RoleAwakeEvent> {
  command = RmList.ROLE_AWAKESHJ;

  /** Adds a new record, because awakening may turn the hero into another one of the table. */
  protected raised(hero: Changed | undefined): void {
    if (!hero) {
      this.refused();
      return;
    }
    const role = RoleData.instance;
    RoleAllData.instance.danqArr = [];
    role.addHero(recordOf(hero));
    // Raising `update` as well would redraw the page and cut the awakening short.
    role.setFightList();
    role.awakenupdate++;
  }

  /** The level page did not redraw during the request, so it catches up now. */
  override refused(): void {
    RoleData.instance.update++;
  }
}

class RoleAwakeCommand1 extends PageQuery<RoleAwakeEvent1, Pick<HeroVo, 'atk' | 'def' | 'hp'>> {
  command = RmList.ROLE_AWAKECHAX;

  done({ atk, def, hp }: Pick<HeroVo, 'atk' | 'def' | 'hp'>): void {
    RoleData.instance.effect = [atk, def, hp].map(Number);
    RoleData.instance.awakenupdate1++;
  }
}

class RolePfCommand extends ServerCommand<RolePfEvent> {
  command = RmList.ROLE_PIFU;

  /** The skin's attributes arrive with a push. */
  done(_: unknown, { data: { heroPid, skinId } }: RolePfEvent): void {
    RoleData.instance.updateHero({ id: heroPid, model: skinId });
    RoleAllData.instance.browse();
    panel('ErrorCode')?.addCode(SAVED);
  }
}

function recordOf(told: Partial<HeroVo> & { heroId: number }): HeroVo {
  const hero = UnitDefinition.instance.getHero(told.heroId);
  initObject(hero, told);
  return hero;
}

/** Sends the requests that raise heroes: levels, stars, awakening and skins. */
export class RoleController extends FrontController {
  constructor() {
    super(Constants.UI_ID_ROLE);
    this.addCommand(RoleUpEvent, RoleUpCommand);
    this.addCommand(RoleUpEvent1, RoleUpCommand1);
    this.addCommand(RoleUpEvent2, RoleUpCommand2);
    this.addCommand(RoleStarEvent, RoleStarCommand);
    this.addCommand(RoleStarEvent1, RoleStarCommand1);
    this.addCommand(RoleAwakeEvent, RoleAwakeCommand);
    this.addCommand(RoleAwakeEvent1, RoleAwakeCommand1);
    this.addCommand(RolePfEvent, RolePfCommand);
  }
}
