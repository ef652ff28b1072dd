/*
 * Gives the place `bag` two callbacks that fetch `PackService` when they run.
 */
import { getInstance } from '../../core/registry.ts';
import { leadTo } from '../city/places.ts';

leadTo(
  'bag',
  () => getInstance('PackService').intoPackView(),
  () => getInstance('PackService').allRed(),
);
