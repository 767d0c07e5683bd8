/*
 * Turns the events of the weapon screens into server requests and puts the replies into the
 * stores. Replies that change a weapon share one path: the hero's record is updated, the store
 * notes which hero and hole it was, and only then a counter rises to tell the screens. The red
 * dots are refreshed last.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShenBingData } from './ShenBingData';
import {
  ShenBingBaoCEvent,
  ShenBingChxEvent,
  ShenBingChxEvent1,
  type ShenBingEvent,
  ShenBingLvEvent,
  ShenBingSuoEvent,
  ShenBingXiLEvent,
} from './ShenBingEvents';

const store = () => ShenBingData.instance;

export class ShenBingCommand extends ServerQuery<ShenBingEvent> {
  command = RmList.WAR_SHENBING;
  override payload = () => ({});

  done(): void {
    HongDianData.instance.update++;
  }
}

class ShenBingChxCommand extends ServerQuery<ShenBingChxEvent, { isShow?: number } | undefined> {
  command = RmList.WAR_SHENBINGJINISTRUECHX;
  override payload = () => ({});

  done(reply: { isShow?: number } | undefined): void {
    // Number turns a "0" into 0, and so into false. A missing reply gives NaN, which is false too.
    store().shenbJnBol = !!Number(reply?.isShow);
  }
}

class ShenBingChxCommand1 extends ServerCommand<ShenBingChxEvent1> {
  command = RmList.WAR_SHENBINGJINISTRUE;

  override payload({ id }: ShenBingChxEvent1) {
    return { isShow: id };
  }

  done(_reply: unknown, { id }: ShenBingChxEvent1): void {
    // The new setting is taken from the request, since the reply is not read. The flag itself is
    // not watched, so `isTrue` rises to announce it.
    store().shenbJnBol = !!id;
    store().isTrue++;
  }
}

/**
 * The reply may hold just some of a hero's fields, but the id is needed to find the record.
 */
type HeroEntry = Partial<HeroVo> & { id: number };

/** Base of the requests that change the weapon of a hero. The reply contains the changed hero. */
abstract class WeaponCommand<E extends MvcEvent<{ heroId: number; hole?: number }>> extends ServerCommand<
  E,
  HeroEntry | undefined
> {
  /**
   * The counter of ShenBingData that a subclass wants raised. Without one, `done` raises none of
   * them.
   */
  protected readonly counter?: 'effupdate1' | 'effupdate2' | 'texiaoUpdate';

  done(hero: HeroEntry | undefined, { data }: E): void {
    // A reply without a hero changes nothing and raises no counter.
    if (!hero?.id) return;
    RoleData.instance.updateHero(hero);
    store().changed = data;
    // Watchers read the hero and `changed` when the counter rises, so both are set before it.
    if (this.counter) store()[this.counter]++;
    HongDianData.instance.update++;
  }
}

class ShenBingLvCommand extends WeaponCommand<ShenBingLvEvent> {
  command = RmList.ROLE_MINGQIUP;

  /**
   * A new level has its own counter, raised here and not in `done`, so that it announces only what
   * the player is still there to see.
   */
  override opens(hero: HeroEntry | undefined): void {
    if (hero?.id) store().effupdate++;
  }
}

class ShenBingXiLCommand extends WeaponCommand<ShenBingXiLEvent> {
  command = RmList.ROLE_MINGQIXILIAN;
  protected override readonly counter = 'effupdate1';
}

class ShenBingBaoCCommand extends WeaponCommand<ShenBingBaoCEvent> {
  command = RmList.ROLE_MINGQIBAOCUN;
  protected override readonly counter = 'texiaoUpdate';

  /** The server may leave `changeOutfitEffect` out when no results are left to keep. */
  override done(hero: HeroEntry | undefined, event: ShenBingBaoCEvent): void {
    // The default stands before the spread, so results that the server did send replace it. A
    // missing hero stays undefined and is turned away by the base class.
    super.done(hero && { changeOutfitEffect: {}, ...hero }, event);
  }
}

class ShenBingSuoCommand extends WeaponCommand<ShenBingSuoEvent> {
  command = RmList.ROLE_MINGQIJIASUO;
  protected override readonly counter = 'effupdate2';

  /** The server may leave `outfitLockList` out when no lines are locked any more. */
  override done(hero: HeroEntry | undefined, event: ShenBingSuoEvent): void {
    super.done(hero && { outfitLockList: {}, ...hero }, event);
  }

  override refused(): void {
    // The tapped lock was already shown before the reply. The counter rises so that the screen
    // draws the locks again without it.
    store().effupdate2++;
  }
}

/** Sends the requests for the famed weapons of heroes. */
export class ShenBingController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHENBING);
    this.addCommand(ShenBingChxEvent, ShenBingChxCommand);
    this.addCommand(ShenBingChxEvent1, ShenBingChxCommand1);
    this.addCommand(ShenBingLvEvent, ShenBingLvCommand);
    this.addCommand(ShenBingXiLEvent, ShenBingXiLCommand);
    this.addCommand(ShenBingBaoCEvent, ShenBingBaoCCommand);
    this.addCommand(ShenBingSuoEvent, ShenBingSuoCommand);
  }
}
