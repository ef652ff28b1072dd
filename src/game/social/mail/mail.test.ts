/*
 * Plays the mailbox through whole game sessions: enterGame logs a player in, taps and visible
 * texts drive the views, and the service is asked directly where a status or a list matters. The
 * first tests cover claiming, deleting, expiry and announcements, often with a second login to see
 * what outlasts the session. The last ones let four weeks pass and check the award letters that
 * contests send, and what the next season starts from.
 */
import { expect, test, vi } from 'vitest';
import { DAY, HOUR } from '../../../../standin/area.ts';
import { sixRings } from '../../../../standin/areas/crossarena/sixring.ts';
import { sendMail } from '../../../../standin/areas/social/mail.ts';
import { teamArena } from '../../../../standin/areas/teamarena/team.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { mailStatus, mailTab } from './MailInfo.ts';

const mails = () => getInstance('MailService');
const gifts = () =>
  mails()
    .getMailData(mailTab.important)
    .filter((it) => it.getIsOpenMail());

test('a mail can be deleted only once its attachments are claimed', async () => {
  const game = await enterGame({ as: 'beginner', level: 10, has: '1:1:0' });
  await game.tap('mailBtn');
  await game.tap('x_bg');
  // The view hides the button for the same mails that delOneMail refuses.
  expect((await game.view('MailContent')).x_delBtn.visible).toBe(false);
  await game.tap('领取');
  await game.closePopUp();
  await game.tap('删除');
  await game.sees('暂时没有邮件');
  // The player began with 0 of this item, so the 50 come from the attachment.
  expect(game.holds('1:1')).toBe(50);
});

test("claiming all takes the server's mails and the gifts of features; deleted, they stay away", async () => {
  const game = await enterGame();
  // Makes sure that there are gifts to claim before the taps below rely on them.
  expect(gifts().length).toBeGreaterThan(0);
  await game.tap('mailBtn');
  await game.tap('重要邮件');
  await game.tap('一键领取');
  // Login fills the mailbox again, so the claimed status must outlast the session and not just sit
  // in the old list.
  await game.logInAgain();
  expect(new Set(gifts().map(({ status }) => status))).toEqual(new Set([mailStatus.claimed]));
  mails().sutoDelMail(mailTab.important);
  // The server's own mails go only after a request, so its answer has to arrive before the next
  // login.
  await game.settle();
  await game.logInAgain();
  // The normal tab still has its dot, which shows that deleting touched only the chosen tab.
  expect([mails().getMailData(mailTab.important), mails().getRedType(mailTab.normal)]).toEqual([[], true]);
});

test('claiming all also reads what has nothing attached', async () => {
  const game = await enterGame();
  await game.tap('mailBtn');
  await game.tap('一键领取');
  await game.closePopUp();
  // Notices written on the device are left out: the reply names the server's mails, and only gifts
  // are added to those.
  const sent = mails()
    .getMailData(mailTab.normal)
    .filter((it) => !it.isOnDevice);
  expect(new Set(sent.map(({ status }) => status))).toEqual(new Set([mailStatus.read, mailStatus.claimed]));
});

test('a full bag refuses the claim and offers to make room', async () => {
  playServer();
  const game = await enterGame();
  const mail = mails()
    .getMailData(mailTab.important)
    .find((it) => !it.isOnDevice)!;
  // Full for one call only, the one in mailHandle. After that the real answer is back, in time for
  // the bag to open.
  vi.spyOn(getInstance('EquipService'), 'isMaxPackage').mockReturnValueOnce(true);
  expect(mails().drawAward(mail)).toBe(false);
  await game.sees(/装备背包已满/);
  await game.tap('确定');
  // No claim may have reached the server, because the bag is checked before the request is sent.
  expect([(await game.view('PackUi')).isOpened, game.asked(20403)]).toEqual([true, []]);
});

