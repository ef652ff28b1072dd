import type { S10002 } from '../../schema/types.ts';
import { FrameReader, type Received } from '../frame.ts';
import type { Request, Written } from './Requests.ts';

/** Seconds from ping to ping. */
export const PING_EVERY = 20;
/** Seconds from the connection's start to the end of a login's pushes. A slow line needs most of them. */
const LONGEST_LOGIN = 90;
/**
 * Seconds without a whole frame after which a connection is taken for dead: until the login is complete, later, and
 * while a reply is overdue.
 */
const LONGEST_SILENCE = { before: 20, after: 2 * PING_EVERY + 5, overdue: 15 } as const;

interface Login {
  request: Request;
  /** When it left, by the page's clock. */
  left: number;
  /** Its answer: the player's own record. */
  record?: S10002;
  /** All pushes that follow the record have come. */
  isWhole?: boolean;
}

/** What belongs to one connection, from the attempt to connect to its end. The next one begins with a new `Line`. */
export class Line {
  readonly #reader = new FrameReader();
  /** Seconds since the attempt to connect, and since a whole frame has come. */
  seconds = 0;
  silence = 0;
  /** Requests that can't leave yet. */
  readonly connectedMsg: Request[] = [];
  /** The report of a fight that leaves at the server's next sign of life. */
  heldReport: Written | undefined;
  /** The login, until its pushes have been taken. */
  login: Login | undefined;
  /** A login's pushes wait here until all have come; and any push does while the server's clock is awaited. */
  readonly heldPushes: [command: number, push: object][] = [];
  /** The game's time when it asked the server for the right one, because its own may be wrong. */
  clockAskedAt: number | undefined;

  read(bytes: Uint8Array): Received[] {
    const received = this.#reader.read(bytes);
    if (received.length) this.silence = 0;
    return received;
  }

  /** Called once a second. Says why the connection is taken for dead, if it is. */
  countSilence(stage: keyof typeof LONGEST_SILENCE): string | undefined {
    this.seconds++;
    if (++this.silence >= LONGEST_SILENCE[stage]) return 'Nothing has come from the server for too long';
    return stage === 'before' && this.seconds >= LONGEST_LOGIN ? 'The login takes too long' : undefined;
  }
}
