/*
 * Reuses the shared question dialog, giving names to its title and buttons.
 */
import { question } from '../../shared/question.ts';

export default question({ names: { title: 'x_title', no: 'x_noBtn', yes: 'x_okBtn' } });
