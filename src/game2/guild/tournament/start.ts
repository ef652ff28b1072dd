/*
 * Ties the tournament to the rest of the game as a side effect of being imported; it exports
 * nothing. Server pushes are routed to the tournament's services, the place in the city opens its
 * panel, and the line-up and the replays are registered with the shared editor and battle.
 */
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { addWay } from '../../../game/bag/pack/ways.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { goTo, leadTo } from '../../../game/city/places.ts';
import { replayResult } from '../../../game/common/replays.ts';
import { isMember } from '../../../game/guild/hall/membership.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { tournamentLineup } from './lineup.ts';

takePush(33801, 'GuildYanWuService');
takePush(1000348, 'GuildYanWuService', 'openCall');
takePush(1000351, 'GuildYanWuService', 'endCall');
takePush(1000346, 'GuildYanWu64Service', 'recvScoketMsg');
takePush(1000347, 'GuildYanWu8Service', 'roundCall');
takePush(1000345, 'GuildYanWuJingCaiService', 'nextMatchCall');
takePush(1000349, 'GuildYanWuJingCaiService', 'supportCall');

leadTo(
  'sectTournament',
  () => {
    // Without a guild, the panel does not open.
    if (isMember(true)) getInstance('ViewControl').addPanel('GuildYanWuService');
  },
  () => getInstance2('GuildYanWuService').yanWuRed(),
);

addWay(4243, () => goTo('sectTournament'));

offerLineup(tournamentLineup);

enterFightType(FightCMD.GUILDYANWURECORD, {
  name: () => T.MENPAIZHENGBASAI,
  ...replayResult(),
  // Replays from the groups' bracket come back through this service too, not just those of the
  // last eight.
  wayBack: () => getInstance2('GuildYanWu8Service').backToMatch(),
});
