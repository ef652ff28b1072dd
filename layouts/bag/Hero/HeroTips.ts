/*
 * Composes the view of one hero from constants that the default export puts together. The upper
 * part holds the hero's figure, his marks, the power plate and the browsing buttons, all in one
 * group laid over x_bg. The lower part is a column with level, attributes and skills. SCENERY
 * gives the edges to the picture, to the group over it and, widened by RIM, to the ground behind,
 * so a change there moves all three together. Positions in figure, marks, power and browsing count
 * from the edges of that group, not from the view.
 */
import {
  box,
  column,
  digits,
  grid,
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
  person,
  picture,
  ribbon,
  row,
  rowGround,
  sheet,
  space,
  text,
  view,
} from '../../kit/index.ts';

/** What the hero stands in: a picture on the upper part of the sheet. */
const SCENERY = { left: 38, right: 38, top: 176, bottom: 624 } as const;
/**
 * The ground's insets are those of SCENERY less this rim, and a smaller inset makes a larger
 * ground: left 38 - 8 = 30 and top 176 - 8 = 168, so 8 of it show around the picture on each side.
 */
const RIM = 8;

/**
 * x_heroBox is a point of 1 by 1 rather than a frame: its x of 322 is half of the 644 that x_bg is
 * wide, and what is put into it is scaled by 0.56. Since such a point gives nothing to press,
 * x_heroBoxMask takes the touches over the middle of the picture.
 */
const figure = [
  picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, bottom: 12, w: 380 }),
  image('x_image', '', { centerX: 0, bottom: 50, w: 300, h: 400 }),
  image('x_jianYing', 'Hero/HeroUpLv/img_jybg.png', { centerX: 0, bottom: 44, h: 400, hidden: true }),
  box('x_heroBox', [], { x: 322, bottom: 62, w: 1, h: 1, scale: 0.56, sample: person(24, { x: 0, y: 0, h: 680 }) }),
  image('x_heroBoxMask', '', { left: 150, right: 150, top: 40, bottom: 30, w: 0, h: 0, touch: true }),
];

/**
 * The stars and x_starBg are both centred and must move together: the strip reaches from 22 to 72
 * above the bottom, and the row of stars starts at 30, which is 8 above its lower edge.
 */
const marks = [
  group(
    [
      image('x_raceIcon', 'PublicImage/img_race_3.png', { x: 0, y: 0, w: 56 }),
      image('x_classes', 'PublicImage/img_class_1.png', { x: 64, y: 0, w: 56 }),
      label('x_heroType', '爆发输出/控制', { size: 18, bold: true, x: 0, y: 66 }),
    ],
    { x: 20, y: 30 },
  ),
  image('x_xianImg', 'HeroDengXian/img_dengxian_26.png', { right: 26, top: 62, w: 64, hidden: true }),
  image('x_starIcon', 'image/HeroStarts/herostarts4.png', { right: 20, top: 30 }),
  image('x_starBg', '', { centerX: 0, bottom: 22, w: 230, h: 50 }),
  hbox(
    'x_starGroup',
    numbered('x_starNum', 5, (as) => image(as, 'PublicImage/HeroStar/img_big_star_4.png')),
    { centerX: 0, bottom: 30 },
  ),
];

/**
 * The negative bottom lets 22 of the plate's 46 hang below the picture. The digits have 200 of the
 * 248 in width, with 24 free on either side, so they stay in the middle of the plate.
 */
const power = on(
  namePlate({
    as: 'x_powerBg',
    centerX: 0,
    bottom: -22,
    w: 248,
    h: 46,
    outside: 'it stands on the edge of the picture',
  }),
  [digits('x_power', 'x_fntRunTime', 'z86.4w', { font: 'POWER', size: 32, x: 24, y: 7, w: 200, pack: 'middle' })],
);

/** For the codex, which shows one hero after the other. */
const browsing = [
  iconButton('x_play', 'Hero/HeroUpLv/play.png', {
    kind: 'roundButton',
    sign: 'crossed-swords:steel',
    words: '演示',
    right: 20,
    top: 170,
    w: 62,
    hidden: true,
  }),
  iconButton('x_skin', 'Hero/HeroUpLv/x_skin.png', {
    kind: 'roundButton',
    sign: 'cape:violet',
    words: '皮肤',
    x: 20,
    y: 170,
    w: 62,
    hidden: true,
  }),
  pageArrow('x_leftBtn', { x: 20, bottom: 150, w: 54, mirrored: true, hidden: true }),
  pageArrow('x_rightBtn', { right: 20, bottom: 150, w: 54, hidden: true }),
];

/**
 * The key serves twice: 'hp' picks the file img_icon_hp.png and names the label x_hpLab. A new key
 * therefore needs an icon of that name. Caption and value share one label, so a new text for it
 * has to bring both.
 */
const attribute = (key: string, words: string): Part =>
  group([
    rowGround({ w: 310, h: 52 }),
    image('', `PublicImage/attIcon/img_icon_${key}.png`, { x: 14, y: 6 }),
    label(`x_${key}Lab`, words, { style: 'heading', x: 60, y: 13 }),
  ]);

/**
 * The widths are worked out to fit: two attributes of 310 and a gap of 12 make 632, and four skill
 * cells of 106 with three gaps of 30 make the 514 of x_skillList. A change to the size of
 * HeroTipsItem has to be carried over to that list.
 */
const details = column(
  [
    row(
      [
        text('等级', { style: 'heading', tone: 'caption' }),
        label('x_lvLab', '240', 'heading'),
        space,
        iconButton('x_attTipBtn', 'Hero/HeroUpLv/att.png', { kind: 'roundButton', sign: 'info:blue', w: 44 }),
      ],
      { h: 44 },
    ),
    grid(
      [
        attribute('hp', '生命 286450'),
        attribute('atk', '攻击 35820'),
        attribute('def', '防御 12640'),
        attribute('sp', '速度 862'),
      ],
      { columns: 2, gap: 12, gapY: 8 },
    ),
    label('x_skillTitle', '技能与天赋', { style: 'heading', tone: 'caption' }),
    list('x_skillList', { cell: 'Hero/HeroTipsItem', rows: 1, gap: 30, centerX: 0, w: 514, h: 106 }),
  ],
  { gap: 16, left: 44, right: 44, bottom: 230, h: 362 },
);

/** A hero at a glance. The codex shows it as a window, all others over the windows. */
export default view(
  [
    sheet({ left: 8, right: 8, top: 136, bottom: 202, touch: true }),
    listGround({
      left: SCENERY.left - RIM,
      right: SCENERY.right - RIM,
      top: SCENERY.top - RIM,
      bottom: SCENERY.bottom - RIM,
    }),
    image('x_bg', 'Hero/tipsGround.jpg', { kind: 'prospect', ...SCENERY, w: 644, h: 480 }),
    group([...figure, ...marks, power, ...browsing], { ...SCENERY, w: 0, h: 0 }),
    ribbon({ as: 'x_name', text: '瑶光仙子' }, { centerX: 0, top: 102, w: 330 }),
    group([details], { left: 0, right: 0, top: 0, bottom: 0, ground: 'silk' }),
    iconButton('x_backBtn', 'PublicImage/btn_public_return.png', { name: 'smallPanelBack', x: 0, bottom: 100 }),
  ],
  { ground: 'scenery' },
);
