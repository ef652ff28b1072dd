/*
 * Registers the mishap tests for guides that begin at a new level.
 */
import { throughMishaps } from './newcomer.ts';

throughMishaps('level');
