import { channel } from '../core/channel.ts';
import { deploy } from '../core/deploy.ts';
import { Http } from '../core/Http.ts';
import { getGameObj } from '../core/registry.ts';

/** The date of the resources that belong to this code. */
const EXPECTED = '.231123';
/** Ms after the game's start at which the date is checked. */
export const RESOURCE_CHECK = 30_000;

/** Writes into the log service if the player's resources are of another date, for the people who run the game. */
export function reportStaleResources(): void {
  if (deploy.source !== 'ZELWA' || deploy.vday === EXPECTED) return;
  const player = getGameObj('UserDataModel') as { user_id: number } | undefined;
  const got = `${channel.resPath}${deploy.vday}_${channel.channelid}_${player?.user_id}`;
  Http.clientLog(`${EXPECTED}_version_Error:${got}`);
}
