import { registerView } from '../../core/registry.ts';
import { itemType } from '../bag/items/itemType.ts';
import { TipProp } from '../bag/tips/TipProp.ts';

declare module '../../core/registry.ts' {
  interface Views {
    TipSoul: typeof TipSoul;
  }
}

interface Soul {
  /** The player's own one; 0 for one of the tables. */
  soulId: number;
  id: number;
  isConfig: boolean;
  isGet: number;
}

/** A war soul: until it has a tip of its own, that of any other thing. */
export class TipSoul extends TipProp {
  constructor({ id }: Soul) {
    super({ id, type: itemType.soul });
  }
}
registerView('TipSoul', TipSoul);
