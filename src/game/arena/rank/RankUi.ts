/*
 * Turns the chosen tab, hero mode, race or kind into a request, and draws either one board row by
 * row or a list of boards to open. A tap changes the choice and leads to #ask, which sends the
 * request, scrolls to the top and redraws at once from what RankService holds. Messages registered
 * in addViewHandler redraw again later. #refresh takes nothing from a message itself, so it may
 * run at any time and in any order with the requests.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { SignFilter, TabRow } from '../../common/choice.ts';
import { powerWords } from '../../common/powerWords.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { ownEntry, showRank } from '../../common/rankRow.ts';
import { showRules } from '../../lead/showLead.ts';
import { board, growthKind, MOST_ROWS, rankTab } from './boards.ts';
import { RankImg, RankList, RankListCross } from './cells.ts';
import { type BoardRow, rowsOfBoard } from './entries.ts';

const CROSS_SERVER = 74;
const RACES = [1, 2, 3, 4, 5];

const ranks = () => getInstance('RankService');

/** The leaderboards: those of this server, of heroes, of mounts and talismans, and across servers. */
export class RankUi extends sceneView('Rank/Rank') {
  #tab: number = rankTab.server;
  /** Whether the heroes' tab offers a board for each hero, in place of showing the race's. */
  #isByHero = false;
  /**
   * The callback is an arrow, so #ask runs only when a race is chosen, by which time #board and
   * #tabs, initialised further down, exist.
   */
  readonly #races = new SignFilter(family(this, 'x_class'), () => this.#ask());
  readonly #kinds = new TabRow(family(this, 'x_kind'), Object.values(growthKind), { onChange: () => this.#ask() });
  readonly #board = new RankBoard<BoardRow>(this, {
    cell: RankListCross,
    mostRows: MOST_ROWS,
    loadPage: (page) => this.#askPage(page),
  });
  readonly #tabs = [
    [this.x_btn1, rankTab.server],
    [this.x_btn2, rankTab.heroes],
    [this.x_btn3, rankTab.growth],
    [this.x_btn4, rankTab.crossServer],
  ] as const;

  constructor() {
    super();
    this.#races.chosen = RACES[0]!;
  }
  override init(): void {
    // Tabs are changed only by a tap on their button, so hiding this one keeps the tab across
    // servers from being chosen.
    this.x_btn4.visible = getInstance('OpenService').isCanOpen(CROSS_SERVER, false);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RANK_MSG);
    this.addMessage(MsgCMD.RANK_RED);
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    this.#ask();
  }
  override recvMsg(): void {
    this.#refresh();
  }

  /**
   * The heroes' tab passes its race and the growth tab its kind. The other two have nothing to
   * choose, so 1 stands for them.
   */
  get #category(): number {
    if (this.#tab === rankTab.heroes) return this.#races.chosen;
    return this.#tab === rankTab.growth ? this.#kinds.chosen : 1;
  }
  /** The board whose rows the tab lists; undefined if the tab offers boards to choose from. */
  get #listed(): { type: number; parameter: number } | undefined {
    if (this.#tab === rankTab.crossServer) return { type: board.crossServer, parameter: 0 };
    return this.#tab === rankTab.heroes && !this.#isByHero
      ? { type: board.hero, parameter: this.#category }
      : undefined;
  }

  /**
   * A listed board starts again from its first page, while a list of boards comes in one request.
   * Race 3 on the heroes' tab asks for page 1 of board 6 with parameter 3, or in the by-hero mode
   * for the catalogue of tab 2 and category 3.
   */
  #ask(): void {
    if (this.#listed) this.#askPage(1);
    else ranks().getRankMsg(this.#tab, this.#category);
    this.#board.toTop();
    this.#refresh();
  }
  /**
   * The board is worked out when the page is asked for, so scrolling continues the one now chosen.
   * Where the tab lists no board, nothing is sent.
   */
  #askPage(page: number): void {
    const listed = this.#listed;
    if (listed) ranks().getOneRankMsg(listed.type, page, listed.parameter);
  }

  #refresh(): void {
    const [tab, listed] = [this.#tab, this.#listed];
    for (const [button, it] of this.#tabs) button.skin = `Rank/rank_tab${it}_${it === tab ? 1 : 0}.png`;
    // Frames match the tabs by position. A frame beyond the four tabs finds no entry and stays
    // hidden.
    for (const [i, frame] of family(this, 'x_chosen').entries()) frame.visible = this.#tabs[i]?.[1] === tab;
    this.x_redImg.visible = ranks().allRed();
    this.x_raceBox.visible = tab === rankTab.heroes;
    this.x_kindBox.visible = tab === rankTab.growth;
    this.x_note.text = tab === rankTab.crossServer ? T.RANK_CROSS_NOTE : '';
    this.x_modeBtn.label = this.#isByHero ? T.RANK_BY_RACE : T.RANK_BY_HERO;
    this.x_boardBox.visible = listed !== undefined;
    this.x_cardBox.visible = tab === rankTab.server;
    this.x_catalogueBox.visible = !listed && tab !== rankTab.server;
    const ranking = listed && rowsOfBoard(listed.type, listed.parameter);
    // Emptied when no single board is listed, or the hero from the heroes' tab would stay beside
    // the row of the next one.
    this.x_heroIcon.skin = ranking?.own.heroIcon ?? '';
    if (ranking) {
      this.#board.show(ranking.rows, ranking.own, ranking.next);
      return;
    }
    // The player has no rank to show before he has chosen a board.
    const power = powerWords(getInstance('PowerUtil').getPlayerPower());
    showRank(this.own, { ...ownEntry(0, power), detail: `${T.FUWUQI}:S${getInstance('UserDataModel').serverId}` });
    // Has to follow showRank, so that nothing it writes as the place for rank 0 remains.
    this.own.place.text = '';
    if (tab === rankTab.server) EuiUtil.setListData(this.x_cardList, RankList, ranks().getEntries(tab, 1));
    else EuiUtil.setListData(this.x_catalogue, RankImg, ranks().getEntries(tab, this.#category));
  }

  /**
   * A tap on the rules button, on the tab already open or on anything unknown ends before #ask, so
   * it costs no request.
   */
  override touchTapHandler({ target }: Touch): void {
    const [, tab] = this.#tabs.find(([button]) => button === target) ?? [];
    if (target === this.x_explain) showRules(T.RANK_RULES);
    if (target === this.x_modeBtn) this.#isByHero = !this.#isByHero;
    else if (tab && tab !== this.#tab) this.#tab = tab;
    else return;
    this.#ask();
  }
}
registerView('RankUi', RankUi);
