/*
 * A gift row with a flag for doubling over each of five awards.
 */
import { flatCell, image, numbered, on, type Part, text } from '../../kit/index.ts';
import { giftRow } from '../../shared/goods.ts';

/** From one thing of the award to the next. */
const STEP = 92;

/**
 * Numbers count from 1: the first flag is at 16, the fifth at 16 + 92 × 4 = 384.
 */
const doubled = (as: string, number: number): Part =>
  on(
    image(as, 'PublicSource/discount.png', { kind: 'discountFlag', x: 16 + STEP * (number - 1), y: 45, w: 56, h: 26 }),
    [text('双倍', { size: 18, bold: true, color: '#ffffff', centerX: -3, centerY: -1 })],
  );

export default flatCell(690, 150, [...giftRow({ title: '新服专属礼包' }), ...numbered('x_double', 5, doubled)]);
