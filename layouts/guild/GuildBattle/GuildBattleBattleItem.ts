/*
 * Wraps the shared pairing in a list cell of the size that PAIRING dictates.
 */
import { cell } from '../../kit/index.ts';
import { PAIRING, pairing } from '../../shared/guildBattle.ts';

export default cell(PAIRING.w, PAIRING.h, pairing());
