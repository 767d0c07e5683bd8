import { createInterface } from 'node:readline';
import type { Page } from 'playwright-core';
import { letPass } from '../sandbox/server/clock';
import { command } from '../sandbox/server/console';
import { players } from '../sandbox/server/Player';
import { readRequest } from '../sandbox/server/wire';
import { type RequestName, RmList } from '../src/core/net/RmList';
import { buildClient, closeWorld, openClient } from './browser/harness';
import { type Cue, film } from './film';

/**
 * Plays a few steps as somebody and takes pictures, for a quick look at a screen while it is made:
 *
 *     npx tsx test/look.ts veteran 'window 212' 'shot mail' 'tap btn2' 'wait 500' 'shot claimed'
 *     npx tsx test/look.ts veteran --phone 'window 216 2' shot
 *     npx tsx test/look.ts stage40 shot                                who has come that far
 *     npx tsx test/look.ts veteran 'size 360 800' 'window 216 2' shot
 *     npx tsx test/look.ts veteran --narrow shot                       the low layout of a web portal
 *     npx tsx test/look.ts veteran --edition=20010 shot                that of another channel, see `Main`
 *     npx tsx test/look.ts veteran --storeless shot                    a browser that keeps nothing
 *     npx tsx test/look.ts veteran --zone=Asia/Kolkata shot            a phone in another time zone than the server
 *     npx tsx test/look.ts anna --new shot                             who has no character yet
 *
 * `tap`, `see` and `hold NAME MS` take a class, a part's name or a text that shows. Of several `tap btn` takes the one on
 * top, which in a list is the last, and says so, "btn 5 of 5"; `tap btn 1` takes the first from above. `at X Y`, `drag X Y X Y`,
 * `type WORDS` and `back` do the rest.
 *
 * `run CODE` runs in the page, where `Common`, `panel`, `withPanel`, `openWindow`, `openProfile` and `GuideManager` are at
 * hand, and `hero(0, 2)` opens the strongest hero on his third page, `editTeam(30)` the arena's defence. Pictures go to
 * test/shots/. Errors and texts of the page follow at the end.
 *
 * `film NAME COUNT MS STEP` shows a step frame by frame, on one sheet: `film opening 16 40 tap btn2`.
 *
 * With each picture it names the buttons over which something else lies.
 *
 * Tap each button that acts twice, as players do, on a slow line: `slow 500` has the answers come half a second late, and
 * `twice 120 NAME`, or `twice 120 at 560 890`, taps with 120 ms between and names what the server was asked for.
 * `leave NAME, STEP` taps, goes elsewhere with that step, such as `window 212` or `run fight(3)`, and only then lets the
 * answer come: nothing may open there. `files 400` has each picture and script come so much later.
 *
 * `asked` counts what it was asked for since the last time, so that heaps show.
 *
 * The server can do things too: `console addItem|[item:102:50]`, `pass 30` lets so many minutes go by, `drop` loses the
 * connection, `dropAt RECRUITCHOUJ` in place of that answer, `fail RECRUITCHOUJ 1021` refuses.
 *
 * With `-` it stays and takes its steps from standard input, one a line; `reload` shows what was edited since:
 *
 *     touch .cache/steps; tail -f .cache/steps | npx tsx test/look.ts veteran - > .cache/seen &
 *     echo 'window 212' >> .cache/steps; echo 'shot mail' >> .cache/steps; sleep 3; cat .cache/seen
 */
const given = process.argv.slice(2);
const phone = given.includes('--phone');
const narrow = given.includes('--narrow');
const newcomer = given.includes('--new');
const storeless = given.includes('--storeless');
const optionOf = (option: string) => given.find((step) => step.startsWith(`--${option}=`))?.split('=')[1];
const [edition, zone] = ['edition', 'zone'].map(optionOf);
const [account = 'tester', ...steps] = given.filter((step) => !step.startsWith('--'));

const size = phone ? { width: 390, height: 844, pixelRatio: 2 } : { width: 640, height: narrow ? 960 : 1136 };
/** Runs in the page. */
function keepNothing(): void {
  const get = () => {
    throw new DOMException('Access is denied for this document.', 'SecurityError');
  };
  for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(window, name, { get });
}

const prepare = async (page: Page) => {
  if (narrow) await page.addInitScript('isDacePfWidth = true');
  if (storeless) await page.addInitScript(keepNothing);
};
const client = await openClient({ account, newcomer, edition, zone, fps: 12, prepare, ...size });
const { page } = client;

