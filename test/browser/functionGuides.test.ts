import type { Page } from 'playwright-core';
import { afterAll, expect, test, vi } from 'vitest';
import { command } from '../../sandbox/server/console';
import { tutorialOf } from '../../sandbox/server/login/guide';
import { type Player, players } from '../../sandbox/server/Player';
import { findRow, readRows } from '../../sandbox/tables/pack';
import { type Client, closeWorld, openClient } from './harness';

afterAll(closeWorld);

const STEPS = readRows('guide_main');
/** The tutorial of the first stronghold. It belongs to the campaign, and is not tested here. */
const STRONGHOLD = 105;
const DONE = 100;
/** How many ms answers and pictures take. */
const SLOW = 400;

/** The tutorials of functions that open at a level, '1', or after a stage, '3', in the order in which they open. */
function openedBy(kind: '1' | '3'): { at: number; groups: number[] }[] {
  const tutorials = STEPS.flatMap(({ step, group, function_id: id = '' }) => {
    const [by, value] = (findRow('function', { id })?.condition ?? '').split('_');
    return step === '1' && by === kind ? { group: Number(group), at: Number(value) } : [];
  }).filter(({ group }) => group !== STRONGHOLD);
  const places = [...new Set(tutorials.map(({ at }) => at))].sort((a, b) => a - b);
  return places.map((at) => ({
    at,
    groups: tutorials.filter((one) => one.at === at).map(({ group }) => group),
  }));
}

/** The step at which a tutorial waits, 0 when it is over, and where the hand points. */
const standing = (client: Client, group: number) =>
  client.page.evaluate<{ step: number; hand?: { x: number; y: number } }>(`Promise.all([
    import('/src/mainscreen/guide/GuideDefinition.ts'), import('/src/mainscreen/guide/GuidePanel1.ts'),
  ]).then(([{ GuideDefinition }, { GuidePanel1: { instance: { hand } } }]) => ({
    step: GuideDefinition.instance.getNowGuide(${group})?.step ?? 0,
    hand: hand?.parent ? { x: hand.x, y: hand.y } : undefined,
  }))`);

const show = (client: Client, scene: string) =>
  client.page.evaluate(`import('/src/core/Common.ts').then(({ Common }) => {
    Common.ui.hideAll();
    Common.scene.showScene('${scene}');
  })`);

/** Plays a tutorial. Taps only where the hand points, and lets everybody finish speaking. */
async function follow(client: Client, group: number): Promise<void> {
  const beside = { x: 320, y: client.page.viewportSize()!.height - 136 };
  for (let taps = 0; taps < 80; taps++) {
    await client.page.waitForTimeout(500);
    const { step, hand } = await standing(client, group);
    if (step === 0) return;
    const { x, y } = hand ?? beside;
    if (!hand && (await client.find('FunOpenPanel1'))) await client.tap('btn1');
    else await client.page.mouse.click(x, y);
    const goesOn = async () => (await standing(client, group)).step !== step;
    if (hand) await vi.waitUntil(goesOn, { timeout: 1500 }).catch(() => {});
  }
}

/** Plays the tutorials of all functions that have opened, one after the other. */
async function learn(client: Client, player: Player, groups: number[]): Promise<void> {
  for (const group of groups) {
    await follow(client, group);
    expect([group, (await standing(client, group)).step]).toEqual([group, 0]);
    expect(tutorialOf(player)[group]).toBe(1);
  }
}

/** The player returns to the main screen, where they learn what has opened meanwhile. */
async function comeBack(client: Client): Promise<void> {
  await show(client, '5');
  await client.page.waitForTimeout(800);
  await show(client, '2');
}

/** A player who has just come this far, and has only played the first tutorial. */
function beginner(account: string, dungeonId: number): Player {
  // A newcomer's first guest in the tavern joins at once.
  const player = Object.assign(players.add(account), { dungeonId, isNewcomer: true });
  tutorialOf(player)[STRONGHOLD] = DONE;
  return player;
}

test('winning a stage and going on leads the player through what it has opened, however slow the line', async () => {
  const [{ at, groups }] = openedBy('3') as [{ at: number; groups: number[] }];
  const player = beginner('wayfarer', at);
  const client = await openClient({
    account: 'wayfarer',
    sources: true,
    width: 640,
    height: 1136,
    prepare: (page) =>
      page.route('**/resource/**', async (route) => {
        await page.waitForTimeout(SLOW);
        await route.continue();
      }),
  });
  client.server.network.delay = SLOW;
  await client.waitFor('MainScenePanel');
  await client.page.evaluate(
    `import('/src/campaign/fightStage.ts').then(({ prepareStage }) => prepareStage())`,
  );
  await client.tap('开 战');
  await client.waitFor('WarResult');
  await client.tap('下一关');
  await client.waitFor('FunOpenPanel1');
  await learn(client, player, groups);
  expect(client.errors).toEqual([]);
  client.server.network.delay = 0;
});

test('winning a stage that opens a function leads the player through it', async () => {
  const stages = openedBy('3');
  const player = beginner('pathfinder', stages[0]!.at);
  const client = await openClient({ account: 'pathfinder', sources: true, width: 640, height: 1136 });
  await client.waitFor('MainScenePanel');
  for (const { at, groups } of stages) {
    // The level that the stage asks for, and no higher. What the tutorial leads to must be open at that level.
    command(player, `level|${findRow('battle', { id: at })?.level}`);
    command(player, `stage|${at + 1}`);
    await comeBack(client);
    await learn(client, player, groups);
  }
  expect(client.errors).toEqual([]);
});

test.each([
  ['climber', 'on a phone', 1136],
  ['crouching climber', 'on the low layout of a portal', 960],
])(
  'reaching a level that opens a function leads the player through it: %s, %s',
  async (account, _, height) => {
    const levels = openedBy('1');
    const player = Object.assign(players.add(account), { level: levels[0]!.at - 1, dungeonId: 130 });
    for (const { group = '' } of STEPS) tutorialOf(player)[Number(group)] = DONE;
    for (const group of levels.flatMap(({ groups }) => groups)) delete tutorialOf(player)[group];
    const prepare = (page: Page) => page.addInitScript(`isDacePfWidth = ${height === 960}`);
    const client = await openClient({ account, sources: true, width: 640, height, prepare });
    await client.waitFor('MainScenePanel');
    for (const { at, groups } of levels) {
      command(player, `level|${at}`);
      await comeBack(client);
      await learn(client, player, groups);
    }
    expect(client.errors).toEqual([]);
  },
);
