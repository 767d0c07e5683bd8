/*
 * Links equipment events to server requests and carries the results into `EquipData`. Each command
 * names its request in `command`, and `done` applies the outcome, taken from the reply or from the
 * event that started it. Afterwards most commands raise a counter such as `suoChange`, to which
 * open popups listen. The data therefore has to be written before the counter goes up, or
 * listeners would draw the old state.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { after } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EquipData } from './EquipData';
import {
  EquipDuanzEvent,
  type EquipEntry,
  EquipJewelAllEvent,
  EquipJewelEvent,
  EquipOffAllEvent,
  type EquipOffEvent,
  EquipOnAllEvent,
  type EquipOnEvent,
  EquipRefiningAllEvent,
  EquipStarEvent,
  EquipSuoEvent,
  EquipUpEvent,
  EquipupAllEvent,
} from './EquipEvents';
import { pieceOf } from './pushCommands';

const STAR_GAINED = 100239;

const store = () => EquipData.instance;
/**
 * Stays silent if `panel` has no `SoundManager` to give.
 */
const sound = (name: string) => panel('SoundManager')?.play(name);

/** Moves a piece to the hero `to`, or to the bag for 0. The place of the piece flashes on `hero`. */
function move(id: number, hero: number, to = hero): void {
  // `move(9, 5)` puts piece 9 on hero 5, while `move(9, 5, 0)` puts it in the bag and still
  // flashes on hero 5. The type is looked up for the flash only; an unknown id skips that, but
  // `changeBelong` is called all the same.
  const piece = store().getEquip(id);
  if (piece) RoleData.instance.flash(hero, piece.type);
  store().changeBelong(id, to);
}

export class EquipOnCommand extends ServerCommand<EquipOnEvent> {
  command = RmList.EQUIP_ON;

  /**
   * The reply is ignored: the ids come from the request itself.
   */
  done(_reply: unknown, { data }: EquipOnEvent): void {
    move(data.equiptPid, data.heroPid);
    RoleData.instance.update++;
    HongDianData.instance.update++;
  }
}

export class EquipOffCommand extends ServerCommand<EquipOffEvent> {
  command = RmList.EQUIP_OFF;

  done(_reply: unknown, { data }: EquipOffEvent): void {
    move(data.equiptPid, data.heroPid, 0);
    HongDianData.instance.update++;
  }
}

class EquipOnAllCommand extends ServerCommand<EquipOnAllEvent> {
  command = RmList.EQUIP_ON_ALL;

  done(_reply: unknown, { data }: EquipOnAllEvent): void {
    for (const id of data.equipts) move(id, data.heroPid);
    RoleData.instance.update++;
    HongDianData.instance.update++;
  }
}

class EquipOffAllCommand extends ServerCommand<EquipOffAllEvent> {
  command = RmList.EQUIP_OFF_ALL;

  done(_reply: unknown, { data }: EquipOffAllEvent): void {
    // Calls `changeBelong` directly, so unlike `move` nothing flashes.
    for (const id of store().getEquipByHeroId(data.heroPid)) store().changeBelong(id, 0);
    HongDianData.instance.update++;
  }
}

class EquipSuoCommand extends ServerCommand<EquipSuoEvent> {
  command = RmList.EQUIP_JIASUO;

  done(_reply: unknown, { data }: EquipSuoEvent): void {
    // The new state is the one that was asked for, as the reply is not read.
    store().getEquipSuo(data.id, data.lockState);
    store().suoChange++;
  }
}

/** Base of the requests that improve one piece. The reply contains the improved piece. */
abstract class ImproveCommand<E extends MvcEvent> extends ServerCommand<E, EquipEntry | undefined> {
  done(reply: EquipEntry | undefined, event: E): void {
    // Without a piece in the reply nothing changes, and no sound plays.
    if (!reply) return;
    store().upEquip(pieceOf(reply));
    // Runs after the store has the improved piece, so listeners woken by a subclass already find
    // it.
    this.improved(event);
    HongDianData.instance.update++;
    sound('strength_mp3');
  }

  /**
   * Hook for extra work after an improvement. It gets the request, not the reply, and does nothing
   * by default.
   */
  protected improved(_event: E): void {}
}

class EquipUpCommand extends ImproveCommand<EquipUpEvent> {
  command = RmList.EQUIP_UP;

  protected override improved({ left }: EquipUpEvent): void {
    // Set before `effChange` goes up, so that its listeners can read the new rest.
    store().leftExp = left;
    store().effChange++;
  }
}

class EquipDuanzCommand extends ImproveCommand<EquipDuanzEvent> {
  command = RmList.EQUIP_REFININT;
}

class EquipJewelCommand extends ImproveCommand<EquipJewelEvent> {
  command = RmList.EQUIP_JEWEL;
}

class EquipStarCommand extends ServerCommand<EquipStarEvent, [id: number, stars: number] | undefined> {
  command = RmList.EQUIP_STAR;

  done(reply: [id: number, stars: number] | undefined): void {
    // The reply is a pair that is spread into `starEquip`: [9, 3] becomes `starEquip(9, 3)`.
    // Anything but an array is dropped without a message.
    if (!Array.isArray(reply)) return;
    ErrorCode.addCode(STAR_GAINED);
    store().starEquip(...reply);
    sound('strength_mp3');
  }

  /**
   * No piece has changed, but listeners to `upChange` still learn that the request is over.
   */
  override refused(): void {
    store().upChange++;
  }
}

class EquipUpAllCommand extends ServerCommand<EquipupAllEvent> {
  command = RmList.EQUIP_UP_ALL;

  /** The improved pieces arrive with a push. */
  done(): void {
    // The counter waits because the pieces come separately from this reply; the sound does not
    // wait.
    after(30, () => store().upChange++);
    sound('strength_mp3');
  }
}

class EquipRefiningAllCommand extends ServerCommand<EquipRefiningAllEvent> {
  command = RmList.EQUIP_REFININT_ALL;

  /**
   * Writes nothing to the store; a sound is all that follows the reply.
   */
  done(): void {
    sound('strength_mp3');
  }
}

class EquipJewelAllCommand extends ServerCommand<EquipJewelAllEvent> {
  command = RmList.EQUIP_JEWEL_ALL;

  done(): void {
    sound('stone_mp3');
  }
}

/**
 * Sends the requests for equipment. `feature.ts` has those for putting on and taking off one piece, because all
 * screens use them.
 */
export class EquipController extends FrontController {
  /**
   * Ties each event class to the command that handles it. A new request needs both classes and a
   * line here.
   */
  constructor() {
    super(Constants.UI_ID_EQUIP);
    this.addCommand(EquipOnAllEvent, EquipOnAllCommand);
    this.addCommand(EquipOffAllEvent, EquipOffAllCommand);
    this.addCommand(EquipSuoEvent, EquipSuoCommand);
    this.addCommand(EquipUpEvent, EquipUpCommand);
    this.addCommand(EquipupAllEvent, EquipUpAllCommand);
    this.addCommand(EquipDuanzEvent, EquipDuanzCommand);
    this.addCommand(EquipRefiningAllEvent, EquipRefiningAllCommand);
    this.addCommand(EquipJewelEvent, EquipJewelCommand);
    this.addCommand(EquipJewelAllEvent, EquipJewelAllCommand);
    this.addCommand(EquipStarEvent, EquipStarCommand);
  }
}
