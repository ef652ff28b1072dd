/*
 * Runs the shared throughMishaps of the newcomer module for 'checkpoint'.
 */
import { throughMishaps } from './newcomer.ts';

throughMishaps('checkpoint');
