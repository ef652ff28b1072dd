/*
 * Draws the page of a boss challenge, which has two views in the same place: the overview, shown
 * at first, and the boss list with the chosen boss, hidden at first. Both are laid on the stage of
 * the page, while the award shelf, the count of challenges left and the challenge button stand
 * outside them and stay when the views change places. The shelf repeats the pattern on a smaller
 * scale, with awards and enemy details as two panes of one size. The constants for the stage and
 * the shelf tie these parts together.
 */
import {
  awardStrip,
  box,
  button,
  darkPlate,
  digits,
  flatList,
  group,
  hbox,
  image,
  label,
  list,
  namePlate,
  on,
  type Part,
  person,
  picture,
  roundButtons,
  rowGround,
  tabs,
  text,
} from '../../kit/index.ts';
import { drawPage } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Goes to the page as the height of its stage and also into the height of both views, so the two
 * change together.
 */
const STAGE = 640;
/**
 * The frame of both views, 168 + 640 = 808 high. Their lowest plates end at 744 + 46 = 790 and 716
 * + 78 = 794, so there is little room left below them.
 */
const whole = { x: 0, y: 0, w: 720, h: 168 + STAGE } as const;
/**
 * Measured from the bottom, the shelf reaches from 280 to 280 + 184 = 464. The plate with the
 * challenges left ends at 222 + 42 = 264, just below it. The two panes take their width and height
 * from here too.
 */
const SHELF = { x: 15, bottom: 280, w: 690, h: 184 } as const;

/**
 * Fixes width and x once, so that the round buttons form a column and differ only in y, in steps
 * of 100.
 */
const round = roundButtons('ChallengeTrial', { w: 72, x: 616 });

/** A caption with its number. */
const count = (as: string, words: string, longest: string): Part =>
  hbox('', [text(words, { size: 18 }), label(as, longest, { bold: true, tone: 'title' })], { gap: 6 });

/**
 * A box of 1 by 1 that marks a point and has no parts of its own. The sample figure is 800 high
 * and scaled by 0.46, which makes it 368. The two bosses of the overview stand at 206 and 514,
 * each 154 from the middle of the 720 wide page.
 */
const boss = (as: string, hero: number, x: number): Part =>
  box(as, [], { x, y: 690, w: 1, h: 1, scale: 0.46, sample: person(hero, { x: 0, y: 0, h: 800 }) });

/** What the activity is about, and how the player stands. */
const overview = box(
  'x_box1',
  [
    boss('x_f_boss1', 24, 206),
    boss('x_f_boss2', 17, 514),
    on(namePlate({ centerX: 0, y: 190, w: 380, h: 62 }), [
      text('伤害越高 奖励越丰', { style: 'title', size: 32, align: 'center', top: 14 }),
    ]),
    on(darkPlate({ centerX: 0, y: 262, w: 380, h: 38 }), [
      timeLeft('x_f_r_timeLab', { caption: 'x_f_l_timeLab', words: '活动时间:', centerX: 0, y: 9 }),
    ]),
    on(darkPlate({ centerX: 0, y: 744, w: 420, h: 46 }), [
      hbox('', [count('x_f_lab2', '积分', '12亿8650万'), count('x_f_lab3', '当前排名', '暂未参与')], {
        gap: 32,
        centerX: 0,
        centerY: 0,
      }),
    ]),
  ],
  whole,
);

/** The bosses in all their difficulties, and the chosen one. */
const bosses = box(
  'x_s_type_2',
  [
    picture('Hero/heroStand.png', { kind: 'heroStand', x: 282, y: 604, w: 300 }),
    box('x_s_heroDb', [], { x: 432, y: 646, w: 1, h: 1, scale: 0.46, sample: person(24, { x: 0, y: 0, h: 800 }) }),
    list('x_s_npcList', { cell: 'ChallengeTrial/ChallengeTrialItem', gap: 10, x: 24, y: 180, w: 218, h: 530 }),
    on(namePlate({ as: 'x_s_nameBg', x: 427, y: 213, w: 330, h: 54, anchor: 0.5 }), [
      hbox(
        '',
        [
          image('x_diff', 'ChallengeTrial/img_trial_diff_4.png', {
            kind: 'lettering',
            word: '地狱',
            h: 32,
            also: Object.fromEntries(
              ['普通', '困难', '噩梦', '地狱', '绝境'].map((word, i) => [
                `ChallengeTrial/img_trial_diff_${i + 1}.png`,
                { kind: 'lettering' as const, word },
              ]),
            ),
          }),
          label('x_name', '九灵元圣', { style: 'name' }),
        ],
        { gap: 8, centerX: 0, centerY: 0 },
      ),
    ]),
    digits('x_s_power', 'x_fntRunTime', 'z1286w', {
      font: 'FIGHT_RED',
      size: 13,
      x: 282,
      y: 250,
      w: 290,
      pack: 'middle',
    }),
    on(darkPlate({ x: 24, y: 716, w: 272, h: 78 }), [
      group([count('x_s_trialBox_t_Content', '我的总积分', '12亿8650万')], { x: 16, y: 12 }),
      group([count('x_s_trialBox_b_Content', '当前排名', '暂未参与')], { x: 16, y: 44 }),
    ]),
    on(darkPlate({ x: 306, y: 716, w: 390, h: 78 }), [
      hbox(
        '',
        [
          label('x_s_mid_lab2', '当前难度积分', { size: 18 }),
          label('x_s_mid_lab4', '128万', { bold: true, tone: 'title' }),
        ],
        { gap: 6, x: 16, y: 12 },
      ),
      hbox(
        '',
        [
          label('x_s_mid_lab1', '该首领总积分', { size: 18 }),
          label('x_s_mid_lab5', '12亿8650万', { bold: true, tone: 'title' }),
        ],
        { gap: 6, x: 16, y: 44 },
      ),
    ]),
    label('x_s_mid_lab3', '首领伤害排行', {
      size: 18,
      bold: true,
      underline: true,
      tone: 'title',
      right: 38,
      y: 728,
      touch: true,
    }),
  ],
  { ...whole, hidden: true },
);

