/*
 * Shows either the ranking of a camp or its rank awards, with one row of tabs for the kind of list
 * and one for the camp. Choices are written to the service first, and `#showList` then reads them
 * back, so that they outlast the panel. The awards come from the tables at once, whereas the
 * ranking is drawn from what is held and again with each ranking message.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance2, registerView } from '../../core/registry.ts';
import { family } from '../../engine/family.ts';
import { Choice, TabRow } from '../../game/common/choice.ts';
import { RankBoard } from '../../game/common/RankBoard.ts';
import { showRankAwards } from '../../game/common/rankRow.ts';
import { LianYuInfernalRankItem, linesOf } from '../../game/purgatory/shared/LianYuInfernalRank.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { bandsOf, CAMPS } from './camps.ts';

const tab = { board: 1, awards: 2 } as const;

const trial = () => getInstance2('LianYuTrialCampService');

/** The ranking and the rank awards of each camp. Each tab keeps its own camp. */
export class LianYuInfernalCampRank extends smallPanel('LianYuTrial/LianYuInfernalCampRank') {
  readonly #tabs = new TabRow<number>(family(this, 'x_btn'), Object.values(tab), {
    onChange: (it) => {
      trial().lastChosen.tab = it;
      this.#showList();
    },
  });
  readonly #choice = new Choice<number>(
    family(this, 'x_class'),
    CAMPS,
    (sign, isChosen) => Object.assign(sign.getChildAt(0)!, { visible: isChosen }),
    { onChange: (camp) => this.#choose(camp) },
  );
  readonly #board = new RankBoard(this, {
    // The camp is read when a page is loaded, so further pages belong to the camp chosen at that
    // time.
    loadPage: (page) => trial().boardOf(this.#choice.chosen).getRankMsg(page),
    cell: LianYuInfernalRankItem,
    rowsOf: linesOf,
  });

  override initData(): void {
    this.#tabs.chosen = trial().lastChosen.tab;
    this.#showList();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIANYUTRIAL_GETRANKMSG);
  }
  /**
   * The message may stem from another camp's reply. Drawing the chosen camp's board, whatever
   * arrived, keeps quick taps from showing the wrong ranking.
   */
  override recvMsg(): void {
    const board = trial().boardOf(this.#choice.chosen);
    if (this.#tabs.chosen === tab.board) this.#board.show(board.getRankList(), board.getMyrankInfo(), board.nextPage);
  }

  get #list(): 'board' | 'bands' {
    return this.#tabs.chosen === tab.board ? 'board' : 'bands';
  }
  /**
   * Must be stored before `#showList`, which takes the camp from the service and not from the
   * argument.
   */
  #choose(camp: number): void {
    trial().lastChosen.camps[this.#list] = camp;
    this.#showList();
  }
  #showList(): void {
    const camp = trial().campOf(this.#list);
    const isBoard = this.#list === 'board';
    this.#choice.chosen = camp;
    this.x_boardBox.visible = isBoard;
    this.x_awardBox.visible = !isBoard;
    if (!isBoard) {
      showRankAwards(this.x_list, bandsOf(camp));
      return;
    }
    this.#board.toTop();
    // Shows the rows already held while the request below is on its way.
    this.recvMsg();
    trial().boardOf(camp).getRankMsg();
  }
}
registerView('LianYuInfernalCampRank', LianYuInfernalCampRank);
