/*
 * Shows a pop-up with two tabs, the ranking and the awards by rank, for whichever event hands in
 * its `EventRanking`. The view keeps no ranks itself: it asks for pages through the options, and
 * when the ranking tells that a page has come, `recvMsg` draws the rows, the player's rank and his
 * award again.
 */
import { registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { TabRow } from '../../game/common/choice.ts';
import { RankBoard } from '../../game/common/RankBoard.ts';
import { nameWithServer, ownEntryWithPower, type RankEntry, showRankAwards } from '../../game/common/rankRow.ts';
import { shownPowerWords } from '../../game/common/shownPower.ts';
import type { RankGeneralInfo } from '../../schema/types.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import type { EventRanking } from './EventRanking.ts';

interface Shown {
  ranking: EventRanking;
  /** Opens the pop-up with the awards, and not with the ranking. */
  isAwards?: boolean;
}

const entryOf = ({ rankData: score, ...row }: RankGeneralInfo): RankEntry => ({
  ...row,
  score,
  name: nameWithServer(row),
  detail: shownPowerWords(row),
});

/** The ranking of an event with battles, and the awards by rank. */
export class XianJieMiZongRank extends smallPanel('Game2/XianJieMiZong/XianJieMiZongRank')<Shown> {
  readonly #pages = [this.x_ranks, this.x_awards];
  /**
   * Uses `#pages`, so it has to be declared after it.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), this.#pages, { onChange: () => this.#showPage() });
  readonly #board = new RankBoard(this, { loadPage: (page) => this.data.ranking.options.load(page) });

  override initData({ ranking, isAwards = false }: Shown): void {
    this.x_score.text = ranking.options.scoreName;
    showRankAwards(this.x_awardList, ranking.options.bands());
    if (isAwards) this.#tabs.chosen = this.x_awards;
    // Called directly as well, so that the right page shows even if no change of tab was reported.
    this.#showPage();
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { event, scored, load } = this.data.ranking.options;
    this.addMessage(event, scored);
    // `load` is called apart from `options` here, so an implementation mustn't rely on `this`.
    load(1);
  }
  #showPage(): void {
    for (const page of this.#pages) page.visible = page === this.#tabs.chosen;
  }

  override recvMsg(): void {
    const { ranking } = this.data;
    const own = ownEntryWithPower(ranking.rank, ranking.options.score());
    this.#board.show(ranking.rows.map(entryOf), own, ranking.nextPage);
    // Rank 0 stands for no rank, so the words for that take its place.
    this.x_myRank.text = ranking.rank || T.UNRANKED;
    this.x_myAward.show(ranking.award());
  }
}
registerView('XianJieMiZongRank', XianJieMiZongRank);
