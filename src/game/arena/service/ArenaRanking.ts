/*
 * Keeps the rankings, the likes and the details of viewed players, and exchanges them with the
 * server. A reply is stored first and announced by a message afterwards, so that views which read
 * the getters on that message find the new values. The day's likes and the number of likes
 * received are in `info`, inherited from `ArenaSeason`, because that layer's replies set them as
 * well.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { mayLike } from '../../common/likes.ts';
import { RankPages } from '../../common/RankPages.ts';
import { whileHere } from '../../common/whileHere.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { ArenaEmenyInfo1 } from '../rival/ArenaEmenyInfo1.ts';
import { ArenaRankInfo } from '../rival/ArenaRankInfo.ts';
import { ArenaSeason } from './ArenaSeason.ts';

const RANK_EMENY_MSG = 20707;
const ADMIRE = 20711;
const RANK_GET_MSG = 20712;
const CROSS_RANK_GET_MSG = 20716;

/** Milliseconds between two requests for the ranking, unless `isForced`. */
const RANK_PAUSE = 60_000;
const PODIUM = 3;
/** The kinds of awards by rank, for `getRankAward`. */
export const rankAwardKind = { daily: 3, season: 4 } as const;

interface Ranking {
  pages: RankPages<ArenaRankInfo>;
  /** The player's rank, 0 for none, and his points. */
  rank: number;
  arenaIntegral: number;
}
/**
 * The part of the reply that `rankingWith` needs, which lets it serve both the arena's own ranking
 * and the one across servers.
 */
type Page = Pick<Replies[typeof RANK_GET_MSG], 'rank' | 'myRank' | 'arenaIntegral'>;

const noRanking = (): Ranking => ({ pages: new RankPages(), rank: 0, arenaIntegral: 0 });

/**
 * Makes the ranking that follows from a page. The rows are filed under their page number, while
 * rank and points are taken from the latest reply, whichever page it brought.
 */
const rankingWith = (
  ranking: Ranking,
  { rank: rows, myRank: rank, arenaIntegral }: Page,
  pageNum: number,
): Ranking => ({
  pages: ranking.pages.with(
    pageNum,
    rows.map((row) => new ArenaRankInfo(row)),
  ),
  rank,
  arenaIntegral,
});

