/*
 * Registers a service that reports no red dot: `allRed` is a constant false.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadingTitleService: LeadingTitleService;
  }
}

/** Titles. */
export class LeadingTitleService {
  allRed(): boolean {
    return false;
  }
}
register('LeadingTitleService', LeadingTitleService);
