/** The game servers and notices that the login service tells of. */
import { type Clock, midnightAfter } from './server/clock.ts';
import type { World } from './server/world.ts';

/** The states of a server, which the client shows as 流畅, 爆满 and 维护. */
const SMOOTH = 0;
const FULL = 1;
export const UPKEEP = 2;

export const VETERAN_SERVER = 1;
export const BEGINNER_SERVER = 7;

const server = (id: number, server_name: string, state: number, daysOpen: number) => ({
  id,
  server_name,
  state,
  daysOpen,
});
type Server = ReturnType<typeof server>;

export const groups = [
  {
    name: '云海仙洲',
    servers: [
      server(1, '蓬莱初雪', SMOOTH, 40),
      server(2, '瑶池月影', FULL, 12),
      server(3, '东海听潮', SMOOTH, 8),
      server(4, '青丘烟雨', UPKEEP, 6),
    ],
  },
  {
    name: '九霄天阙',
    servers: [server(5, '南天云阙', SMOOTH, 2), server(6, '广寒秋露', FULL, 1), server(7, '碧落花朝', SMOOTH, 0)],
  },
];
export const servers = groups.flatMap((group) => group.servers);
export const serverOf = (id: number) => servers.find((one) => one.id === id);

/** Until the player begins there, a server's age stays the same, whenever the stand-in is started. */
export const openTimeOf = (id: number, clock: Clock): number =>
  midnightAfter(clock.start, -(serverOf(id)?.daysOpen ?? 0));

/** As the client reads it. */
export const serverRecord = ({ id, server_name, state }: Server, { players }: World) => ({
  id,
  server_id: id,
  server_name,
  state,
  open_time: players.on(id).serverOpenTime,
});

/** Lines of rich text in the colour of the notice board. */
const lines = (...texts: string[]): string => texts.map((text) => `7a583d:${text}:\n:20`).join('#');

const notice = (notice_name: string, daysAgo: number, notice_msg: string) => ({ notice_name, daysAgo, notice_msg });

const notices = [
  notice(
    '新服「碧落花朝」今日开启',
    0,
    lines('各位仙友，新服「碧落花朝」已于今日零点开启。', '开服七日内登录，每日可领元宝与招募令，冲级还有额外好礼。'),
  ),
  notice(
    '例行维护公告',
    3,
    lines('每周四上午六点至八点进行例行维护，期间暂时无法进入游戏。', '维护结束后，补偿将通过邮件发放，请留意查收。'),
  ),
  notice(
    '文明仙界公约',
    20,
    lines('请勿相信任何代练、代充信息，谨防账号与财产损失。', '发现违规言行，可在玩家名片中举报，核实后必有答谢。'),
  ),
];

export const noticesAt = (now: number) =>
  notices.map(({ daysAgo, ...words }) => ({
    ...words,
    start_time: midnightAfter(now, -daysAgo),
    over_time: midnightAfter(now, 30),
  }));
