/*
 * Plays the courtyard against a server run by the test and checks that guests, slots and tasks in
 * BackyardData agree with its answers. `walk` sets up the guest flow on a bare stage and does what
 * the map panel does in the game: it watches the update counters and calls the flow. The tests
 * share one server and one BackyardData instance, so those that need a player log in and load the
 * courtyard first. `game.settle` gives the server time to answer, while `clock.run` moves the
 * engine's clock by milliseconds.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { rest, wake } from '../../core/mvc/life';
import { ServerClock } from '../../core/time/serverNow';
import { clock, Group, Stage as Screen } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Figure } from '../../ui/anim/Figure';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BackyardData, GROUPS } from './BackyardData';
import { BackyardTaskDefinition } from './BackyardDefinition';
import {
  Backyard6500Event,
  Backyard6502Event,
  Backyard6505Event,
  Backyard6512Event,
  Backyard6513Event,
  Backyard6514Event,
} from './BackyardEvents';
import { Stage } from './bydRoleVo';
import { BackyardPanel } from './map/BackyardPanel';
import { BackyardRoleRender } from './map/BackyardRoleRender';
import { GuestFlow } from './map/GuestFlow';

const FULL = 100348;

useTables();
let game: TestGame;
const yard = BackyardData.instance;

beforeAll(async () => {
  game = await TestGame.start();
});
afterAll(() => game.stop());
beforeEach(() => {
  vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
});

/**
 * The stages start at 1, so `!point` is true only when no stage was asked for.
 */
const guests = (point?: Stage) =>
  [...yard.roleListData.values()].filter((guest) => !point || guest.point === point);
/**
 * The default sort compares ids as text, which will do here because the lists compared with this
 * one are sorted the same way.
 */
const pidsOf = (point: Stage) =>
  guests(point)
    .map(({ heroPid }) => heroPid)
    .sort();
const services = () => GROUPS.flatMap((group) => yard.typesOf(group));

/** The guests of the map, without the map itself. */
function walk() {
  const land = new Screen().addChild(new Group());
  const seen: number[] = [];
  const flow = new GuestFlow(land, new Group(), new Figure(), {
    changed() {},
    goesIn: (pid) => seen.push(pid),
  });
  /** Lets some seconds pass, in which the server answers. */
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      // These are copies of the counters from before the second. Comparing them afterwards calls
      // each flow method at most once a second, however often its counter rose.
      const { update3, update4, update5, updateMain } = yard;
      await game.settle(1);
      if (yard.updateMain !== updateMain) flow.settle();
      if (yard.update3 !== update3) flow.answered();
      if (yard.update4 !== update4) flow.letIn();
      if (yard.update5 !== update5) flow.seeOff();
    }
  };
  const figures = () =>
    land.children
      .filter((part) => part instanceof BackyardRoleRender)
      .map((part) => part as BackyardRoleRender);
  return { land, flow, seen, pass, figures };
}

test('ten guests at once are all served or wait, none of them twice, and no place takes two', async () => {
  await game.login('veteran');
  await game.tell(new Backyard6500Event());
  // Noted before anybody walks, because `goesIn` reports only guests who go in during the test.
  const inside = pidsOf(Stage.served);
  const before = guests().length;
  const { flow, seen, pass, figures } = walk();
  flow.settle();
  for (let i = 0; i < 10; i++) {
    await game.tell(new Backyard6502Event());
    clock.run(300);
    flow.admit();
  }
  // All but the guest at the desk, whom the server may have received by now.
  expect([0, 1]).toContain(guests(Stage.arrived).length - flow.outside);
  await pass(120);
  expect(flow.outside).toBe(0);
  expect(guests()).toHaveLength(before + 10);
  expect(guests(Stage.arrived)).toEqual([]);
  expect(seen.length).toBeGreaterThan(3);
  // A guest who went in twice would make the left list longer than the right one, so this also
  // catches doubles.
  expect([...inside, ...seen].sort()).toEqual(pidsOf(Stage.served));
  // Guests who are not served stand beside their building.
  expect(figures()).toHaveLength(guests(Stage.received).length);
  for (const type of services()) {
    const served = guests(Stage.served).filter((guest) => guest.type === type);
    // The slots and the guest list are kept apart, so a slot given to two guests would show up
    // here as fewer filled slots than served guests.
    expect(yard.slotsOf(type).filter(({ heroPid }) => heroPid > 0)).toHaveLength(served.length);
  }
  expect(ErrorCode.addCode).not.toHaveBeenCalled();
  flow.stop();
});

