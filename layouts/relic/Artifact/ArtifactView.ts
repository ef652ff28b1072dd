/*
 * Lays out the relic screen: the relic with its stars, power and buttons above, and a sheet of
 * four pages below. The pages share one rectangle of 664 by 368, and just the first starts
 * visible. Attribute rows on each page come from one helper, which binds the values to a field per
 * page, so the same keys can occur on several pages.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  darkPlate,
  digits,
  figurePanel,
  group,
  hbox,
  iconButton,
  image,
  label,
  list,
  listGround,
  namePlate,
  numbered,
  on,
  type Part,
  pageArrow,
  piece,
  richText,
  roomGround,
  row,
  rowGround,
  space,
  text,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { starRow } from '../../shared/gallery.ts';

/**
 * Order matters: it numbers the tab pictures and gives the window its words, and the pages in the
 * last group follow it.
 */
const tabs = [
  { word: '圣物', sign: 'jeweled-chalice:gold' },
  { word: '强化', sign: 'anvil-impact:steel' },
  { word: '升星', sign: 'round-star:gold' },
  { word: '升阶', sign: 'upgrade:jade' },
];
/**
 * Four tabs with two states make eight paths, from `relic_tab1_0.png` to `relic_tab4_1.png`. Both
 * states of a tab share one description, and the map goes out as `also` of `x_addImg`.
 */
const tabPictures = Object.fromEntries(
  tabs.flatMap((shows, i) => [0, 1].map((state) => [`Artifact/relic_tab${i + 1}_${state}.png`, shows])),
);

/**
 * The keys are also node names and parts of the icon paths, as in `img_icon_hp.png`, so renaming
 * one reaches further than its caption.
 */
const ATTRIBUTES = { hp: '生命:', atk: '攻击:', def: '防御:', sp: '速度:' } as const;
type Key = keyof typeof ATTRIBUTES;
const SKILL = '战斗开始时，佩戴者的攻击提高12%，持续3回合；每次攻击另有三成机会使目标眩晕。';

/** An attribute and what is added to it: `showAttributes(this.field, …)`. */
function attribute(field: string, key: Key, x: number, y: number, gain = '(+1280)'): Part {
  // Makes named nodes under the field: `star` with `hp` gives `hp` and `hpGain`. The icon and the
  // caption stay unnamed.
  const node = piece(field);
  const parts = [
    image('', `PublicImage/attIcon/img_icon_${key}.png`, { w: 28 }),
    text(ATTRIBUTES[key], 'caption'),
    node(key, (as) => label(as, '28600', 'strong')),
    node(`${key}Gain`, (as) => label(as, gain, { style: 'good', size: 18 })),
  ];
  return hbox('', parts, { x, y, gap: 4 });
}
/**
 * Fills two columns row by row. With y 66, hp stands at (28, 66), atk at (344, 66), def at (28,
 * 104) and sp at (344, 104). Without a `gain`, the default of `attribute` applies.
 */
const attributes = (field: string, y: number, gain?: string): Part[] =>
  (['hp', 'atk', 'def', 'sp'] as const).map((key, i) =>
    attribute(field, key, 28 + (i % 2) * 316, y + Math.floor(i / 2) * 38, gain),
  );

/**
 * Pages start hidden unless told otherwise; `information` is the one that passes false, so that
 * the pages do not lie over each other at the start.
 */
const page = (as: string, parts: readonly Part[], hidden = true): Part =>
  box(as, parts, { x: 0, y: 0, w: 664, h: 368, hidden });
const ground = (h: number): Part => listGround({ x: 0, y: 8, w: 664, h });
/**
 * Ends at 304 + 54 = 358, within the page's 368, and begins below the level page's ground, which
 * ends at 290.
 */
const foot = (parts: readonly Part[]): Part => row(parts, { x: 16, y: 304, w: 632, h: 54 });

/**
 * `x_noRelic` lies at 240, inside the skill box, which spans 166 to 350; that is why it starts
 * hidden.
 */
