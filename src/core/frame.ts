/**
 * The messages between the client and a game server. Each is a header of 9 bytes, little-endian, and a body:
 * body length (uint32), command number (uint32), kind (uint8). Ours: the header.
 */

/** The number on the wire is the place in this list. */
const frameKinds = ['request', 'reply', 'error', 'push'] as const;
export type FrameKind = (typeof frameKinds)[number];

export interface Frame {
  command: number;
  kind: FrameKind;
  body: Uint8Array;
}

/** Commands that mean something to the connection itself. */
export const LOGIN = 10002;
export const HEARTBEAT = 10035;
export const PING = 10036;
/** Ours: the push that closes the pushes after a login. */
export const LOGIN_DONE = 10037;

const HEADER_SIZE = 9;
/** A login with thousands of holdings stays far below it. */
export const MAX_BODY = 1 << 24;

const EMPTY = new Uint8Array(0);

export function encodeFrame(command: number, kind: FrameKind, body: Uint8Array = EMPTY): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(HEADER_SIZE + body.length);
  const header = new DataView(bytes.buffer);
  header.setUint32(0, body.length, true);
  header.setUint32(4, command, true);
  header.setUint8(8, frameKinds.indexOf(kind));
  bytes.set(body, HEADER_SIZE);
  return bytes;
}

export type Received =
  | ({ outcome: 'frame' } & Frame)
  /** Skipped; the frames after it are read as usual. */
  | { outcome: 'unknownKind'; command: number; kind: number }
  /** Where the next frame begins can't be known any more: close the connection. The reader takes nothing further. */
  | { outcome: 'badLength'; length: number };

/** Puts frames together from the chunks in which they arrive. One reader for each connection. */
export class FrameReader {
  /** Bytes of a frame that isn't complete yet; `held` of them are filled. */
  private store = EMPTY;
  private held = 0;
  private broken = false;
  private readonly maxBody: number;

  constructor(maxBody = MAX_BODY) {
    this.maxBody = maxBody;
  }

  /** What the chunk completes, in order. Bodies may share the chunk's memory. */
  read(chunk: Uint8Array): Received[] {
    const received: Received[] = [];
    const data = this.held === 0 ? chunk : this.append(chunk);
    let start = 0;
    while (!this.broken && data.length - start >= HEADER_SIZE) {
      const header = new DataView(data.buffer, data.byteOffset + start, HEADER_SIZE);
      const length = header.getUint32(0, true);
      if (length > this.maxBody) {
        this.broken = true;
        received.push({ outcome: 'badLength', length });
        break;
      }
      const end = start + HEADER_SIZE + length;
      if (end > data.length) break;
      received.push(toReceived(header, data.subarray(start + HEADER_SIZE, end)));
      start = end;
    }
    this.keep(this.broken ? EMPTY : data.subarray(start), start > 0 || data === chunk);
    return received;
  }

  /** Doubles the store when it is full, so a large frame in many small chunks is copied only a few times. */
  private append(chunk: Uint8Array): Uint8Array {
    const length = this.held + chunk.length;
    if (length > this.store.length) {
      const larger = new Uint8Array(length * 2);
      larger.set(this.store.subarray(0, this.held));
      this.store = larger;
    }
    this.store.set(chunk, this.held);
    return this.store.subarray(0, length);
  }

  /** Copies the rest unless it is the store itself, whose memory may already belong to the bodies handed out. */
  private keep(rest: Uint8Array, copy: boolean): void {
    if (copy) this.store = rest.length > 0 ? rest.slice() : EMPTY;
    this.held = rest.length;
  }
}

function toReceived(header: DataView, body: Uint8Array): Received {
  const command = header.getUint32(4, true);
  const number = header.getUint8(8);
  const kind = frameKinds[number];
  return kind ? { outcome: 'frame', command, kind, body } : { outcome: 'unknownKind', command, kind: number };
}
