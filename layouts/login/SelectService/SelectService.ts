/*
 * Lays out the screen before the game is entered: backdrop and logo, the chosen server, the way
 * in, the agreements with their tick, and small buttons at the sides. Loading bars and three
 * windows, for all servers, the news and the text of an agreement, are part of the same view but
 * start hidden, and code shows them when needed. The windows are built by one function, which adds
 * the dark cover, the sheet and the hint for closing.
 */
import {
  bar,
  box,
  button,
  column,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  listGround,
  ownRowGround,
  type Part,
  picture,
  ribbon,
  richText,
  row,
  scroll,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { healthNotice, logo, scenery, wayOn } from '../../shared/entrance.ts';

/**
 * The index is the number of the state and also picks its picture, so 1 gives 爆满 and
 * SelectServer1.png. A change of order must be made in the pictures too.
 */
const states = ['流畅', '爆满', '维护'];
const stateImage = (state: number): string => `SelectService/SelectServer${state}.png`;

/** The server that the player will enter. */
const serverBox = box(
  'btBox',
  [
    ownRowGround({ left: 0, right: 0, top: 0, bottom: 0, touch: true }),
    image('typeImg', stateImage(0), { x: 26, centerY: -2 }),
    label('nameLabel', '最新服', { size: 26, bold: true, x: 62, y: 25 }),
    hbox(
      '',
      [
        label('typeLabel', '流畅', { bold: true, color: '#16702d' }),
        label('newLabel', '选择服务器', { tone: 'caption' }),
        picture('PublicImage/img_arrow.png', { w: 24 }),
      ],
      { right: 22, centerY: -2, gap: 12 },
    ),
  ],
  { centerX: 0, bottom: 296, w: 500, h: 78, ground: 'silk' },
);

/** The box gives way under the finger as a whole. */
const chosenServer: Part = { ...serverBox, scripts: ['BtnScript'] };

/**
 * The name of the button is also the name of its picture, so exitBtn needs
 * SelectService/exitBtn.png and renaming one means renaming the other.
 */
const sideButton = (as: string, words: string, sign: string): Part =>
  iconButton(as, `SelectService/${as}.png`, { kind: 'activityIcon', sign, words, w: 68 });

/** A text behind a link. The finger gets more room than the words take. */
function link(as: string, words: string): Part {
  // The label is built first because its measured width is needed for the touch area.
  const it = label(as, words, { size: 18, color: '#ffe9a6', underline: true, touch: true });
  // Corners as x, y pairs, clockwise from the upper left. For a width of 72 the area runs from -2
  // to 74 and from -7 to 25. With words 18 high that is 7 more above and below, which together
  // just use up the gap of 14 between the two lines of links.
  const hitPolygon = [-2, -7, it.w + 2, -7, it.w + 2, 25, -2, 25];
  return { ...it, set: { ...it.set, hitPolygon } };
}
/**
 * Words between the links, in the same size so that they read as one sentence, but without a name
 * or touch.
 */
const plain = (words: string): Part => text(words, { size: 18, color: '#ffffff' });

/**
 * The tick lies exactly on its box, so hiding duiGouSp alone leaves an empty box. The plate behind
 * everything takes taps as well, while the links have touch areas of their own.
 */
const agreements = box(
  'yinSiSp',
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0, alpha: 0.8, touch: true }),
    image('duiGouBg', 'SelectService/checkBox.png', { kind: 'checkBox', x: 14, centerY: 0 }),
    image('duiGouSp', 'SelectService/gou.png', { kind: 'tick', x: 14, centerY: 0 }),
    column(
      [
        row(
          [plain('我已经详细阅读并同意'), link('xieyiLabel', '用户协议'), plain('、'), link('yinsiLabel', '隐私协议')],
          { gap: 2 },
        ),
        row([link('ertongLab', '儿童隐私保护指引'), plain('、'), link('disanfangLab', '第三方信息共享清单')], {
          gap: 2,
        }),
      ],
      { x: 66, centerY: 0, gap: 14 },
    ),
  ],
  { centerX: 0, bottom: 80, w: 470, h: 90, ground: 'azure' },
);

/**
 * Pairs each state's picture with its word, from the same array, so a new state appears here by
 * itself.
 */
const legend = row(
  states.map((state, i) => row([picture(stateImage(i)), text(state, { size: 18, tone: 'caption' })], { gap: 6 })),
  { gap: 22 },
);

/** A window over the screen, in its middle whatever its height is. A tap beside it closes it. */
const overlay = (as: string, title: Part, { y, h }: { y: number; h: number }, parts: readonly Part[]): Part =>
  box(
    as,
    [
      picture('PublicImage/img_black_mask80.png', {
        left: -1200,
        right: -1200,
        top: -400,
        bottom: -400,
        touch: true,
        outside: 'it covers wide windows too',
      }),
      group([sheet({ left: 0, right: 0, top: 0, bottom: 0, touch: true }), title, ...parts], { x: 28, y, w: 664, h }),
      picture('PublicImage/img_click_cost.png', { centerX: 0, y: y + h + 30 }),
      text('点击空白处关闭', { size: 20, color: '#ffe9a6', align: 'center', left: 0, right: 0, y: y + h + 36 }),
    ],
    { x: 0, centerY: 0, w: 720, h: 1280, hidden: true, ground: 'silk' },
  );

