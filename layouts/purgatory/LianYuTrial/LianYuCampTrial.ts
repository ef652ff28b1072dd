/*
 * Builds the whole screen of a camp trial from fixed bands, and adds `shown` to the finished view
 * by spreading it into a new object. The list of chapters ends 438 from the bottom, at 842 of
 * 1280; its ground ends at 852 and the plate of awards starts at 862. Moving one band means moving
 * its neighbours. The picture at the top starts with camp 1 and names camps 2 to 4 as others that
 * can take its place.
 */
import {
  awaited,
  bar,
  box,
  button,
  darkPlate,
  flatList,
  hbox,
  iconButton,
  image,
  label,
  listGround,
  namePlate,
  on,
  panelGround,
  ribbon,
  roundButtons,
  text,
  view,
} from '../../kit/index.ts';

/**
 * Fixes the size and x for the buttons at the right edge, so each call gives just a y, in steps of
 * 100.
 */
const round = roundButtons('LianYuTrial', { w: 76, x: 626 });

/**
 * Places, names and levels are three separate texts. They line up row by row only because they
 * share this size, leading and y.
 */
const lines = { size: 18, leading: 12, y: 46 } as const;
/**
 * The sample of levels ends in a line break, which keeps the third row for a place nobody holds.
 * The strip for details starts at 132 and is 44 high, so it ends at the plate's 176.
 */
const best = on(darkPlate({ x: 8, y: 190, w: 286, h: 176, touch: true }), [
  label('x_rankTitleTxt', '闯关排行榜', { bold: true, tone: 'title', align: 'center', top: 12 }),
  text('1\n2\n3', { ...lines, bold: true, tone: 'title', x: 14 }),
  awaited(label('x_rankName', '云海听风孤客\n云海听风孤客\n虚位以待', { ...lines, x: 34, w: 126 })),
  awaited(
    label('x_rankLevel', '第4层 第6关\n第3层 第2关\n', { ...lines, tone: 'title', align: 'right', right: 12, w: 110 }),
  ),
  on(box('x_clickDetails', [], { x: 0, y: 132, w: 286, h: 44, touch: true }), [
    text('点击查看详情', { size: 18, bold: true, tone: 'good', align: 'center', top: 12 }),
  ]),
]);

/**
 * With 150 on either side, the plate of 420 is centred on the 720 wide screen.
 */
const timeLeft = on(namePlate({ x: 150, y: 478, w: 420, h: 44 }), [
  hbox(
    'x_box',
    [
      awaited(label('x_time1', '6天23小时', { bold: true, tone: 'good' })),
      awaited(label('x_time2', '后开始人间洪荒试炼', { bold: true })),
    ],
    { gap: 4, centerX: 0, centerY: 0 },
  ),
]);

/** Where the three parts of the award bar end. */
const BAR = { x: 40, y: 160, w: 526 } as const;
/**
 * The awards stand over the ends of the bar's parts. Cells of 85 and gaps of 102 give a step of
 * 187, and 42 is about half a cell, so from 40 + 152 the middles fall near 192, 379 and 566, the
 * last being `BAR.x + BAR.w`. The list's width is 3 * 85 + 2 * 102 = 459. It ends at y 158, just
 * above the bar at 160.
 */
const awards = on(darkPlate({ x: 8, y: 862, w: 704, h: 196, touch: true }), [
  label('x_awardTitle', '第12层首通奖励', { bold: true, tone: 'title', x: 20, y: 14 }),
  flatList('x_listAward2', {
    cell: 'LianYuTrial/LianYuCampBwAwardItem1',
    columns: 3,
    gap: 102,
    x: BAR.x + 152 - 42,
    y: 42,
    w: 459,
    h: 116,
  }),
  bar('x_ProgressT', BAR.w, { color: 'gold', x: BAR.x - 4, y: BAR.y }),
  iconButton('x_bgFirA', 'LianYuTrial/x_bgFirA.png', {
    kind: 'chest',
    quality: 4,
    x: 620,
    y: 60,
    w: 72,
    words: '全部',
  }),
]);

/** The encampment of the open camp, its chapters, and the awards of one of them. */
export default {
  ...view([
    panelGround(),
    image('x_bgTop2', 'LianYuTrial/camp1.jpg', {
      kind: 'campGround',
      also: Object.fromEntries(
        [2, 3, 4].map((camp) => [`LianYuTrial/camp${camp}.jpg`, { kind: 'campGround' as const }]),
      ),
      x: 0,
      y: 96,
      touch: true,
    }),
    ribbon({ as: 'x_title', text: '人间洪荒试炼' }, { centerX: 0, top: 106, w: 330 }),
    best,
    round('x_lookAwardBtn', '首通奖励', 'present:red', { y: 190, dot: 'x_awardRed2' }),
    round('x_friendBtn', '好友支援', 'three-friends:blue', { y: 290, dot: 'x_friendRed2' }),
    round('x_tipBtn', '规则', 'scroll-unfurled:paper', { y: 390 }),
    timeLeft,
    listGround({ left: 20, right: 20, top: 536, bottom: 428, touch: true }),
    flatList('x_listLevel2', { cell: 'LianYuTrial/LianYuCampItem1', gap: 5, left: 32, w: 656, top: 546, bottom: 438 }),
    box('', [awards, button('x_challengeBtn2', 'yellow', '开始挑战', { x: 250, y: 1086, w: 220, h: 64, size: 28 })], {
      x: 0,
      bottom: 0,
      w: 720,
      h: 1280,
    }),
  ]),
  shown: 'panel' as const,
};
