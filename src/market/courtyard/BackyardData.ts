import { BossData } from '../../campaign/BossData';
import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { dotsChangeAt } from '../../mainscreen/dots';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { isHeld } from '../../ui/holdings';
import { BackyardDefinition } from './BackyardDefinition';
import { Backyard6503Event } from './BackyardEvents';
import {
  type Building,
  type bydRoleVo,
  type Drop,
  groupOf,
  type Slot,
  SlotState,
  Stage,
  type YardTask,
} from './bydRoleVo';

/** The buildings that take guests. */
export const GROUPS = [1, 2, 3, 4, 5] as const;
/** How many services each building has. */
const SERVICES = 4;
export const TOP_LEVEL = 7;
/** The counter of the guests that the player may still welcome. These chances come back one by one. */
export const GUESTS = 103;
/** Tuning value: seconds until one chance comes back. */
const COMES_BACK = 418;
/** Tuning value: on which part of their way guests speak. */
const SPEAK_AT = 443;
const TASKS_A_DAY = 455;
/** The service of a guest for whom the server names none. */
const ANY_SERVICE = 11;

/** The courtyard: its buildings, the guests on their way through it, and the things that they have lost there. */
export class BackyardData extends Data {
  static get instance(): BackyardData {
    return only(BackyardData);
  }

  grpInfos: Partial<Record<number, Building>> = {};
  /** All guests, in the order in which they came. */
  readonly roleListData = new Map<number, bydRoleVo>();
  /**
   * The next stage of each guest, until the server has confirmed it. Until then the server still lists a guest who is
   * walking out.
   */
  readonly reported = new Map<number, Stage>();
  /** Guests who have been served and are about to walk out. */
  listRecHero: bydRoleVo[] = [];
  readonly rewPosInfos = new Map<number, Drop>();
  taskInfos: YardTask[] = [];
  /** How many tasks were claimed today. */
  taskNum = 0;
  /** When the player may welcome one more guest, in ms; 0 when no chance is missing. */
  countTime = 0;

  /** The building that the player looks at. */
  grpCurrentId = 1;
  /** Whether the player came to that building from the list of all. */
  bol1 = false;
  /** Whether the map has yet to move to the gate. */
  resetViewBol = true;

  /** Rises when the whole courtyard has been loaded. */
  @watched updateMain = 0;
  /** Rises when a guest has come. */
  @watched update2 = 0;
  /** Rises when the server has said whether a guest may go on. */
  @watched update3 = 0;
  /** Rises when a building has been loaded. */
  @watched update4 = 0;
  /** Rises when guests have been served and leave. */
  @watched update5 = 0;
  /** Rises when the task has changed. */
  @watched update12 = 0;
  /** Rises when the things to pick up have changed. */
  @watched update15 = 0;

  // Buildings and their places

  levelOf(group: number): number {
    return this.grpInfos[group]?.level ?? 0;
  }

  /** The level of the building that the player looks at. */
  get grpCurrentLv(): number {
    return this.levelOf(this.grpCurrentId);
  }

  /** The ids of a building's services. */
  typesOf(group: number): number[] {
    return Array.from({ length: SERVICES }, (_, i) => 10 * group + i + 1);
  }

  /** The places of a service. There are none while it is closed. */
  slotsOf(type: number): readonly Slot[] {
    return this.grpInfos[groupOf(type)]?.typeInfoMap?.[type] ?? [];
  }

  private slotsIn(group: number): Slot[] {
    return Object.values(this.grpInfos[group]?.typeInfoMap ?? {}).flat();
  }

  setYard(buildings: Partial<Record<number, Building>>, guests: readonly bydRoleVo[]): void {
    this.grpInfos = buildings;
    this.roleListData.clear();
    for (const guest of guests)
      if (this.reported.get(guest.heroPid) !== Stage.left) this.roleListData.set(guest.heroPid, guest);
    for (const group of GROUPS) this.seeOffServed(group);
    this.awaitEnds();
  }

  setBuilding(building: Building): void {
    this.grpInfos[building.group] = building;
    this.seeOffServed(building.group);
    this.awaitEnds();
  }

  /** Sends out the guests who were served in a building and have no place there any more. */
  private seeOffServed(group: number): void {
    const inside = new Set(this.slotsIn(group).map(({ heroPid }) => heroPid));
    const gone = [...this.roleListData.values()].filter(
      (guest) => guest.group === group && guest.point >= Stage.served && !inside.has(guest.heroPid),
    );
    if (gone.length > 0) this.seeOff(gone);
  }

  /** Updates the red dots whenever a guest is done. */
  private awaitEnds(): void {
    const slots = GROUPS.flatMap((group) => this.slotsIn(group));
    dotsChangeAt(
      this,
      slots.map(({ endTime }) => endTime * 1000),
    );
  }

  serveTimeOver(endTime: number): boolean {
    return endTime > 0 && endTime * 1000 <= serverNow();
  }

  /** Whether the guest in a place is done, and waits for the player. */
  isDone({ heroPid, endTime }: Slot): boolean {
    return heroPid > 0 && this.serveTimeOver(endTime);
  }

  doneAt(type: number): Slot[] {
    return this.slotsOf(type).filter((slot) => this.isDone(slot));
  }

  /** Whether guests of a building wait for the player. */
  getRewState(group: number): boolean {
    return this.slotsIn(group).some((slot) => this.isDone(slot));
  }

  getSlist1Len2(): boolean {
    return GROUPS.some((group) => this.getRewState(group));
  }

  /** How many guests are being served in a building. */
  servedIn(group: number): number {
    return this.slotsIn(group).filter(({ heroPid }) => heroPid > 0).length;
  }

