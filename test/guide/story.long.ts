/*
 * Registers the mishap tests for guides that begin after a story.
 */
import { throughMishaps } from './newcomer.ts';

throughMishaps('story');
