/*
 * Builds the activity page that leads to the tower: an offer with dates and time left, then a
 * scene with the keeper, the awards and the buttons to enter or see the ranking. The keeper's box
 * is empty and only 1 x 1, at the middle of the 690 wide scene. It is scaled by 0.5, so the sample
 * person of height 800 appears 400 high.
 */
import {
  activityPanel,
  awardStrip,
  box,
  button,
  darkPlate,
  group,
  iconButton,
  label,
  namePlate,
  on,
  person,
  picture,
  text,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Handed to activityPanel apart from the scene, so these coordinates do not belong to the 690 x
 * 690 group below. The first text has two lines, for which the room from y 24 to 100 is kept.
 */
const offer = [
  text('登上摘星台，\n摘下属于你的星辰', { style: 'title', size: 24, x: 26, y: 24 }),
  label('x_dates', '12.27-1.2', { bold: true, x: 26, y: 100 }),
  timeLeft('x_time', { x: 26, y: 134 }),
  rulesButton('x_explain', { right: 20, top: 16 }),
];

/** The tower's keeper, and what there is to win. */
export default activityPanel({ poster: 'ZhaiXingQiTan/starPoster.jpg', offer, window: ['摘星'] }, [
  group(
    [
      picture('ZhaiXingQiTan/starTerraceWide.jpg', { kind: 'starTerrace', x: 0, y: 0, w: 690, h: 690 }),
      box('x_heroBox', [], { x: 345, y: 452, w: 1, h: 1, scale: 0.5, sample: person(24, { x: 0, y: 0, h: 800 }) }),
      on(namePlate({ x: 165, y: 16, w: 360, h: 50 }), [
        label('x_tier', '摘星台 第18层', { style: 'name', align: 'center', top: 13 }),
      ]),
      box(
        'x_certainBox',
        [
          on(darkPlate({ x: 0, y: 0, w: 180, h: 138 }), [
            label('x_certainLab', '通关第20层可得', { size: 18, bold: true, tone: 'title', align: 'center', top: 12 }),
            awardStrip('x_certainList', { size: 76, pack: 'middle', x: 8, y: 44, w: 164, sample: 2 }),
          ]),
        ],
        { x: 496, y: 96 },
      ),
      on(darkPlate({ x: 20, y: 478, w: 650, h: 118 }), [
        text('丰厚奖励', { style: 'heading', tone: 'title', x: 24, y: 48 }),
        awardStrip('x_awardList', { size: 84, x: 140, y: 17, w: 496 }),
      ]),
      iconButton('x_rankBtn', 'ZhaiXingQiTan/ranking.png', {
        kind: 'roundButton',
        sign: 'trophy-cup:gold',
        words: '排行',
        x: 40,
        y: 604,
        w: 66,
      }),
      button('x_enterBtn', 'yellow', '登台挑战', { x: 235, y: 614, w: 220, h: 62, size: 26, dot: 'x_red' }),
    ],
    { w: 690, h: 690, ground: 'scenery' },
  ),
]);
