import { type EventId, Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { beginningOf } from '../../../engine/text/letters.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Draft, type Ended } from './Draft.ts';
import { storedList, storeList } from './history.ts';
import { knownFields, readJson } from './json.ts';
import { MOST } from './lines.ts';
import { SEND, SendGate } from './SendGate.ts';

/** What a player has said, and who has bet on whom. */
export const lineKind = { spoken: 1, bet: 2 } as const;

/** `txtStr` is "server:name:words" or "player:candidate". */
export interface ContestLine {
  type: number;
  txtStr: string;
}

/** How the lines of a contest's chat are written for the server, and read when it sends them. */
export interface LineForm {
  write(words: string): string;
  /** "server:name:words"; nothing for what isn't a line. */
  read(text: string): string | undefined;
}

const usual: LineForm = {
  write(text) {
    const { serverId, petName: name } = getInstance('UserDataModel');
    return JSON.stringify({ text, serverId, name });
  },
  read(pushed) {
    const record = readJson(pushed);
    if (!record || Array.isArray(record)) return undefined;
    const { serverId, name, text } = knownFields(record, { serverId: '', name: '', text: '' });
    return text && `${serverId}:${beginningOf(name, MOST.name).replaceAll(':', ' ')}:${text}`;
  },
};

interface Options {
  /** The chat's number in requests. */
  type: number;
  /** The name under which the device keeps the lines. */
  storeAs: string;
  /** Is raised when a line has come. */
  changed: EventId;
  /** Called when the server has taken a line of the player's own, for the task that counts such lines. */
  sent?(): void;
  form?: LineForm;
}

const MOST_LINES = 50;

/** The chat beside the bets of a contest. What it has heard stays on the device, for each player. */
export class ContestChat {
  readonly #options: Options;
  readonly #gate = new SendGate();
  readonly #state = playerData(() => ({
    lines: undefined as readonly ContestLine[] | undefined,
    draft: new Draft(),
  }));

  constructor(options: Options) {
    this.#options = options;
  }

  get changed(): EventId {
    return this.#options.changed;
  }
  get draft(): Draft {
    return this.#state.draft;
  }
  /** The oldest first. */
  get lines(): readonly ContestLine[] {
    this.#state.lines ??= storedList(this.#options.storeAs)
      .filter((it) => typeof it === 'object' && it !== null)
      .map((it) => knownFields(it, { type: 0, txtStr: '' }));
    return this.#state.lines;
  }

  /** Milliseconds until the next line may go; 0 or less: now. */
  get left(): number {
    return this.#gate.left;
  }
  /** True when the words have gone. If not, the player is told why. They show when the server sends them back. */
  send(words: string, ended: Ended): boolean {
    if (!this.#gate.lets(words)) return false;
    const { type, sent, form = usual } = this.#options;
    const fields = { type, text: form.write(words), targetUserId: 0, isShare: 0 };
    this.#gate.close();
    SocketControl.send(
      SEND,
      fields,
      () => {
        sent?.();
        ended(true);
      },
      this,
      (text) => {
        this.#gate.open();
        TipsControl.show(text, true);
        ended(false);
      },
    );
    return true;
  }

  /** A line was pushed. */
  hear(text: string): void {
    const { form = usual } = this.#options;
    this.#add(lineKind.spoken, form.read(text));
  }
  /** Somebody has bet. */
  hearBet(text: string): void {
    this.#add(lineKind.bet, text);
  }
  #add(type: number, txtStr: string | undefined): void {
    if (!txtStr) return;
    this.#state.lines = [...this.lines, { type, txtStr }].slice(-MOST_LINES);
    storeList(this.#options.storeAs, this.#state.lines);
    Message.send(this.changed);
  }
}
