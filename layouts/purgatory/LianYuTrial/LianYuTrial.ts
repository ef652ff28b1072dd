/*
 * Builds the trial's main screen from parts that hang on two different edges. The ranking plate
 * and the round buttons are measured from the top, while the record, the awards and the challenge
 * button sit in a 1280 high box fixed to the bottom, as the ground picture is. On a taller screen
 * the two sets therefore move apart, and the record keeps its place on the picture.
 */
import {
  awardStrip,
  box,
  button,
  darkPlate,
  label,
  namePlate,
  on,
  type Part,
  picture,
  ribbon,
  roundButtons,
  text,
  view,
} from '../../kit/index.ts';

const round = roundButtons('LianYuTrial', { w: 76, x: 626 });

/**
 * The three columns of the ranking share size, leading and start, or a name would no longer stand
 * beside its place and its stage.
 */
const lines = { size: 18, leading: 12, y: 46 } as const;
/**
 * Each column is one text with a line break per place, so an empty place still needs its line, as
 * the third one in the sample levels. The touch box at the bottom ends at 132 + 44 = 176, the
 * height of the plate.
 */
const best = on(darkPlate({ x: 8, y: 190, w: 256, h: 176, touch: true }), [
  text('闯关排行榜', { bold: true, tone: 'title', align: 'center', top: 12 }),
  text('1\n2\n3', { ...lines, bold: true, tone: 'title', x: 14 }),
  label('x_rankName', '云海听风孤客\n云海听风孤客\n虚位以待', { ...lines, x: 34, w: 136 }),
  label('x_rankLevel', '128关\n96关\n', { ...lines, tone: 'title', align: 'right', right: 12, w: 70 }),
  on(box('x_clickDetails', [], { x: 0, y: 132, w: 256, h: 44, touch: true }), [
    text('点击查看详情', { size: 18, bold: true, tone: 'good', align: 'center', top: 12 }),
  ]),
]);

/** Below the gate: how far the player has ever come, and this week. */
const record = on(namePlate({ x: 190, y: 612, w: 340, h: 52 }), [
  text('个人记录', { size: 18, x: 36, y: 17 }),
  label('x_historyTxt', '第128关', { style: 'heading', tone: 'title', align: 'right', right: 36, y: 15, w: 180 }),
]);

/**
 * Two of these fill the width of 720: 8 to 354 and 366 to 712, with 12 between them and 8 at each
 * side.
 */
const awards = (title: string, list: string, words: string, x: number): Part =>
  on(darkPlate({ x, y: 884, w: 346, h: 144 }), [
    label(title, words, { bold: true, tone: 'title', align: 'center', top: 14 }),
    awardStrip(list, { size: 84, pack: 'middle', x: 12, y: 46, w: 322, sample: 3 }),
  ]);

/**
 * Everything here is balanced around x 360, such as the button with 250 + 220 / 2.
 */
const foot = [
  label('x_dayTxt', '今日已通关128关', { size: 18, align: 'center', x: 120, y: 1052, w: 240 }),
  label('x_conditionTxt', '从128关开始', { size: 18, align: 'center', x: 400, y: 1052, w: 200 }),
  button('x_challengeBtn', 'yellow', '开始挑战', { x: 250, y: 1086, w: 220, h: 64, size: 28, dot: 'x_challengeRed' }),
  label('x_getAllAwardTxt', '已获得所有日常通关奖励', {
    size: 18,
    tone: 'good',
    align: 'center',
    x: 180,
    y: 1160,
    w: 360,
  }),
];

/** The gate stands at the same distance from the foot on every screen; a taller one shows more of the sky. */
export default {
  ...view([
    picture('LianYuTrial/ground.jpg', {
      kind: 'purgatoryGround',
      left: 0,
      bottom: 0,
      touch: true,
      outside: 'a taller screen shows more of it',
    }),
    ribbon('炼狱试炼', { centerX: 0, top: 106, w: 330 }),
    best,
    round('x_AwardBtn', '试炼奖励', 'present:red', { y: 190, dot: 'x_awardRed' }),
    round('x_shopBtn', '限时商店', 'shop:gold', { y: 290 }),
    round('x_friendBtn', '好友支援', 'three-friends:blue', { y: 390, dot: 'x_friendRed' }),
    round('x_tipBtn', '规则', 'scroll-unfurled:paper', { y: 490 }),
    box(
      '',
      [
        record,
        awards('x_listTxt1', 'x_list1', '第128关首通奖励', 8),
        awards('x_listTxt2', 'x_list2', '我的排名：暂未上榜', 366),
        ...foot,
      ],
      {
        x: 0,
        bottom: 0,
        w: 720,
        h: 1280,
      },
    ),
  ]),
  shown: 'panel' as const,
};
