import { box, image, label, picture, view } from '../../kit/index.ts';

const fill = { x: 100, y: 1192, w: 520, h: 12 };

/** Code moves the bar and the hint with the height of the screen. */
export default view([
  box(
    '',
    [
      // Seen only until the picture has arrived; taller screens reach beyond the box.
      picture('PublicImage/img_black_mask80.png', {
        left: 0,
        right: 0,
        top: -300,
        bottom: -300,
        outside: 'taller screens show it',
      }),
      image('bg', '', { x: 0, y: 0, w: 720, h: 1280, touch: true, sample: 'HtmlRes/loadBg0.jpg' }),
      image('barBg', 'HtmlRes/barBg.png', { kind: 'barGround', x: 96, y: 1188, w: 528, h: 20 }),
      image('bar', 'HtmlRes/barImg.png', { ...fill, sample: { width: 312 } }),
      image('barMask', '', fill),
      label('tip', '资源加载中...', { bold: true, align: 'center', x: 20, y: 1150, w: 680 }),
    ],
    { centerX: 0, centerY: 0 },
  ),
]);
