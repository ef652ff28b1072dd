/*
 * Registers a control that refuses to open and reports each kind of privilege as inactive. A
 * caller chooses whether the refusal is also told to the player.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { sayClosed } from '../city/places.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PrivilegedStoreService: PrivilegedStoreService;
  }
}

/** The store of privileges. */
export class PrivilegedStoreService extends BaseControl {
  /**
   * The result is false either way; `isTip` only adds the message.
   */
  override isCanOpen(isTip = false): boolean {
    if (isTip) sayClosed();
    return false;
  }
  isActivation(_kind: number): boolean {
    return false;
  }
  buyGift(_id: number): void {}
}
register('PrivilegedStoreService', PrivilegedStoreService);
