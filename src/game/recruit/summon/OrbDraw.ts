/*
 * Puts a pause between paying for a draw and requesting it, so that the screen can play its
 * effect. prepare() pays, keeps the draw in #waiting and announces itself with
 * RECRUIT_FABAO_EFFECT; the screen calls recruit1() when the orbs have met, and only then does the
 * subclass's send() run. The reply comes back through recruitCall(), which updates the state,
 * shows the award and reports it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import type { Odds } from '../../common/odds.ts';
import { settleDraw } from '../draw/awards.ts';
import { groupOdds, type ItemOdds } from '../draw/odds.ts';
import type { Batch, Means } from '../draw/prices.ts';
import { CollectibleDraw, type DrawState } from './CollectibleDraw.ts';

/**
 * Adds the payload's type to the message table, so that sender and listener agree on recruit1().
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    /** The draw that waits for the effect. */
    RECRUIT_FABAO_EFFECT: { recruit1(): void };
  }
}

const PICTURED_GROUPS = [2, 3, 4];

/** The talisman and relic draws, whose request waits until the summon screen's orbs have met. */
export abstract class OrbDraw extends CollectibleDraw {
  /**
   * Emptied only by recruit1(). If the effect is cut off, the draw stays here unsent until the
   * next prepare() replaces it.
   */
  #waiting: { batch: Batch; means: Means } | undefined;

  getMsgCall(state: DrawState): void {
    this.takeState(state);
  }

  protected prepare(batch: Batch): void {
    this.pay(batch, (means) => {
      this.#waiting = { batch, means };
      Message.send(MsgCMD.RECRUIT_FABAO_EFFECT, this);
    });
  }
  /** Sends the draw that has waited for the effect. */
  recruit1(): void {
    if (this.#waiting) this.send(this.#waiting.batch, this.#waiting.means);
    // Cleared so that a second call can't send the same draw again.
    this.#waiting = undefined;
  }
  /** The reply leaves out fields that haven't changed. */
  recruitCall(reply: DrawState & { cost: string; award: string }, batch: Batch): void {
    settleDraw(reply.cost, reply.award);
    // The fields are updated before report(), whose RECRUIT_MSG makes the screen read them.
    this.free_time = reply.freeTime || this.free_time;
    this.integral = reply.integral || this.integral;
    this.specialAward = reply.specialAward || this.specialAward;
    this.showResult(batch, reply.award);
    this.report(batch, reply.award);
  }

  jiFenRecritCall(reply: { award: string; integral: number }): void {
    this.takePointsDraw(reply);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.WUXINGZHAOMU_COUNT, 1);
  }

  protected oddsOf(rows: readonly (ItemOdds & { group: number })[]): Odds[] {
    const iconOf = (group: number) => (PICTURED_GROUPS.includes(group) ? `image/PropIcon/gaiLvIcon${group}.png` : '');
    const { groups, singles } = groupOdds(rows, iconOf);
    // Groups and singles without a share above 0 are left out of the list.
    return [...groups, ...singles].filter(({ num }) => num > 0);
  }
}
