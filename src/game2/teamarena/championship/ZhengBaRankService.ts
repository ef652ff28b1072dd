import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { RankZhengBaInfo, Replies } from '../../../schema/types.ts';

const RANKING = 201809;
/** How many of the best players can be liked. */
const LIKED_PLACES = 3;

const arena = () => getInstance('ArenaService');

/** The championship's ranking. Its players share the day's likes with those of the arena. */
export class ZhengBaRankService {
  readonly #state = playerData(() => ({ rank: [] as readonly RankZhengBaInfo[], isTold: false }));

  constructor() {
    Message.add(MsgCMD.ARENA_ADMIRE, this);
  }

  /** The ranking, the best first. */
  get rank(): readonly RankZhengBaInfo[] {
    return this.#state.rank;
  }
  /** Whether the ranking has come. It may be empty, if there was no championship yet. */
  get isTold(): boolean {
    return this.#state.isTold;
  }
  getRankMsg(): void {
    SocketControl.fetch(RANKING, this.#rankCall, this);
  }
  #rankCall({ rank }: Replies[typeof RANKING]): void {
    Object.assign(this.#state, { rank, isTold: true });
    Message.send(MsgCMD.ZHENGBA_RANK_MSG);
  }

  get admireLeft(): number {
    return arena().getAdmireLeft();
  }
  mayBeLiked({ userId, rank }: RankZhengBaInfo): boolean {
    return userId > 0 && rank <= LIKED_PLACES;
  }
  /** The next player whom the daily assistant can like; undefined if there is none. */
  get unliked(): number | undefined {
    const { user_id: ownId } = getInstance('UserDataModel');
    return this.rank.find((it) => this.mayBeLiked(it) && it.userId !== ownId && !arena().getIsTouchPlayer(it.userId))
      ?.userId;
  }
  /** The player has liked somebody, in this ranking or in that of the arena. */
  recvMsg(...[event, userId]: Received): void {
    if (event !== MsgCMD.ARENA_ADMIRE) return;
    this.#state.rank = this.rank.map((it) => (it.userId === userId ? { ...it, beLike: it.beLike + 1 } : it));
    Message.send(MsgCMD.ZHENGBA_RANK_MSG);
  }
}
register('ZhengBaRankService', ZhengBaRankService);
