import { textTable } from '../core/frameTexts.ts';

/** The texts of the screens before the game: start-up, login and loading. */
export const TxtLogin = textTable({
  CLOSED: '未开服，敬请期待',
  CLOSED_NOTE: '若有疑问，请资讯客服。',
  NO_START: '游戏启动失败',
  NO_START_NOTE: '请检查网络后重试（{0}）',
  NO_GRAPHICS: '浏览器无法显示游戏画面',
  /** After two crashes of the graphics card, some browsers don't let a page use it for two minutes. */
  NO_GRAPHICS_NOTE: '请过两分钟再试；仍无法显示时，请开启硬件加速（WebGL）或换用新版浏览器',
  GRAPHICS_LOST: '游戏画面已中断',
  GRAPHICS_LOST_NOTE: '浏览器停止了图形加速，请重新打开游戏',
  NO_SHELL: '此处无法登录，请从游戏渠道的应用或官网进入',

  AGREE_FIRST: '请先阅读并同意用户协议和隐私协议',
  READ_FIRST: '请先阅读到最后',
  NO_TEXT: '内容加载失败，请稍后再试',
  NO_SERVERS: '服务器列表获取失败，请稍后再试',
  SIGN_IN_AGAIN: '返回登录',
  NO_NOTICES: '暂无公告',
  REPAIRING: '正在修复客户端，请稍候...',

  LOADING: '努力加载中...',
  DOWNLOAD: '正在下载游戏数据 [2/8]',
  CONNECT: '请求链接服务器 [5/8]',
  ARRIVE: '正在进入仙城 [8/8]',

  NO_TABLES: '游戏数据下载失败，请检查网络后重试',
  BROKEN_TABLES: '游戏数据不完整，重试即可重新下载',
  NO_PACKAGE: '游戏程序下载失败，重试将重新打开游戏',
  BAD_ANSWER: '服务器返回的数据有误',

  NOT_RECONNECTED: '没能连上仙界，请检查网络后重新连接',
  RECONNECTING: '正在重新连接...',

  /** Shown in turn while the game loads. */
  HINTS: [
    '速度高的英雄先出手，先手往往决定胜负',
    '同阵营的英雄一起上阵，可以激活阵营羁绊',
    '前排承受伤害，后排负责输出，站位很重要',
    '离线时历练收益也会累积，记得常回来领取',
    '打不过关卡时，先看看英雄能不能升级或突破',
    '加入公会，可与盟友一起挑战公会首领',
    '每日任务的活跃宝箱里藏着不少元宝',
  ],
});
