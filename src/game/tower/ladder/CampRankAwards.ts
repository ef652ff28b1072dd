import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { FirstPassInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { type CampType, camps, rankAwardTypeOf } from '../towers.ts';

const BABEL_RANK_AWARD = 31403;
const BABEL_BOX_MSG = 31408;

export type RankAward = Readonly<Row<'babelRankConfig'>>;

/** The awards that everybody gets once somebody on the server has cleared a floor of a camp tower. */
export class CampRankAwards {
  /** Whether the server has told who was first on which floor, and what is claimed. */
  readonly told = new Freshness();

  readonly #tower: CampType;
  readonly #cleared: () => number;
  #claimed = new Set<number>();
  #firsts = new Map<number, FirstPassInfo>();

  constructor(tower: CampType, cleared: () => number) {
    this.#tower = tower;
    this.#cleared = cleared;
  }

  getRankAwardArr(): RankAward[] {
    const rows = Table.findArrByObj('babelRankConfig', { type: rankAwardTypeOf(this.#tower) });
    return claimableFirst(rows, (row) => this.stateOf(row));
  }
  stateOf({ id, pliesNum }: RankAward): ClaimState {
    const isReached = this.#firsts.has(id) || (this.told.isKnown && this.#cleared() >= pliesNum);
    return claimState(isReached, this.#claimed.has(id));
  }
  /** The name of the first player who has cleared the award's floor. */
  firstOf({ id }: RankAward): string | undefined {
    const first = this.#firsts.get(id);
    const { user_id, petName } = getInstance('UserDataModel');
    return first?.userId === user_id ? petName : first?.name;
  }
  /** Until the server has told the awards, a flag tells whether one waits. */
  rankRed(): boolean {
    const isFlagged = getInstance('TowerSubService')[camps[this.#tower].flag];
    return isFlagged || (this.told.isKnown && this.getRankAwardArr().some((row) => this.stateOf(row) === 'claimable'));
  }

  rankBoxMsg(): void {
    const fields = { type: rankAwardTypeOf(this.#tower) };
    SocketControl.send(BABEL_BOX_MSG, fields, this.#rankBoxMsgCall, this);
  }
  #rankBoxMsgCall({ awardData, userData }: Replies[typeof BABEL_BOX_MSG]): void {
    getInstance('TowerSubService')[camps[this.#tower].flag] = false;
    this.told.renew();
    this.#claimed = new Set(idsIn(awardData));
    this.#firsts = new Map(userData.flatMap(({ value }) => (value ? [[value.passId, value]] : [])));
    Message.send(MsgCMD.TOWER_RECEIVERANKAWARD);
  }

  /** A player is the first on the server to clear a floor that has an award. */
  takeFirst(first: FirstPassInfo): void {
    if (this.#firsts.has(first.passId)) return;
    this.#firsts.set(first.passId, first);
    if (!this.told.isKnown) getInstance('TowerSubService')[camps[this.#tower].flag] = true;
    Message.send(MsgCMD.TOWER_RECEIVERANKAWARD);
  }

  receiveRankAward({ id: awardId, type }: RankAward): void {
    SocketControl.send(BABEL_RANK_AWARD, { awardId, type }, this.#receiveRankAwardCall, this);
  }
  #receiveRankAwardCall({ award }: Replies[31403], { awardId }: Requests[31403]): void {
    MaterilDataManager.add(award, USEIngotMsg.TOWER_RECEIVEAWARD);
    this.#claimed.add(awardId);
    Message.send(MsgCMD.TOWER_RECEIVERANKAWARD);
  }
}
