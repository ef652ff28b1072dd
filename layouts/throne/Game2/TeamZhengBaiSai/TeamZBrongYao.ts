/*
 * Builds the cup's main screen from top to bottom: ribbon, group tabs between two signs, podium, a
 * note and the player's sheet. The lower parts are placed from the bottom and follow closely: the
 * sheet ends at 202 + 304 = 506, the note runs from 516 to 550, and the podium stands at 560. A
 * change in one height shifts what the ones above it need.
 */
import {
  darkPlate,
  group,
  hbox,
  inset,
  label,
  list,
  on,
  type Part,
  ribbon,
  type Scene,
  sheet,
  tabs,
  times,
  view,
} from '../../../kit/index.ts';
import { roundSign } from '../../../shared/arenaScreen.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { podium } from '../../../shared/podium.ts';
import { CUP_WINDOW, cupGround } from '../../../shared/teamCup.ts';

/**
 * Puts a caption and its value in one row. The value's field comes first in the arguments, though
 * the caption is drawn first.
 */
const line = (as: string, caption: string, words: string, sample: string, x: number, y: number): Part =>
  hbox('', [label(caption, words, 'caption'), label(as, sample, 'strong')], { x, y, gap: 4 });

/**
 * Five cells of 120 and four gaps of 6 need 624, and the inset leaves 648 - 2 * 10 = 628. The
 * samples count from i + 4, so they read fourth to eighth place, after the three of the podium.
 */
const standing = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    line('x_round', 'x_roundLab', '当前赛程:', '十六强赛', 36, 34),
    line('x_time', 'x_timeLab', '赛季时间:', '6天23小时后结束', 364, 34),
    line('x_bestRank', 'x_bestRankLab', '历史最高排名:', '128', 36, 70),
    line('x_status', 'x_statusLab', '我的资格:', '未获得本赛季参赛资格', 364, 70),
    inset(
      list('x_list', {
        cell: 'Game2/TeamZhengBaiSai/TeamZBrongYaoItem',
        columns: 5,
        gap: 6,
        empty: '上赛季暂无更多荣耀战队',
        sample: times(5, (i) => ({ x_place: `第${i + 4}名` })),
      }),
      { x: 28, y: 110, w: 648, h: 166, pad: 10 },
    ),
  ],
  { x: 8, bottom: 202, w: 704, h: 304, ground: 'silk' },
);

/** The best teams of the last season in each group, and where the player stands in this one. */
export default {
  ...view([
    cupGround(),
    ribbon('组队争霸', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    group([tabs('x_group', ['王者组', '星耀组'])], { centerX: 0, top: 188, w: 258, h: 46 }),
    roundSign('x_awardBtn', '奖励', 'present:red', { left: 20, top: 196 }),
    roundSign('x_shopBtn', '商店', 'two-coins:gold', { right: 20, top: 196 }),
    podium({ size: 1.1, likes: false, x: 30, bottom: 560 }),
    on(darkPlate({ centerX: 0, bottom: 516, w: 420, h: 34 }), [
      label('x_note', '（上赛季各组的荣耀战队）', { size: 18, align: 'center', centerY: 0 }),
    ]),
    standing,
  ]),
  shown: 'panel',
  window: CUP_WINDOW,
} satisfies Scene;
