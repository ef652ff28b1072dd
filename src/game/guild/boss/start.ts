/*
 * Connects the guild boss to the rest of the game as soon as the module is loaded: its place in
 * the guild, its line-up and its type of fight. The entries reach the service inside functions, so
 * the boss's level is read when it is needed and not at loading. Saving the line-up starts the
 * fight, its report goes back to the service, and the way back leads to the boss's place.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { attackLineup } from '../../lineup/modes/owned.ts';
import { backToGuildPlace, enterGuildPlace } from '../hall/places.ts';
import { bossOfLevel } from './tables.ts';

const bosses = () => getInstance('GuildBossService');

takePush(1000299, 'GuildBossService');

enterGuildPlace('boss', {
  open: () => getInstance('ViewControl').addPanel('GuildBossControl'),
  hasRed: () => bosses().red(),
  events: [MsgCMD.GUILD_BOSS_MSG, MsgCMD.GUILD_BOSS_TASK, MsgCMD.GUILD_BOSS_TREA],
});

offerLineup(
  attackLineup(HeroDmblCMD.MPSLATTACK, {
    title: () => bossOfLevel(bosses().bosslv)?.name ?? '',
    enemy: () => npcSide(bossOfLevel(bosses().bosslv)?.npc ?? '', (id) => Table.get('associationBossNpcConfig', id)),
    afterSave: () => bosses().startFight(),
  }),
);

enterFightType(FightCMD.GUILD_BOSS, {
  name: () => T.MENPAISHILIAN,
  npcTable: 'associationBossNpcConfig',
  backdrop: () => 'map301.jpg',
  enemiesAreNpcs: () => true,
  // Camp 1 is the boss's side and begins with the hit points left to each unit; for the other camp
  // nothing is set here.
  setHp: (camp, { npcId }) => (camp === 1 ? bosses().bossHpById(npcId) : undefined),
  progress: () => bosses().challengeNum,
  report: (result) => bosses().challenge(result),
  wayBack: () => backToGuildPlace('boss'),
});
