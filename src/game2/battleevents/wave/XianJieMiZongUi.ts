/*
 * Draws the event's page and the cells of its award list from the state that `waves()` holds, with
 * no copy kept in the page. `init` draws what is already known, `addViewHandler` subscribes and
 * asks for state and ranks, and each message that arrives redraws through `recvMsg`. Taps open a
 * panel, the rules or the line-up, and saving that line-up begins a run. While a wave is being
 * fought, the page neither listens nor asks, but leads back to the battle.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { showClaimButton } from '../../../game/common/claimRow.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { XJMZBoShuAwardItemBaseItem } from '../../cells.ts';
import { waveLineup } from './lineup.ts';
import { newWaves, type WaveAwardRow, waves } from './waves.ts';

const fights = () => getInstance('FightControl');
const views = () => getInstance('ViewControl');

const waveWords = (count: number): string => `${count}${T.BO}`;

class XJMZBoShuAwardItem extends XJMZBoShuAwardItemBaseItem<WaveAwardRow> {
  override dataChange(row: WaveAwardRow): void {
    this.x_title.text = waveWords(row.num);
    this.x_list.show(row.award);
    const claim = () => waves().getBoShuAward1(row);
    // One function serves as both `claim` and `explain`, because `getBoShuAward1` checks the state
    // itself: it sends a request only for a claimable award, and otherwise shows a tip.
    showClaimButton(this.claim, { state: waves().stateOfAward(row), claim, explain: claim });
  }
}

/** The page of the wave event: its best players, the day's condition, the backers' bonus and the awards for waves. */
export class XianJieMiZongUi extends sceneView('Game2/XianJieMiZong/XianJieMiZong') {
  override init(): void {
    this.x_timeLab1.text = `${T.HUODONGSHENGYUTIME}:`;
    showTimeLeft(this.x_timeLab2, this.activityId);
    untilTold(() => waves().ranking.isTold, ...family(this, 'x_name'), this.x_myRank);
    this.#show();
    // Opens a run that goes on, after this page, so that the player can return to it.
    if (this.#isFighting) timer.callLater(this, this.#openFight);
  }
  /**
   * Narrower than `runs.isOpen`, which also covers a requested wave, an unanswered report and an
   * exit under way. In such a gap the page offers the line-up, and `runs.begin` then opens the
   * battle instead of a second run.
   */
  get #isFighting(): boolean {
    return fights().getFightService(FightCMD.XIANJIEMIZONG).isFighting;
  }
  #openFight(): void {
    fights().openFight(FightCMD.XIANJIEMIZONG);
  }

  override addViewHandler(): void {
    if (this.#isFighting) return;
    const { XJMZ_MSG, XJMZ_RANK_MSG, XJMZ_FRIEND_CHULI, XJMZ_REC_ZHUZHEN } = MsgCMD;
    const { XJMZ_REC_DAYAWARD, XJMZ_BOSHUAWARD_REC, BUY_XTZZ_XJMZ, XJMZ_ZHUZHEN_REFRESH } = MsgCMD;
    this.addMessage(XJMZ_MSG, XJMZ_RANK_MSG, XJMZ_FRIEND_CHULI, XJMZ_REC_ZHUZHEN);
    this.addMessage(XJMZ_REC_DAYAWARD, XJMZ_BOSHUAWARD_REC, BUY_XTZZ_XJMZ, XJMZ_ZHUZHEN_REFRESH);
    // Has to follow the subscriptions: if the state is fresh, `getMsg` sends XJMZ_MSG at once, and
    // the page would miss it.
    waves().getMsg();
    waves().getRankMsg();
  }
  override recvMsg(...[event]: Received): void {
    // New ranks leave awards and bonus untouched. Other messages redraw the ranks too, since the
    // player's own wave count is shown there.
    if (event === MsgCMD.XJMZ_RANK_MSG) this.#showRanks();
    else this.#show();
  }

  #show(): void {
    this.#showAwards();
    this.#showBonus();
    this.#showRanks();
    this.x_dayAwardRed.visible = waves().dayAwardRed();
    this.x_zhuzhenAwardRed.visible = waves().backers.zhuzhenAwardRed();
  }
  #showAwards(): void {
    const { bsnum } = waves().stateOf() ?? newWaves;
    // With the first two awards claimed, the first unclaimed index is 2, so this is 1 and the last
    // claimed award stays in view. With all claimed, it is -1.
    this.x_panel.nowDataIndex = waves().gotoBoshu();
    this.x_panel.setData(waves().getBoShuAward(), XJMZBoShuAwardItem);
    this.x_fntRunTime.rushFntHBox(this.x_fnt, String(bsnum), FntCMD.DISCOUNT, 'middle', 'center');
    const needs = ParseData(waves().getConditionByDayXJMZ());
    this.x_sz1.text = `${T.XJMZTXT30}:`;
    this.x_sz2.text = needs
      .map(([race = 0, count = 0]) => `${T.XJMZTXT1[race] ?? ''}${fillIn(T.XJMZTXT29, [count])}`)
      .join('  ');
  }
  #showBonus(): void {
    const { backers } = waves();
    const buff = backers.getBuffModel();
    // Without a buff the whole section keeps its former content, even the number of acceptances
    // left.
    if (!buff) return;
    this.x_buffimg.skin = buff.icon;
    this.x_txt1.text = buff.intro;
    const [state, color] = backers.isComplete() ? [T.XJMZTXT25, '#16702d'] : [T.XJMZTXT26, '#c4262a'];
    this.x_txt2.markup = `${T.XJMZTXT27} <font color="${color}">${state}</font>`;
    this.x_txt3.text = fillIn(T.XJMZTXT28, [backers.acceptancesLeft]);
  }
  #showRanks(): void {
    const { ranking } = waves();
    const nums = family(this, 'x_num');
    for (const [i, name] of family(this, 'x_name').entries()) {
      // Looks up by rank, not by position, so a missing rank leaves a placeholder in its own place
      // and doesn't shift the others. Label 0 seeks rank 1.
      const entry = ranking.rows.find(({ rank }) => rank === i + 1);
      name.text = entry ? nameWithServer(entry) : T.XUWEIYIDAI;
      nums[i]!.text = entry ? waveWords(entry.rankData) : '';
    }
    this.x_myRank.text = `${T.WODEPAIMING}: ${ranking.rank || T.NO_RANK}`;
    this.x_mynum.text = waveWords(waves().stateOf()?.bsnum ?? 0);
  }

  override touchTapHandler({ target }: Touch): void {
    const { ranking } = waves();
    if (target === this.x_chalBtn) this.#challenge();
    else if (target === this.x_explain) showRules(T.XJMZTXT42);
    else if (target === this.x_rank) views().addSmallPanel(makeView('XianJieMiZongRank', { ranking }));
    else if (target === this.x_rankAwardBtn) {
      views().addSmallPanel(makeView('XianJieMiZongRank', { ranking, isAwards: true }));
    } else if (target === this.x_dayAward) views().addSmallPanel(makeView('XianJieMiZongDayAward'));
    else if (target === this.x_zhuzhen) views().addSmallPanel(makeView('XianJieMiZongZhuZhen'));
  }
  #challenge(): void {
    // Only opens the line-up; the run itself begins from its `afterSave`.
    if (this.#isFighting) this.#openFight();
    else views().addPanel('AdChallengeControl', waveLineup);
  }
}
registerView('XianJieMiZongUi', XianJieMiZongUi);
