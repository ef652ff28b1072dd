import { deploy, SDKSource } from '../../../core/deploy.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { mailStatus, openMailId } from './MailInfo.ts';
import { openMailDeleted } from './marks.ts';

/** Only some editions have the mail of this feature. */
const EDITION_FEATURE = 292;
const MAIL_EDITIONS: readonly SDKSource[] = [
  SDKSource.WEB,
  SDKSource.QQ_MIN_GAME,
  SDKSource.QQ_TXSPH5,
  SDKSource.QQ_XINGYOUH5,
  SDKSource.QQ_XINYUEAPP,
];

/** The gifts that come by mail when a feature opens. */
export class OpenAwardService {
  /** Features whose gift is claimed. */
  #drawId = new Set<number>();
  /** Features whose mail was added since the server last told all mails. */
  readonly #addOpenId = new Set<number>();

  getMsgCall({ systemOpenAward }: { systemOpenAward: string }): void {
    this.#drawId = new Set(idsIn(systemOpenAward));
  }
  markClaimed(feature: number): void {
    this.#drawId.add(feature);
  }

  /** Adds the mails that are due; with `isDel` also those that were deleted singly. */
  addOpenMail(isDel = false): void {
    if (isDel) this.#addOpenId.clear();
    const rows = Table.findArrByObj('systemOpenConfig', { isMail: 1 });
    if (!rows.length) return;
    const mails = getInstance('MailService');
    const userId = getInstance('UserDataModel').user_id;
    mails.deleteOtherMail();
    for (const { type, mail, mailAward } of rows.filter((it) => this.#isDue(it.type, userId))) {
      this.#addOpenId.add(type);
      const status = this.#drawId.has(type) ? mailStatus.claimed : mailStatus.unread;
      mails.addOpenMail(type, String(mail), mailAward, status, userId);
    }
    mails.getMsg();
  }
  #isDue(feature: number, userId: number): boolean {
    if (this.#addOpenId.has(feature) || !getInstance('OpenService').isCanOpen(feature, false)) return false;
    if (feature === EDITION_FEATURE && !MAIL_EDITIONS.includes(deploy.source)) return false;
    return !openMailDeleted.isSet({ id: openMailId(feature), userId });
  }
}
register('OpenAwardService', OpenAwardService);
