/*
 * Lays out the ranked league during the season. The upper stage sets the player against the next
 * opponent with the time of the match, and the sheet below lists matches under a tab for each day
 * from Tuesday to Sunday. Both stand on the league screen's shared parts.
 */
import {
  box,
  darkPlate,
  dot,
  figure,
  group,
  image,
  inset,
  label,
  list,
  on,
  type Part,
  picture,
  piece,
  ribbon,
  type Scene,
  sheet,
  times,
  view,
} from '../../kit/index.ts';
import { footSign, leagueScreen } from '../../shared/leagueScreen.ts';

/**
 * The height at which both figures stand. The stands, vacant pictures and plates are all placed
 * from it, so changing it moves them together.
 */
const FEET = 226;

/**
 * Builds one side around its middle x. The vacant picture and the figure take the same place, so
 * one should give way to the other.
 */
function contender(field: string, x: number): Part[] {
  const node = piece(field);
  return [
    picture('Hero/heroStand.png', { kind: 'heroStand', x: x - 100, y: FEET - 22, w: 200 }),
    node('vacant', (as) => image(as, 'ArenaUi/Sheet/img_arena_11.png', { x: x - 69, y: FEET - 176, w: 138, h: 184 })),
    node('figure', (as) => figure(as, { x, y: FEET, scale: 0.76 })),
    on(darkPlate({ x: x - 116, y: FEET + 24, w: 232, h: 118 }), [
      node('name', (as) =>
        label(as, 'S1.一剑霜寒十四州', { bold: true, tone: 'title', align: 'center', left: 10, right: 10, top: 9 }),
      ),
      node('facts', (as) =>
        label(as, '战力:1286万\n段位:黄金\n胜/负/平:10/6/2', { size: 18, align: 'center', top: 38 }),
      ),
    ]),
  ];
}

/**
 * The sides stand at 150 and 570, evenly about the middle of 720. The touch area lookArmy runs
 * from 470 to 670, so it covers the opponent alone.
 */
const stage = group(
  [
    ...contender('own', 150),
    ...contender('other', 570),
    box('lookArmy', [], { x: 470, y: 30, w: 200, h: 330, touch: true }),
    picture('RankMatch/RankMatch_vs.png', { centerX: 0, y: 100, w: 100 }),
    on(darkPlate({ centerX: 0, y: FEET + 24, w: 150, h: 80 }), [
      label('x_tip0', '下一场比赛', { align: 'center', top: 12 }),
      label('lbNextTime', '12:00', { style: 'title', align: 'center', top: 40 }),
    ]),
  ],
  { x: 0, bottom: 738, w: 720, h: 370, ground: 'scenery' },
);

/**
 * Names start at 2 because the first tab is Tuesday: index 0 gives weekBtn2 at x 33, and index 5
 * gives weekBtn7 at 568.
 */
const dayTab = (words: string, i: number): Part =>
  on(image(`weekBtn${i + 2}`, 'PublicImage/Img_public_tabBtn2.png', { x: 33 + 107 * i, y: 28, w: 104, touch: true }), [
    label('', words, { bold: true, color: '#544339', align: 'center', top: 13 }),
    dot(`x_dayRed${i + 2}`),
  ]);

const matches = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(list('x_list', { cell: 'RankMatch/RankMatchInfoItem', gap: 4, sample: times(3, () => ({})) }), {
      x: 24,
      y: 72,
      w: 656,
      h: 428,
      pad: 8,
    }),
    ...['周二', '周三', '周四', '周五', '周六', '周日'].map(dayTab),
  ],
  { x: 8, bottom: 202, w: 704, h: 532, ground: 'silk' },
);

export default {
  ...view([
    ...leagueScreen(),
    footSign('btnGrouInfo', '小组', 'podium:gold', 2),
    footSign('btnEmbattle', '布阵', 'checked-shield:blue', 3),
    ribbon({ as: 'lbGroup', text: '白银第12组' }, { centerX: 0, top: 102, w: 330 }),
    stage,
    matches,
  ]),
  shown: 'panel',
} satisfies Scene;
