/*
 * One page for many activities: a poster that can be swapped, the time, two buttons that start
 * hidden, and a list. The panel is made without content, and the lists join its parts afterwards.
 */
import { activityPanel, flatList, iconButton } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/** The posters of the activities that use this page. Their views put them in. */
const posters = {
  'ActivTreasure/img_trea_6.jpg': { word: '奇珍满库，任君挑选' },
  'ActivityRank/img_activ_rank_5.jpg': { word: '登榜有道，助力先行' },
  'ActivityTask/img_act_task_01.jpg': { word: '共赴庆典，好礼相迎' },
  'HeroGain/img_gain_01.jpg': { kind: 'poster', word: '英雄来聚，厚礼相迎' },
  'HeroGain/img_gain_02.jpg': { kind: 'poster', word: '广纳群英，轮轮有赏' },
  'SacrificeNum/img_sac_num_1.jpg': { kind: 'poster', word: '虔心供奉，福礼自来' },
  'SacrificeNum/img_sac_num_2.jpg': { kind: 'poster', word: '派遣四方，满载而归' },
  'SacrificeNum/img_sac_num_3.jpg': { kind: 'poster', word: '云游之间，收获不停' },
  'ActivityReach/img_reach_bg.png': { kind: 'poster', word: '事事精进，样样有赏' },
} as const;

/** A poster and a list: the page of many activities, each with its own rows. */
const page = activityPanel(
  {
    poster: { as: 'x_bg', path: 'ActivityTask/img_act_task_01.jpg', also: posters },
    offer: [
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 }),
      iconButton('x_explainBtn', 'PublicImage/img_tip_btn.png', { x: 14, y: 12, w: 42, area: [64, 64], hidden: true }),
      iconButton('x_rankBtn', 'HeroUpLv/img_rank.png', { x: 300, y: 114, words: '排行', hidden: true }),
    ],
    window: ['礼包', '任务'],
  },
  [],
);

/**
 * The new parts have to follow the spread of the page, or its own shorter parts would replace
 * them. Both lists start at 370 and the row of buttons is 46 high, so showing it calls for moving
 * the other list down to 416 or lower.
 */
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
