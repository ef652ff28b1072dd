/*
 * Fills a small panel with one camp's awards from the camp trial's service, which holds the claim
 * states and the last chosen camp. Opening, a change of tab and both messages all end in
 * `recvMsg`, which builds the rows and the red dots anew. A claim goes the other way, from a row
 * to the service, whose message then refreshes the list.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance2, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { TabRow } from '../../game/common/choice.ts';
import { type Claim, showClaim } from '../../game/common/claimRow.ts';
import { claimableFirst } from '../../game/common/claimState.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import { awardsOf, CAMPS, campName } from './camps.ts';

const trial = () => getInstance2('LianYuTrialCampService');

class LianYuCampBsAwardItem extends sceneItem('Game2/LianYuCamp/LianYuCampBsAwardItem')<Claim> {
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}

/** The first-clear awards of the camp trial, camp by camp. */
export class LianYuCampAward extends smallPanel('LianYuTrial/LianYuCampAward') {
  readonly #tabs = new TabRow<number>(family(this, 'x_btn'), CAMPS, {
    onChange: (camp) => {
      // Kept in the service and not in the panel, so the next panel opens on the same camp.
      trial().lastChosen.camps.levels = camp;
      // Back to the top. The list wouldn't notice that it has another camp's awards, because they are so much alike.
      this.x_list1.scrollBar.value = 0;
      this.recvMsg();
    },
  });

  override initData(): void {
    this.#tabs.showWords(CAMPS.map(campName));
    // Before the first choice this is the open camp, or camp 1 while no round is known.
    this.#tabs.chosen = trial().campOf('levels');
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIANYUTRIAL_CAMP_GET_AWARD);
    this.addMessage(MsgCMD.LIANYUTRIAL_CAMP_GETMSG);
  }
  override recvMsg(): void {
    // States are read afresh on each call, so a row that was just claimed is sorted by its new
    // state.
    const rows = claimableFirst(awardsOf(this.#tabs.chosen), (row) => trial().awardState(row));
    this.#tabs.showDots((camp) => trial().getCampBsAwardRed(camp));
    EuiUtil.setListData(
      this.x_list1,
      LianYuCampBsAwardItem,
      rows.map((row) => ({
        title: fillIn(T.CAMP_FIRST_CLEAR, [row.chapter, row.level]),
        award: row.award,
        state: trial().awardState(row),
        // `getAward` checks the state itself and sends nothing unless the award is claimable.
        claim: () => trial().getAward(row),
      })),
    );
  }
}
registerView('LianYuCampAward', LianYuCampAward);
