import { getInstance } from '../../core/registry.ts';
import type { SDKBTMEROLKVET } from './SDKBTMEROLKVET.ts';

/** The channel through which this edition is played. */
export const getSDK = (): SDKBTMEROLKVET => getInstance('SDKBTMEROLKVET');
