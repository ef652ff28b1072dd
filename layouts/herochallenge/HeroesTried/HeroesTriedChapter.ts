import { flatList, iconButton, picture, ribbon, view } from '../../kit/index.ts';

/** The heroes-tried chapters, side by side. */
export default {
  ...view([
    picture('HeroesTried/HeroesTried_bg1.jpg', {
      left: 0,
      bottom: 0,
      touch: true,
      outside: 'a taller screen shows more of it',
    }),
    ribbon('武林传奇', { centerX: 0, top: 112, w: 380 }),
    iconButton('x_explain', 'PublicImage/img_tip_btn.png', { right: 36, top: 126, w: 42, area: [64, 64] }),
    flatList('x_panel1', {
      cell: 'HeroesTried/HeroesTriedChapterList',
      columns: 2,
      gap: 4,
      x: 4,
      top: 200,
      bottom: 200,
      w: 712,
    }),
  ]),
  shown: 'panel' as const,
};
