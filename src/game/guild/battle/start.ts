/*
 * Connects the guild battle to the rest of the game when the module is loaded. Server pushes are
 * routed to the battle's services, and the battle gets its entrances, its share in the heroes'
 * power, its lineup and its fight type. The callbacks look up their services only when called, so
 * registration needs no instances.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { goTo, leadTo } from '../../city/places.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { isMember } from '../hall/membership.ts';
import { enterGuildPlace } from '../hall/places.ts';
import { guildAttack } from './lineups.ts';

const battle = () => getInstance('GuildBattleService');

takePush(1000249, 'GuildBattleService');
takePush(1000250, 'GuildBattleBoxes', 'boxMsgCall');
takePush(200500, 'GuildBattleService', 'fightSocket');
takePush(200501, 'GuildBattleBoxes', 'boxDrawCall');
takePush(200502, 'GuildBattleService', 'battleOver');
takePush(200503, 'GuildBattleService', 'rushBuff');

/** Opens the guild battle, or the list of guilds for a player without one. */
function openBattle(): void {
  if (isMember()) getInstance('ViewControl').addPanel('GuildBattleControl');
  else goTo('guild');
}
leadTo('guildBattle', openBattle, () => battle().getRedPoint());
enterGuildPlace('battle', {
  open: openBattle,
  hasRed: () => battle().getRedPoint(),
  events: [MsgCMD.GUILD_BATTLE_RED],
});

// Counts only in guild battles; for other fights it returns undefined. `getBuffAdd` gives a
// fraction, the share wants percent: 0.25 becomes 25 for HP, attack and defence alike.
sharePower('guildBattle', (_hero, { fightType }) => {
  if (fightType !== FightCMD.GUILD_BATTLE) return undefined;
  const percent = 100 * battle().getBuffAdd();
  return { percent: [{ hpPercent: percent, atkPercent: percent, defPercent: percent }] };
});
offerLineup(guildAttack);
enterFightType(FightCMD.GUILD_BATTLE, {
  name: () => T.GUILDBATTLENAME1,
  progress: () => battle().getChangeNum(),
  report: (result) => getInstance('GuildBattleAttacks').challenge(result),
  hasNextFight: () => false,
  wayBack: openBattle,
});
