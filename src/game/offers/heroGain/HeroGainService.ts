/*
 * Counts the heroes gained during a run by their quality, works out which awards that earns, and
 * claims them. A run's state has the counts and the record of claimed awards; replies and gained
 * heroes change it through `#change`, which then tells the page. Whether an award can be claimed
 * is not stored but derived from that state each time, as is whether a round is open. Two
 * subclasses run the same code on different tables, and the chosen round is kept apart from the
 * runs.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';

const MESSAGE = 31830;
const DRAW_AWARD = 31831;

/** The rows of both tables; only those of the second have rounds. */
export interface GainRow {
  id: number;
  text: string;
  num: number;
  quality: number;
  award: string;
  phases?: number;
}

/**
 * All that sets the two activities apart; the constructor picks one entry by its key.
 */
const kinds = {
  one: {
    type: ActivityCMD.HERO_GAIN_ONE,
    view: 'HeroGainOne',
    table: 'activityGainHeroOneConfig',
    reason: USEIngotMsg.HERO_AGIN_ONE_ADD,
  },
  two: {
    type: ActivityCMD.HERO_GAIN_TWO,
    view: 'HeroGainTwo',
    table: 'activityGainHeroTwoConfig',
    reason: USEIngotMsg.HERO_AGIN_TWO_ADD,
  },
} as const;

/** Awards for heroes of a quality that are gained during an activity. Its rounds, if it has any, open one by one. */
export class HeroGainService extends ActivityService<Replies[typeof MESSAGE]> {
  readonly #kind: (typeof kinds)[keyof typeof kinds];
  readonly #state = playerData(() => ({ phases: 0 }));

  constructor(kind: keyof typeof kinds) {
    super(kinds[kind].type, kinds[kind].view);
    this.#kind = kinds[kind];
  }

  getMsg(): void {
    SocketControl.fetch(MESSAGE, this.msgCall, this, { activityNum: this.activityId ?? 0 });
  }
  msgCall({ awardMsg, typeHeroNumMap }: Replies[typeof MESSAGE], request: Requests[typeof MESSAGE]): void {
    this.#change(request.activityNum, { awardMsg, typeHeroNumMap });
  }
  #change(activityId: number, fields: Partial<Replies[typeof MESSAGE]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.HERO_AGIN_GETMSG);
  }

  /** The player has gained a hero. It counts before he has unlocked the activity, too. */
  setHeroNum(quality: number): void {
    for (const { activityId } of this.countingRuns()) {
      const { typeHeroNumMap } = this.stateOf(activityId) ?? {};
      if (!typeHeroNumMap) continue;
      // With a count of 2 for the quality, the new hero makes it 3. The server isn't asked; its
      // next reply in `msgCall` replaces the whole map.
      const count = countOf(typeHeroNumMap, quality) + 1;
      this.#change(activityId, { typeHeroNumMap: withTextCount(typeHeroNumMap, quality, count) });
    }
  }
  getHeroNum(quality: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.typeHeroNumMap, quality);
  }

  // ---- awards

  getRedDataArr(activityId = this.activityId): readonly GainRow[] {
    return this.rowsOf(this.#kind.table, activityId);
  }
  getStateOf(row: GainRow, activityId = this.activityId): ClaimState {
    // Enough heroes don't suffice while the round is locked: with 5 gained and 3 needed, a row of
    // a closed round still counts as not reached.
    const isReached = this.getHeroNum(row.quality, activityId) >= row.num && this.getIsUnlock(row.phases, activityId);
    return claimState(isReached, isClaimed(this.stateOf(activityId)?.awardMsg, row.id));
  }
  getDataArr(phase = this.getPhases()): GainRow[] {
    // Rows without a round pass whatever `phase` is, so a table without rounds is shown whole.
    const rows = this.getRedDataArr().filter(({ phases }) => phases === undefined || phases === phase);
    return claimableFirst(rows, (row) => this.getStateOf(row));
  }
  /** All that can be won, for the reminder. */
  getPanelAward(activityId: number): string {
    return this.getRedDataArr(activityId)
      .map(({ award }) => award)
      .join('#');
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getRedDataArr(activityId).some((row) => this.getStateOf(row, activityId) === 'claimable');
  }

  drawAward(row: GainRow): void {
    const claim = { awardId: row.id, phases: row.phases ?? 0, activityNum: this.activityId ?? 0 };
    if (this.getStateOf(row) === 'claimable') SocketControl.send(DRAW_AWARD, claim, this.awardCall, this);
  }
  awardCall({ awardMsg, award }: Replies[typeof DRAW_AWARD], { activityNum }: Requests[typeof DRAW_AWARD]): void {
    MaterilDataManager.add(award, this.#kind.reason);
    // The reply's record replaces the old one, and with it the next round may open, since
    // `getIsUnlock` reads it.
    this.#change(activityNum, { awardMsg });
  }

  // ---- rounds

  getBtnData(activityId = this.activityId): number[] {
    // `?? []` drops rows without a round, and the set keeps one of each: rounds 1, 1, 2 give [1,
    // 2], in the order of the table.
    return [...new Set(this.getRedDataArr(activityId).flatMap(({ phases }) => phases ?? []))];
  }
  /** A round opens when everything in the one before it is claimed. */
  getIsUnlock(phase = 1, activityId = this.activityId): boolean {
    const claimed = this.stateOf(activityId)?.awardMsg;
    // Looks only at the rows of the round just before: round 3 waits for those of round 2. Round
    // 1, also the default for rows without a round, is open as long as no row has round 0.
    return this.getRedDataArr(activityId).every(({ id, phases }) => phases !== phase - 1 || isClaimed(claimed, id));
  }
  /** The chosen round, or the last one that is open. */
  getPhases(): number {
    // A choice of 0 is falsy and so leads to the search. With rounds 1 to 3 and only the awards of
    // round 1 claimed, 2 is the last open one; a table without rounds gives 0.
    return this.#state.phases || (this.getBtnData().findLast((phase) => this.getIsUnlock(phase)) ?? 0);
  }
  /** 0 stands for the last round that is open, whichever that is. */
  setPhases(phases: number): void {
    this.#state.phases = phases;
    Message.send(MsgCMD.HERO_AGIN_GETMSG);
  }
  isPhaseRed(phase: number): boolean {
    return this.getRedDataArr().some((row) => row.phases === phase && this.getStateOf(row) === 'claimable');
  }
}

export class HeroGainOneService extends HeroGainService {
  constructor() {
    super('one');
  }
}
export class HeroGainTwoService extends HeroGainService {
  constructor() {
    super('two');
  }
}
register('HeroGainOneService', HeroGainOneService);
register('HeroGainTwoService', HeroGainTwoService);
