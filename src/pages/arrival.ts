import { timeLimit } from '../engine/timeLimit.ts';
import type { PageSettings } from './settings.ts';

/** Milliseconds in which the answer has to come. */
const TIMEOUT = 10_000;

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // Half an escape, mostly from an address that was cut short.
    return text;
  }
}

/** The parameters of an address. The last one of a name counts. */
function parametersOf(address: string): Record<string, string> {
  const parameters: Record<string, string> = {};
  const start = address.indexOf('?');
  for (const piece of start < 0 ? [] : address.slice(start + 1).split('&')) {
    const [key = '', value = ''] = piece.split('=');
    parameters[key] = decoded(value);
  }
  return parameters;
}

export function arrivalReport(address: string, appid: string): URLSearchParams {
  const { uid = '', channel = '', subchid = '', extInfo = '' } = parametersOf(address);
  return new URLSearchParams({
    who: uid,
    deviceid: '0',
    appid,
    serverid: '0',
    level: '0',
    channelid: channel,
    subchid: subchid === 'undefined' ? '' : subchid,
    type: 'arrive',
    power: '0',
    role_name: '0',
    server_name: '0',
    vip: '0',
    extInfo,
  });
}

/** Tells the channel's studio that a player has come. */
export async function reportArrival(address: string, { reportService, appid }: PageSettings): Promise<void> {
  if (!reportService) return;
  try {
    const reply = await fetch(`${reportService}/receive/point`, {
      method: 'POST',
      body: arrivalReport(address, appid),
      credentials: 'omit',
      // The page goes on to the game meanwhile.
      keepalive: true,
      signal: timeLimit(TIMEOUT),
    });
    if (reply.status === 200) console.log(await reply.text());
  } catch {
    // Without the report, the player goes on to the game all the same.
  }
}
