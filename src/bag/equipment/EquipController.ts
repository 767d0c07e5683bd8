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
const sound = (name: string) => panel('SoundManager')?.play(name);

/** A piece changes hands; its place on the hero flashes. */
function move(id: number, hero: number): void {
  const piece = store().getEquip(id);
  if (piece) RoleData.instance.flash(piece.type);
  store().changeBelong(id, hero);
}

export class EquipOnCommand extends ServerCommand<EquipOnEvent> {
  command = RmList.EQUIP_ON;

  override payload({ eid, hid }: EquipOnEvent) {
    return { equiptPid: eid, heroPid: hid };
  }

  done(_reply: unknown, { eid, hid }: EquipOnEvent): void {
    move(eid, hid);
    RoleData.instance.update++;
  }
}

export class EquipOffCommand extends ServerCommand<EquipOffEvent> {
  command = RmList.EQUIP_OFF;

  override payload({ eid, hid }: EquipOffEvent) {
    return { equiptPid: eid, heroPid: hid };
  }

  done(_reply: unknown, { eid }: EquipOffEvent): void {
    move(eid, 0);
  }
}

class EquipOnAllCommand extends ServerCommand<EquipOnAllEvent> {
  command = RmList.EQUIP_ON_ALL;

  override payload({ equipts, hid }: EquipOnAllEvent) {
    return { equipts, heroPid: hid };
  }

  done(_reply: unknown, { equipts, hid }: EquipOnAllEvent): void {
    for (const id of equipts) move(id, hid);
    RoleData.instance.update++;
    HongDianData.instance.update++;
  }
}

class EquipOffAllCommand extends ServerCommand<EquipOffAllEvent> {
  command = RmList.EQUIP_OFF_ALL;

  override payload({ hid }: EquipOffAllEvent) {
    return { heroPid: hid };
  }

  done(_reply: unknown, { hid }: EquipOffAllEvent): void {
    for (const id of store().getEquipByHeroId(hid)) store().changeBelong(id, 0);
  }
}

class EquipSuoCommand extends ServerCommand<EquipSuoEvent> {
  command = RmList.EQUIP_JIASUO;

  override payload({ eid, lockState }: EquipSuoEvent) {
    return { id: eid, lockState };
  }

  done(_reply: unknown, { eid, lockState }: EquipSuoEvent): void {
    store().getEquipSuo(eid, lockState);
    store().suoChange++;
  }
}

/** Improves one piece, which the answer tells of. */
abstract class ImproveCommand<E extends MvcEvent> extends ServerCommand<E, EquipEntry | undefined> {
  done(reply: EquipEntry | undefined, event: E): void {
    if (!reply) return;
    store().upEquip(pieceOf(reply));
    this.improved(event);
    sound('strength_mp3');
  }

  protected improved(_event: E): void {}
}

class EquipUpCommand extends ImproveCommand<EquipUpEvent> {
  command = RmList.EQUIP_UP;

  override payload({ eid, hid }: EquipUpEvent) {
    return { equiptPid: eid, heroPid: hid, pengulEuqips: store().getuseId() };
  }

  protected override improved({ left }: EquipUpEvent): void {
    store().leftExp = left;
    store().effChange++;
  }
}

class EquipDuanzCommand extends ImproveCommand<EquipDuanzEvent> {
  command = RmList.EQUIP_REFININT;

  override payload({ eid }: EquipDuanzEvent) {
    return { equipPid: eid };
  }
}

class EquipJewelCommand extends ImproveCommand<EquipJewelEvent> {
  command = RmList.EQUIP_JEWEL;

  override payload({ eid, types, lv }: EquipJewelEvent) {
    return { equiptPid: eid, type: types, num: lv };
  }

  protected override improved(): void {
    HongDianData.instance.update++;
  }
}

class EquipStarCommand extends ServerCommand<EquipStarEvent, [id: number, stars: number] | undefined> {
  command = RmList.EQUIP_STAR;

  override payload({ eid, hid, lv }: EquipStarEvent) {
    return { equiptPid: eid, heroPid: hid, num: lv };
  }

  done(reply: [id: number, stars: number] | undefined): void {
    if (!Array.isArray(reply)) return;
    ErrorCode.addCode(STAR_GAINED);
    store().starEquip(...reply);
    sound('strength_mp3');
  }

  override refused(): void {
    store().upChange++;
  }
}

class EquipUpAllCommand extends ServerCommand<EquipupAllEvent> {
  command = RmList.EQUIP_UP_ALL;

  override payload({ pid }: EquipupAllEvent) {
    return { heroPid: pid };
  }

  /** The pieces come by themselves. */
  done(): void {
    after(30, () => store().upChange++);
    sound('strength_mp3');
  }
}

class EquipRefiningAllCommand extends ServerCommand<EquipRefiningAllEvent> {
  command = RmList.EQUIP_REFININT_ALL;

  override payload({ hid }: EquipRefiningAllEvent) {
    return { heroPid: hid };
  }

  done(): void {
    sound('strength_mp3');
  }
}

class EquipJewelAllCommand extends ServerCommand<EquipJewelAllEvent> {
  command = RmList.EQUIP_JEWEL_ALL;

  override payload({ hid }: EquipJewelAllEvent) {
    return { heroPid: hid };
  }

  done(): void {
    sound('stone_mp3');
  }
}

/** What players do with equipment, but for putting on and taking off one piece, which works everywhere. */
export class EquipController extends FrontController {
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
