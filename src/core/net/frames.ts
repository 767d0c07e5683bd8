import { unzlibSync } from 'fflate';
import { mend } from './mend';

/** What a frame from the server is: a push, or one of three answers to a request. */
export enum FrameState {
  /** The payload is an `errorCode`. */
  refused = 0,
  success = 1,
  ignored = 2,
  push = 3,
}

/** A frame from the server. */
export interface Frame {
  /** The token of the request that it answers. */
  token: number;
  commond: number;
  state: FrameState | number;
  /** The payload is in the member `data`. */
  data: { data?: unknown } | undefined;
}

/** Bytes between the length and the body of a frame: token, command number, state, compressed flag. */
const HEADER = 8;

/** The greatest length of a frame in bytes. Real ones go up to some megabytes, for data tables. */
const LONGEST = 64 * 1024 * 1024;

const utf8 = new TextDecoder();

/** Puts the server's frames together again, however the network cut and joined them. */
export class FrameReader {
  private parts: Uint8Array[] = [];
  private size = 0;
  /** Length of the frame that is arriving; 0 until its length field is complete. */
  private length = 0;

  /**
   * Whether a frame had an impossible length. Nobody knows where the next one begins, so the reader returns none any
   * more.
   */
  broken = false;

  add(bytes: Uint8Array): void {
    this.parts.push(bytes);
    this.size += bytes.length;
  }

  /** What is still missing of the frame that is arriving; undefined if none is. */
  get lacks(): 'length' | 'rest' | undefined {
    if (this.length) return 'rest';
    return this.size ? 'length' : undefined;
  }

  /** The next frame without its length field, once it is complete. */
  next(): Uint8Array | undefined {
    if (this.broken) return;
    if (!this.length) {
      if (this.size < 4) return;
      this.length = view(this.take(4)).getInt32(0);
      this.broken = this.length < HEADER || this.length > LONGEST;
      if (this.broken) return;
    }
    if (this.size < this.length) return;
    const frame = this.take(this.length);
    this.length = 0;
    return frame;
  }

  /** Removes the next bytes and returns them in one piece. */
  private take(count: number): Uint8Array {
    const all = this.parts.length === 1 ? this.parts[0]! : join(this.parts, this.size);
    this.size -= count;
    this.parts = this.size ? [all.subarray(count)] : [];
    return all.subarray(0, count);
  }
}

/** Reads all but the body. This works even if the body is damaged. */
export function readHead(frame: Uint8Array): Omit<Frame, 'data'> {
  const head = view(frame);
  return { token: head.getInt32(0), commond: head.getInt16(4), state: head.getInt8(6) };
}

/** Throws if the body is not JSON. */
export function readFrame(frame: Uint8Array): Frame {
  const body = frame.subarray(HEADER);
  const text = utf8.decode(view(frame).getInt8(7) === 0 ? body : unzlibSync(body));
  return { ...readHead(frame), data: mend(JSON.parse(text)) as Frame['data'] };
}

/**
 * A request in the form that the server reads: length, token, command number, and the payload as JSON if there is
 * one.
 */
export function requestFrame(token: number, command: number, payload?: object): Uint8Array<ArrayBuffer> {
  const body = payload ? new TextEncoder().encode(JSON.stringify(payload)) : [];
  const frame = new Uint8Array(10 + body.length);
  const head = view(frame);
  head.setInt32(0, 6 + body.length);
  head.setInt32(4, token);
  head.setInt16(8, command);
  frame.set(body, 10);
  return frame;
}

function view(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}

function join(parts: Uint8Array[], size: number): Uint8Array {
  const all = new Uint8Array(size);
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