test('a guest whom the server refuses at the desk tries again, but not while the map is hidden', async () => {
  await game.login('veteran');
  await game.tell(new Backyard6500Event());
  const { land, flow, pass } = walk();
  flow.settle();
  await game.tell(new Backyard6502Event());
  flow.admit();
  game.server.fail('BACKYARD_POS', FULL);
  // With the map hidden the refused guest must still be at the gate after 40 seconds. Once it
  // shows again, the same time is enough for the desk to receive them.
  land.visible = false;
  await pass(40);
  expect(guests(Stage.arrived)).toHaveLength(1);
  land.visible = true;
  await pass(40);
  expect(guests(Stage.arrived)).toEqual([]);
  flow.stop();
});

test('when the guests of two services are seen off at once, exactly those who are done leave, each once', async () => {
  await game.login('veteran');
  letPass({ hours: 1 });
  // Puts the client's clock the same hour ahead (3,600,000 ms) as the server's.
  ServerClock.instance.mvcTime = Date.now() + 3_600_000;
  await game.tell(new Backyard6500Event());
  await game.settle(1);
  const busy = services().filter((type) => yard.doneAt(type).length > 0);
  // The test needs finished guests at two services at least. Otherwise the defaults of 0 below
  // would stand for a service.
  expect(busy.length).toBeGreaterThan(1);
  const [first = 0, second = 0] = busy;
  const done = [first, second].flatMap((type) => yard.doneAt(type).map(({ heroPid }) => heroPid));
  const before = guests().length;
  const see = (type: number) => new Backyard6505Event({ group: Math.floor(type / 10), type });
  // Both requests go out before either answer is awaited, so the second answer must not drop the
  // guests of the first.
  await Promise.all([game.tell(see(first)), game.tell(see(second))]);
  await game.settle(2);
  expect(yard.listRecHero.map(({ heroPid }) => heroPid).sort()).toEqual(done.sort());
  expect(guests()).toHaveLength(before - done.length);
  expect([first, second].map((type) => yard.doneAt(type))).toEqual([[], []]);

  // The server counts them as guests until they are out of the gate. Loading the courtyard meanwhile shows nobody
  // twice.
  await game.tell(new Backyard6500Event());
  expect(yard.listRecHero).toHaveLength(done.length);
  expect(guests()).toHaveLength(before - done.length);
  // `splice(0)` empties the list and hands its guests to the loop in one step, which is why the
  // list is expected to be empty at the end.
  for (const { heroPid } of yard.listRecHero.splice(0)) yard.report(heroPid, Stage.left);
  await game.settle(2);
  await game.tell(new Backyard6500Event());
  expect([yard.listRecHero, guests().length, yard.reported.size]).toEqual([[], before - done.length, 0]);
});

test('guests who were seen off below another window come out one by one when the player is back', () => {
  const { land, flow, figures } = walk();
  const group = GROUPS[0]!;
  const send = (...pids: number[]) => {
    // Each call replaces the list, so guest 3 overwrites 1 and 2. All three can come out later
    // only if the flow took the first two over at once. The type is ten times the group, so it
    // leads back to the same building.
    yard.listRecHero = pids.map((heroPid) => ({ heroPid, group, type: 10 * group, point: Stage.served }));
    flow.seeOff();
  };
  const out = (ms: number) => {
    clock.run(ms);
    return figures().length;
  };
  rest(land);
  send(1, 2);
  send(3);
  expect(out(9000)).toBe(0);
  wake(land);
  // The first guest comes out soon after the map wakes and the others follow at intervals: one
  // figure after 100 ms, two after 1300 and three after 2500.
  expect([out(100), out(1200), out(1200)]).toEqual([1, 2, 3]);
  flow.stop();
});

