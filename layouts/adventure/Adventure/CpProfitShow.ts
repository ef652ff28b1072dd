/*
 * Takes the shared question popup as it is, with no options.
 */
import { question } from '../../shared/question.ts';

export default question();
