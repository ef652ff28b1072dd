/*
 * Puts a trial's place parts over a full-size row ground.
 */
import { flatCell, rowGround } from '../../kit/index.ts';
import { trialPlace } from '../../shared/trialRank.ts';

export default flatCell(636, 114, [rowGround({ x: 0, y: 0, w: 636, h: 114 }), ...trialPlace]);
