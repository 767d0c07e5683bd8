import { rmSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build, type Plugin } from 'vite';
import { NEWEST } from '../../sandbox/account/servers';
import { calendar, letPass } from '../../sandbox/server/clock';
import { command } from '../../sandbox/server/console';
import { tutorialOf } from '../../sandbox/server/login/guide';
import { players } from '../../sandbox/server/Player';
import { type Sandbox, startSandbox } from '../../sandbox/start';
import type { Main } from '../../src/core/boot/Main';
import type { Button, Container, DisplayObject } from '../../src/engine';
import { chromiumPath } from './chromium';

/**
 * Runs the built client in a real browser, against the sandbox.
 *
 *     const client = await openClient();
 *     await client.waitFor('MailModule');
 *     await client.tap('claimBtn');
 *     client.server.drop();
 */

/** An object on the stage, found by its class, its name, its clip or the text that it shows. */
export interface Found {
  name: string;
  type: string;
  text: string;
  /** Its middle, in points of the page. */
  x: number;
  y: number;
  /** Its place among all objects that match, from the top of the screen, and how many there are. */
  place: number;
  count: number;
}

/** On a busy machine everything takes ten times as long. */
const PATIENCE = Number(process.env.PATIENCE ?? 40_000);

/** Each run has a build of its own, so that no other run removes scripts that a page is loading. */
const BUILT = `.cache/built/${process.pid}`;

/**
 * Lets code that runs in the page open windows, follow links and reach panels: `openWindow('212')`. As in development,
 * the console also names whatever the game asks for and no feature offers.
 */
const handles: Plugin = {
  name: 'handles',
  config: () => ({ define: { 'import.meta.env.DEV': 'true' } }),
  transform: (code, id) =>
    id.endsWith('/src/main.ts')
      ? `import { Common } from './core/Common';
         import { BattleDefinition } from './campaign/BattleDefinition';
         import { fightStage } from './campaign/fightStage';
         import { offered } from './core/features';
         import { panel, withPanel } from './core/panels';
         import { GuideManager } from './ui/managers/GuideManager';
         import { RoleData } from './heroes/RoleData';
         import { editTeam } from './battle/startBattle';
         import { WarData } from './battle/WarData';
         import { openHero } from './ui/window/openHero';
         import { openWindow } from './ui/window/openWindow';
         import { openProfile } from './ui/window/openProfile';
         ${code}
         const fight = (stage) => fightStage(BattleDefinition.instance.row(stage));
         const hero = (place, tab) => openHero(RoleData.instance.heroList[place], tab);
         Object.assign(window, { hero, Common, panel, withPanel, openWindow, openProfile, editTeam, GuideManager, fight, RoleData, WarData, offered });`
      : undefined,
};

/**
 * Replaces modules that are not written yet with empty ones. So you can look at your own screen while others are in
 * the middle of theirs.
 */
const gaps: Plugin = {
  name: 'gaps',
  config: () => ({ build: { rolldownOptions: { shimMissingExports: true } } }),
  resolveId: {
    order: 'pre',
    async handler(source, importer, options) {
      if (!importer || !source.startsWith('.')) return null;
      const found = await this.resolve(source, importer, { ...options, skipSelf: true });
      if (found) return found;
      console.log(`missing: ${source} in ${importer.split('/src/').pop()}`);
      return `\0gap:${source}`;
    },
  },
  load: (id) => (id.startsWith('\0gap:') ? 'export default {}' : undefined),
};

/**
 * Builds the client as players get it. A page that is open gets the new build when it reloads. In tests a missing
 * module is an error.
 */
export async function buildClient(): Promise<void> {
  await build({
    logLevel: 'error',
    plugins: process.env.VITEST ? [handles] : [handles, gaps],
    build: { outDir: BUILT, reportCompressedSize: false },
  });
}

const NINE = 9;

