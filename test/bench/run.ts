/**
 * Runs the benchmarks in Chromium: `npm run bench`, or `npm run bench -- list` for those with "list" in their
 * file's name. PORT sets where to look for a free port for its pages.
 *
 * Each file in `cases/` exports a `Case` (see case.ts):
 *
 *   export default {
 *     name: '2,000 moving images',
 *     limit: 1.25,
 *     ours(stage) {
 *       …fill the stage…
 *       return (frame) => { …what changes before each frame… };
 *     },
 *     bare(root) { …the same with PixiJS alone… },
 *   } satisfies Case;
 *
 * The limit is how many times as long as `bare` it may take. Without `bare` it is how many milliseconds of script a
 * frame may take: the usual frame, or with `worst` each single one.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { startSandbox } from '../../sandbox/start';
import { chromiumPath } from '../browser/chromium';
import { closeWorld } from '../browser/harness';
import { firstScripts, MOST_BEFORE_LOGIN } from '../firstScripts';
import type { Result } from './case';
import { pictureMemory, wayIn } from './phone';

const here = import.meta.dirname;
const port = Number(process.env.PORT ?? 5490);

const wanted = process.argv[2] ?? '';
const cases = readdirSync(join(here, 'cases')).filter(
  (file) => file.endsWith('.ts') && file.includes(wanted),
);

// The game's tables and pictures come from the sandbox.
const sandbox = await startSandbox({ port: 0, built: '.' });
const server = await createServer({
  root: join(here, '../..'),
  configFile: false,
  logLevel: 'error',
  server: {
    port,
    hmr: false,
    watch: null,
    proxy: { '/resource': sandbox.url },
    // Without these the browser's clock goes in steps of 0.1 ms.
    headers: { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' },
  },
});
await server.listen();
const browser = await chromium.launch({
  executablePath: chromiumPath(),
  args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--no-sandbox'],
});

/** The most megabytes of pictures, decoded and on the graphics card. The main screen must leave room for a window. */
const MOST_PICTURES = 150;
const MOST_ON_MAIN_SCREEN = 130;
/** Limits for the way to the main screen: the time against that of a bare page, and the kilobytes. */
const MOST_TIMES_BARE = 1.25;
const MOST_KILOBYTES = 1900;

let failed = false;

function judge(name: string, value: number, limit: number, unit: string, bad = 'FAT '): void {
  const ok = value <= limit;
  failed ||= !ok;
  const tell = (n: number) => (unit === '×' ? n.toFixed(2) : Math.round(n));
  console.log(`${ok ? 'ok  ' : bad}  ${name}: ${tell(value)} ${unit} (at most ${limit} ${unit})`);
}

try {
  for (const file of cases) {
    // Each case has its own page, so that none inherits the memory or the compiled code of another.
    const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
    page.on('pageerror', (error) => console.error(error));
    await page.goto(`${server.resolvedUrls?.local[0]}test/bench/index.html`);
    const result = await page.evaluate<Result, string>(
      (name) => (window as unknown as { run(name: string): Promise<Result> }).run(name),
      `./cases/${file}`,
    );
    const { name, value, unit, limit, detail } = result;
    const ok = value <= limit;
    failed ||= !ok;
    console.log(
      `${ok ? 'ok  ' : 'SLOW'}  ${name}: ${value.toFixed(2)}${unit} (at most ${limit}${unit})  ${detail}`,
    );
    await page.close();
  }
  if (!wanted) {
    const bytes = (await firstScripts()).login.reduce((sum, script) => sum + script.bytes, 0);
    judge('scripts before the login', bytes / 1000, MOST_BEFORE_LOGIN / 1000, 'KB');
    const { mainScreen, afterWindows } = await pictureMemory();
    judge('pictures in memory, on the main screen', mainScreen, MOST_ON_MAIN_SCREEN, 'MB');
    judge('pictures in memory, after all windows', afterWindows, MOST_PICTURES, 'MB');
    const { kilobytes, ratio } = await wayIn();
    judge('files before the main screen', kilobytes, MOST_KILOBYTES, 'KB');
    judge('to the main screen on a slow phone, against a bare page', ratio, MOST_TIMES_BARE, '×', 'SLOW');
  }
} finally {
  await closeWorld();
  await browser.close();
  await server.close();
  await sandbox.close();
}
process.exitCode = failed ? 1 : 0;
