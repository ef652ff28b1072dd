/*
 * Jumps to `TO_INGOTS`, in a form that can be passed as a callback.
 */
import { getInstance } from '../../core/registry.ts';
import { TO_INGOTS } from '../city/places.ts';

export const toRecharge = (): void => getInstance('PackService').jumpView(TO_INGOTS);
