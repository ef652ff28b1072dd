/*
 * Runs the child summon, whose state and draw replies arrive as one packed text that `swichParm`
 * splits into named fields. `recruit` leaves the choice of payment to the inherited `pay`, which
 * hands the means to `send`. `getMsgCall` and `recruitCall` both write the same inherited state:
 * the time of the free draw, the points and the special award.
 */
import { swichParm } from '../../../core/parse.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies } from '../../../schema/types.ts';
import type { Odds } from '../../common/odds.ts';
import { settleDraw } from '../draw/awards.ts';
import { rarestFirst, shownOdds } from '../draw/odds.ts';
import type { Batch, Means } from '../draw/prices.ts';
import { CollectibleDraw } from './CollectibleDraw.ts';
import { costType, summonKind } from './kinds.ts';

const RECRUIT = 31009;
const RECRUIT_MSG = 31010;
const RECRUIT_JIFEN = 31011;

/** The child draw. */
export class RecruitZiNvService extends CollectibleDraw {
  protected readonly kind = summonKind.child;

  getMsg(): void {
    SocketControl.fetch(RECRUIT_MSG, this.getMsgCall, this);
  }
  getMsgCall({ msg }: Replies[typeof RECRUIT_MSG]): void {
    if (!msg.length) return;
    // A field missing from the state counts as 0 or empty. In the reply to a draw it keeps its
    // present value instead, so the two defaults must not be swapped.
    const { freeTime = 0, integral = 0, specialAward = '' } = swichParm(msg);
    this.takeState({ freeTime: Number(freeTime), integral: Number(integral), specialAward });
  }

  recruit(batch: Batch): void {
    this.pay(batch, (means) => this.send(batch, means));
  }
  protected send(batch: Batch, means: Means): void {
    const request = { recruitType: batch, type: costType[means] };
    SocketControl.send(RECRUIT, request, (reply) => this.recruitCall(reply, batch), this);
  }
  recruitCall({ msg }: Replies[typeof RECRUIT], batch: Batch): void {
    if (!msg.length) return;
    // With 40 points held and no `integral` in the reply, 40 stay. `Number` below accepts both the
    // text from the reply and the number kept.
    const { cost, award = '', freeTime = this.free_time, integral = this.integral, specialAward } = swichParm(msg);
    settleDraw(cost, award);
    this.free_time = Number(freeTime);
    this.integral = Number(integral);
    // `||` keeps the former award for an empty text too, where a default in the line that unpacks
    // the message would cover just a missing field.
    this.specialAward = specialAward || this.specialAward;
    this.showResult(batch, award);
    this.report(batch, award);
  }

  jiFenRecrit(): void {
    SocketControl.send(RECRUIT_JIFEN, {}, this.takePointsDraw, this);
  }
  getShowArr(): Odds[] {
    return rarestFirst(shownOdds(Table.getAll('recruitZinvConfig'), (row) => row.recruitShow));
  }
}
register('RecruitZiNvService', RecruitZiNvService);