/**
 * The pane shown at first. Six samples of 84 with gaps of 8 take 6 * 84 + 5 * 8 = 544 of the 654
 * wide strip, so they are packed in the middle.
 */
const awards = box(
  'x_showType_1',
  [awardStrip('x_s_award', { size: 84, gap: 8, pack: 'middle', x: 18, y: 74, w: 654, sample: 6 })],
  { x: 0, y: 0, w: SHELF.w, h: SHELF.h },
);
/**
 * Takes the same rectangle as the awards and therefore starts hidden; showing one pane means
 * hiding the other. The list is exactly four skill cells wide: 4 * 93 + 3 * 4 = 384. A cell of
 * another size needs a new width and height here.
 */
const strategy = box(
  'x_showType_2',
  [
    label('x_2_title_2', '首领每回合都会积蓄怒火，务必在第五回合前击破护盾', {
      size: 18,
      lines: 3,
      x: 22,
      y: 82,
      w: 250,
    }),
    flatList('x_showType_award', {
      cell: 'ChallengeTrial/ChallengeTrialSkillItem',
      rows: 1,
      gap: 4,
      x: 290,
      y: 74,
      w: 384,
      h: 93,
    }),
  ],
  { x: 0, y: 0, w: SHELF.w, h: SHELF.h, hidden: true },
);

/**
 * The heading and the tabs share the top edge, and the tabs start hidden. They end at 14 + 46 =
 * 60, and the content of both panes begins at 74, so neither pane runs into them.
 */
const shelf = group(
  [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_title', '活动奖励', { style: 'heading', align: 'center', top: 26 }),
    box('x_tabs', [tabs('x_s_titleBtn', ['通关奖励', '敌人资料'])], { x: 20, y: 14, w: 262, h: 46, hidden: true }),
    awards,
    strategy,
  ],
  { ...SHELF, ground: 'silk' },
);

/**
 * The round buttons are siblings of the two views, not parts of them, so hiding a view leaves them
 * in place. The same holds for the challenge button, although its name begins like those in the
 * overview. The pass image lies within the button's width, 346 to 566, and starts hidden.
 */
export default drawPage(
  {
    backdrop: 'ChallengeTrial/lair.jpg',
    kind: 'beastLair',
    h: STAGE,
    grows: true,
    onStage: [
      overview,
      bosses,
      round('x_explainBtn', '规则', 'scroll-unfurled:paper', { y: 186 }),
      round('x_recordBtn', '排行榜', 'trophy-cup:gold', { y: 286 }),
      round('x_lookBtn', '挑战奖励', 'present:red', { y: 386, dot: 'x_lookRed' }),
    ],
    window: ['首领'],
  },
  [
    shelf,
    on(darkPlate({ as: 'x_s_challengeNumbox', x: 118, bottom: 222, w: 210, h: 42 }), [
      hbox(
        '',
        [
          label('x_f_challengeNum_l', '剩余挑战次数', { size: 18 }),
          label('x_f_challengeNum_r', '3', { bold: true, tone: 'good' }),
        ],
        { gap: 6, centerX: 0, centerY: 0 },
      ),
    ]),
    button('x_f_challengebtn', 'yellow', '挑战', { x: 346, bottom: 216, w: 220, dot: 'x_f_challengeRed' }),
    image('x_s_passImg', 'DunJia/DunJiaImg17.png', { x: 396, bottom: 212, h: 60, hidden: true }),
  ],
);
