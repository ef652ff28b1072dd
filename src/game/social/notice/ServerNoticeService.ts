import { MsgCMDCore } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { NoticeRunInfo, NoticeTalkInfo, Replies } from '../../../schema/types.ts';
import { NoticeView } from './NoticeView.ts';

export const CHAT_NOTICES = 20408;
const RUNNING_NOTICES = 20409;

/** Whether a notice is on now and for this server. An end of 0 is none; a notice that names no servers is for all. */
function isOn({ startTime, overTime, serverIdSet }: NoticeTalkInfo, now: number): boolean {
  const isOurs = !serverIdSet.length || serverIdSet.includes(getInstance('UserDataModel').serverId);
  return isOurs && startTime <= now && (!overTime || now <= overTime);
}

/** What those who run the game tell its players: once in the chat, or again and again at the top of the screen. */
export class ServerNoticeService {
  #forChat: NoticeTalkInfo[] = [];
  /** Notices for the chat whose time is still to come. */
  #coming: NoticeTalkInfo[] = [];
  /** The notices that run at the top of the screen, by id, each with the time of its next run in ms. */
  readonly #running = new Map<number, { notice: NoticeRunInfo; next: number }>();

  constructor() {
    TimeUtil.addTimer(this);
  }

  getMsg(): void {
    SocketControl.fetch(CHAT_NOTICES, ({ list }) => this.#takeForChat(list), this);
    SocketControl.fetch(RUNNING_NOTICES, ({ list }) => this.#takeRunning(list), this);
  }
  newChatNotice({ notice }: Replies[200201]): void {
    if (notice) this.#takeForChat([...this.#forChat, notice]);
  }
  newRunningNotice({ notice }: Replies[200202]): void {
    if (notice) this.#takeRunning([notice]);
  }

  /** The notices for the chat that are on now. */
  getNotice20408(): NoticeTalkInfo[] {
    return this.#forChat.filter((it) => isOn(it, TimeUtil.now()));
  }

  upDate(now: number): void {
    if (this.#coming.some(({ startTime }) => startTime <= now)) this.#takeForChat(this.#forChat);
    for (const run of this.#running.values()) {
      if (now < run.next || !isOn(run.notice, now)) continue;
      // The pause is in seconds. Without one the notice runs once.
      run.next = now + (run.notice.intervalTime * 1000 || Number.POSITIVE_INFINITY);
      NoticeView.refresh(run.notice.noticeMsg);
    }
  }

  #takeForChat(notices: NoticeTalkInfo[]): void {
    this.#forChat = notices;
    this.#coming = notices.filter(({ startTime }) => startTime > TimeUtil.now());
    Message.send(MsgCMDCore.NOTICE_GETMSG, CHAT_NOTICES);
  }
  #takeRunning(notices: readonly NoticeRunInfo[]): void {
    for (const notice of notices) this.#running.set(notice.configId, { notice, next: 0 });
  }
}
register('ServerNoticeService', ServerNoticeService);
