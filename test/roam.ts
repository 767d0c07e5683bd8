import { letPass } from '../sandbox/server/clock';
import { pick } from '../sandbox/server/dice';
import { readRequest } from '../sandbox/server/wire';
import type { Main } from '../src/core/boot/Main';
import { type RequestName, RmList } from '../src/core/net/RmList';
import { MINUTE } from '../src/core/time/units';
import type { Container, DisplayObject } from '../src/engine';
import { closeWorld, openClient } from './browser/harness';

/**
 * Plays by chance for so many minutes of the game's time. It taps, drags and goes back, while connections break, the
 * server refuses and hours pass. It reports errors, screens without a way out, requests without end and odd texts,
 * each with the steps before it. Now and then it also prints how much memory the page uses.
 *
 *     npx tsx test/roam.ts veteran 60
 *     npx tsx test/roam.ts stage40 20 --seed=7 --phone --weak
 *
 * "stage40" has won 40 stages, "newcomer" has yet to begin. The same seed makes the same choices, as long as
 * everything comes in the same order. `--weak` loses some of the resources. Pictures of screens without a way out go
 * to test/shots/.
 */
const [account = 'veteran', minutes = '20', ...flags] = process.argv.slice(2);
const seed = Number(flags.find((flag) => flag.startsWith('--seed='))?.split('=')[1] ?? Date.now() % 10_000);
const size = flags.includes('--phone') ? { width: 390, height: 844 } : { width: 640, height: 1136 };

/** How many times as fast the game and its server run. */
const SPEED = 4;
/** How often the server's clock is moved on, in ms. */
const BEAT = 500;
/** How many equal requests, within how many ms, count as requests without end. */
const [TOO_OFTEN, SPAN] = [15, 10_000];
/** How many looks in a row may find nothing to tap. */
const PATIENCE = 200;
/** How often to press the back button. So many screens can never lie over one another. */
const MOST_BACKS = 30;
const LAST_STEPS = 10;
const BUSY = 100149;
/** So many ms after it began, a tap without an answer will never get one. */
const STUCK = 20_000;

// The random numbers come from the seed, even those of the server.
let dice = seed;
Math.random = () => {
  dice = (dice + 0x6d2b79f5) | 0;
  const mixed = Math.imul(dice ^ (dice >>> 15), 1 | dice);
  const more = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((more ^ (more >>> 14)) >>> 0) / 2 ** 32;
};
const chance = (share: number) => Math.random() < share;

const steps: string[] = [];
/** What went wrong, and how often. Messages that only differ in their numbers count as one. */
const found = new Map<string, number>();

/** Notes a fault. Returns whether it is new. */
function report(what: string): boolean {
  const kind = what.replace(/\d+/g, '0').slice(0, 160);
  const times = found.get(kind) ?? 0;
  found.set(kind, times + 1);
  if (times === 0)
    process.stdout.write(`\n${steps.length}: ${what}\n  after ${steps.slice(-LAST_STEPS).join(' · ')}\n`);
  return times === 0;
}

console.error = (...words: unknown[]) => {
  report(`server: ${words.map((word) => (word instanceof Error ? word.stack : word)).join(' ')}`);
};

/** Runs in the page, before its scripts. Makes its clocks run faster. */
function hasten(speed: number): void {
  const [date, start] = [Date.now(), performance.now()];
  const real = performance.now.bind(performance);
  performance.now = () => real() * speed;
  Date.now = () => date + (real() - start) * speed;
}

let isPlaying = false;
const client = await openClient({
  account,
  newcomer: account === 'newcomer',
  ...size,
  fps: 30,
  async prepare(page) {
    await page.addInitScript(hasten, SPEED);
    if (!flags.includes('--weak')) return;
    await page.route(/\/resource\//, (route) =>
      (isPlaying && chance(0.1) ? route.abort() : route.continue()).catch(() => {}),
    );
  },
});
const { page, server } = client;
setInterval(() => letPass({ minutes: ((SPEED - 1) * BEAT) / MINUTE }), BEAT);
const wait = (ms: number) => page.waitForTimeout(ms / SPEED);

page.on('pageerror', (error) => report(`page: ${error.stack ?? error}`));
page.on('crash', () => report('the page has crashed'));
page.on('console', (line) => {
  const isExpected = /GL Driver|WebSocket connection|ERR_|status of|failed to load/.test(line.text());
  if (['error', 'warning'].includes(line.type()) && !isExpected) report(`console: ${line.text()}`);
});

/** The page's latest requests. */
let asked: { name: string; what: string; at: number }[] = [];
page.on('websocket', (socket) =>
  socket.on('framesent', ({ payload }) => {
    const { command: number, payload: data } = readRequest(Buffer.from(payload));
    const [name = ''] = Object.entries(RmList).find(([, one]) => one === number) ?? [];
    const what = `${name} ${JSON.stringify(data)}`;
    asked = [...asked.filter(({ at }) => at > Date.now() - SPAN / SPEED), { name, what, at: Date.now() }];
    if (asked.filter((one) => one.what === what).length >= TOO_OFTEN) report(`asks without end: ${what}`);
  }),
);

