/*
 * Fills the award pop-up from BigRiskService, which holds the state; the rows keep none. Opening,
 * a claim's answer and a new activity state each rebuild both lists. A claim goes to lingQv, whose
 * answer sends BIGRISK_REC, and that message brings the new states back here.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { showClaim, showClaimButton } from '../../../game/common/claimRow.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { BigRiskAwardItemBaseItem } from '../../cells.ts';
import type { BoardAward } from './BigRiskService.ts';

const board = () => getInstance2('BigRiskService');

interface AwardRow {
  award: BoardAward;
  /** Closes the pop-up, so that the player can throw dice. */
  go(): void;
}

class BigRiskAwardItem extends BigRiskAwardItemBaseItem<AwardRow> {
  override dataChange({ award: row, go }: AwardRow): void {
    showClaim(this.claim, {
      title: fillIn(T.BIGRISK_GOAL, [row.num]),
      award: row.award,
      progress: [Math.max(0, board().getTokens()), row.num],
      state: board().stateOfAward(row),
      claim: () => board().lingQv(row),
      go,
    });
  }
}

/** The grand prize of a round. */
class BigRiskAwardGetItem extends sceneItem('Game2/BigRisk/BigRiskAwardGetItem')<BoardAward> {
  override dataChange(row: BoardAward): void {
    const round = board().getRound();
    // stateOfAward finds an award reached only in the present round, so without this check a prize
    // of an earlier round that has no record would show as unreached.
    const state = row.round < round ? 'claimed' : board().stateOfAward(row);
    this.x_name.text = fillIn(T.BIGRISK_ROUND, [row.round]);
    this.x_now.visible = row.round === round;
    showAward(this.x_prop, row.award);
    const claim = () => board().lingQv(row);
    // In the present round, explain also leads to lingQv, which runs the cost check if the prize
    // is unreached; prizes of other rounds get no explain.
    showClaimButton(this.claim, { state, claim, ...(row.round === round && { explain: claim }) });
  }
}

/** The awards of this round, and the grand prizes of all rounds. */
export class BigRiskAward extends smallPanel('Game2/BigRisk/BigRiskAward') {
  override initData(): void {
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.BIGRISK_REC);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    this.#refresh();
  }

  #refresh(): void {
    const round = board().getRound();
    const rounds = board().getRounds();
    // A round without a grand prize yields an empty list here and so drops out.
    const grand = rounds.flatMap((it) => board().getMaxAwardInfo(it) ?? []);
    this.x_round.text = fillIn(T.BIGRISK_ROUNDS, [round, rounds.length]);
    this.x_tokens.text = fillIn(T.BIGRISK_TOKENS, [board().getTokens()]);
    EuiUtil.setListData(this.x_grandList, BigRiskAwardGetItem, grand);
    const go = () => this.cost();
    this.x_list.setData(
      board()
        .getSortAward()
        .map((award) => ({ award, go })),
      BigRiskAwardItem,
    );
  }
}
registerView('BigRiskAward', BigRiskAward);
