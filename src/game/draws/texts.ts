export const texts = {
  // ---- jigsaw
  LEXIANGPINTU0: '每次点亮拼图都可获得神秘奖励',
  LEXIANGPINTU1: '点亮全部格子领取大奖',
  LEXIANGPINTU6: '终极大奖',
  LEXIANGPINTU7: '请选择终极大奖',
};
