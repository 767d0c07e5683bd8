import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

function scriptOf(bundle: Rolldown.OutputBundle, name: string): Rolldown.OutputChunk {
  const script = Object.values(bundle).find((file) => file.type === 'chunk' && file.name === name);
  if (script?.type !== 'chunk') throw new Error(`no script "${name}"`);
  return script;
}

/**
 * Tells the page which scripts to load, and in which order: the engine, then the client. Also writes the version,
 * which is part of the address of every resource.
 */
function manifest(): Plugin {
  return {
    name: 'manifest',
    apply: 'build',
    generateBundle(_options, bundle) {
      const script = (name: string) => scriptOf(bundle, name).fileName;
      const lists = { initial: [script('engine')], game: [script('main')] };
      const version = new Date().toISOString().replace(/\D/g, '').slice(0, 12);
      this.emitFile({ type: 'asset', fileName: 'manifest.json', source: JSON.stringify(lists) });
      this.emitFile({ type: 'asset', fileName: 'version.js', source: `window.versionId = '${version}';` });
    },
  };
}

/** Puts the page's own script into the page. The script is small, and nothing else can load before it has run. */
function wholePage(): Plugin {
  return {
    name: 'whole-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const { fileName, code } = scriptOf(bundle, 'index');
        delete bundle[fileName];
        return html.replace(/ crossorigin src="[^"]*"/, '').replace('></script>', () => `>${code}</script>`);
      },
    },
  };
}

/** When the sources are served, the renderer comes in one file instead of hundreds. */
function oneFile(): Plugin {
  const file = fileURLToPath(new URL('node_modules/pixi.js/dist/pixi.mjs', import.meta.url));
  return {
    name: 'one-file',
    apply: 'serve',
    config: () => ({ resolve: { alias: { 'pixi.js': file } } }),
  };
}

/** Keeps files with `import.meta.glob` out of the tests' cache. What they find can change while they stay the same. */
function freshGlobs(): Plugin {
  return {
    name: 'fresh-globs',
    configureVitest({ experimental_defineCacheKeyGenerator: cacheKey }) {
      cacheKey(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : undefined));
    },
  };
}

/**
 * Tests run in a time zone where it is about noon. They let hours pass, and a midnight in between would begin a new
 * day. The browsers that they start use the same zone.
 */
function noonZone(): string {
  const ahead = 12 - new Date().getUTCHours();
  return `Etc/GMT${ahead > 0 ? '-' : '+'}${Math.abs(ahead)}`;
}
if (process.env.VITEST) process.env.TZ = noonZone();

const LONG = /(functionGuides|leaks|tour)\.test/;

/** Starts with the browser tests that take minutes, so that the others run beside them. */
class LongFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isShort = ({ moduleId }: TestSpecification) => Number(!LONG.test(moduleId));
    return (await super.sort(files)).sort((a, b) => isShort(a) - isShort(b));
  }
}

/** How long a test waits for what has to come, in ms. With all cores busy, everything takes many times as long. */
const PATIENCE = 100_000;
/**
 * A shorter wait for runs of a single folder. A developer has just changed something there, and wants a quick answer.
 */
const SOON = 15_000;
const isPart = process.argv.some((word) => /^(src|sandbox)\b/.test(word));

const classes = { class: true, function: false };

export default defineConfig({
  base: './',
  plugins: [manifest(), wholePage(), oneFile(), freshGlobs()],
  // Libraries are served as they are. Several servers that bundle them at once would undo each other's work.
  optimizeDeps: { noDiscovery: true },
  build: {
    // Web views of phones that are five years old.
    target: ['es2020', 'chrome87', 'safari14'],
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      input: {
        index: 'index.html',
        engine: 'src/engine/index.ts',
        main: 'src/main.ts',
      },
      preserveEntrySignatures: 'allow-extension',
      output: {
        entryFileNames: 'js/[name]-[hash].js',
        chunkFileNames: 'js/[name]-[hash].js',
        // Panels are closed by their class names, and tests find parts by them.
        minify: { compress: { keepNames: classes }, mangle: { keepNames: classes } },
      },
    },
  },
  test: {
    experimental: { fsModuleCache: true },
    setupFiles: ['test/patience.ts'],
    env: { PATIENCE: String(PATIENCE) },
    expect: { poll: { timeout: PATIENCE } },
    testTimeout: 9 * PATIENCE,
    hookTimeout: 2 * PATIENCE,
    sequence: { sequencer: LongFirst },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'test/unit/**/*.test.ts'],
          setupFiles: ['test/setup.ts'],
          env: { PATIENCE: String(isPart ? SOON : PATIENCE) },
          testTimeout: 2 * PATIENCE,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['test/browser/**/*.test.ts'],
          globalSetup: 'test/browser/chromium.ts',
          // After the unit tests, which take all cores.
          maxWorkers: 6,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
