import { HOUR } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { openFirstOf } from '../../city/places.ts';
import { checkCost, costItems } from '../../common/cost.ts';
import { announceWin } from '../../social/notice/announce.ts';

const FEATURE = 243;
const STATE = 33110;
const DRAW = 33111;
const REFRESH = 33112;
const TIP_TOO_FEW = 21;
const TIP_TOO_FAST = 34;
const SECOND = 1000;
/** The kind of the chat's link that leads to the capsules. */
export const CAPSULE_LINK = 1004;

export type CapsulePrize = Readonly<Row<'activityCapsuleConfig'>>;
type Pool = Pick<Replies[typeof REFRESH], 'awardPondTime' | 'awardPondNumber' | 'awardRecord'>;
type About = { activityNum: number };

/** The prizes that are announced to everybody, by their place on the board. */
const topPrizes = () => [
  { type: 1, words: T.LG_KUAN1 },
  { type: 2, words: T.LG_KUAN2 },
  { type: 3, words: T.LG_KUAN3 },
];

/** A capsule machine with one stock for the whole server, which is filled with other prizes every few hours. */
export class LuckyGashaponService extends ActivityService<Replies[typeof STATE]> {
  readonly #seen = playerData(() => ({
    /** Activities whose state was told before the last midnight. */
    outdated: new Set<number>(),
    /** When the stock was last compared with the server's, in ms. */
    reTime: 0,
  }));

  constructor() {
    super(ActivityCMD.LUCKYCAPSULE, 'LuckyGashaponUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.#beginDay, this);
  }

  // ---- the pool

  get oneCost(): string {
    return textSetting('activity_luckily_cost') || '63:5:1';
  }
  /** When the machine is filled with other prizes, in ms. */
  getNextReTime(activityId = this.activityId): number {
    const hours = numberSetting('luckily_capsule_refresh') || 3;
    return (this.stateOf(activityId)?.awardPondTime ?? 0) + hours * HOUR;
  }
  #poolRows(activityId = this.activityId): CapsulePrize[] {
    const order = this.stateOf(activityId)?.awardPondNumber ?? 0;
    return this.rowsOf('activityCapsuleConfig', activityId).filter((row) => row.luckilyCapsuleVersion === order);
  }
  /** The prizes of the pool, each at the number of its place. */
  getArr(activityId = this.activityId): (CapsulePrize | undefined)[] {
    const prizes: (CapsulePrize | undefined)[] = [];
    for (const row of this.#poolRows(activityId)) prizes[row.type] = row;
    return prizes;
  }
  /** How many capsules with this prize everybody together has drawn. */
  getBuyNum(id: number, activityId = this.activityId): number {
    return this.stateOf(activityId)?.awardRecord?.find((it) => it.id === id)?.num ?? 0;
  }
  getStock(): { all: number; left: number } {
    const all = this.#poolRows().reduce((sum, { num }) => sum + num, 0);
    const drawn = (this.stateOf()?.awardRecord ?? []).reduce((sum, { num }) => sum + num, 0);
    return { all, left: Math.max(0, all - drawn) };
  }

  // ---- what the server says

  #beginDay(): void {
    this.#seen.outdated = new Set(this.countingRuns().map(({ activityId }) => activityId));
    if (this.view) this.getMsg();
  }
  /** The state that came with the login will do, unless a midnight has passed or the pool has run its time. */
  getMsg(activityId = this.activityId): void {
    if (!activityId) return;
    if (this.#seen.outdated.has(activityId)) {
      SocketControl.fetch(STATE, this.getMsgCall, this, { activityNum: activityId });
    } else if (this.getNextReTime(activityId) <= TimeUtil.now()) this.reMsg(activityId);
  }
  getMsgCall(reply: Pool, { activityNum }: About): void {
    this.#seen.outdated.delete(activityNum);
    this.#takePool(reply, activityNum);
  }
  /** Asks for the next pool, because this one has run its time. */
  reMsg(activityId = this.activityId): void {
    const run = this.runOf(activityId);
    if (run) SocketControl.send(REFRESH, { activityNum: run.activityId }, this.reMsgCall, this);
  }
  reMsgCall(reply: Pool, { activityNum }: About): void {
    this.#takePool(reply, activityNum);
  }
  /** Compares the stock with the server's, when the player asks for it. */
  synchro(): void {
    const pause = (numberSetting('luckily_capsule_refresh_cooling') || 5) * SECOND;
    if (!this.activityId) return;
    if (TimeUtil.now() - this.#seen.reTime < pause) TipsControl.showById(TIP_TOO_FAST);
    else SocketControl.send(STATE, { activityNum: this.activityId }, this.synchroCall, this);
  }
  synchroCall(reply: Pool, { activityNum }: About): void {
    this.#seen.reTime = TimeUtil.now();
    TipsControl.show(T.YITONGBU);
    this.#takePool(reply, activityNum);
  }
  #takePool({ awardPondNumber, awardPondTime, awardRecord }: Pool, activityId: number): void {
    this.setState(activityId, { awardPondNumber, awardPondTime, awardRecord });
    Message.send(MsgCMD.LUCKYGASHAPON_MSG);
  }

  // ---- drawing

  /** Draws `count` capsules, or as many as are left. The stock falls when the server tells everybody of the draw. */
  draw(count: 1 | 10): void {
    const outNum = Math.min(count, this.getStock().left);
    if (!outNum) TipsControl.show(T.LG_TWIST3);
    else if (costItems(this.oneCost)[0]?.num && this.#canPay(outNum)) {
      SocketControl.send(DRAW, { activityNum: this.activityId ?? 0, outNum }, this.drawCall, this);
    }
  }
  #canPay(times: number): boolean {
    return checkCost(this.oneCost, { times, tip: TIP_TOO_FEW });
  }
  drawCall({ cost, award }: Replies[typeof DRAW]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.LUCKY_GASHAPON);
    MaterilDataManager.add(award, USEIngotMsg.LUCKY_GASHAPON, 1, false);
  }

  /** A player has drawn, maybe this one. */
  luckNotice({ name, awardData }: Replies[888997]): void {
    const ids = idsIn(awardData);
    for (const { activityId, version } of this.countingRuns()) {
      const isOfRun = (id: number): boolean => (Table.get('activityCapsuleConfig', id)?.version ?? version) === version;
      this.#count(ids.filter(isOfRun), activityId);
    }
    Message.send(MsgCMD.LUCKYGASHAPON_DRAW);
    this.#announce(ids, name);
  }
  #count(ids: readonly number[], activityId: number): void {
    const drawn = new Map(this.stateOf(activityId)?.awardRecord?.map(({ id, num }) => [id, num]));
    for (const id of ids) drawn.set(id, (drawn.get(id) ?? 0) + 1);
    const awardRecord = [...drawn].map(([id, num]) => ({ id, num })).sort((one, other) => one.id - other.id);
    this.setState(activityId, { awardRecord });
  }
  #announce(ids: readonly number[], winner: string): void {
    const rows = ids.map((id) => Table.get('activityCapsuleConfig', id));
    const prizes = topPrizes().flatMap(({ type, words }) => {
      const row = rows.find((it) => it?.type === type);
      if (!row) return [];
      const { name, quality } = new PropParsingTools(row.award);
      return [{ name: words + name, quality }];
    });
    const open = () => openFirstOf(ActivityCMD.LUCKYCAPSULE);
    announceWin(winner, T.ZHIZUNNIUDAN, prizes, { words: T.QVNIUDAN, jumpType: CAPSULE_LINK, open });
  }
}
register('LuckyGashaponService', LuckyGashaponService);
