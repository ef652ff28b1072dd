/** The arena's ranking, and the awards by rank. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { ArenaAwardItemBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { PublicIconListUI1 } from '../../bag/icon/PublicIconListUI1.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { AwardPreview } from '../../common/AwardPreview.ts';
import { powerWords } from '../../common/powerWords.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { ownEntry, showPlace } from '../../common/rankRow.ts';
import { shownPowerWords } from '../../common/shownPower.ts';
import { MOST_ROWS } from '../rank/boards.ts';
import { rankAwardKind } from '../service/ArenaRanking.ts';

type Band = Readonly<Row<'arenaRankAwardConfig'>>;

const arena = () => getInstance('ArenaService');

export class ArenaRankUi extends sceneView('Arena/ArenaRank') {
  /**
   * Pages are forced because the ranking's one-minute pause is shared by all page numbers: an
   * unforced request for page 2 just after page 1 would be dropped.
   */
  readonly #board = new RankBoard(this, { mostRows: MOST_ROWS, loadPage: (page) => arena().getRankMsg(page, true) });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARENA_RANK_MSG);
    arena().getRankMsg(1, true);
    // Draws at once what the service already holds; the reply to the request above redraws it
    // through the message.
    this.recvMsg();
  }
  override recvMsg(): void {
    const rows = arena()
      .getRankData()
      .map((row) => ({
        ...row,
        name: row.niceName,
        score: row.rankNum,
        detail: shownPowerWords(row),
      }));
    const detail = powerWords(getInstance('PowerUtil').getPlayerPower());
    // The player's own entry comes from the ranking's reply and not from the rows, so it doesn't
    // depend on his page being loaded.
    const own = { ...ownEntry(arena().pmRank, arena().getMyIntegral()), detail };
    this.#board.show(rows, own, arena().nextPage);
  }
}
registerView('ArenaRankUi', ArenaRankUi);

const MOST_ICONS = 4;
const ICON_STEP = 100;
const ICONS_END = 661;

abstract class BandRow extends ArenaAwardItemBaseItem<Band> {
  protected show({ min, max }: Band, award: string): void {
    const items = PropParsingTools.PropParsingNotGroup(award).slice(0, MOST_ICONS);
    // For a band of 4 to 10, the place passed on is 10 and the words are "4-10".
    showPlace({ medal: this.x_rankImg, place: this.x_rankLab }, max, `${min}-${max}`);
    this.x_award.width = items.length * ICON_STEP;
    // Keeps the icons' right edge at 661, so the width must be set first. Three icons are 300 wide
    // and start at 361; four are 400 wide and start at 261.
    this.x_award.x = ICONS_END - this.x_award.width;
    this.x_award.setIsCanRoll(false);
    this.setBaseListData(this.x_award, items, PublicIconListUI1);
  }
}
class ArenaAwardItem extends BandRow {
  override dataChange(band: Band): void {
    this.show(band, band.award);
  }
}
/**
 * Shows the season's column of the same table that `ArenaAwardItem` reads for the daily awards.
 */
class ArenaSeasonItem extends BandRow {
  override dataChange(band: Band): void {
    this.show(band, band.award1);
  }
}

/**
 * The common page of the daily and the season awards, which share one scene. A subclass supplies
 * `fill`, which runs on opening and again when a ranking arrives. The page sends no request
 * itself, so until a ranking has been told it shows the rank as 0.
 */
abstract class AwardPage extends sceneView('Arena/ArenaFightDay') {
  protected abstract fill(): void;

  override init(): void {
    this.fill();
  }
  /** The ranking may come after the page has opened. */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARENA_RANK_MSG);
  }
  override recvMsg(): void {
    this.fill();
  }

  /**
   * `row` and `kind` must name the same sort of award: `row` picks the column for the list of
   * bands, `kind` the one for the player's own award.
   */
  protected show(row: typeof ArenaAwardItem, kind: number, title: string, note: string): void {
    const rank = arena().pmRank;
    this.x_title.text = title;
    this.x_note.text = note;
    this.x_rankLab.text = T.WODEPAIMING;
    showPlace({ medal: this.x_rankImg, place: this.x_rank }, rank);
    this.x_myAward.show(arena().getRankAward(rank, kind));
    this.x_list.setData(Table.getAll('arenaRankAwardConfig'), row);
  }
}

export class ArenaFightDay extends AwardPage {
  protected override fill(): void {
    this.show(ArenaAwardItem, rankAwardKind.daily, T.ARENA_DAILY_AWARD, T.ARENA_LAB19);
  }
}
registerView('ArenaFightDay', ArenaFightDay);

export class ArenaFightSeason extends AwardPage {
  protected override fill(): void {
    this.show(ArenaSeasonItem, rankAwardKind.season, T.ARENA_SEASON_AWARD, T.ARENA_SEASON_NOTE);
  }
}
registerView('ArenaFightSeason', ArenaFightSeason);

/** What a season chest holds. */
export class ArenaAwardPreview extends AwardPreview {
  /**
   * `declare` gives the type without creating a field. A real field could be initialised after
   * `super()` and so overwrite the button that the constructor uses below.
   */
  declare readonly x_okBtn: Node;

  constructor(award: string) {
    super({ award, title: T.JIANGLIYULAN, note: T.ARENA_LAB15 }, 'Arena/ArenaAwardPreview');
    onTap(this.x_okBtn, () => this.cost());
  }
}
registerView('ArenaAwardPreview', ArenaAwardPreview);
