/*
 * Connects the realm to the rest of the game as soon as the module is loaded, and exports nothing.
 * It enters a push, a trial, two line-ups, a kind of fight and an affair of the assistant into
 * shared lists. Their callbacks run later and pass the work on to the realm service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { SHORTEST_IDLE } from '../../adventure/idle/income.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { lineupKind, offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { affairType, offerAffair } from '../../task/assistant/affairs.ts';
import { backToTrials, enterTrial } from '../hub/trials.ts';
import { realmAttack, realmDefence } from './lineups.ts';

/**
 * Looked up at each call, so loading this module doesn't require the service to exist yet.
 */
const realms = () => getInstance('SecretService');

takePush(1000206, 'SecretService');

enterTrial('secretRealm', {
  open: () => getInstance('ViewControl').addPanel('SecretControl'),
  hasRed: () => realms().allRed(),
  status: () => [T.SECRET_REALM, realms().config?.name ?? T.WU],
  events: [MsgCMD.SECRET_MSG, MsgCMD.SECRES_AWARD, MsgCMD.SECRET_COUNT],
});

offerLineup(realmAttack);
offerLineup(realmDefence);
offerTalismanSave(lineupKind.defence, {
  command: 30511,
  saved: (record) => realms().occupation.setDefenseMsg(record),
});

enterFightType(FightCMD.SECRET, {
  name: () => T.FIGHT_NAME_SECRET,
  npcTable: 'secretRankNpcConfig',
  enemies: (id) => Table.get('secretIntegralConfig', id)?.npc,
  progress: () => realms().occupation.made,
  report: (result) => realms().occupation.fight(result),
  wayBack() {
    backToTrials('secretRealm');
    // The order matters: the points are added last, after the view they were reached from.
    for (const it of ['SecretAIFightControl', 'SecretOccupyControl'] as const) getInstance('ViewControl').addPanel(it);
  },
});

offerAffair(affairType.secretRealm, {
  // One step once the idle time reaches the minimum, otherwise zero.
  steps: () => Number(realms().onhookTime >= SHORTEST_IDLE),
  step: () => realms().onhoolAward(false),
});
