/** What those who run the game tell its players. */
import { answer, DAY, part } from '../../area.ts';

const [MAIL_GET_NOTICE, CHAT_NOTICES, RUNNING_NOTICES] = [20407, 20408, 20409] as const;

const announcements = [
  ['版本更新公告', '新增仙侣副本，两位仙侣可以携手闯关。', '聊天中可以分享英雄、道具、装备与圣物。'],
  ['云阙寻宝限时开启', '活动期间开启宝库，有机会获得高级封将令。', '幸运值积满必得大奖。'],
  ['公会战赛程说明', '公会战于每周一、三、五 12:00 至 20:00 进行。', '未上阵的成员无法获得奖励。'],
  ['英雄平衡调整', '后羿的主动技能伤害略有提升。', '洛水仙的治疗量随星级成长。'],
  ['停服维护通知', '服务器将于周四清晨维护两小时。', '维护补偿将通过邮件发放。'],
  ['谨防诈骗', '官方不会索要账号与密码。', '请勿相信聊天中的代充信息。'],
  ['擂台新赛季', '新赛季已经开始，每周一 0 点更替。', '赛季奖励将通过邮件发放。'],
  ['好友系统上线', '每天与好友互赠友情点。', '友情点可以用来招募英雄。'],
  ['通天塔加高', '通天塔新增五十层。', '首次通关可得丰厚奖励。'],
  ['文明发言倡议', '请各位仙友友善交流。', '违规发言将被禁言。'],
  ['问卷有礼', '感谢各位仙友填写问卷。', '谢礼已通过邮件发放。'],
  ['开服公告', '云阙之门今日开启。', '愿各位仙友仙途坦荡。'],
] as const;

/**
 * The separator supplies the '#' in front of each numbered line, which is why the greeting has
 * none: two lines give 'a54a04:亲爱的仙友:<br/>#7a583d:1. …:<br/>#7a583d:2. …'.
 */
const body = (lines: readonly string[]): string =>
  ['a54a04:亲爱的仙友', ...lines.map((line, i) => `7a583d:${i + 1}. ${line}`)].join(':<br/>#');

// Dates are counted from the moment of the request, so no notice ever lapses: the first began one
// day ago, the twelfth twelve days ago, and all end 30 days ahead. Ids follow the order of the
// table, so an entry put in front renumbers the rest.
answer(MAIL_GET_NOTICE, (_request, { now }) => ({
  list: announcements.map(([noticeName, ...lines], i) => ({
    configId: i + 1,
    noticeName,
    noticeMsg: body(lines),
    startTime: now - (i + 1) * DAY,
    overTime: now + 30 * DAY,
  })),
}));

answer(CHAT_NOTICES, () => ({ list: [{ configId: 1, noticeMsg: '异界首领每晚 22:00 结算，请文明发言' }] }));

/** There are none unless a test writes some: they would lie over every picture of the game. */
export const runningNotices = part('running notices', () => ({ texts: [] as string[] }));
// Ids are positions counted from 1, and no texts give an empty list.
answer(RUNNING_NOTICES, (_request, player) => ({
  list: runningNotices(player).texts.map((noticeMsg, i) => ({ configId: i + 1, noticeMsg, intervalTime: 300 })),
}));
