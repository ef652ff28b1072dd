import { cell, image } from '../../kit/index.ts';
import { rankRow } from '../../shared/rank.ts';

/** The hero whom a row ranks, between the player's name and his score. */
export const rankedHero = image('x_heroIcon', '', { x: 392, y: 14, w: 76, h: 76 });

export default cell(640, 108, [...rankRow({ room: 178 }), rankedHero]);
