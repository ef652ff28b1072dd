/*
 * Keeps a box of letters for each player and answers the requests to read, claim and delete them.
 * The box is state that all the code here shares: the letters, the last id given, the features
 * whose gift is claimed, and the time up to which timed awards are settled. New letters enter it
 * through one function, whether another area sends them or a timed award falls due. A login first
 * records the awards that fell due since that settled time, then moves the time up to now. What a
 * player sees or claims is limited to letters younger than thirty days.
 */
import type { UserMailInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  duePushes,
  grant,
  HOUR,
  inLogin,
  joined,
  MINUTE,
  maybeOnTime,
  type Player,
  part,
  type Rows,
  refuse,
  rowsOf,
} from '../../area.ts';

const MAIL_CHECK = 20402;
const MAIL_GET_AWARD = 20403;
const MAIL_DELETE_READ = 20404;
const MAIL_GET_ALL_AWARD = 20405;
const MAIL_DELECT_ONE = 20406;

const NEW_MAIL = 1100131;
const KEEP_DAYS = 30;
/**
 * Unread has to stay 0: marking a letter as read relies on it being the only falsy status.
 */
const [UNREAD, READ, CLAIMED] = [0, 1, 2];
const [NORMAL, IMPORTANT] = [1, 2];

const tips = {
  101: '没有可以领取的附件',
  102: '没有可以删除的邮件',
  104: '已删除已读邮件',
  105: '附件已全部领取',
  106: '邮件已删除',
};

export const rows: Rows = {
  tipsConfig: Object.entries(tips).map(([id, text]) => ({ id: Number(id), text })),
  gameConfig: [{ name: 'mail_keep_days', value: String(KEEP_DAYS) }],
  mailConfig: [
    { id: 82, headline: '王座巅峰赛即将开赛', msessage: '本届王座巅峰赛即将开赛，请各位仙友提前布好阵容。' },
    { id: 92, headline: '专属仙使恭候', msessage: '感谢仙友一路相伴。如有任何疑问，可在设置中联系您的专属仙使。' },
  ],
};

type Letter = Pick<UserMailInfo, 'title' | 'message'> & Partial<Pick<UserMailInfo, 'type' | 'reward' | 'addTime'>>;

/**
 * The letter's own fields are spread last and win over the defaults, so one with an `addTime`
 * keeps it and one without is dated now.
 */
const write = ({ now }: Player, id: number, letter: Letter) => ({
  id,
  type: NORMAL,
  reward: '',
  status: UNREAD,
  addTime: now,
  ...letter,
});

const welcome = {
  title: '欢迎来到云阙',
  message: '仙友初临云阙，特备薄礼一份，愿你广结良将，早登仙途。',
  reward: '1:1:50#2:1:5000',
};
const veteransMail = ({ now }: Player): Letter[] => [
  {
    title: '擂台每日排名奖励',
    message: '你在昨日的擂台中位列第 18 名，奖励随信附上，请再接再厉。',
    reward: '1:1:120#2:1:123456#1:5:20',
    addTime: now - 12 * MINUTE,
  },
  { title: '背包整理提醒', message: '装备背包装满之后，将无法领取新的装备，请记得及时分解。', addTime: now - 5 * HOUR },
  { title: '公会战战报', message: '本轮公会战已经结束，感谢每一位出战的仙友。', addTime: now - 2 * DAY },
  { title: '上月活动回顾', message: '上月的活动已经圆满结束。', addTime: now - KEEP_DAYS * DAY + 6 * HOUR },
  {
    title: '停服维护补偿',
    message: '服务器维护已经完成。给各位仙友带来不便，敬请谅解，补偿随信附上。',
    type: IMPORTANT,
    reward: '1:1:300#21:6:1',
    addTime: now - DAY,
  },
];

/**
 * Ids start at 1 and `lastId` at the number of letters, so the next id is free: five letters take
 * 1 to 5, and `put` gives 6. `paidUntil` starts at now, so a new player isn't paid for days before
 * he began.
 */
export const mailbox = part('mailbox', (player) => {
  const mails = (player.isVeteran ? veteransMail(player) : [welcome]).map((it, i) => write(player, i + 1, it));
  /** `gifts`: features whose gift is claimed. */
  return { mails, lastId: mails.length, gifts: [] as number[], paidUntil: player.now };
});

function put(player: Player, letter: Letter) {
  const model = write(player, ++mailbox(player).lastId, letter);
  mailbox(player).mails.push(model);
  return model;
}

/** For every area that sends something by mail. */
export function sendMail(player: Player, letter: Letter): void {
  player.push(NEW_MAIL, { model: put(player, letter) });
}

/** An award, alone or with the rank or grade that it is for. */
type Won = string | undefined | readonly [award: string | undefined, place: number | string | undefined];
const placeWords = (place: number | string): string => (typeof place === 'number' ? `第 ${place} 名` : place);

/**
 * An award that is promised for certain times of a day: `mailAward('天梯每日排名奖励', everyNight, (player) => …)`. It is
 * for what the player has reached until then. Who is away finds it at his next login.
 */
