/*
 * Hands out awards for levels while copies last. A run's state has the number of copies taken of
 * each award and the record of the player's own claims; `getIdType` combines these with the
 * player's level into one of four states, on which the list's order, the red dot and the claim
 * itself rest. The state is fetched when it isn't fresh, and in between it is updated by the
 * player's claims and by notices of other players' claims. These changes go through `#set`, which
 * tells the page.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withClaim, withCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { announce } from '../../social/notice/announce.ts';

const FEATURE = 201;
const LV_SPRINT = 31805;
const GETAWARD = 31806;
const TIP_LEVEL_TOO_LOW = 168;
const TIP_NONE_LEFT = 167;
/** The `skipId` that leads to this activity's page. */
export const TO_SPRINT = 49;

export type SprintRow = Readonly<Row<'activityFightLvConfig'>>;
export type SprintState = 'claimable' | 'levelTooLow' | 'noneLeft' | 'claimed';

/** Awards for reaching levels. The whole server shares a limited number of copies of each. */
export class GradeSprintService extends ActivityService<Replies[typeof LV_SPRINT]> {
  constructor() {
    super(ActivityCMD.DENGJICHONGCI, 'GradeSprintUi', FEATURE);
  }

  getMsg(): void {
    const activityNum = this.activityId ?? 0;
    // What is still fresh isn't asked for again, but the message goes out all the same, so that
    // the page is drawn from it.
    if (this.toldOf(activityNum).isFresh) Message.send(MsgCMD.DENGJICHONGCI);
    else SocketControl.fetch(LV_SPRINT, this.getMsgCall, this, { activityNum });
  }
  getMsgCall({ award, awardIdMsg }: Replies[typeof LV_SPRINT], { activityNum }: Requests[typeof LV_SPRINT]): void {
    this.toldOf(activityNum).renew();
    this.#set(activityNum, { award, awardIdMsg });
  }
  #set(activityId: number, fields: Partial<Replies[typeof LV_SPRINT]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.DENGJICHONGCI);
  }

  /** The copies of an award that are left for the whole server. */
  copiesLeft({ id, num }: SprintRow, activityId = this.activityId): number {
    return Math.max(0, num - countOf(this.stateOf(activityId)?.award, id));
  }
  getIdType(row: SprintRow, activityId = this.activityId): SprintState {
    // The order of the checks matters: a claimed award is 'claimed' even when no copies are left,
    // and a level that is too low comes before both.
    if (getInstance('UserDataModel').userLv < row.lv) return 'levelTooLow';
    if (isClaimed(this.stateOf(activityId)?.awardIdMsg, row.id)) return 'claimed';
    return this.copiesLeft(row, activityId) ? 'claimable' : 'noneLeft';
  }
  /** Awards that can be claimed, then those above the player's level, then the rest. */
  showArr(): SprintRow[] {
    const rows = Table.getAll('activityFightLvConfig');
    const inState = (...states: SprintState[]) => rows.filter((row) => states.includes(this.getIdType(row)));
    // Each of the four states is in just one group, so no row is lost or shown twice; within a
    // group the table's order stays.
    return [...inState('claimable'), ...inState('levelTooLow'), ...inState('noneLeft', 'claimed')];
  }
  override redHandler(activityId = this.activityId): boolean {
    return Table.getAll('activityFightLvConfig').some((row) => this.getIdType(row, activityId) === 'claimable');
  }

  levelRisen(): void {
    // A new level can make awards claimable without any change of the run's state, so the red dots
    // are refreshed here.
    for (const activityId of this.openIds()) this.refreshRed(activityId);
  }

  intoAward(row: SprintRow): void {
    const state = this.getIdType(row);
    if (state === 'levelTooLow') TipsControl.showById(TIP_LEVEL_TOO_LOW);
    else if (state === 'noneLeft') TipsControl.showById(TIP_NONE_LEFT);
    else if (state === 'claimable') {
      const claim = { awardId: row.id, activityNum: this.activityId ?? 0 };
      SocketControl.send(GETAWARD, claim, this.intoAwardCall, this);
    }
  }
  intoAwardCall({ award }: Replies[typeof GETAWARD], { awardId, activityNum }: Requests[typeof GETAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.DENGJICHONGCI);
    // The copy taken and the claim are noted in one change, so that the page isn't told of one
    // without the other.
    this.#set(activityNum, {
      award: this.#withCopy(awardId, activityNum),
      awardIdMsg: withClaim(this.stateOf(activityNum)?.awardIdMsg, awardId),
    });
  }
  /**
   * Only works out the new counts; storing them is left to `#set`.
   */
  #withCopy(awardId: number, activityId: number) {
    const counts = this.stateOf(activityId)?.award ?? [];
    return withCount(counts, awardId, countOf(counts, awardId) + 1);
  }

  /** A player has claimed a copy. The notice is "name:level:copies left", and the name may have ":" in it, too. */
  luckNotice({ notice }: Replies[31807]): void {
    // The first group is greedy and the last two must be digits, so "a:b:30:5" gives the name
    // "a:b", level 30 and 5 left. Text of another form gives no parts, and the next line ends the
    // call.
    const [, name = '', lv = '', left = ''] = /^(.*):(\d+):(\d+)$/s.exec(notice) ?? [];
    if (!Number(left)) return;
    const words = [T.ZHONGLINGQV, `${lv}${T.JIJIANGLI}`, `${left}${T.GELAILING}`];
    announce([{ player: name }, T.ZAI, { place: T.DENGJISONGLI }, ...words], {
      words: T.DIANQJIIANWANG,
      jumpType: TO_SPRINT,
    });
    if (name !== getInstance('UserDataModel').petName) this.#countCopy(Number(lv));
  }
  /** Counts another player's claim. The player's own are counted in `intoAwardCall`. */
  #countCopy(lv: number): void {
    // The notice has the level, whereas the counts are kept by the row's id.
    const row = Table.getAll('activityFightLvConfig').find((it) => it.lv === lv);
    if (!row) return;
    for (const activityId of this.openIds()) this.#set(activityId, { award: this.#withCopy(row.id, activityId) });
  }
}
register('GradeSprintService', GradeSprintService);
