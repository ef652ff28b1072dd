import { getGameObj, type Instances } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import type { Replies } from '../schema/types.ts';

/** Services with a method that takes the push of a command. */
type Taker<Command extends keyof Replies, Method extends string> = {
  [K in keyof Instances]: Instances[K] extends { [M in Method]: (push: Replies[Command]) => void } ? K : never;
}[keyof Instances];

const bindings: [command: number, service: string, method: string][] = [];

/**
 * An area says in its `start.ts` which service takes a push that comes after every login:
 *
 *     takePush(1000203, 'PropsConfig');
 */
export function takePush<Command extends keyof Replies, Method extends string = 'getMsgCall'>(
  command: Command,
  service: Taker<Command, Method>,
  method: Method = 'getMsgCall' as Method,
): void {
  bindings.push([command, service, method]);
}

/** Makes a service's method the listener of a push. One that isn't there yet leaves the push waiting. */
export function bindPush(command: number, service: string, method = 'getMsgCall'): void {
  const instance = getGameObj(service) as Record<string, (push: object) => void> | undefined;
  const handler = instance?.[method];
  if (instance && handler) SocketControl.addListener(command, handler, instance);
  else if (instance) console.warn(`${service} has no ${method} for push ${command}`);
}

export function bindAreaPushes(): void {
  for (const binding of bindings) bindPush(...binding);
}
