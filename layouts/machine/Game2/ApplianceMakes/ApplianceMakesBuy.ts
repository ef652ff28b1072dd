/*
 * Passes a title's name, picture path and word to the shared `passBuy`.
 */
import { passBuy } from '../../../shared/pass.ts';

export default passBuy({ as: 'x_bgTitle', path: 'ApplianceMakes/buyTitle.png', word: '机关战令' });
