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
 * Plays a few steps as some player and takes pictures, for a quick look at a screen while you make it:
 *
 *     npx tsx test/look.ts veteran 'window 212' 'shot mail' 'tap btn2' 'wait 500' 'shot claimed'
 *     npx tsx test/look.ts veteran --phone 'window 216 2' shot
 *     npx tsx test/look.ts stage40 shot                                a player who has won 40 stages
 *     npx tsx test/look.ts veteran 'size 360 800' 'window 216 2' shot
 *     npx tsx test/look.ts veteran --narrow shot                       the low layout of a web portal
 *     npx tsx test/look.ts veteran --edition=20010 shot                another channel, see `Channel`
 *     npx tsx test/look.ts veteran --storeless shot                    a browser that stores nothing
 *     npx tsx test/look.ts veteran --zone=Asia/Kolkata shot            a phone in another time zone than the server
 *     npx tsx test/look.ts anna --new shot                             a player who has no character yet
 *
 * `tap`, `see` and `hold NAME MS` take a class, the name of a part, or a text that shows. If several parts match,
 * `tap btn` takes the one on top, which in a list is the last, and says so: "btn 5 of 5". `tap btn 1` takes the first
 * from the top of the screen. There are also `at X Y`, `drag X Y X Y`, `type WORDS` and `back`.
 *
 * `run CODE` runs in the page. There you have `Common`, `panel`, `withPanel`, `openWindow`, `openProfile` and
 * `GuideManager`. `hero(0, 2)` opens the third page of the strongest hero, `editTeam(30)` the arena's defence.
 *
 * Pictures go to test/shots/. With each one it names the buttons that something else covers. Errors and texts of the
 * page follow at the end.
 *
 * `film NAME COUNT MS STEP` shows a step frame by frame, on one sheet: `film opening 16 40 tap btn2`.
 *
 * Players tap twice, and their lines are slow. Try both with each button that does something. `slow 500` lets answers
 * come half a second late. `twice 120 NAME`, or `twice 120 at 560 890`, taps twice within 120 ms and lists the
 * requests. `leave NAME, STEP` taps, moves on with that step, such as `window 212` or `run fight(3)`, and only then
 * lets the answer come: nothing may open there. `files 400` lets each picture and script come that much later.
 *
 * `asked` counts the requests since the last time, and so shows where there are too many.
 *
 * These steps are for the server: `console addItem|[item:102:50]` gives it an order, `pass 30` lets 30 minutes go by,
 * `drop` breaks the connection, `dropAt RECRUITCHOUJ` does so in place of that answer, and `fail RECRUITCHOUJ 1021`
 * refuses that request.
 *
 * With `-` it stays open and takes steps from standard input, one a line. `reload` shows what was edited since:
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
/** Runs in the page, and makes the browser one that stores nothing. */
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

/** The page's requests to the server, each with its payload. */
const asked: string[] = [];
page.on('websocket', (socket) =>
  socket.on('framesent', ({ payload }) => {
    const { command, payload: data } = readRequest(Buffer.from(payload));
    const [name] = Object.entries(RmList).find(([, number]) => number === command) ?? [command];
    asked.push(`${name} ${JSON.stringify(data)}`);
  }),
);

/** How many ms `leave` holds the answer back. By then the next screen is there. */
const LATE = 4000;

/** How many ms a window needs after it has opened, until its first answers are there and its parts stand still. */
const SETTLED = 1000;

/** How many ms it takes until nothing more comes of a double tap. */
const OUTCOME = 1200;

/** "btn 1" means the first part of that name, from the top of the screen. */
function meant(what: string): [name: string, place?: number] {
  const [, name, place] = /^(.+) (\d+)$/.exec(what) ?? [];
  return name ? [name, Number(place)] : [what];
}

const does: Record<string, (rest: string) => Promise<unknown>> = {
  /** Several parts can have the same name, even one on a notice that has just come. So this tells which was tapped. */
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
  /** "leave watchBtn, window 212": the answer arrives after the player has moved on. */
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
  /** "at 560 890" taps a point of the picture, where names don't help. */
  at(place) {
    const [x = 0, y = 0] = place.split(' ').map(Number);
    return page.mouse.click(x, y);
  },
  /** "drag 90 330 240 330" drags from one point to another. */
  async drag(way) {
    const [x = 0, y = 0, toX = 0, toY = 0] = way.split(' ').map(Number);
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(toX, toY, { steps: 8 });
    await page.waitForTimeout(300);
    await page.mouse.up();
  },
  /** "size 844 390" makes it another screen, or turns it. */
  size(what) {
    const [width = 0, height = 0] = what.split(' ').map(Number);
    return page.setViewportSize({ width, height });
  },
  /** Types into the field that was tapped. */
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
    // Without recent servers the client goes straight into the game, as at the first time.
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
    // Frames are rarely drawn here. This one brings back what the graphics card has dropped meanwhile.
    await page.evaluate('drawNow()');
    await page.waitForTimeout(300);
    await client.shot(name || 'look');
    console.log(`test/shots/${name || 'look'}.png`);
    for (const button of new Set(await client.covered())) console.log('out of reach:', button);
  },
};

/** How many ms a finger rests on what it taps, and how many a drag takes. */
const TAP = 80;
const DRAG = 240;

/** The parts of a step, each with its moment in the film. */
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

/** Waits until the player is on the main screen. */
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

/** Prints what the page has written to its console since the last time. */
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
