import { beforeEach, expect, test } from 'vitest';
import { setFeatures } from '../../core/features';
import { clock, Stage } from '../../engine';
import { UIComponent } from '../managers/UIComponent';
import { EventHub, type EventTab } from './EventHub';
import { HubTabRender } from './HubModule';
import { Module } from './Module';

class First extends UIComponent {}
class Second extends UIComponent {}
class Other extends UIComponent {}

const running = new Set<number>();
let firstIsDue = true;

const tab = (id: number): EventTab => ({
  id,
  label: () => `tab ${id}`,
  icon: () => '',
  listed: () => running.has(id),
});

let hub: EventHub;
const strip = () => hub.strip.list.cellsOf(HubTabRender).map((cell) => cell.nameLb.text);
const shown = () => [First, Second, Other].filter((Page) => hub.children.some((it) => it instanceof Page));

function open(tab: number): void {
  hub.parent?.removeChild(hub);
  Module.curIdx = tab;
  new Stage().addChild(hub);
  hub.create();
  clock.run(1000);
}

beforeEach(() => {
  setFeatures([
    {
      hubPages: [
        { window: '1', tab: 7, page: () => First, due: () => firstIsDue },
        { window: '1', tab: 9, page: () => Other },
        { window: '2', tab: 8, page: () => Other },
      ],
    },
    { hubPages: [{ window: '1', tab: 7, page: () => Second }] },
  ]);
  hub = new EventHub('1', [tab(8), tab(9), tab(7)]);
});

test('lists what runs and has a page; of two pages for a tab the first that is due shows', () => {
  for (const id of [7, 8, 9]) running.add(id);
  open(7);
  expect(strip()).toEqual(['tab 9', 'tab 7']);
  expect(shown()).toEqual([First]);
  firstIsDue = false;
  open(7);
  expect(strip()).toEqual(['tab 9', 'tab 7']);
  expect(shown()).toEqual([Second]);
});

test('what has ended gives way to what runs; without any a link still shows its page', () => {
  running.clear();
  running.add(9);
  open(7);
  expect(shown()).toEqual([Other]);
  running.clear();
  open(7);
  expect(strip()).toEqual([]);
  expect(shown()).toEqual([Second]);
  expect(hub.none.visible).toBe(false);
  open(8);
  expect(shown()).toEqual([]);
  expect(hub.none.visible).toBe(true);
});
