import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import type { FirstPassInfo, RankGeneralInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { BOSSES } from '../rules.ts';

const RECORDS = 33863;
const REPLAY = 33864;
const FIRSTS = 33865;
const PASSERS = 33866;
const CLAIM = 33867;

/** The two kinds of records of a floor. Requests use these numbers, also for replays. */
export const recordKind = { leastPower: 1, fewestRounds: 2 } as const;
type RecordKind = (typeof recordKind)[keyof typeof recordKind];
/** In requests for replays, 3 is the first player who has cleared a level, 4 the second, and so on. */
const FIRST_CLEAR = 3;

export type FirstAward = Readonly<Row<'zwsdFirstConfig'>>;

/**
 * Who has cleared the floors and boss levels first, and best. For each first clear on the server every player gets an
 * award. Types 1 to 3 are the temples, 4 to 6 the bosses.
 */
export class ZwSdRecordService {
  readonly #state = playerData(() => ({
    btnIndex: recordKind.leastPower as RecordKind,
    records: [] as readonly RankGeneralInfo[],
    /** By type, the players who have cleared each level first. Types that weren't asked for are missing. */
    firsts: new Map<number, readonly FirstPassInfo[]>(),
    /** By type, the awards that the player has claimed. */
    awardRecord: new Map<number, readonly number[]>(),
    /** The players in the pop-up with a level's first clears, the earliest first. */
    passers: [] as readonly FirstPassInfo[],
  }));

  // ---- records of the floors

  get btnIndex(): RecordKind {
    return this.#state.btnIndex;
  }
  get records(): readonly RankGeneralInfo[] {
    return this.#state.records;
  }
  /** Shows the records of one kind in the temple on view. */
  show(type: RecordKind): void {
    Object.assign(this.#state, { btnIndex: type, records: [] });
    const templeId = getInstance2('ShenDianCopyService').copyType;
    SocketControl.sendChoice(RECORDS, { templeId, type }, this.recordsCall, this);
  }
  recordsCall({ fightRecord }: Replies[typeof RECORDS], { type }: Requests[typeof RECORDS]): void {
    // If the player has chosen the other kind meanwhile, its records are on their way.
    if (type !== this.btnIndex) return;
    this.#state.records = fightRecord;
    Message.send(MsgCMD.ZWSD_RECORD);
  }
  /** Replays the record of a floor. */
  fightPlayBack(passId: number): void {
    this.#replay(getInstance2('ShenDianCopyService').copyType, passId, this.btnIndex);
  }
  #replay(templeId: number, passId: number, type: number): void {
    SocketControl.send(REPLAY, { templeId, passId, type }, this.replayCall, this);
  }
  replayCall({ replay }: Replies[typeof REPLAY], { type }: Requests[typeof REPLAY]): void {
    const { ZIWEISHENDIANHUIFANG, ZIWEISHENDIANHUIFANG1 } = FightCMD;
    const fightType = type >= FIRST_CLEAR ? ZIWEISHENDIANHUIFANG1 : ZIWEISHENDIANHUIFANG;
    if (replay?.teamList.length) getInstance('FightControl').playback(replay, fightType);
    else TipsControl.show(T.GAILUXIANGWUFAGUANKAN);
  }

  // ---- first clears

  getFirsts(types: readonly number[]): void {
    for (const type of types) SocketControl.fetch(FIRSTS, (reply) => this.firstsCall(reply, type), this, { type });
  }
  firstsCall({ first, awardRecord }: Replies[typeof FIRSTS], type: number): void {
    this.#state.firsts.set(type, first);
    this.#state.awardRecord.set(type, idsIn(awardRecord));
    // The red dot needs the server's hint no more: the list itself tells now which awards can be claimed.
    getInstance2('ZiWeiShenDianService').changeRedDot(type);
    Message.send(MsgCMD.ZWSD_FIRSTRECIVE);
  }
  areFirstsTold(type: number): boolean {
    return this.#state.firsts.has(type);
  }
  getPlayer(checkpointId: number, type: number): FirstPassInfo | undefined {
    return this.#state.firsts.get(type)?.find(({ passId }) => passId === checkpointId);
  }
  stateOf({ id, type, checkpointId }: FirstAward): ClaimState {
    const isClaimed = this.#state.awardRecord.get(type)?.includes(id) ?? false;
    return claimState(this.getPlayer(checkpointId, type) !== undefined, isClaimed);
  }
  awardsOf(type: number): FirstAward[] {
    return claimableFirst(Table.findArrByObj('zwsdFirstConfig', { type }), (row) => this.stateOf(row));
  }
  hasClaimable(type: number): boolean {
    return this.awardsOf(type).some((row) => this.stateOf(row) === 'claimable');
  }
  claim(row: FirstAward): void {
    if (this.stateOf(row) === 'claimable') SocketControl.send(CLAIM, { awardId: row.id }, this.claimCall, this);
  }
  claimCall({ award }: Replies[typeof CLAIM], { awardId }: Requests[typeof CLAIM]): void {
    const type = Table.get('zwsdFirstConfig', awardId)?.type ?? 0;
    MaterilDataManager.add(award, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE);
    this.#state.awardRecord.set(type, [...(this.#state.awardRecord.get(type) ?? []), awardId]);
    Message.send(MsgCMD.ZWSD_FIRSTRECIVE);
  }

  /** Shows the first players who have cleared a level. */
  lookUp({ type, checkpointId: passId }: FirstAward): void {
    SocketControl.sendChoice(PASSERS, { type, passId }, whileHere(this.passersCall), this);
  }
  passersCall({ first }: Replies[typeof PASSERS]): void {
    this.#state.passers = first.toSorted((a, b) => a.addTime - b.addTime);
    getInstance('ViewControl').addSmallPanel(makeView('ZiWeiShenDianXiangQing', this.#state.passers));
  }
  /** Whether the pop-up with a level's first clears is about a boss, and not about a floor. */
  get areOfBoss(): boolean {
    return BOSSES.some((type) => type === this.#state.passers[0]?.type);
  }
  /** Replays a player's fight from the pop-up with a level's first clears. */
  firstPlayBack(userId: number): void {
    const place = this.#state.passers.findIndex((it) => it.userId === userId);
    const first = this.#state.passers[place];
    if (first) this.#replay(first.type, first.passId, FIRST_CLEAR + place);
  }
}
register('ZwSdRecordService', ZwSdRecordService);
