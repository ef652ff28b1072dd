/*
 * Shows the counting event in two views: the activity page with its claimable rows, and a panel
 * with the ranking and the awards for the places. Both read from SacrificeNumService and repaint
 * when it sends a message, so neither keeps counts itself. The page's button opens the panel,
 * which then asks for the first page of the ranking.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ActivityListPage } from '../../activity/ActivityListPage.ts';
import { TabRow } from '../../common/choice.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { ownEntry, showRankAwards } from '../../common/rankRow.ts';
import { showStrip } from '../../shop/strip.ts';
import { GainItem } from '../heroGain/GainItem.ts';

const event = () => getInstance('SacrificeNumService');

/** The page of the awards for offerings, dispatches or quick idles. */
export class SacrificeNum extends ActivityListPage {
  override init(): void {
    // The poster goes by the feature that is counted, the strip by the version of the run.
    this.showPoster(`SacrificeNum/img_sac_num_${event().getType()}.jpg`);
    showStrip(`Activity/activity_v_title${event().getVersion()}.png`);
    this.x_rankBtn.visible = true;
    onTap(this.x_rankBtn, () => getInstance('ViewControl').addSmallPanel(makeView('SacrificePanel')));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SACRIFICE_NUM_DRAW);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    // Rebuilt at each message, since a higher count or a claim changes both the states and the
    // order of the rows.
    const claims = event()
      .getDataArr()
      .map((row) => ({
        id: row.id,
        title: row.text,
        award: row.award,
        progress: [event().getSpeed(), row.num] as const,
        state: event().getStateOf(row),
        // Runs at the tap, and drawAward() checks the state again at that moment.
        claim: () => event().drawAward(row),
        go: () => event().toFeature(),
      }));
    this.showRows(claims, GainItem);
  }
}
registerView('SacrificeNum', SacrificeNum);

/** Who has the highest count, and what the places win. */
export class SacrificePanel extends smallPanel('SacrificeNum/SacrificePanel') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['ranks', 'awards'], { onChange: () => this.#showTab() });
  /**
   * The board asks for further pages through this callback; the replies come back by way of
   * recvMsg().
   */
  readonly #board = new RankBoard(this, { loadPage: (page) => event().loadRank(page) });

  override initData(): void {
    const rows = event().rowsOf('activityFunctionRankConfig');
    showRankAwards(
      this.x_awardList,
      rows.map(({ start: from, end: to, award }) => ({ from, to, award })),
    );
    // Sets the boxes to match the tab chosen at the start, before any tap calls onChange.
    this.#showTab();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SACRIFICE_NUM_RANK);
    // Asked for after the message is added, so that the reply finds the panel listening. Page 1
    // also replaces a ranking kept from an earlier visit.
    event().loadRank(1);
  }
  override recvMsg(): void {
    // Until the first reply this is the empty ranking, with rank and count 0.
    const { pages, myRank, myCount } = event().getRanking();
    this.#board.show(
      pages.rows.map((row) => ({ ...row, score: row.rankData })),
      ownEntry(myRank, myCount),
      pages.next,
    );
  }
  #showTab(): void {
    this.x_rankBox.visible = this.#tabs.chosen === 'ranks';
    this.x_awardBox.visible = this.#tabs.chosen === 'awards';
  }
}
registerView('SacrificePanel', SacrificePanel);