/** The layer of `ArenaService` with the ranking, likes, and the details of other players. */
export class ArenaRanking extends ArenaSeason {
  readonly #state = playerData(() => ({
    ranking: noRanking(),
    crossRanking: noRanking(),
    rushRankTime: 0,
    viewed: new Map<number, ArenaEmenyInfo1>(),
  }));

  // ---- the ranking

  getRankMsg(pageNum: number, isForced = false): void {
    // The time starts at 0, so the first request passes. The pause covers all pages together, and
    // a call exactly 60 seconds after the last request is still dropped.
    if (!isForced && TimeUtil.now() - this.#state.rushRankTime <= RANK_PAUSE) return;
    // Noted on sending and not on the reply, so a caller that asks every second doesn't repeat a
    // request under way. Forced requests restart the pause, too.
    this.#state.rushRankTime = TimeUtil.now();
    SocketControl.fetch(RANK_GET_MSG, this.rankMsgCall, this, { pageNum });
  }
  rankMsgCall(page: Replies[typeof RANK_GET_MSG], { pageNum }: Requests[typeof RANK_GET_MSG]): void {
    this.#state.ranking = rankingWith(this.#state.ranking, page, pageNum);
    this.info.worshipNum = page.beLike;
    Message.send(MsgCMD.ARENA_RANK_MSG);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ARENA_SCPRE, 1);
  }
  getRankData(isTopThree = false): readonly ArenaRankInfo[] {
    const { rows } = this.#state.ranking.pages;
    // Relies on rows in order of rank, and cuts before the first rank beyond 3. Ranks 1, 2, 3, 4
    // give index 3 and so three rows; ranks 1, 2 give -1, which means all rows. Going by rank and
    // not by position also holds if a place is missing.
    const end = isTopThree ? rows.findIndex(({ rank }) => rank > PODIUM) : -1;
    return end < 0 ? rows : rows.slice(0, end);
  }
  get isRankTold(): boolean {
    return this.#state.ranking.pages.isTold;
  }
  /** The page to ask for next; undefined after the last one. */
  get nextPage(): number | undefined {
    return this.#state.ranking.pages.next;
  }
  /** The player's rank; 0 for none. */
  get pmRank(): number {
    return this.#state.ranking.rank;
  }
  getMyIntegral(): number {
    return this.#state.ranking.arenaIntegral;
  }
  getMyRankData(): { arenaIntegral: number; myRank: string } {
    return { arenaIntegral: this.getMyIntegral(), myRank: this.pmRank ? String(this.pmRank) : T.NO_RANK };
  }
  getRankAward(rank: number, kind: number): string {
    // Both ends of a band belong to it. A rank outside all bands gives "", and a kind other than
    // `daily` gets the season's award.
    const band = Table.getAll('arenaRankAwardConfig').find(({ min, max }) => rank >= min && rank <= max);
    return (kind === rankAwardKind.daily ? band?.award : band?.award1) ?? '';
  }

  /** The ranking across servers. */
  get kFRanking(): Readonly<Ranking> {
    return this.#state.crossRanking;
  }
  getKFRankMsg(pageNum: number): void {
    SocketControl.send(CROSS_RANK_GET_MSG, { pageNum }, this.kFRankMsgCall, this);
  }
  kFRankMsgCall(page: Replies[typeof CROSS_RANK_GET_MSG], { pageNum }: Requests[typeof CROSS_RANK_GET_MSG]): void {
    // Kept apart from the arena's own ranking, though both are announced by the same message.
    this.#state.crossRanking = rankingWith(this.#state.crossRanking, page, pageNum);
    Message.send(MsgCMD.ARENA_RANK_MSG);
  }

  // ---- likes

  /** How many players may be liked in a day. Ours: the setting. */
  getAdmireAllNum(): number {
    return numberSetting('arena_like_count');
  }
  getAdmireLeft(): number {
    // Never below 0: with a setting of 5 and 6 players liked, 0 are left and not -1.
    return Math.max(0, this.getAdmireAllNum() - this.info.todayPlayerArr.length);
  }
  /** Likes received. */
  getWorshipNum(): number {
    return this.info.worshipNum;
  }
  getIsTouchPlayer(userId: number): boolean {
    return this.info.todayPlayerArr.includes(userId);
  }
  /** Likes a player. `affair` is the daily assistant's affair to which this belongs. */
  playerAdmire(targetUserId: number, isTip = true, affair: number = affairType.arenaLike): void {
    if (!mayLike(targetUserId, { liked: this.info.todayPlayerArr, most: this.getAdmireAllNum() }, isTip)) return;
    // `affair` goes along with the request because `admireCall` gets the request back and passes
    // it on with the award.
    SocketControl.send(ADMIRE, { targetUserId, affair }, this.admireCall, this);
  }
  admireCall(
    { award, touchLikeMsg }: Replies[typeof ADMIRE],
    { targetUserId, affair }: Requests[typeof ADMIRE] & { affair: number },
  ): void {
    // Raises the count in the loaded rows, so the like shows without a new request for the
    // ranking. The player may be missing there, as only loaded pages are searched.
    const liked = this.getRankData().find(({ userId }) => userId === targetUserId);
    if (liked) liked.beLike++;
    // `setLiked` replaces the whole list, so a reply without one must leave the present list
    // alone.
    if (touchLikeMsg) this.setLiked(touchLikeMsg);
    MaterilDataManager.add(award, USEIngotMsg.ARENA_ADMIRE_ADD, silentForAssistant());
    Message.send(MsgCMD.ARENA_ADMIRE, targetUserId);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affair });
  }
  beLikeCall({ beLike }: Replies[200021]): void {
    this.info.worshipNum = beLike;
    Message.send(MsgCMD.ARENA_MY_BELIKE);
  }

  // ---- looking at a player

  lookEmenyMsg(targetUserId: number): void {
    // Known details open at once. Otherwise they are requested, and `lookEmenyCall` stores them
    // and calls this method again, which then finds them.
    const known = this.#state.viewed.get(targetUserId);
    if (known) getInstance('ViewControl').addSmallPanel(makeView('ArenaEmenyInfoUi', known));
    else SocketControl.sendChoice(RANK_EMENY_MSG, { targetUserId }, whileHere(this.lookEmenyCall), this);
  }
  lookEmenyCall({ rankTargetUser }: Replies[typeof RANK_EMENY_MSG], request: Requests[typeof RANK_EMENY_MSG]): void {
    if (!rankTargetUser) return;
    // Must come before the call below, which would otherwise find nothing and send the request
    // again, over and over.
    this.#state.viewed.set(request.targetUserId, new ArenaEmenyInfo1(rankTargetUser));
    this.lookEmenyMsg(request.targetUserId);
  }
  /** Forgets the details of players, so that they are requested anew. */
  setLookEmenyArr(): void {
    // `ArenaUi` calls this when it opens, so details are kept for one visit to that page at most.
    this.#state.viewed.clear();
  }
}
