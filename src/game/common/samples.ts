const question = '是否花费 50 元宝？';

/** What the shared pop-ups are opened with in tests. */
export const samples = {
  ArenaTipPanel: () => ({ title: '提示', content: question }),
  AwardPreview: () => ({ award: '1:1:500#3:5:12', note: '活跃度达到 100 可领取' }),
  XianJieMiZongTips: () => ({ title: '提示', msg: question }),
};