test('a place is taken while a guest is on the way to it, and free again when the server refuses', async () => {
  await game.login('veteran');
  await game.tell(new Backyard6500Event());
  await game.tell(new Backyard6502Event());
  const guest = guests(Stage.arrived)[0]!;
  const type = services().find((one) => yard.getTypeStatus(one) > 0)!;
  const free = yard.getTypeStatus(type);
  // Gives the guest a service directly, without the desk, so that the report below has a slot to
  // take.
  Object.assign(guest, { type, group: Math.floor(type / 10) });
  game.server.fail('BACKYARD_POS', FULL);
  yard.report(guest.heroPid, Stage.served);
  // Checked before the server has answered: the report alone must take the slot. After the refusal
  // the count is back at `free` and the guest still at the gate.
  expect(yard.getTypeStatus(type)).toBe(free - 1);
  await game.settle();
  expect([yard.getTypeStatus(type), guest.point]).toEqual([free, Stage.arrived]);
});

test('a guest can get their service at the gate, and keeps it if the answer at the desk is empty', async () => {
  await game.login('veteran');
  await game.tell(new Backyard6500Event());
  // Picks a hero who is not yet a guest, since the prepared answer lets this very hero in.
  const { id: heroPid } = RoleData.instance.heroList.find(({ id }) => !yard.getRoleVo(id))!;
  game.server.next('BACKYARD_SERVE', () => ({ heroPid, type: 31 }));
  await game.tell(new Backyard6502Event());
  // The empty answer names no service, so type 31 and its building 3 must survive from the gate,
  // and the report must not stay pending.
  game.server.next('BACKYARD_POS', () => null);
  yard.report(heroPid, Stage.received);
  await game.settle();
  expect(yard.getRoleVo(heroPid)).toMatchObject({ type: 31, group: 3, point: Stage.received });
  expect(yard.reported.has(heroPid)).toBe(false);
});

test('seeing guests off completes a task, and claiming its reward brings the next one', async () => {
  await game.login('veteran');
  letPass({ hours: 1 });
  await game.settle(1);
  await game.tell(new Backyard6500Event());
  await game.tell(new Backyard6512Event());
  const task = () => yard.taskInfos[0]!;
  /** The services that count for the task, with guests who are done. */
  const counting = () => {
    // A row with type 0 counts every service of its building, any other type only that one.
    const { group, type } = BackyardTaskDefinition.instance.row(task().id);
    return yard.typesOf(group).filter((one) => (!type || one === type) && yard.doneAt(one).length > 0);
  };
  const isInReach = () =>
    counting().reduce((sum, type) => sum + yard.doneAt(type).length, 0) >=
    BackyardTaskDefinition.instance.row(task().id).value;
  // Goes on until the finished guests at hand are enough for the task's value, with 50 tries at
  // most so that the loop ends in any case.
  for (let i = 0; i < 50 && !isInReach(); i++) await game.tell(new Backyard6514Event({ id: task().id }));
  for (const type of counting())
    await game.tell(new Backyard6505Event({ group: Math.floor(type / 10), type }));
  await game.settle(2);
  expect(yard.isTaskDone).toBe(true);
  // Keeps the id, because `task()` reads the list anew and gives the next task after the claim.
  const { id } = task();
  await game.tell(new Backyard6513Event({ id }));
  await game.settle(2);
  expect([yard.isTaskDone, yard.taskNum, task().id === id]).toEqual([false, 1, false]);
});

test('a bag on the ground keeps its figure when others come and go, because new ones take no taps at first', () => {
  yard.setRandomRew({}, false);
  const { signs } = new Screen().addChild(new BackyardPanel());
  // What hangs on the map without any bags. `bags` leaves these out, so it finds only what was
  // added since.
  const others = [...signs.children];
  const bags = () => signs.children.filter((part) => !others.includes(part));
  const [id = 0] = services();
  yard.setRandomRew({ 1: { index: 1, id }, 2: { index: 2, id } }, false);
  // New bags are put in at child index 0, so the later one comes first: after 1 and 2 the order is
  // 2, 1.
  const [second, first] = bags();
  yard.setRandomRew({ 3: { index: 3, id } }, true);
  yard.delRandomRew(1);
  // Bags 2 and 3 are left. Bag 2 must be the same object as before, not a new figure in the same
  // place.
  expect([bags().length, bags().includes(second!), bags().includes(first!)]).toEqual([2, true, false]);
});