  /** Tells the server how far a guest has come. Until it has answered, the guest's place there counts as taken. */
  report(heroPid: number, point: Stage): void {
    this.reported.set(heroPid, point);
    dispatch(new Backyard6503Event({ heroPid, point }));
  }

  /** How many places of a service have reached a state. */
  getTypeNum1(type: number, least: SlotState): number {
    return this.slotsOf(type).filter(({ typeStatus }) => typeStatus >= least).length;
  }

  /** How many places of a service are free, with no guest on the way there. */
  getTypeStatus(type: number): number {
    const open = this.slotsOf(type).filter(({ typeStatus }) => typeStatus === SlotState.open);
    const taken = new Set(open.map(({ heroPid }) => heroPid).filter(Boolean));
    for (const [pid, guest] of this.roleListData) {
      const goesIn = guest.point === Stage.served || this.reported.get(pid) === Stage.served;
      if (guest.type === type && goesIn) taken.add(pid);
    }
    return Math.max(0, open.length - taken.size);
  }

  /** The names of the services that a building offers at its level. */
  getOpenTypeByGroup(group: number): string {
    const rows = BackyardDefinition.instance.by('group', group);
    const open = rows.filter(({ level }) => level <= this.levelOf(group));
    return [...new Set(open.map(({ type_name }) => type_name))].join('、');
  }

  /** What the next level of a building costs. A closed building opens for the price of the first one. */
  priceOf(group: number): Thing | undefined {
    const level = Math.max(1, this.levelOf(group));
    return thingsOf(BackyardDefinition.instance.getBuffInfo2(group, level)?.level_cost)[0];
  }

  /** Whether the player can open or raise a building. */
  showRP1(group: number): boolean {
    return this.levelOf(group) < TOP_LEVEL && isHeld(this.priceOf(group));
  }

  /** Whether a place in a building can be opened. */
  showRP2(group: number): boolean {
    return this.slotsIn(group).some(({ typeStatus }) => typeStatus === SlotState.ready);
  }

  /** Whether anything in the courtyard waits for the player. */
  getNote(): boolean {
    const hasGuests = BossData.instance.getWanjNum(GUESTS) > 0;
    return (
      hasGuests || this.getSlist1Len2() || GROUPS.some((group) => this.showRP1(group) || this.showRP2(group))
    );
  }

  // Guests

  /** How many guests the player may still welcome, and up to how many such chances come back by themselves. */
  get chances(): { left: number; most: number } {
    const left = BossData.instance.getWanjNum(GUESTS);
    return { left, most: BossData.instance.timesList[GUESTS]?.[2] ?? left };
  }

  /** How many heroes are here, including those who are walking out. */
  get getCurrentRoleNum(): number {
    const leavers = [...this.reported.values()].filter((point) => point === Stage.left);
    return this.roleListData.size + leavers.length;
  }

  getRoleVo(pid: number): bydRoleVo | undefined {
    return this.roleListData.get(pid);
  }

  /** Adds a guest who has come through the gate. Some servers name the service already. */
  initRoleVo(heroPid: number, type = 0): void {
    this.roleListData.delete(heroPid);
    this.roleListData.set(heroPid, { heroPid, type, group: groupOf(type), point: Stage.arrived });
    const { left, most } = this.chances;
    // A chance that was bought does not come back.
    if (left <= most && this.countTime <= serverNow())
      this.countTime = serverNow() + 1000 * tuning(COMES_BACK);
    this.update2++;
  }

  /** Sets the service that the desk has named for a guest. */
  assign(guest: bydRoleVo, type: number): void {
    guest.type = type || guest.type || ANY_SERVICE;
    guest.group = groupOf(guest.type);
  }

  /** Frees the places of guests who are done with a service, and sends them out. */
  dismiss(type: number, served: readonly number[]): void {
    for (const slot of this.slotsOf(type))
      if (served.includes(slot.heroPid)) Object.assign(slot, { heroPid: 0, endTime: 0 });
    this.seeOff(served.map((heroPid) => ({ heroPid, type, group: groupOf(type), point: Stage.served })));
  }

  private seeOff(guests: readonly bydRoleVo[]): void {
    for (const { heroPid } of guests) {
      this.roleListData.delete(heroPid);
      this.reported.set(heroPid, Stage.left);
    }
    this.listRecHero.push(...guests);
    this.update5++;
  }

  /** The part of the way, from 0 to 1, after which a guest says something. */
  getShowDialTimeRange(point: Stage): number {
    const ranges = tuningText(SPEAK_AT).split(';');
    const [from = 0, to = 0] = (ranges[point < Stage.served ? 0 : 1] ?? '').split(',').map(Number);
    return (from + Math.random() * (to - from)) / 100;
  }

  // Things to pick up, and the task

  setRandomRew(drops: Partial<Record<number, Drop>>, merge: boolean): void {
    if (!merge) this.rewPosInfos.clear();
    for (const drop of Object.values(drops)) if (drop) this.rewPosInfos.set(drop.index, drop);
    this.update15++;
  }

  delRandomRew(index: number): void {
    this.rewPosInfos.delete(index);
    this.update15++;
  }

  setTasks({ taskInfos = [], taskNum = 0 }: { taskInfos?: YardTask[]; taskNum?: number }): void {
    Object.assign(this, { taskInfos, taskNum });
    this.update12++;
  }

  /** Whether there is a task to do today, or one to claim. */
  get hasTask(): boolean {
    return this.isTaskDone || (this.taskInfos.length > 0 && this.taskNum < tuning(TASKS_A_DAY));
  }

  get isTaskDone(): boolean {
    return this.taskInfos[0]?.status === 1;
  }
}
