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
 * How the first package calls services of the second: `getInstance('PublicGame2Fun').isMaidRun()`. Until the service is
 * loaded, the call is answered as if its feature were locked.
 */
export class PublicGame2Fun extends Answers {
  readonly #providers = new Map<keyof Facade, object>();
  /** Calls that wait for their service. Another login drops them, because it tells their effect already. */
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
  /** Runs a call that concerns features of both packages, as soon as the second one is there. */
  whenThere(call: () => void): void {
    if (this.isThere) call();
    else this.#wait(call);
  }
  /** Runs the calls that have waited. The services are there now, and have taken what the login told. */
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
  /** Answers as for a locked feature again, because the provider belonged to a player who has left. */
  forget(provider: object): void {
    for (const [name, it] of this.#providers) {
      if (it !== provider) continue;
      this.#providers.delete(name);
      this.#lock(name);
    }
  }
}
register('PublicGame2Fun', PublicGame2Fun);

/** Lets a service answer a call from now on: `setFunByName('PublicGame2Fun', 'refreshTotem', this)`. */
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
