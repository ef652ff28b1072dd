import { button, cell, image, label, rowGround } from '../kit/index.ts';

/** A place where a thing comes from. */
export default cell(582, 108, [
  rowGround({ w: 582, h: 108 }),
  image('x_icon', 'image/gainWay/way1.png', { kind: 'sign', sign: 'pagoda:red', left: 14, top: 14, w: 80 }),
  image('x_recommend', 'PublicImage/img_recommend.png', {
    kind: 'seal',
    word: '荐',
    left: 6,
    top: 6,
    w: 32,
    hidden: true,
  }),
  label('x_name', '通天塔第三十层', { style: 'heading', left: 112, top: 43 }),
  button('x_btn', 'blue', '前往', { small: true, right: 18, top: 38 }),
  label('x_lockLab', '通关解锁：第十二章', {
    size: 18,
    bold: true,
    tone: 'bad',
    align: 'right',
    right: 18,
    top: 14,
    w: 280,
  }),
]);
