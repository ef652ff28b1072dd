import { deploy } from '../deploy.ts';
import { getGameObj } from '../registry.ts';

interface Battle {
  nowFightData?: string;
}

/** What the log service is told about the battle in progress; nothing before the battles have loaded. */
export function fightLog(message: string): string | undefined {
  const battle = getGameObj('FightService') as Battle | undefined;
  if (!battle) return undefined;
  const { user_id, serverId } = getGameObj('UserDataModel') ?? { user_id: 0, serverId: 0 };
  const log = battle.nowFightData || 'errorLog';
  return [`userId:${user_id}`, serverId, deploy.vday, message, deploy.source, log].join('#');
}
