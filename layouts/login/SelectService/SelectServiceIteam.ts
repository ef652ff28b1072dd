import { cell, image, label } from '../../kit/index.ts';

/** A group of servers. */
export default cell(156, 56, [
  image('bg', 'PublicImage/Img_public_tabBtn2.png', {
    left: 0,
    right: 0,
    top: 0,
    h: 50,
    touch: true,
    kind: 'closedTab',
    also: { 'PublicImage/Img_public_tabBtn1.png': { kind: 'openTab' } },
  }),
  label('nameLabel', '最近登录', { bold: true, align: 'center', left: 0, right: 0, top: 15 }),
]);
