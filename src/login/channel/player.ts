import { getGameObj, getInstance } from '../../core/registry.ts';
import { getSDK } from './getSDK.ts';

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

/** Occasions on which the channel hears of the player. */
export const occasion = { entered: 2, levelUp: 3, renamed: 4 } as const;

/** The power is for other editions. */
export function tellChannel(type: number, power = 0): void {
  const { server_id = 0, server_name = '' } = getInstance('SelectServiceService').nowService ?? {};
  getSDK().report(type, power, server_id, server_name, player());
}
