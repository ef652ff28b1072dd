import {
  box,
  button,
  column,
  darkPlate,
  digits,
  dot,
  figurePanel,
  grid,
  group,
  hbox,
  iconButton,
  image,
  inset,
  itemIcon,
  label,
  list,
  namePlate,
  numbered,
  on,
  type Part,
  person,
  richText,
  row,
  rowGround,
  space,
  tabs,
  text,
  times,
} from '../../kit/index.ts';

const figure = [
  image('x_jianYing', 'Hero/HeroUpLv/img_jybg.png', { centerX: 0, bottom: 60, h: 400, hidden: true }),
  image('x_jianYing1', 'Hero/HeroUpLv/img_jybg1.png', { centerX: 0, bottom: 60, h: 400, hidden: true }),
  image('x_image', '', { centerX: 0, bottom: 60, w: 300, h: 400 }),
  box('x_heroBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 2, sample: person(24, { x: 0, y: 0, h: 210 }) }),
  box('x_aniBox', [], { x: 360, bottom: 68, w: 1, h: 1 }),
];

const identity = [
  on(darkPlate({ as: 'x_worldRankBg', centerX: 0, top: 74, w: 250, h: 32 }), [
    label('x_wordRank', '全服第1 瑶光', { size: 18, bold: true, tone: 'title', align: 'center', top: 7 }),
  ]),
  on(image('x_starTipBg', '', { x: 536, top: 4, w: 60, h: 60, touch: true }), [
    image('x_starIcon', 'PublicImage/HeroStar/img_big_star_1.png', { x: 6, y: 6, w: 48 }),
  ]),
  image('x_starBg', '', { centerX: 0, bottom: 20, w: 230, h: 50 }),
  hbox(
    'x_starGroup',
    numbered('x_starNum', 5, (as) => image(as, 'PublicImage/HeroStar/img_big_star_1.png')),
    { centerX: 0, bottom: 26 },
  ),
  image('x_classes', 'PublicImage/img_class_1.png', {
    x: 180,
    bottom: -20,
    w: 42,
    outside: 'it stands on the edge of the sheet',
  }),
  image('x_raceIcon', 'PublicImage/img_race_3.png', {
    x: 498,
    bottom: -20,
    w: 42,
    outside: 'it stands on the edge of the sheet',
  }),
  label('x_heroType', '爆发输出', { size: 18, bold: true, x: 556, bottom: 6 }),
  image('x_xianImg', 'HeroDengXian/img_dengxian_26.png', { x: 116, bottom: 2, w: 56 }),
  on(
    namePlate({
      as: 'x_powerBg',
      centerX: 0,
      bottom: -22,
      w: 248,
      h: 46,
      outside: 'it stands on the edge of the sheet',
    }),
    [
      text('战力', { bold: true, tone: 'title', x: 32, y: 11 }),
      digits('x_power', 'x_fntRunTime', '86.4w', { font: 'POWER', size: 32, x: 82, y: 7 }),
    ],
  ),
];

/** Code puts its six slots here. */
const equipment = box('x_equipBox', [], {
  x: 0,
  y: 0,
  w: 720,
  h: 310,
  sample: times(6, (i) => itemIcon('', { x: i < 3 ? 20 : 606, y: 76 + 108 * (i % 3) })),
});

const relic = [
  on(image('x_artifactBg', 'Hero/HeroUpLv/img_artifact_7.png', { x: 20, y: 400, touch: true }), [
    dot('x_artifactRed'),
    box('x_artifactBox', [], { x: 47, y: 80, w: 1, h: 1 }),
    image('x_artifactImg', 'PublicImage/img_public_mask.png', { x: 0, y: 0, w: 94, h: 94, hidden: true }),
    image('x_addArtifact', 'PublicImage/img_big_add.png', { x: 0, y: 0 }),
    hbox('x_artifactStarBox', [], { x: 8, y: 72 }),
  ]),
  label('x_artifactName', '佩戴神器', { size: 18, bold: true, x: 67, y: 498, anchor: [0.5, 0] }),
];

const exclusive = on(box('x_exclusiveBox', [], { x: 606, y: 400, w: 94, h: 94 }), [
  image('x_exclusiveOpenBtn', 'PublicImage/img_quality_00.png', { x: 0, y: 0, touch: true }),
  box('x_mcBox', [], { x: 47, y: 80, w: 1, h: 1 }),
  image('x_exclusiveMask', 'PublicImage/img_public_mask.png', { x: 0, y: 0, w: 94, h: 94, hidden: true }),
  image('x_unlock', 'PublicImage/img_unlock.png', { x: 25, y: 22 }),
  digits('x_fnt1', 'x_fntRunTime1', '', { x: 4, y: 70, w: 86, pack: 'end' }),
  dot('x_exclusiveRed'),
]);

const round = (as: string, words: string, sign: string, place: { x: number; y: number }, red?: string): Part =>
  iconButton(as, `Hero/HeroUpLv/${as}.png`, {
    kind: 'roundButton',
    sign,
    words,
    w: 56,
    ...place,
    ...(red && { dot: red }),
  });

const entries = [
  round('x_rank', '排行', 'podium:gold', { x: 124, y: 78 }),
  round('x_reviewHero', '评论', 'chat-bubble:blue', { x: 124, y: 146 }),
  round('x_skin', '皮肤', 'cape:violet', { x: 540, y: 78 }, 'x_skinRed'),
  round('x_rebornBtn', '重生', 'sprout:leaf', { x: 540, y: 146 }),
  iconButton('x_leftBtn', 'PublicImage/img_arrow.png', { x: 126, y: 300, w: 54, mirrored: true }),
  iconButton('x_rightBtn', 'PublicImage/img_arrow.png', { x: 540, y: 300, w: 54 }),
];

const attribute = (key: string, name: string, value: string): Part =>
  group([
    rowGround({ w: 310, h: 52 }),
    image(`x_${key}`, `PublicImage/attIcon/img_icon_${key}.png`, { x: 14, y: 6 }),
    label(`x_${key}Lab`, `${name} ${value}`, { style: 'heading', x: 60, y: 13 }),
  ]);

const level = row([
  image('x_lvImg', 'Hero/HeroUpLv/lv.png', { kind: 'sign', sign: 'upgrade:jade', w: 30 }),
  label('x_lvLab', '168/240', 'heading'),
  space,
  image('x_breakImg', 'Hero/HeroUpLv/break.png', { kind: 'sign', sign: 'summits:jade', w: 30 }),
  label('x_breachLv', '突破 18级', 'heading'),
  iconButton('x_breachTip', 'PublicImage/public_wenHao.png', { w: 34 }),
  iconButton('x_attTipBtn', 'Hero/HeroUpLv/att.png', { kind: 'roundButton', sign: 'info:blue', w: 38 }),
]);

const levelPage = inset(
  [
    level,
    grid(
      [
        attribute('hp', '生命', '286450'),
        attribute('atk', '攻击', '35820'),
        attribute('def', '防御', '12640'),
        attribute('sp', '速度', '862'),
      ],
      { columns: 2, gap: 12, gapY: 8 },
    ),
    label('x_upLimit', '拥有5个200级英雄后可以继续升级', { bold: true, tone: 'bad', align: 'center' }),
  ],
  { pad: 16, h: 246 },
);

const skillPage = [
  image('x_skillBg', 'PublicSource/listGround.png', {
    kind: 'listGround',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    w: 0,
    h: 0,
  }),
  list('x_skillList', { cell: 'Hero/HeroSkillItem', rows: 1, x: 0, y: 12, w: 664, h: 190 }),
  label('x_skillLab', '升星和突破可以提升技能和天赋', { style: 'caption', align: 'center', bottom: 14 }),
];

const breakDetails = on(
  darkPlate({
    as: 'x_breaDesBg',
    x: 420,
    bottom: -110,
    w: 216,
    h: 220,
    touch: true,
    hidden: true,
    outside: 'it opens over the sheet',
  }),
  [list('x_breakList', { cell: 'Hero/HeroBreakItem', gap: 4, left: 16, right: 16, top: 14, bottom: 14 })],
);

const cost = (i: number): Part =>
  group([
    image(`x_costBg${i}`, '', { x: 0, y: 0, w: 190, h: 34 }),
    image(`x_costIcon${i}`, `image/smallIcon/smallIcon1_${i === 1 ? 4 : 2}.png`, { x: 0, y: 0, w: 34 }),
    richText(`x_cost${i}`, '<font color="#009b04">3865万</font>/12万', { bold: true, x: 40, y: 7, w: 150 }),
  ]);

export default figurePanel(
  {
    title: { as: 'x_name', text: '瑶光' },
    tabs: tabs('x_tab', ['升级', '技能']),
    window: ['英雄', '升星', '图鉴', '羁绊'],
    foot: [
      column([cost(1), cost(2)], { gap: 0 }),
      button('x_wearBtn', 'blue', '一键穿戴', { dot: 'x_equipRed' }),
      button('x_upBtn', 'yellow', '升级', { w: 200, dot: 'x_upBtnRed' }),
    ],
  },
  [...figure, ...identity, equipment, ...relic, exclusive, ...entries, breakDetails],
  [group([box('x_levelPage', [levelPage]), box('x_skillPage', skillPage, { top: 0, bottom: 0, hidden: true })])],
);
