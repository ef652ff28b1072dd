/** The two rankings of the beacon cities, and the awards for their ranks. */

import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { nameWithServer, ownEntryWithServer, showRank, showRankAward } from '../../../game/common/rankRow.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { RankGeneralInfo, Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { type Board, board } from './CityRanks.ts';
import { materialIcon } from './materialIcon.ts';

const ranks = () => getInstance2('FireCityService').ranks;
/**
 * Both pop-ups offer their tabs in this order.
 */
const boards = [board.output, board.damage] as const;
const pointsWords = (count: number): string => fillIn(T.FIRECITY_POINTS, [count]);

/** Shows a row's income, in place of its score. The ranking by damage has none. */
function showOutput({ box, icon, amount, unit }: FireCityRank['output'], perHour: number | undefined): void {
  box.visible = perHour !== undefined;
  icon.skin = materialIcon();
  amount.text = `+${perHour}`;
  unit.text = `/${T.XIAOSHI}`;
}

/**
 * The row doesn't tell which ranking it belongs to, so the type travels with it to the cell.
 */
interface Entry {
  row: RankGeneralInfo;
  type: Board;
}

class FireCityRankItem extends sceneItem('Game2/FireCity/FireCityRankItem')<Entry> {
  override dataChange({ row, type }: Entry): void {
    // The two numbers of a row change their meaning with the ranking. By output, `rankData` is the
    // hourly income and `rankData2` the points in the detail line; by damage, `rankData` is the
    // score and `rankData2` isn't shown.
    const isOutput = type === board.output;
    showRank(this.rank, {
      ...row,
      name: nameWithServer(row),
      score: isOutput ? '' : row.rankData,
      detail: isOutput ? pointsWords(row.rankData2) : '',
    });
    showOutput(this.output, isOutput ? row.rankData : undefined);
  }
}

export class FireCityRank extends smallPanel('Game2/FireCity/FireCityRank') {
  readonly #tabs = new TabRow<Board>(family(this, 'x_btn'), boards, { onChange: () => this.#open() });
  readonly #board = new RankBoard<Entry>(this, {
    cell: FireCityRankItem,
    // The tab is read when a page is loaded, so that scrolling after a change of tabs loads pages
    // of the ranking now shown.
    loadPage: (page) => ranks().getRankMsg(this.#tabs.chosen, page),
  });

  override initData(): void {
    this.#open();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FIRECITY_GETRANKMSG);
  }
  /**
   * Runs at the start and at each change of tabs. It paints what is already known of the ranking
   * at once and then asks for it; the answer comes as a message and leads to `recvMsg` again.
   */
  #open(): void {
    this.#board.toTop();
    this.recvMsg();
    ranks().getRankMsg(this.#tabs.chosen);
  }
  override recvMsg(): void {
    const type = this.#tabs.chosen;
    const { pages, myRank, rankData, rankData2 } = ranks().of(type);
    const isOutput = type === board.output;
    this.board.scoreHead.text = isOutput ? T.FIRECITY_OUTPUT : T.FIRECITY_DAMAGE;
    const entries = pages.rows.map((row) => ({ row, type }));
    // The player's own row follows the same rule as the others: by output its score stays empty,
    // and the income is shown in that place.
    const own = {
      ...ownEntryWithServer(myRank, isOutput ? '' : rankData),
      detail: isOutput ? pointsWords(rankData2) : '',
    };
    this.#board.show(entries, own, pages.next);
    showOutput(this.output, isOutput ? rankData : undefined);
  }
}
registerView('FireCityRank', FireCityRank);

class FireCityRankAwardItem extends sceneItem('Game2/FireCity/FireCityRankAwardItem')<
  Readonly<Row<'activityCityRankConfig'>>
> {
  override dataChange({ start, end, award }: Readonly<Row<'activityCityRankConfig'>>): void {
    showRankAward(this.band, { from: start, to: end, award });
  }
}

/**
 * The bands are set when a tab opens, and they don't wait for the server. The player's rank and
 * award do, so `recvMsg` repaints just these two when the ranking arrives.
 */
export class FireCityRankAward extends smallPanel('Game2/FireCity/FireCityRankAward') {
  readonly #tabs = new TabRow<Board>(family(this, 'x_btn'), boards, { onChange: () => this.#open() });

  override initData(): void {
    this.#open();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FIRECITY_GETRANKMSG);
  }
  /** Opens a ranking's awards. The player's own rank stays empty until the ranking has come. */
  #open(): void {
    EuiUtil.setListData(this.x_list, FireCityRankAwardItem, ranks().bandsOf(this.#tabs.chosen));
    // The list is shared by both tabs and would otherwise keep the scroll position of the one
    // before.
    this.x_list.scrollTo(0);
    untilTold(() => ranks().of(this.#tabs.chosen).pages.isTold, this.x_place);
    this.recvMsg();
    ranks().getRankMsg(this.#tabs.chosen);
  }
  override recvMsg(): void {
    const { rank, award } = ranks().getRankAwardInfo(this.#tabs.chosen);
    // A rank of 0 means that the player isn't in the ranking, and words take the number's place.
    this.x_place.text = rank > 0 ? rank : T.UNRANKED;
    this.x_awards.show(award);
  }
}
registerView('FireCityRankAward', FireCityRankAward);
