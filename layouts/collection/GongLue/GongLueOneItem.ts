/*
 * Draws a chapter button as a single picture that can be swapped.
 */
import { cell, image } from '../../kit/index.ts';
import { tabPictures } from '../../shared/codex.ts';

/**
 * Keys stop before the suffix that the real file carries: the cell starts with strategy_5_1.png,
 * while its key here ends at strategy_5.
 */
const also = tabPictures({
  'image/strategy/strategy_1': ['入门', 'open-book:paper'],
  'image/strategy/strategy_2': ['养成', 'upgrade:jade'],
  'image/strategy/strategy_3': ['战斗', 'crossed-swords:steel'],
  'image/strategy/strategy_4': ['资源', 'two-coins:gold'],
  'image/strategy/strategy_5': ['阵容', 'three-friends:gold'],
});

export default cell(100, 100, [image('x_btn', 'image/strategy/strategy_5_1.png', { x: 0, y: 0, touch: true, also })]);