const information = page(
  'x_infoBox',
  [
    ground(146),
    text('基础属性', { style: 'heading', x: 28, y: 26 }),
    ...attributes('info', 66, '(培养+12800)'),
    box(
      'x_skillBox',
      [
        on(darkPlate({ x: 0, y: 0, w: 664, h: 184 }), [
          text('圣物技能', { style: 'heading', tone: 'title', x: 28, y: 18 }),
          image('x_skillIcon', 'image/SkillIcon/skill_icon1.png', { x: 28, y: 58, w: 96 }),
          label('x_skillName', '雷动九天', { style: 'heading', x: 146, y: 58 }),
          starRow('x_skillStars', 24, { right: 28, y: 56 }),
          richText('x_skillText', SKILL, { size: 18, color: '#ffffff', lines: 3, leading: 3, x: 146, y: 94, w: 480 }),
        ]),
      ],
      { x: 0, y: 166, w: 664, h: 184 },
    ),
    label('x_noRelic', '为英雄佩戴圣物，可获得属性与圣物技能', {
      tone: 'caption',
      align: 'center',
      y: 240,
      hidden: true,
    }),
  ],
  false,
);

/**
 * Speed is left out here, so the three others stand in one row at 14, 232 and 450. The slot list
 * is just wide enough for five: 5 × 94 + 4 × 22 = 558. `levelBar` can be called before its place
 * in the file because function declarations are hoisted.
 */
const level = page('x_lvBox', [
  ground(282),
  hbox(
    '',
    [
      text('强化等级', 'heading'),
      label('x_lv', '28', { style: 'heading', tone: 'title' }),
      label('x_lvAdd', '(+2)', { style: 'heading', tone: 'good' }),
    ],
    { x: 28, y: 24, gap: 8 },
  ),
  label('x_expAdd', '+12000', { style: 'good', align: 'right', right: 28, y: 26, w: 200 }),
  text('经验', { tone: 'caption', x: 62, y: 64 }),
  levelBar(),
  ...(['hp', 'atk', 'def'] as const).map((key, i) => attribute('level', key, 14 + i * 218, 112)),
  list('x_slotList', { cell: 'Artifact/ArtifactLvItem', rows: 1, gap: 22, centerX: 0, y: 168, w: 558, h: 94 }),
  foot([
    costLine({ caption: '消耗:', words: '3865万/12万' }),
    space,
    button('x_autoBtn', 'blue', '一键强化'),
    button('x_lvBtn', 'yellow', '自动添加', { dot: 'x_lvRed' }),
  ]),
]);

/** The experience that the relic has lies over what the chosen materials would make of it. */
function levelBar(): Part {
  // Both bars take the same place, width and height, or the preview would not line up with the
  // relic's own experience.
  const size = { x: 112, y: 61, h: 26 };
  const own = bar('x_lvBar', 516, { ...size, color: 'gold', label: 'x_exp', words: '12800/24000', share: 0.4 });
  // Just the second part of this bar is kept; the rest of it is dropped.
  const [, preview] = bar('x_nextBar', 516, size).parts;
  // `toSpliced` returns a copy with the preview put in at index 1 and nothing removed. The own
  // bar's second part moves to index 2 and so is drawn over the preview. This relies on `bar`
  // keeping its order of parts.
  return { ...own, parts: own.parts.toSpliced(1, 0, preview!) };
}

/**
 * The star and stage pages share this one arrow, which stands between the present state and the
 * next.
 */
const arrow = image('', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 24, h: 26 });
/**
 * The name goes into five pieces: `star` gives `x_starCostLab`, `x_starCost`, `x_starNeed`,
 * `x_starBtn` and `x_starRed`. These are placed one by one instead of in `foot`, since the strip
 * is 78 high and the foot's row 54.
 */
const stepFoot = (name: string, words: string): Part[] => [
  label(`x_${name}CostLab`, '消耗:', { tone: 'caption', x: 16, y: 316 }),
  awardStrip(`x_${name}Cost`, { x: 72, y: 286, w: 250, size: 78, gap: 8, sample: 2 }),
  label(`x_${name}Need`, '需强化至30级', { style: 'bad', align: 'right', right: 186, y: 316, w: 150 }),
  button(`x_${name}Btn`, 'yellow', words, { right: 16, y: 300, dot: `x_${name}Red` }),
];

