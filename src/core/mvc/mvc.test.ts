/*
 * Pins down how changes of watched properties reach their watchers, what a new login does to data,
 * and how an event reaches its command. The data tests write to a `Purse` and compare what its
 * watchers heard. The last test dispatches events to a controller whose commands write into the
 * shared `ran`, so that the order of its lines shows which command ran inside which.
 */
import { expect, test, vi } from 'vitest';
import { only } from '../util/only';
import { BindUtil } from './BindUtil';
import { beginAnew, Data, watched } from './Data';
import { FrontController } from './FrontController';
import type { ICommand } from './ICommand';
import { mvcEvent } from './MvcEvent';
import { MvcEventDispatcher } from './MvcEventDispatcher';

class Purse extends Data {
  @watched gold: number | string = 0;
  @watched update = 0;
  @watched list: number[] = [];
  owner?: string;
  phone = '';
  /**
   * Tied to the purse that made it. If a reset took this function over from another purse, it
   * would read the gold of that one.
   */
  readonly count = () => this.gold;

  protected override outlives(field: string): boolean {
    return field === 'phone';
  }
}

test('watchers are told only of different values, in the order in which they were added', () => {
  const purse = new Purse();
  const heard: unknown[] = [];
  BindUtil.bindSetter((gold) => heard.push(gold), purse, 'gold', undefined, true);
  BindUtil.bindSetter(() => heard.push('second'), purse, 'gold');
  purse.update++;
  purse.gold = 0;
  purse.gold = 5;
  purse.gold = '5'; // the server writes numbers both ways
  purse.gold = 6;
  // The 0 comes from binding with `true`, which reports the present value at once. Setting 0 again
  // and '5' after 5 add nothing.
  expect(heard).toEqual([0, 5, 'second', 6, 'second']);
  expect(purse.gold).toBe(6);
});

test('a new list is reported to watchers, a change within the list is not', () => {
  const purse = new Purse();
  const draw = vi.fn();
  BindUtil.bindSetter(draw, purse, 'list');
  purse.list.push(1);
  expect(draw).not.toHaveBeenCalled();
  // The old list also holds just 1 by now, so it is the new array that counts, not different
  // contents.
  purse.list = [1];
  expect(draw).toHaveBeenCalledWith([1]);
});

test('a paused watcher misses changes, and one that clears itself in its own callback is not called again', () => {
  const purse = new Purse();
  const heard: number[] = [];
  const watcher = BindUtil.bindSetter((value) => heard.push(value), purse, 'update', undefined, true);
  watcher.pause();
  purse.update = 1;
  watcher.watch();
  purse.update = 2;
  expect(heard).toEqual([0, 2]);

  // Bound without the call at once, because `once` has no value until `bindSetter` returns.
  const once = BindUtil.bindSetter(() => once.clear(), purse, 'update');
  const spy = vi.spyOn(once, 'clear');
  purse.update = 3;
  purse.update = 4;
  expect(spy).toHaveBeenCalledTimes(1);
});

test('a new login resets all data, and watchers are told once of each value that differs', () => {
  const purse = only(Purse);
  const counts = () => purse.count();
  const { list } = purse;
  Object.assign(purse, { gold: 900, update: 7, owner: 'rich', phone: 'x1' });
  // Changes the very array that the purse started with. The reset must still give an empty list,
  // not this one.
  list.push(1);
  const heard = vi.fn();
  for (const name of ['gold', 'update', 'list'] as const) BindUtil.bindSetter(heard, purse, name);
  beginAnew(() => {
    purse.gold = 3;
    purse.gold = 5;
    expect(heard).not.toHaveBeenCalled();
  });
  // Changes inside `beginAnew` are held back until it ends, so `gold` goes from 900 to 5 in one
  // call and the 3 is not heard.
  expect(heard.mock.calls).toEqual([[5], [0], [[]]]);
  expect([purse.owner, purse.phone, counts()]).toEqual([undefined, 'x1', 5]);
});

class StepEvent extends mvcEvent('test.StepEvent') {
  constructor(
    readonly id: number,
    readonly next?: StepEvent,
  ) {
    super();
  }
}

const ran: string[] = [];

class StepCommand implements ICommand<StepEvent> {
  execute({ id, next }: StepEvent) {
    ran.push(`begin ${id}`);
    // Dispatched between the two lines, so a command that ran later would show up after `end`.
    if (next) MvcEventDispatcher.dispatch('test', next);
    ran.push(`end ${id}`);
  }
}

class OldCommand implements ICommand<StepEvent> {
  execute() {
    ran.push('old');
  }
}

class StepController extends FrontController {
  constructor() {
    super('test');
    this.addCommand(StepEvent, OldCommand);
    // Takes the place of `OldCommand` for the same event, so `old` must not appear in `ran`.
    this.addCommand(StepEvent, StepCommand);
  }
}

test('once its controller listens, each event runs one new command to the end', () => {
  MvcEventDispatcher.dispatch('test', new StepEvent(0));
  for (let i = 0; i < 2; i++) StepController.listen();
  MvcEventDispatcher.dispatch('test', new StepEvent(1, new StepEvent(2)));
  MvcEventDispatcher.dispatch('elsewhere', new StepEvent(3));
  // Event 0 came before anyone listened and is not made up for. Listening twice doesn't run a
  // command twice, and event 3 went to another name.
  expect(ran).toEqual(['begin 1', 'begin 2', 'end 2', 'end 1']);
  expect(() => mvcEvent(StepEvent.EVENT_ID)).toThrow('test.StepEvent');
});
