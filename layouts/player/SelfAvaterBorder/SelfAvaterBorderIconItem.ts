import { cell, dot, image, label } from '../../kit/index.ts';

/** A tab of a `tabList`, whose tabs code decides on. */
export default cell(125, 46, [
  image('x_btn', 'PublicImage/Img_public_tabBtn2.png', { left: 0, right: 0, h: 46, touch: true }),
  label('x_lab', '聊天气泡', { bold: true, tone: 'caption', align: 'center', top: 13 }),
  dot('x_headRed', { right: -8, top: -8 }),
]);
