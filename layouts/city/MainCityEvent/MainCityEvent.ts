/*
 * Popup for a chance meeting in the city: the stranger with his speech above, and below him what
 * he offers. The lower half holds the parts for several kinds of event at once, some on top of
 * each other, and those that start hidden wait for code to show them. Lists take their rows from
 * the neighbouring MainCityEvent cells.
 */
import {
  awardStrip,
  box,
  button,
  flatList,
  group,
  hbox,
  image,
  label,
  list,
  listGround,
  namePlate,
  on,
  picture,
  popup,
} from '../../kit/index.ts';

/**
 * Width shared by both halves; in a popup 704 wide it leaves 72 for the frame.
 */
const W = 632;
const words = '这位仙友请留步！小生进京赶考，被一道题难住了三天三夜，可否指点一二？';

const stranger = group([
  picture('MainCityEvent/street.png', { kind: 'view', sign: 'market', x: 0, y: 0, w: W, h: 300 }),
  image('x_dbImg', 'image/SkillIcon/halfimage306.png', { x: 16, y: 0, w: 214, h: 300 }),
  on(image('x_nullImg', 'MainCityEvent/img_6.png', { x: 236, y: 36, w: 378, h: 200 }), [
    label('x_nulllab', words, { size: 22, lines: 5, valign: 'middle', x: 26, y: 18, w: 328 }),
  ]),
  on(namePlate({ as: 'x_nameBg', x: 33, y: 254, w: 180, h: 40 }), [
    label('x_name', '落难书生', { style: 'name', size: 22, align: 'center', top: 8 }),
  ]),
]);

/**
 * Number 1 yields `x_titleBg1` and `x_titleLab1`. The plate is centred, as 216 + 200 / 2 is half
 * of 632. Its y is 17 less than that of the ground it heads, so half of its 34 stands above the
 * edge.
 */
const title = (number: number, sample: string, y: number, hidden = false) =>
  on(
    image(`x_titleBg${number}`, 'MainCityEvent/img_title.png', { kind: 'darkPlate', x: 216, y, w: 200, h: 34, hidden }),
    [label(`x_titleLab${number}`, sample, { bold: true, tone: 'title', align: 'center', top: 7 })],
  );

/**
 * These sit side by side in `x_time`, so the time moves along when the caption changes its width.
 */
const remaining = [
  label('x_time_l', '剩余时间:', { bold: true, tone: 'caption' }),
  label('x_time_r', '1天01:59:59', 'good'),
];
/**
 * Each button also names its caption, so that code can reword it for the event at hand.
 */
const buttons = [
  button('x_btn1', 'blue', '放弃', { caption: 'x_btnLab1' }),
  button('x_btn2', 'yellow', '领取', { caption: 'x_btnLab2' }),
  button('x_btn3', 'yellow', '挑战', { caption: 'x_btnLab3' }),
];

/** Each kind of event shows some of these parts, and code closes the gaps. */
const offer = group(
  [
    listGround({ as: 'x_awardBg', x: 0, y: 17, w: W, h: 136 }),
    title(1, '奖励预览', 0),
    awardStrip('x_award1', { x: 20, y: 45, w: W - 40, pack: 'middle', sample: 2 }),
    list('x_material', { cell: 'MainCityEvent/MainCityEventNandLItem', x: 236, y: 42, w: 160, h: 106, hidden: true }),
    list('x_award2', { cell: 'MainCityEvent/MainCityEventAsItem', gap: 6, x: 90, y: 165, w: 452, h: 266 }),
    listGround({ as: 'x_m_bg', x: 0, y: 182, w: W, h: 136, hidden: true }),
    title(2, '获得奖励', 165, true),
    awardStrip('x_exchanged', { x: 20, y: 210, w: W - 40, pack: 'middle', sample: 2, hidden: true }),
    box('x_time', [hbox('', remaining, { gap: 8, centerX: 0, y: 6 })], { x: 0, y: 0, w: W, h: 34, hidden: true }),
    flatList('x_goods', {
      cell: 'MainCityEvent/MainCityEventAdItem',
      rows: 1,
      gap: 10,
      x: 0,
      y: 42,
      w: W,
      h: 250,
      hidden: true,
    }),
    hbox('x_btnBox', buttons, { x: 0, y: 368, w: W, gap: 60, pack: 'middle', hidden: true }),
  ],
  { w: W, h: 432 },
);

export default popup({ title: '城中奇遇', w: 704 }, [stranger, offer]);
