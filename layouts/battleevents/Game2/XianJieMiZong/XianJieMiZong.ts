/*
 * Draws the event's main page. The parts over the backdrop (time left, ranking, round buttons, the
 * day's condition) are placed from the top and go to drawPage as onStage. The bonus, the awards
 * and the challenge button are placed from the bottom and follow as its second argument. The
 * constants are built once, when the module loads.
 */
import {
  awaited,
  box,
  button,
  darkPlate,
  digits,
  flatList,
  group,
  hbox,
  image,
  label,
  on,
  richText,
  roundButtons,
  rowGround,
  text,
  times,
} from '../../../kit/index.ts';
import { band, title } from '../../../shared/awardRow.ts';
import { drawPage } from '../../../shared/drawPage.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

const LEFT = 15;
/**
 * With LEFT on both sides this fills a width of 720: 15 + 690 + 15. The bonus and the awards share
 * both values, so their edges line up.
 */
const W = 690;
const small = { size: 18, bold: true } as const;

/**
 * Sets the width and the column for the five buttons on the stage; each call adds its own y, in
 * steps of 88 from 184 to 536, which leaves 16 between buttons of 72.
 */
const round = roundButtons('XianJieMiZong', { w: 72, x: 616 });

/**
 * Rows stand at y 10, 44 and 78, and the last ends at 108, above the player's own line at 120. The
 * index starts at 0, while pictures and names count from 1.
 */
const bestThree = times(3, (i) =>
  group(
    [
      image('', `PublicImage/img_rank_${i + 1}.png`, { x: 0, y: 0, w: 30 }),
      label(`x_name${i + 1}`, 'S12.云海听风孤客', { bold: true, x: 40, y: 5, w: 180 }),
      label(`x_num${i + 1}`, '12860波', { bold: true, tone: 'title', align: 'right', right: 0, y: 5, w: 90 }),
    ],
    { x: 16, y: 10 + 34 * i, w: 318, h: 30 },
  ),
);
const ranks = on(darkPlate({ x: 24, y: 230, w: 350, h: 152 }), [
  ...bestThree,
  label('x_myRank', '我的排名: 12860', { ...small, x: 16, y: 120 }),
  label('x_mynum', '12860波', { ...small, align: 'right', right: 16, y: 120, w: 120 }),
]);

/**
 * Ends at x 594 (24 + 570), short of the round buttons that begin at 616.
 */
const condition = on(darkPlate({ x: 24, y: 624, w: 570, h: 40 }), [
  hbox(
    '',
    [label('x_sz1', '今日阵容:', { bold: true, tone: 'caption' }), label('x_sz2', '蓬莱至少2名  人间至少1名', 'good')],
    {
      gap: 8,
      centerX: 0,
      centerY: 0,
    },
  ),
]);

/** All backers together give the team a bonus. */
const bonus = group(
  [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    awaited(image('x_buffimg', 'image/SkillIcon/waveBuff1.png', { kind: 'skill', x: 20, centerY: 0, w: 68 })),
    awaited(label('x_txt1', '全体英雄攻击与生命提高10%', { style: 'heading', x: 104, y: 18 })),
    richText('x_txt2', '三位助阵者到齐后 未激活', { bold: true, x: 104, y: 52, w: 280, h: 24 }),
    awaited(label('x_txt3', '今日还可为他人助阵3次', { style: 'minor', align: 'right', right: 20, y: 53, w: 270 })),
  ],
  { x: LEFT, bottom: 496, w: W, h: 92, ground: 'silk' },
);

/**
 * Reaches from 282 to 488 above the bottom, between the challenge button (up to 272) and the bonus
 * (from 496), so a new height means moving the bonus too. The list is 666 wide, which holds four
 * cells of 160 with gaps of 8 (664).
 */
const awards = group(
  [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    band(),
    title('', '波数奖励'),
    hbox(
      '',
      [
        text('累计', { bold: true, ground: 'azure' }),
        digits('x_fnt', 'x_fntRunTime', '999', { font: 'DISCOUNT', size: 26, w: 70, h: 30, pack: 'middle' }),
        text('波', { bold: true, ground: 'azure' }),
      ],
      { right: 20, y: 10 },
    ),
    flatList('x_panel', {
      cell: 'Game2/XianJieMiZong/XJMZBoShuAwardItem',
      rows: 1,
      gap: 8,
      x: 12,
      y: 50,
      w: W - 24,
      h: 148,
    }),
  ],
  { x: LEFT, bottom: 282, w: W, h: 206, ground: 'silk' },
);

/** Wave after wave: the way through the mist, the day's condition, the backers' bonus and the awards for waves. */
export default drawPage(
  {
    backdrop: 'XianJieMiZong/mistPath.jpg',
    kind: 'mistPath',
    h: 508,
    grows: true,
    onStage: [
      on(darkPlate({ x: 24, y: 184, w: 350, h: 38 }), [
        timeLeft('x_timeLab2', { caption: 'x_timeLab1', words: '活动剩余时间:', centerX: 0, centerY: 0 }),
      ]),
      ranks,
      round('x_explain', '规则', 'scroll-unfurled:paper', { y: 184 }),
      round('x_rank', '排行', 'trophy-cup:gold', { y: 272 }),
      round('x_rankAwardBtn', '排行奖励', 'present:red', { y: 360 }),
      round('x_dayAward', '每日奖励', 'calendar:paper', { y: 448, dot: 'x_dayAwardRed' }),
      round('x_zhuzhen', '好友助阵', 'three-friends:jade', { y: 536, dot: 'x_zhuzhenAwardRed' }),
      condition,
    ],
    window: ['迷踪'],
  },
  [
    bonus,
    awards,
    box('', [button('x_chalBtn', 'yellow', '开始挑战', { x: 0, y: 0, w: 220 })], {
      centerX: 0,
      bottom: 218,
      w: 220,
      h: 54,
    }),
  ],
);
