import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { RedPacketInfo, Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { isMarriageOpen, marriageSetting } from './rules.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    RMARRIAGE_REDCHANGE: number;
  }
}

const RP_MSG = 21707;
const GET_RP_AWARD = 21708;

/** A packet, and the slot in which it floats. */
export interface FloatingPacket {
  info: RedPacketInfo;
  index: number;
}

const isExpired = ({ marriedTime }: RedPacketInfo): boolean =>
  TimeUtil.now() >= marriedTime + marriageSetting('married_packet_time') * 1000;
const isTakeable = (packet: RedPacketInfo): boolean => packet.count > 0 && !isExpired(packet);

/** The layer of `MarriageService` that keeps the red packets of weddings. A few of them float over the city. */
export class WeddingPackets {
  /** The floating slots; null where no packet is. */
  showRedArr: (RedPacketInfo | null)[] = [];
  /** Packets taken today. */
  redNumOk = 0;
  /** All packets that the player hasn't taken, in the order in which they came. */
  #packArr: RedPacketInfo[] = [];

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }
  zeroInit(): void {
    this.redNumOk = 0;
  }

  packetCountCall({ redPackageCount }: Replies[1000226]): void {
    this.redNumOk = redPackageCount;
    if (isMarriageOpen()) SocketControl.fetch(RP_MSG, this.RpMsgCall, this);
  }
  RpMsgCall({ redPacket }: Replies[typeof RP_MSG]): void {
    this.#packArr = redPacket.flatMap(({ value }) => value ?? []);
    const floating = this.getAddRed() ? this.#packArr.filter(isTakeable) : [];
    this.showRedArr = Array.from({ length: marriageSetting('married_packet_num') }, (_, i) => floating[i] ?? null);
    Message.send(MsgCMD.MARRIAGE_REDPACK);
  }

  /** Whether the player may take more today. */
  getAddRed(): boolean {
    return this.redNumOk < marriageSetting('married_packet_max');
  }
  /** The packet waits while no slot is empty. */
  protected addPacket(packet: RedPacketInfo): void {
    if (!this.getAddRed()) return;
    this.#packArr = [...this.#packArr.filter(isTakeable), packet];
    const slots = Array.from({ length: marriageSetting('married_packet_num') }, (_, i) => i);
    const empty = slots.find((index) => !this.showRedArr[index]);
    if (empty !== undefined) this.changeOneRed(empty);
  }
  /** Gives a slot to the packet that has waited longest, or empties it. */
  changeOneRed(index: number, isMsg = true): void {
    this.showRedArr[index] = this.#packArr.find((it) => isTakeable(it) && !this.showRedArr.includes(it)) ?? null;
    if (isMsg) Message.send(MsgCMD.RMARRIAGE_REDCHANGE, index);
  }
  /** Replaces a packet that is gone. One that the player has tapped (`isGetRed`) opens, or he is told why not. */
  refrehShowRed(index: number, isGetRed = false, isMsg = true): void {
    const info = this.showRedArr[index];
    if (!info) return;
    if (!isTakeable(info)) {
      this.changeOneRed(index, isMsg);
      if (isGetRed) TipsControl.show(isExpired(info) ? T.MARRIAGE19 : T.MARRIAGE18);
    } else if (isGetRed) getInstance('ViewControl').addSmallPanel(makeView('MarriageRpPanelUi', { info, index }));
  }

  awardRedPack(info: RedPacketInfo, index: number): void {
    if (!this.getAddRed()) {
      this.#dropAll();
      return;
    }
    const taken = ({ award }: Replies[typeof GET_RP_AWARD]) => {
      this.redNumOk++;
      MaterilDataManager.add(award, USEIngotMsg.MARRIAGE_REDPACK);
      this.subRedPack(info);
    };
    const refused = (reason: string) => {
      TipsControl.show(reason, true);
      this.subRedPack(info);
    };
    SocketControl.send(GET_RP_AWARD, { identifying: info.identifying, index }, taken, this, refused);
  }
  /** Removes a packet from which the player has taken, or was refused: he can't take from it again. */
  subRedPack(packet: RedPacketInfo): void {
    this.#packArr = this.#packArr.filter((it) => it !== packet);
    const index = this.showRedArr.indexOf(packet);
    if (index >= 0) this.changeOneRed(index);
  }
  #dropAll(): void {
    TipsControl.show(T.MARRIAGE15);
    this.#packArr = [];
    this.showRedArr = [];
    Message.send(MsgCMD.MARRIAGE_REDPACK);
    getInstance('ViewControl').removeSmallPanel();
  }
}
