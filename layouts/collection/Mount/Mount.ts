/*
 * Assembles the mount screen: four pages share one place below the figure, and tabs choose between
 * them. Feeding is open at the start and the blood, star and form pages are hidden until code
 * shows them. Skill plates, attribute lists and cost rows recur on several pages, so they are made
 * with different field names to be filled separately. A preview, which shows the initial
 * attributes and first skill, is handed over beside the pages.
 */
import {
  box,
  button,
  dot,
  image,
  label,
  list,
  numbered,
  on,
  ownRowGround,
  type Part,
  picture,
  piece,
  roomGround,
  roundButtons,
  rowGround,
  tabs,
} from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { costRow } from '../../shared/cost.ts';
import { galleryPage, galleryScreen, starRow } from '../../shared/gallery.ts';
import { forAllHeroes, pageHeading } from '../../shared/growthPages.ts';

const SKILL = '飞剑斩向随机两名敌人，造成130%攻击的伤害；之后有一半的机会再斩最虚弱的敌人。';
/**
 * Given whole to a page or spread into a button that must not show at the start.
 */
const HIDDEN = { hidden: true } as const;

/** The skill, in the lower half of a page; a tap opens its levels. */
function skill(field: string): Part {
  // The field name goes through this maker to every part, which keeps 'skill', 'starSkill' and
  // 'firstSkill' apart although they share one layout.
  const node = piece(field);
  return node('ground', (as) =>
    on(rowGround({ as, x: 12, y: 138, w: 640, h: 98, touch: true }), [
      node('icon', (as) => image(as, 'image/SkillIcon/skill_icon1.png', { x: 14, y: 8, w: 80 })),
      node('name', (as) => label(as, '踏雪无痕 Lv.5', { style: 'heading', x: 110, y: 12 })),
      node('facts', (as) =>
        label(as, '主动技能 · 冷却3回合 · 消耗100能量', { style: 'note', align: 'right', right: 18, y: 14, w: 330 }),
      ),
      node('text', (as) => label(as, SKILL, { size: 18, lines: 2, x: 110, y: 42, w: 514 })),
    ]),
  );
}

/**
 * The one page without HIDDEN, so it matches the first tab when the screen opens.
 */
const level = galleryPage(
  'boxUpLv',
  [
    pageHeading('lbLv', '等级: 100/100'),
    forAllHeroes(),
    attributeChanges('x_lvList', 3, { y: 39, gap: -4 }),
    skill('skill'),
  ],
  costRow({ field: 'levelCosts' }),
  [
    button('btnOneUp', 'blue', '一键喂养', { dot: 'keyUpRed' }),
    button('btnUp', 'yellow', '喂养', { series: 'level', dot: 'upRed' }),
  ],
);

/**
 * Two groups of 114 with a gap of 2 fill the 230 of the list exactly; further groups need
 * scrolling.
 */
const blood = galleryPage(
  'boxBlood',
  [list('lsBlood', { cell: 'Mount/MountBloodBoxOne', gap: 2, x: 12, y: 8, w: 640, h: 230 })],
  label('x_bloodCount', '已圆满 10/10', { style: 'heading', tone: 'caption' }),
  [button('btnProp', 'blue', '属性加成'), button('btnTalent', 'blue', '激活效果')],
  HIDDEN,
);

/**
 * The star rows hold the present and the next rank with the arrow between them. Costs and skill
 * use their own fields, since the level page has the same parts.
 */
const star = galleryPage(
  'boxUpStar',
  [
    starRow('boxNowStar', 28, { x: 150, y: 10 }),
    image('x_starArrow', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 11, h: 26 }),
    starRow('boxNextStar', 28, { x: 374, y: 10 }),
    attributeChanges('x_starList', 3, { y: 39, gap: -4 }),
    skill('starSkill'),
  ],
  costRow({ field: 'starCosts' }),
  [button('btnUpStar', 'yellow', '升星', { dot: 'starRed' })],
  HIDDEN,
);

/**
 * Cards stand 216 apart, leaving gaps of 8: they start at 12, 228 and 444, and the last ends at
 * 652, where the skill plate of other pages ends too.
 */
