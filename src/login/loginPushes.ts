/** Hands the areas of both packages what the server sends after a login. They ask for it in their `start.ts`. */
import { getGameObj, type Instances, type Instances2 } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { guard } from '../engine/report.ts';
import type { Replies, UserModel } from '../schema/types.ts';

type Services = Instances & Instances2;
/** Services with a method that takes the push of a command. */
type Taker<Command extends keyof Replies, Method extends string> = {
  [K in keyof Services]: Services[K] extends { [M in Method]: (push: Replies[Command]) => void } ? K : never;
}[keyof Services];

type LoginReply = Replies[10002];
type LoginTaker = (user: UserModel, login: LoginReply) => void;

const bindings = new Map<keyof Replies, { service: string; method: string }>();
/** The functions of `takeLogin`, each with the login that it has last got. */
const loginTakers = new Map<LoginTaker, LoginReply | undefined>();

/** Makes a service the one listener of a push: `takePush(1000203, 'PropsConfig')`. */
export function takePush<Command extends keyof Replies, Method extends string = 'getMsgCall'>(
  command: Command,
  service: Taker<Command, Method>,
  method: Method = 'getMsgCall' as Method,
): void {
  const taken = bindings.get(command);
  if (taken && (taken.service !== service || taken.method !== method)) {
    throw new Error(`Push ${command} goes to ${taken.service}.${taken.method}: let that raise an event for the others`);
  }
  bindings.set(command, { service, method });
}

/**
 * `take` runs once for each login, when the player's record is there:
 *
 *     takeLogin((user) => getInstance2('FavorabilityService').setIntimacy(user.intimacyExp));
 */
export function takeLogin(take: LoginTaker): void {
  loginTakers.set(take, undefined);
}

/** Adds the listeners of all pushes. Called again for the second package, whose pushes wait until then. */
export function bindAreaPushes(): void {
  for (const [command, { service, method }] of bindings) {
    guard(`${service}.${method}`, () => {
      const instance = getGameObj(service) as Record<string, (push: object) => void> | undefined;
      if (!instance?.[method]) throw new Error(`Nobody takes push ${command}: is the service registered?`);
      SocketControl.addListener(command, instance[method], instance);
    });
  }
}

/** Runs the functions of `takeLogin`. Called again for the second package, but each function gets a login only once. */
export function handOutLogin(user: UserModel, login: LoginReply): void {
  for (const [take, last] of loginTakers) {
    if (last === login) continue;
    loginTakers.set(take, login);
    guard('login', () => take(user, login));
  }
}
