/*
 * Lays out the smithy: the anvil, the chosen icon, the classes and the side buttons above, and the
 * recipes, ingredients, quality odds and job controls on the sheet below. The job controls are
 * three boxes laid over the same place, for an idle smithy, a running job and a missing drawing.
 * Only the idle one starts visible, so whoever shows another must hide it. The rules plate also
 * starts hidden.
 */
import {
  bar,
  box,
  button,
  column,
  darkPlate,
  figurePanel,
  flatList,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  on,
  roomGround,
  row,
  text,
} from '../../kit/index.ts';

/**
 * Matched to the tones below by position, so both lists need the same length and order. The
 * non-null assertion where it is read would hide a missing name from the type checker.
 */
const GRADES = ['普通', '精良', '稀有', '史诗', '传说'];
/**
 * The const assertion keeps the literal names; without it the type would widen to string[].
 */
const tones = ['quality1', 'quality2', 'quality3', 'quality4', 'quality5'] as const;
/**
 * One column for each tone, with the grade above its chance. Part names count from 1 while the
 * index counts from 0, so index 0 gives 普通 in quality1 with x_rate1, and index 4 gives x_rate5.
 * Five columns of 56 and four gaps of 2 make 288.
 */
const odds = row(
  tones.map((tone, i) =>
    column(
      [
        text(GRADES[i]!, { size: 18, bold: true, tone, align: 'center', w: 56 }),
        label(`x_rate${i + 1}`, '100%', { bold: true, tone, align: 'center', w: 56 }),
      ],
      { gap: 8 },
    ),
  ),
  { gap: 2 },
);

/**
 * Starts hidden and has its own name, so the plate and its text can be shown together.
 */
const rules = on(darkPlate({ as: 'x_ruleBox', right: 12, y: 76, w: 576, h: 124, hidden: true }), [
  label('x_ruleLab', '规则\n规则\n规则', { x: 20, y: 22, w: 540 }),
]);

/**
 * The faint bar has the width of the real one, 220, so equal shares of both have equal lengths. It
 * sits 4 further right, at 182 instead of 178, and ends at 402, inside the plate's 420.
 */
const pity = on(darkPlate({ centerX: 0, bottom: -20, w: 420, h: 48, outside: 'it stands on the edge of the sheet' }), [
  label('x_pityLab', '当前保底值100%', { size: 18, tone: 'title', x: 14, centerY: 0 }),
  bar('x_pityBar', 220, { color: 'gold', label: 'x_pityNum', words: '100/100', x: 178, centerY: 0, h: 24 }),
  // What one more piece adds.
  image('x_pityNextBar', 'PublicSource/goldBar.png', {
    kind: 'goldBar',
    x: 182,
    centerY: 0,
    w: 220,
    h: 16,
    alpha: 0.3,
  }),
]);

/** The two tabs of the smithy's window, chosen and not. */
const windowTabs = Object.fromEntries(
  [
    { sign: 'anvil:dusk', word: '锻造' },
    { sign: 'winged-sword:gold', word: '神兵' },
  ].flatMap((shows, i) => [0, 1].map((state) => [`EquipForging/forge_tab${i + 1}_${state}.png`, shows])),
);

const around = [
  flatList('x_classList', { cell: 'EquipForging/EquipFgBtnItem', gap: -1, x: 12, top: 76, bottom: 30, w: 112 }),
  iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { right: 28, y: 16, w: 42, area: [64, 64] }),
  iconButton('x_fenJieBtn', 'EquipForging/takeApart.png', {
    kind: 'sign',
    sign: 'crystal-cluster:pink',
    words: '分解',
    right: 36,
    bottom: 170,
  }),
  iconButton('x_pityBtn', 'EquipForging/pityChest.png', {
    kind: 'chest',
    quality: 5,
    words: '保底',
    dot: 'x_pityRed',
    right: 32,
    bottom: 60,
  }),
  image('x_anvil', 'EquipForging/anvil.png', {
    kind: 'thing',
    sign: 'anvil:dusk',
    also: windowTabs,
    centerX: 0,
    bottom: 10,
    w: 250,
    h: 250,
  }),
  box('x_mcBox', [], { x: 330, bottom: 170, w: 1, h: 1, hidden: true }),
  box('x_iconBox', [iconButton('x_icon', 'image/PropIcon/props44.png', { centerX: 0, centerY: 0, w: 120 })], {
    centerX: 0,
    bottom: 280,
    w: 140,
    h: 150,
  }),
  pity,
  rules,
];

/**
 * The one rectangle of the three job states. Change it here, not in a single box, or the controls
 * will jump when the state changes. Placed at 16, it ends at 648 of the group's 664.
 */
const FOOT = { x: 0, y: 0, w: 632, h: 54 } as const;
/**
 * The only state without a hidden flag, so it is what the page shows at first.
 */
const idle = box(
  'x_idleBox',
  [
    hbox(
      '',
      [
        text('单件耗时:', 'caption'),
        label('x_time', '59分59秒', 'strong'),
        label('x_vipLab', '(-30秒vip特权)', 'good'),
      ],
      { gap: 6, x: 0, centerY: 0 },
    ),
    button('x_btn', 'yellow', '锻造', { dot: 'x_btnRed', name: 'guide030', right: 0, y: 0 }),
  ],
  FOOT,
);
/**
 * The hidden flag comes after the spread of FOOT, which adds it without touching the shared
 * constant.
 */
const running = box(
  'x_conductBox',
  [
    bar('x_jobBar', 300, { label: 'x_jobLab', words: '99件，剩余59分59秒', h: 28, x: 0, centerY: 0 }),
    button('x_stopBtn', 'red', '终止', { small: true, right: 170, y: 4 }),
    button('x_speedBtn', 'yellow', '加速制炼', { right: 0, y: 0 }),
  ],
  { ...FOOT, hidden: true },
);
/**
 * The whole box takes the touch, so a tap beside the underlined word counts as well.
 */
const noDrawing = box(
  'x_gotoBox',
  [
    hbox(
      '',
      [
        text('点击前往', 'strong'),
        text('珍宝阁', { bold: true, tone: 'quality2', underline: true }),
        text('购买图纸', 'strong'),
      ],
      { gap: 4, centerX: 0, centerY: 0 },
    ),
  ],
  { ...FOOT, hidden: true, touch: true },
);

/** The smithy. */
export default figurePanel({ ground: roomGround('smithy'), title: '锻坊', window: ['锻造', '神兵'] }, around, [
  group(
    [
      inset(list('x_list', { cell: 'EquipForging/EquipFgList', rows: 1, w: 636, h: 128, centerX: 0 }), {
        pad: 6,
        top: 8,
        h: 140,
      }),
      row(
        [
          list('x_costList', { cell: 'EquipForging/EquipFgProp', rows: 1, w: 336, h: 146 }),
          column([text('品质几率', 'heading'), odds, label('x_addLab', '+本次提升27%', { style: 'good' })], {
            gap: 14,
          }),
        ],
        { left: 12, top: 156, gap: 16 },
      ),
      group([idle, running, noDrawing], { left: 16, top: 308 }),
    ],
    { w: 664, h: 368 },
  ),
]);
