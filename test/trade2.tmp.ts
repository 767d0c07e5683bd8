/*
 * Opens window 273 for one player and accepts a random task there in two rounds, with numbered
 * shots along the way. The steps are held apart by fixed waits, so they rely on the page keeping
 * pace. An error ends the rounds, but it is printed with a last shot, and the world is closed all
 * the same.
 */
import { tutorialOf } from '../sandbox/server/guide';
import { players } from '../sandbox/server/Player';
import { readRows } from '../sandbox/tables/pack';
import { closeWorld, openClient } from './browser/harness';

const player = Object.assign(players.add('loser'), { level: 60, dungeonId: 115, isNewcomer: true });
for (const { group = '' } of readRows('guide_main')) tutorialOf(player)[Number(group)] = 100;
const client = await openClient({ account: 'loser', fps: 12, width: 640, height: 1136 });
const { page } = client;
const wait = (ms: number) => page.waitForTimeout(ms);
let n = 0;
const shot = async () => { await client.shot(`tl_${n}`); console.log('shot', n++); };
try {
  await client.waitFor('MainScenePanel');
  await wait(4000);
  await page.evaluate('Main.onBackPressed()');
  await wait(700);
  await page.evaluate("openWindow('273')");
  await wait(4000);
  for (let round = 0; round < 2; round++) {
    await page.evaluate("withPanel('ShiChangRandomTaskPanel',p=>p.show(1))");
    await wait(1200);
    await shot();
    await client.tap('接受');
    await wait(5000);
    if (round) await wait(6000);
    // Runs once in the first round and not at all in the second, which has waited six seconds
    // longer instead.
    for (let k = 0; k < (round ? 0 : 1); k++) { await page.mouse.click(387, 920); await wait(1500); await shot(); }
    await page.mouse.click(536, 920);
    await wait(5000);
    await shot();
    // Stops as soon as `ShiChangModule` is found, or after six waits, which are 30 seconds.
    for (let i = 0; i < 6 && !(await client.find('ShiChangModule')); i++) {
      await wait(5000);
      await page.mouse.click(320, 1000);
      await shot();
    }
    await wait(1500);
  }
} catch (e) { console.log(String(e).slice(0, 300)); await shot(); }
console.log(client.errors);
await closeWorld();
process.exit(0);
