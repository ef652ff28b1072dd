import { dot, flatCell, hbox, image, label, text } from '../../kit/index.ts';

/** What is drawn from. Below it stands when the next draw is free. */
export default flatCell(
  116,
  126,
  [
    image('x_bg', 'PublicImage/img_quality_00.png', { x: 11, y: 3, w: 94, touch: true }),
    image('x_icon', 'RecruitMount/RecruitMount1.png', { x: 26, y: 18, w: 64 }),
    image('x_select', 'PublicImage/img_select.png', { x: 8, y: 0, w: 100, h: 100 }),
    hbox('x_timeBox', [label('x_time', '00:00:00', { size: 18, tone: 'good' }), text('免费', { size: 18 })], {
      ...{ x: 58, y: 104, anchor: [0.5, 0] },
    }),
    dot('x_red', { right: 4, top: 0 }),
  ],
  'azure',
);
