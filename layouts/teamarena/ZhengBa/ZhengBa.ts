/*
 * Builds a championship's main screen: a ribbon, a rules button, a ranking sign and a podium above
 * a sheet with the player's own figures and the button to go in. The parts go through view, and
 * its result is spread into the scene beside shown and window. The window value is the same one
 * that the bracket, fight and betting scenes of this folder use.
 */
import {
  button,
  group,
  hbox,
  inset,
  label,
  type Part,
  ribbon,
  type Scene,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { roundSign } from '../../shared/arenaScreen.ts';
import { CHAMPIONSHIP_WINDOW, championshipGround } from '../../shared/championship.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { podium } from '../../shared/podium.ts';

/**
 * Makes two labels side by side, captions at x and values at `to`, with the lines inside each
 * split by line breaks. Both start at y 0 with the same leading, and the two texts need equally
 * many lines, or a value ends up beside the wrong caption.
 */
const figures = (captions: string, values: string, words: readonly [string, string], x: number, to: number): Part[] => [
  label(captions, words[0], { size: 22, tone: 'caption', leading: 14, x, y: 0 }),
  label(values, words[1], { style: 'heading', leading: 14, x: to, y: 0 }),
];

/**
 * The sheet stands 202 above the bottom and is 314 high, so it reaches up to 516. The podium
 * stands at 532, only 16 higher, and has to move if this sheet grows.
 */
const standing = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(
      group([
        ...figures('x_lab2', 'x_integral', ['当前赛程：\n我的战况：', '海选赛第一轮\n止步三十二强赛'], 20, 136),
        ...figures('x_lab1', 'x_worshipNum', ['获赞次数：\n今日可赞：', '99999\n10'], 392, 508),
      ]),
      { x: 28, y: 32, w: 648, pad: 16 },
    ),
    hbox(
      '',
      [
        text('比赛时间：', 'caption'),
        label('x_timeLab', '本赛季争霸赛已全部结束', 'strong'),
        label('x_timeLeft', '(剩余23小时59分)', 'good'),
      ],
      { centerX: 0, y: 138, gap: 6 },
    ),
    hbox(
      'x_zbBox',
      [
        label('x_zbLab1', '不可参加', 'good'),
        label('x_zbLab2', '（竞技场跨服排名：未上榜，前128名可参赛）', 'caption'),
      ],
      { centerX: 0, y: 172 },
    ),
    label('x_ZBSOldRank', '历史最佳：未上榜', { style: 'heading', x: 56, y: 232 }),
    button('x_challengeBtn', 'yellow', '进入挑战', { w: 220, h: 64, right: 56, y: 214, dot: 'x_challengeRed' }),
  ],
  { x: 8, bottom: 202, w: 704, h: 314, ground: 'silk' },
);

/** The best three of the last championship over the player's own standing. */
export default {
  ...view([
    championshipGround(),
    ribbon('跨服争霸', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_signUpTipBtn', { x: 24, y: 124 }),
    roundSign('x_zhengbaRank', '排行', 'podium:gold', { x: 624, y: 120 }),
    podium({
      size: 1.1,
      likes: false,
      names: { vacant: 'x_notHero', figure: 'x_user', area: 'x_heroBg', name: 'x_name' },
      x: 30,
      bottom: 532,
    }),
    standing,
  ]),
  shown: 'panel',
  window: CHAMPIONSHIP_WINDOW,
} satisfies Scene;