export function mailAward(
  title: string,
  timesOf: (midnight: number, player: Player) => readonly number[],
  awardOf: (player: Player) => Won,
): void {
  const timesThen = (day: number, player: Player) => player.at(day, () => timesOf(day, player));
  maybeOnTime(NEW_MAIL, timesThen, (player, addTime) => {
    const box = mailbox(player);
    // The mark never moves back, even if an older award is recorded after a newer one.
    box.paidUntil = Math.max(box.paidUntil, addTime);
    // A login in the same second may have written the letter already.
    const told = box.mails.find((it) => it.title === title && it.addTime === addTime);
    if (told) return { model: told };
    const won = awardOf(player);
    // An award with its place is an array, whose `typeof` is 'object'. A bare string or undefined
    // is wrapped, so both forms unpack alike and `place` stays undefined.
    const [reward, place] = typeof won === 'object' ? won : [won];
    if (!reward || reward === '0') return undefined;
    const message = `${title}已经结算${place ? `：${placeWords(place)}` : ''}。奖励随信附上，请再接再厉。`;
    return { model: put(player, { title, message, reward, addTime }) };
  });
}
/** Just before midnight, when much begins anew. */
export const everyNight = (midnight: number): number[] => [midnight + DAY - 5000];
/**
 * `getDay()` is 0 on a Sunday, so the other days give no times. The weekday is that of the
 * process's own time zone.
 */
export const everySunday = (midnight: number): number[] => (new Date(midnight).getDay() ? [] : everyNight(midnight));

function payMissed(player: Player): void {
  // After 40 days away only the last 30 are paid, since older letters would have expired already.
  const since = Math.max(mailbox(player).paidUntil, player.now - KEEP_DAYS * DAY);
  const due = duePushes(player, since, player.now).filter(({ command }) => command === NEW_MAIL);
  for (const { record } of due) record();
  // Set even when nothing was due, so that the next login doesn't go over the same span again.
  mailbox(player).paidUntil = player.now;
}

/**
 * Tab 0 takes both types. Expired letters are only hidden here and stay in the box; one disappears
 * when it is exactly 30 days old.
 */
const mailsIn = (player: Player, tab = 0) =>
  mailbox(player).mails.filter((it) => (!tab || it.type === tab) && it.addTime + KEEP_DAYS * DAY > player.now);
const mailOf = (player: Player, id: number) => mailsIn(player).find((it) => it.id === id) ?? refuse('邮件不存在');
/**
 * Reading a letter doesn't settle its reward: status 1 with a reward still counts as unclaimed.
 */
const isUnclaimed = ({ reward, status }: { reward: string; status: number }): boolean => !!reward && status !== CLAIMED;

function remove(player: Player, ids: readonly number[]): void {
  mailbox(player).mails = mailbox(player).mails.filter(({ id }) => !ids.includes(id));
}
function takeGift(player: Player, feature: number): string {
  const row = rowsOf('systemOpenConfig').find(({ type, isMail }) => type === feature && isMail);
  if (!row || mailbox(player).gifts.includes(feature)) refuse('附件已经领取过了');
  // Noted before the caller grants the award, so a second request for the same feature is refused.
  mailbox(player).gifts.push(feature);
  return row.mailAward;
}

book('mails', (player) => Object.fromEntries(mailsIn(player).map(({ id, status }) => [id, status])));
inLogin((player) => {
  payMissed(player);
  return { systemOpenAward: mailbox(player).gifts.join(':') };
});
atLogin(1000245, (player) => ({ mailMessage: mailsIn(player) }));

answer(MAIL_CHECK, ({ id }, player) => {
  // `||=` changes an unread letter only. A claimed one stays claimed, or its reward could be taken
  // again.
  mailOf(player, id).status ||= READ;
  return {};
});
answer(MAIL_GET_AWARD, ({ id, type }, player) => {
  // With type 1 the id names a feature, not a letter.
  if (type === 1) return { award: grant(player, takeGift(player, id)) };
  const mail = mailOf(player, id);
  if (!isUnclaimed(mail)) refuse('附件已经领取过了');
  mail.status = CLAIMED;
  return { award: grant(player, mail.reward) };
});
answer(MAIL_GET_ALL_AWARD, ({ isConnom, systemOpenIds }, player) => {
  // Splitting an empty text yields one empty piece, which would be looked up as feature 0; the
  // filter drops it.
  const features = systemOpenIds.split(':').filter(Boolean);
  const gifts = features.map((feature) => takeGift(player, Number(feature)));
  // Unread letters without a reward are included and become read. The list is fixed before any
  // status changes, and it holds the box's own objects, so the answer shows the new statuses.
  const updateList = mailsIn(player, isConnom).filter((it) => it.status === UNREAD || isUnclaimed(it));
  for (const mail of updateList) mail.status = mail.reward ? CLAIMED : READ;
  return { award: grant(player, joined([...gifts, ...updateList.map(({ reward }) => reward)])), updateList };
});
answer(MAIL_DELETE_READ, ({ isConnom }, player) => {
  // A letter that is read but still has a reward to claim is kept.
  const done = mailsIn(player, isConnom).filter((it) => it.status !== UNREAD && !isUnclaimed(it));
  const list = done.map(({ id }) => id);
  remove(player, list);
  return { list };
});
answer(MAIL_DELECT_ONE, ({ id }, player) => {
  remove(player, [mailOf(player, id).id]);
  return {};
});
