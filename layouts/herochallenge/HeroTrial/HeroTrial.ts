/*
 * Builds the trial screen as two boxes laid over the same stage: an introduction, shown at first,
 * and the difficulties, which start hidden. The prize shelf and the challenge button lie outside
 * both boxes, so switching the boxes does not hide them. The passed mark shares the button's group
 * and starts hidden. Showing one page therefore means hiding the other, as they cover the same
 * area.
 */
import {
  box,
  button,
  darkPlate,
  digits,
  group,
  hbox,
  headIcon,
  image,
  label,
  list,
  namePlate,
  on,
  type Part,
  type Place,
  person,
  picture,
  roundButtons,
  text,
} from '../../kit/index.ts';
import { drawPage, prizeShelf } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Height given to drawPage for the stage; the two boxes reach 168 further, to 808.
 */
const STAGE = 640;
/**
 * Shared by both pages so that they cover the same area.
 */
const whole = { x: 0, y: 0, w: 720, h: 168 + STAGE } as const;
/**
 * Fixes width and x for the column of round buttons: 616 + 72 ends at 688. Callers add y, in steps
 * of 100.
 */
const round = roundButtons('HeroTrial', { w: 72, x: 616 });

/**
 * The seed picks the picture file, so a new number needs a matching trialShadow image.
 */
const shadow = (seed: number, place: Place): Part =>
  picture(`HeroTrial/trialShadow${seed}.png`, { kind: 'silhouette', ...place });

/**
 * The outer shadows end at 730 and the larger middle one at 740, just above the time plate at 748.
 */
const intro = box(
  'x_intro',
  [
    shadow(3, { x: 66, y: 520, h: 210 }),
    shadow(8, { x: 490, y: 520, h: 210 }),
    shadow(12, { x: 268, y: 494, h: 246 }),
    on(namePlate({ as: 'x_titleBg', centerX: 0, y: 200, w: 380, h: 66 }), [
      label('x_title', '英雄试炼', { style: 'title', size: 34, align: 'center', top: 16 }),
    ]),
    on(darkPlate({ x: 130, y: 284, w: 460, h: 76 }), [
      label('x_explain', '每日开启四重试炼\n击败镇守的首领，赢取丰厚奖励', {
        lines: 2,
        align: 'center',
        x: 20,
        y: 14,
        w: 420,
      }),
    ]),
    on(darkPlate({ x: 200, y: 748, w: 320, h: 40 }), [
      timeLeft('x_time1', { caption: 'x_timeLab1', centerX: 0, y: 10 }),
    ]),
  ],
  whole,
);

/**
 * Starts with a text for a vacant place. The name is clipped at 160, which ends at 246 inside the
 * plate's 256.
 */
const firstKill = on(darkPlate({ as: 'x_killBg', x: 436, y: 716, w: 256, h: 76, touch: true }), [
  headIcon('x_headRunTime', { x: 10, y: 6, w: 64 }),
  text('今日首杀', { size: 18, tone: 'title', bold: true, x: 86, y: 14 }),
  label('x_skillName', '虚位以待', { size: 18, x: 86, y: 42, w: 160, overflow: 'clip', sample: '云海听风' }),
]);

/**
 * The list height fits four tiles exactly: 4 * 125 + 3 * 8 = 524. The hero's anchor at x 432 is
 * the middle of the stand, 282 + 150.
 */
const difficulties = box(
  'x_daily',
  [
    picture('Hero/heroStand.png', { kind: 'heroStand', x: 282, y: 660, w: 300 }),
    box('x_heroDb', [], { x: 432, y: 702, w: 1, h: 1, scale: 0.5, sample: person(24, { x: 0, y: 0, h: 800 }) }),
    list('x_npcList', { cell: 'HeroTrial/HeroTrialItem', gap: 8, x: 24, y: 182, w: 218, h: 524 }),
    on(namePlate({ as: 'x_nameBg', x: 262, y: 186, w: 330, h: 54 }), [
      hbox(
        '',
        [image('x_diff', 'HeroTrial/img_trial_diff_4.png', { h: 32 }), label('x_name', '牛魔王', { style: 'name' })],
        { gap: 8, centerX: 0, centerY: 0 },
      ),
    ]),
    digits('x_power', 'x_fntRunTime', 'z1286w', {
      font: 'FIGHT_RED',
      size: 13,
      x: 282,
      y: 250,
      w: 290,
      pack: 'middle',
    }),
    round('x_explainBtn', '规则', 'scroll-unfurled:paper', { y: 186 }),
    round('x_recordBtn', '通关记录', 'open-book:paper', { y: 286 }),
    round('x_lookBtn', '总奖励', 'present:red', { y: 386, dot: 'x_lookRed' }),
    firstKill,
    on(darkPlate({ x: 24, y: 748, w: 400, h: 40 }), [
      timeLeft('x_time2', { caption: 'x_timeLab2', words: '第14天试炼剩余:', centerX: 0, y: 10 }),
    ]),
  ],
  { ...whole, hidden: true },
);

/** Two pages: what the trial is about, and the bosses of the day. */
export default drawPage(
  {
    backdrop: 'HeroTrial/trialArena.jpg',
    kind: 'trialArena',
    h: STAGE,
    grows: true,
    onStage: [intro, difficulties],
    window: ['试炼'],
  },
  [
    prizeShelf('x_look', 284),
    group(
      [
        button('x_challengeBtn', 'yellow', '挑战', { x: 0, y: 0, w: 220, dot: 'x_challengeRed' }),
        image('x_passImg', 'HeroTrial/img_trial_15.png', { centerX: 0, y: -4, h: 60, hidden: true }),
      ],
      { centerX: 0, bottom: 218, w: 220, h: 54 },
    ),
  ],
);
