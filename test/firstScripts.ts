import { build, type Rolldown } from 'vite';

/** All scripts that a player waits for before he can log in, together. Of the others there may be as many as you like. */
export const MOST_BEFORE_LOGIN = 900_000;

/** Builds the client, and tells the bytes of those scripts, unpacked. */
export async function firstScripts(): Promise<{ name: string; bytes: number }[]> {
  const built = (await build({ logLevel: 'error', build: { write: false } })) as Rolldown.RolldownOutput;
  const chunks = new Map(
    built.output.flatMap((file) => (file.type === 'chunk' ? [[file.fileName, file]] : [])),
  );
  const first = new Set<Rolldown.OutputChunk>();
  const add = (file: string) => {
    const chunk = chunks.get(file);
    if (!chunk || first.has(chunk)) return;
    first.add(chunk);
    // The renderer fetches a part of itself when it starts.
    for (const next of [...chunk.imports, ...(isRenderer(chunk) ? chunk.dynamicImports : [])]) add(next);
  };
  for (const chunk of chunks.values()) if (chunk.isEntry) add(chunk.fileName);
  return [...first].map(({ name, code }) => ({ name, bytes: Buffer.byteLength(code) }));
}

const isRenderer = ({ moduleIds }: Rolldown.OutputChunk) => moduleIds.some((id) => id.includes('/pixi.js/'));
