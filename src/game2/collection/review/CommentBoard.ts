/** As the log service tells it. */
export interface Comment {
  id: number;
  userId: number;
  niceName: string;
  serverId: number;
  /** Plain text. */
  msg: string;
  /** Votes up and down. */
  zan: number;
  cai: number;
}

export interface CommentPage {
  /** The player's own comment, on whichever page it stands. */
  myTalk?: Comment | null;
  page?: { totalPage?: number; totalCount?: number; list?: Comment[] };
}

const HOT_COUNT = 3;

/** What has been loaded of one hero's comments. */
export class CommentBoard {
  readonly heroId: number;
  heroLike = 0;
  totalCount = 0;
  nextPage = 1;
  isLoading = false;
  /** When the page that was asked for last failed to come, in ms; 0: it came. */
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

  /** Posts and votes shift the pages, so a comment may come twice. After an empty page no other is asked for. */
  takePage({ myTalk, page: { totalPage, totalCount, list = [] } = {} }: CommentPage): void {
    this.isLoading = false;
    this.failedAt = 0;
    this.#myTalk ??= myTalk ?? undefined;
    this.#totalPage = list.length ? totalPage || this.#totalPage : 0;
    this.totalCount = totalCount || this.totalCount;
    this.nextPage++;
    this.#list([...this.comments, ...list.filter(({ id }) => !this.find(id))]);
  }

  /** A later pull asks for it again. */
  missPage(now: number): void {
    this.isLoading = false;
    this.failedAt = now;
  }

  /** Takes the place of the player's last comment. */
  post(comment: Comment): void {
    if (!this.own) this.totalCount++;
    this.#myTalk = comment;
    this.#list([...this.comments.filter(({ userId }) => userId !== this.#userId), comment]);
  }

  #list(comments: Comment[]): void {
    this.comments = comments.sort((a, b) => b.zan - a.zan);
  }
}
