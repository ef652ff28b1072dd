/*
 * Builds the screen of the guild's boss from a stage, where the boss stands with its health bar,
 * plates and round buttons, and a sheet below it with skills, awards and news. Those pieces are
 * made first and handed to figurePanel, and the export adds the part for a pressed skill. The
 * picture x_bossImg and the plate x_awayBox start hidden and share the stage with the figure, so
 * what is seen depends on which of them are shown.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  darkPlate,
  figurePanel,
  hbox,
  image,
  label,
  list,
  listGround,
  on,
  person,
  roomGround,
  roundButtons,
  row,
  space,
  text,
} from '../../../kit/index.ts';
import { pressedSkill } from '../../../shared/pressedSkill.ts';

/**
 * Binds the folder and the width of 62, so the three round buttons differ only in name, words,
 * sign, dot and place.
 */
const round = roundButtons('Guild/GuildBoss', { w: 62 });

/**
 * Most heights count from the bottom of the stage. The picture x_bossImg reaches from 60 to 60 +
 * 360 = 420 and so ends 24 below the health bar, whose box starts at 444. The round buttons count
 * from the top instead; the two at the left stand at 8 and 98, one under the other.
 */
const stage = [
  box(
    'x_ts1Box',
    [
      box('x_bossBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.5, sample: person(24, { x: 0, y: 0, h: 800 }) }),
      image('x_bossImg', '', { centerX: 0, bottom: 60, w: 320, h: 360, hidden: true }),
      // The box keeps the bar's left end in place: centred by itself, a shorter bar would shrink from both ends.
      box('', [bar('x_scTop', 420, { color: 'red', label: 'x_hpLab', words: '12.86亿/36.5亿', h: 26 })], {
        w: 428,
        h: 26,
        centerX: 0,
        bottom: 444,
      }),
    ],
    { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 },
  ),
  on(darkPlate({ as: 'x_awayBox', centerX: 0, bottom: 200, w: 420, h: 44, hidden: true }), [
    label('x_awayLab', '首领已被击败，请等待下一轮', { style: 'strong', centerX: 0, centerY: 0 }),
  ]),
  box(
    'x_chellingBox',
    [
      darkPlate({ as: 'x_imgbg0', x: 0, y: 0, w: 360, h: 38 }),
      hbox(
        '',
        [label('x_userLab', '一剑霜寒十四州', { style: 'strong', tone: 'title' }), label('x_tsLab', '正在挑战')],
        {
          gap: 8,
          centerX: 0,
          centerY: 0,
        },
      ),
    ],
    { w: 360, h: 38, centerX: 0, bottom: 14 },
  ),
  round('x_challengeAward', '伤害奖励', 'present:red', { x: 22, top: 8, dot: 'x_awardred' }),
  round('x_treasure', '宝藏', 'chest:wood:gold:t', { x: 22, top: 98, dot: 'x_treasureRed' }),
  round('x_rank', '伤害排行', 'podium:gold', { right: 22, top: 8 }),
];

/**
 * The place counts within the box of 664 by 290 on the sheet. The skill list above ends at 8 + 106
 * = 114, this box takes 126 to 238, and the news starts at 252, so a change to one height means
 * moving what follows.
 */
const awards = box(
  '',
  [
    listGround({ x: 0, y: 0, w: 664, h: 112 }),
    text('挑战奖励', { style: 'heading', x: 18, y: 45 }),
    awardStrip('x_awardList', { size: 84, x: 128, y: 14, w: 520 }),
  ],
  { x: 0, y: 126, w: 664, h: 112 },
);

/** When the next round begins, and what the player has done last. */
const news = row(
  [
    hbox('x_ts0Box', [text('下一轮开启', 'caption'), label('x_msg1', '23:59:59', 'strong')], { gap: 8 }),
    space,
    hbox('x_lastRecBox', [text('上次挑战伤害', 'caption'), label('x_lastLab', '1286.5万', 'strong')], { gap: 8 }),
  ],
  { x: 18, y: 252, w: 628, h: 24 },
);

/**
 * The box round the lower parts has a fixed height, because its contents are placed by hand: the
 * news ends at 252 + 24 = 276, which leaves 14 of the 290 below it.
 */
const panel = figurePanel(
  {
    ground: roomGround('den'),
    title: { as: 'x_name', text: '九幽鬼车 120级' },
    foot: [
      hbox('x_howmanyBox', [label('x_leftCap', '剩余次数', 'caption'), label('x_leftLab', '2/3', 'heading')], {
        gap: 8,
      }),
      button('x_fight', 'yellow', '挑战', { dot: 'x_fightRed' }),
    ],
  },
  stage,
  [
    box(
      '',
      [
        list('x_skillList', { cell: 'Hero/HeroTipsItem', rows: 1, gap: 30, centerX: 0, y: 8, w: 514, h: 106 }),
        awards,
        news,
      ],
      {
        w: 664,
        h: 290,
      },
    ),
  ],
);

/**
 * The skill's part joins the end of the list, after all that it may lie over, and `parts` must
 * follow the spread or the panel's own list would win.
 */
export default { ...panel, parts: [...panel.parts, pressedSkill({ bottom: 616 })] };
