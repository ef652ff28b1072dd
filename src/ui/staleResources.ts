import { channel } from '../core/channel.ts';
import { deploy } from '../core/deploy.ts';
import { Http } from '../core/Http.ts';
import { getGameObj } from '../core/registry.ts';

/** The resources that belong to this code. */
const EXPECTED = '.231123';
/** After the start, in ms. */
export const RESOURCE_CHECK = 30_000;

/** Tells the people who look after the game when players get resources of another date. */
export function reportStaleResources(): void {
  if (deploy.source !== 'ZELWA' || deploy.vday === EXPECTED) return;
  const player = getGameObj('UserDataModel') as { user_id: number } | undefined;
  const got = `${channel.resPath}${deploy.vday}_${channel.channelid}_${player?.user_id}`;
  Http.clientLog(`${EXPECTED}_version_Error:${got}`);
}
