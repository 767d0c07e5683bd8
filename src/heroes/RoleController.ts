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

/** The whole hero as he is now, with the player's id for him. */
type Changed = Partial<HeroVo> & { id: number; heroId: number };
/** Where there is no hero to tell of, servers answer nothing or an empty record. */
type MayHaveChanged = Partial<Changed> | undefined;

const isHero = (told: MayHaveChanged): told is Changed => !!told?.id;

const celebrate = () => panel('SoundManager')?.play('lv_mp3');

type RaiseEvent = MvcEvent<{ heroPid: number } | { heroId: number }>;
const idOf = ({ data }: RaiseEvent) => ('heroPid' in data ? data.heroPid : data.heroId);

/**
 * Raises a hero. Who shows heroes hears from `RoleData.raised` whom the answer is about: the player may look at another
 * one by then.
 */
abstract class RaiseCommand<E extends RaiseEvent> extends ServerCommand<E, MayHaveChanged> {
  /** What he was when the player asked: the server may tell of him before it answers. */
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

  /** There is no hero in the answer when he has not changed. */
  protected abstract raised(hero: Changed | undefined, event: E): void;
}

// The level page plays its effects one after another as the counters are raised, so their order counts.

class RoleUpCommand extends RaiseCommand<RoleUpEvent> {
  command = RmList.ROLE_UP;
  override readonly goesOut = 'repeatedly';
  /** The experience in the books. */
  private lesson = 0;
  /** What a lesson has brought him that the server has not told of: he may read the next before the answer. */
  private static reckoned = 0;

  override execute(event: RoleUpEvent): void {
    const { itemPid, num } = event.data;
    const book = BagData.instance.itemList.find(({ id }) => Number(id) === itemPid);
    this.lesson = book ? num * lessonOf(book.itemId) : 0;
    super.execute(event);
  }

  /** Without a hero in the answer he has learned, but gained no level. */
  protected raised(hero: Changed | undefined, { data: { heroPid } }: RoleUpEvent): void {
    const role = RoleData.instance;
    if (hero) {
      role.updateHero(hero);
      role.effupdate++;
      role.effchange++;
      celebrate();
    } else {
      const exp = role.getHero(heroPid)?.heroExp;
      // The server may not have told of him yet, or may not at all.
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
    // What he was tells his page that this is no ordinary level.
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

  /** He may be another hero of the table from now on, so he gets a new record. */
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

  /** His page has waited, and shows what has changed meanwhile. */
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

  /** What the skin is worth comes with a push. */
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

/** What raises heroes. */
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
