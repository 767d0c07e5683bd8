/*
 * Feeds FrameReader a made-up stream of server frames, cut and joined in many ways, and checks
 * that the same frames come out. It then tries impossible lengths and compares written requests
 * byte by byte.
 */
import { expect, test } from 'vitest';
import { replyFrame, State } from '../../../sandbox/server/wire';
import { FrameReader, readFrame, requestFrame } from './frames';

/** The frames of an hour in the game: the time every six seconds, and pushes of all sizes in between. */
function hour(): Buffer[] {
  // 600 pairs make 1200 frames. The token counts up from 0, so a lost or swapped time frame shows.
  return Array.from({ length: 600 }, (_, token) => [
    replyFrame({ token, command: 2250, state: State.success, data: 1_800_000_000_000 + token }, 1000),
    replyFrame({ token: 0, command: 6024, state: State.push, data: goods(token % 40) }, 1000),
  ]).flat();
}

const goods = (length: number) => Array.from({ length }, (_, pid) => ({ type: '黄金', pid, number: pid }));

function receive(reader: FrameReader, bytes: Uint8Array): Uint8Array[] {
  reader.add(bytes);
  const frames: Uint8Array[] = [];
  for (let frame = reader.next(); frame; frame = reader.next()) frames.push(frame);
  return frames;
}

test('an hour of frames arrives whole, split at every possible byte', () => {
  const reader = new FrameReader();
  let splits = 0;
  for (const frame of hour()) {
    const whole = frame.subarray(4);
    // Cuts at 1 to 3 fall inside the length field, so the reader must wait for that as well as for
    // the body.
    for (let at = 1; at < frame.length; at++, splits++) {
      const before = receive(reader, frame.subarray(0, at));
      const [rest, ...more] = receive(reader, frame.subarray(at));
      // The first part must yield nothing, and the second exactly one frame.
      if (before.length || more.length || !rest || !whole.equals(rest)) expect.fail(`split at ${at}`);
    }
  }
  expect(splits).toBeGreaterThan(200_000);
});

test.each([1, 3, 7, 1000, 65536])('an hour of joined frames arrives in messages of %i bytes', (size) => {
  const all = hour();
  const stream = Buffer.concat(all);
  const reader = new FrameReader();
  const got: Uint8Array[] = [];
  for (let at = 0; at < stream.length; at += size)
    got.push(...receive(reader, stream.subarray(at, at + size)));
  expect(got.length).toBe(all.length);
  const tokens = got.map(readFrame).filter((frame) => frame.commond === 2250);
  expect(tokens.map((frame) => frame.token)).toEqual(tokens.map((_, i) => i));
  // The last pair has token 599, and 599 % 40 gives 39 goods.
  expect(readFrame(got.at(-1)!)).toEqual({ token: 0, commond: 6024, state: 3, data: { data: goods(39) } });
  expect(reader.lacks).toBeUndefined();
});

// The length must cover the 8 header bytes, so 7 just fails; the last value is above the limit of
// 64 MiB.
test.each([-1, 0, 7, 0x7fffffff])('a frame of length %i breaks the reader', (length) => {
  const reader = new FrameReader();
  const bytes = Buffer.alloc(100);
  bytes.writeInt32BE(length);
  expect(receive(reader, bytes)).toEqual([]);
  expect(reader.broken).toBe(true);
});

test('requests are written as the server reads them', () => {
  // Length 6 counts the token and the command but not itself; 2250 is 8 * 256 + 202.
  expect([...requestFrame(1, 2250)]).toEqual([0, 0, 0, 6, 0, 0, 0, 1, 8, 202]);
  expect(Buffer.from(requestFrame(258, 9000, {})).toString('latin1')).toBe(
    '\0\0\0\x08\0\0\x01\x02\x23\x28{}',
  );
});
