/*
 * Steps the window back one place at a time with requests caught in `sent`, so nothing reaches a
 * server. Each test starts from fresh tables, an emptied `sent` and a new stage.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { install } from '../app/install';
import { Common } from '../core/Common';
import type { Request } from '../core/net/Outbox';
import { RmList } from '../core/net/RmList';
import { Stage } from '../engine';
import { BanquetData, type Host } from './banquet/BanquetData';
import { JiBanModule } from './JiBanModule';
import { BondPage } from './pages';

let sent: Omit<Request, 'token'>[] = [];

beforeEach(() => {
  useTables();
  install();
  sent = [];
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  Common.ui = { ...Common.ui, showUI: () => {} };
  Common.stage = new Stage();
});

test("the back button leads from a friend's banquet to the player's own, then to the garden, then out", async () => {
  const window = new JiBanModule();
  Common.stage.addChild(window);
  window.openFor({ tab: BondPage.banquet, page: 0 });
  window.create();
  BanquetData.instance.visit({ pid: 7 } as Host);
  expect([window.leaves('back'), window.tab, BanquetData.instance.isSingle]).toEqual([
    false,
    BondPage.banquet,
    true,
  ]);
  // `visit()` without a friend only changes local state, so the player's own seats have to be
  // requested as well; `pid: 0` stands for the own banquet.
  expect(sent.at(-1)).toMatchObject({ command: RmList.WAR_JIBANYANHCHAX, sendData: { pid: 0 } });
  // Array elements are evaluated from left to right, so `tab` is read after `leaves` has acted.
  expect([window.leaves('back'), window.tab]).toEqual([false, BondPage.garden]);
  expect(window.leaves('back')).toBe(true);
  // Waits for the pages that were opened, because each is loaded with its own script.
  await vi.dynamicImportSettled();
});
