import { later, whileSeen } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import type { Container, Point } from '../../../engine';
import { EffectUtil } from '../../../ui/anim/EffectUtil';
import type { Figure } from '../../../ui/anim/Figure';
import { BackyardData } from '../BackyardData';
import { Backyard6500Event } from '../BackyardEvents';
import { type bydRoleVo, Stage } from '../bydRoleVo';
import { BackyardRoleRender } from './BackyardRoleRender';
import { DESK, DOORS, EXIT, getRoleWalkBezier, getWalkTime, QUEUE, strollTime, WAITING } from './bydMapUtil';

/** How many guests show in the queue, including the one at the desk. */
const SHOWN_IN_QUEUE = 5;
/** How many waiting guests show beside a building. */
export const SHOWN_WAITING = 2;

const RECEPTION = 2600;
const DESK_FREE = 600;
const RUN = 200;
const BETWEEN_LEAVERS = 1200;
/** How often the whole courtyard is loaded again while a guest is refused, in ms. */
const ASK_AGAIN = 1500;

enum Doing {
  queues,
  walks,
  waits,
  goesIn,
}

interface Guest {
  readonly figure: BackyardRoleRender;
  doing: Doing;
  /** The guest's place in the queue, and whether they are still walking to it. */
  place: number;
  isMoving: boolean;
  /** Whether the desk is done with the guest. */
  isReady: boolean;
  /** Whether the server has refused the guest's next step. They try again once the whole courtyard has been loaded. */
  isRefused: boolean;
}

/** Hears what the guests do. */
interface Watcher {
  /** Runs when the number of waiting guests has changed. */
  changed(): void;
  /** Runs when a guest goes into a building. */
  goesIn(pid: number): void;
}

/**
 * Walks the guests through the courtyard: up the queue, to the desk, to their building, and out again. The server
 * knows how far each guest is, and a guest goes on only when the server agrees.
 */
export class GuestFlow {
  private readonly yard = BackyardData.instance;
  private readonly guests = new Map<number, Guest>();
  /** Guests on their way out. */
  private readonly leaving = new Set<number>();
  /**
   * Served guests in the order in which they come out. The first one is out already, the others wait for their turn.
   */
  private readonly atDoors: bydRoleVo[] = [];

  /** `land` holds the figures, `air` their speech bubbles, and `clerk` is the figure at the desk. */
  constructor(
    private readonly land: Container,
    private readonly air: Container,
    private readonly clerk: Figure,
    private readonly watcher: Watcher,
  ) {
    whileSeen(land, ASK_AGAIN, () => {
      if ([...this.guests.values()].some(({ isRefused }) => isRefused)) dispatch(new Backyard6500Event());
    });
  }

  /** How many guests wait behind the one at the desk. 0 as long as all of them show in the queue. */
  get outside(): number {
    const { roleListData } = this.yard;
    const { length } = [...roleListData.values()].filter(
      ({ heroPid, point }) => point === Stage.arrived && !this.guests.has(heroPid),
    );
    return length > 0 ? length + SHOWN_IN_QUEUE - 1 : 0;
  }

  /** How many guests wait beside a building. */
  waitingAt(group: number): number {
    return this.waiting(group).length;
  }

  /** Puts all guests where the server has them. Those who are walking already go on. */
  settle(): void {
    const isFirst = this.guests.size === 0;
    for (const [pid, { figure, doing }] of this.guests) {
      const point = this.yard.getRoleVo(pid)?.point;
      if (point && (point < Stage.served || doing === Doing.goesIn)) continue;
      this.guests.delete(pid);
      figure.vanish();
    }
    for (const guest of this.yard.roleListData.values())
      if (guest.point === Stage.received && !this.guests.has(guest.heroPid)) this.place(guest);
    for (const guest of this.guests.values()) {
      if (guest.isRefused && guest.doing === Doing.queues) this.receive(guest);
      guest.isRefused = false;
    }
    this.admit(isFirst);
    this.letIn();
  }

