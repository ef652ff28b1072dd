/** Habits by which the beginner collects what he is given. */
import { getInstance } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import { openActivity } from '../../src/game/city/places.ts';
import type { ClaimState } from '../../src/game/common/claimState.ts';
import { mailTab } from '../../src/game/social/mail/MailInfo.ts';
import { GROWTH_PATH, SEVEN_DAYS, TRAVELS } from '../../standin/areas/activity/ids.ts';
import type { Beginner } from './Beginner.ts';
import type { Habits } from './habit.ts';

/** The beginner collects idle income once it has gathered for this many seconds. */
const WORTH_COLLECTING = 600;
const DAYS = [1, 2, 3, 4, 5, 6, 7];
const TABS = [1, 2, 3];

/**
 * Claims the first claimable row, then asks for rows and states again, since a claim can change
 * both. Three claimable rows take three claims and a fourth search that ends it. A claim must move
 * its row out of 'claimable': one that stays there makes `doesAll` throw after 200 calls.
 */
export const claimAll = <Row>(
  he: Beginner,
  rows: () => readonly Row[],
  stateOf: (row: Row) => ClaimState | 'later',
  claim: (row: Row) => void,
): Promise<void> => he.doesAll(() => rows().find((row) => stateOf(row) === 'claimable'), claim);

