/*
 * Ties the general buff step to the camp trial by supplying its level, its heroes, its run and its
 * two requests. A fight is requested for a level, and the reply is passed to `fightReady`; a
 * chosen buff is sent likewise and ends in `choiceTaken`. Refusals go to `noFight` and
 * `choiceRefused`.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance2, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { BuffStep } from '../../game/purgatory/shared/BuffStep.ts';
import type { TrialRuns } from '../../game/purgatory/shared/TrialRuns.ts';
import { setFunByName } from '../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests } from '../../schema/types.ts';

const GET_FIGHT_MSG = 33398;
const BUFF = 33399;

const trial = () => getInstance2('LianYuTrialCampService');

/** The step before each fight of the camp trial, in which the player may choose a buff. */
export class LianYuTrialCampBuffService extends BuffStep {
  constructor() {
    const { LIANYUTRIAL_CAMP_BUFF_GETMSG: arrived, LIANYUTRIAL_CAMP_BUFFSELECT_GETMSG: chosen } = MsgCMD;
    super({ fightType: FightCMD.LIANYUTRIAL_CAMP, readTime: 60, events: { arrived, chosen } });
    setFunByName('PublicGame2Fun', 'getBuffAndFightMsg', this);
  }

  protected nextLevel(): number {
    // Gives 0 as long as no round is known.
    return trial().campInfo?.getNowLevelId() ?? 0;
  }
  protected heroIds(): readonly number[] {
    return trial().team.heroIds();
  }
  /**
   * Looked up at each access, because `CampRuns` reaches back to this service in the same way.
   */
  protected get runs(): TrialRuns {
    return trial().runs;
  }

  protected requestFight(passId: number): void {
    SocketControl.send(GET_FIGHT_MSG, { passId }, this.getBuffMsgCall, this, this.noFight);
  }
  getBuffMsgCall(reply: Replies[typeof GET_FIGHT_MSG], { passId }: Requests[typeof GET_FIGHT_MSG]): void {
    // The level comes from the request, so the fight is tied to the level that was asked for.
    this.fightReady(reply, passId);
  }
  protected requestBuff(buffId: number): void {
    SocketControl.send(BUFF, { buffId }, this.getSelectBuffCall, this, this.choiceRefused);
  }
  getSelectBuffCall(reply: Replies[typeof BUFF], { buffId }: Requests[typeof BUFF]): void {
    this.choiceTaken(reply, buffId);
  }
}
register('LianYuTrialCampBuffService', LianYuTrialCampBuffService);