/** What the page asks of the server, each with its payload. */
const asked: string[] = [];
page.on('websocket', (socket) =>
  socket.on('framesent', ({ payload }) => {
    const { command, payload: data } = readRequest(Buffer.from(payload));
    const [name] = Object.entries(RmList).find(([, number]) => number === command) ?? [command];
    asked.push(`${name} ${JSON.stringify(data)}`);
  }),
);

/** By then the next screen stands. */
const LATE = 4000;

/** So long after a window has opened its first answers are there, and its parts stand still. */
const SETTLED = 1000;

/** So long after a double tap all has come of it. */
const OUTCOME = 1200;

/** "btn 1": the first from above that is called so. */
function meant(what: string): [name: string, place?: number] {
  const [, name, place] = /^(.+) (\d+)$/.exec(what) ?? [];
  return name ? [name, Number(place)] : [what];
}

const does: Record<string, (rest: string) => Promise<unknown>> = {
  /** Several parts can have one name, also on a notice that came meanwhile: it tells which was tapped. */
  async tap(what) {
    const [name, asked] = meant(what);
    const { text, place, count } = await client.tap(name, asked);
    const which = count > 1 ? `${name} ${place} of ${count}` : name;
    if (count > 1 || (text && text !== name)) console.log(`tapped ${which}: ${text}`);
  },
  async twice(what) {
    const [, ms, name = ''] = /^(\d+) (.*)$/.exec(what) ?? [];
    const place = /^at (\d+) (\d+)$/.exec(name);
    const { x, y } = place
      ? { x: Number(place[1]), y: Number(place[2]) }
      : await client.reach(...meant(name));
    asked.length = 0;
    const second = Date.now() + Number(ms);
    await page.mouse.click(x, y);
    await page.waitForTimeout(Math.max(0, second - Date.now()));
    await page.mouse.click(x, y);
    await page.waitForTimeout(client.server.network.delay + OUTCOME);
    console.log(`twice ${what}:`, asked.join(', ') || 'nothing asked');
  },
  /** "leave watchBtn, window 212": the answer comes when the player has moved on. */
  async leave(what) {
    const [, name = '', then = ''] = /^(.*?), (.*)$/.exec(what) ?? [];
    const { network } = client.server;
    const { delay } = network;
    network.delay = LATE;
    asked.length = 0;
    await client.tap(...meant(name));
    await take(then);
    console.log(`left ${name}:`, asked.join(', ') || 'nothing asked');
    await page.waitForTimeout(LATE);
    network.delay = delay;
  },
  async asked() {
    const times = new Map<string, number>();
    for (const request of asked.splice(0)) times.set(request, (times.get(request) ?? 0) + 1);
    const heaps = [...times].sort(([, a], [, b]) => b - a).map(([request, count]) => `${count} × ${request}`);
    console.log(`asked:\n${heaps.join('\n')}`);
  },
  files: (ms) =>
    page.route(/\/(resource|js)\//, async (route) => {
      // The page may close meanwhile.
      await page.waitForTimeout(Number(ms)).then(
        () => route.continue(),
        () => {},
      );
    }),
  slow: async (ms) => Object.assign(client.server.network, { delay: Number(ms) }),
  /** A place in the picture, where names don't tell: "at 560 890". */
  at(place) {
    const [x = 0, y = 0] = place.split(' ').map(Number);
    return page.mouse.click(x, y);
  },
  /** From one place to another: "drag 90 330 240 330". */
  async drag(way) {
    const [x = 0, y = 0, toX = 0, toY = 0] = way.split(' ').map(Number);
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(toX, toY, { steps: 8 });
    await page.waitForTimeout(300);
    await page.mouse.up();
  },
  /** Another screen, or the same one turned: "size 844 390". */
  size(what) {
    const [width = 0, height = 0] = what.split(' ').map(Number);
    return page.setViewportSize({ width, height });
  },
  /** Into the field that was tapped. */
  type: (text) => page.keyboard.type(text),
  see: (name) => client.waitFor(name),
  wait: (ms) => page.waitForTimeout(Number(ms)),
  back: () => page.evaluate('Main.onBackPressed()'),
  run: (code) => page.evaluate(code),
  drop: async () => client.server.drop(),
  dropAt: async (request) => client.server.dropAt(request as RequestName),
  async fail(what) {
    const [request, code] = what.split(' ');
    client.server.fail(request as RequestName, Number(code));
  },
  async console(line) {
    for (const player of players.of(account)) command(player, line);
  },
  pass: async (minutes) => letPass({ minutes: Number(minutes) }),
  async reload() {
    await buildClient();
    // As at the first time: without recent servers the client asks nothing.
    for (const player of players.of(account)) player.lastLogin = 0;
    await page.reload();
    await arrive();
  },
  async hold(what) {
    const [, name = '', ms] = /^(.*?)(?: (\d+))?$/.exec(what) ?? [];
    const { x, y } = await client.waitFor(name);
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.waitForTimeout(Number(ms ?? 1000));
    await page.mouse.up();
  },
  async window(what) {
    const [id, tab = 0, inner = 0] = what.split(' ');
    await page.evaluate(`openWindow('${id}', ${tab}, ${inner})`);
    await page.waitForFunction(`Common.ui.hasModule('${id}')`, null, { timeout: 10_000 }).catch(() => {
      throw new Error(`window ${id} does not open`);
    });
    await page.waitForTimeout(SETTLED);
  },
  async film(what) {
    const [, name = '', count, ms, step = ''] = /^(\S+) (\d+) (\d+) ?(.*)$/s.exec(what) ?? [];
    await film(page, `test/shots/${name}.png`, Number(count), Number(ms), await cuesOf(step));
    console.log(`test/shots/${name}.png`);
  },
  async shot(name) {
    // Frames are drawn rarely here. What has left the graphics card meanwhile is back with the next one.
    await page.evaluate('drawNow()');
    await page.waitForTimeout(300);
    await client.shot(name || 'look');
    console.log(`test/shots/${name || 'look'}.png`);
    for (const button of new Set(await client.covered())) console.log('out of reach:', button);
  },
};