export const collecting: Habits = {
  'idle income': {
    command: 32002,
    async does(he) {
      const adventure = getInstance('AdService');
      // Exactly 600 seconds are not enough yet, as the comparison is strict.
      if (adventure.getOnhookTime() > WORTH_COLLECTING) await he.does(() => adventure.receiveOnhookTip());
    },
  },
  'quick idle': {
    feature: 5,
    command: 32003,
    async does(he) {
      const adventure = getInstance('AdService');
      if (adventure.hasFreeQuickIdle()) await he.does(() => adventure.mopupTip());
    },
  },
  mail: {
    command: 20405,
    async does(he) {
      const mail = getInstance('MailService');
      if (mail.getRedType(mailTab.all)) await he.does(() => mail.autoAward(mailTab.all));
    },
  },
  'sign-in': {
    command: 31802,
    async does(he) {
      const signIns = getInstance('MonthSignService');
      if (signIns.canSign()) await he.does(() => signIns.sign());
    },
  },
  'online awards': {
    command: 31801,
    async does(he) {
      const online = getInstance('OnlineRewardsService');
      if (online.canReceive()) await he.does(() => online.receive());
    },
  },
  'clearance awards': {
    command: 32005,
    async does(he) {
      const awards = getInstance('AdClearanceService');
      await claimAll(
        he,
        () => awards.getArr(),
        (row) => awards.stateOf(row),
        ({ id }) => awards.receive(id),
      );
    },
  },
  friends: {
    feature: 24,
    command: 21214,
    async does(he) {
      const friends = getInstance('FriendService');
      if (!friends.getFriendArr().length) {
        // Has to be finished first, because the next call reads `recomArr`. The ids then go out in
        // one call, joined as in `11#12`.
        await he.does(() => friends.flush());
        await he.does(() => friends.onekeyApply(friends.recomArr.map(({ userId }) => userId).join('#')));
      }
      // Asked whatever the friend list held before, so it also runs when he had friends already.
      if (friends.love.giveRed()) await he.does(() => friends.love.giveAndGetLove());
    },
  },
  tasks: {
    feature: 21,
    command: 30802,
    async does(he) {
      const tasks = getInstance('TaskService');
      // A function, so each round sees the lists as the last claim left them. Daily and weekly
      // tasks join only while their own check reports something.
      const inSight = () => [
        tasks.taskMain,
        ...tasks.branchArr,
        ...(tasks.dailyRed() ? tasks.dailyArr : []),
        ...(tasks.weekRed() ? tasks.weekArr : []),
      ];
      await claimAll(
        he,
        inSight,
        ({ state }) => state,
        ({ config }) => tasks.getAward(config!.id),
      );
      // Chests come after the tasks, so their state is read when the task awards are in.
      const chests = () => Table.getAll('taskDayConfig');
      await claimAll(
        he,
        chests,
        (chest) => tasks.getBoxTag(chest),
        ({ id }) => tasks.getBoxAward(id),
      );
    },
  },
  'seven days': {
    feature: 210,
    command: 31829,
    async does(he) {
      const week = getInstance('TargetSevenDayService');
      // When the check reports nothing, the screen stays closed and none of the claims below are
      // tried.
      if (!week.redHandler(SEVEN_DAYS)) return;
      await he.does(() => openActivity(SEVEN_DAYS));
      // Seven days with three tabs each make 21 lists, joined in the order of the days and
      // searched anew for each claim.
      const targets = () => DAYS.flatMap((day) => TABS.flatMap((tab) => week.getByDay(day, tab)));
      await claimAll(
        he,
        targets,
        ({ btnType }) => btnType,
        ({ id }) => week.taskAward(id),
      );
      await claimAll(
        he,
        () => week.getScoreAwards(),
        (row) => week.scoreAwardState(row),
        ({ id, award }) => week.complAward(id, award),
      );
      // The day must have a gift to show, as the first one is taken without a check. `getGiftRed`
      // picks the day beforehand.
      const freeGift = (day: number) => week.gifAward(week.getDayGiftShow(day)[0]!.id);
      // Days count from 1, so a found day is never 0, which `doesAll` would take for nothing
      // found.
      await he.doesAll(() => DAYS.find((day) => week.getGiftRed(day)), freeGift);
    },
  },
  'growth path': {
    feature: 254,
    command: 33175,
    async does(he) {
      const path = getInstance('QianLongLiyingService');
      if (!path.redHandler(GROWTH_PATH)) return;
      await he.does(() => openActivity(GROWTH_PATH));
      await claimAll(
        he,
        () => path.getTasks(),
        (task) => path.taskState(task),
        ({ id }) => path.getAward(id),
      );
      // Asked last, when the task awards above are already claimed.
      if (path.isCanGetFin()) await he.does(() => path.getFin());
    },
  },
  'travel level': {
    feature: 257,
    command: 33180,
    async does(he) {
      const travel = getInstance('TravelsLvService');
      if (!travel.redHandler(TRAVELS)) return;
      await he.does(() => openActivity(TRAVELS));
      await claimAll(
        he,
        () => travel.showArr(),
        (task) => travel.getTaskChange(task),
        ({ id }) => travel.taskGetAward(id),
      );
      // Task awards come first, so the level rows are judged with whatever those awards changed.
      await claimAll(
        he,
        () => travel.showLvAward(),
        (level) => travel.getLvAward(level),
        ({ id }) => travel.intoLvAward(id),
      );
    },
  },
  codex: {
    feature: 65,
    command: 30119,
    async does(he) {
      const codex = getInstance('AtlasService');
      // Searches from the first hero each time. `receive` has to put out the hero's check, or the
      // same hero would be found until `doesAll` gives up.
      const unread = () =>
        getInstance('HeroService')
          .getAllHeroData()
          .find(({ heroId }) => codex.getStoryRed(heroId));
      await he.doesAll(unread, ({ heroId }) => codex.receive(heroId));
    },
  },
  'city events': {
    feature: 32,
    command: 30141,
    isOnce: true,
    async does(he) {
      await he.goesHome();
      await he.taps('赶考书生', '天涯若比邻');
      await he.game.sees('正是这句');
    },
  },
  assistant: {
    feature: 288,
    command: 33040,
    isOnce: true,
    async does(he) {
      await he.goesHome();
      await he.taps('x_littleMaid', 'x_check2', '一键执行');
      // Ten frames of one second each give time for what the last tap began.
      await he.waits(10);
    },
  },
};
