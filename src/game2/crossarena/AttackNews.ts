import { Freshness } from '../../core/Freshness.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance } from '../../core/registry.ts';
import { readStored, store } from '../../engine/storage.ts';

/** A fight from the player's reports, which he or somebody else has begun. */
interface ReportedFight {
  beUserId: number;
  addTime: number;
}

const ownId = () => getInstance('UserDataModel').user_id;

/** Knows whether others have challenged the player since he last read his reports. The device keeps when that was. */
export class AttackNews {
  readonly #state = playerData(() => ({ lastAttack: 0 }));
  readonly #told = new Freshness();
  readonly #contest: string;

  /** `contest` is part of the key under which the device keeps that time. */
  constructor(contest: string) {
    this.#contest = contest;
  }
  get #key(): string {
    return `${this.#contest}Read${ownId()}`;
  }
  /** Whether the player's reports have come since the login. */
  get areKnown(): boolean {
    return this.#told.isKnown;
  }
  get areUnread(): boolean {
    return this.#state.lastAttack > Number(readStored(this.#key));
  }
  /** The whole list of the player's reports has come. */
  takeAll(fights: readonly ReportedFight[]): void {
    this.#told.renew();
    this.#state.lastAttack = 0;
    for (const it of fights) this.take(it);
  }
  /** A single new report has come. */
  take({ beUserId, addTime }: ReportedFight): void {
    if (beUserId === ownId()) this.#state.lastAttack = Math.max(this.#state.lastAttack, addTime);
  }
  markRead(): void {
    store(this.#key, String(this.#state.lastAttack));
  }
}
