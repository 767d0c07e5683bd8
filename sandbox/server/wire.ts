import { deflateSync } from 'node:zlib';

/** The frames in which the game server and its client write to each other. All numbers are big-endian. */

export interface Request {
  token: number;
  command: number;
  payload: object;
}

/** Reads a request: length and token (4 bytes each), command (2), JSON. */
export function readRequest(bytes: Buffer): Request {
  if (bytes.length < 10 || bytes.readInt32BE(0) !== bytes.length - 4) throw new Error('broken request frame');
  const json = bytes.toString('utf8', 10);
  const command = bytes.readInt16BE(8);
  const payload: unknown = json ? JSON.parse(json) : {};
  // This happens, for example, when an event was made with a bare number.
  if (typeof payload !== 'object' || !payload)
    throw new Error(`request ${command} carries ${json}, no object`);
  return { token: bytes.readInt32BE(4), command, payload };
}

export enum State {
  refused = 0,
  success = 1,
  ignored = 2,
  push = 3,
}

export interface Reply {
  token: number;
  command: number;
  state: State;
  data?: unknown;
}

/** Writes an answer or a push: length and token (4 bytes each), command (2), state and compressed (1 each), JSON. */
export function replyFrame({ token, command, state, data }: Reply, compressFrom: number): Buffer {
  const json = Buffer.from(JSON.stringify({ data }));
  const compressed = json.length >= compressFrom;
  const body = compressed ? deflateSync(json) : json;
  const frame = Buffer.alloc(12 + body.length);
  frame.writeInt32BE(8 + body.length, 0);
  frame.writeInt32BE(token, 4);
  frame.writeInt16BE(command, 8);
  frame.writeInt8(state, 10);
  frame.writeInt8(compressed ? 1 : 0, 11);
  body.copy(frame, 12);
  return frame;
}