/**
 * The window spans 190 to 990 of the 1280 high overlay. Its middle is 50 above the overlay's,
 * which leaves room for the closing hint that starts at 1020.
 */
const large = { y: 190, h: 800 };
/**
 * The negative top lifts the ribbon over the upper edge of the sheet.
 */
const onTop = { centerX: 0, top: -34, w: 360 };

/**
 * Two columns inside the 664 wide sheet. The list at the left ends at 26 + 156 = 182, and the
 * ground of the right column begins at 190. The scroll area lies within that ground, from 196 to
 * 636. It starts with a single hidden box for the player's present server, and code has to add the
 * rest.
 */
const allServers = overlay('selectNode', ribbon('选择服务器', onTop), large, [
  list('mainList', {
    cell: 'SelectService/SelectServiceIteam',
    x: 26,
    top: 66,
    bottom: 118,
    w: 156,
    gap: 4,
  }),
  listGround({ left: 190, right: 24, top: 62, bottom: 112 }),
  scroll(
    'list',
    [
      box(
        'nowServiceImg',
        [
          darkPlate({ left: 8, right: 8, top: 4, h: 70 }),
          picture('image/HeroHead/man_herocircle7.png', { x: 22, y: 10, w: 58 }),
          label('nowUserLabel', '云游仙友   Lv.168', { style: 'heading', tone: 'title', x: 88, y: 28 }),
        ],
        { x: 0, y: 0, w: 432, h: 82, hidden: true, ground: 'azure' },
      ),
    ],
    { x: 196, top: 74, bottom: 124, w: 440 },
  ),
  row([legend], { x: 40, bottom: 52 }),
  button('enterNowServer', 'yellow', '进入', { right: 36, bottom: 44 }),
]);

/**
 * The text is 586 wide with 19 free at each side, which makes up the 624 of the scroll area. Both
 * the text and its box start out empty or hidden, so code has to fill the one and show the other.
 */
const news = overlay('noticeNode', ribbon('公告', onTop), { y: 290, h: 580 }, [
  scroll(
    'x_noticePanel',
    [
      box('x_contentBg', [richText('x_content', '', { x: 19, y: 12, w: 586 })], {
        x: 0,
        y: 0,
        w: 624,
        h: 100,
        hidden: true,
      }),
    ],
    { x: 20, top: 66, bottom: 36, w: 624 },
  ),
]);

/**
 * Title, heading and text all have names and the text starts empty, so code can use this one
 * window for different agreements and must fill it before it is shown. The room for the text comes
 * from the inset: 800 - 100 - 116 = 584, and longer texts scroll.
 */
const agreementText = overlay('yinSiBox', ribbon({ as: 'yinsiTitle', text: '用户协议' }, onTop), large, [
  label('yinsiTitle1', '用户协议', { style: 'heading', align: 'center', left: 30, right: 30, top: 62 }),
  inset(label('yinsiTxt', '', { lines: 1, leading: 10, overflow: 'scroll', touch: true, h: 0 }), {
    left: 24,
    right: 24,
    top: 100,
    bottom: 116,
  }),
  hbox('', [button('closeYinSi', 'blue', '关闭'), button('agreeYinSi', 'yellow', '同意')], {
    centerX: 0,
    bottom: 44,
    gap: 60,
  }),
]);

/** One bar with its words above and its share at the right. */
const loadingBar = (words: string, share: string, fill: string, color: 'gold' | 'green', sample: string): Part =>
  column([
    row([label(words, sample, { bold: true }), group([], { w: 0, h: 1 }), label(share, '60/100', { bold: true })], {
      w: 528,
    }),
    bar(fill, 520, { color }),
  ]);

/**
 * Two bars below each other, with separate names for words, share and fill: tip0, tip01 and bar0,
 * then tip1, tip11 and bar1. They stand in the strip that the agreements also use, 80 to 170 from
 * the bottom, and would lie over them if both were shown.
 */
const loading = box(
  'barSp',
  [
    column(
      [
        loadingBar('tip0', 'tip01', 'bar0', 'gold', '努力加载中...'),
        loadingBar('tip1', 'tip11', 'bar1', 'green', '速度高的英雄先出手，先手往往决定胜负'),
      ],
      { gap: 18, left: 0, top: 0 },
    ),
  ],
  { centerX: 0, bottom: 92, hidden: true },
);

/**
 * The order is the order of layers. The backdrop comes first and the three windows last, so that
 * their covers lie over the buttons and the loading bars and catch the taps meant for the window.
 */
export default view([
  scenery('bgSp'),
  logo('logoImg'),
  healthNotice('logoImg3'),
  chosenServer,
  wayOn('loginBtn', '进入游戏'),
  agreements,
  box(
    'btnSp',
    [
      column(
        [
          sideButton('exitBtn', '换号', 'exit-door:gold'),
          sideButton('clearBtn', '修复', 'cog:steel'),
          sideButton('noticeBtn', '公告', 'info:blue'),
        ],
        { gap: 22 },
      ),
    ],
    { right: 12, top: 316 },
  ),
  iconButton('astrictImg', 'SelectService/age.png', {
    kind: 'seal',
    word: '12+',
    words: '适龄提示',
    x: 14,
    top: 316,
    w: 68,
  }),
  label('vlabel', 'app:v0.0.1', { size: 18, x: 12, bottom: 8 }),
  loading,
  allServers,
  news,
  agreementText,
]);
