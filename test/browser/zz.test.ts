import { afterAll, expect, test, vi } from 'vitest';
import { command } from '../../sandbox/server/console';
import { tutorialOf } from '../../sandbox/server/guide';
import { type Player, players } from '../../sandbox/server/Player';
import { findRow, readRows } from '../../sandbox/tables/pack';
import { type Client, closeWorld, openClient } from './harness';

afterAll(closeWorld);

const STEPS = readRows('guide_main');
/** The first stronghold has a tutorial of its own, which is played with the campaign. */
const STRONGHOLD = 105;
const DONE = 100;

/** The tutorials of functions, in the order in which the player's level, 1, or the campaign, 3, opens them. */
const openedBy = (kind: '1' | '3') =>
  STEPS.flatMap(({ step, group, function_id: id = '' }) => {
    const [by, value] = (findRow('function', { id })?.condition ?? '').split('_');
    return step === '1' && by === kind ? { group: Number(group), at: Number(value) } : [];
  })
    .filter(({ group }) => group !== STRONGHOLD)
    .sort((a, b) => a.at - b.at);

/** The step of a group that waits, 0 when it is over, and whether the hand points. */
const standing = (client: Client, group: number) =>
  client.page.evaluate<{ step: number; points: boolean }>(`Promise.all([
    import('/src/mainscreen/guide/GuideDefinition.ts'), import('/src/mainscreen/guide/GuidePanel1.ts'),
  ]).then(([{ GuideDefinition }, { GuidePanel1 }]) => ({
    step: GuideDefinition.instance.getNowGuide(${group})?.step ?? 0,
    points: !!GuidePanel1.instance.hand?.parent,
  }))`);

const show = (client: Client, scene: string) =>
  client.page.evaluate(`import('/src/core/Common.ts').then(({ Common }) => {
    Common.ui.hideAll();
    Common.scene.showScene('${scene}');
  })`);

/** Taps only where the hand points, and lets everybody speak. */
async function follow(client: Client, group: number): Promise<void> {
  for (let taps = 0; taps < 80; taps++) {
    await client.page.waitForTimeout(500);
    const { step, points } = await standing(client, group);
    if (step === 0) return;
    const { xy = '' } = findRow('guide_main', { group, step }) ?? {};
    void xy; const hand = points ? ((await client.find('yindaoshou')) ?? (await client.find('shoutishi'))) : undefined; const { x, y } = hand ?? { x: 320, y: 860 };
    if (!points && (await client.find('FunOpenPanel1'))) await client.tap('btn1');
    else await client.page.mouse.click(x, y);
    const goesOn = async () => (await standing(client, group)).step !== step;
    if (points) await vi.waitUntil(goesOn, { timeout: 1500 }).catch(() => {});
  }
}

/** Where the player comes back to the main screen, and is led through what has opened meanwhile. */
async function comeBack(client: Client, player: Player, group: number): Promise<void> {
  await show(client, '5');
  await client.page.waitForTimeout(800);
  await show(client, '2');
  await follow(client, group);
  expect([group, (await standing(client, group)).step]).toEqual([group, 0]);
  expect(tutorialOf(player)[group]).toBe(1);
}

test('who wins the stage that opens a function is led through it', async () => {
  const groups = openedBy('3');
  const player = Object.assign(players.add('pathfinder'), {
    dungeonId: groups[0]!.at,
    // His first guest is one who joins at once.
    isNewcomer: true,
  });
  tutorialOf(player)[STRONGHOLD] = DONE;
  const client = await openClient({ account: 'pathfinder', sources: true, width: 640, height: 960, prepare: (page) => page.addInitScript('isDacePfWidth = true') });
  await client.waitFor('MainScenePanel');
  for (const { group, at } of groups) {
    // No higher than the stage asks for: what he is led to must be open to him.
    command(player, `level|${findRow('battle', { id: at })?.level}`);
    command(player, `stage|${at + 1}`);
    await comeBack(client, player, group);
  }
  expect(client.errors).toEqual([]);
});

test('who reaches the level that opens a function is led through it', async () => {
  const groups = openedBy('1');
  const player = Object.assign(players.add('climber'), { level: groups[0]!.at - 1, dungeonId: 130 });
  for (const { group = '' } of STEPS) tutorialOf(player)[Number(group)] = DONE;
  for (const { group } of groups) delete tutorialOf(player)[group];
  const client = await openClient({ account: 'climber', sources: true, width: 640, height: 960, prepare: (page) => page.addInitScript('isDacePfWidth = true') });
  await client.waitFor('MainScenePanel');
  for (const { group, at } of groups) {
    command(player, `level|${at}`);
    await comeBack(client, player, group);
  }
  expect(client.errors).toEqual([]);
});
