/*
 * Takes the shared purchase popup of the pass with its defaults.
 */
import { passBuy } from '../../../shared/pass.ts';

export default passBuy();
