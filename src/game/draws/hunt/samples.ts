/*
 * Shows the sample of XunBaoTip with the ordinary hunt's service.
 */
import { getInstance } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = { XunBaoTip: () => getInstance('XunBaoService') };
