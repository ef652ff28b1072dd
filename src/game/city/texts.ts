/**
 * Words of the city, among them the names that the buildings table refers to by key. `{0}` marks
 * where a value is filled in; NEEDPLAYERLV has no mark and takes its number at the end, as in
 * 解锁等级：80.
 */
export const texts = {
  NEEDPLAYERLV: '解锁等级：',
  NEEDMXLV: '通关解锁：',
  NEEDDAY: '开服第{0}天解锁',
  PLACE_CLOSED: '此处正在筹备，敬请期待',

  PREVIEW_LEVEL: '完成任务与历练，都能提升等级',
  PREVIEW_CHECKPOINT: '英雄越强，关卡越容易通过',
  PREVIEW_DAY: '静待时日，届时自会开启',
  PREVIEW_NOW: '开服第{0}天',

  FENGJIANGTAI: '封将台',
  QIHUOFANG: '奇货坊',
  LEITAIKONG: '擂 台',
  DUANFANGKONG: '锻 坊',
  FIGHT_NAMEE_TOWER: '通天塔',
  WANGSHENGMIAO: '往生庙',
  WUXINGZHAOHUAN: '五行召唤',
  SHENMISHANGREN: '云游商人',

  CULTIVATE_MOUNTS: '坐骑',
  CULTIVATE_TALISMANS: '法宝',
  CULTIVATE_RELICS: '圣物',
  CULTIVATE_CHILDREN: '子女',
  CULTIVATE_SOULS: '战魂',
  CULTIVATE_MACHINES: '机关',
  CULTIVATE_CODEX: '图鉴',

  JI: '级',
  XITONG: '系统',
  CITY_WELCOME: '仙友，欢迎回到{0}',
  ARENA_LAB3: '虚位以待',
  GUILDBATTLE11: '榜首',
} as const;
