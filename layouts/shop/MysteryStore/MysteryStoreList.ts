/*
 * Nodes are stacked in the order of the list: icon, number, grey mask, then the stamp, so that the
 * mask darkens the goods but not the stamp. The discount's words come after their flag and the
 * button's words after the button, for the same reason.
 */
import { box, digits, flatCell, hbox, iconButton, image, label, rowGround } from '../../kit/index.ts';

/**
 * Icon, box and mask must cover the same square. Its centre is 56 + 47 = 103, half of the cell's
 * 206, and the price is anchored there too.
 */
const TILE = { x: 56, y: 46, w: 94, h: 94 } as const;
/**
 * The number and its sign are two labels 12 apart, so the place fits one digit.
 */
const off = { size: 18, bold: true, color: '#ffffff' } as const;

/** Goods of the wandering merchant. What is bought is dark under its stamp. */
export default flatCell(206, 236, [
  rowGround({ as: 'x_bgg', x: 0, y: 0, w: 206, h: 236 }),
  image('x_zheImg', 'MysteryStore/discount.png', { kind: 'discountFlag', x: 4, y: 44, w: 52, h: 28 }),
  image('x_icon', 'image/PropIcon/props19.png', { ...TILE, touch: true }),
  box('x_mcBox', [], TILE),
  digits('x_fnt', 'x_fntRunTime', '300', { x: 62, y: 116, w: 84, pack: 'end' }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { ...TILE, hidden: true }),
  iconButton('x_btn', 'PublicImage/btn_pubilc_smYellow.png', { x: 39, y: 178 }),
  image('x_get', 'PublicImage/img_sellout.png', { x: 53, y: 68, hidden: true }),
  label('x_name', '九转还魂丹', { style: 'heading', tone: 'quality3', align: 'center', x: 4, y: 14, w: 198 }),
  label('x_zheLab', '8', { ...off, x: 14, y: 48 }),
  label('x_zheLab0', '折', { ...off, x: 26, y: 48 }),
  label('x_buyLab', '购 买', { bold: true, color: '#7e4819', align: 'center', x: 39, y: 187, w: 127 }),
  hbox(
    'x_costBox',
    [
      image('x_costIcon', 'image/smallIcon/smallIcon1_1.png', { w: 30 }),
      label('x_costNum', '12800', { size: 22, bold: true }),
    ],
    { gap: 4, x: 103, y: 159, anchor: 0.5 },
  ),
]);
