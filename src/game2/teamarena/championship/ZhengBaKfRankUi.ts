/*
 * Shows two rankings in one panel under two tabs, with a like button on the rows that carry a like
 * count. Opening the panel asks for both rankings at once, so a change of tab only scrolls the
 * board to the top and redraws from what the services hold. The messages serve purely as a signal:
 * recvMsg ignores what they carry and reads the chosen tab's ranking again. Rows of both rankings
 * get their name and power text from the same helper before they reach the board.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { nameWithServer, ownEntryWithPower, type RankEntry, showRank } from '../../../game/common/rankRow.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

const ranks = () => getInstance2('ZhengBaRankService');
const arena = () => getInstance('ArenaService');

interface LikedEntry extends RankEntry {
  /** How many likes the player has; undefined for all but the best three. */
  likes?: number | undefined;
}

class ZhengBaKfRankList extends sceneItem('ZhengBa/ZhengBaKfRankList')<LikedEntry> {
  override dataChange(entry: LikedEntry): void {
    const { userId, likes } = entry;
    const isGiven = arena().getIsTouchPlayer(userId);
    showRank(this.rank, entry);
    // A count of 0 keeps the box on screen, since only undefined hides it.
    this.x_likeBox.visible = likes !== undefined;
    this.x_likeNum.text = digitalConversion(likes, true);
    this.x_like.skin = `ArenaUi/Sheet/img_jjc_zan${isGiven ? 0 : 1}.png`;
    // The handler holds this entry's userId, so it has to be set again whenever the cell gets
    // another entry.
    onTap(this.x_like, () => arena().playerAdmire(userId));
  }
}

const withDetail = <Row extends { serverId: number; niceName: string; fightNum: number }>(row: Row) => ({
  ...row,
  name: nameWithServer({ serverId: row.serverId, name: row.niceName }),
  detail: powerWords(row.fightNum),
});

/** The last championship's ranking, whose best can be liked, and the arena's, whose best take part in the next one. */
export class ZhengBaKfRankUi extends smallPanel('ZhengBa/ZhengBaKfRank') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['championship', 'arena'] as const, {
    // The callback uses #board, which is assigned after this field, so it must not run before both
    // fields are set.
    onChange: () => {
      this.#board.toTop();
      this.recvMsg();
    },
  });
  readonly #board = new RankBoard<LikedEntry>(this, {
    cell: ZhengBaKfRankList,
    loadPage: (page) => this.#load(page),
  });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHENGBA_RANK_MSG, MsgCMD.ARENA_GET_MSG, MsgCMD.ARENA_RANK_MSG);
    this.#load(1);
  }
  override recvMsg(): void {
    if (this.#tabs.chosen === 'arena') this.#showArena();
    else this.#showChampionship();
  }
  /** Only the arena's ranking has further pages. */
  #load(page: number): void {
    // Page 1 sends both requests, page 2 only the arena's, so scrolling on doesn't fetch the
    // championship's ranking again.
    if (page === 1) ranks().getRankMsg();
    arena().getKFRankMsg(page);
  }
  #showArena(): void {
    const { pages, rank, arenaIntegral } = arena().kFRanking;
    this.#board.show(
      pages.rows.map((row) => ({ ...withDetail(row), score: row.rankNum })),
      ownEntryWithPower(rank, arenaIntegral),
      pages.next,
    );
  }
  #showChampionship(): void {
    const { rank: rows } = ranks();
    // A player who isn't in the list has no own row here and is shown with rank 0 and score 0.
    const own = rows.find(({ userId }) => userId === getInstance('UserDataModel').user_id);
    this.#board.show(
      rows.map((row) => ({
        ...withDetail(row),
        score: row.num,
        likes: ranks().mayBeLiked(row) ? row.beLike : undefined,
      })),
      ownEntryWithPower(own?.rank ?? 0, own?.num ?? 0),
    );
  }
}
registerView('ZhengBaKfRankUi', ZhengBaKfRankUi);