/** A part that can be tapped: its names, and a point where a finger reaches it. */
interface Spot {
  name: string;
  x: number;
  y: number;
}

interface Sight {
  spots: Spot[];
  /** Texts that no player should read. */
  odd: string[];
  /** The scene, the windows and the popups that are open. */
  where: string;
}

/** Runs in the page. Finds all that can be tapped, and texts that no player should read. */
function look(): Sight {
  interface World {
    Main?: typeof Main;
    Common: {
      ui: { constructor: { uiList: Record<string, Container> }; hasModule(id: string): boolean };
      scene: { nowSceneId: string };
    };
  }
  const { Main: main, Common } = window as unknown as World;
  const app = main?.app;
  if (!app) return { spots: [], odd: [], where: 'loading' };
  const { stage } = app;
  const box = app.canvas.getBoundingClientRect();
  const nameOf = (part?: DisplayObject) => part?.constructor.name ?? '';
  const isPlain = (part: DisplayObject) =>
    /^(Group|Container|Scroller|List|Component|Rect|Label)$/.test(nameOf(part));

  const spots = new Map<DisplayObject, Spot>();
  const GRID = 22;
  for (let y = GRID / 2; y < stage.height; y += GRID) {
    for (let x = GRID / 2; x < stage.width; x += GRID) {
      const way: DisplayObject[] = [];
      for (let part: DisplayObject | null = stage.objectAt(x, y); part; part = part.parent) way.push(part);
      const at = way.findIndex((part) => 'face' in part || part.hears('tap') || part.hears('begin'));
      const part = way[at];
      if (!part || part === stage || (spots.has(part) && Math.random() < 0.7)) continue;
      const owner = way.slice(at + 1).find((one) => !isPlain(one));
      const { label = '' } = part as { label?: unknown };
      const name = `${nameOf(owner)}/${nameOf(part)} ${part.name} ${label}`.trim();
      spots.set(part, { name, x: box.left + x * app.scale, y: box.top + app.top + y * app.scale });
    }
  }

  const ODD = /undefined|\bnull\b|NaN|Infinity|\[object|\{\d+\}|\[\w+:\d|^-\d+[:天时分秒]|^1\d{6}$|_json\b/;
  const read = (part: DisplayObject, owner: string): string[] => {
    if (!part.visible || part.alpha === 0) return [];
    const here = isPlain(part) ? owner : nameOf(part);
    const { text, children = [] } = part as Container & { text?: unknown };
    const own = typeof text === 'string' && ODD.test(text) ? [`${here} ${part.name} reads "${text}"`] : [];
    return [...own, ...children.flatMap((child) => read(child, here))];
  };

  const windows = Object.entries(Common.ui.constructor.uiList).filter(([id]) => Common.ui.hasModule(id));
  const layers = [stage, ...stage.children, ...windows.map(([, window]) => window)] as Container[];
  const popups = new Set(layers.flatMap(({ children = [] }) => children.filter((part) => 'above' in part)));
  const where = [Common.scene.nowSceneId, ...windows.map(([id]) => id), ...[...popups].map(nameOf)].join(' ');
  return { spots: [...spots.values()], odd: read(stage, ''), where };
}

/** While a page loads, there is nothing to see. */
const see = (): Promise<Sight> => page.evaluate(look).catch(() => ({ spots: [], odd: [], where: 'loading' }));
const back = () => page.evaluate('Main.onBackPressed()');
const shoot = () => client.shot(`roam-${account}-${steps.length}`).catch(() => {});

/** Whether the player is at the login, or creating a character. */
const isOutside = (where: string) => !where.includes(' 202');

/** Presses the phone's back button until the game asks whether to leave it. That must work wherever the player is. */
async function leave(): Promise<void> {
  for (let i = 0; i < MOST_BACKS; i++) {
    const { where } = await see();
    if (isOutside(where) || / Alert\b/.test(where)) return back().then(() => {});
    await back();
    await wait(450);
  }
  if (report(`the back button does not lead out of ${(await see()).where}`)) await shoot();
}

async function openAny(): Promise<void> {
  if (isOutside((await see()).where)) return;
  const ids = await page.evaluate<string[]>(
    `Object.entries(offered('windows')).flatMap(([id, { load }]) => (load ? [id] : []))`,
  );
  await page.evaluate(`openWindow('${pick(ids)}', ${pick([0, 0, 1, 2, 3])})`);
}

/** Picks a request that the page has made lately, and may make again. */
const request = () => pick(asked).name as RequestName;

/** On this channel a lost connection ends in a new login on the same page. Here another player may log in. */
async function changeAccount(): Promise<void> {
  const token = `sandbox_${pick([account, account, 'somebody', 'veteran2'])}`;
  await page.evaluate(`window.pf = '333'; Object.assign(Main.loginVars, { token: '${token}', openid: '' })`);
  server.drop();
}

async function tunnel(): Promise<void> {
  server.network.down = true;
  server.drop();
  await wait(20_000);
  server.network.down = false;
}

/** What happens besides taps. The higher the weight, the more often. */
const happenings: [weight: number, what: string, act: () => unknown][] = [
  [12, 'back', back],
  [10, 'a window', openAny],
  [10, 'the server refuses', () => server.fail(request(), BUSY)],
  [5, 'wait', () => wait(5000)],
  [4, 'an answer is lost', () => server.dropAt(request())],
  [4, 'a slow line', () => Object.assign(server.network, { delay: 200 })],
  [6, 'a fast line', () => Object.assign(server.network, { delay: 0 })],
  [3, 'the connection breaks', () => server.drop()],
  [1, 'a tunnel', tunnel],
  [3, 'hours pass', () => letPass({ hours: pick([1, 3, 7, 24]), minutes: 7 })],
  [2, 'another account', changeAccount],
  [3, 'leave', leave],
];

/** Taps a button of the phone app's dialog for payments, if it is open. */
async function pay(): Promise<void> {
  const button = page.locator('dialog button', { hasText: pick(['支付', '支付', '取消']) }).last();
  if (await button.isVisible()) await button.click({ timeout: 1000 });
}

const tapped = new Map<string, number>();
const ENTRY = /^(LoginPanel\/Button button|CreateRole\/Button startBtn)/;

/** Prefers parts that were rarely tapped. On the way into the game it often takes the button that leads on. */
function choose(spots: readonly Spot[]): Spot {
  const entry = spots.find(({ name }) => ENTRY.test(name));
  const spot =
    entry && chance(0.5) ? entry : pick(spots, ({ name }) => (1 + (tapped.get(name) ?? 0)) ** -1.5);
  tapped.set(spot.name, (tapped.get(spot.name) ?? 0) + 1);
  return spot;
}

async function tap({ name, x, y }: Spot): Promise<void> {
  const { mouse, keyboard } = page;
  steps.push(name);
  await mouse.move(x, y);
  await mouse.down();
  if (chance(0.07)) {
    steps.push('dragged');
    await mouse.move(x + (Math.random() - 0.5) * size.width, y + (Math.random() - 0.5) * size.height, {
      steps: 5,
    });
  }
  await mouse.up();
  if (chance(0.12)) {
    steps.push('again');
    await wait(pick([60, 120, 350]));
    await mouse.click(x, y);
  }
  if (chance(0.05)) {
    steps.push('back at once');
    await back();
  }
  if (chance(0.1)) await keyboard.type(pick(['12', '0', '赵子龙', '<font>', '99999999']));
  await wait(pick([60, 150, 350, 350, 700]));
}

async function weigh(): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  console.log(
    `${steps.length} steps, ${tapped.size} kinds of parts tapped, ${Math.round(usedSize / 1e6)} MB, now in ${(await see()).where}`,
  );
}

/**
 * Taps a part. If the page reloads in the middle of a tap, the browser may answer neither this tap nor any later one.
 * Loading the page again helps.
 */
async function tapSafely(spot: Spot): Promise<void> {
  const isDone = await Promise.race([tap(spot).then(() => true), page.waitForTimeout(STUCK)]);
  if (!isDone) await page.reload();
}

console.log(`seed ${seed}`);
await client.waitFor(account === 'newcomer' ? 'LoginPanel' : 'MainScenePanel');
isPlaying = true;
const end = Date.now() + (Number(minutes) * MINUTE) / SPEED;
let idle = 0;
const looks = { all: 0, outside: 0 };
let weighed = Date.now();
while (Date.now() < end) {
  const { spots, odd, where } = await see();
  for (const text of odd) report(text);
  looks.all++;
  if (isOutside(where)) looks.outside++;
  idle = spots.length > 0 ? 0 : idle + 1;
  if (idle === PATIENCE && report(`nothing can be tapped: ${where}`)) await shoot();
  try {
    if (spots.length === 0) await wait(400);
    else if (chance(0.08)) {
      const [, what, act] = pick(happenings, ([weight]) => weight);
      steps.push(what);
      await act();
    } else await tapSafely(choose(spots));
    await pay();
    if (Date.now() > weighed + MINUTE) {
      weighed = Date.now();
      await weigh();
    }
  } catch {
    // The page is reloading, or has made no request yet.
  }
}
await weigh();
if (looks.outside > looks.all / 2) report(`outside the game for ${looks.outside} of ${looks.all} looks`);
for (const [kind, times] of found) console.log(`${times} × ${kind}`);
await closeWorld();
process.exit(found.size > 0 ? 1 : 0);
