/*
 * Checks which tabs `EventHub` lists in its strip and which page it puts on screen as events
 * start, end or hold something back. Each test changes `running` or `paidWaits`, reopens the one
 * shared hub with `open`, then reads the result through `strip` and `shown`.
 */
import { beforeEach, expect, test } from 'vitest';
import { setFeatures } from '../../core/features';
import { clock, Stage } from '../../engine';
import { UIComponent } from '../managers/UIComponent';
import { EventHub } from './EventHub';
import { HubTabRender } from './HubModule';

class First extends UIComponent {}
class Second extends UIComponent {}
class Other extends UIComponent {}

const running = new Set<string>();
/**
 * The set is read at each call, so a change to it counts at the next opening without a new hub.
 */
const runs = (name: string) => () => running.has(name);
const sign = { window: '1', icon: 'sign', name: 'tab ' };

let paidWaits = false;
let hub: EventHub;
const strip = () => hub.strip.list.cellsOf(HubTabRender).map((cell) => cell.nameLb.text);
const shown = () => [First, Second, Other].filter((Page) => hub.children.some((it) => it instanceof Page));

function open(tab: number): void {
  hub.detach();
  hub.openFor({ tab, page: 0 });
  new Stage().addChild(hub);
  hub.create();
  clock.run(1000);
}

beforeEach(() => {
  running.clear();
  paidWaits = false;
  setFeatures([
    {
      hubPages: [
        { ...sign, tab: 7, nr: 7, runs: runs('first'), page: () => First },
        { ...sign, tab: 9, nr: 9, runs: runs('other'), kept: () => paidWaits, page: () => Other },
        { ...sign, window: '2', tab: 8, nr: 8, runs: () => true, page: () => Other },
      ],
    },
    { hubPages: [{ window: '1', unlisted: true, tab: 7, runs: runs('second'), page: () => Second }] },
  ]);
  // The constructor reads the pages once, so the features must be set before. The order puts tab 9
  // before tab 7, and 8 matches no page of window 1.
  hub = new EventHub('1', '', [8, 9, 7]);
});

test('the hub lists the events that run, in its own order, and shows the first running page of a tab', () => {
  running.add('first').add('second').add('other');
  open(7);
  expect(strip()).toEqual(['tab 9', 'tab 7']);
  expect(shown()).toEqual([First]);
  running.delete('first');
  running.delete('other');
  // `Second` is now the first live page of tab 7, but being unlisted it leaves the strip empty.
  open(7);
  expect(strip()).toEqual([]);
  expect(shown()).toEqual([Second]);
});

test('an event that has ended gives way to one that runs, but a link still opens it when none runs', () => {
  running.add('other');
  // Tab 7 is neither listed nor linked, so the hub falls back to the strip's first tab, 9.
  open(7);
  expect(shown()).toEqual([Other]);
  running.clear();
  open(7);
  expect(strip()).toEqual([]);
  expect(shown()).toEqual([First]);
  expect(hub.none.visible).toBe(false);
  // Tab 8 belongs to window 2, so this hub finds no page for it.
  open(8);
  expect(shown()).toEqual([]);
  expect(hub.none.visible).toBe(true);
});

test('an event that has ended stays in the strip while something waits there', () => {
  paidWaits = true;
  open(7);
  expect(strip()).toEqual(['tab 9']);
  expect(shown()).toEqual([Other]);
});
