/*
 * Plays one tutorial group through in a browser and takes a shot of each step that points at
 * something. The player is set up first, so that the client meets it ready when it opens under the
 * same account. The loop then asks the page which step stands, clicks where the table says, and
 * ends when no step is left or after 160 rounds.
 */
import { command } from '../sandbox/server/console';
import { tutorialOf } from '../sandbox/server/guide';
import { players } from '../sandbox/server/Player';
import { findRow, readRows } from '../sandbox/tables/pack';
import { closeWorld, openClient } from './browser/harness';

const GROUP = 121;
const player = Object.assign(players.add('townguest'), { level: 60, dungeonId: 95 });
// Sets every other group to 100, so that only `GROUP` keeps the progress it has.
for (const { group } of readRows('guide_main')) if (Number(group) !== GROUP) tutorialOf(player)[Number(group)] = 100;
const client = await openClient({ account: 'townguest', sources: true, width: 640, height: 1136 });
await client.waitFor('MainScenePanel');
command(player, 'stage|96');
const standing = () =>
  client.page.evaluate<{ step: number; points: boolean }>(`Promise.all([
    import('/src/mainscreen/guide/GuideDefinition.ts'), import('/src/mainscreen/guide/GuidePanel1.ts'),
  ]).then(([{ GuideDefinition }, { GuidePanel1 }]) => ({
    step: GuideDefinition.instance.getNowGuide(${GROUP})?.step ?? 0,
    points: !!GuidePanel1.instance.hand?.parent,
  }))`);
const show = (scene: string) =>
  client.page.evaluate(`import('/src/core/Common.ts').then(({ Common }) => { Common.ui.hideAll(); Common.scene.showScene('${scene}'); })`);
await show('5');
await client.page.waitForTimeout(800);
await show('2');
let last = -1;
for (let i = 0; i < 160; i++) {
  await client.page.waitForTimeout(700);
  const { step, points } = await standing();
  if (step === 0) break;
  // A step can stand for several rounds, and `last` keeps it from being shot again in each.
  if (points && step !== last) {
    await client.page.waitForTimeout(500);
    await client.shot(`tut_${String(step).padStart(2, '0')}`);
    last = step;
  }
  // An `xy` of "320;900" becomes a click at x 320 and y 900. An empty one gives 0, 0.
  const { xy = '' } = findRow('guide_main', { group: GROUP, step }) ?? {};
  const [x = 0, y = 0] = points ? xy.split(';').map(Number) : [320, 1000];
  if (!points && (await client.find('FunOpenPanel1'))) await client.tap('btn1');
  else await client.page.mouse.click(x, y);
}
console.log('ended at', await standing(), client.errors);
await client.shot('tut_end');
await closeWorld();
process.exit(0);
