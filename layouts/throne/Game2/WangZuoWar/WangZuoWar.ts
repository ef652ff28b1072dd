/*
 * Builds the main screen of the throne war around the player's figure, with round signs down both
 * sides, the season above, and the grade and a sheet of teams below. Small helpers build the
 * repeated parts, and the scene at the end puts them in order, backdrop first.
 */
import {
  awaited,
  bar,
  button,
  darkPlate,
  figure,
  group,
  hbox,
  image,
  inset,
  label,
  namePlate,
  numbered,
  on,
  type Part,
  row,
  type Scene,
  sheet,
  space,
  text,
  view,
} from '../../../kit/index.ts';
import { buyButton, roundSign } from '../../../shared/arenaScreen.ts';
import { GRADE, WAR_WINDOW, warGround } from '../../../shared/throneWar.ts';

/**
 * Three signs on each side stand at 172, 274 and 376.
 */
const SIGN_STEP = 102;
/** Down both sides of the hall. */
const signs: Part[] = [
  roundSign('x_awardBtn', '奖励', 'present:red', { left: 16, y: 172, dot: 'x_awardRed' }),
  roundSign('x_rankBtn', '排行', 'podium:gold', { left: 16, y: 172 + SIGN_STEP }),
  roundSign('x_zhanBaoBtn', '战报', 'tied-scroll:paper', { left: 16, y: 172 + 2 * SIGN_STEP }),
  roundSign('x_orderBtn', '战令', 'scroll-unfurled:gold', { right: 16, y: 172, dot: 'x_orderRed' }),
  roundSign('x_shopBtn', '商店', 'two-coins:gold', { right: 16, y: 172 + SIGN_STEP }),
  roundSign('x_explainBtn', '规则', 'open-book:paper', { right: 16, y: 172 + 2 * SIGN_STEP }),
];

const season = on(darkPlate({ centerX: 0, y: 112, w: 500, h: 40 }), [
  hbox('', [label('x_timeLab', '距结束:', 'caption'), awaited(label('x_time', '27天23小时', 'good'))], {
    left: 20,
    centerY: 0,
    gap: 6,
  }),
  hbox('', [label('x_pointsLab', '当前积分：', 'caption'), label('x_points', '12860', 'heading')], {
    right: 20,
    centerY: 0,
    gap: 2,
  }),
]);

const BAR = 248;
/**
 * Its bottom at 566 leaves 30 above the foot, which reaches 202 + 334 = 536; the figure starts at
 * 676, above the top of this group at 662.
 */
const grade = group(
  [
    image('x_grade', 'WangZuoWar/grade1.png', { ...GRADE, x: 8, y: 0, w: 96 }),
    on(namePlate({ x: 96, y: 6, w: 264, h: 40 }), [
      label('x_gradeName', '王座', { style: 'heading', tone: 'title', align: 'center', left: 20, right: 20, top: 9 }),
    ]),
    bar('x_bar', BAR, { color: 'gold', label: 'x_progress', words: '245/300', h: 26, x: 100, y: 56 }),
  ],
  { centerX: 0, bottom: 566, w: 364, h: 96, ground: 'scenery' },
);

/**
 * The hero fields run on through the teams, so `first` must follow the sizes: 1 to 2, 3 to 5, then
 * 6 to 10. A wrong start would give two heroes the same name.
 */
const HEAD = 76;
/** The heroes of one team, beside its name. */
const team = (words: string, first: number, size: number): Part =>
  row(
    [
      text(words, { style: 'heading', w: 52 }),
      ...numbered(
        'x_hero',
        size,
        (as, n) =>
          image(as, 'PublicImage/img_prop_default.png', {
            kind: 'emptyCell',
            w: HEAD,
            h: HEAD,
            sample: `image/HeroHead/hero${n + 2}_5_6.png`,
          }),
        first,
      ),
    ],
    { gap: 6 },
  );

/**
 * A caption and its value side by side; `more` goes after the value, as the buy button does.
 */
const counter = (caption: string, words: string, as: string, sample: string, more: Part[] = []): Part =>
  hbox('', [label(caption, words, 'caption'), label(as, sample, 'heading'), ...more], { gap: 6 });

/**
 * The inset is 2 * 76 + 10 + 28 = 190 high: two rows of heads, the gap between them and the pad of
 * 14 above and below. The third team and the second counter are built without a place, so it is
 * spread on afterwards to put them on the second line.
 */
const foot = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(
      group([
        row([team('2V2', 1, 2), space, team('3V3', 3, 3)], { left: 0, right: 0, top: 0, h: HEAD }),
        { ...team('5V5', 6, 5), place: { centerX: 0, y: HEAD + 10 } },
      ]),
      { x: 28, y: 32, w: 648, h: 2 * HEAD + 10 + 28, pad: 14 },
    ),
    group(
      [
        counter('x_numLab', '今日挑战次数：', 'x_num', '10/10', [buyButton({})]),
        { ...counter('x_buyLab', '今日可购买次数：', 'x_buyNum', '10'), place: { x: 0, y: 36 } },
      ],
      { x: 36, y: 242, w: 300, h: 64 },
    ),
    button('x_dmblBtn', 'blue', '布阵', { right: 208, y: 246 }),
    button('x_fightBtn', 'yellow', '挑战', { right: 36, y: 246 }),
  ],
  { x: 8, bottom: 202, w: 704, h: 334, ground: 'silk' },
);

/** The season of the throne war: the player's grade, his three teams, and the way to a match. */
export default {
  ...view([
    warGround(),
    season,
    group([figure('x_user', { x: 130, y: 300, scale: 1.25 })], { x: 230, bottom: 676, w: 260, h: 300 }),
    ...signs,
    grade,
    foot,
  ]),
  shown: 'panel',
  window: WAR_WINDOW,
} satisfies Scene;
