/** The awards and the ranking of the selected tower. */

import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { awardType, MOST_ROWS } from '../../arena/rank/boards.ts';
import { type Claim, showClaim } from '../../common/claimRow.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { onlyOthersTappable } from '../../common/rankRow.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { CampRankAwards } from '../ladder/CampRankAwards.ts';
import { MAIN_TOWER, NIGHTMARE_TOWER } from '../towers.ts';

/**
 * A function, so the service is looked up at each use and not while the module loads.
 */
const towers = () => getInstance('TowerSubService');

/** Whether a server-wide award waits in the selected tower. */
export function rankAwardRed(): boolean {
  // The main tower answers through its own service. For the others the selected camp is asked, and
  // with no camp selected the answer is false.
  if (towers().type === MAIN_TOWER) return getInstance('TowerService').rankRed();
  return towers().selectedCamp?.rankAwards.rankRed() ?? false;
}

class TowerAwardListUI extends sceneItem('Tower/TowerAwardList')<Claim> {
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}

export class TowerAwardUI extends smallPanel('Tower/TowerAward') {
  /**
   * Taken once when the panel is made, so the list and its claims stay with this tower even if
   * another one is selected later.
   */
  readonly #ladder = towers().selected;

  override initData(): void {
    // Opening and every message share one path, so the list is rebuilt whole from the ladder's
    // present state.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOWER_RECEIVEAWARD, MsgCMD.TOWER_CHELLENGE, MsgCMD.TOWER_MSG);
  }
  override recvMsg(): void {
    const ladder = this.#ladder;
    const claims = ladder.getAwardArr().map(
      (row): Claim => ({
        title: fillIn(T.TOWER_GOAL, [row.pliesNum]),
        award: row.award,
        progress: [ladder.cleared, row.pliesNum],
        state: ladder.stateOf(row),
        // Both callbacks end in the same call, so the list itself draws no line between a tap that
        // claims and one that explains.
        claim: () => ladder.receiveAward(row),
        explain: () => ladder.receiveAward(row),
      }),
    );
    EuiUtil.setListData(this.x_list, TowerAwardListUI, claims);
  }
}
registerView('TowerAwardUI', TowerAwardUI);

export class TowerRankUI extends smallPanel('Tower/TowerRank') {
  readonly #ladder = towers().selected;
  readonly #board = new RankBoard(this, {
    mostRows: MOST_ROWS,
    // Reads the ladder when a page is asked for. The rows don't return through this call: they are
    // drawn from standings() in recvMsg.
    loadPage: (page) => this.#ladder.ranking.getRankMsg(page),
  });

  override initData(): void {
    const { name, type, ranking } = this.#ladder;
    this.x_title.text = fillIn(T.TOWER_RANKING, [name]);
    // The nightmare tower has no button here, so openRankAwards can't be reached from its ranking.
    this.x_awardBtn.visible = type !== NIGHTMARE_TOWER;
    onTap(this.x_awardBtn, openRankAwards);
    // Draws what is already known before page 1 is asked for, and a later message draws the rest.
    this.recvMsg();
    ranking.getRankMsg(1);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RANK_HERO, MsgCMD.RANK_RED, MsgCMD.TOWER_RECEIVERANKAWARD);
  }
  override recvMsg(): void {
    const { rows, own, next } = this.#ladder.ranking.standings();
    this.#board.show(rows.map(onlyOthersTappable), onlyOthersTappable(own), next);
    this.x_red.visible = rankAwardRed();
  }
}
registerView('TowerRankUI', TowerRankUI);

/** The main tower's awards by rank belong to the leaderboards. */
function openRankAwards(): void {
  // A selected camp brings its own list of awards. Without one, the view of the leaderboards opens
  // on the tower's tab.
  const camp = towers().selectedCamp;
  const view = camp ? makeView('TowerRankAwardUI', camp.rankAwards) : makeView('RankAward', awardType.tower);
  getInstance('ViewControl').addSmallPanel(view);
}

export class TowerRankAwardUI extends smallPanel('Tower/TowerRankAward')<CampRankAwards> {
  override initData(awards: CampRankAwards): void {
    // The list is tied to told.isKnown, because the first recvMsg runs before rankBoxMsg has even
    // asked.
    untilTold(() => awards.told.isKnown, this.x_list);
    this.recvMsg();
    awards.rankBoxMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOWER_RECEIVERANKAWARD);
  }
  override recvMsg(): void {
    const awards = this.data;
    // A row that somebody has reached names the first to do so, the others only state the goal. A
    // push that names a winner therefore changes the title as well as the state.
    const claims = awards.getRankAwardArr().map((row): Claim => {
      const first = awards.firstOf(row);
      return {
        title: first ? fillIn(T.TOWER_FIRST, [row.pliesNum, first]) : fillIn(T.TOWER_RANK_GOAL, [row.pliesNum]),
        award: row.award,
        state: awards.stateOf(row),
        claim: () => awards.receiveRankAward(row),
      };
    });
    EuiUtil.setListData(this.x_list, TowerAwardListUI, claims);
  }
}
registerView('TowerRankAwardUI', TowerRankAwardUI);
