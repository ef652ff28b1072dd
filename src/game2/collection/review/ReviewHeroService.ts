import { MsgCMD } from '../../../core/events.ts';
import { Http } from '../../../core/Http.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ask } from '../../../game/common/Question.ts';
import { Draft } from '../../../game/social/chat/Draft.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type Comment, CommentBoard, type CommentPage } from './CommentBoard.ts';

export const vote = { up: 1, down: 2 } as const;
export type Vote = (typeof vote)[keyof typeof vote];

/** Ms after a failed request before the next one. Else a finger that pulls on the list would ask without end. */
const RETRY_PAUSE = 2000;

const player = () => getInstance('UserDataModel');
const baseLikes = (heroId: number): number => Table.findArrByObj('reviewDataConfig', { heroId })[0]?.heroLike ?? 0;

/** Comments on heroes. The log service has the comments; the game server takes posts, likes and votes. */
export class ReviewHeroService {
  readonly MSG = 30125;
  readonly LIKE = 30126;
  readonly REVIEW = 30127;
  readonly PRORTR = 30128;
  readonly pageSize = 5;

  /** The comments on the hero whose pop-up is open. A late reply goes to the board that has asked for it. */
  board = new CommentBoard(0, 0);
  /** Only the player's own comment is listed. */
  isLookMe = false;
  readonly #drafts = new Map<number, Draft>();
  #likeHero = new Set<number>();
  /** The player's votes, by comment. */
  #votes = new Map<number, number>();

  constructor() {
    setFunByName('PublicGame2Fun', 'isShowReviewHero', this);
    setFunByName('PublicGame2Fun', 'showViewReviewHero', this);
  }

  isShowReviewHero(): boolean {
    return true;
  }
  showViewReviewHero(heroId: number): void {
    getInstance('ViewControl').addSmallPanel(makeView('ReviewHeroUi', heroId));
  }

  /** The comment on a hero that the player is still writing. */
  draftOf(heroId: number): Draft {
    const draft = this.#drafts.get(heroId) ?? new Draft();
    this.#drafts.set(heroId, draft);
    return draft;
  }

  // ---- loading

  /** Asks for the first page and for the hero's likes, which may arrive in either order. */
  getMsg(heroId: number): void {
    const board = new CommentBoard(heroId, player().user_id);
    this.board = board;
    let awaited = 2;
    const answered = () => {
      if (--awaited <= 0 && board === this.board) Message.send(MsgCMD.REVIEWHERO_MSG);
    };
    const told = ({ likeHero, praiseTrample, like }: Replies[30125]) => {
      board.heroLike = like + baseLikes(heroId);
      if (board !== this.board) return;
      this.#likeHero = new Set(likeHero);
      if (praiseTrample) this.#votes = new Map(ParseData(praiseTrample).map(([id = 0, type = 0]) => [id, type]));
      answered();
    };
    const refused = (text: string) => {
      TipsControl.show(text, true);
      answered();
    };
    this.#loadPage(board, answered);
    SocketControl.sendChoice(this.MSG, { heroId }, told, this, refused);
  }
  /** The next page, if there is one and none is on its way. */
  loadMore(): void {
    const { board } = this;
    if (board.isLoading || !board.hasMore || TimeUtil.now() - board.failedAt < RETRY_PAUSE) return;
    this.#loadPage(board, () => board === this.board && Message.send(MsgCMD.REVIEWHERO_REVIEW1));
  }
  #loadPage(board: CommentBoard, answered: () => void): void {
    const fields = { heroId: board.heroId, userId: player().user_id, pageSize: this.pageSize, current: board.nextPage };
    const arrived = (page: CommentPage) => {
      board.takePage(page);
      answered();
    };
    const failed = () => {
      board.missPage(TimeUtil.now());
      answered();
    };
    board.isLoading = true;
    Http.send('log/getHeroTalkList', fields, arrived, this, failed, Http.logPath);
  }
  removeMsg(): void {
    this.board = new CommentBoard(0, 0);
  }

  // ---- questions

  getArr(): readonly Comment[] {
    const { own, comments } = this.board;
    if (!this.isLookMe) return comments;
    return own ? [own] : [];
  }
  isLikeHero(): boolean {
    return this.#likeHero.has(this.board.heroId);
  }
  isZanCai(commentId: number, type: Vote): boolean {
    return this.#votes.get(commentId) === type;
  }
  /** The level from which players may post. */
  get hero_review_on(): number {
    return getInstance('GameConfigControl').getValToNum('hero_review_on');
  }
  get mayPost(): boolean {
    return player().userLv >= this.hero_review_on;
  }

  // ---- requests

  like(heroId: number): void {
    const liked = ({ like }: Replies[30126]) => {
      if (heroId === this.board.heroId) this.board.heroLike = like + baseLikes(heroId);
      this.#likeHero.add(heroId);
      Message.send(MsgCMD.REVIEWHERO_LIKE);
    };
    if (!this.#likeHero.has(heroId)) SocketControl.send(this.LIKE, { heroId }, liked, this);
  }

  /** Posts a comment. If it replaces an earlier one of the player, he is asked first. */
  review(text: string): void {
    const { heroId, own } = this.board;
    if (!heroId) return;
    const request = { heroId, text, isAlter: own ? 1 : 0, delId: own?.id ?? 0 };
    const send = () => SocketControl.send(this.REVIEW, request, this.reviewCall, this);
    if (!this.mayPost) TipsControl.show(T.REVIEWHERO9 + this.hero_review_on + T.REVIEWHERO10);
    else if (own) ask({ text: T.REVIEWHERO8, yes: send });
    else send();
  }
  reviewCall({ comment }: Replies[30127], { heroId, text }: Requests[30127]): void {
    this.draftOf(heroId).clear();
    if (heroId !== this.board.heroId) return;
    const { user_id: userId, petName: niceName, serverId } = player();
    this.board.post({ id: comment?.id ?? 0, userId, niceName, serverId, msg: text, zan: 0, cai: 0 });
    Message.send(MsgCMD.REVIEWHERO_REVIEW);
  }

  zanCai({ id: commentId, userId }: Comment, type: Vote): void {
    const { board } = this;
    if (userId === player().user_id) TipsControl.show(T.REVIEWHERO12);
    else if (!board.find(commentId)) TipsControl.show(T.REVIEWHERO11);
    else if (this.#votes.has(commentId)) TipsControl.show(T.REVIEWHERO2);
    else SocketControl.send(this.PRORTR, { heroId: board.heroId, commentId, type }, this.zanCaiCall, this);
  }
  zanCaiCall(_reply: unknown, { commentId, type }: Requests[30128]): void {
    const comment = this.board.find(commentId);
    if (comment) comment[type === vote.up ? 'zan' : 'cai']++;
    this.#votes.set(commentId, type);
    Message.send(MsgCMD.REVIEWHERO_DIANZAN);
  }
}
register('ReviewHeroService', ReviewHeroService);
