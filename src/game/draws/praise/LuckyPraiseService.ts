import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { fits, offeredIn, type PraisePrize, place } from './offered.ts';

const FEATURE = 247;
const MSG = 33135;
const GENGHUAN = 33136;
const CHOUQU = 33137;
const NEXTVER = 33138;
const RESET = 33139;
const tip = { tooFew: 21, nextRound: 189, begunAnew: 291 } as const;

type About = { activityNum: number };

/** The cost of draws for which the table has no row. */
export const usualCost = (): string => textSetting('lizan_cost');
/** All things that a draw may cost. */
export const praiseTickets = (): string =>
  [usualCost(), ...Table.getAll('activityLizanCostConfig').map(({ cost }) => cost)].join('#');

/** Rounds of ten prizes that are drawn one after the other, each draw at a higher price. */
export class LuckyPraiseService extends ActivityService<Replies[typeof MSG]> {
  constructor() {
    super(ActivityCMD.LUCKYPRAISE, 'LuckyPraiseUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }

  // ---- what the server says

  getMsg(): void {
    if (this.activityId) SocketControl.fetch(MSG, this.getMsgCall, this, { activityNum: this.activityId });
  }
  /** Midnight may change the state of each run. */
  zero(): void {
    this.fetchEach(MSG, this.getMsgCall);
  }
  getMsgCall({ activityId: _, ...state }: Replies[typeof MSG], { activityNum }: About): void {
    this.setState(activityNum, state);
    Message.send(MsgCMD.LUCKYPRAISE_MSG);
    Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
  }

  // ---- the board

  getRound(): number {
    return this.stateOf()?.number ?? 0;
  }
  /** The prizes that may lie on a place. */
  getPrize(position: number): PraisePrize[] {
    const rows = this.rowsOf('activityLizanConfig').filter((row) => fits(row, position));
    return offeredIn(this.getRound(), rows, textSetting('luckily_pro_random'));
  }
  prizeAt(position: number): PraisePrize | null {
    return Table.get('activityLizanConfig', countOf(this.stateOf()?.optionalAward, position));
  }
  isChouquByP(position: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.location, position);
  }
  /** Whether all places are drawn. Those that have no prize yet count as not drawn. */
  isAllChouqu(activityId = this.activityId): boolean {
    return Array.from({ length: place.last }, (_, i) => i + 1).every((it) => this.isChouquByP(it, activityId));
  }
  /** How often a prize was drawn, in all rounds. */
  getAwardNum(id: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.optionalAwardNum, id);
  }
  /** Whether no ultimate prize is left: then the activity begins anew. */
  isChouAwardAll(activityId = this.activityId): boolean {
    if (!this.runOf(activityId)) return false;
    const ultimate = this.rowsOf('activityLizanConfig', activityId).filter((row) => row.place === place.ultimate);
    return ultimate.every(({ id, num }) => this.getAwardNum(id, activityId) >= num);
  }

  /** The player may choose the best three prizes, until they are drawn. */
  mayChange(position: number): boolean {
    return position <= place.grand && !this.isChouquByP(position);
  }
  change(location: number, awardId: number): void {
    if (!this.mayChange(location) || this.prizeAt(location)?.id === awardId) return;
    SocketControl.send(GENGHUAN, { activityNum: this.activityId ?? 0, location, awardId }, this.changeCall, this);
  }
  changeCall({ optionalAward }: Replies[typeof GENGHUAN], { activityNum }: Requests[typeof GENGHUAN]): void {
    this.setState(activityNum, { optionalAward });
    Message.send(MsgCMD.LUCKYPRAISE_CHAN);
  }

  // ---- drawing

  /** The cost of the next draw; undefined while the activity isn't open. */
  getCost(activityId = this.activityId): string | undefined {
    if (!this.runOf(activityId)) return undefined;
    const next = (this.stateOf(activityId)?.extractNum ?? 0) + 1;
    return this.rowsOf('activityLizanCostConfig', activityId).find(({ num }) => num === next)?.cost ?? usualCost();
  }
  override redHandler(activityId = this.activityId): boolean {
    const cost = this.getCost(activityId);
    return Boolean(cost) && canPay(cost) && !this.isChouAwardAll(activityId);
  }

  chouQu(): void {
    const cost = this.getCost();
    if (cost === undefined) TipsControl.show(T.huodongyijieshu);
    else if (!cost || !checkCost(cost, { tip: tip.tooFew })) return;
    else if (this.isAllChouqu()) TipsControl.show(T.LUCKYPRAISE_3);
    else SocketControl.send(CHOUQU, { activityNum: this.activityId ?? 0 }, this.chouQuCall, this);
  }
  chouQuCall(reply: Replies[typeof CHOUQU], { activityNum }: Requests[typeof CHOUQU]): void {
    const { cost, award, location, extractNum, optionalAwardNum } = reply;
    this.setState(activityNum, { location, extractNum, ...(optionalAwardNum.length && { optionalAwardNum }) });
    MaterilDataManager.sub(cost, USEIngotMsg.LUCKYPRAISE_SUB);
    MaterilDataManager.add(award, USEIngotMsg.LUCKYPRAISE_ADD);
    if (!this.isAllChouqu(activityNum)) Message.send(MsgCMD.LUCKYPRAISE_CHOUQU);
    else {
      if (!this.isChouAwardAll(activityNum)) TipsControl.showById(tip.nextRound);
      this.nextLun(activityNum);
    }
  }

  /** Begins the next round, or the first one again if no ultimate prize is left. */
  nextLun(activityId = this.activityId): void {
    if (!activityId) return;
    const about = { activityNum: activityId };
    if (this.hasEnded(activityId)) return;
    if (!this.isChouquByP(place.ultimate, activityId)) TipsControl.show(T.LUCKYPRAISE_4);
    else if (this.isChouAwardAll(activityId)) SocketControl.send(RESET, about, this.resetCall, this);
    else SocketControl.send(NEXTVER, about, this.nextLunCall, this);
  }
  nextLunCall({ number, optionalAward }: Replies[typeof NEXTVER], { activityNum }: About): void {
    this.setState(activityNum, { number, optionalAward, location: '', extractNum: 0 });
    Message.send(MsgCMD.LUCKYPRAISE_NEXTLUN);
  }
  resetCall({ number, optionalAward }: Replies[typeof RESET], { activityNum }: About): void {
    this.setState(activityNum, { number, optionalAward, location: '', extractNum: 0, optionalAwardNum: [] });
    TipsControl.showById(tip.begunAnew);
    Message.send(MsgCMD.LUCKYPRAISE_RESET);
  }
}
register('LuckyPraiseService', LuckyPraiseService);
