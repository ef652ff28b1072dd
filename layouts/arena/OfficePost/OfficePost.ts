/*
 * Lays out the screen for contesting official posts. One list stands alone at the top and a
 * three-column list fills the space below, with the time left, the awards button and a star count
 * beside them. Both lists use the same cell, so a change to it shows in both.
 */
import {
  button,
  darkPlate,
  digits,
  iconButton,
  image,
  label,
  list,
  on,
  ribbon,
  roomGround,
  type Scene,
  text,
  times,
  view,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

const cell = 'OfficePost/OfficePostView';

/**
 * The first list ends at 180 + 296 = 476 and the second starts at 484. Three columns as wide as
 * the first list, with two gaps, fill the second: 3 * 208 + 2 * 28 = 680.
 */
export default {
  ...view([
    roomGround('court', 'head'),
    ribbon('官职争夺', { centerX: 0, top: 102, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    on(darkPlate({ x: 28, y: 250, w: 176, h: 72 }), [
      text('剩余时间:', { align: 'center', top: 10 }),
      label('x_time2', '6天23小时', { style: 'good', align: 'center', top: 40 }),
    ]),
    iconButton('x_recordBtn', 'OfficePost/awards.png', {
      kind: 'roundButton',
      sign: 'present:red',
      words: '奖励',
      x: 568,
      y: 196,
      w: 72,
      dot: 'x_red',
    }),
    on(darkPlate({ x: 528, y: 286, w: 152, h: 44 }), [
      image('', 'PublicImage/img_big_star_1.png', { x: 10, y: 4, w: 36 }),
      digits('x_fnt', 'x_fntRunTime', '35/35', { x: 48, y: 12, w: 96, pack: 'middle' }),
    ]),
    list('x_first', { cell, x: 256, y: 180, w: 208, h: 296, sample: [{}] }),
    list('x_others', {
      cell,
      columns: 3,
      gap: 28,
      gapY: 8,
      x: 20,
      w: 680,
      top: 484,
      bottom: 194,
      sample: times(6, () => ({})),
    }),
    button('x_battle', 'blue', '防守阵容', { right: 30, bottom: 118 }),
  ]),
  shown: 'panel',
} satisfies Scene;
