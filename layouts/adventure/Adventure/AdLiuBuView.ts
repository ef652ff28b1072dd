/*
 * Lays out the popup of a chance meeting: a half-length picture over a banner, with the stranger's
 * words on a plate.
 */
import { group, image, label, on, picture, popup, text } from '../../kit/index.ts';

/**
 * The picture is centred, with 134 on both sides, and the plate from y 380 covers its lowest 40.
 */
export default popup({ title: '路遇奇人', w: 640 }, [
  group([
    picture('Adventure1/adbg0.png', { kind: 'banner', x: 0, y: 0, w: 568, h: 420 }),
    image('x_img', 'image/skillIcon/halfimage304.png', { x: 134, y: 0, w: 300, h: 420 }),
    on(picture('Adventure/adbg1.png', { kind: 'rowGround', x: 0, y: 380, w: 568, h: 140 }), [
      text('请 留 步', { style: 'title', align: 'center', top: 18 }),
      label('x_lab', '仙友请留步！\n小仙有一问，答对便放你过去。', { size: 22, lines: 2, align: 'center', top: 62 }),
    ]),
  ]),
]);
