/*
 * Lays out the head at fixed places; the caller chooses only the picture of the toggle button.
 */
import { button, iconButton, label, list, type Part, rowGround } from '../kit/index.ts';

/**
 * The heroes' list leaves equal margins in it: 22 + 550 + 22 = 594. The positions below don't
 * follow this number.
 */
export const RECOMMENDED_WIDTH = 594;

/** The name, the buttons and the heroes of a recommended line-up. */
export const recommendedHead = (toggle: string): Part[] => [
  rowGround(),
  label('x_title', '烈阳速攻流', { style: 'name', x: 20, y: 18 }),
  iconButton('x_Btn_1', toggle, { x: 538, y: 10, w: 40, area: [60, 56] }),
  label('x_details', '详情', { style: 'caption', bold: true, x: 492, y: 20, touch: true }),
  button('x_Btn_2', 'yellow', '试玩', { small: true, x: 346, y: 8 }),
  list('x_iconList', {
    cell: 'RecommendBattle/RecommendBattleIconItem',
    rows: 1,
    gap: 20,
    x: 22,
    y: 54,
    w: 550,
    h: 120,
  }),
];
