/*
 * Lays out a hero's wardrobe. The figure stands in the upper part, and a sheet below holds the row
 * of skins, the validity and bonuses of a skin, its cost and the button to wear it. Name, stars
 * and side buttons float above the sheet.
 */
import {
  box,
  button,
  group,
  hbox,
  iconButton,
  image,
  label,
  list,
  listGround,
  pageArrow,
  picture,
  ribbon,
  roomGround,
  sheet,
  view,
} from '../../kit/index.ts';
import { heroFigure, roundButton } from '../../shared/heroStage.ts';

/**
 * Captions and values share these settings, so their lines face each other at a step of 20 + 12 =
 * 32.
 */
const twoLines = { size: 20, leading: 12, y: 234 } as const;
/**
 * The arrows start hidden; code has to show them.
 */
const arrow = { y: 86, w: 44, hidden: true } as const;

const onSheet = [
  listGround({ x: 0, y: 0, w: 664, h: 220 }),
  list('x_list', { cell: 'HeroSkin/HeroSkinList', rows: 1, centerX: 0, y: 8, w: 640, h: 204 }),
  pageArrow('x_leftBtn', { x: 0, mirrored: true, ...arrow }),
  pageArrow('x_rightBtn', { right: 0, ...arrow }),
  label('x_lab1', '有效期\n属性', { ...twoLines, tone: 'caption', x: 16 }),
  label('x_lab2', '永久\n生命加成+1500   攻击加成+180', { ...twoLines, bold: true, x: 96 }),
  hbox(
    'x_costBox',
    [
      image('x_buyIcon', 'image/smallIcon/smallIcon1_1.png', { w: 36 }),
      label('x_buyCost', '踏雪寻梅×1', 'strong'),
      label('x_myHave', '拥有：0', 'good'),
    ],
    { x: 16, y: 314, gap: 10 },
  ),
  button('x_wearBtn', 'yellow', '穿戴', { right: 16, y: 306, w: 200, dot: 'x_wearBtnRed' }),
];

/**
 * The bottom of 640 equals the top of the sheet, 202 + 438, so the stand rests just above it.
 * Change them together.
 */
const above = { left: 0, right: 0, top: 104, bottom: 640, w: 0, h: 0 } as const;
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 } as const;

/**
 * x_eye stays outside x_box, so it remains on screen when that box is hidden.
 */
export default view([
  { ...roomGround('wardrobe'), as: 'x_image' },
  box(
    'x_stage',
    [picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, bottom: 19, w: 380 }), heroFigure('x_heroBox')],
    above,
  ),
  box(
    'x_box',
    [
      sheet({ left: 8, right: 8, bottom: 202, h: 438 }),
      group(onSheet, { x: 28, bottom: 244, w: 664, h: 360, ground: 'silk' }),
      ribbon({ as: 'x_name', text: '踏雪寻梅' }, { centerX: 0, top: 102, w: 330 }),
      image('x_starIcon', 'image/HeroStarts/herostarts4.png', { right: 24, y: 124 }),
      iconButton('x_tips', 'PublicImage/public_wenHao.png', { x: 536, y: 116, w: 44 }),
      roundButton('x_totalBtn', '总属性', 'upgrade:jade', { x: 28, y: 190, w: 68 }),
      roundButton('x_storyBtn', '故事', 'open-book:paper', { x: 28, y: 280, w: 68 }),
      label('x_count', '已拥有 2/3', { bold: true, align: 'right', right: 24, bottom: 648, w: 160 }),
    ],
    WHOLE,
  ),
  iconButton('x_eye', 'HeroSkin/img_skin_7_1.png', { right: 28, y: 190, w: 68 }),
]);
