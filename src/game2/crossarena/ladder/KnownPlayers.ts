import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type Card, readCard } from './rivals.ts';

const CROSS_ARENA_GET_USER_RANK_MSG = 201902;

const isOther = (userId: number): boolean => userId !== 0 && userId !== getInstance('UserDataModel').user_id;

/** Names and looks of the ladder's players. The lists redraw when the server has told all that were asked for. */
export class KnownPlayers {
  readonly #isSettling: () => boolean;
  readonly #state = playerData(() => ({
    /** The known players, by user id. */
    cards: new Map<number, Card>(),
    /** The players who still have to be asked for. */
    wanted: new Set<number>(),
  }));

  /** While the ladder is being settled, nobody is asked for, because the server would refuse. */
  constructor(isSettling: () => boolean) {
    this.#isSettling = isSettling;
  }

  cardOf(userId: number): Card | undefined {
    return this.#state.cards.get(userId);
  }
  /** Asks for players. If a request is on its way, they are asked for with the next one. */
  askAbout(userIds: readonly number[]): void {
    for (const userId of userIds.filter(isOther)) this.#state.wanted.add(userId);
    this.#askForWanted();
  }
  askAboutStrangers(userIds: readonly number[]): void {
    const strangers = userIds.filter((userId) => isOther(userId) && !this.cardOf(userId));
    if (strangers.length) this.askAbout(strangers);
  }
  #askForWanted(): void {
    const { wanted } = this.#state;
    if (SocketControl.isWaiting(CROSS_ARENA_GET_USER_RANK_MSG)) return;
    if (!wanted.size || this.#isSettling()) {
      this.#tellLists();
      return;
    }
    const rankUserIds = [...wanted].join(':');
    wanted.clear();
    SocketControl.send(CROSS_ARENA_GET_USER_RANK_MSG, { rankUserIds }, this.playerMsgCall, this, this.refreshFailed);
  }
  playerMsgCall({ map }: Replies[typeof CROSS_ARENA_GET_USER_RANK_MSG]): void {
    for (const { key, value } of map) this.#state.cards.set(Number(key), readCard(value));
    this.#askForWanted();
  }
  /** A request has failed. The lists redraw with the players who are known already. */
  refreshFailed(text: string): void {
    TipsControl.show(text, true);
    this.#state.wanted.clear();
    this.#tellLists();
  }
  #tellLists(): void {
    Message.send(MsgCMD.KFSPORTS_MSG);
    Message.send(MsgCMD.KFSPORTS_RANKMSG);
  }
}