  /** Lets guests from the gate into the queue, as long as it has room. */
  admit(isFirst = false): void {
    let queued = this.queue.length;
    for (const { heroPid, point } of this.yard.roleListData.values()) {
      if (point !== Stage.arrived || this.guests.has(heroPid) || queued >= SHOWN_IN_QUEUE) continue;
      this.add(heroPid, QUEUE[isFirst ? DESK - 1 - queued : 0]!, {
        doing: Doing.queues,
        place: isFirst ? DESK - 1 - queued : 0,
      });
      queued++;
    }
    this.moveUp();
    this.watcher.changed();
  }

  /** Runs when the server has answered: guests who waited for it go on. */
  answered(): void {
    for (const [pid, guest] of this.guests) {
      if (this.yard.reported.has(pid)) continue;
      const point = this.yard.getRoleVo(pid)?.point;
      if (guest.doing === Doing.queues && guest.place === DESK && !guest.isMoving) this.sendOff(pid, guest);
      if (guest.doing !== Doing.goesIn) continue;
      if (point === Stage.served) this.enter(pid, guest);
      else Object.assign(guest, { doing: Doing.waits, isRefused: true });
    }
    this.lineUp();
  }

  /** Sends waiting guests to the places that are free now. */
  letIn(): void {
    for (const [pid, guest] of this.guests) {
      const { type, group } = this.yard.getRoleVo(pid) ?? { type: 0, group: 0 };
      if (guest.doing !== Doing.waits || guest.isRefused) continue;
      if (this.yard.getTypeStatus(type) === 0) continue;
      guest.doing = Doing.goesIn;
      guest.figure.visible = true;
      guest.figure.walk(DOORS[group]!, RUN);
      this.yard.report(pid, Stage.served);
    }
    this.lineUp();
  }

  /** Makes guests who have been served come out one after the other. */
  seeOff(): void {
    const leavers = this.yard.listRecHero.splice(0);
    for (const { heroPid } of leavers) this.leaving.add(heroPid);
    const isFree = this.atDoors.length === 0;
    this.atDoors.push(...leavers);
    if (isFree) this.letOut();
    this.letIn();
  }

  /**
   * Lets the next guest out. Each waits for the one before, even if all of them had to wait until the player was
   * back.
   */
  private letOut(): void {
    const [next] = this.atDoors;
    if (!next) return;
    later(this.land, 0, () => {
      this.walkOut(next);
      later(this.land, BETWEEN_LEAVERS, () => {
        this.atDoors.shift();
        this.letOut();
      });
    });
  }

  /** Runs when the map closes. Tells the server that the leaving guests are gone, and clears the map. */
  stop(): void {
    for (const pid of this.leaving) this.yard.report(pid, Stage.left);
    this.leaving.clear();
    this.atDoors.length = 0;
    this.guests.clear();
    for (const child of [...this.land.children])
      if (child instanceof BackyardRoleRender) this.land.removeChild(child);
  }

  private get queue(): Guest[] {
    return [...this.guests.values()].filter(({ doing }) => doing === Doing.queues);
  }

  private waiting(group: number): Guest[] {
    return [...this.guests]
      .filter(([pid, { doing }]) => doing === Doing.waits && this.yard.getRoleVo(pid)?.group === group)
      .map(([, guest]) => guest);
  }

  private add(pid: number, { x, y }: Point, state: Pick<Guest, 'doing'> & Partial<Guest>): Guest {
    const figure = this.land.addChild(Object.assign(new BackyardRoleRender(pid, this.air), { x, y }));
    const guest = { figure, place: 0, isMoving: false, isReady: false, isRefused: false, ...state };
    this.guests.set(pid, guest);
    return guest;
  }

