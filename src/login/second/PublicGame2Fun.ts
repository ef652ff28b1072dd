import { getGameObj, getInstance, register } from '../../core/registry.ts';
import { activities } from './facade/activities.ts';
import { contests } from './facade/contests.ts';
import { growth } from './facade/growth.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PublicGame2Fun: PublicGame2Fun;
  }
}

const locked = { ...growth, ...contests, ...activities };
type Facade = typeof locked;

const Answers = class {
  constructor() {
    Object.assign(this, locked);
  }
} as new () => Facade;

/**
 * The way from the first package into the second: `getInstance('PublicGame2Fun').isMaidRun()`. Until the service that
 * knows the answer is there, it is that of a locked feature.
 */
export class PublicGame2Fun extends Answers {
  readonly #providers = new Map<keyof Facade, object>();

  provide(name: keyof Facade, provider: object): void {
    this.#providers.set(name, provider);
  }
  /** The provider belonged to a player who has left. */
  forget(provider: object): void {
    for (const [name, it] of this.#providers) {
      if (it !== provider) continue;
      this.#providers.delete(name);
      Object.assign(this, { [name]: locked[name] });
    }
  }
}
register('PublicGame2Fun', PublicGame2Fun);

/** A service of the second package answers from now on: `setFunByName('PublicGame2Fun', 'refreshTotem', this)`. */
export function setFunByName<Name extends keyof Facade>(
  facade: 'PublicGame2Fun',
  name: Name,
  provider: { readonly [N in Name]: Facade[N] },
): void {
  const answer = provider?.[name] as unknown;
  if (!getGameObj(facade) || !(name in locked) || typeof answer !== 'function') {
    console.warn(`设置${name}失败`);
    return;
  }
  const instance = getInstance(facade);
  Object.assign(instance, { [name]: answer.bind(provider) });
  instance.provide(name, provider);
}