test('attachments about to expire are warned of at login, and their row goes when they do', async () => {
  const game = await enterGame({
    as: 'beginner',
    level: 4,
    greeted: true,
    // Sent 29 days and 23 hours ago: still listed at login, but 30 days and one hour old once the
    // two hours below have passed.
    prepare: (player) =>
      sendMail(player, { title: '旧信', message: '。', reward: '1:1:5', addTime: player.now - 30 * DAY + HOUR }),
  });
  // The gift for a first recharge opens by itself as well, before the warning or after it.
  await game.sees(/即将过期|首充礼包/);
  // When the gift comes first it covers the way to the warning, so it is closed and the warning
  // awaited next.
  if (game.texts().includes('首充礼包')) await game.closePopUp();
  await game.sees(/即将过期/);
  await game.tap('确定');
  await game.sees('旧信');
  await game.passTime(2 * HOUR);
  await game.seesNo('旧信');
});

test('a deleted notice of a contest comes back the next day, that of the VIP service never', async () => {
  const game = await enterGame({ as: 'beginner', level: 10 });
  // Can be repeated freely, as an id already listed is refused. Undefined stands for a notice that
  // isn't in the list.
  const add = () => {
    mails().addCodMail(-2, '82');
    mails().addCodMail(-3, '92');
    return [-2, -3].map((id) => mails().getMailInfo(id)?.status);
  };
  add();
  for (const id of [-3, -2]) {
    mails().getOneMsg(mails().getMailInfo(id)!);
    await game.closePopUp();
  }
  await game.logInAgain();
  // The notices are added again after login and take their status from the read marks.
  expect(add()).toEqual([mailStatus.read, mailStatus.read]);
  mails().sutoDelMail(mailTab.normal);
  // No wait is needed here, since notices on the device are removed and marked before sutoDelMail
  // returns.
  expect(add()).toEqual([undefined, undefined]);
  await game.passTime(DAY);
  // The mark of -2 has lapsed after a day. It returns as unread because deleting also cleared its
  // read mark.
  expect(add()).toEqual([mailStatus.unread, undefined]);
});

test('one announcement is open at a time, the newest at first', async () => {
  const game = await enterGame();
  await game.tap('mailBtn');
  await game.tap('公告');
  await game.sees(/新增仙侣副本/);
  await game.tap('x_bar', { nth: 11 });
  await game.sees(/云阙之门/);
  await game.seesNo(/新增仙侣副本/);
  // The same bar again: a second tap closes the announcement and opens no other.
  await game.tap('x_bar', { nth: 11 });
  await game.seesNo(/云阙之门/);
});

test('an announcement goes when its time is over, and the open one stays open', async () => {
  playServer();
  const game = await enterGame();
  await game.tap('mailBtn');
  await game.tap('公告');
  const [first, second] = mails().getNoticeInfo();
  // The first announcement now ends in 60 seconds, and the 62 seconds below pass that end. The
  // second keeps its own times.
  mails().noticeCall({ list: [{ ...first!, overTime: game.player.now + 60_000 }, second!] });
  // Opens the second announcement, so that the first one ends while another is open.
  await game.tap('x_bar', { nth: 1 });
  await game.passTime(62_000);
  await game.seesNo(first!.noticeName);
  await game.sees(/幸运值积满必得大奖/);
});

test('an announcement that ends as another begins makes way for it', async () => {
  playServer();
  const game = await enterGame();
  await game.tap('mailBtn');
  await game.tap('公告');
  const [first, second] = mails().getNoticeInfo();
  // One ends a millisecond before the other starts, so the count is one both before and after.
  // Only a comparison of ids notices the change.
  const change = game.player.now + 60_000;
  mails().noticeCall({
    list: [
      { ...first!, startTime: change },
      { ...second!, overTime: change - 1 },
    ],
  });
  await game.sees(second!.noticeName);
  await game.passTime(62_000);
  await game.sees(first!.noticeName);
  await game.seesNo(second!.noticeName);
});

