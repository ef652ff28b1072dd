/** What the device remembers of the mails that it writes itself. */
import { getStorage, setStorage } from '../../../core/edition.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { alltime } from '../../../core/timeFormats.ts';

/** The notice of the VIP service. Its marks hold for good, those of the other notices for a day. */
const VIP_MAIL = -3;
const DATE_ONLY = 2;

interface Owned {
  id: number;
  userId: number;
}

const mark = (keyOf: (mail: Owned) => string) => ({
  isSet: (mail: Owned): boolean => getStorage(keyOf(mail)) === '1',
  set: (mail: Owned, isOn = true): void => setStorage(keyOf(mail), isOn ? '1' : '0'),
});
const dated = ({ id, userId }: Owned): string =>
  `${userId}_${id === VIP_MAIL ? '' : alltime(TimeUtil.now(), false, DATE_ONLY)}_${id}`;

export const noticeRead = mark((mail) => `drawMail${dated(mail)}`);
export const noticeDeleted = mark((mail) => `dleMail${dated(mail)}`);
export const openMailDeleted = mark(({ id, userId }) => `dleOpenMail${userId}_${id}`);
