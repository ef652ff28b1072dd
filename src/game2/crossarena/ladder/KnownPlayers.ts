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

/** What the server has told of the players on the ladder. The lists are told when all who were asked about are known. */
export class KnownPlayers {
  readonly #isSettling: () => boolean;
  readonly #state = playerData(() => ({
    /** By user id. */
    cards: new Map<number, Card>(),
    /** Of whom the server still has to tell. */
    wanted: new Set<number>(),
  }));

  /** While the ladder is being settled, the server tells nothing. */
  constructor(isSettling: () => boolean) {
    this.#isSettling = isSettling;
  }

  cardOf(userId: number): Card | undefined {
    return this.#state.cards.get(userId);
  }
  /** Players who are asked about while a request is under way get the next one. */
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
  /** The lists then show only the players who are known already. */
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
