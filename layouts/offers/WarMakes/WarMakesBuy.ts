/*
 * Hands the shared purchase pop-up a named title picture and its word.
 */
import { passBuy } from '../../shared/pass.ts';

export default passBuy({ as: 'x_titleImg', path: 'WarMakes/WarMakes_dbTitle.png', word: '每日战令' });
