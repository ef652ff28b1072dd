import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Seats } from '../../../game/common/bracket.ts';
import type { MapStringInfo, ZhengBaStateInfo, ZhengBaUserInfo } from '../../../schema/types.ts';
import { FINAL_STAGE, GROUP_STAGE } from './schedule.ts';

export interface Pairing {
  userId1: number;
  userId2: number;
  /** The id of the recorded fight; 0: there is none. */
  fightId: number;
}
export interface OwnFight extends Pairing {
  stage: number;
  isWin: boolean;
}

const GROUPS = 4;

const ownId = (): number => getInstance('UserDataModel').user_id;

/** The value of a key. If there are several, the first one counts. */
export const valueFor = (entries: readonly MapStringInfo[], key: number): string | undefined =>
  entries.find((it) => it.key === String(key))?.value;

/** Adds the entry of a stage, unless there is one already: what was told first stays. */
const withEntry = (entries: readonly MapStringInfo[], key: number, value: string): readonly MapStringInfo[] =>
  !value || valueFor(entries, key) !== undefined ? entries : [...entries, { key: String(key), value }];

/** Who meets whom in the stages of a championship, and who has won. */
export class Rounds {
  readonly #state = playerData(() => ({
    users: new Map<number, ZhengBaUserInfo>(),
    fights: [] as readonly MapStringInfo[],
    winners: [] as readonly MapStringInfo[],
    groups: [] as readonly MapStringInfo[],
  }));

  store({ users, battleFightMap, battleWinUserMap, outGroupMap }: ZhengBaStateInfo): void {
    Object.assign(this.#state, {
      users: new Map(users.map((user) => [user.userId, user])),
      fights: battleFightMap,
      winners: battleWinUserMap,
      groups: outGroupMap,
    });
  }
  /** Another championship begins. */
  clear(): void {
    Object.assign(this.#state, { users: new Map(), fights: [], winners: [], groups: [] });
  }
  addFights(stage: number, fights: string): void {
    if (stage) this.#state.fights = withEntry(this.#state.fights, stage, fights);
  }
  addWinners(stage: number, winners: string): void {
    this.#state.winners = withEntry(this.#state.winners, stage, winners);
  }
  setGroups(groups: readonly MapStringInfo[]): void {
    if (groups.length) this.#state.groups = groups;
  }

  getByUserIdData(userId: number): ZhengBaUserInfo | undefined {
    return this.#state.users.get(userId);
  }
  getRoundArr(stage: number): Pairing[] {
    const records = (valueFor(this.#state.fights, stage) ?? '').split('#').map((it) => it.split(':').map(Number));
    return records.flatMap(([userId1, userId2, fightId = 0]) =>
      userId1 === undefined || userId2 === undefined ? [] : { userId1, userId2, fightId },
    );
  }
  getUserIdData(stage: number, userId = ownId()): Pairing | undefined {
    return this.getRoundArr(stage).find((it) => it.userId1 === userId || it.userId2 === userId);
  }
  /** A player's last pairing up to a stage. For a player who is out, that is the match that he has lost. */
  getUserIdMaxData(stage: number, userId = ownId()): (Pairing & { stage: number }) | undefined {
    for (let it = stage; it > 0; it--) {
      const pairing = this.getUserIdData(it, userId);
      if (pairing) return { ...pairing, stage: it };
    }
    return undefined;
  }
  getWinUserId(stage: number): number[] {
    return idsIn(valueFor(this.#state.winners, stage));
  }
  /** The players of a group. Groups count from 1. */
  getAbcdArr(group: number): number[] {
    return idsIn(valueFor(this.#state.groups, group));
  }
  /** The player's fights in the stages before the running one. */
  getWallArr(current: number): OwnFight[] {
    return Array.from({ length: Math.max(current - 1, 0) }, (_, i) => i + 1).flatMap((stage) => {
      const pairing = this.getUserIdData(stage);
      return pairing ? { ...pairing, stage, isWin: this.getWinUserId(stage).includes(ownId()) } : [];
    });
  }

  // ---- the bracket

  groupSeats(group: number): Seats<number> {
    return this.#seats(this.getAbcdArr(group), 8, GROUP_STAGE);
  }
  /** The seats of the last four, who are the winners of the groups. They stay empty until these are known. */
  finalSeats(): Seats<number> {
    const winners = this.getWinUserId(FINAL_STAGE - 1);
    const members = Array.from({ length: GROUPS }, (_, i) =>
      this.getAbcdArr(i + 1).find((userId) => winners.includes(userId)),
    );
    return this.#seats(
      members.flatMap((userId) => userId ?? []),
      GROUPS,
      FINAL_STAGE,
    );
  }
  /** The match of two players in the knockout, and not one that they may have had before it. */
  knockoutMatch(one: number, other: number): Pairing | undefined {
    const { fights } = this.#state;
    const stages = fights.map(({ key }) => Number(key)).filter((stage) => stage >= GROUP_STAGE);
    return stages
      .flatMap((stage) => this.getRoundArr(stage))
      .find(({ userId1, userId2 }) => [userId1, userId2].includes(one) && [userId1, userId2].includes(other));
  }

  #seats(userIds: readonly number[], size: number, firstStage: number): Seats<number> {
    const ordered = this.#inOrder(userIds, size, firstStage);
    let round = Array.from({ length: size }, (_, i): number | undefined => ordered[i]);
    const seats = [...round];
    for (let stage = firstStage; round.length > 1; stage++) {
      const winners = this.getWinUserId(stage);
      const hasWon = (userId: number | undefined) => userId !== undefined && winners.includes(userId);
      round = Array.from({ length: round.length / 2 }, (_, i) => round.slice(2 * i, 2 * i + 2).find(hasWon));
      seats.push(...round);
    }
    return seats;
  }
  /** Sorts players so that those who meet in a stage stand side by side, as far as the pairings are known. */
  #inOrder(userIds: readonly number[], size: number, firstStage: number): number[] {
    let blocks = userIds.map((userId) => [userId]);
    for (let stage = firstStage; 2 ** (stage - firstStage) < size; stage++) {
      const left = blocks;
      blocks = [];
      for (let block = left.shift(); block; block = left.shift()) {
        const met = block.flatMap((userId) => {
          const pairing = this.getUserIdData(stage, userId);
          return pairing ? [pairing.userId1, pairing.userId2] : [];
        });
        const rival = left.findIndex((it) => it.some((userId) => met.includes(userId)));
        blocks.push([...block, ...(left.splice(Math.max(rival, 0), 1)[0] ?? [])]);
      }
    }
    return blocks.flat();
  }
}
