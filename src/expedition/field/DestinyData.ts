import { Data, watched } from '../../core/mvc/Data';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { PlaceKind, YewaiDestinyDefinition, type YewaiDestinyVo } from './YewaiDestinyDefinition';

/** The number of places on the board, which form a ring. */
const PLACES = 100;
const CHESTS = 10;
const MOST_CHESTS = 4;

/** The place after this many steps, from 1 to 100. */
export const placeAt = (steps: number) => ((((steps - 1) % PLACES) + PLACES) % PLACES) + 1;

/** What happens on the player's place. Undefined if it has already happened. */
export type Landing = 'battle' | 'shop' | 'box' | 'take' | undefined;

/** The board of destiny, on which a die moves the player. */
export class DestinyData extends Data {
  static get instance(): DestinyData {
    return only(DestinyData);
  }

  /** The player's place on the server, and the steps that the figure has yet to walk to it. */
  nowIdx = 1;
  addStep = 0;
  /** Whether the die was thrown. Then the player sees it roll. A chosen die does not roll. */
  isRandom = false;
  /** 1 when the event on the place is over. */
  posStatus = 1;
  /** Whether the battle on the place has begun. A battle that the server has refused does not start again by itself. */
  private hasFought = false;
  /** How many throws the player has made today. They earn chests. */
  destinyTimes = 0;
  takedBox: number[] = [];
  /** The shops where the player has been. */
  shopType: number[] = [];

  @watched destinyUpdate = 0;
  /** Rises when the server has sent the player's place. */
  @watched told = 0;
  /** Rises when the figure has to walk. */
  @watched stepChange = 0;

  /** The place where the figure is now. */
  get standsOn(): number {
    return placeAt(this.nowIdx - this.addStep);
  }

  get place(): Readonly<YewaiDestinyVo> {
    return YewaiDestinyDefinition.instance.row(this.nowIdx);
  }

  /** Whether something is still visible on the figure's place. Things that the player has taken are gone. */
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

  /** Returns what happens on the place, when the figure has arrived or the player has come back. */
  land(): Landing {
    const { type } = this.place;
    if (this.posStatus === 1) return undefined;
    if (type === PlaceKind.battle) return this.hasFought ? undefined : 'battle';
    if (type === PlaceKind.shop || type === PlaceKind.nothing) this.posStatus = 1;
    if (type === PlaceKind.nothing) return undefined;
    if (type === PlaceKind.box) return 'box';
    return type === PlaceKind.shop ? 'shop' : 'take';
  }

  /** Lets a refused battle start again, because the player wants it. */
  retry(): void {
    this.hasFought = false;
  }

  /** The battle begins, which ends the event on the place. */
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
