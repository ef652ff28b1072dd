import { getStorage, setStorage } from '../../core/edition.ts';
import { MsgCMDCore } from '../../core/events.ts';
import { Http } from '../../core/Http.ts';
import { Message } from '../../core/Message.ts';
import { register } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    /** The notices of the login service. The chat also sends this event, for its own notices, with a number. */
    NOTICE_GETMSG: readonly NoticeInfo[] | number;
  }
}

interface NoticeRecord {
  notice_name: string;
  /** A text with markup for colours. */
  notice_msg: string;
  /** From when to when the notice is shown, in ms. */
  start_time: number;
  over_time: number;
}

export class NoticeInfo implements NoticeRecord {
  declare notice_name: string;
  declare notice_msg: string;
  declare start_time: number;
  declare over_time: number;
  isNew = false;
  isSelect = false;

  constructor(record: NoticeRecord) {
    Object.assign(this, record);
  }

  setIsNew(isNew: boolean): void {
    this.isNew = isNew;
  }
  getIsNew(): boolean {
    return this.isNew;
  }
  getIsShow(): boolean {
    const now = TimeUtil.now();
    return this.start_time <= now && now <= this.over_time;
  }
}

/** The key under which the device keeps the `start_time` of the latest notice that it has shown. */
const SEEN = 'noticeSeen';

/** What the people who run the game want to tell all players. */
export class NoticeService {
  /** The notices whose time is now. */
  list: readonly NoticeInfo[] = [];

  /** Fetches the notices. `isAsked`: the player has tapped for them, so he reads it if that fails. */
  getMsg(isAsked = false): void {
    Http.initPath();
    Http[isAsked ? 'send' : 'sendQuietly']('notice/list', null, this.#noticeCall, this);
  }
  #noticeCall({ notices = [] }: { notices?: readonly NoticeRecord[] }): void {
    const seen = Number(getStorage(SEEN));
    this.list = notices.map((it) => new NoticeInfo(it)).filter((it) => it.getIsShow());
    for (const it of this.list) it.setIsNew(it.start_time > seen);
    Message.send(MsgCMDCore.NOTICE_GETMSG, this.list);
  }

  /** Remembers that the player has seen these notices. */
  remember(): void {
    setStorage(SEEN, String(Math.max(0, ...this.list.map((it) => it.start_time))));
  }
}
register('NoticeService', NoticeService);
