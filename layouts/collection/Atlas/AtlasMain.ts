/*
 * Board of the codex: a filter by class and two round buttons on top, an empty scroll area for the
 * cards, and a foot with the count and two buttons. Code fills `x_heroPanel`; the bonus button
 * stays hidden until code shows it.
 */
import { button, fullPanel, iconButton, inset, label, row, scroll, space } from '../../kit/index.ts';
import { CODEX_TABS, tabPictures } from '../../shared/codex.ts';
import { signFilter } from '../../shared/signFilter.ts';

/**
 * Words and sign for each tab picture, keyed by its path without an ending. The whole set is
 * handed to `x_recommendBtn` as further pictures, so removing it there would leave these tabs
 * undescribed.
 */
const also = tabPictures({
  'Atlas/list_tab1': ['英雄', 'visored-helm:steel'],
  'Atlas/list_tab2': ['皮肤', 'cape:violet'],
  'Atlas/list_tab3': ['圣物', 'jeweled-chalice:gold'],
  'Atlas/hero_tab1': ['详情', 'visored-helm:steel'],
  'Atlas/hero_tab2': ['传记', 'open-book:paper'],
  'Atlas/skin_tab1': ['立绘', 'cape:violet'],
  'Atlas/skin_tab2': ['模型', 'crossed-swords:steel'],
});

/** The board of the codex, with the cards of heroes or of skins. */
export default fullPanel(
  {
    title: { as: 'x_title', text: '英雄图鉴' },
    window: CODEX_TABS,
    foot: [
      label('x_count', '已收集 30/30', 'heading'),
      button('x_bonusBtn', 'blue', '图鉴加成', { hidden: true, sample: true }),
      button('x_battleBtn', 'yellow', '布阵'),
    ],
  },
  [
    row(
      [
        signFilter('class', { x: 26, y: 12 }),
        space,
        iconButton('x_supportBtn', 'Hero/HeroMain/img_support.png', {
          kind: 'roundButton',
          sign: 'three-friends:gold',
          words: '助战',
          w: 62,
          dot: 'x_supportBtnRed',
        }),
        iconButton('x_recommendBtn', 'Hero/HeroMain/img_recommend.png', {
          kind: 'roundButton',
          sign: 'open-book:paper',
          words: '攻略',
          w: 62,
          also,
        }),
      ],
      { h: 72 },
    ),
    inset(scroll('x_heroPanel', [])),
  ],
);
