/*
 * Shows one level, with its awards on the left and its state on the right. The right side has
 * alternatives for one place: the cost with the challenge button, a line saying that the level
 * before must be passed, or the tower level needed with a button to go there. That last button
 * lands at 283 + 53 = 336 and 56 + 28 = 84, right on the challenge button, so only one of them
 * should show.
 */
import { awardStrip, box, button, flatCell, hbox, image, label, rowGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/**
 * The icon starts with picture 11, so only 12 to 15 are listed as its other pictures.
 */
const grades = Object.fromEntries([12, 13, 14, 15].map((number) => [`DayCopy/DayCopy${number}.png`, {}]));

/** A level of a dungeon, with what it brings and the next step. */
export default flatCell(479, 142, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_icon', 'DayCopy/DayCopy11.png', { x: 14, y: 10, w: 52, also: grades }),
  image('x_iconNum', 'PublicImage/img_select_icon.png', { x: 40, y: 34, w: 32, hidden: true }),
  label('x_name', '第28关 云栖古道', { style: 'heading', x: 80, y: 24 }),
  awardStrip('x_list', { size: 62, x: 16, y: 70, w: 280 }),
  box('x_costBox', [costLine({ words: '50', centerX: 0, y: 0 })], { x: 336, y: 44, w: 127, h: 36, hidden: true }),
  button('x_btn', 'yellow', '挑战', { small: true, x: 336, y: 84, dot: 'x_red' }),
  label('x_openLab1', '通关上一关开启', {
    style: 'caption',
    size: 18,
    align: 'right',
    x: 296,
    y: 100,
    w: 168,
    hidden: true,
  }),
  box(
    'x_openBox',
    [
      hbox(
        '',
        [
          label('x_openLab3', '通天塔第', { style: 'caption', size: 18 }),
          label('x_openLab4', '120', { size: 18, bold: true, tone: 'bad' }),
          label('x_openLab5', '关开启', { style: 'caption', size: 18 }),
        ],
        { gap: 2, x: 0, y: 0, w: 180, pack: 'end' },
      ),
      button('x_openBtn', 'green', '前往', { small: true, x: 53, y: 28 }),
    ],
    { x: 283, y: 56, hidden: true },
  ),
]);
