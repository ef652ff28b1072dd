import { getGameObj, getInstance } from '../../core/registry.ts';
import { getSDK } from './getSDK.ts';

/** What the channel and the log service are told of the player. */
export interface Player {
  /** Empty when nobody has logged in. */
  user_id: number | '';
  userLv: number;
  petName: string;
  vipLv: number;
  /** 1 for a new player. */
  isNew: number;
  /** The id of his guild; 0 if he has none. */
  association: number;
  serverId: number;
  getCurrencyNum(currency: number): number;
}

/** Undefined until the first package is loaded. */
export const player = (): Player | undefined => getGameObj('UserDataModel');

/** The occasions on which the channel is told of the player, as it numbers them. */
export const occasion = { entered: 2, levelUp: 3, renamed: 4 } as const;

/** Tells the channel of the player. Only other editions use the power. */
export function tellChannel(type: number, power = 0): void {
  const { server_id = 0, server_name = '' } = getInstance('SelectServiceService').nowService ?? {};
  getSDK().report(type, power, server_id, server_name, player());
}
