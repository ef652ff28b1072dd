import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { timer } from '../../engine/timer.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import type { FightReport } from '../../game/battle/fightTypes.ts';
import type { CampResult } from '../../game/battlestage/results/campTrial.ts';
import { bandOf } from '../../game/common/rankRow.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { bandsOf, closesChapter, levelOf, levelWords } from './camps.ts';
import { round } from './LianYuTrialCampInfo.ts';

const FIGHT = 33400;
/** For so long after a quit, the end of the fight that was left isn't reported. */
const EXIT_MS = 1000;
const LEFT = { randomSeed: 0, fightMap: '1', winUserId: 1, passId: 1, isQuit: 1 } as const;

const trial = () => getInstance2('LianYuTrialCampService');
const buffs = () => getInstance2('LianYuTrialCampBuffService');
const fights = () => getInstance('FightControl');
const fightService = () => fights().getFightService(FightCMD.LIANYUTRIAL_CAMP);

/** The runs of the camp trial, from the end of one fight to the next, and to the result. */
export class CampRuns {
  readonly #state = playerData(() => ({
    /** Whether the server has a run whose end hasn't been shown, and whether the player wants to leave it. */
    run: 'none' as 'none' | 'going' | 'leaving',
    isInExit: false,
  }));

  /** The server has handed over a fight. */
  begun(): void {
    this.#state.run = 'going';
  }

  /** Reports the fight of a level. What ends in the last half hour of a round doesn't count. */
  fight(report: FightReport, passId: number): void {
    if (this.#state.isInExit) return;
    if (this.#isClosed()) this.#stopped();
    else SocketControl.send(FIGHT, { ...report, passId, isQuit: 0 }, this.fightCall, this, this.fightError);
  }
  #isClosed(): boolean {
    return trial().campInfo?.isChange === round.closed;
  }
  #stopped(): void {
    TipsControl.show(T.LIANYUTRIALCAMP14);
    this.#end({ isNeedOpenWin: 1 });
  }

  /** From level to level by itself, up to the end of the chapter, unless the player has left meanwhile. */
  fightCall(reply: Replies[typeof FIGHT], { passId, winUserId }: Requests[typeof FIGHT]): void {
    const level = levelOf(passId);
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    const { run } = this.#state;
    trial().hasFought(reply);
    // An overdue reply, which may tell less than what has come since.
    if (run === 'none') trial().getState();
    else if (!isWin) this.#end({});
    else if (run === 'leaving') this.#leaveAtLast();
    else if (!level || closesChapter(level)) this.#showResult({ isShow: true });
    else if (this.#isClosed()) this.#stopped();
    else buffs().getBuffAndFightMsg(true);
  }
  /** The connection has dropped his request if the report of the fight was still waiting. */
  #leaveAtLast(): void {
    if (!SocketControl.isWaiting(FIGHT)) this.quit();
  }
  /** Nobody knows what the server has counted, so the run ends, and its reply tells where the next one begins. */
  fightError(reason: string): void {
    TipsControl.show(reason, true);
    this.quit();
  }

  /** Ends the run where it stands, and shows how far it has led. */
  quit(): void {
    if (this.#isClosed()) {
      fightService().quit();
      this.#stopped();
      return;
    }
    this.#startExit();
    SocketControl.send(FIGHT, LEFT, this.fightExit, this, this.exitRefused);
  }
  fightExit(reply: Replies[typeof FIGHT]): void {
    trial().campInfo?.setStartId();
    trial().hasFought(reply);
    // An overdue reply to a report may have shown the result already, which the end of the fight would sweep away.
    if (this.#state.run === 'none') return;
    fightService().quit();
    this.#end({ isNeedOpenWin: 1 });
  }
  /** A fight that is still going on goes on. */
  exitRefused(reason: string): void {
    TipsControl.show(reason, true);
    Object.assign(this.#state, { run: 'going', isInExit: false });
    buffs().leaveField();
    trial().getState();
  }

  /** The player has closed the result of a victory, and doesn't go on. */
  leave(): void {
    if (this.#state.run === 'none' || this.#isClosed()) {
      this.#handBack();
      return;
    }
    this.#startExit();
    SocketControl.send(FIGHT, LEFT, this.hasLeft, this, this.leaveRefused);
  }
  hasLeft(reply: Replies[typeof FIGHT]): void {
    trial().campInfo?.setStartId();
    trial().hasFought(reply);
    this.#handBack();
  }
  leaveRefused(reason: string): void {
    TipsControl.show(reason, true);
    this.#handBack();
    trial().getState();
  }
  #handBack(): void {
    this.#runOver();
    fights().removeWinHandler(FightCMD.LIANYUTRIAL_CAMP);
  }

  #startExit(): void {
    Object.assign(this.#state, { run: 'leaving', isInExit: true });
    timer.once(EXIT_MS, this, this.#exitIsOver);
  }
  #exitIsOver(): void {
    this.#state.isInExit = false;
  }

  #runOver(): void {
    this.#state.run = 'none';
    buffs().runEnded();
  }
  #end(result: CampResult): void {
    this.#runOver();
    this.#showResult(result);
  }
  /** With the award that the player's place will bring when the round ends. */
  #showResult(result: CampResult): void {
    const { campInfo } = trial();
    if (!campInfo) return;
    const { rank: rankNumber } = trial().boardOf(campInfo.id);
    const award = bandOf(bandsOf(campInfo.id), rankNumber)?.award;
    const readLevelTxt = levelWords(campInfo.getEndPassId());
    const isReturn = campInfo.getIsAllPass();
    fights().openWin(FightCMD.LIANYUTRIAL_CAMP, award, { ...result, readLevelTxt, rankNumber, isReturn });
    Message.send(MsgCMD.LIANYUTRIAL_CAMP_GETMSG);
  }
}
