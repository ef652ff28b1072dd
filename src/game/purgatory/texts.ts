export const texts = {
  INFERNAL_NAME: '炼狱试炼',
  /** Asked before a run once the pass awards of the week are used up. */
  LIANYUTRIAL1: '日常通关奖励已全部领取，继续挑战只能获得固定奖励和首通奖励。是否继续挑战？',
  /** Asked before a run is left. */
  LIANYUTRIAL2: '退出后本次试炼立即结束，已获得的奖励会保留。确定要退出吗？',
  LIANYUTRIAL3: '每次只能借用一名好友英雄，战力过高的英雄无法借用',
  LIANYUTRIAL4: '当好友使用你的派遣英雄时你可以获得友情点',
  LIANYUTRIAL14: '通关',
  LIANYUTRIAL34: '已获得所有日常通关奖励',
  LIANYUTRIAL36: '该英雄已在上阵阵容中，同名英雄不能同时上阵',
  INFERNAL_LEVEL: '第{0}关',
  INFERNAL_FIRST_CLEAR: '第{0}关首通奖励',
  INFERNAL_NTH_PASS: '第{0}次通关',
  INFERNAL_START: '从{0}关开始',
  /** Shows in place of `INFERNAL_START` while a run isn't over. */
  INFERNAL_RUNNING: '进行中：第{0}关',
  INFERNAL_ALL_PASSED: '已通过全部关卡',
  JINRIYITONGGUAN: '今日已通关',
  ZANWEITONGGUAN: '暂未通关',
  LIMITSHOPNAME4: '炼狱特惠',
  LIMITSHOPTIP4: '炼狱试炼通关',
  LIANYUTRIALTIPS: [
    '一、试炼中逐关挑战，英雄剩余的生命会带入下一关，战败或退出则试炼结束。',
    '二、部分关卡开战前可以选择一项增益，持续到下次选择；倒计时结束会自动选择。',
    '三、每周前若干次通关可获得日常奖励，之后每关获得固定奖励；首次通过特定关卡另有首通奖励。',
    '四、每周一重置进度，从个人记录之前的关卡重新开始。',
    '五、可以借用一名好友派遣的英雄，也可以派遣自己的英雄供好友借用。',
    '六、排名奖励每日0点通过邮件发送。',
  ].join('\n'),
};
