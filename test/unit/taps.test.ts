/*
 * Runs every server command of the client without a server and watches what it sends, changes and
 * opens. The commands are gathered once, from the exports and from what the controllers register.
 * The first test swaps in a real `Outbox` to count requests. The second answers each request at
 * once and records what opens. Both replace parts of `Common`, and the second relies on the
 * features that gathering the commands has installed.
 */
import { inspect } from 'node:util';
import { afterAll, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { install } from '../../src/app/install';
import { WarData } from '../../src/battle/WarData';
import { WarType } from '../../src/battle/WarType';
import { Common } from '../../src/core/Common';
import { Constants } from '../../src/core/Constants';
import { allFeatures, offered, setFeatures } from '../../src/core/features';
import { FrontController } from '../../src/core/mvc/FrontController';
import type { CommandClass } from '../../src/core/mvc/ICommand';
import type { MvcEvent } from '../../src/core/mvc/MvcEvent';
import { Outbox } from '../../src/core/net/Outbox';
import { ServerCommand } from '../../src/core/net/ServerCommand';
import { Popup } from '../../src/ui/popups/Popup';

// Answers load the panels that show them. This lets them finish.
afterAll(() => vi.dynamicImportSettled());

type Module = Record<string, { prototype?: unknown; readonly instance?: unknown }>;

const modules = import.meta.glob('../../src/**/*{Controller,Commands,Command,Data,Settings,enterGame}.ts', {
  eager: true,
}) as Record<string, Module>;
const sources = import.meta.glob(['../../src/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
}) as Record<string, string>;

const exported = Object.values(modules).flatMap((module) => Object.entries(module));
/**
 * Picks the exports that are classes derived from `base`. Constants and plain functions drop out,
 * as their prototype isn't one of its kind.
 */
const extending = (base: { prototype: object }) =>
  exported.flatMap(([, one]) => (one?.prototype instanceof (base as never) ? [one] : []));

/**
 * Kept for the second test, so that the features are installed and the controllers listen only
 * once.
 */
let known: (new () => ServerCommand)[] | undefined;

/** All commands that ask the server for something: those of the controllers, and those that others run. */
function commands(): (new () => ServerCommand)[] {
  if (known) return known;
  const found = new Set<unknown>(extending(ServerCommand));
  // Instead of registering a command, a controller now hands it over here. This also finds
  // commands that their files don't export. It has to be in place before `listen` runs.
  vi.spyOn(FrontController.prototype, 'addCommand').mockImplementation((_, command) => {
    if ((command as CommandClass).prototype instanceof ServerCommand) found.add(command);
  });
  install();
  for (const controller of extending(FrontController))
    (controller as unknown as typeof FrontController).listen();
  known = [...found] as (new () => ServerCommand)[];
  return known;
}

/** An event that has some value for every field. */
const event = new Proxy({} as MvcEvent, { get: () => [{ id: 7, pid: 7 }] });

/**
 * Writes out the instances of all exported `...Data` classes, so that two moments can be compared
 * as text. Changes nested deeper than `depth` go unseen. Arrays are written in full, because
 * `inspect` would otherwise cut them off at 100 items.
 */
const state = () =>
  inspect(
    exported.flatMap(([name, one]) => (name.endsWith('Data') ? [one.instance] : [])),
    { depth: 3, maxArrayLength: null, breakLength: Number.POSITIVE_INFINITY },
  );

test('a command asks the server once, however often it is tapped, and changes nothing before the answer', () => {
  const all = commands();
  // Finds the commands by their text as well, so that one that nobody exports or registers can't
  // slip past the test unnoticed.
  const written = Object.values(sources).flatMap((text) =>
    [...text.matchAll(/^(?:export )?class (\w+) extends Server(?:Command|Query)\b/gm)].map(
      ([, name]) => name,
    ),
  );
  const names = new Set(all.map(({ name }) => name));
  expect(
    written.filter((name) => !names.has(name!)),
    'export them, or their controller',
  ).toEqual([]);

  // Some commands only ask during a battle.
  WarData.instance.begin(WarType.TYPE4, {});
  const faults: string[] = [];
  // Taken after the battle has begun, so that this isn't blamed on the first command.
  let before = state();
  for (const Command of all) {
    let sent = 0;
    // Each command gets an outbox of its own, so a request still waiting from one can't hold back
    // the next.
    const outbox = new Outbox(() => sent++, new Map());
    Common.service.request = (request) => outbox.add({ ...request, token: 1 });
    if (new Command().goesOut === 'always') continue;
    // Each tap makes a new command, as in the game, so the second one can't be held back by a
    // field of the first. No answer comes in between.
    for (let taps = 0; taps < 2; taps++) new Command().execute(event);
    if (sent !== 1) faults.push(`${Command.name} sends ${sent} requests`);
    const after = state();
    if (after !== before) faults.push(`${Command.name} changes the state`);
    // Later commands are measured from here, so that one change is reported only once.
    before = after;
  }
  expect(faults).toEqual([]);
});

/** Replaces all that can open. Returns the list that gets the name of each popup, window and scene that does. */
function openings(): string[] {
  const opened: string[] = [];
  const note = (name: string) => () => void opened.push(name);
  const panels = Object.entries(offered('panels')).map(([name, offer]) => {
    // Any method that is called on this panel notes the panel's name, whatever the method is.
    const noted = new Proxy({}, { get: () => note(name) });
    return [name, 'instance' in offer ? offer : () => ({ instance: noted })];
  });
  // The features lose their own panels, so that only the replaced ones are offered.
  const others = allFeatures().map((feature) => ({ ...feature, panels: {} }));
  setFeatures([...others, { panels: Object.fromEntries(panels) }]);
  Object.assign(Popup.prototype, {
    putOnTop(this: Popup) {
      opened.push(this.constructor.name);
    },
  });
  const showScene = (id: string) => void opened.push(`scene ${id}`);
  // The player counts as standing in a battle from here on.
  Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_WAR, showScene };
  Common.ui = { ...Common.ui, showUI: (id) => void opened.push(`window ${id}`) };
  return opened;
}