test.each([false, true])(
  'the contests and activities of four weeks pay what they promise by mail; the player is away: %s',
  async (isAway) => {
    const game = await enterGame();
    // Mails that were there at the start are set aside, so that only letters from the four weeks
    // are counted.
    const before = mails().getMailData(mailTab.normal);
    // With the connection gone, the letters can't come one by one and must all arrive with the
    // next login.
    if (isAway) game.player.world.misbehave('drop now');
    await game.passFrame(28 * DAY);
    if (isAway) await game.logInAgain();
    await game.settle();
    const known = new Set(before.map(({ id }) => id));
    const paid: Record<string, number> = {};
    const letters = mails()
      .getMailData(mailTab.normal)
      .filter(({ id }) => !known.has(id));
    for (const { title } of letters) paid[title] = (paid[title] ?? 0) + 1;
    // Letters that name a rank name the one that has won the award.
    expect(letters.filter(({ showMessage }) => !/已经结算：(?!第 0 名)/.test(showMessage))).toEqual([]);
    // The match is exact, so an unexpected title fails just as a missing one does. Over 28 days a
    // daily ranking brings 28 letters and a weekly one 4.
    expect(paid).toEqual({
      竞技场每日排名: 28,
      竞技场赛季排名: 4,
      段位赛赛季排名: 4,
      异界首领伤害排名: 1, // The player has hunted on the first day only.
      炼狱试炼每日排名: 28,
      阵营试炼每日排名: 4, // The next camp's trial begins after four days.
      跨服竞技场每日排名: 28,
      六道擂台赛季排名: 1,
      皇城争霸每日: 5, // The next week begins without a place in the city, which brings nothing.
      王座之战每日段位: 16, // In the next season the player hasn't fought, so he has no grade.
      王座之战赛季段位: 1,
      王座巅峰赛季排名: 4,
      组队竞技赛季: 1,
      组队争霸赛季排名: 4,
      争霸赛排名: 8,
      公会战段位首达: 1,
      公会战赛季段位: 1,
      公会演武排名: 4,
      冲榜排名: 1,
      供奉有礼排名: 1,
      首领挑战积分排名: 1,
      英雄回忆伤害排名: 1,
      摘星奇谭排名: 1,
      烽火连城产出排名: 1,
      烽火连城伤害排名: 1,
      天下布武积分排名: 1,
      仙界迷踪排名: 1,
      巅峰竞技本轮排名: 1, // The player has signed up for one round.
    });
  },
);

test('whoever is away for the end of a season gets what his rank was worth, and begins the next from nothing', async () => {
  const game = await enterGame({
    prepare(player) {
      // Set before login, so that the player has a high score in both contests when their seasons
      // end.
      sixRings(player).points = 9999;
      teamArena(player).team!.points = 9999;
    },
  });
  game.player.world.misbehave('drop now');
  await game.passFrame(28 * DAY);
  await game.logInAgain();
  await game.settle();
  // Gives undefined when no such letter came, which fails the comparisons below.
  const awardOf = (title: string) =>
    mails()
      .getMailData(mailTab.normal)
      .find((it) => it.title === title)?.reward;
  expect(awardOf('六道擂台赛季排名')).toBe(Table.getAll('sixRingAwardConfig')[0]!.award);
  expect(awardOf('组队竞技赛季')).toBe(Table.getAll('teamArenaAwardConfig').findLast(({ type }) => type === 2)!.award);
  const { dailyPass, trialPass, totemPass } = itemType;
  // None of the passes may be carried over into the new season.
  expect([dailyPass, trialPass, totemPass].map((type) => game.holds(`1:${type}`))).toEqual([0, 0, 0]);
  await game.open('WeekGiftService');
  // What was bought in an earlier week must not count as bought in this one.
  expect(
    getInstance('WeekGiftService')
      .getArr()
      .filter(({ bought }) => bought),
  ).toEqual([]);
  expect(getInstance2('WangZuoWarService').throneIntegral).toBe(0);
});
