/*
 * Announces a new level in up to three boxes below each other: the old and new level, the rewards,
 * and a feature that has opened. Each box has a name, so code can treat it as a whole. They are
 * given a width but no height.
 */
import {
  awardStrip,
  box,
  digits,
  image,
  label,
  listGround,
  namePlate,
  on,
  picture,
  popup,
  text,
} from '../../kit/index.ts';

/**
 * Width of the three boxes. What is centred in them is worked out from it, such as the award strip
 * with 16 at each side: 488 - 32 = 456.
 */
const W = 488;
/**
 * Both numbers are centred in 120 pixels, so they stay in balance when 99 turns to 100. On the
 * plate of 380 they leave 36 free at either end.
 */
const number = { font: 'POWER', size: 44, y: 14, w: 120, pack: 'middle' } as const;

export default popup({ title: '等级提升', paper: 'x_bgImg', strip: 'x_back' }, [
  box(
    'x_box1',
    [
      on(namePlate({ x: 54, y: 0, w: 380, h: 72 }), [
        digits('x_fntBox', 'x_fntRunTime', '128', { ...number, x: 36 }),
        picture('PublicSource/changeArrow.png', { kind: 'arrow', x: 170, y: 16, h: 40 }),
        digits('x_fntBox1', 'x_fntRunTime1', '129', { ...number, x: 224 }),
      ]),
    ],
    { w: W },
  ),
  box(
    'x_box2',
    [
      text('升级奖励', { style: 'heading', align: 'center', x: 0, y: 8, w: W }),
      listGround({ x: 0, y: 42, w: W, h: 126 }),
      awardStrip('x_list', { pack: 'middle', x: 16, y: 58, w: W - 32, sample: 2 }),
    ],
    { w: W },
  ),
  box(
    'x_box3',
    [
      label('x_txLab2', '新功能开启', { style: 'heading', align: 'center', x: 0, y: 8, w: W }),
      listGround({ x: 0, y: 42, w: W, h: 126 }),
      image('x_icon', '', { x: 18, y: 61, w: 88, h: 88 }),
      label('x_txLab3', '每日试炼', { style: 'name', x: 120, y: 58 }),
      label('x_txLab4', '128级开启', { style: 'bad', right: 20, y: 61 }),
      label('x_txLab5', '与同服高手切磋，名次越高，每晚的奖励越丰厚。', { size: 18, lines: 2, x: 120, y: 98, w: 350 }),
    ],
    { w: W },
  ),
]);
