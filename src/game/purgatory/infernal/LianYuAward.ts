/*
 * Lists the infernal trial's awards under three tabs. The fixed and the ranking awards are filled
 * in once, while the passes and first clears are rebuilt from the trial's progress whenever a tab
 * is chosen or the trial changes. A claim goes to LianYuTrialService, whose refresh message brings
 * the panel back to recvMsg.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { type Claim, showClaim } from '../../common/claimRow.ts';
import { claimableFirst, claimState } from '../../common/claimState.ts';
import { showRankAwards } from '../../common/rankRow.ts';
import { firstClearLevels, rankBands, slotAwards } from './levels.ts';

/**
 * Looked up at each use, so loading this module doesn't need the service yet.
 */
const trial = () => getInstance('LianYuTrialService');
const progress = () => trial().progress;

class LianYuAwardItem extends sceneItem('LianYuTrial/LianYuAwardItem')<Claim> {
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}

/** The rows of the pass awards, which have no button because they are credited by themselves. */
const passAwards = (): Claim[] =>
  slotAwards().map((award, i) => ({
    title: fillIn(T.INFERNAL_NTH_PASS, [i + 1]),
    award,
    state: claimState(false, i < progress().openPassNum),
    // Nothing to ask the server for. The state above compares the zero-based i with openPassNum:
    // if that is 2, rows 1 and 2 count as reached and row 3 doesn't.
    claim: () => {},
  }));

/**
 * The order and the state shown both come from firstClearState, so a claimed row can change its
 * place when the list is rebuilt.
 */
const firstClears = (): Claim[] =>
  claimableFirst(firstClearLevels(), (row) => progress().firstClearState(row)).map((row) => ({
    title: fillIn(T.INFERNAL_FIRST_CLEAR, [row.id]),
    award: row.firstAward,
    state: progress().firstClearState(row),
    // The service checks the state again before it sends, so a call for a row that isn't claimable
    // has no effect.
    claim: () => trial().claim(row.id),
  }));

/**
 * Object.values gives 1, 2, 3 in this order to the tab row, so the order here has to match the
 * buttons.
 */
const tab = { passes: 1, firstClears: 2, ranks: 3 } as const;

/** All that the infernal trial pays: for each level passed, for each first clear, and for a place in the ranking. */
export class LianYuAward extends smallPanel('LianYuTrial/LianYuAward') {
  readonly #tabs = new TabRow<number>(family(this, 'x_btn'), Object.values(tab), { onChange: () => this.recvMsg() });

  override initData(): void {
    this.x_fixedList.show(textSetting('infernal_fixed_award'));
    showRankAwards(this.x_rankList, rankBands());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }
  /**
   * Serves both the tabs and the refresh message. Only the list of the chosen tab is rebuilt;
   * another one is brought up to date when its tab is chosen.
   */
  override recvMsg(): void {
    const { chosen } = this.#tabs;
    this.#tabs.showDots((it) => it === tab.firstClears && progress().getFirstAwardRed());
    this.x_passBox.visible = chosen === tab.passes;
    this.x_firstBox.visible = chosen === tab.firstClears;
    this.x_rankBox.visible = chosen === tab.ranks;
    if (chosen === tab.passes) EuiUtil.setListData(this.x_passList, LianYuAwardItem, passAwards());
    if (chosen === tab.firstClears) EuiUtil.setListData(this.x_firstList, LianYuAwardItem, firstClears());
  }
}
registerView('LianYuAward', LianYuAward);
