import { HOUR } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { MarriageNewsInfo, RedPacketInfo, Replies, Row, UserMarriageInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { announce } from '../notice/announce.ts';
import type { MarriageUi } from './MarriageUi.ts';
import { MarriageWall, type MarriageWallInfoModel, ownId } from './MarriageWall.ts';
import { divorceTerms, isMarriageOpen, MARRIAGE_FEATURE } from './rules.ts';

const GET_MARRIAGE = 21703;
const LEAVE_MARRIAGE = 21706;

export const spouse = { none: -1, proposee: 0, proposer: 1 } as const;

/** The player's marriage, and the news of everybody's weddings. */
export class MarriageService extends MarriageWall {
  /** Who proposed, and who was proposed to. */
  begModel: UserMarriageInfo | undefined;
  byBegModel: UserMarriageInfo | undefined;
  /** The wedding, in ms; 0: not married. */
  married_time = 0;
  /** Not 0: the partner is online. */
  state = 0;
  /** The player has married, and hasn't opened the marriage page since. */
  marRedPoint = false;

  getMsgCall({ begModel, byBegModel, marriedTime, state, marriageCd }: Replies[1000227]): void {
    Object.assign(this, { begModel, byBegModel, married_time: marriedTime, state, marriageCd });
    Message.send(MsgCMD.MARRIAGE_INIT);
  }

  /** The partner. */
  getModel(): UserMarriageInfo | undefined {
    return [this.begModel, this.byBegModel].find((card) => card?.userId && card.userId !== ownId());
  }
  isMarriage(): boolean {
    return this.getModel() !== undefined;
  }
  getMyType(): number {
    if (!this.isMarriage() || !this.begModel?.userId) return spouse.none;
    return this.begModel.userId === ownId() ? spouse.proposer : spouse.proposee;
  }
  lookedAt(): void {
    this.marRedPoint = false;
  }

  // ---- weddings

  /** Marries the player who has published a notice, for his bride price. False if that can't be done. */
  marry({ userId, award }: MarriageWallInfoModel): boolean {
    if (this.isMarriage()) TipsControl.show(T.MARRIAGE22);
    else if (this.marriageCD(true) && checkCost(award)) {
      SocketControl.send(
        GET_MARRIAGE,
        { targetUserId: userId, cost: award },
        this.marriageCall,
        this,
        this.#notMarried,
      );
      return true;
    }
    return false;
  }
  /** Asks for the notices again, because this one may have changed or be gone. */
  #notMarried(reason: string): void {
    TipsControl.show(reason, true);
    this.wallMsg();
  }
  /** The couple itself comes with a push, which both spouses get. */
  marriageCall({ cost }: Replies[typeof GET_MARRIAGE]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.MARRIAGE_COST);
    this.wallMsg();
    openMarriage();
  }
  marriageListenerCall(couple: Replies[3800002]): void {
    this.marRedPoint = true;
    this.getMsgCall({ ...couple, marriedTime: TimeUtil.now(), state: this.state, marriageCd: 0 });
  }
  marriageNotice({ model: news }: Replies[3800001]): void {
    if (!news || !isMarriageOpen()) return;
    this.removeWallArr(news.byBegUserId);
    const tier = Table.get('marriedPacketConfig', news.packetId);
    if (!tier) return;
    this.addPacket(packetOf(news, tier));
    announce([{ player: news.byBegPetName }, T.HE, { player: news.begPetName }, T.MARRIAGE17]);
  }

  // ---- divorce

  /** The terms of a divorce. It has a cost only once `isCan`, which is `hour` hours after the wedding. */
  getMyMarriageInfo(): { isCan: boolean; cost: string; hour: number } {
    const { after, cost } = divorceTerms();
    return { isCan: TimeUtil.now() > this.married_time + after, cost, hour: Math.floor(after / HOUR) };
  }
  leave(): void {
    const { isCan, cost } = this.getMyMarriageInfo();
    const type = this.getMyType();
    if (type === spouse.none) TipsControl.show(T.MARRIAGE29);
    else if (type === spouse.proposee && isCan && !canPay(cost)) TipsControl.show(T.TIAOJIANJUNBUMANZU);
    else SocketControl.send(LEAVE_MARRIAGE, {}, this.leaveCall, this);
  }
  leaveCall({ cost, marriageCd }: Replies[typeof LEAVE_MARRIAGE]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.MARRIAGE_SUB);
    this.#parted(marriageCd);
  }
  levelListenerCall({ divorceNews }: Replies[3800003]): void {
    if (this.isMarriage()) TipsControl.show(divorceNews || T.MARRIAGE30);
    this.#parted(this.marriageCd);
  }
  #parted(marriageCd: number): void {
    this.marRedPoint = false;
    this.getMsgCall({ marriedTime: 0, state: 0, marriageCd });
  }
}
register('MarriageService', MarriageService);

function packetOf(news: MarriageNewsInfo, tier: Readonly<Row<'marriedPacketConfig'>>): RedPacketInfo {
  return {
    userId: news.begUserId,
    serverId: news.begServerId,
    petName: news.begPetName,
    dressFashion: news.begFashion,
    sexId: news.begSexId,
    byUserId: news.byBegUserId,
    byServerId: news.byBegServerId,
    byPetName: news.byBegPetName,
    byDressFashion: news.byBegFashion,
    bySexId: news.byBegSexId,
    marriedTime: TimeUtil.now(),
    award: tier.packetAward,
    count: tier.packetQuantity,
    identifying: `${news.begUserId}:${news.byBegUserId}`,
  };
}

/** Opens the marriage page over the city, whatever else is open. */
function openMarriage(): void {
  getInstance('ViewControl').setMainView(CITY);
  getInstance('ViewControl').addPanel('MarriageControl');
}

export class MarriageControl extends BaseControl<MarriageUi> {
  constructor() {
    super('MarriageUi', MARRIAGE_FEATURE);
  }
  override redHandler(): boolean {
    return getInstance('MarriageService').marRedPoint;
  }
}
register('MarriageControl', MarriageControl);
