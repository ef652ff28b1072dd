/*
 * Lays out the screen for a hero's level, equipment and skills. The upper part gathers the figure,
 * his rank and power, the equipment slots and a set of round entry buttons. Below, two pages share
 * one frame under the tabs: levels with attributes, and skills. The foot holds two costs and the
 * buttons. Much of it starts hidden and is known by names or roles, through which code fills and
 * shows it.
 */
import {
  awaited,
  bar,
  box,
  button,
  darkPlate,
  dot,
  figurePanel,
  group,
  iconButton,
  image,
  itemIcon,
  label,
  list,
  listGround,
  namePlate,
  on,
  type Part,
  richText,
  rowGround,
  tabs,
  text,
  times,
} from '../../kit/index.ts';
import {
  attributeSign,
  heroArrows,
  heroFigure,
  heroPower,
  heroRank,
  roundButton,
  starGroup,
} from '../../shared/heroStage.ts';

/**
 * Gives both states of a tab the same description: the first word covers Hero/hero_tab1_0.png and
 * Hero/hero_tab1_1.png, the second the hero_tab2 pair. The order of the words therefore decides
 * the number in the path.
 */
const windowTabs = Object.fromEntries(
  [
    { word: '英雄', sign: 'visored-helm:steel' },
    { word: '升星', sign: 'round-star:gold' },
  ].flatMap((shows, i) => [0, 1].map((state) => [`Hero/hero_tab${i + 1}_${state}.png`, shows])),
);

/**
 * windowTabs is passed on only through x_jianYing, so removing that picture would also drop the
 * descriptions of the tab pictures.
 */
const figure = [
  image('x_jianYing', 'Hero/HeroUpLv/img_jybg.png', { centerX: 0, bottom: 50, h: 430, hidden: true, also: windowTabs }),
  heroFigure('x_heroBox'),
  box('x_aniBox', [], { x: 360, bottom: 68, w: 1, h: 1 }),
];

/**
 * The rank plate starts at 66, below the type plate that ends at 56, so it can appear without
 * covering it.
 */
const identity = [
  on(namePlate({ as: 'x_worldRankBg', centerX: 0, top: 66, w: 250, h: 34, hidden: true }), [
    label('x_wordRank', '全服第100 降龙尊者', { size: 18, bold: true, tone: 'title', align: 'center', top: 8 }),
  ]),
  on(namePlate({ x: 20, top: 16, w: 160, h: 40 }), [
    label('x_heroType', '输出/强攻', { size: 18, bold: true, tone: 'title', align: 'center', top: 11 }),
  ]),
  ...heroRank('x_starNum'),
  ...heroPower(),
];

/** Code puts its six slots here. */
const equipment = box('x_equipBox', [], {
  x: 0,
  y: 0,
  w: 720,
  h: 390,
  sample: times(6, (i) => itemIcon('', { x: i < 3 ? 20 : 606, y: 76 + 108 * (i % 3) })),
});

/** The slot of the hero's relic, or of his exclusive artifact. */
function slot(name: string, x: number): Part {
  // Copies the part and adds a role such as artifact.lock. Several parts have an empty name, so
  // the role is what tells the lock, level, stars and name of one slot from those of the other.
  const as = (role: string, part: Part): Part => ({ ...part, role: `${name}.${role}` });
  // For the parts that depend on what the slot holds: lock, level and stars.
  const hidden = { hidden: true } as const;
  // The x of 47 for the figure and the name is the middle of the 94 wide box. With the anchor
  // [0.5, 0] a long name grows evenly to both sides.
  return as(
    'box',
    box(
      `x_${name}Box`,
      [
        as('ground', image(`x_${name}Bg`, 'PublicImage/img_big_add.png', { x: 0, y: 0, touch: true })),
        as('figure', box('', [], { x: 47, y: 84, w: 1, h: 1, scale: 0.5 })),
        as('lock', image('', 'PublicImage/img_unlock.png', { x: 25, y: 22, ...hidden })),
        as('level', label('', '+20', { bold: true, x: 8, y: 6, ...hidden })),
        as(
          'stars',
          starGroup('', () => '', 18, { centerX: 0, y: 72, ...hidden }),
        ),
        as(
          'name',
          label('', '佩戴神器', { size: 18, bold: true, x: 47, y: 98, anchor: [0.5, 0], outside: 'long names' }),
        ),
        as('red', dot(`x_${name}Red`)),
      ],
      { x, y: 400, w: 94, h: 94, hidden: true, sample: true },
    ),
  );
}

/** Code shows those that apply, one below the other. */
const entries = [
  roundButton('x_rank', '排行', 'podium:gold', { x: 124, y: 78 }),
  roundButton('x_reviewHero', '评论', 'chat-bubble:blue', { x: 124, y: 152 }),
  roundButton('x_favor', '好感', 'hearts:red', { x: 124, y: 226 }),
  roundButton('x_skin', '皮肤', 'cape:violet', { x: 536, y: 78, dot: 'x_skinRed' }),
  roundButton('x_soul', '战魂', 'spiked-dragon-head:red', { x: 536, y: 152, dot: 'x_soulRed' }),
  roundButton('x_rebornBtn', '重生', 'sprout:leaf', { x: 536, y: 226 }),
];

