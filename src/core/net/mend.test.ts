/*
 * Checks mend on a record of edge cases, then opens the windows of a test game tab by tab and
 * collects the faults that the replays report.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { NEWEST } from '../../../sandbox/account/servers';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Replays } from '../../../test/Replays';
import type { UIComponent } from '../../ui/managers/UIComponent';
import { Channel } from '../boot/Channel';
import { Common } from '../Common';
import { offered } from '../features';
import { LoginData } from './LoginData';
import { LoginEvent } from './LoginEvents';
import { mend } from './mend';

test('ids become numbers where that is exact, and nothing else changes its type', () => {
  const sent = {
    itemId: '311',
    heroPid: '0',
    sendPids: ['7', '8'],
    id: '90071992547409931',
    pid: '007',
    nickName: '888',
    jewels: '1;2;3',
    list: [{ type: '6', star: '5' }, null, 'a'],
    places: [null, 7, null],
    settings: [null, '0;1'],
    gone: null,
    none: {},
  };
  // The id is beyond the safe integers and "007" would lose its zeros, so both stay text, as does
  // nickName, which is no id field. The null among mixed entries goes, but nulls in lists of
  // numbers or texts keep their place as 0 or "".
  const read = {
    ...sent,
    itemId: 311,
    heroPid: 0,
    sendPids: [7, 8],
    list: [{ type: 6, star: 5 }, 'a'],
    places: [0, 7, 0],
    settings: ['', '0;1'],
    none: [],
  };
  expect(mend(sent)).toEqual({ ...read, gone: undefined });
  // toEqual treats a missing key and an undefined one alike, so the key is checked by itself.
  expect(Object.keys(mend(sent) as object)).not.toContain('gone');
  expect([mend(null), mend({}), mend(0), mend('5')]).toEqual([undefined, [], 0, '5']);
});

interface Window extends UIComponent {
  dataList?: { idx: number }[];
}

let game: TestGame;

beforeAll(async () => {
  useTables();
  for (const layer of [Common.sceneLayer, Common.uiLayer, Common.popLayer]) Common.stage.addChild(layer);
  // Reports each group as loaded at once, so that nothing waits for it.
  vi.spyOn(Common.loadManager, 'loadGroup').mockImplementation((_, done) => done?.call(undefined as never));
  game = await TestGame.start();
});
afterAll(() => game.stop());

test('no window fails when the server leaves fields out', async () => {
  const replays = new Replays();
  Channel.loginVars = { openid: 'veteran' };
  LoginData.instance.curVo = { id: NEWEST };
  await game.tell(new LoginEvent());
  await game.settle();

  let played = replays.play();
  const look = async (id: string, tab: number) => {
    const window = await game.open<Window>(id, tab);
    await game.settle(1);
    played += replays.play();
    return window.dataList?.map(({ idx }) => idx) ?? [];
  };
  for (const [id, { load }] of Object.entries(offered('windows'))) {
    if (!load) continue;
    // Tab 0 comes first, because the list of tabs is read from the opened window.
    for (const tab of (await look(id, 0)).slice(1)) await look(id, tab);
  }
  // Without this the test would pass even if nothing had been played.
  expect(played).toBeGreaterThan(1000);
  expect(replays.faults).toEqual([]);
});
