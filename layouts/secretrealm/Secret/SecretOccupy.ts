/*
 * Draws the strongholds of a realm: the guilds' ranking on top, five points with their holders in
 * the middle, and below them the tabs, the count of challenges and the buttons. The function point
 * gets an index from 0 to 4, which both picks the place from SPOTS and ends the names of the
 * point's nodes, so one number leads to all parts of a point. The tabs are cells of SecretTabBtn,
 * which take their number through x_lab.
 */
import {
  box,
  button,
  darkPlate,
  digits,
  figure,
  group,
  hbox,
  iconButton,
  label,
  list,
  namePlate,
  on,
  type Part,
  panelGround,
  picture,
  plateName,
  ribbon,
  richText,
  type Scene,
  text,
  times,
  view,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/**
 * Bounds of one point. The two in the back row touch, as 130 + 230 = 360, and the front row ends
 * at 340 + 296 = 636, the height of the group that holds all five.
 */
const SLOT = { w: 230, h: 296 } as const;
/** Where a hero's feet stand. The title over a rider's head needs all the room above. */
const FEET = 148;
/** Two points behind three. */
const SPOTS = [
  [130, 0],
  [360, 0],
  [5, 340],
  [245, 340],
  [485, 340],
] as const;

/** A point of the realm with whoever holds it. */
function point(i: number): Part {
  // The middle of the slot, 115. The stand is 152 wide and starts at 115 - 76 = 39, so it is
  // centred under the hero.
  const x = SLOT.w / 2;
  const [left, top] = SPOTS[i]!;
  // The plates under the feet follow closely on each other: 158 to 192, 192 to 258 and 260 to 294,
  // just inside the slot's 296. Making one taller means moving those below it and raising the
  // slot.
  return group(
    [
      picture('Hero/heroStand.png', { kind: 'heroStand', x: x - 76, y: FEET - 17, w: 152 }),
      figure(`x_hero${i}`, { x, y: FEET, scale: 0.56 }),
      on(darkPlate({ as: `x_rankBgImg${i}`, x: 14, y: FEET + 10, w: 202, h: 34 }), [
        hbox(`x_rankBox${i}`, [richText(`x_rankHtml${i}`, '玄铁矿脉', { size: 18, bold: true, w: 120 })], {
          x: 12,
          y: 8,
        }),
        label(`x_scroe${i}`, '+120', { size: 18, bold: true, tone: 'good', right: 12, y: 8 }),
      ]),
      on(namePlate({ as: `x_nameBg${i}`, x: 0, y: FEET + 44, w: SLOT.w, h: 66 }), [
        label(`x_ghName${i}`, 'S12.四海同心盟', { size: 18, align: 'center', left: 20, right: 20, top: 11 }),
        plateName(`x_name${i}`, '一剑霜寒十四州', { size: 18, top: 32 }),
      ]),
      on(darkPlate({ as: `x_powerBg${i}`, x: 20, y: FEET + 112, w: 190, h: 34 }), [
        digits(`x_powerBox${i}`, `x_power${i}`, '1286', { font: 'POWER', x: 8, y: 7, w: 174, pack: 'middle' }),
      ]),
      iconButton(`x_fightImg${i}`, 'Secret/fight.png', {
        kind: 'roundButton',
        sign: 'crossed-swords:steel',
        x: 168,
        y: 82,
        w: 60,
        area: [72, 76],
        name: 'realmPoint',
      }),
    ],
    { x: left, y: top, ...SLOT },
  );
}

/**
 * Each label of the ranking holds a whole column as three lines of text. The rows line up only
 * while the labels share size, leading and y, and while each text keeps its three lines. The
 * second row, for example, is made of the second lines: 2, 暂无, 0 and 25%.
 */
const column = { size: 18, lines: 3, leading: 8, align: 'center', y: 38 } as const;
/**
 * The player's own row, below the three lines. Its labels repeat the x and w of the columns above
 * them, so a column that moves has to be changed in both rows and in the headings.
 */
const own = { size: 18, bold: true, tone: 'title', align: 'center', y: 124 } as const;
/** The guilds' ranking: place, guild, points and bonus, and below them the player's own. */
const ranking = on(darkPlate({ x: 20, top: 172, w: 680, h: 158 }), [
  label('x_rankLab1', '占领排行', { size: 20, bold: true, tone: 'title', x: 20, y: 10 }),
  group(
    [
      label('x_rankLab6', '', { hidden: true, x: 0, y: 0 }),
      ...['名次', '公会', '占领值', '加成'].map((word, i) =>
        text(word, {
          size: 18,
          tone: 'minor',
          align: 'center',
          x: [120, 200, 430, 560][i]!,
          y: 12,
          w: [80, 230, 130, 100][i]!,
        }),
      ),
    ],
    { w: 680, h: 30 },
  ),
  label('x_rankLab2', '1\n2\n3', { ...column, x: 120, w: 80 }),
  box('x_standings', [
    label('x_rankLab3', 'S12.四海同心盟\n暂无\n暂无', { ...column, x: 200, w: 230 }),
    label('x_rankLab4', '1286万\n0\n0', { ...column, x: 430, w: 130 }),
    label('x_rankLab5', '30%\n25%\n0%', { ...column, x: 560, w: 100 }),
    label('x_rankLab7', '128', { ...own, x: 120, w: 80 }),
    label('x_rankLab9', '1286万', { ...own, x: 430, w: 130 }),
    label('x_rankLab10', '10%', { ...own, x: 560, w: 100 }),
  ]),
  text('本公会', { size: 18, tone: 'minor', x: 20, y: 124 }),
  label('x_rankLab8', 'S12.四海同心盟', { ...own, x: 200, w: 230 }),
]);

/**
 * One picture serves both directions, mirrored for the left one. The area that takes taps, 48 by
 * 70, is larger than the picture, which is only 26 wide.
 */
const arrow = (as: string, x: number, mirrored: boolean) =>
  iconButton(as, 'PublicImage/img_public_arrow4.png', {
    kind: 'arrow',
    x,
    y: 24,
    w: 26,
    area: [48, 70],
    mirrored,
    hidden: true,
    sample: true,
  });

/**
 * Six cells of 68 with five gaps of 4 fill the list's 428 exactly. The arrows keep 8 away from it
 * on both sides: 26 + 8 = 34 on the left, and 34 + 428 + 8 = 470 on the right.
 */
const tabs = group(
  [
    arrow('x_tabBtn', 0, true),
    list('x_btnList', {
      cell: 'Secret/SecretTabBtn',
      rows: 1,
      gap: 4,
      x: 34,
      y: 0,
      w: 428,
      h: 77,
      sample: times(6, (i) => ({ x_lab: String(i + 1) })),
    }),
    arrow('x_tabBtn1', 470, false),
  ],
  { x: 112, bottom: 176, w: 496, h: 77 },
);

export default {
  ...view([
    panelGround('Secret/secretImg1.jpg'),
    ribbon('秘境据点', { centerX: 0, top: 102, w: 330 }),
    rulesButton('x_tipBtn', { x: 650, y: 118 }),
    ranking,
    group(times(5, point), { x: 0, centerY: 43, w: 720, h: 636 }),
    tabs,
    on(darkPlate({ x: 118, bottom: 116, w: 238, h: 56, touch: true }), [
      hbox(
        '',
        [
          label('x_countLab1', '挑战次数：', { bold: true }),
          label('x_countLab2', '12', { bold: true, color: '#00ff00' }),
          iconButton('x_addBtn', 'Arena/img_arena_10.png', { kind: 'plusSign', w: 38, area: [64, 60] }),
        ],
        { x: 18, y: 9, gap: 8 },
      ),
    ]),
    button('x_rankBtn', 'green', '刷新', { small: true, right: 194, bottom: 120 }),
    button('x_fsBtn', 'blue', '防守阵容', { right: 20, bottom: 116 }),
  ]),
  shown: 'panel',
} satisfies Scene;
