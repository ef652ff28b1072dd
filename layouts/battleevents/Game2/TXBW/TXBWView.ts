/*
 * Lays out the main page of the event: a stage with the plum tree, the score and the round
 * buttons, and below it the prizes, the tickets and the start button. Buds and blossoms are drawn
 * from the same TIPS, so a blossom covers its bud exactly. The parts on the stage have fixed
 * places that fit the backdrop, and a new picture would need new ones.
 */
import {
  box,
  button,
  darkPlate,
  digits,
  group,
  hbox,
  iconButton,
  image,
  label,
  numbered,
  on,
  type Part,
  picture,
  roundButtons,
} from '../../../kit/index.ts';
import { drawPage, prizeShelf } from '../../../shared/drawPage.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/** The middles of the blossoms, where the branches end: from the crown down to both sides. */
const TIPS = [
  [360, 284],
  [274, 312],
  [446, 312],
  [196, 378],
  [524, 378],
  [150, 470],
  [570, 470],
] as const;
/**
 * Width of a bud or blossom. Half of it is taken off each middle, so the tip at 360, 284 puts the
 * image at 318, 242.
 */
const SIZE = 84;

/**
 * Makes one image for each tip, and sample tells how many of them show at first. With 7 all the
 * buds are visible; with 3 the blossoms 1 to 3 are open and 4 to 7 hidden. The order of TIPS is
 * thus the order in which the tree blooms.
 */
const blossoms = (name: string, path: string, kind: 'plumBlossom' | 'plumBud', sample: number): Part[] =>
  numbered(name, TIPS.length, (as, i) => {
    // The numbers start at 1 and the array at 0. The length of TIPS sets how many are made, so the
    // lookup finds a pair each time.
    const [x, y] = TIPS[i - 1]!;
    return image(as, path, {
      kind,
      x: x - SIZE / 2,
      y: y - SIZE / 2,
      w: SIZE,
      hidden: i > sample,
      sample: i <= sample,
    });
  });

/**
 * Binds the event's name and the width of 72 once for the six round buttons on the stage.
 */
const round = roundButtons('TXBW', { w: 72 });

/**
 * The grey signals count from 0 and the red ones from 1, which is why their offsets differ: 88 +
 * 40 * 0 and 48 + 40 * 1 both give 88. Each red signal so lies on a grey one. Only the red ones
 * have names, because a loss is shown by uncovering them while the grey ones stay.
 */
const losses = on(darkPlate({ x: 250, y: 614, w: 220, h: 46 }), [
  label('x_loseLab', '败场', { bold: true, x: 20, centerY: 0 }),
  ...[0, 1, 2].map((i) =>
    picture('PublicSource/noLoss.png', { kind: 'greySignal', x: 88 + 40 * i, centerY: 0, w: 30 }),
  ),
  ...numbered('x_loseImg', 3, (as, i) =>
    image(as, 'PublicSource/loss.png', {
      kind: 'redSignal',
      x: 48 + 40 * i,
      centerY: 0,
      w: 30,
      hidden: true,
      sample: i < 2,
    }),
  ),
]);

/**
 * Tells how many more heroes the second team needs. The number has a label of its own between the
 * two pieces of text, so it can change alone, and the hbox keeps the whole line centred when it
 * grows wider. The box is hidden at first but is shown in the sample.
 */
const secondTeam = box(
  'x_openTemlBox',
  [
    on(darkPlate({ left: 0, right: 0, top: 0, h: 40 }), [
      hbox(
        '',
        [
          label('x_openLab1', '再招募'),
          label('x_openLab2', '1', { bold: true, tone: 'title' }),
          label('x_openLab3', '名英雄，即可组建第二队'),
        ],
        { gap: 6, centerX: 0, centerY: 0 },
      ),
    ]),
  ],
  { x: 160, y: 704, w: 400, h: 40, hidden: true, sample: true },
);

/**
 * The plus sign is just 32 wide, so area gives it 56 by 56. The number before it ends at 72 + 50 =
 * 122, and the sign starts at 124, so a wider number would run into it. The group shares its
 * bottom of 218 with x_fightBtn, which keeps both on one line.
 */
const tickets = group(
  [
    label('x_numLab', '挑战券', { bold: true, tone: 'caption', x: 0, y: 16 }),
    label('x_num', '128', { style: 'heading', x: 72, y: 15, w: 50 }),
    iconButton('x_addBtn', 'TXBW/addTicket.png', { kind: 'plusSign', x: 124, y: 10, w: 32, area: [56, 56] }),
    hbox('', [label('', '可购', 'minor'), label('x_buyNum', '198', 'minor'), label('x_buyNumLab', '次', 'minor')], {
      gap: 4,
      x: 168,
      y: 17,
    }),
  ],
  { left: 24, bottom: 218, w: 260, h: 54, ground: 'azure' },
);

/** A run of the draft relay: on the plum tree a blossom opens for each victory. */
export default drawPage(
  {
    backdrop: 'TXBW/plumCourt.jpg',
    kind: 'plumCourt',
    h: 640,
    grows: true,
    window: ['布武'],
    onStage: [
      ...blossoms('x_bud', 'TXBW/plumBud.png', 'plumBud', 7),
      ...blossoms('x_huaBan', 'TXBW/plumBlossom.png', 'plumBlossom', 3),
      on(darkPlate({ x: 24, y: 182, w: 196, h: 68 }), [
        label('x_kdLab1', '本轮胜场 3/7\n最高胜场 5', { lines: 2, x: 16, y: 11, w: 170 }),
      ]),
      on(darkPlate({ x: 500, y: 182, w: 196, h: 68 }), [
        label('x_kdLab2', '积分 12860\n排名 1286', { lines: 2, x: 16, y: 11, w: 170 }),
      ]),
      digits('x_winNum', 'x_winFnt', '3', { font: 'DISCOUNT', size: 56, x: 300, y: 534, w: 120, pack: 'middle' }),
      losses,
      round('x_dmblBtn', '布阵', 'crossed-swords:steel', { x: 32, y: 344 }),
      round('x_bootyBtn', '战利品', 'open-treasure-chest:gold', { x: 32, y: 426, dot: 'x_bootyRed', hidden: true }),
      round('x_ruleBtn', '规则', 'scroll-unfurled:paper', { x: 32, y: 262 }),
      round('x_winBtn', '胜场奖励', 'present:red', { x: 616, y: 262 }),
      round('x_rankBtn', '排行榜', 'trophy-cup:gold', { x: 616, y: 344 }),
      round('x_shareBtn', '战绩', 'open-book:paper', { x: 616, y: 426 }),
      secondTeam,
      on(darkPlate({ x: 210, y: 756, w: 300, h: 40 }), [
        timeLeft('x_time', { caption: 'x_timeLab', centerX: 0, y: 10 }),
      ]),
    ],
  },
  [
    prizeShelf('x_awardLab', 284),
    tickets,
    button('x_fightBtn', 'yellow', '开 始', { right: 24, bottom: 218, w: 220, dot: 'x_fightBtnRed' }),
  ],
);
