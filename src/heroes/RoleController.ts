import { BagData } from '../bag/inventory/BagData';
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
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

// The level page plays its effects one after another as the counters are raised, so their order counts.

class RoleUpCommand extends ServerCommand<RoleUpEvent, MayHaveChanged> {
  command = RmList.ROLE_UP;
  override readonly goesOut = 'repeatedly';
  /** His experience when he began to read, and what the books add to it. */
  private known = 0;
  private lesson = 0;
  /** What a lesson has brought him that the server has not told of: he may read the next before the answer. */
  private static reckoned = 0;

  override execute(event: RoleUpEvent): void {
    const { heroPid, itemPid, num } = event.data;
    const book = BagData.instance.itemList.find(({ id }) => Number(id) === itemPid);
    this.known = RoleData.instance.getHero(heroPid)?.heroExp ?? 0;
    this.lesson = book ? num * lessonOf(book.itemId) : 0;
    super.execute(event);
  }

  /** Without a hero in the answer he has learned, but gained no level. */
  done(hero: MayHaveChanged, { data: { heroPid } }: RoleUpEvent): void {
    const role = RoleData.instance;
    if (isHero(hero)) {
      role.updateHero(hero);
      role.effupdate++;
      role.effchange++;
      celebrate();
    } else {
      const exp = role.getHero(heroPid)?.heroExp;
      // The server may not have told of him yet, or may not at all.
      if (exp === this.known || exp === RoleUpCommand.reckoned) {
        RoleUpCommand.reckoned = exp + this.lesson;
        role.updateHero({ id: heroPid, heroExp: RoleUpCommand.reckoned });
      }
    }
    role.effupdate2++;
    RoleAllData.instance.upChange++;
  }
}

class RoleUpCommand1 extends ServerCommand<RoleUpEvent1, MayHaveChanged> {
  command = RmList.ROLE_UP_ONE;

  done(hero: MayHaveChanged): void {
    if (!isHero(hero)) {
      this.refused();
      return;
    }
    const role = RoleData.instance;
    role.updateHero(hero);
    role.effchange++;
    role.effupdate++;
    celebrate();
  }

  /** Nothing to tell of: else the next ordinary level would be told as a break-through. */
  override refused(): void {
    RoleAllData.instance.heroXXList = [];
  }
}

class RoleUpCommand2 extends ServerCommand<RoleUpEvent2, MayHaveChanged> {
  command = RmList.ROLE_UP_FIVE;

  done(hero: MayHaveChanged): void {
    const role = RoleData.instance;
    if (!isHero(hero)) {
      role.effupdate2++;
      return;
    }
    role.updateHero(hero);
    role.effupdate++;
    role.effchange++;
    celebrate();
  }

  override refused(_: RoleUpEvent2, why?: { errorCode?: number }): void {
    if (why && why.errorCode !== AT_HIS_LIMIT) showWaysTo(ItemDefinition.instance.row(THINNEST_BOOK));
  }
}

class RoleStarCommand extends ServerCommand<RoleStarEvent, MayHaveChanged> {
  command = RmList.ROLE_STAR;

  done(hero: MayHaveChanged): void {
    if (!isHero(hero)) return;
    RoleAllData.instance.danqArr = [];
    RoleData.instance.updateHero(hero);
    RoleData.instance.effupdate1++;
  }
}

class RoleStarCommand1 extends ServerQuery<RoleStarEvent1, MayHaveChanged> {
  command = RmList.ROLE_STARSHUX;

  done(hero: MayHaveChanged): void {
    const heroId = hero?.heroId;
    if (heroId) RoleData.instance.starList = [recordOf({ ...hero, heroId })];
  }
}

class RoleAwakeCommand extends ServerCommand<RoleAwakeEvent, MayHaveChanged> {
  command = RmList.ROLE_AWAKESHJ;

  /** He may be another hero of the table from now on, so he gets a new record. */
  done(hero: MayHaveChanged): void {
    const role = RoleData.instance;
    if (!isHero(hero)) {
      role.update++;
      return;
    }
    RoleAllData.instance.danqArr = [];
    role.addHero(recordOf(hero));
    // Raising `update` as well would redraw the page and cut the awakening short.
    role.setFightList();
    role.awakenupdate++;
  }
}

class RoleAwakeCommand1 extends ServerQuery<RoleAwakeEvent1, Pick<HeroVo, 'atk' | 'def' | 'hp'>> {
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
