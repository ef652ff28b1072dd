import { type EventId, Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { RankPages } from '../../game/common/RankPages.ts';
import { bandOf, type RankBand } from '../../game/common/rankRow.ts';
import type { RankGeneralInfo } from '../../schema/types.ts';

interface Options {
  /** The heading of the last column, which says what the score counts. */
  scoreName: string;
  /** The event that tells that a page has come. */
  event: EventId;
  /** The event that tells that the player's score may have changed. */
  scored: EventId;
  /** The activity that the screen shows. */
  activityId(): number | undefined;
  /** Asks the server for a page, from 1 on. */
  load(page: number): void;
  /** The player's own score. */
  score(): number;
  bands(): readonly RankBand[];
}

interface Ranks {
  pages: RankPages<RankGeneralInfo>;
  /** The player's rank; 0 for none. */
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

  /** Takes the reply to `load`. */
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
  /** The page to ask for next; undefined after the last one. */
  get nextPage(): number | undefined {
    return this.#run?.pages.next;
  }
  get rank(): number {
    return this.#run?.rank ?? 0;
  }
  /** The award for the player's rank. */
  award(): string {
    return bandOf(this.options.bands(), this.rank)?.award ?? '';
  }
}
