/*
 * Keeps the listeners of each event type in the order in which they came and calls them one by one
 * through `guard`. Arrays are never changed in place: `#listen` and `#keep` put new ones into the
 * map, so `emit` can walk the one it began with.
 */
import { guard } from './report.ts';

interface Listener {
  call: (event: never) => void;
  owner: object | undefined;
  once: boolean;
}

/** Typed events whose listeners may come, go and fail while an event is being raised. */
export class Emitter<Events extends object> {
  #listeners: Map<keyof Events, readonly Listener[]> | undefined;

  /** `owner` becomes the listener's `this` and lets all of an owner's listeners be removed together. */
  on<K extends keyof Events>(type: K, call: (event: Events[K]) => void, owner?: object): this {
    return this.#listen(type, { call, owner, once: false });
  }

  once<K extends keyof Events>(type: K, call: (event: Events[K]) => void, owner?: object): this {
    return this.#listen(type, { call, owner, once: true });
  }

  off<K extends keyof Events>(type: K, call: (event: Events[K]) => void, owner?: object): this {
    return this.#keep(type, (it) => it.call !== call || it.owner !== owner);
  }

  offOwner(owner: object): this {
    // A map allows keys to be deleted while it is being walked.
    for (const type of this.#listeners?.keys() ?? []) this.#keep(type, (it) => it.owner !== owner);
    return this;
  }

  offAll(): this {
    this.#listeners = undefined;
    return this;
  }

  hears(type: keyof Events): boolean {
    return this.#listeners?.has(type) ?? false;
  }

  emit<K extends keyof Events>(type: K, event: Events[K]): void {
    for (const listener of this.#listeners?.get(type) ?? []) {
      // Skips a listener that an earlier one has just removed. One added meanwhile waits for the
      // next event.
      if (!this.#listeners?.get(type)?.includes(listener)) continue;
      // Removed before the call, so that raising the same event inside it doesn't call it again.
      if (listener.once) this.#keep(type, (it) => it !== listener);
      guard(`${this.constructor.name}: ${String(type)}`, () => listener.call.call(listener.owner, event as never));
    }
  }

  #listen(type: keyof Events, listener: Listener): this {
    this.#listeners ??= new Map();
    const before = this.#listeners.get(type) ?? [];
    // The first entry wins: `on` after `once` with the same function and owner still hears only
    // one event.
    const known = before.some((it) => it.call === listener.call && it.owner === listener.owner);
    if (!known) this.#listeners.set(type, [...before, listener]);
    return this;
  }

  #keep(type: keyof Events, wanted: (it: Listener) => boolean): this {
    const left = this.#listeners?.get(type)?.filter(wanted) ?? [];
    // Empty lists are deleted because `hears` only looks for the key.
    if (left.length) this.#listeners?.set(type, left);
    else this.#listeners?.delete(type);
    return this;
  }
}
