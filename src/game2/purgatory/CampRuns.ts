import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import type { FightReport } from '../../game/battle/fightTypes.ts';
import type { CampResult } from '../../game/battlestage/results/campTrial.ts';
import { bandOf } from '../../game/common/rankRow.ts';
import type { BuffStep } from '../../game/purgatory/shared/BuffStep.ts';
import { LEFT, TrialRuns } from '../../game/purgatory/shared/TrialRuns.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { bandsOf, closesChapter, levelOf, levelWords } from './camps.ts';
import { round } from './LianYuTrialCampInfo.ts';

const FIGHT = 33400;

const trial = () => getInstance2('LianYuTrialCampService');
const fights = () => getInstance('FightControl');

export class CampRuns extends TrialRuns {
  constructor() {
    super(FightCMD.LIANYUTRIAL_CAMP);
  }
  protected get buffs(): BuffStep {
    return getInstance2('LianYuTrialCampBuffService');
  }
  protected getState(): void {
    trial().getState();
  }

  /** A fight that ends in the last half hour of a round isn't reported, because it doesn't count any more. */
  protected report(report: FightReport, passId: number): void {
    if (this.#isClosed()) this.#closed();
    else SocketControl.send(FIGHT, { ...report, passId, isQuit: 0 }, this.fightCall, this, this.fightError);
  }
  #isClosed(): boolean {
    return trial().campInfo?.isChange === round.closed;
  }
  #closed(): void {
    TipsControl.show(T.LIANYUTRIALCAMP14);
    this.end(true);
  }

  fightCall(reply: Replies[typeof FIGHT], { passId, winUserId }: Requests[typeof FIGHT]): void {
    trial().hasFought(reply);
    this.counted(passId, winUserId !== getInstance('UserDataModel').user_id);
  }
  /** Goes on to the next level by itself. At the end of a chapter, the player is asked first. */
  protected override goOn(passId: number): void {
    const level = levelOf(passId);
    if (!level || closesChapter(level)) this.#show({ isShow: true });
    else if (this.#isClosed()) this.#closed();
    else super.goOn(passId);
  }
  /** Ends the run, unless the server is known to have counted the fight. The reply tells where the next run begins. */
  fightError(reason: string, { passId }: Pick<Requests[typeof FIGHT], 'passId'>): void {
    TipsControl.show(reason, true);
    if (!this.goesOnAfter(passId, trial().campInfo?.getNowLevelId() ?? 0)) this.quit();
  }

  override quit(): void {
    if (this.#isClosed()) {
      this.fightService.quit();
      this.#closed();
    } else super.quit();
  }
  protected requestQuit(): void {
    SocketControl.send(FIGHT, LEFT, this.fightExit, this, this.exitRefused);
  }
  fightExit(reply: Replies[typeof FIGHT]): void {
    this.#backToStart(reply);
    this.hasLeft();
  }
  #backToStart(reply: Replies[typeof FIGHT]): void {
    trial().campInfo?.setStartId();
    trial().hasFought(reply);
  }

  /** The player has closed the result of a victory, and doesn't go on. */
  leave(): void {
    if (this.isOver || this.#isClosed()) {
      this.#endRun();
      return;
    }
    this.startExit();
    SocketControl.send(FIGHT, LEFT, this.leaveCall, this, this.leaveRefused);
  }
  leaveCall(reply: Replies[typeof FIGHT]): void {
    this.#backToStart(reply);
    this.#endRun();
  }
  leaveRefused(reason: string): void {
    TipsControl.show(reason, true);
    this.#endRun();
    this.getState();
  }
  #endRun(): void {
    this.runOver();
    fights().removeWinHandler(FightCMD.LIANYUTRIAL_CAMP);
  }

  protected showResult(isLeft: boolean): void {
    this.#show(isLeft ? { isNeedOpenWin: 1 } : {});
  }
  /** Shows a result, with the award that the player's present rank will bring when the round ends. */
  #show(result: CampResult): void {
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
