/*
 * Lays out a tier of the tower with three guardians, each with a health bar, a button to challenge
 * and one for records. The guardians are built by one function from SPOTS, and their index ends
 * the names of all their fields. Above them stand the tier's title and awards, below them the
 * attempts left and those that can still be bought.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  darkPlate,
  digits,
  dot,
  figure,
  group,
  hbox,
  iconButton,
  label,
  on,
  type Part,
  person,
  picture,
  ribbon,
  type Scene,
  text,
  times,
  view,
} from '../../kit/index.ts';

/** The places and scales of the three guardians. The first stands in front. */
const SPOTS = [
  [240, 400, 1],
  [8, 250, 0.9],
  [472, 250, 0.9],
] as const;
/**
 * The side boxes end at 248 and begin at 472, so each overlaps the front one, from 240 to 480, by
 * 8.
 */
const BOX = { w: 240, h: 420 } as const;

/** Who keeps the tier, what is left of its team, and who has cleared one. */
function guardian(i: number): Part {
  // SPOTS has three entries, so an index above 2 would fail here, when undefined is taken apart.
  const [x, y, scale] = SPOTS[i]!;
  // The scale reaches the figure alone: 1.05 in front and 0.9 * 1.05 = 0.945 at the sides. Plates
  // and buttons keep their size, and the figure's x of 120 is the middle of the box.
  return box(
    `x_guardBox${i}`,
    [
      picture('Hero/heroStand.png', { kind: 'heroStand', x: 40, y: 196, w: 160 }),
      figure(`x_guard${i}`, { x: 120, y: 214, scale: scale * 1.05, sample: person(6 + i, { x: 0, y: 0, h: 200 }) }),
      on(darkPlate({ x: 10, y: 236, w: 220, h: 66 }), [
        label(`x_name${i}`, '廉贞星官', { bold: true, tone: 'title', align: 'center', top: 9 }),
        bar(`x_bloom${i}`, 184, { color: 'red', x: 14, y: 36, h: 22 }),
        digits(`x_bloomBox${i}`, `x_bloomRunTime${i}`, '68b', { size: 16, x: 14, y: 39, w: 192, pack: 'middle' }),
      ]),
      on(button(`x_challengeBtn${i}`, 'yellow', '挑战', { x: 41, y: 310 }), [dot(`x_red${i}`)]),
      button(`x_recordBtn${i}`, 'blue', '第128层战绩', { small: true, size: 18, w: 150, x: 45, y: 370 }),
    ],
    { x, y, ...BOX },
  );
}

/**
 * The guardians are placed from the middle of the screen, the other parts from its top or bottom
 * edge, so a taller screen widens the gaps between them.
 */
export default {
  ...view([
    picture('ZhaiXingQiTan/starTerrace.jpg', {
      kind: 'starTerrace',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      w: 720,
      h: 1280,
      touch: true,
    }),
    ribbon({ as: 'x_title', text: '摘星台 第18层' }, { centerX: 0, top: 106, w: 400 }),
    box(
      'x_awardBox',
      [
        on(darkPlate({ x: 0, y: 0, w: 520, h: 90 }), [
          text('通关奖励', { style: 'heading', tone: 'title', x: 20, y: 34 }),
          awardStrip('x_award', { size: 70, x: 130, y: 10, w: 376 }),
        ]),
      ],
      { centerX: 0, top: 186, w: 520, h: 90 },
    ),
    group(times(3, guardian), { x: 0, centerY: -2, w: 720, h: 830 }),
    iconButton('x_rankBtn', 'ZhaiXingQiTan/ranking.png', {
      kind: 'roundButton',
      sign: 'trophy-cup:gold',
      words: '排行',
      right: 16,
      top: 184,
      w: 70,
    }),
    on(darkPlate({ left: 118, right: 20, bottom: 112, h: 62, touch: true }), [
      hbox('', [text('挑战次数'), label('x_numLab1', '12/20', { style: 'heading', tone: 'good' })], {
        gap: 10,
        x: 24,
        centerY: 0,
      }),
      hbox(
        '',
        [
          text('今日可购买次数：'),
          label('x_buyNum', '10', 'heading'),
          iconButton('x_addBtn', 'Arena/img_arena_10.png', { kind: 'plusSign', w: 40, area: [68, 60] }),
        ],
        { gap: 10, right: 24, centerY: 0 },
      ),
    ]),
  ]),
  shown: 'panel',
} satisfies Scene;
