/*
 * Registers the way to the trials panel, with isTrialWaiting as its check.
 */
import { getInstance } from '../../core/registry.ts';
import { leadTo } from '../city/places.ts';
import { isTrialWaiting } from './hub/trials.ts';

leadTo('trials', () => getInstance('ViewControl').addPanel('TrialControl'), isTrialWaiting);
