/*
 * Draws the peak arena's window from the state that DroiyanService holds and passes the player's
 * taps on to it. Opening the window and the clock both lead to a full redraw in `recvMsg`, so the
 * view keeps no copy of the round that could go stale. The same five slots show opponents during
 * the fights and the best of the last round otherwise. Signing up and changing the defence share
 * one way, the line-up board with `peakDefence`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime, time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { costWords } from '../../../game/common/cost.ts';
import { showFigure } from '../../../game/common/podium.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { openCrossShop } from '../../../game/crossarena/DroiyanShopService.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { KfSportsInfoModel } from '../ladder/rivals.ts';
import { peakDefence } from './lineups.ts';

const peak = () => getInstance2('DroiyanService');

/** The peak arena with the opponents; while the player can't fight, with the best of the last round and the rules. */
export class DroiyanUi extends sceneView('Game2/Droiyan/Droiyan') {
  override init(): void {
    this.x_intro.text = T.PEAK_INTRO;
    const foes = [this.foe1, this.foe2, this.foe3, this.foe4, this.foe5];
    // The two answers are waited for apart: rank and sign-up box hang on `told`, the five opponent
    // boxes on `players`.
    untilTold(() => peak().told.isKnown, this.x_rank, this.x_signUpBox);
    untilTold(() => peak().players.isKnown, ...foes.map(({ box }) => box));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.JUEZHANDIANFENG_RED, MsgCMD.JUZHANDIANFENGHP, MsgCMD.RUSH_PLAYER_POWER);
    TimeUtil.addTimer(this);
    // Players that are still fresh are not asked for again when the window is reopened.
    if (!peak().players.isFresh) peak().players.ask();
  }
  /** Redraws once a second: the round, the opponents' protection and the player's fights change by the clock. */
  upDate(): void {
    this.recvMsg();
  }
  override recvMsg(): void {
    const { isPlaying, rank, opponents, lastRound, lastRank } = peak();
    // Without a rank in this round the last round's rank is shown, and only without either the
    // text for no rank.
    this.x_rank.text = rank || (lastRank ? fillIn(T.PEAK_LAST_ROUND, [lastRank]) : T.NO_RANK);
    this.x_power.text = digitalConversion(getInstance('PowerUtil').getPlayerPower());
    this.x_signUpBox.visible = !isPlaying;
    this.x_fightBox.visible = isPlaying;
    this.x_warRed.visible = peak().reports.hasNews;
    this.#showStage();
    if (isPlaying) this.#showFights();
    // Past the end of the list `shown[i]` is undefined, which hides the slot: with three
    // opponents, the fourth and fifth boxes vanish.
    const shown = isPlaying ? opponents : lastRound;
    this.x_noFoes.visible = isPlaying && !shown.length;
    for (const [i, foe] of [this.foe1, this.foe2, this.foe3, this.foe4, this.foe5].entries())
      this.#showFoe(foe, shown[i], isPlaying);
  }

  #showStage(): void {
    const { stage, isApply, applyNum, isPlaying } = peak();
    // The phase is tested first. During sign-up the text depends on `isApply`; outside it,
    // `isPlaying` decides between the end of this round and the start of the next.
    const isOpen = stage.phase === 'signUp';
    const waits = isApply ? T.PEAK_UNTIL_FIGHTS : T.PEAK_UNTIL_SIGN_UP_ENDS;
    this.x_stage.text = isOpen ? waits : isPlaying ? T.PEAK_UNTIL_END : T.PEAK_UNTIL_NEXT;
    this.x_time.text = activityTime(stage.end - TimeUtil.now());
    this.x_applyNum.text = applyNum;
    this.x_signUpBtn.label = isApply ? T.PEAK_DEFENCE : T.PEAK_SIGN_UP;
    // Grey is only a colour here: a tap still reaches `#openDefence`, which tells the player that
    // sign-up is closed.
    paintButton(this.x_signUpBtn, isApply ? 'blue' : isOpen ? 'yellow' : 'grey');
  }
  #showFights(): void {
    const { fightCount, mostFights, untilNext, evenWin } = peak();
    this.x_count.text = `${fightCount}/${mostFights}`;
    paintEnough(this.x_count, fightCount > 0);
    // The countdown to the next try makes sense only below the maximum, so at 6/6 the line is
    // empty.
    this.x_next.text = fightCount < mostFights ? fillIn(T.PEAK_NEXT_FIGHT, [time(untilNext)]) : '';
    this.x_streak.text = evenWin;
    // Takes the first row above the current streak, which is the nearest goal only while the table
    // is in ascending order. With a streak of 4 and a row for 5, the note says 1 more win. Past
    // the last row `next` is undefined, and the note is empty.
    const next = Table.getAll('dueltallWinConfig').find(({ killstrrak }) => killstrrak > evenWin);
    this.x_streakNote.text = next ? fillIn(T.PEAK_NEXT_STREAK, [next.killstrrak - evenWin]) : '';
    this.x_streakAward.show(next?.award);
  }
  /**
   * Fills one slot. `isFoe` is false for the best of the last round, who have no fight button and
   * show their old rank in the note.
   */
  #showFoe(nodes: DroiyanUi['foe1'], foe: KfSportsInfoModel | undefined, isFoe: boolean): void {
    const { box, figure, area, name, rank, power, note, fight } = nodes;
    box.visible = foe !== undefined;
    if (!foe) return;
    const left = peak().protectionOf(foe.userId);
    // Without the title, which would cover the plate above.
    showFigure(figure, { ...foe, title: 0 });
    name.text = foe.name;
    rank.text = isFoe ? fillIn(T.PEAK_RANK, [foe.rank]) : '';
    power.text = digitalConversion(foe.fightingCapacity);
    note.text = isFoe ? fillIn(T.PEAK_SAFE, [time(left)]) : fillIn(T.PEAK_LAST_ROUND, [foe.rank]);
    // Button and note exclude each other: an opponent can be challenged once `left` is 0, and
    // until then the note counts down his protection.
    fight.visible = isFoe && left === 0;
    note.visible = !fight.visible;
    // Both taps are set with each redraw, since the slot may hold somebody else by then.
    onTap(area, () => getInstance('FriendService').targetUser(foe.userId));
    onTap(fight, () => peak().chooseRival(foe.userId));
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_shopBtn) openCrossShop();
    else if (target === this.x_rankBtn) views.addSmallPanel(makeView('DroiyanRankUi'));
    else if (target === this.x_warBtn) views.addSmallPanel(makeView('DroiyanWarUi'));
    else if (target === this.x_addBtn) peak().buy();
    else if (target === this.x_upBtn) peak().dealAnew();
    else if (target === this.x_tipBtn) this.#showRules();
    else if (target === this.x_fsBtn || target === this.x_signUpBtn) this.#openDefence();
  }
  #openDefence(): void {
    // Whoever has signed up may change his defence in any phase; the others get to the board only
    // during sign-up.
    if (peak().isApply || peak().stage.phase === 'signUp')
      getInstance('ViewControl').addPanel('HeroDmblControl', peakDefence);
    else TipsControl.show(T.PEAK_SIGN_UP_CLOSED);
  }
  #showRules(): void {
    const numbers = ['dueltall_fight_minutes', 'dueltall_fight_max', 'dueltall_deploy_hours'].map(numberSetting);
    const { byFail = 0 } = Table.getAll('dueltallRankConfig')[0] ?? {};
    const price = costWords(textSetting('dueltall_deploy_cost'));
    // The order of the values has to match the places in `PEAK_MORE`: `byFail`, the three settings
    // as listed, then the price.
    showRules(T.PEAK_INTRO + fillIn(T.PEAK_MORE, [byFail, ...numbers, price]));
  }
}
registerView('DroiyanUi', DroiyanUi);