const star = page('x_starBox', [
  ground(270),
  starRow('x_starNow', 30, { x: 140, y: 21 }),
  arrow,
  starRow('x_starNext', 30, { x: 374, y: 21 }),
  ...attributes('star', 68),
  rowGround({ x: 12, y: 148, w: 640, h: 120 }),
  image('x_starSkillIcon', 'image/SkillIcon/skill_icon1.png', { x: 26, y: 164, w: 84 }),
  label('x_starSkillName', '雷动九天Lv.5', { style: 'heading', x: 124, y: 164 }),
  starRow('x_starSkillStars', 22, { right: 30, y: 164 }),
  label('x_starSkillText', SKILL, { size: 18, lines: 2, x: 124, y: 200, w: 510 }),
  ...stepFoot('star', '升星'),
]);

/**
 * Its pieces are named after `class`, but its attributes belong to the field `stepUp`.
 */
const stage = page('x_classBox', [
  ground(270),
  label('x_classNow', '九霄雷音鼓+4', { style: 'heading', align: 'right', x: 50, y: 26, w: 240 }),
  arrow,
  label('x_classNext', '九霄雷音鼓+5', { style: 'heading', tone: 'good', x: 374, y: 26 }),
  ...attributes('stepUp', 68),
  box(
    'x_talentBox',
    [
      rowGround({ x: 0, y: 0, w: 640, h: 120 }),
      text('进阶天赋', { style: 'heading', x: 20, y: 18 }),
      label('x_talentClass', '[进阶5级]', { style: 'good', x: 118, y: 19 }),
      label('x_talentText', '圣物的基础、强化与进阶属性提高20%', { lines: 2, x: 20, y: 56, w: 540 }),
      iconButton('x_talentTips', 'PublicImage/img_tip_btn.png', { right: 20, y: 14, w: 42, area: [64, 64] }),
    ],
    { x: 12, y: 148, w: 640, h: 120 },
  ),
  ...stepFoot('class', '升阶'),
]);

const turn = (as: string, x: number, mirrored: boolean): Part =>
  pageArrow(as, { x, bottom: 170, mirrored, area: [72, 88] }, 'Equip/turnArrow.png');
const ON_THE_EDGE = { outside: 'it stands on the edge of the sheet' } as const;

/**
 * Order is depth here: the `x_effect` boxes come before `x_artifactBox` and `x_frontEffect` after
 * it, so effects can lie behind and before the relic. The empty `x_artifactImg` follows with 240
 * by 210, because the relic's own box of 1 by 1 leaves nearly nothing to touch.
 */
const around = [
  list('x_heroList', { cell: 'Equip/EquipHeroList', rows: 1, gap: 4, x: 20, y: 72, w: 680, h: 110 }),
  ...numbered('x_effect', 2, (as) => box(as, [], { x: 360, bottom: 180, w: 1, h: 1 })),
  box('x_artifactBox', [], { x: 360, bottom: 84, w: 1, h: 1, scale: 1.25 }),
  box('x_frontEffect', [], { x: 360, bottom: 72, w: 1, h: 1 }),
  box('x_artifactImg', [], { centerX: 0, bottom: 76, w: 240, h: 210, touch: true }),
  iconButton('x_addImg', 'PublicImage/img_big_add.png', {
    centerX: 0,
    bottom: 100,
    w: 130,
    dot: 'x_addRed',
    hidden: true,
    also: tabPictures,
  }),
  on(darkPlate({ as: 'x_nameBox', centerX: 0, bottom: 300, w: 280, h: 44 }), [
    label('x_name', '九霄雷音鼓+12', { style: 'name', align: 'center', centerY: 0 }),
  ]),
  starRow('x_infoStars', 36, { centerX: 0, bottom: 28 }),
  turn('x_tabBtn1', 120, true),
  turn('x_tabBtn2', 552, false),
  button('x_changeBtn', 'green', '更换', { small: true, x: 24, bottom: 16 }),
  button('x_removeBtn', 'blue', '卸下', { small: true, right: 24, bottom: 16 }),
  on(namePlate({ centerX: 0, bottom: -22, w: 248, h: 46, ...ON_THE_EDGE }), [
    digits('x_power', 'x_fntRunTime', 'z86.4w', { font: 'POWER', size: 32, x: 24, y: 7, w: 200, pack: 'middle' }),
  ]),
];

/** The relics of the line-up's heroes, and their three ways to grow. */
export default figurePanel(
  { ground: roomGround('treasury'), title: '圣物', window: tabs.map(({ word }) => word) },
  around,
  [group([information, level, star, stage])],
);