/**
 * The key goes into three names, as x_hp, x_hpLab and x_hpAdd, and also picks the sign. The index
 * gives the cell: i = 2 starts the second row at x = 16 and y = 102.
 */
const attribute = (key: string, words: string, i: number): Part =>
  on(rowGround({ x: 16 + 322 * (i % 2), y: 52 + 50 * Math.floor(i / 2), w: 310, h: 48 }), [
    attributeSign(`x_${key}`, key, { x: 12, y: 6 }),
    label(`x_${key}Lab`, words, { style: 'heading', x: 52, y: 11 }),
    label(`x_${key}Add`, '+31200', { style: 'good', align: 'right', right: 16, y: 12, w: 90 }),
  ]);

/**
 * The attributes end at 150 and the strip runs from 158 to 236, within the page's 246. Its width
 * of 640 fits four chips of 160. The two small icon buttons ask for an area larger than their
 * pictures, 52 against 36 and 56 against 42.
 */
const levelPage = [
  text('等级', { style: 'heading', tone: 'caption', x: 20, y: 16 }),
  label('x_lvLab', '168/240', { style: 'heading', x: 72, y: 16 }),
  bar('x_lvBar', 232, { x: 172, y: 17 }),
  text('突破', { style: 'heading', tone: 'caption', x: 432, y: 16 }),
  label('x_breachLv', '18级', { style: 'heading', x: 484, y: 16 }),
  iconButton('x_breachTip', 'PublicImage/public_wenHao.png', { x: 546, y: 9, w: 36, area: [52, 52] }),
  iconButton('x_attTipBtn', 'Hero/HeroUpLv/details.png', {
    kind: 'roundButton',
    sign: 'tied-scroll:paper',
    x: 604,
    y: 6,
    w: 42,
    area: [56, 56],
  }),
  attribute('hp', '生命 2864500', 0),
  attribute('atk', '攻击 35820', 1),
  attribute('def', '防御 12640', 2),
  attribute('sp', '速度 862', 3),
  list('x_skillStrip', { cell: 'Hero/HeroSkillChip', rows: 1, x: 14, y: 158, w: 640, h: 78 }),
];

/**
 * Four cells of 166 fill the width of 664 exactly, so a wider cell would no longer fit four in
 * view.
 */
const skillPage = [
  list('x_skillList', { cell: 'Hero/HeroSkillItem', rows: 1, centerX: 0, y: 14, w: 664, h: 190 }),
  label('x_skillLab', '升星和突破可以提升技能和天赋', { style: 'caption', align: 'center', y: 212 }),
];

/**
 * The ground, both pages and the group around them take their size from here, so that switching
 * tabs moves nothing.
 */
const PAGE = { x: 0, y: 0, w: 664, h: 246 } as const;
const FULL = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * Its lower edge is at -332 + 336 = 4, just above the help button at y = 9. A taller list needs a
 * smaller y by the same amount, or it would cover the button.
 */
const breakDetails = box(
  'x_breaDesBg',
  [
    darkPlate({ ...FULL }),
    list('x_breakList', { cell: 'Hero/HeroBreakItem', gap: 4, left: 16, right: 16, top: 14, bottom: 14 }),
  ],
  { x: 420, y: -332, w: 228, h: 336, touch: true, hidden: true, outside: 'it opens above its button' },
);

/**
 * The index picks the names and the sample icon, y the row. The rows are 32 high and 34 apart.
 * Rich text lets the owned amount have its own colour before the price.
 */
const cost = (i: number, y: number): Part[] => [
  image(`x_costBg${i}`, '', { x: 0, y, w: 220, h: 32 }),
  image(`x_costIcon${i}`, `image/smallIcon/smallIcon1_${i === 1 ? 2 : 4}.png`, { x: 0, y, w: 32 }),
  richText(`x_cost${i}`, '<font color="#009b04">3865万</font>/12万', { bold: true, x: 40, y: y + 6, w: 180 }),
];

/**
 * The slots stand at 20 and 606, which leaves 20 free on both sides of a width of 720. The level
 * page starts visible and the skill page hidden, in the same frame. breakDetails comes last in the
 * group because it opens over the other parts.
 */
export default figurePanel(
  {
    title: { as: 'x_name', text: '瑶光' },
    tabs: tabs('x_tab', ['升级', '技能']),
    window: ['英雄', '升星'],
    foot: [
      group([...cost(1, 0), ...cost(2, 34)]),
      button('x_wearBtn', 'blue', '一键穿戴', { dot: 'x_equipRed' }),
      button('x_upBtn', 'yellow', '升级', { series: 'level', w: 200, dot: 'x_upBtnRed' }),
    ],
  },
  [...figure, ...identity, equipment, slot('artifact', 20), slot('exclusive', 606), ...entries, ...heroArrows(124, 96)],
  [
    group(
      [
        listGround(PAGE),
        awaited(
          label('x_upLimit', '拥有5个200级英雄后可继续升级', {
            style: 'bad',
            align: 'right',
            right: 8,
            y: -32,
            w: 380,
            outside: 'it stands beside the tabs',
          }),
        ),
        box('x_levelPage', levelPage, PAGE),
        box('x_skillPage', skillPage, { ...PAGE, hidden: true }),
        breakDetails,
      ],
      { w: PAGE.w, h: PAGE.h },
    ),
  ],
);
