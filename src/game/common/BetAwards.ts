import type { EventId } from '../../core/Message.ts';
import { registerView } from '../../core/registry.ts';
import { family } from '../../engine/family.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import { TabRow } from './choice.ts';
import { type Claim, showClaim } from './claimRow.ts';
import { claimableFirst } from './claimState.ts';
import { type RankBand, showRankAwards } from './rankRow.ts';

interface Claims {
  /** In the order of their table. */
  claims(): readonly Claim[];
  /** Where the player stands, such as his bet level. */
  status?(): string;
}
interface Bands {
  bands(): readonly RankBand[];
  status?(): string;
}

interface BetAwardsData {
  /** Up to three: tasks, levels, and the awards by rank. */
  pages: readonly (Claims | Bands)[];
  /** The number of the page that is open at first, from 0. */
  open?: number;
  /** The pop-up redraws on these events. */
  events: readonly EventId[];
}

class BetAwardCell extends sceneItem('PublicPanel/BetAward')<Claim> {
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}

/** What bets give: `makeView('BetAwards', { pages: [{ claims }, { claims, status }, { bands }], events })`. */
export class BetAwards extends smallPanel('PublicPanel/BetAwards')<BetAwardsData> {
  readonly #tabs = new TabRow(family(this, 'x_tab'), [0, 1, 2], { onChange: () => this.refresh() });

  override initData({ pages, open = 0, events }: BetAwardsData): void {
    this.addMessage(...events);
    for (const [i, tab] of family(this, 'x_tab').entries()) tab.visible = i < pages.length;
    this.#tabs.chosen = open;
    this.refresh();
  }
  override recvMsg(): void {
    this.refresh();
  }

  refresh(): void {
    const { pages } = this.data;
    const page = pages[this.#tabs.chosen]!;
    const isRanking = 'bands' in page;
    this.x_claimBox.visible = !isRanking;
    this.x_rankBox.visible = isRanking;
    this.x_status.text = page.status?.() ?? '';
    if (isRanking) showRankAwards(this.x_rankList, page.bands());
    else
      EuiUtil.setListData(
        this.x_list,
        BetAwardCell,
        claimableFirst(page.claims(), ({ state }) => state),
      );
    this.#tabs.showDots((i) => {
      const it = pages[i];
      return it !== undefined && 'claims' in it && it.claims().some(({ state }) => state === 'claimable');
    });
  }
}
registerView('BetAwards', BetAwards);