/**
 * What the console says when something is wrong. The sandbox always sends data, so an answer without any comes from a
 * command that failed.
 */
const FAULTS = ['an answer without data', 'Nobody offers'];

let browser: Browser | undefined;
const sandboxes = new Map<boolean, Sandbox>();

async function world(sources: boolean): Promise<[Browser, Sandbox]> {
  let sandbox = sandboxes.get(sources);
  if (!sandbox) {
    if (!sources) await buildClient();
    sandbox = await startSandbox({ port: 0, built: sources ? undefined : BUILT });
    sandboxes.set(sources, sandbox);
    // Each test begins at nine in the morning, before anything that comes at a fixed hour.
    letPass({ hours: (NINE - calendar().hour + 24) % 24 });
  }
  browser ??= await chromium.launch({
    executablePath: chromiumPath(),
    args: ['--no-sandbox', '--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
  return [browser, sandbox];
}

/** Call it in `afterEach` if a file opens many clients, because all of them go on drawing. */
export async function closeClients(): Promise<void> {
  await Promise.all(browser?.contexts().map((context) => context.close()) ?? []);
}

/** Call it in `afterAll`. */
export async function closeWorld(): Promise<void> {
  await browser?.close();
  browser = undefined;
  for (const sandbox of sandboxes.values()) await sandbox.close();
  sandboxes.clear();
  rmSync(BUILT, { recursive: true, force: true });
}

/**
 * How many ms pass between two frames that are drawn, except for screenshots. Without a graphics card a frame takes a
 * third of a second of work, and nobody looks.
 */
const DRAWN = 10_000;

/** Runs in the page, before its scripts. The game goes on as usual, only its picture lags behind. */
function drawRarely(pause: number): void {
  const world = window as unknown as { Main?: { app?: { renderer: Renderer } }; drawNow(): Promise<void> };
  let last = -pause;
  let drawn = () => {};
  world.drawNow = () => {
    last = -pause;
    // A page without the game draws no frame, so there the wait is short.
    return new Promise((done) => {
      drawn = done;
      setTimeout(done, world.Main?.app ? 5000 : 1000);
    });
  };
  const search = setInterval(() => {
    const renderer = world.Main?.app?.renderer;
    if (!renderer) return;
    clearInterval(search);
    const render = renderer.render.bind(renderer);
    renderer.render = (root) => {
      if (performance.now() - last < pause) return;
      last = performance.now();
      render(root);
      drawn();
    };
  }, 50);
}

interface Renderer {
  render(root: unknown): void;
}

export interface ClientOptions {
  width?: number;
  height?: number;
  pixelRatio?: number;
  /** Each account is another player: "stage40" has won 40 stages, "veteran" has played for months. */
  account?: string;
  /**
   * Whether the player has no character yet. They come to the login screen, and get the tutorial. All other players
   * go straight into the game and know the tutorial.
   */
  newcomer?: boolean;
  /** The channel, if it is not the usual one. See `Channel`. */
  edition?: string | undefined;
  /** Whether to serve the sources as `npm start` does, so that the page can import any module of the client. */
  sources?: boolean;
  /** The path of another page than the game's. */
  path?: string;
  /** The phone's time zone, such as "Asia/Kolkata". Without it, the server's. */
  zone?: string;
  /** How many frames a second the game runs. */
  fps?: number;
  /** Whether to draw every frame, as a phone does. That is much work for the machine. */
  draws?: boolean;
  /** Gets the page ready before it opens. */
  prepare?: (page: Page) => Promise<unknown>;
}

/** Runs in the page. Many channels have hosts of their own. Here all of them are the sandbox. */
function stayHere(): void {
  const { fetch, WebSocket } = window;
  const here = (url: string) =>
    url.replace(/^https:.*?example.com\/(?:[\w-]+\/(?=resource\/))?(openapi)?/, (_, service) =>
      service ? 'account/openapi' : '',
    );
  window.fetch = (url, options) => fetch(here(String(url)), options);
  window.WebSocket = class extends WebSocket {
    constructor(url: string | URL) {
      super(String(url).replace(/^wss:.*url=/, 'ws://'));
    }
  };
}

/** Runs in the page, and makes it that of another channel. */
function playEdition(edition: string): void {
  // Otherwise the page would set its own channel.
  Object.defineProperty(window, 'pf', { get: () => edition, set() {} });
  // On some channels the app logs in, or checks what players write, when the page asks for it.
  Object.assign(window, {
    loginPf: () => setTimeout(() => main.login()),
    kpMsgSecCheck: () => setTimeout(() => main.kpMsgSecCheck(1)),
  });
  // The apps of these channels hand over the token under other names, and some also the account.
  let main: {
    loginVars: { token?: string; open_id?: string };
    login(): void;
    kpMsgSecCheck(result: number): void;
  };
  const byOtherNames = (names: string[]) =>
    Object.fromEntries(
      names.map((name) => [name, { get: () => main.loginVars.token, set() {}, enumerable: true }]),
    );
  Object.defineProperty(window, 'Main', {
    get: () => main,
    set(value) {
      main = value;
      Object.defineProperties(main.loginVars, byOtherNames(['code', 'access_token', 'userId']));
      main.loginVars.open_id = new URLSearchParams(location.search).get('account') ?? undefined;
      // One channel loads nothing before it knows the player.
      main.login();
    },
  });
}

export async function openClient(options: ClientOptions = {}): Promise<Client> {
  const { width = 360, height = 639, pixelRatio = 1, account = 'tester', path = '', fps = 20 } = options;
  const [browser, sandbox] = await world(options.sources ?? false);
  if (!options.newcomer) {
    const player = players.of(account)[0] ?? players.add(account);
    const stage = Number(/^stage(\d+)$/.exec(account)?.[1] ?? 0);
    if (stage)
      for (const order of [`stage|${stage + 1}`, `level|${8 + (stage >> 1)}`]) command(player, order);
    // If an account has no recent servers, the client enters the newest one without asking.
    Object.assign(player, { msid: NEWEST, lastLogin: 0 });
    // The first tutorial, and the lessons after a defeat.
    for (const group of [1, 106, 107]) tutorialOf(player)[group] = 100;
  }
  const page = await browser.newPage({
    viewport: { width, height },
    deviceScaleFactor: pixelRatio,
    timezoneId: options.zone,
  });
  page.setDefaultTimeout(PATIENCE);
  // `tsx` adds calls of this function to others, even to those that run in the page.
  await page.addInitScript('window.__name = (fn) => fn');
  // Tests with a `path` check what their page draws, so there every frame counts.
  if (!path && !options.draws) {
    await page.addInitScript(
      `requestAnimationFrame = (draw) => setTimeout(() => draw(performance.now()), ${1000 / fps});
       cancelAnimationFrame = clearTimeout;`,
    );
    await page.addInitScript(drawRarely, DRAWN);
    const screenshot = page.screenshot.bind(page);
    page.screenshot = async (how) => {
      await page.evaluate('drawNow()');
      // No frames are drawn during the screenshot. Without a graphics card they would pile up before it.
      await page.evaluate(`window.draw = requestAnimationFrame; window.later = [];
        requestAnimationFrame = (frame) => later.push(frame);`);
      await page.waitForTimeout(100);
      try {
        return await screenshot(how);
      } finally {
        await page.evaluate('requestAnimationFrame = draw; later.forEach((frame) => draw(frame));');
      }
    };
  }
  // The client must run without these, because the oldest browsers that it supports lack them.
  await page.addInitScript(
    'delete Array.prototype.at; delete String.prototype.at; delete Object.hasOwn; delete window.structuredClone',
  );
  if (!path) await page.addInitScript(stayHere);
  if (options.edition) await page.addInitScript(playEdition, options.edition);
  await options.prepare?.(page);
  const client = new Client(page, sandbox);
  const url = new URL(path, sandbox.url);
  url.searchParams.set('account', account);
  await page.goto(url.href);
  return client;
}

export class Client {
  /** The lines that the page has written to its console. */
  readonly lines: string[] = [];
  /** The errors in the page. */
  readonly errors: string[] = [];

  constructor(
    readonly page: Page,
    private readonly sandbox: Sandbox,
  ) {
    page.on('console', (line) => {
      this.lines.push(line.text());
      if (FAULTS.some((fault) => line.text().includes(fault))) this.errors.push(line.text());
    });
    page.on('pageerror', (error) => this.errors.push(String(error)));
  }

  /** The game server, which does what a test tells it to. */
  get server() {
    return this.sandbox.game;
  }

  /** The topmost visible object with this class, name, clip or text, or nothing if there is none. */
  find(wanted: string): Promise<Found | undefined> {
    return this.page.evaluate(findOnStage, { wanted });
  }

  waitFor(wanted: string, timeout = PATIENCE): Promise<Found> {
    return this.seek({ wanted }, timeout);
  }

  /**
   * Waits until the object stands still and a finger could reach it. Of several it is the one on top, unless a place
   * is given.
   */
  reach(wanted: string, place?: number): Promise<Found> {
    return this.seek({ wanted, place, reachable: true }, PATIENCE);
  }

  /** Taps the middle of the object as soon as a finger could reach it, and returns the object. */
  async tap(wanted: string, place?: number): Promise<Found> {
    const found = await this.reach(wanted, place);
    await this.page.mouse.click(found.x, found.y);
    return found;
  }

  private async seek(search: Search, timeout: number): Promise<Found> {
    try {
      const found = await this.page.waitForFunction(findOnStage, search, { timeout });
      return (await found.jsonValue()) as Found;
    } catch (cause) {
      await this.shot('missed');
      throw new Error(`"${search.wanted}" did not come: see test/shots/missed.png`, { cause });
    }
  }

  /** Waits until the console has a line with the text, from a given line on. */
  async waitForLine(text: string, from = 0, timeout = PATIENCE): Promise<void> {
    const end = Date.now() + timeout;
    while (!this.lines.slice(from).some((line) => line.includes(text))) {
      if (Date.now() > end) throw new Error(`no line "${text}" among:\n${this.lines.slice(from).join('\n')}`);
      await this.page.waitForTimeout(20);
    }
  }

  /** Buttons that no tap can reach, because another part of the same screen covers them. */
  covered(): Promise<string[]> {
    return this.page.evaluate(findCovered);
  }

  /** Writes test/shots/<name>.png, with what the player sees now. */
  async shot(name: string): Promise<void> {
    await this.page.screenshot({ path: `test/shots/${name}.png` });
  }
}

/** Runs in the page, for `covered`. */
function findCovered(): string[] {
  const app = (window as unknown as { Main?: typeof Main }).Main?.app;
  if (!app) return [];
  const { stage } = app;
  const upwards = (object: DisplayObject) => {
    const line: DisplayObject[] = [];
    for (let o: DisplayObject | null = object; o; o = o.parent) line.push(o);
    return line;
  };
  const nameOf = (o: DisplayObject) => `${o.constructor.name} ${o.name}`.trim();
  const look = (object: DisplayObject): string[] => {
    const { touchChildren = true, children = [] } = object as Container;
    if (!object.visible || object.alpha === 0) return [];
    const isButton = 'face' in object;
    if (!isButton) return touchChildren ? children.flatMap(look) : [];
    if (!object.touchEnabled && !touchChildren) return [];
    const { x, y } = object.toStage(object.width / 2, object.height / 2);
    const line = upwards(object);
    // A scroller hides what lies beyond its edges.
    const isHidden = [stage, ...line.filter((o) => 'scrollV' in o)].some((frame) => {
      const at = frame.fromStage(x, y);
      return !at || at.x < 0 || at.y < 0 || at.x > frame.width || at.y > frame.height;
    });
    if (isHidden || (object as Button).enabled === false) return [];
    const over = upwards(stage.objectAt(x, y));
    const at = over.findIndex((o) => line.includes(o));
    const shared = over[at];
    // Windows and popups may cover one another.
    const isLayer = !shared || ['Stage', 'Container'].includes(shared.constructor.name);
    if (isLayer || shared === object || over.slice(0, at).some((o) => 'above' in o)) return [];
    return [`${line.slice(0, 2).map(nameOf).join(' of ')} lies under ${nameOf(over[0]!)}`];
  };
  return look(stage);
}

interface Search {
  wanted: string;
  /** Which of several it is, from the top of the screen. */
  place?: number;
  /** Whether it must stand still where a finger reaches it. */
  reachable?: boolean;
}

/** Runs in the page, for `find`, `waitFor` and `reach`. */
function findOnStage({ wanted, place, reachable }: Search): Found | undefined {
  const world = window as unknown as { Main?: typeof Main; lastPlace?: string; looks?: number };
  const app = world.Main?.app;
  if (!app) return undefined;
  const box = app.canvas.getBoundingClientRect();
  /** The objects that lie above the one that is being checked. */
  const above = new Set<DisplayObject>();
  /** Whether nobody can tap this point of an object: it lies outside the screen, or a scroller hides it. */
  const isCut = (object: DisplayObject, x: number, y: number) => {
    if (x < 0 || y < 0 || x > app.stage.width || y > app.stage.height) return true;
    for (let o = object.parent; o; o = o.parent) {
      const at = 'scrollV' in o && o.fromStage(x, y);
      if (at && (at.x < 0 || at.y < 0 || at.x > o.width || at.y > o.height)) return true;
    }
    return false;
  };
  const isReached = (object: DisplayObject, x: number, y: number) => {
    if (isCut(object, x, y)) return false;
    const touched = app.stage.objectAt(x, y);
    let o: DisplayObject | null = touched;
    while (o && o !== object) o = o.parent;
    const isThere = o || !above.has(touched);
    return isThere && (object as Button).enabled !== false && app.stage.takesTaps(x, y);
  };
  /** All objects that match, the one on top first. */
  const all: Omit<Found, 'place' | 'count'>[] = [];
  /** Whether this object matches, or something in it does. */
  const look = (object: DisplayObject): boolean => {
    if (!object.visible) return false;
    const inside = [...((object as Container).children ?? [])].reverse().filter(look);
    above.add(object);
    if (inside.length > 0) return true;
    const type = object.constructor.name;
    const { text, label, res } = object as { text?: unknown; label?: unknown; res?: unknown };
    const shown = [text, label].find((value) => typeof value === 'string') as string | undefined;
    const { x, y } = object.toStage(object.width / 2, object.height / 2);
    const isMeant = [type, object.name, res, shown].includes(wanted);
    if (!isMeant || (reachable && !isReached(object, x, y))) return false;
    all.push({
      name: object.name,
      type,
      text: shown ?? '',
      x: box.left + x * app.scale,
      y: box.top + app.top + y * app.scale,
    });
    return true;
  };
  look(app.stage);
  const fromAbove = [...all].sort((a, b) => a.y - b.y || a.x - b.x);
  const one = place ? fromAbove[place - 1] : all[0];
  const found = one && { ...one, place: fromAbove.indexOf(one) + 1, count: all.length };
  if (!found || !reachable) return found;
  const spot = `${wanted} ${found.x} ${found.y}`;
  // A screen that has just opened stands still for a frame or two before it moves.
  world.looks = world.lastPlace === spot ? (world.looks ?? 0) + 1 : 0;
  world.lastPlace = spot;
  return world.looks >= 3 ? found : undefined;
}
