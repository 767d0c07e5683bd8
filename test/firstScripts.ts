import { build, type Rolldown } from 'vite';

/** The most bytes that all scripts before the login can have together. Scripts that come later don't count. */
export const MOST_BEFORE_LOGIN = 820_000;

export interface Script {
  name: string;
  /** Not compressed. */
  bytes: number;
  /** The files of the windows in it. */
  windows: string[];
}

/** Builds the client. Returns the scripts that load before the login, and those that follow before the game. */
export async function firstScripts(): Promise<{ login: Script[]; game: Script[] }> {
  const built = (await build({ logLevel: 'error', build: { write: false } })) as Rolldown.RolldownOutput;
  const chunks = new Map(
    built.output.flatMap((file) => (file.type === 'chunk' ? [[file.fileName, file]] : [])),
  );
  const seen = new Set<Rolldown.OutputChunk>();
  const withImports = (file: string): Rolldown.OutputChunk[] => {
    const chunk = chunks.get(file);
    if (!chunk || seen.has(chunk)) return [];
    seen.add(chunk);
    // The renderer loads a part of itself when it starts.
    const next = [...chunk.imports, ...(isRenderer(chunk) ? chunk.dynamicImports : [])];
    return [chunk, ...next.flatMap(withImports)];
  };
  const all = [...chunks.values()];
  const login = all.filter(({ isEntry }) => isEntry).flatMap(({ fileName }) => withImports(fileName));
  const install = all
    .filter(({ name }) => name === 'install')
    .flatMap(({ fileName }) => withImports(fileName));
  return { login: login.map(scriptOf), game: install.map(scriptOf) };
}

const isRenderer = ({ moduleIds }: Rolldown.OutputChunk) => moduleIds.some((id) => id.includes('/pixi.js/'));

const scriptOf = ({ name, code, modules }: Rolldown.OutputChunk): Script => ({
  name,
  bytes: Buffer.byteLength(code),
  windows: Object.entries(modules).flatMap(([id, { code: own }]) =>
    /class (\w+ )?extends Module\b/.test(own ?? '') ? id.replace(/^.*\/src\//, '') : [],
  ),
});
