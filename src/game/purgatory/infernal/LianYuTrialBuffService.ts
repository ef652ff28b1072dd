/*
 * Ties the shared buff step to the infernal trial: its level, heroes, runs and two socket
 * commands. The base class asks through requestFight and requestBuff, and the replies go back to
 * it by fightReady and choiceTaken. LianYuTrialService.challenge enters here when a run is open.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { BuffStep } from '../shared/BuffStep.ts';
import type { TrialRuns } from '../shared/TrialRuns.ts';

const BUFF = 33363;
const GET_FIGHT_MSG = 33367;

const trial = () => getInstance('LianYuTrialService');

/** The choice of a buff before a fight of the infernal trial. */
export class LianYuTrialBuffService extends BuffStep {
  constructor() {
    // Taking the two events out before super is allowed because this isn't touched yet.
    const { LIANYUTRIAL_BUFF_GETMSG: arrived, LIANYUTRIAL_BUFFSELECT_GETMSG: chosen } = MsgCMD;
    super({ fightType: FightCMD.LIANYUTRIAL, readTime: 20, events: { arrived, chosen } });
  }

  protected nextLevel(): number {
    return trial().progress.levelToFight;
  }
  protected heroIds(): readonly number[] {
    return trial().team.heroIds();
  }
  protected get runs(): TrialRuns {
    return trial().runs;
  }

  /**
   * A reply goes to getBuffMsgCall; a refusal goes to noFight instead, and progress isn't marked.
   */
  protected requestFight(passId: number): void {
    SocketControl.send(GET_FIGHT_MSG, { passId }, this.getBuffMsgCall, this, this.noFight);
  }
  /**
   * The level is taken from the request, not the reply. Progress learns of the fight before the
   * base class goes on with it.
   */
  getBuffMsgCall(reply: Replies[typeof GET_FIGHT_MSG], { passId }: Requests[typeof GET_FIGHT_MSG]): void {
    trial().progress.fighting(passId);
    this.fightReady(reply, passId);
  }
  protected requestBuff(buffId: number, passId: number): void {
    SocketControl.send(BUFF, { buffId, passId }, this.getSelectBuffCall, this, this.choiceRefused);
  }
  /**
   * The buff taken is the one that was asked for, as the request tells.
   */
  getSelectBuffCall(reply: Replies[typeof BUFF], { buffId }: Requests[typeof BUFF]): void {
    this.choiceTaken(reply, buffId);
  }
}
register('LianYuTrialBuffService', LianYuTrialBuffService);