const CARD = { w: 208, h: 88 } as const;
/**
 * Read by card number minus one. The `!` there silences the type check only, so a fourth card
 * needs a fourth sign or it gets undefined.
 */
const TYPE_SIGNS = ['stone-sphere:jade', 'yin-yang:steel', 'magic-swirl:violet'];

/** A type of the mount's forms. Code shows the card's first part while the type is chosen. */
const typeCard = (as: string, n: number): Part =>
  on(rowGround({ as, x: 12 + (n - 1) * 216, y: 10, ...CARD, touch: true }), [
    ownRowGround({ x: 0, y: 0, ...CARD, hidden: n > 1 }),
    picture(`Mount/hxType${n}.png`, { kind: 'skill', sign: TYPE_SIGNS[n - 1]!, x: 14, y: 10, w: 64 }),
    label(`lbTypeName${n}`, '五行', { style: 'heading', x: 92, y: 16 }),
    label(`lbType${n}`, '100/100', { style: 'strong', tone: 'caption', x: 92, y: 48 }),
    dot(`hxRed${n}`, { top: -4, right: -4 }),
  ]);

/**
 * Left edge of a bead, counted from 1: 62 for the first and 558 for the fifth.
 */
const beadX = (n: number): number => 62 + (n - 1) * 124;
/**
 * The bar comes first so that the beads lie on it. It runs from the middle of the first bead, 62 +
 * 22 = 84, to that of the last, 558 + 22 = 580, hence its width of 496; changing the spacing means
 * changing the bar. Labels start 14 further left because they are 28 wider than a bead.
 */
const beads = [
  picture('PublicSource/barGround.png', { kind: 'barGround', x: 84, y: 122, w: 496, h: 12 }),
  ...numbered('x_bead', 5, (as, n) =>
    image(as, 'Mount/hxBead.png', { kind: 'sign', sign: 'pill:gold', x: beadX(n), y: 106, w: 44 }),
  ),
  ...numbered('x_beadLv', 5, (as, n) =>
    label(as, '100级', { style: 'minor', align: 'center', x: beadX(n) - 14, y: 154, w: 72 }),
  ),
];

/**
 * Training and changing form share one box, and the second starts hidden, so code should show one
 * at a time. The limit note likewise shares a box with the costs.
 */
const form = galleryPage(
  'boxHX',
  [...numbered('boxType', 3, typeCard), ...beads, attributeChanges('x_hxList', 1, { y: 192 })],
  box('', [
    costRow({ field: 'hxCosts' }),
    label('x_textLab1', '已达本阶上限，化形后可继续培养', { style: 'minor', x: 0, y: 22, sample: '' }),
  ]),
  [
    button('btnPreview', 'blue', '化形预览'),
    box('', [button('btnHXLv', 'yellow', '培养'), button('btnHX', 'yellow', '化形', { dot: 'x_formRed', ...HIDDEN })]),
  ],
  HIDDEN,
);

/**
 * Fixes the picture folder and the width for the buttons around the figure.
 */
const round = roundButtons('Mount', { w: 62 });

/**
 * Pages stand in the order of the tabs, so reorder both together. Ride and rest occupy the same
 * spot, with rest hidden at first; showing one calls for hiding the other.
 */
export default galleryScreen({
  ground: roomGround('paddock'),
  title: '赤焰追风驹',
  figure: { bottom: 70 },
  tabs: tabs('x_tab', ['喂养', '血脉', '升星', '化形']),
  pages: [level, blood, star, form],
  preview: [
    pageHeading('', '初始属性'),
    forAllHeroes(),
    attributeChanges('x_baseList', 3, { y: 39, gap: -4 }),
    skill('firstSkill'),
  ],
  around: [
    round('btnHelp', '说明', 'scroll-unfurled:paper', { x: 22, top: 96 }),
    round('x_skinBtn', '皮肤', 'feather:pink', { right: 22, top: 8, dot: 'x_skinRed' }),
    round('btnRide', '骑乘', 'saddle:wood', { right: 22, top: 96, dot: 'x_rideRed' }),
    round('btnRemove', '休息', 'horseshoe:steel', { right: 22, top: 96, name: 'guide088', ...HIDDEN }),
  ],
  guide: { unlock: 'guide057' },
});
