import { bar, box, digits, flatCell, image, label } from '../../kit/index.ts';

/** A hero who can join the line-up. */
export default flatCell(104, 120, [
  image('x_heroIcon', 'PublicImage/img_quality_00.png', {
    x: 5,
    y: 3,
    w: 94,
    touch: true,
    sample: 'image/HeroHead/hero12_5_6.png',
  }),
  image('x_mask', 'PublicImage/img_placed_mask.png', {
    kind: 'cover',
    x: 9,
    y: 7,
    w: 86,
    h: 86,
    alpha: 0.6,
    hidden: true,
  }),
  image('x_classImg', 'PublicImage/img_class_1.png', { x: 0, y: 0, w: 34 }),
  digits('x_fntBox', 'x_fntRunTime', '168', { x: 95, y: 8, w: 60, anchor: [1, 0], pack: 'end' }),
  image('x_selectImg', 'PublicImage/img_select_icon.png', { x: 28, y: 26, w: 48, hidden: true }),
  image('x_support', 'PublicImage/img_support1.png', { x: 4, y: 60, w: 34, hidden: true }),
  image('x_friend', 'PublicImage/img_friend.png', { kind: 'greenSeal', word: '友', x: 4, y: 60, w: 34, hidden: true }),
  box('x_hpBox', [bar('x_hp', 74, { h: 14 })], { x: 11, y: 85, hidden: true }),
  label('x_heroName', '降龙尊者', { size: 18, bold: true, align: 'center', x: 0, y: 101, w: 104 }),
]);
