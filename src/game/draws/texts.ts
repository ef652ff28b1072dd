/**
 * Holds the words that the draws show, grouped by activity and looked up by key. Callers fill
 * `{0}` and `{1}` with numbers, so a translation must keep these marks. Some entries are pieces of
 * one sentence: the card flop's rules put a number between LUCKYCARD_LAB4 and LUCKYCARD_LAB12, and
 * the notice of a treasure map's find puts the player's name and the prize around TREASUREMAP0.
 * Their order and the spaces at their ends therefore matter. Tests find buttons and messages by
 * these words, such as 再挖一处, so a changed text can break them.
 */
export const texts = {
  // ---- jigsaw
  LEXIANGPINTU0: '每次点亮拼图都可获得神秘奖励',
  LEXIANGPINTU1: '点亮全部格子领取大奖',
  LEXIANGPINTU_TASKS: '拼图任务',
  LEXIANGPINTU_RULES:
    '一、消耗拼图币可点亮拼图，每点亮一块都会获得一份神秘奖励。\n二、点亮的拼图达到要求数量时，可领取累计奖励。\n三、终极大奖由您自选，点亮全部格子后即可领取，领取前可以随时更换。\n四、完成拼图任务可获得拼图币。\n五、活动结束后，拼图币与未领取的奖励一并清空。',

  // ---- card flop and its gifts
  LUCKYCARD_HINT: '点击格子翻牌',
  LUCKYCARD_ROUND: '第{0}轮',
  LUCKYCARD_FROM_ROUND: '第{0}轮解锁',
  LUCKYCARD_WON: '已获得',
  LUCKYCARD_NOT_FOUND: '翻出本轮定制大奖后可前往下一轮',
  LUCKYCARD_INGOTS_LEFT: '今日剩余元宝购买次数:',
  LUCKYCARD_FOR_INGOTS: '是否花费{0}元宝进行翻牌?\n\n今日剩余元宝翻牌次数：{1}',
  LUCKYCARD_AT_DISCOUNT: '是否花费{0}元宝进行翻牌?\n\n今日剩余优惠翻牌次数：{1}',
  LUCKYCARD_LAB4:
    '一、每轮先自选一份定制大奖，再翻开 25 张牌，每张牌后都有奖励。\n二、消耗翻牌券可翻牌；翻牌券不足时，每日可花费元宝翻牌 ',
  LUCKYCARD_LAB7: '本轮稀有奖励剩余',
  LUCKYCARD_LAB8: '内容详情',
  LUCKYCARD_LAB12:
    ' 次。\n三、翻出定制大奖后即可前往下一轮，未翻开的牌不会保留。\n四、累计翻牌达到要求次数，可领取翻牌好礼。\n五、活动结束后，翻牌券一并清空。',
  LUCKYCARD_GIFT: '累计翻牌 {0} 次',
  LUCKYCARD_TURNED: '累计翻牌次数:',
  LUCKYCARD_LAST_GIFT: '完成上方所有任务即可免费领取',

  // ---- capsules
  ZHIZUNNIUDAN: '幸运扭蛋',
  LG_TWIST3: '本轮扭蛋已全部开完，请等待奖池重置',
  LG_KUAN1: '隐藏款',
  LG_KUAN2: '稀有款',
  LG_KUAN3: '限定款',
  LG_RESETTING: '正在重置',
  QVNIUDAN: '我也去扭蛋',
  YITONGBU: '已同步',

  // ---- praise
  LUCKYPRAISE_3: '本轮奖励已全部抽完',
  LUCKYPRAISE_4: '抽中终极大奖后，才能进入下一轮',
  LUCKYPRAISE_ROUND: '第{0}轮',
  LUCKYPRAISE_USED_UP: '已抽完',
  LUCKYPRAISE_RULES:
    '一、每轮共有十个奖励，每次点赞随机获得其中一个，不会重复。\n二、最上面的三个大奖由您自选，抽中之前可以随时更换。\n三、本轮点赞次数越多，每次消耗的点赞券越多。\n四、抽中终极大奖后，可以直接进入下一轮；十个奖励全部抽完后，自动进入下一轮。\n五、每个终极大奖可抽取的次数有限，全部抽完后，活动从第一轮重新开始。\n六、活动结束后，点赞券一并清空。',

  // ---- wheel
  LUCKYGUY_0: '转盘次数不足，充值可获得更多次数，是否前往充值？',
  BIGRISK_9: '还在转动，请稍候',
  BEI: '倍',

  // ---- treasure map
  ZAIWAIYIGE: '再挖一处',
  HONGYUNDANGTOU: '鸿运当头！',
  TREASUREMAP0: '循着藏宝图，挖到了',
  TREASUREMAP1: '真是可喜可贺！',

  // ---- hidden-treasure chests
  HUODEIBAOXIANG: '还没有宝箱，去闯关赢取吧',
  TIQIANJIESUO: '提前解锁',
  MIANFEITIQIANJIESUO: '免费解锁',
  TREASURE_LEFT: '今日还可提前解锁{0}次',
  TREASURE_EMPTY: '空位',
  TREASURE_SHUMING:
    '一、闯关有机会获得宝箱，最多同时存放四个。\n二、选中宝箱后开始解锁，同一时间只能解锁一个。\n三、解锁中的宝箱可以提前开启，剩余时间越长，花费越多；首次提前开启免费。\n四、解锁完成后，即可开启宝箱领取奖励。',

  // ---- wish hero
  QINGXUANZE: '请选择',
  XINYUANYINGXIONG: '心愿英雄',
  ZAIZHAOHUAN: '再招募',
  KEDE: '可得',
  YOUJIANGLIKELINGQV: '有奖励可领取',
  JIANGLIYILINGWAN: '奖励已全部领取',
  WISH_TASK: '累计招募 {0} 次',
  WISH_CHANGE: '更换',
  WISH_CHOOSE: '选择',
  WISH_TAG: '心愿',

  // ---- wishing lantern
  XUYUANDENG5: '可选次数已用完',
  XUYUANDENG6: '该奖励已领完',
  XUYUANDENG7: '还没有选择该奖励',
  XUYUANDENG8: '已达到该奖励的可领次数',
  XUYUANDENG_PICKS: '还可选择 {0} 份',
  XUYUANDENG_LEFT: '剩余{0}次',
  /** By the quality of the lantern, from 1. */
  XUYUANDENG_GRADES: ['蓝莲灯', '紫莲灯', '橙莲灯', '金莲灯'],
  XUYUANDENGHUODE: '获得',
  XUYUANDENG_DREW: '放灯获得',
  XUYUANDENG_CHOICE: '心愿单',
  XUYUANDENG_RULES:
    '一、每点亮一盏许愿灯，可获得一份奖励，并随机提升一种灯的心愿值。\n二、心愿值达到要求后，可从该灯的心愿单中任选一份奖励。\n三、心愿单中的每份奖励可领取的次数有限。\n四、活动结束后，心愿值清空，请及时领取。',
  TONGGUO: '通过',
  QINGXUANZEJIANGLISHULIANG: '请选择奖励数量',

  // ---- treasure hunts
  XUNBAOSHOP: '寻宝商店',
  XUNBAO_ONCE: '寻宝1次',
  XUNBAO_MANY: '寻宝{0}次',
  XUNBAOZHONG: '正在寻宝，请稍候',
  XUNBAOTIP: '大奖已全部取走，\n是否刷新奖池，换上新的大奖？',
  XUNBAO_RULES: '寻宝规则',
  XUNBAO0: '一、普通寻宝消耗寻龙盘，高级寻宝消耗鎏金龙盘。光框停在哪一格，便可获得哪一格的宝物。',
  XUNBAO1: '二、每次寻宝获得 1 点积分，积分达到要求后可领取积分奖励。',
  XUNBAO2: '三、大奖每盘只有一份。倒计时结束后可免费刷新奖池，也可消耗换宝符立即刷新。',
  XINGYUNZHISHUOMING: '幸运值说明',
  XUNBAO3: '一、每次寻宝获得 1 点幸运值。',
  XUNBAO4: '二、幸运值满后，下一次寻宝必得大奖。',
  XUNBAO5: '三、获得大奖后，幸运值清空。',
};
