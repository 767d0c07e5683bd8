import { build, type Rolldown } from 'vite';

/** All scripts that a player waits for before he can log in, together. Of the others there may be as many as you like. */
export const MOST_BEFORE_LOGIN = 820_000;

export interface Script {
  name: string;
  /** Unpacked. */
  bytes: number;
  /** The windows in it, by their files. */
  windows: string[];
}

/** Builds the client, and tells of the scripts that come before the login, and of those that follow before the game. */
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
    // The renderer fetches a part of itself when it starts.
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
