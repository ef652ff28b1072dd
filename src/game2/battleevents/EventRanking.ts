import { type EventId, Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { bandOf, type RankBand, withPage } from '../../game/common/rankRow.ts';
import type { RankGeneralInfo } from '../../schema/types.ts';

interface Options {
  /** Over the last column: what the score counts. */
  scoreName: string;
  /** Raised when a page has come. */
  event: EventId;
  /** The run on view. */
  activityId(): number | undefined;
  /** Asks the server for a page, from 1 on. */
  load(page: number): void;
  /** The player's own. */
  score(): number;
  bands(): readonly RankBand[];
}

interface Ranks {
  rows: readonly RankGeneralInfo[];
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
    const { rows } = this.#runs[activityNum] ?? { rows: [] };
    this.#runs[activityNum] = { rows: withPage(rows, pageNum, page), rank: Math.max(0, rank) };
    Message.send(this.options.event);
  }

  get #run(): Ranks | undefined {
    return this.#runs[this.options.activityId() ?? 0];
  }
  get rows(): readonly RankGeneralInfo[] {
    return this.#run?.rows ?? [];
  }
  get rank(): number {
    return this.#run?.rank ?? 0;
  }
  /** What the player's rank wins. */
  award(): string {
    return bandOf(this.options.bands(), this.rank)?.award ?? '';
  }
}
