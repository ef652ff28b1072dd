/*
 * Unwraps `info` from the argument and leaves the rest to `TipProp`; `type` is accepted but not
 * read.
 */
import { registerView } from '../../../core/registry.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { TipProp } from './TipProp.ts';

/** A currency in the bag. */
export class PackPropOrdinaryTip extends TipProp {
  constructor({ info }: { info: PropParsingTools; type: number }) {
    super(info);
  }
}
registerView('PackPropOrdinaryTip', PackPropOrdinaryTip);
