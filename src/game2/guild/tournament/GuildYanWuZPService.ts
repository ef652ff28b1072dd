/*
 * Exchanges the wheel's requests with the server and passes the results on as messages, keeping no
 * state of its own. Answers to a purchase or a spin are first booked in `MaterilDataManager` and
 * only then announced, so a listener that reads the amounts finds the new ones.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type Prize, revealAward } from '../../../game/common/prize.ts';
import type { Replies, TreasureRecordInfo } from '../../../schema/types.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    GUILDYANWUZP_MSG: readonly TreasureRecordInfo[];
    /**
     * Sent once for each answered spin, when `revealAward` hands over the prize.
     */
    GUILDYANWUZP_RECRUIT: Spin;
  }
}

const MSG = 33813;
const BUY = 33803;
const RECRUIY = 33802;

/** What a spin has won, and the slot on which the frame stops, from 1. */
export interface Spin {
  prize: Prize;
  location: number;
}

/** The tournament's wheel. */
export class GuildYanWuZPService {
  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall({ recordList }: Replies[typeof MSG]): void {
    Message.send(MsgCMD.GUILDYANWUZP_MSG, recordList);
  }

  buy(number: number): void {
    SocketControl.send(BUY, { number }, this.buyCall, this);
  }
  buyCall({ award, cost }: Replies[typeof BUY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_YANWU_ZP_SUB);
    MaterilDataManager.add(award, USEIngotMsg.GUILD_YANWU_ZP_ADD);
    Message.send(MsgCMD.GUILDYANWUZP_BUY);
  }

  /** Spins the wheel once or ten times. */
  recruit(number: number): void {
    // While an earlier spin may still be answered, a further request is dropped, not queued, so
    // quick taps don't spend tokens twice.
    if (!SocketControl.mayStillAnswer(RECRUIY)) SocketControl.send(RECRUIY, { number }, this.recruitCall, this);
  }
  /** The award is credited at once. The wheel shows it when it has stopped. */
  recruitCall({ award, cost, awardId }: Replies[typeof RECRUIY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_YANWU_ZP_SUB);
    MaterilDataManager.add(award, USEIngotMsg.XUNBAO_ADD, SILENT);
    // The award's id doubles as the slot number, so table ids and slots have to run alike from 1.
    // An id of 5 gives location 5, which the view turns into index 4; an id of 0 falls back to the
    // first slot.
    revealAward(award, (prize) => Message.send(MsgCMD.GUILDYANWUZP_RECRUIT, { prize, location: awardId || 1 }));
  }
}
register('GuildYanWuZPService', GuildYanWuZPService);
