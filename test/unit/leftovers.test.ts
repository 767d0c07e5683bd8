import { expect, test } from 'vitest';
import { Constants } from '../../src/core/Constants';
import { RmList } from '../../src/core/net/RmList';
import { Fun } from '../../src/core/tables/Fun';

const sources = import.meta.glob(['../../src/**/*.ts', '../../sandbox/**/*.ts', '../browser/*.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
}) as Record<string, string>;

/** Names that nothing uses yet, kept for later. */
const WAIT = ['CopyModel', 'ReConnectPanel', 'BossRWRender1', 'TabRender1', 'TabRender2'];
/** Windows of other editions. */
const ELSEWHERE = ['UI_ID_GOODLUCK', 'UI_ID_GUAJI', 'UI_ID_MIJING'];

/** How often each name stands in a group of files. Comments and texts don't count. */
function namesIn(part: RegExp): Map<string, number> {
  const names = new Map<string, number>();
  for (const [file, text] of Object.entries(sources)) {
    const code = part.test(file) ? text.replace(/\/\*.*?\*\/|\/\/[^\n]*|'[^'\n]*'/gs, '') : '';
    for (const name of code.match(/\w+/g) ?? []) names.set(name, (names.get(name) ?? 0) + 1);
  }
  return names;
}

// After a feature was taken out, this finds what else belonged to it.
test('everything that the client exports, and each function of the game, is used somewhere', () => {
  const exported = Object.entries(sources).flatMap(([file, text]) =>
    file.includes('/src/')
      ? (text.match(/(?<=^export (abstract )?(class|const|function|enum|interface|type) )\w+/gm) ?? [])
      : [],
  );
  const names = namesIn(/./);
  const alone = [...new Set([...exported, ...Object.keys(Fun), ...Object.keys(Constants)])].filter(
    (name) => names.get(name) === 1,
  );
  expect(alone.sort()).toEqual([...WAIT, ...ELSEWHERE].sort());
});

test('the sandbox only answers requests that the client makes', () => {
  const [client, server] = [namesIn(/src\/(?!.*(RmList|\.test)\.ts)/), namesIn(/sandbox\/(?!.*\.test\.ts)/)];
  expect(Object.keys(RmList).filter((name) => server.has(name) && !client.has(name))).toEqual([]);
});
