import { Data, watched } from '../../core/mvc/Data';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { PlaceKind, YewaiDestinyDefinition, type YewaiDestinyVo } from './YewaiDestinyDefinition';

/** The board is a ring of so many places. */
const PLACES = 100;
const CHESTS = 10;
const MOST_CHESTS = 4;

/** The place, 1 to 100, that lies so many steps from the beginning. */
export const placeAt = (steps: number) => ((((steps - 1) % PLACES) + PLACES) % PLACES) + 1;

/** What happens where the player stands; nothing that has already happened. */
export type Landing = 'battle' | 'shop' | 'box' | 'take' | undefined;

/** The board of destiny, on which a die moves the player. */
export class DestinyData extends Data {
  static get instance(): DestinyData {
    return only(DestinyData);
  }

  /** Where the server has him, and the steps that his figure has yet to walk there. */
  nowIdx = 1;
  addStep = 0;
  /** The die has decided, and the player is to see it roll. */
  isRandom = false;
  /** Whether what the place holds is dealt with. */
  posStatus = 1;
  /** Its battle was begun: one that the server refused is not begun again by itself. */
  private hasFought = false;
  /** Throws made today, which earn chests. */
  destinyTimes = 0;
  takedBox: number[] = [];
  /** Shops that he has come by. */
  shopType: number[] = [];

  @watched destinyUpdate = 0;
  /** The server has told where he stands. */
  @watched told = 0;
  /** The figure is to walk. */
  @watched stepChange = 0;

  /** Where the figure stands by now. */
  get standsOn(): number {
    return placeAt(this.nowIdx - this.addStep);
  }

  get place(): Readonly<YewaiDestinyVo> {
    return YewaiDestinyDefinition.instance.row(this.nowIdx);
  }

  /** Whether there is something to see where the figure stands: what he has taken is gone. */
  get isLeft(): boolean {
    return this.addStep === 0 && this.posStatus === 0 && this.place.type !== PlaceKind.thing;
  }

  go(steps: number, isRandom: boolean): void {
    this.nowIdx = placeAt(this.nowIdx + steps);
    this.addStep = steps;
    this.isRandom = isRandom;
    this.posStatus = 0;
    this.hasFought = false;
    this.destinyTimes++;
    HongDianData.instance.update++;
    this.stepChange++;
  }

  /** He has arrived, or is back: what is to happen now. */
  land(): Landing {
    const { type } = this.place;
    if (this.posStatus === 1) return undefined;
    if (type === PlaceKind.battle) return this.hasFought ? undefined : 'battle';
    if (type === PlaceKind.shop || type === PlaceKind.nothing) this.posStatus = 1;
    if (type === PlaceKind.nothing) return undefined;
    if (type === PlaceKind.box) return 'box';
    return type === PlaceKind.shop ? 'shop' : 'take';
  }

  /** He wants a battle that the server has refused. */
  retry(): void {
    this.hasFought = false;
  }

  /** The battle begins, with which the place is dealt with. */
  fight(): void {
    this.hasFought = true;
    this.posStatus = 1;
  }

  /** The chests along the bar. */
  get chests(): readonly TaskBoxVo[] {
    return TaskBoxDefinition.instance.getVosByType(CHESTS).slice(0, MOST_CHESTS);
  }

  isReady({ value, level }: TaskBoxVo): boolean {
    return value <= this.destinyTimes && !this.takedBox.includes(level);
  }

  /** Whether a chest waits. */
  hasDesnityBox(): boolean {
    return this.chests.some((chest) => this.isReady(chest));
  }
}
