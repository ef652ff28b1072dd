import { MsgCMD } from '../../../core/events.ts';
import { FreshnessOf } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { FirstPassInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { awardType } from './boards.ts';

const CLAIM = 31403;
const GET_AWARDS = 31408;
const GET_FIRSTS = 31409;

const FEATURE = 26;
const CAMP_TOWERS = ['campTower1', 'campTower2', 'campTower3', 'campTower4'] as const;

/** An award that everybody gets once somebody on the server has reached its goal. */
export interface AwardRow {
  awardid: number;
  type: number;
  /** The checkpoint, power or floor to reach. */
  pliesNum: number;
  award: string;
  first: FirstPassInfo | undefined;
  state: ClaimState;
}

/** The first layer of `RankService`: the server-wide awards, and their red dots. */
export class RankAwards extends BaseControl {
  /** Of which award types the server has told in full. */
  readonly #told = new FreshnessOf<number>();
  readonly #state = playerData(() => ({
    /** Award types with a red dot, as the login tells them. They count until the server has told of a type in full. */
    flagged: new Set<number>(),
    claimed: new Set<number>(),
    firsts: new Map<number, FirstPassInfo>(),
  }));

  constructor() {
    super('RankUi', FEATURE);
  }

  /** The awards of a type: first those that can be claimed, then those that nobody has reached, then claimed ones. */
  getRankAwardArr(type: number): AwardRow[] {
    const { claimed, firsts } = this.#state;
    const rows = Table.findArrByObj('babelRankConfig', { type })
      .toSorted((a, b) => a.pliesNum - b.pliesNum)
      .map(({ id, pliesNum, award }) => {
        const first = firsts.get(id);
        return { awardid: id, type, pliesNum, award, first, state: claimState(first !== undefined, claimed.has(id)) };
      });
    return claimableFirst(rows, (row) => row.state);
  }

  getTypeRed(type: number): boolean {
    if (!this.#told.of(type).isKnown) return this.#state.flagged.has(type);
    return this.getRankAwardArr(type)[0]?.state === 'claimable';
  }
  allRed(): boolean {
    return this.isCanOpen() && Object.values(awardType).some((type) => this.getTypeRed(type));
  }

  getAward(type: number): void {
    SocketControl.sendChoice(GET_AWARDS, { type }, this.getAwardCall, this);
  }
  getAwardCall({ awardData, userData }: Replies[typeof GET_AWARDS], { type }: Requests[typeof GET_AWARDS]): void {
    const { claimed, firsts } = this.#state;
    this.#told.of(type).renew();
    for (const id of idsIn(awardData)) claimed.add(id);
    for (const { key, value } of userData) if (value) firsts.set(Number(key), value);
    awardsChanged();
  }

  /** Takes the login's red dots. `TowerSubService` keeps those of the camp towers. */
  getAwardCall1(flags: Replies[1000293]): void {
    const { battle, fight, babel } = flags;
    const byType = [
      [awardType.checkpoint, battle],
      [awardType.power, fight],
      [awardType.tower, babel],
    ] as const;
    this.#state.flagged = new Set(byType.flatMap(([type, isSet]) => (isSet ? type : [])));
    for (const tower of CAMP_TOWERS) if (flags[tower]) getInstance('TowerSubService')[tower] = true;
    Message.send(MsgCMD.RANK_RED);
  }

  /** Somebody has just reached a goal. */
  firstPassCall({ model }: Replies[200010]): void {
    const row = model && Table.get('babelRankConfig', model.passId);
    if (!row || this.#state.firsts.has(row.id)) return;
    this.#state.firsts.set(row.id, model);
    this.#state.flagged.add(row.type);
    getInstance('TowerSubService').takeFirst(row.type, model);
    awardsChanged();
  }

  getGain({ awardid: awardId, type }: AwardRow): void {
    SocketControl.send(CLAIM, { awardId, type }, this.getGainCall, this);
  }
  getGainCall({ award }: Replies[typeof CLAIM], { awardId }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.RANK_RECEIVEAWARD);
    this.#state.claimed.add(awardId);
    awardsChanged();
  }

  /** Asks who reached a goal first. */
  getAwardRank(awardId: number): void {
    SocketControl.sendChoice(
      GET_FIRSTS,
      { awardId },
      ({ firstList }) => Message.send(MsgCMD.RANK_AWARD_MSG, firstList),
      this,
    );
  }
}

function awardsChanged(): void {
  Message.send(MsgCMD.RANK_AWARD);
  Message.send(MsgCMD.RANK_RED);
}
