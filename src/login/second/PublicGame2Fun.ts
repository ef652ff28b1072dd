import { getGameObj, getInstance, register } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { guard } from '../../engine/report.ts';
import { activities } from './facade/activities.ts';
import { isForLater } from './facade/answers.ts';
import { contests } from './facade/contests.ts';
import { growth } from './facade/growth.ts';

const locked = { ...growth, ...contests, ...activities };
type Facade = typeof locked;

const Answers = class {} as new () => Facade;

const currentLogin = () => getGameObj('UserService')?.userData;

/**
 * The way from the first package into the second: `getInstance('PublicGame2Fun').isMaidRun()`. Until the service that
 * knows the answer is there, it is that of a locked feature.
 */
export class PublicGame2Fun extends Answers {
  readonly #providers = new Map<keyof Facade, object>();
  /** Calls that came too early. What the next login tells has them already. */
  #early: { login: unknown; call: () => void }[] = [];
  isThere = false;

  constructor() {
    super();
    for (const name of Object.keys(locked) as (keyof Facade)[]) this.#lock(name);
  }
  #lock(name: keyof Facade): void {
    const wait = (...given: never[]) => this.#wait(() => (this[name] as (...given: never[]) => void)(...given));
    Object.assign(this, { [name]: isForLater(locked[name]) ? wait : locked[name] });
  }
  #wait(call: () => void): void {
    this.#early.push({ login: currentLogin(), call });
  }
  /** For news that concern features of both packages: at once, or as soon as the second one is there. */
  whenThere(call: () => void): void {
    if (this.isThere) call();
    else this.#wait(call);
  }
  /** The services are there, and know what the login has told. */
  catchUp(): void {
    this.isThere = true;
    TimeUtil.isDayHeld = false;
    const login = currentLogin();
    const calls = this.#early.filter((it) => it.login === login);
    this.#early = [];
    for (const { call } of calls) guard('early call', call);
  }

  provide(name: keyof Facade, provider: object): void {
    this.#providers.set(name, provider);
  }
  /** The provider belonged to a player who has left. */
  forget(provider: object): void {
    for (const [name, it] of this.#providers) {
      if (it !== provider) continue;
      this.#providers.delete(name);
      this.#lock(name);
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
