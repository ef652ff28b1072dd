import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import type { Claim } from '../../../game/common/claimRow.ts';
import { claimState } from '../../../game/common/claimState.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

declare module '../../../core/registry.ts' {
  interface Instances2 {
    BetLevelService: BetLevelService;
  }
}

const CLAIM = 33518;
const LEVEL = 2;

type Level = Readonly<Row<'throneQuizConfig'>>;

/** The level that bets on all three throne contests raise, and its awards. */
export class BetLevelService {
  readonly #state = playerData(() => ({ exp: 0, claimed: [] as readonly number[], isKnown: false }));

  get exp(): number {
    return this.#state.exp;
  }
  /** How many levels' awards were claimed. */
  get claimed(): number {
    return this.#state.claimed.length;
  }
  /** Each contest's own reply or push tells it; `expRecord` has the claimed levels. */
  store({ exp, expRecord }: { exp: number; expRecord: string }): void {
    Object.assign(this.#state, { exp, claimed: ParseData1(expRecord), isKnown: true });
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.WZJINGCAI_AWARD_MSG);
    getInstance('PanelControl').refreshRed();
  }

  /** The row of the level that the player has; none while he has no experience for the first. */
  getExpInfo(): Level | undefined {
    return Table.getAll('throneQuizConfig').findLast(({ exp }) => exp <= this.exp);
  }
  #stateOf({ id, lv }: Level) {
    return claimState(this.#state.isKnown && lv <= (this.getExpInfo()?.lv ?? 0), this.#state.claimed.includes(id));
  }
  getLvRed(): boolean {
    return Table.getAll('throneQuizConfig').some((row) => this.#stateOf(row) === 'claimable');
  }

  claim(row: Level): void {
    if (this.#stateOf(row) === 'claimable')
      SocketControl.send(CLAIM, { type: LEVEL, awardId: row.id }, this.#claimed, this);
  }
  #claimed({ taskAward, award }: Replies[typeof CLAIM]): void {
    this.#state.claimed = ParseData1(taskAward);
    MaterilDataManager.add(award, USEIngotMsg.WANGZUO_JINGCAI_AWARD);
    this.#changed();
  }

  /** A page of `BetAwards`. */
  readonly page = {
    claims: (): Claim[] =>
      Table.getAll('throneQuizConfig').map((row) => ({
        title: row.title || fillIn(T.BET_LEVEL_AWARD, [row.lv]),
        award: row.award,
        state: this.#stateOf(row),
        claim: () => this.claim(row),
      })),
    status: (): string => {
      const own = this.getExpInfo();
      const next = Table.getAll('throneQuizConfig').find(({ exp }) => exp > this.exp);
      return next ? fillIn(T.BET_LEVEL, [own?.lv ?? 0, next.exp - this.exp]) : fillIn(T.BET_LEVEL_TOP, [own?.lv ?? 0]);
    },
  };
}
register('BetLevelService', BetLevelService);
