import { guard } from '../engine/report.ts';
import type { MsgCMD, MsgCMDCore } from './events.ts';

/** What the events of the areas carry, by name; those that carry nothing are left out. Areas merge theirs in. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by merging
export interface EventData {}

type Tables = typeof MsgCMD & typeof MsgCMDCore;
type DataOf<K> = K extends keyof EventData ? EventData[K] : undefined;

/** Every event with its datum: `recvMsg(...[cmd, data]: Received)` knows the type of `data` once `cmd` is compared. */
export type Received = { [K in keyof Tables]: [cmd: Tables[K], data: DataOf<K>] }[keyof Tables];
export type EventId = Tables[keyof Tables];
type DatumOf<C extends EventId> = Extract<Received, [C, unknown]>[1];

export interface Subscriber {
  recvMsg(...received: Received): void;
}

const subscribers = new Map<EventId, readonly Subscriber[]>();

/** Tells those who subscribed that something happened. Sender and receivers do not know each other. */
export const Message = {
  send<C extends EventId>(
    cmd: C,
    ...[data]: undefined extends DatumOf<C> ? [data?: DatumOf<C>] : [data: DatumOf<C>]
  ): void {
    for (const subscriber of subscribers.get(cmd) ?? []) {
      // An earlier subscriber may have ended this subscription, mostly by closing a view.
      if (!subscribers.get(cmd)?.includes(subscriber)) continue;
      guard(`${subscriber.constructor.name}.recvMsg`, () => subscriber.recvMsg(...([cmd, data] as Received)));
    }
  },

  add(cmd: EventId, subscriber: Subscriber): void {
    const there = subscribers.get(cmd) ?? [];
    if (!there.includes(subscriber)) subscribers.set(cmd, [...there, subscriber]);
  },

  remove(cmd: EventId, subscriber: object): void {
    const left = subscribers.get(cmd)?.filter((it) => it !== subscriber);
    if (left?.length) subscribers.set(cmd, left);
    else subscribers.delete(cmd);
  },

  /** Ends all subscriptions of this subscriber. */
  forget(subscriber: object): void {
    for (const cmd of [...subscribers.keys()]) Message.remove(cmd, subscriber);
  },

  /** Subscriptions there are, for tests that look for leaks. */
  get count(): number {
    return [...subscribers.values()].reduce((sum, it) => sum + it.length, 0);
  },
};
