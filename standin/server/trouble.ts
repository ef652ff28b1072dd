/** Ways to misbehave, so that tests can show how the client takes them. Each is asked for, happens once and is gone. */
import { zipSync } from 'fflate';
import { refuse } from './areas.ts';
import type { Connection } from './connection.ts';
import { json, type Reply, text } from './web.ts';

/** What becomes of a frame that a game server sends. */
const frameTroubles = {
  /** The connection ends in its place. */
  drop: (to) => to.drop(),
  /** The connection ends in the middle of it. */
  half: (to, frame) => {
    to.write(frame.subarray(0, frame.length >> 1));
    to.close();
  },
  /** It comes in two messages. */
  split: (to, frame) => {
    to.write(frame.subarray(0, frame.length >> 1));
    to.hold(20);
    to.write(frame.subarray(frame.length >> 1));
  },
  /** It comes in one message with those that follow within 20 ms. */
  join: (to, frame) => {
    to.hold(20, true);
    to.write(frame);
  },
  /** It comes late, and so do those behind it. */
  delay: (to, frame, ms) => {
    to.hold(ms);
    to.write(frame);
  },
  /** It never comes. */
  lose: () => {},
  /** Bytes come before it in which no frame can be found. */
  rubbish: (to, frame) => {
    to.write(new Uint8Array(64).fill(255));
    to.write(frame);
  },
  /** A frame of a kind that doesn't exist comes before it. */
  unknownKind: (to, frame) => {
    to.write(Uint8Array.from(frame, (byte, at) => (at === 8 ? 99 : byte)));
    to.write(frame);
  },
  /** Its body is a text that claims to be longer than the body. */
  badBody: (to, frame) => to.write(Uint8Array.from([3, 0, 0, 0, ...frame.subarray(4, 9), 0x0a, 0xff, 0x7f])),
} satisfies Record<string, (to: Connection, frame: Uint8Array, ms: number) => void>;

/** What becomes of an HTTP answer; `undefined`: it never comes. */
const answerTroubles = {
  fail: () => text(500, 'failed'),
  rubbish: (reply) => ({ ...reply, body: '<html>' }),
  /** It ends early, but looks complete. */
  half: (reply) => ({ ...reply, body: reply.body.slice(0, reply.body.length >> 1) }),
  /** The connection ends in the middle of it. */
  drop: (reply) => ({ ...reply, broken: true }),
  lose: () => undefined,
  /** A ZIP file without the entry that is looked for. */
  otherZip: (reply) => ({ ...reply, body: zipSync({ other: new Uint8Array(9) }) }),
} satisfies Record<string, (reply: Reply) => Reply | undefined>;

/** Longer than the client waits for a reply, in ms. */
export const TOO_LATE = 12_000;

/** What befalls a request. Each says whether the server still does what was asked. */
const mishaps = {
  refusal: () => refuse('操作失败'),
  silence: () => false,
  /** The reply comes after the client has given up, though other things come meanwhile. */
  lateReply: (from) => {
    from.hold(TOO_LATE);
    setTimeout(() => from.beat(), TOO_LATE / 2);
    return true;
  },
  cutBefore: (from) => {
    from.drop();
    return false;
  },
  cutAfter: (from) => {
    from.drop();
    return true;
  },
} satisfies Record<string, (from: Connection) => boolean>;
export type Mishap = keyof typeof mishaps;

export interface FrameTrouble {
  frame: keyof typeof frameTroubles;
  /** Waits for a frame of this command. */
  command?: number;
  /** How many fitting frames pass unharmed before. */
  after?: number;
  /** For `delay`. */
  ms?: number;
}
interface AnswerTrouble {
  /** The end of the path. */
  http: string;
  /** A record is answered as JSON in place of the real one. */
  answer: keyof typeof answerTroubles | object;
  after?: number;
}
/** The next request of the command is refused with this text, and changes nothing. */
interface RequestTrouble {
  command: number;
  refuse: string;
  after?: number;
}
interface MishapTrouble {
  command: number;
  mishap: Mishap;
  after?: number;
}
export type Trouble = FrameTrouble | AnswerTrouble | RequestTrouble | MishapTrouble;

function isKnown(trouble: Trouble): boolean {
  if ('frame' in trouble) return trouble.frame in frameTroubles;
  if ('refuse' in trouble) return true;
  if ('mishap' in trouble) return trouble.mishap in mishaps;
  return typeof trouble.http === 'string' && (typeof trouble.answer === 'object' || trouble.answer in answerTroubles);
}

export class Troubles {
  private planned: Trouble[] = [];

  add(trouble: Trouble): void {
    if (!isKnown(trouble)) throw new Error(`No such trouble: ${JSON.stringify(trouble)}`);
    this.planned.push({ ...trouble });
  }

  /** Forgets what is planned. */
  clear(): void {
    this.planned = [];
  }

  /** Whether the request is to be served. */
  request(from: Connection, command: number): boolean {
    const planned = this.take((one) => 'mishap' in one && one.command === command) as MishapTrouble | undefined;
    if (planned) return mishaps[planned.mishap](from);
    const trouble = this.take((one) => 'refuse' in one && one.command === command) as RequestTrouble | undefined;
    return trouble ? refuse(trouble.refuse) : true;
  }

  send(to: Connection, command: number, frame: Uint8Array): void {
    const trouble = this.take((one) => 'frame' in one && (one.command ?? command) === command) as
      | FrameTrouble
      | undefined;
    if (trouble) frameTroubles[trouble.frame](to, frame, trouble.ms ?? 1000);
    else to.write(frame);
  }

  answer(path: string, reply: Reply): Reply | undefined {
    const trouble = this.take((one) => 'http' in one && path.endsWith(one.http)) as AnswerTrouble | undefined;
    if (!trouble) return reply;
    if (typeof trouble.answer === 'object') return json(trouble.answer);
    return answerTroubles[trouble.answer](reply);
  }

  private take(fits: (trouble: Trouble) => boolean): Trouble | undefined {
    const trouble = this.planned.find(fits);
    if (!trouble) return undefined;
    if (trouble.after) {
      trouble.after--;
      return undefined;
    }
    this.planned.splice(this.planned.indexOf(trouble), 1);
    return trouble;
  }
}
