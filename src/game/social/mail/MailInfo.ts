import { DAY, MINUTE } from '../../../core/calendar.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_space } from '../../../core/timeFormats.ts';
import type { Row, UserMailInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

export const mailStatus = { unread: 0, read: 1, claimed: 2 } as const;
export const mailTab = { all: 0, normal: 1, important: 2, notices: 3 } as const;

const FIRST_OPEN_MAIL = -1000;
/** The id of the mail that brings a gift when a feature opens. */
export const openMailId = (feature: number): number => FIRST_OPEN_MAIL - feature;

/** Days that a mail is kept, unless the setting "mail_keep_days" says otherwise. */
const KEEP_DAYS = 30;

type Source = Pick<UserMailInfo, 'id' | 'type' | 'title' | 'status'> & Partial<UserMailInfo>;

/** A mail from the server, or with a negative id one that the device has written. */
export class MailInfo {
  readonly id: number;
  /** The tab that lists the mail, one of `mailTab`. */
  readonly type: number;
  readonly title: string;
  readonly reward: string;
  readonly addTime: number;
  readonly userId: number;
  status: number;
  readonly #message: string;
  readonly #extra: string;

  constructor({ id, type, title, status, reward = '', message = '', extra = '', addTime }: Source, userId: number) {
    this.id = id;
    this.type = type;
    this.title = title;
    this.status = status;
    this.reward = reward;
    this.addTime = addTime ?? TimeUtil.now();
    this.userId = userId;
    this.#message = message;
    this.#extra = extra;
  }

  /** The row of `mailConfig` with the mail's words. A mail without words of its own has the row's id as its title. */
  get #row(): Readonly<Row<'mailConfig'>> | null {
    return !this.#message && /^\d+$/.test(this.title) ? Table.get('mailConfig', this.title) : null;
  }
  get showTitle(): string {
    return this.#row?.headline ?? this.title;
  }
  /** The mail's words. The values in `extra` fill the places in a row's text. */
  get showMessage(): string {
    const row = this.#row;
    return row ? fillIn(row.msessage, this.#extra.split('#')) : this.#message;
  }
  /** The skip id of where the mail leads; 0: nowhere. */
  get skip(): number {
    return Math.max(0, this.#row?.skip ?? 0);
  }

  get isOnDevice(): boolean {
    return this.id < 0;
  }
  getIsOpenMail(): boolean {
    return this.id <= FIRST_OPEN_MAIL;
  }
  /** The feature whose opening has brought the mail. */
  getOpenMailId(): number {
    return FIRST_OPEN_MAIL - this.id;
  }

  /** Attachments wait to be claimed. */
  getBoxShow(): boolean {
    return this.reward !== '' && this.status !== mailStatus.claimed;
  }
  /** Nothing is left to read or claim. */
  get isDone(): boolean {
    return this.status !== mailStatus.unread && !this.getBoxShow();
  }

  /** Ms until the mail expires. Those that the device has written never do. Ours: the setting with the days. */
  get timeLeft(): number {
    if (this.isOnDevice) return Number.POSITIVE_INFINITY;
    const days = getInstance('GameConfigControl').getValToNum('mail_keep_days') || KEEP_DAYS;
    return this.addTime + days * DAY - TimeUtil.now();
  }
  getOverdue(): boolean {
    return this.timeLeft <= 0;
  }
  /** Its attachments will be lost within a day. */
  getIsSoonOver(): boolean {
    return this.getBoxShow() && this.timeLeft < DAY;
  }
  getAddTime(): string {
    const age = TimeUtil.now() - this.addTime;
    return age < MINUTE ? T.MAIL_JUST_NOW : alltime_space(age);
  }
}

/** Unread ones first, then those with attachments; among equals the newest. */
export const mailSort = (a: MailInfo, b: MailInfo): number =>
  Number(a.status !== mailStatus.unread) - Number(b.status !== mailStatus.unread) ||
  Number(a.isDone) - Number(b.isDone) ||
  b.addTime - a.addTime ||
  b.id - a.id;
