import { knownFields } from '../../../game/social/chat/json.ts';
import { inOneLine, MOST } from '../../../game/social/chat/lines.ts';

/** A comment in the log service's form. `msg` is plain text, `zan` and `cai` are the votes up and down. */
const COMMENT = { id: 0, userId: 0, niceName: '', serverId: 0, msg: '', zan: 0, cai: 0 };
export type Comment = typeof COMMENT;

/** The log service's reply. Any part may be missing or wrong, because other players have written the comments. */
export interface CommentPage {
  /** The player's own comment, on whichever page it stands. */
  myTalk?: unknown;
  page?: { totalPage?: number | null; totalCount?: number | null; list?: unknown } | null;
}

/** The comment in a part of the reply, or none if it isn't a proper one. */
function commentsIn(record: unknown): Comment[] {
  if (typeof record !== 'object' || !record) return [];
  const comment = knownFields(record, COMMENT);
  const niceName = inOneLine(comment.niceName).slice(0, MOST.name);
  const msg = inOneLine(comment.msg).slice(0, MOST.words);
  return comment.id && msg ? [{ ...comment, niceName, msg }] : [];
}

const HOT_COUNT = 3;

/** The comments on one hero, as far as they are loaded. */
export class CommentBoard {
  readonly heroId: number;
  heroLike = 0;
  totalCount = 0;
  nextPage = 1;
  isLoading = false;
  /** When the last request for a page has failed, in ms; 0: it has succeeded. */
  failedAt = 0;
  /** The most praised first. A vote doesn't move a comment from under the player's finger: the next page does. */
  comments: readonly Comment[] = [];

  readonly #userId: number;
  #myTalk: Comment | undefined;
  #totalPage = 0;

  constructor(heroId: number, userId: number) {
    this.heroId = heroId;
    this.#userId = userId;
  }

  get hasMore(): boolean {
    return this.nextPage <= this.#totalPage;
  }
  get own(): Comment | undefined {
    return this.#myTalk ?? this.comments.find(({ userId }) => userId === this.#userId);
  }
  find(commentId: number): Comment | undefined {
    return this.comments.find(({ id }) => id === commentId);
  }
  isHotReview(commentId: number): boolean {
    return this.comments.slice(0, HOT_COUNT).some(({ id }) => id === commentId);
  }

  /** Adds a page. A comment may come twice, because posts and votes shift the pages. An empty page is the last one. */
  takePage({ myTalk, page }: CommentPage): void {
    const { totalPage, totalCount } = page ?? {};
    const list = Array.isArray(page?.list) ? page.list.flatMap(commentsIn) : [];
    this.isLoading = false;
    this.failedAt = 0;
    this.#myTalk ??= commentsIn(myTalk)[0];
    this.#totalPage = list.length ? totalPage || this.#totalPage : 0;
    this.totalCount = totalCount || this.totalCount;
    this.nextPage++;
    this.#list([...this.comments, ...list.filter(({ id }) => !this.find(id))]);
  }

  /** A page has failed to come. The next pull on the list asks for it again. */
  missPage(now: number): void {
    this.isLoading = false;
    this.failedAt = now;
  }

  /** Puts the player's new comment in place of his last one. */
  post(comment: Comment): void {
    if (!this.own) this.totalCount++;
    this.#myTalk = comment;
    this.#list([...this.comments.filter(({ userId }) => userId !== this.#userId), comment]);
  }

  #list(comments: Comment[]): void {
    this.comments = comments.sort((a, b) => b.zan - a.zan);
  }
}
