/*
 * Shows the damage ranking in two places: a short form with the three best players inside another
 * view, and a pop-up with the full board and the awards for each place. Both read the ranks from
 * the ranking service, but the player's own damage from the memory service's state. The pop-up
 * draws what is already held, asks for the ranking, and draws again when the message comes. A tap
 * on the details in the short form opens the pop-up.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Label } from '../../../engine/Label.ts';
import type { AttackCityRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { AwardStrip } from '../../common/AwardStrip.ts';
import { TabRow } from '../../common/choice.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { nameWithServer, ownEntryWithPower, type RankEntry, showRankAwards } from '../../common/rankRow.ts';
import { shownPowerWords } from '../../common/shownPower.ts';
import { untilTold } from '../../common/untilTold.ts';

const memory = () => getInstance('HeroMemoryService');
const ranking = () => getInstance('HeroMemoryRankService');

/**
 * The numbered labels are read as families, so name 1 and grade 1 belong to the best player, and
 * so on.
 */
interface RankNodes {
  x_rankName1: Label;
  x_rankName2: Label;
  x_rankName3: Label;
  x_rankGrade1: Label;
  x_rankGrade2: Label;
  x_rankGrade3: Label;
  x_clickDetails: Label;
  ranks: { score: Label; rank: Label; awards: AwardStrip };
}

/**
 * A rank of 0 counts as none and gives the words for an unranked player.
 */
const ownRank = (): string => String(ranking().getMyRankNumber() || T.UNRANKED);

/** Fills the nodes of `dreamRanks` with the three best players and the player himself. */
export function showRanks(view: RankNodes): void {
  const [names, scores] = [family(view, 'x_rankName'), family(view, 'x_rankGrade')];
  // Covers the labels that depend on the ranking. The player's damage isn't among them, as it
  // comes from the memory state.
  untilTold(() => ranking().getRankArr().isTold, ...names, view.ranks.rank);
  for (const [i, name] of names.entries()) {
    // Ranks start at 1 but the labels at 0, so the first label asks for rank 1. A place that
    // nobody holds gets substitute words and an empty score.
    const entry = ranking().getRankMsgByRank(i + 1);
    name.text = entry ? nameWithServer(entry) : T.MEMORY_NOBODY;
    scores[i]!.text = entry ? Tools.digitalConversion(entry.rankData) : '';
  }
  view.ranks.score.text = fillIn(T.MEMORY_OWN_DAMAGE, [Tools.digitalConversion(memory().state.harm)]);
  view.ranks.rank.text = fillIn(T.MEMORY_OWN_RANK, [ownRank()]);
  view.ranks.awards.show(ranking().getMyRankAwardStr());
  onTap(view.x_clickDetails, () => getInstance('ViewControl').addSmallPanel(makeView('DreamWithRobRank')));
}

/**
 * Puts the level before the entry's detail, such as 50, then `T.JI`, two spaces and the power.
 * Without a detail, just the level part and the spaces remain.
 */
const withLevel = (lv: number, { detail = '', ...entry }: RankEntry): RankEntry => ({
  ...entry,
  detail: `${lv}${T.JI}  ${detail}`,
});
/**
 * The named fields come after the spread, so they win over fields of the same name in the row.
 */
const entryOf = ({ rankData, ...row }: AttackCityRankInfo): RankEntry =>
  withLevel(row.userLv, { ...row, score: rankData, name: nameWithServer(row), detail: shownPowerWords(row) });

/** The ranking by damage, and what its places win. */
export class DreamWithRobRank extends smallPanel('HeroMemory/DreamWithRobRank') {
  /**
   * The board asks for further pages through `loadPage`; the rows reach it through `recvMsg`, not
   * as a result of that call.
   */
  readonly #board = new RankBoard(this, { loadPage: (page) => ranking().getRank(page) });

  override initData(): void {
    new TabRow(family(this, 'x_btn'), [this.x_rank_l, this.x_rank_r], {
      onChange: (page) => {
        for (const it of [this.x_rank_l, this.x_rank_r]) it.visible = it === page;
      },
    });
    // The awards come from a table and don't change while the pop-up is open, so they are filled
    // once here and not in `recvMsg`.
    showRankAwards(
      this.x_r_list,
      Table.getAll('dreamFinalRank').map(({ min: from, max: to, award }) => ({ from, to, award })),
    );
    // Draws the ranking already held first, so the board isn't left unfilled until the answer to
    // the request below.
    this.recvMsg();
    ranking().getRank();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DREAMWITHROB_GET_RANK);
  }
  override recvMsg(): void {
    const { rows, next } = ranking().getRankArr();
    const own = ownEntryWithPower(ranking().getMyRankNumber(), memory().state.harm);
    // The player's own entry gets its level from his user data, since it isn't built from a
    // ranking row as the others are.
    this.#board.show(rows.map(entryOf), withLevel(getInstance('UserDataModel').userLv, own), next);
    this.x_r_b_rankLab.text = ownRank();
    this.x_list.show(ranking().getMyRankAwardStr());
  }
}
registerView('DreamWithRobRank', DreamWithRobRank);
