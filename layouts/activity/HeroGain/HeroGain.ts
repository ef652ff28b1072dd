import { activityPanel, flatList, iconButton } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/** The posters that its pages put in. */
const posters = {
  'ActivTreasure/img_trea_6.jpg': { word: '宝库商店' },
  'ActivityRank/img_activ_rank_5.jpg': { word: '冲榜助力礼包' },
  'ActivityTask/img_act_task_01.jpg': { word: '庆典任务' },
  'HeroGain/img_gain_01.jpg': { kind: 'poster', word: '英雄集结' },
  'HeroGain/img_gain_02.jpg': { kind: 'poster', word: '群英荟萃' },
  'SacrificeNum/img_sac_num_1.jpg': { kind: 'poster', word: '供奉有礼' },
  'SacrificeNum/img_sac_num_2.jpg': { kind: 'poster', word: '派遣有礼' },
  'SacrificeNum/img_sac_num_3.jpg': { kind: 'poster', word: '挂机有礼' },
  'ActivityReach/img_reach_bg.png': { kind: 'poster', word: '达标有礼' },
} as const;

/** A poster and a list: the page of many activities, each with its own rows. */
const page = activityPanel(
  {
    poster: { as: 'x_bg', path: 'ActivityTask/img_act_task_01.jpg', also: posters },
    offer: [
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 }),
      iconButton('x_explainBtn', 'PublicImage/img_tip_btn.png', { x: 14, y: 12, w: 42, area: [64, 64], hidden: true }),
      iconButton('x_rankBtn', 'HeroUpLv/img_rank.png', { x: 410, y: 100, words: '排行', hidden: true }),
    ],
    window: ['礼包', '任务'],
  },
  [],
);

export default {
  ...page,
  parts: [
    ...page.parts,
    flatList('x_btnList', {
      cell: 'HeroGain/HeroGainBtnItem',
      rows: 1,
      gap: 3,
      x: 15,
      y: 370,
      w: 690,
      h: 46,
      hidden: true,
    }),
    flatList('x_list', { cell: 'ActivityTask/ActivityTaskItem', gap: 3, left: 15, right: 15, top: 370, bottom: 220 }),
  ],
};
