import { registerView } from '../../core/registry.ts';
import { itemType } from '../bag/items/itemType.ts';
import { TipProp } from '../bag/tips/TipProp.ts';

declare module '../../core/registry.ts' {
  interface Views {
    HeroTips: typeof HeroTips;
  }
}

/** A hero: until it has a tip of its own, that of any other thing. */
export class HeroTips extends TipProp {
  constructor({ heroId }: { heroId: number; isConfig: boolean }) {
    super({ id: heroId, type: itemType.hero });
  }
}
registerView('HeroTips', HeroTips);
