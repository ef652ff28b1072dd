/*
 * Shows how a run of the draft relay stands and leads the player to its next step. The page keeps
 * no state: each refresh reads TXBWService anew, and the three messages it listens to trigger that
 * refresh. Taps go back to the service or open a panel. The fight button serves the whole course
 * of a run, from draft to match to award, and its label and its action test the same conditions,
 * so they must be changed together.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { openLineup, purpose } from './lineup.ts';
import { relay } from './settings.ts';

const service = () => getInstance2('TXBWService');

/** The page of the draft relay. */
export class TXBWView extends sceneView('Game2/TXBW/TXBWView') {
  /**
   * Without an activity this is 0, not undefined. The service's methods would replace undefined
   * with their own activityId, whereas 0 is passed on, and buying or finishing then does nothing.
   */
  get #id(): number {
    return this.activityId ?? 0;
  }

  override init(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    this.x_loseLab.text = T.TXBWLAB1;
    this.x_awardLab.text = T.TXBWLAB6;
    this.x_openLab1.text = T.TXBWLAB7;
    this.x_openLab3.text = T.TXBWLAB8;
    this.x_numLab.text = T.TXBWLAB9;
    this.x_buyNumLab.text = T.CI;
    showTimeLeft(this.x_time, this.activityId);
    this.recvMsg();
    // Opens a fight that runs in the background, after this page, so that the player can return to it.
    timer.callLater(this, this.#openRunning);
  }
  #openRunning(): void {
    service().fights.openRunning();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TXBW_GETMSG);
    this.addMessage(MsgCMD.TXBW_FINISH_SUCCESS);
    this.addMessage(MsgCMD.TXBWTICKETBUYSUCCESS);
    // Comes after the messages are added, because getMsg itself sends TXBW_GETMSG and the page
    // would otherwise miss it.
    service().getMsg(this.#id);
  }

  override recvMsg(): void {
    const [left, right] = service().getViewShowTxt(this.#id);
    const missing = service().getOpenTwoNum(this.#id);
    const { num, buyNum } = service().getFightNumTxt(this.#id);
    this.x_kdLab1.text = left;
    this.x_kdLab2.text = right;
    // The hint shows only between the draft and the hero that opens a second team. With exactly
    // TEAM_SIZE heroes, one is still missing.
    this.x_openTemlBox.visible = missing > 0;
    this.x_openLab2.text = missing;
    this.x_num.text = num;
    this.x_buyNum.text = buyNum;
    // This is the award with the highest number of wins already reached. If there were awards for
    // 0, 3 and 6 wins, a run with 4 would show that for 3.
    this.x_list.show(service().getFinishAward(this.#id));
    this.x_bootyBtn.visible = this.x_bootyRed.visible = service().hasBooty(this.#id);
    this.#huaBanOrBtnShow();
  }
  /** Shows wins as flowers on the tree, and the wins that the run still lacks as buds. */
  #huaBanOrBtnShow(): void {
    const [wins, losses] = [service().getWinNum(this.#id), service().getLoseNum(this.#id)];
    for (const [i, flower] of family(this, 'x_huaBan').entries()) flower.visible = i < wins;
    // With 2 wins and a relay.winNum of 5, flowers 0 and 1 show, and buds 2, 3 and 4. Buds from
    // index 5 on stay hidden.
    for (const [i, bud] of family(this, 'x_bud').entries()) bud.visible = i >= wins && i < relay.winNum;
    for (const [i, mark] of family(this, 'x_loseImg').entries()) mark.visible = i < losses;
    this.x_winFnt.rushFntHBox(this.x_winNum, wins, FntCMD.DISCOUNT, 'middle', 'center');
    this.x_fightBtn.label = this.#nextStep;
    this.x_fightBtnRed.visible = service().redHandler(this.#id);
  }
  get #nextStep(): string {
    // This has to be tested first: a finished run keeps its heroes until its award is claimed, so
    // the test below would be true for it as well.
    if (service().getIsFinish(this.#id)) return T.TXBWLAB12;
    return service().getIsSelectHero(this.#id) ? T.TXBWLAB11 : T.GUILDBATTLE24;
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_winBtn) views.addSmallPanel(makeView('TXBWAwardPanel', this.#id));
    else if (target === this.x_rankBtn)
      views.addSmallPanel(makeView('XianJieMiZongRank', { ranking: service().ranking }));
    else if (target === this.x_shareBtn) views.addSmallPanel(makeView('TXBWSharePanel', this.#id));
    else if (target === this.x_ruleBtn) showRules(T.TXBW_RULES);
    else if (target === this.x_bootyBtn) service().booty.open(this.#id);
    else if (target === this.x_addBtn) service().planBuy(this.#id);
    else if (target === this.x_dmblBtn) this.#arrange(purpose.adjust);
    else if (target === this.x_fightBtn) {
      // Finishing only sends a request. The reply clears the run, and the message that follows
      // brings the button back to its first label.
      if (service().getIsFinish(this.#id)) service().finish(this.#id);
      else this.#arrange(purpose.challenge);
    }
  }
  /**
   * Before the draft there are no heroes to arrange, so both buttons lead to the draft, and the
   * purpose is dropped.
   */
  #arrange(why: Parameters<typeof openLineup>[1]): void {
    if (service().getIsSelectHero(this.#id)) openLineup(this.#id, why);
    else service().draft.selectHero(this.#id);
  }
}
registerView('TXBWView', TXBWView);
