/*
 * Shows the infernal trial's main view and leads from it to the fight, the ranking, the awards,
 * the friends' heroes and the shop. It draws at once from what LianYuTrialService already holds,
 * then asks for fresh state. As the answers come in, messages lead to recvMsg, which redraws
 * everything from the service, so the view keeps no copy of its own.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { shopGroup } from '../../shop/hub/shops.ts';
import { INFERNAL_SHOP } from './LimitShopInfernalService.ts';
import { rankWords } from './words.ts';

const trial = () => getInstance('LianYuTrialService');

/** The infernal trial: how far the player has come, what comes next, and the way into a run. */
export class LianYuTrial extends sceneView('LianYuTrial/LianYuTrial') {
  override init(): void {
    this.recvMsg();
  }
  /**
   * Listens first and asks afterwards, so that no answer can come before the view hears it.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
    this.addMessage(MsgCMD.LIANYUTRIAL_GETRANKMSG);
    this.addMessage(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
    trial().getAllMsg();
  }

  /**
   * Redraws all three parts whichever message came, since red dots and texts draw on progress,
   * ranking and support together.
   */
  override recvMsg(): void {
    this.#showLevels();
    this.#showRanking();
    this.#showAwards();
  }
  #showLevels(): void {
    const { progress, support } = trial();
    const { historyLevel, startLevel, todayPassLevel } = progress;
    const canGain = trial().getChallengeRed();
    const hasPassedAll = progress.getPassedBoo();
    // A historyLevel of 0 means that no level has been passed, and a text saying so replaces the
    // number.
    this.x_historyTxt.text = historyLevel ? fillIn(T.INFERNAL_LEVEL, [historyLevel]) : T.ZANWEITONGGUAN;
    this.x_dayTxt.text = `${T.JINRIYITONGGUAN}${todayPassLevel}${T.GUAN}`;
    // A run that is open names the level to fight in it; otherwise the level where a new run would
    // start is named.
    const next = progress.isRunOpen
      ? fillIn(T.INFERNAL_RUNNING, [progress.levelToFight])
      : fillIn(T.INFERNAL_START, [startLevel]);
    this.x_conditionTxt.text = hasPassedAll ? '' : next;
    this.x_getAllAwardTxt.text = hasPassedAll ? T.INFERNAL_ALL_PASSED : T.LIANYUTRIAL34;
    // Hidden while a further level can bring a pass award. It shows when the free slots are used
    // up or all levels are passed, and the line above picks the text for either case.
    this.x_getAllAwardTxt.visible = !canGain;
    this.x_challengeRed.visible = canGain;
    this.x_awardRed.visible = progress.getFirstAwardRed();
    this.x_friendRed.visible = support.getFriendSupportRed() || support.getMySupportRed();
  }
  #showRanking(): void {
    const { name, level } = trial().board.getViewShowRank();
    this.x_rankName.text = name;
    this.x_rankLevel.text = level;
  }
  #showAwards(): void {
    const first = trial().progress.getViewMyRankAward1();
    const { award, myRank } = trial().getViewMyRankAward2();
    this.x_listTxt1.text = fillIn(T.INFERNAL_FIRST_CLEAR, [first.level]);
    this.x_list1.show(first.award, { merge: true });
    // Until the ranking has been told, the part after the colon stays empty, so the player doesn't
    // read a place that isn't known yet.
    this.x_listTxt2.text = `${T.WODEPAIMING}：${trial().board.isTold ? rankWords(myRank) : ''}`;
    this.x_list2.show(award, { merge: true });
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // The service decides what a challenge means: it may open a running fight, go on with a run,
    // lead to the line-up, ask first, or only show a tip.
    if (target === this.x_challengeBtn) trial().challenge();
    else if (target === this.x_clickDetails) views.addSmallPanel(makeView('LianYuInfernalRank', trial().board));
    else if (target === this.x_AwardBtn) views.addSmallPanel(makeView('LianYuAward'));
    else if (target === this.x_friendBtn) views.addSmallPanel(makeView('LianYuSupport', trial().support));
    else if (target === this.x_tipBtn) views.addSmallPanel(makeView('PublicExplainPanel', T.LIANYUTRIALTIPS));
    else if (target === this.x_shopBtn) {
      // Opens the hub of limited shops with the infernal one already selected.
      views.addPanel('LimitShopControl', { type: shopGroup.limited, selectId: INFERNAL_SHOP });
    }
  }
}
registerView('LianYuTrial', LianYuTrial);