/** How long a finger rests on what it taps, and moves when it drags. */
const TAP = 80;
const DRAG = 240;

/** A step as it goes on in the time of a film. */
async function cuesOf(step: string): Promise<Cue[]> {
  const { mouse } = page;
  const [, name = '', what = ''] = /^(\S+) ?(.*)$/s.exec(step) ?? [];
  const [x = 0, y = 0, toX = 0, toY = 0] = what.split(' ').map(Number);
  const down = async (x: number, y: number) => {
    await mouse.move(x, y);
    await mouse.down();
  };
  if (name === 'tap' || name === 'at') {
    const place = name === 'at' ? { x, y } : await client.reach(...meant(what));
    return [
      { at: 0, act: () => down(place.x, place.y) },
      { at: TAP, act: () => mouse.up() },
    ];
  }
  if (name === 'drag') {
    const moves = Array.from({ length: DRAG / 16 }, (_, i): Cue => {
      const share = (i * 16) / DRAG;
      return { at: i * 16, act: () => mouse.move(x + (toX - x) * share, y + (toY - y) * share) };
    });
    return [{ at: 0, act: () => down(x, y) }, ...moves, { at: DRAG, act: () => mouse.up() }];
  }
  return step ? [{ at: 0, act: () => take(step) }] : [];
}

/** Until the player stands on the main screen. */
async function arrive(): Promise<void> {
  if (newcomer) return;
  await client.waitFor('MainScenePanel');
  await page.waitForTimeout(500);
}

async function take(step: string): Promise<void> {
  const [, name = '', what = ''] = /^(\S+) ?(.*)$/s.exec(step) ?? [];
  const act = does[name];
  if (!act) throw new Error(`no step "${name}"; there are ${Object.keys(does).join(', ')}`);
  const result = await act(what);
  if (name === 'run' || name === 'see') console.log(step, '→', result);
}

/** What the page has said since the last time. */
function listen(): void {
  const said = client.lines.splice(0).filter((line) => !/^\[vite\]|GL Driver|loadPro_/.test(line));
  console.log(said.slice(-15).join('\n'));
  for (const error of client.errors) console.error('page error:', error);
}

let failed = false;
try {
  if (account === '-' || (account.split(' ')[0] ?? '') in does)
    throw new Error(`who plays? "${account}" is a step: the account comes first`);
  await arrive();
  for (const step of steps.filter((one) => one !== '-')) {
    await take(step);
    if (client.errors.length > 0) throw new Error(`the page fails at "${step}"`);
  }
} catch (error) {
  failed = true;
  console.error(error);
}
listen();
if (steps.includes('-')) {
  for await (const line of createInterface({ input: process.stdin })) {
    if (line === 'end') break;
    client.errors.length = 0;
    await take(line).catch(console.error);
    listen();
  }
}
failed ||= client.errors.length > 0;
await closeWorld();
process.exit(failed ? 1 : 0);
