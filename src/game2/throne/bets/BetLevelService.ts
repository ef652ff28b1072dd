import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import type { Replies } from '../../../schema/types.ts';
import { BetLevels } from './BetLevels.ts';

const CLAIM = 33518;
const LEVEL = 2;

/** The level that bets on all three throne contests raise, and its awards. */
export class BetLevelService {
  readonly #levels = new BetLevels({
    rows: () => Table.getAll('throneQuizConfig'),
    claim: ({ id: awardId }) => SocketControl.send(CLAIM, { type: LEVEL, awardId }, this.#claimed, this),
  });
  /** A page of `BetAwards`. */
  readonly page = this.#levels.page;

  get exp(): number {
    return this.#levels.exp;
  }
  /** How many levels' awards were claimed. */
  get claimed(): number {
    return this.#levels.claimed.length;
  }
  getLvRed(): boolean {
    return this.#levels.getLvRed();
  }

  /** Takes the level from a reply or push of any of the contests. `expRecord` lists the awards that were claimed. */
  store({ exp, expRecord }: { exp: number; expRecord: string }): void {
    this.#levels.exp = exp;
    this.#levels.claimed = idsIn(expRecord);
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.WZJINGCAI_AWARD_MSG);
    getInstance('PanelControl').refreshRed();
  }
  #claimed({ taskAward, award }: Replies[typeof CLAIM]): void {
    this.#levels.claimed = idsIn(taskAward);
    MaterilDataManager.add(award, USEIngotMsg.WANGZUO_JINGCAI_AWARD);
    this.#changed();
  }
}
register('BetLevelService', BetLevelService);
