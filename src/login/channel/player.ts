import { getGameObj } from '../../core/registry.ts';

/** What channel and log service hear of the player. */
export interface Player {
  /** Empty when nobody has logged in. */
  user_id: number | '';
  userLv: number;
  petName: string;
  vipLv: number;
  /** 1 for a new player. */
  isNew: number;
  /** Guild; 0: none. */
  association: number;
  serverId: number;
  getCurrencyNum(currency: number): number;
}

/** Nobody has logged in yet, or the game's own package is missing. */
export const player = (): Player | undefined => getGameObj('UserDataModel');
