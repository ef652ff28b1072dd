/*
 * Sends a draw among the heroes of one race and handles its answer. `recruit` checks that no draw
 * is pending, that a race is chosen and that the tickets suffice, then locks `isTaskTouch` and
 * sends. Either `recruitCall` or `sbCall` opens that lock again. A successful reply is settled
 * first, then revealed, and last announced to the screens and the task counters.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { swichParm } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { revealPrize } from '../../common/prize.ts';
import { settleDraw } from '../draw/awards.ts';
import { checkTickets, pointsHindrance } from '../draw/pay.ts';
import { type Batch, countOf, ticketsFor } from '../draw/prices.ts';
import { costType, recruitKind, TIP_CHOOSE_RACE, TIP_DRAW_PENDING } from './kinds.ts';

const RACERECRUIT = 31002;
/** The type of the activities' tasks that count race recruits. */
const RACE_RECRUITS = 21;

type Draw = Requests[typeof RACERECRUIT] & { recruitType: Batch };

/** The recruit among the heroes of one race. */
export class RaceRecruitService {
  /** False while the server hasn't answered a draw. */
  isTaskTouch = true;

  /** Whether the player has enough points of the race recruit for a prize. */
  integralRed(): boolean {
    // Without a grade there is no points prize to offer, so the dot stays off.
    const grade = getInstance('PublicGame2Fun').getRaceGrade();
    return grade !== undefined && !pointsHindrance(grade.held, grade.price);
  }

  /** `race` is 0 if the player has chosen none. */
  recruit(recruitType: Batch, race: number, isAgain: boolean): void {
    // The first failing test ends the chain, so the player gets one message at a time;
    // `checkTickets` shows its own.
    if (!this.isTaskTouch) TipsControl.showById(TIP_DRAW_PENDING);
    else if (!race) TipsControl.showById(TIP_CHOOSE_RACE);
    else if (checkTickets(ticketsFor('race', recruitType))) {
      // The cost type is fixed because the price table gives race draws no ingots to fall back on.
      const draw: Draw = { raceId: race, recruitType, costType: costType.item, isAgain };
      // Locked before sending, so a second tap can't send another draw while this one is under
      // way.
      this.isTaskTouch = false;
      SocketControl.send(RACERECRUIT, draw, (reply) => this.recruitCall(reply, draw), this, this.sbCall);
    }
  }
  recruitCall({ msg }: Replies[typeof RACERECRUIT], { raceId: race, recruitType, isAgain }: Draw): void {
    this.isTaskTouch = true;
    // An empty message only opens the lock: nothing is settled, shown or counted.
    if (!msg.length) return;
    const { cost, award = '', award2, award3 } = swichParm(msg);
    // Dropping the absent parts before joining keeps stray `#` signs out of the list.
    const extra = [award2, award3].filter(Boolean).join('#');
    settleDraw(cost, [award, extra].filter(Boolean).join('#'));

    const drawn = { type: recruitKind.race, award, extra };
    // The second function passes the prize on only for a repeated draw; after a first draw it
    // sends nothing.
    revealPrize(
      () =>
        getInstance('ViewControl').addSmallPanel(makeView('RaceRecruitGongxiUi', { ...drawn, race, recruitType }), 0),
      (prize) => isAgain && Message.send(MsgCMD.RECRUIT_OK, { ...drawn, prize }),
    );
    Message.send(MsgCMD.RECRUIT_MSG);

    // The tasks count heroes rather than requests, so a batch of ten adds 10.
    const count = countOf(recruitType);
    getInstance('ActivTreasureService').setTsakSpeed(RACE_RECRUITS, count);
    getInstance('LeXiangPinTuService').setTsakSpeed(RACE_RECRUITS, count);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZHENGYINGZHAOMU, count);
  }
  sbCall(reason: string): void {
    this.isTaskTouch = true;
    TipsControl.show(reason, true);
  }
}
register('RaceRecruitService', RaceRecruitService);
