/*
 * Lays out the arena's entrance: the podium of the season's best three in a hall, and below it the
 * player's standing, the season's time, the tickets and the button to the fights. The podium and
 * the standing are both placed from the foot, so they stay together on a taller screen while the
 * ribbon and the upper buttons keep to the top.
 */
import {
  button,
  group,
  hbox,
  image,
  inset,
  label,
  type Part,
  ribbon,
  roomGround,
  type Scene,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { ARENA_WINDOW, buyButton, roundSign } from '../../shared/arenaScreen.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { podium } from '../../shared/podium.ts';

/**
 * Returns two labels, to be spread into a group, with the values 116 to the right of the captions.
 * Both have two lines and the same leading, so a value must keep the line of its caption.
 */
const figures = (captions: string, values: string, words: string, x: number): Part[] => [
  label(captions, words, { size: 22, tone: 'caption', leading: 14, x, y: 0 }),
  label(values, '12860\n未上榜', { style: 'heading', leading: 14, x: x + 116, y: 0 }),
];

/**
 * The sheet's top is 202 + 306 = 508 from the foot, 16 below the podium at 524. The inset from 28
 * to 676 is centred in the 704, and its two pairs of figures start at 30 and 350.
 */
const standing = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(
      group([
        ...figures('x_lab2', 'x_integral', '我的积分：\n我的排名：', 30),
        ...figures('x_lab1', 'x_worshipNum', '获赞次数：\n今日可赞：', 350),
      ]),
      { x: 28, y: 32, w: 648, pad: 16 },
    ),
    hbox(
      '',
      [
        text('赛季时间：', 'caption'),
        label('x_timeLab', '12月21日-12月28日', 'strong'),
        label('x_timeLeft', '(剩余6天23小时)', 'good'),
      ],
      { centerX: 0, y: 136, gap: 6 },
    ),
    text('赛季结束后，排名奖励通过邮件发放', { style: 'minor', align: 'center', left: 0, right: 0, y: 168 }),
    hbox(
      'x_propBox',
      [
        label('x_propName', '挑战券', 'caption'),
        image('x_propIcon', 'image/smallIcon/smallIcon1_1.png', { w: 36 }),
        label('x_propNum', '9999', 'heading'),
        buyButton({}),
      ],
      { x: 62, y: 216, gap: 8 },
    ),
    button('x_challengeBtn', 'yellow', '进入挑战', {
      w: 220,
      h: 64,
      right: 56,
      y: 202,
      name: 'guide023',
      dot: 'x_challengeRed',
    }),
  ],
  { x: 8, bottom: 202, w: 704, h: 306, ground: 'silk' },
);

/**
 * Tells the shared podium which name to give each role; the keys are its own, the values are this
 * screen's.
 */
const names = {
  floor: 'x_heroFloor',
  vacant: 'x_notHero',
  figure: 'x_user',
  area: 'x_heroBg',
  name: 'x_name',
  like: 'x_acceptBtn',
  likes: 'x_acceptNum',
};

/** The season's best three over the player's own standing. */
export default {
  ...view([
    roomGround('duelHall'),
    ribbon('竞技场', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    roundSign('x_storeBtn', '商店', 'two-coins:gold', { x: 624, y: 120 }),
    podium({ size: 1.15, names, x: 30, bottom: 524 }),
    standing,
  ]),
  shown: 'panel',
  window: ARENA_WINDOW,
} satisfies Scene;