  /** Adds a guest who was received earlier and waits beside the building. */
  private place({ heroPid, group }: bydRoleVo): void {
    const places = WAITING[group] ?? [];
    const place = places[Math.min(this.waitingAt(group), places.length - 1)];
    if (place) this.add(heroPid, place, { doing: Doing.waits }).figure.showTypeImg(group);
  }

  // The queue

  /** Moves up every guest whose next place is free. */
  private moveUp(): void {
    const { queue } = this;
    for (const guest of queue) {
      const next = guest.place + 1;
      if (guest.isMoving || next > DESK || queue.some(({ place }) => place === next)) continue;
      const to = QUEUE[next]!;
      Object.assign(guest, { place: next, isMoving: true });
      guest.figure.walk(to, getWalkTime(guest.figure, to), () => {
        guest.isMoving = false;
        if (next === DESK) this.receive(guest);
        this.moveUp();
      });
    }
  }

  private receive(guest: Guest): void {
    const { figure } = guest;
    this.clerk.play('gongji');
    figure.showLoadingEff();
    this.yard.report(figure.pid, Stage.received);
    later(this.land, RECEPTION, () => {
      guest.isReady = true;
      this.sendOff(figure.pid, guest);
    });
  }

  /** Sends a guest to their building, once the desk is done and the server has named the building. */
  private sendOff(pid: number, guest: Guest): void {
    const vo = this.yard.getRoleVo(pid);
    if (!guest.isReady || !vo || this.yard.reported.has(pid)) return;
    if (vo.point === Stage.arrived) {
      Object.assign(guest, { isReady: false, isRefused: true });
      return;
    }
    const { figure } = guest;
    const way = getRoleWalkBezier(10 * vo.group + 1);
    guest.doing = Doing.walks;
    figure.showTypeImg(vo.group);
    this.talkOnTheWay(figure, vo.point, strollTime(way));
    figure.walk(way, strollTime(way), () => {
      // Puts the guest behind those who are waiting already.
      this.guests.delete(pid);
      this.guests.set(pid, guest);
      guest.doing = Doing.waits;
      this.letIn();
    });
    later(this.land, DESK_FREE, () => this.admit());
  }

  private talkOnTheWay(figure: BackyardRoleRender, point: Stage, ms: number): void {
    later(figure, ms * this.yard.getShowDialTimeRange(point), () => figure.showDialogue(point));
  }

  // At the buildings

  /** Lines up the guests who wait beside each building. Only the first ones show. */
  private lineUp(): void {
    for (const [group, places] of Object.entries(WAITING)) {
      this.waiting(Number(group)).forEach(({ figure }, i) => {
        const place = places[Math.min(i, places.length - 1)]!;
        figure.visible = i < SHOWN_WAITING;
        const face = () => {
          figure.mirrored = DOORS[Number(group)]!.x < figure.x;
        };
        if (figure.x === place.x && figure.y === place.y) face();
        else figure.walk(place, RUN, face);
      });
    }
    this.watcher.changed();
  }

  private enter(pid: number, { figure }: Guest): void {
    this.guests.delete(pid);
    const { group } = this.yard.getRoleVo(pid)!;
    const { x, y } = DOORS[group]!;
    this.watcher.goesIn(pid);
    EffectUtil.showEft('out', x, y, undefined, undefined, 1, 1, this.land);
    figure.vanish();
  }

  private walkOut(guest: bydRoleVo): void {
    const { heroPid, group } = guest;
    const figure = this.land.addChild(Object.assign(new BackyardRoleRender(heroPid, this.air), DOORS[group]));
    const way = getRoleWalkBezier(10 * group);
    this.talkOnTheWay(figure, Stage.served, strollTime(way));
    figure.walk(way, strollTime(way), () => {
      EffectUtil.showEft('out', EXIT.x, EXIT.y, undefined, undefined, 1, 1, this.land);
      figure.vanish();
      this.leaving.delete(heroPid);
      this.yard.report(heroPid, Stage.left);
    });
  }
}
