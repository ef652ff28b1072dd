import { type EventId, Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { RankPages } from '../../game/common/RankPages.ts';
import { bandOf, type RankBand } from '../../game/common/rankRow.ts';
import type { RankGeneralInfo } from '../../schema/types.ts';

interface Options {
  /** Over the last column: what the score counts. */
  scoreName: string;
  /** Raised when a page has come. */
  event: EventId;
  /** Raised when the score may have changed. */
  scored: EventId;
  /** The run on view. */
  activityId(): number | undefined;
  /** Asks the server for a page, from 1 on. */
  load(page: number): void;
  /** The player's own. */
  score(): number;
  bands(): readonly RankBand[];
}

interface Ranks {
  pages: RankPages<RankGeneralInfo>;
  /** The player's; 0: not ranked. */
  rank: number;
}

/**
 * The ranking of an event with battles. Its service keeps one, hands it the pages that come, and opens its pop-up:
 *
 *     addSmallPanel(makeView('XianJieMiZongRank', { ranking: this.ranking }));
 */
export class EventRanking {
  readonly options: Options;
  readonly #runs = playerData((): Record<number, Ranks> => ({}));

  constructor(options: Options) {
    this.options = options;
  }

  /** The reply to `load`. */
  take(
    { activityNum, pageNum }: { activityNum: number; pageNum: number },
    page: readonly RankGeneralInfo[],
    rank: number,
  ) {
    const { pages } = this.#runs[activityNum] ?? { pages: new RankPages<RankGeneralInfo>() };
    this.#runs[activityNum] = { pages: pages.with(pageNum, page), rank: Math.max(0, rank) };
    Message.send(this.options.event);
  }

  get #run(): Ranks | undefined {
    return this.#runs[this.options.activityId() ?? 0];
  }
  get isTold(): boolean {
    return this.#run?.pages.isTold ?? false;
  }
  get rows(): readonly RankGeneralInfo[] {
    return this.#run?.pages.rows ?? [];
  }
  /** The page to ask for next; undefined: there is none. */
  get nextPage(): number | undefined {
    return this.#run?.pages.next;
  }
  get rank(): number {
    return this.#run?.rank ?? 0;
  }
  /** What the player's rank wins. */
  award(): string {
    return bandOf(this.options.bands(), this.rank)?.award ?? '';
  }
}
