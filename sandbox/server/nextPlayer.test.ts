import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Main } from '../../src/core/boot/Main';
import { Common } from '../../src/core/Common';
import { TimeInfoEvent } from '../../src/core/CoreEvents';
import { Data } from '../../src/core/mvc/Data';
import { openFile } from '../../src/core/tables/dataFiles';
import { allMade } from '../../src/core/util/only';
import { Stage } from '../../src/engine';
import { RoleData } from '../../src/heroes/RoleData';
import { LoginData } from '../../src/login/LoginData';
import { LoginEvent } from '../../src/login/LoginEvents';
import { askAll } from '../../src/mainscreen/scene/queries';
import { useTables } from '../tables/useTables';
import { players } from './Player';
import { TestGame } from './testGame';

let game: TestGame;

beforeAll(async () => {
  useTables();
  for (const file of [2, 3]) openFile(file, '<root><tables/></root>');
  Common.stage = new Stage();
  for (const layer of [Common.sceneLayer, Common.uiLayer, Common.popLayer]) Common.stage.addChild(layer);
  game = await TestGame.start();
});
afterAll(() => game.stop());

/** Logs in as the client does, and lets it learn all that it asks for at the start. */
async function play(openid: string): Promise<void> {
  Main.loginVars = { openid };
  LoginData.instance.curVo = { id: players.of(openid)[0]!.msid };
  await game.tell(new LoginEvent());
  await vi.waitFor(() => expect(Common.sceneLayer.numChildren).toBe(1), 20_000);
  await game.settle();
  askAll();
  await game.settle(4);
  await game.tell(new TimeInfoEvent());
}

/** Clocks and what grows by them, tokens, dice, counters for watchers, and the flags of the day, which belong to the phone. */
const DIFFERENT = /time|offlineReward|token|told|heard|end$|due|mapPos|^_.*(update|change|note)|^isTrue\d/i;

function plain(data: Data): object {
  const known = (field: string, value: unknown) => {
    if (DIFFERENT.test(field)) return undefined;
    return value instanceof Map || value instanceof Set ? [...value] : value;
  };
  return JSON.parse(JSON.stringify({ ...data, listeners: undefined }, known));
}

/** What the client knows of the player, by the classes that know it. */
function allState(): Map<new () => Data, object> {
  const ofPlayers = allMade(Data).filter((data) => !(data instanceof LoginData));
  return new Map(ofPlayers.map((data) => [data.constructor as new () => Data, plain(data)]));
}

test('who logs in after a rich player finds what he found after a fresh start', async () => {
  players.add('poor');
  players.add('veteran');
  await play('poor');
  const fresh = allState();
  await play('veteran');
  expect(RoleData.instance.power).toBeGreaterThan(100_000);
  await play('poor');
  const after = allState();
  for (const type of after.keys()) if (!fresh.has(type)) fresh.set(type, plain(new type()));
  const named = (state: typeof after) =>
    Object.fromEntries([...state].map(([type, all]) => [type.name, all]));
  expect(named(after)).toEqual(named(fresh));
});