/** Commands that lead into the game, wherever the connection was lost. */
const ENTERING = ['LoginCommand', 'LoginGameCommand', 'CreateRoleCommand'];
/** Panels that wait for the end of a battle by themselves. */
const WAITS = ['RecruitGetPanel'];

test('an answer opens nothing over a battle that the player has entered meanwhile', () => {
  // Silences the warnings about answers without data.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // This has to come before `openings`, because gathering the commands installs the features whose
  // panels are replaced there.
  const all = commands().filter(({ name }) => !ENTERING.includes(name));
  useTables();
  const opened = openings();
  const events = [event, { data: {} }, {}] as MvcEvent[];
  // No data, an empty list, a list with one row, and an object with such a list in every field.
  // With the failed answer that makes five, and with three events each command runs 15 times.
  const replies = [undefined, [], [{ id: 7 }], new Proxy({}, { get: () => [{ id: 7, pid: 7 }] })];
  const answers = [...replies.map((reply) => [true, reply] as const), [false, { errorCode: 7 }] as const];
  const opensWhere = (isThere: boolean) => {
    const faults = new Set<string>();
    for (const Command of all) {
      // Empties the list in place, because the replaced functions hold on to this very array.
      opened.length = 0;
      for (const asked of events) {
        for (const [ok, reply] of answers) {
          // The inner function tells a command, when its answer comes, whether the player is still
          // where the request was made.
          Common.ui.whereabouts = () => () => isThere;
          // Answers within the call itself, so what the callback opens directly is noted before
          // `opened` is read.
          Common.service.request = (request) =>
            request.callback?.call(request.thisObj as undefined, ok, reply, request as never);
          try {
            // What was opened before an error still counts, since it is in the list already.
            new Command().execute(asked);
          } catch {
            // Not every command can read every answer.
          }
        }
      }
      for (const name of opened) if (!WAITS.includes(name)) faults.add(`${Command.name} opens ${name}`);
    }
    return [...faults];
  };
  // Shows that openings are noticed at all. Without this, the empty list below could also mean
  // that nothing was watched.
  expect(opensWhere(true).length).toBeGreaterThan(8);
  expect(opensWhere(false)).toEqual([]);
});
