import { expect, test } from 'vitest';
import { Constants } from '../../src/core/Constants';
import { RmList } from '../../src/core/net/RmList';
import { Fun } from '../../src/core/tables/Fun';

const sources = import.meta.glob(['../../src/**/*.ts', '../../sandbox/**/*.ts', '../browser/*.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
}) as Record<string, string>;

/** These wait for somebody to open or to extend them. */
const WAIT = ['CopyModel', 'ReConnectPanel', 'BossRWRender1', 'TabRender1', 'TabRender2'];
/** Windows of other editions. */
const ELSEWHERE = ['UI_ID_GOODLUCK', 'UI_ID_GUAJI', 'UI_ID_MIJING'];

/** The names in all files of a part, as often as they stand there; those in comments and texts don't count. */
function namesIn(part: RegExp): Map<string, number> {
  const names = new Map<string, number>();
  for (const [file, text] of Object.entries(sources)) {
    const code = part.test(file) ? text.replace(/\/\*.*?\*\/|\/\/[^\n]*|'[^'\n]*'/gs, '') : '';
    for (const name of code.match(/\w+/g) ?? []) names.set(name, (names.get(name) ?? 0) + 1);
  }
  return names;
}

// Who takes a feature out finds here what belonged to it.
test('whatever the client exports, and each function of the game, is needed somewhere', () => {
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

test('the sandbox answers nothing that the client never asks', () => {
  const [client, server] = [namesIn(/src\/(?!.*(RmList|\.test)\.ts)/), namesIn(/sandbox\/(?!.*\.test\.ts)/)];
  expect(Object.keys(RmList).filter((name) => server.has(name) && !client.has(name))).toEqual([]);
});
