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
import { RoleAllData } from './RoleAllData';
import { RoleData } from './RoleData';

const AT_HIS_LIMIT = 1021;
const SAVED = 100301;
const THINNEST_BOOK = 112;

/** The whole hero as he is now, with the player's id for him. */
type Changed = Partial<HeroVo> & { id: number; heroId: number };

const celebrate = () => panel('SoundManager')?.play('lv_mp3');

// The level page plays its effects one after another as the counters are raised, so their order counts.

class RoleUpCommand extends ServerCommand<RoleUpEvent, Changed | undefined> {
  command = RmList.ROLE_UP;
  override readonly goesOut = 'repeatedly';

  /** Without a hero in the answer he has learned, but gained no level. */
  done(hero?: Changed): void {
    const role = RoleData.instance;
    if (hero) {
      role.updateHero(hero);
      role.effupdate++;
      role.effchange++;
      celebrate();
    }
    role.effupdate2++;
    RoleAllData.instance.upChange++;
  }
}

class RoleUpCommand1 extends ServerCommand<RoleUpEvent1, Changed | undefined> {
  command = RmList.ROLE_UP_ONE;

  done(hero?: Changed): void {
    if (!hero) {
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

class RoleUpCommand2 extends ServerCommand<RoleUpEvent2, Changed | undefined> {
  command = RmList.ROLE_UP_FIVE;

  done(hero?: Changed): void {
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

  override refused(_: RoleUpEvent2, why?: { errorCode?: number }): void {
    if (why && why.errorCode !== AT_HIS_LIMIT) showWaysTo(ItemDefinition.instance.row(THINNEST_BOOK));
  }
}

class RoleStarCommand extends ServerCommand<RoleStarEvent, Changed | undefined> {
  command = RmList.ROLE_STAR;

  done(hero?: Changed): void {
    if (!hero) return;
    RoleAllData.instance.danqArr = [];
    RoleData.instance.updateHero(hero);
    RoleData.instance.effupdate1++;
  }
}

class RoleStarCommand1 extends ServerQuery<RoleStarEvent1, Changed> {
  command = RmList.ROLE_STARSHUX;

  done(hero: Changed): void {
    RoleData.instance.starList = [recordOf(hero)];
  }
}

class RoleAwakeCommand extends ServerCommand<RoleAwakeEvent, Changed> {
  command = RmList.ROLE_AWAKESHJ;

  /** He may be another hero of the table from now on, so he gets a new record. */
  done(hero: Changed): void {
    const role = RoleData.instance;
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

  /** The hero himself comes with a push. */
  done(): void {
    RoleAllData.instance.browse();
    panel('ErrorCode')?.addCode(SAVED);
  }
}

function recordOf(told: Changed): HeroVo {
  const hero = UnitDefinition.instance.getHero(told.heroId);
  initObject(hero, { ...told, id: Number(told.id) });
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
