/*
 * Draws the recipe screen in two frames: the strip of totals and awards is placed from the top,
 * while the rest sits in one box of FULL size held at the bottom. Four columns run through that
 * box. FIRST is the middle of the first and PITCH the step to the next, so cards, hampers and tip
 * stay in line when either is changed.
 */
import {
  bar,
  box,
  button,
  darkPlate,
  dot,
  flatList,
  group,
  iconButton,
  image,
  itemIcon,
  label,
  list,
  numbered,
  on,
  panelGround,
  picture,
  rowGround,
  text,
  times,
} from '../../../kit/index.ts';
import { FULL, scene } from '../../../kit/scenes.ts';
import { costLine } from '../../../shared/cost.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/** Where the scrolls of the four seasons hang. */
const [FIRST, PITCH] = [102, 172];
/**
 * The recipe list starts 66 below this, at 360, and with a height of 462 ends at 822, short of the
 * counter at 880. Its x is 102 - 62 = 40 and its gap 172 - 125 = 47, so cards 125 wide repeat
 * every 172. Their middles fall at about 102, 274, 446 and 618, where the hampers stand.
 */
const MENUS = 294;
/**
 * The line on which the hampers stand, as they are anchored at their lower edge. The counter
 * starts 50 above it and the tip ends 75 above it, at 855. With its height of 172 the tip reaches
 * up to 683, so it covers part of the recipe list while it is shown.
 */
const FEET = 930;
const HAMPER = 'FourFood/hamper.png';
/**
 * Listed under `also` for every hamper, so that each x_box has an entry for both its closed and
 * its open picture.
 */
const OPEN_HAMPER = 'FourFood/openHamper.png';

/**
 * The award list is 544 wide, which holds exactly four cells of 136, the width set in
 * FourFoodAwardItem. The bar has the same length, so a change to the cell's width touches all
 * three numbers.
 */
const progress = group(
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_learned', '已学会 12', { style: 'strong', tone: 'title', align: 'center', x: 6, y: 14, w: 116 }),
    text('剩余时间', { size: 18, tone: 'caption', align: 'center', x: 6, y: 50, w: 116 }),
    label('x_time2', '23小时59分', { style: 'good', align: 'center', x: 6, y: 78, w: 116 }),
    list('x_topList', { cell: 'Game2/FourFood/FourFoodAwardItem', rows: 1, x: 130, y: 6, w: 544, h: 96 }),
    bar('x_progress', 544, { color: 'gold', x: 126, y: 96, h: 16 }),
  ],
  { x: 18, top: 168, w: 684, h: 118, ground: 'azure' },
);

/** The tip's lower end stands over the chosen hamper. */
const tip = box(
  'x_tips',
  [
    rowGround({ x: 0, y: 0, w: 196, h: 172 }),
    itemIcon('x_tipIcon', { x: 57, y: 18, scale: 0.88, touch: true }),
    dot('x_tipIconRed', { x: 124, y: 8 }),
    image('x_tipIconGet', 'PublicImage/img_receiveed.png', { centerX: 0, y: 40, w: 96, hidden: true }),
    label('x_tipsLab1', '学会全部春季食谱', { size: 18, align: 'center', x: 8, y: 108, w: 180 }),
    label('x_tipsLab2', '(3/3)', { bold: true, size: 18, align: 'center', x: 8, y: 134, w: 180 }),
  ],
  { x: FIRST, y: FEET - 75, w: 196, h: 172, anchor: [0.5, 1], ground: 'silk', hidden: true },
);

/**
 * The tick box is spread first and its place then replaced as a whole. Nothing from the place that
 * tickBox gave survives, which is why touch is named again here.
 */
const draw = [
  rulesButton('x_ruleBtn', { x: 328, y: 952 }),
  costLine({ words: '9999/10', x: 486, y: 960, ground: 'scenery' }),
  iconButton('x_propAdd', 'PublicImage/btn_count_add.png', { kind: 'plusSign', x: 650, y: 960, w: 34, area: [64, 56] }),
  { ...tickBox({ as: 'x_checkBtn', tick: 'x_checkVis', words: '连抽十次' }), place: { x: 326, y: 1012, touch: true } },
  button('x_studyBtn', 'yellow', '寻味', { w: 200, x: 486, y: 1004, dot: 'x_studyBtnRed' }),
];

/** Scrolls with the recipes of four seasons, hampers for those who know a whole season, and the counter to draw at. */
export default scene(
  'activity',
  [
    { ...panelGround('FourFood/hall.jpg'), as: 'x_bg' },
    progress,
    box(
      '',
      [
        picture('FourFood/menus.png', { kind: 'seasonMenus', x: 0, y: MENUS }),
        picture('FourFood/counter.png', { kind: 'foodCounter', x: 0, y: FEET - 50 }),
        flatList('x_list', {
          cell: 'Game2/FourFood/FourFoodItem',
          columns: 4,
          gap: PITCH - 125,
          gapY: 6,
          x: FIRST - 62,
          y: MENUS + 66,
          w: 3 * PITCH + 125,
          h: 462,
        }),
        ...numbered('x_box', 4, (as, i) =>
          on(
            image(as, HAMPER, {
              kind: 'foodHamper',
              also: { [OPEN_HAMPER]: { kind: 'openHamper' } },
              x: FIRST + PITCH * (i - 1),
              y: FEET,
              anchor: [0.5, 1],
              touch: true,
            }),
            [dot(`x_boxRed${i}`, { x: 72, y: 4 })],
          ),
        ),
        ...times(3, (i) =>
          iconButton(
            ['x_recountBtn', 'x_exchangeBtn', 'x_ggBtn'][i]!,
            `FourFood/${['recount', 'exchange', 'gifts'][i]}.png`,
            {
              kind: 'roundButton',
              sign: ['meat-cleaver:steel', 'shop:gold', 'present:red'][i]!,
              words: ['分解', '兑换', '赠礼'][i]!,
              dot: ['x_recountBtnRed', '', 'x_ggBtnRed'][i]!,
              x: 22 + 96 * i,
              y: 966,
              w: 80,
            },
          ),
        ),
        ...draw,
        tip,
      ],
      { x: 0, bottom: 0, w: FULL.w, h: FULL.h, ground: 'scenery' },
    ),
  ],
  { window: ['庆典', '食谱'], ground: 'scenery' },
);
