import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    FriendService: FriendService;
  }
}

/** The player's friends, and what he sees of other players. */
export class FriendService {
  /** Shows another player. */
  targetUser(_userId: number): void {}
}
register('FriendService', FriendService);
