/*
 * Registers a service with two calls that return nothing and change no state, so callers get no
 * answer from either.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeveAddTipUiService: LeveAddTipUiService;
  }
}

/** The celebration of a new level. */
export class LeveAddTipUiService {
  addAward(_from: number, _to: number): void {}
  isFightView(): void {}
}
register('LeveAddTipUiService', LeveAddTipUiService);
