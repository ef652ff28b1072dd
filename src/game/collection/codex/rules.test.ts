/*
 * Pins down the numbers of the zoom slider and the places of cards on the board.
 */
import { expect, test } from 'vitest';
import { CARD, type Card, HEADER_HEIGHT, layOut } from './boardPlaces.ts';
import { onTrack, zoomAt } from './zoom.ts';

// At 100 the knob is 91 above the middle: 50 * 91 / 183 is 24.8, cut to 24, hence 1.24.
test.each([
  [2, 1.5],
  [100, 1.24],
  [181, 1.02],
  [194, 1],
  [195, 0.99],
  [380, 0.5],
])('the knob at %d zooms to %d', (y, zoom) => expect(zoomAt(onTrack(y))).toBe(zoom));

test('a row that is not full still counts, and an empty group leaves no gap', () => {
  const group = (quality: number, count: number) => ({ quality, cards: Array<Card>(count).fill({} as Card) });
  const { headers, cards } = layOut([group(5, 6), group(4, 0), group(3, 1)]);
  expect(headers.map(({ y }) => y)).toEqual([0, HEADER_HEIGHT + 2 * CARD.stepY]);
  // Index 5 is the second card of the second row.
  expect(cards[5]).toMatchObject({ x: CARD.stepX, y: HEADER_HEIGHT + CARD.stepY });
});
