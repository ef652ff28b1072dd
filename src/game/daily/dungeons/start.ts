/*
 * Connects the daily dungeons to the rest of the game when it is imported; it exports nothing. The
 * service is looked up inside the callbacks, not while the module loads. A fight runs through
 * several of these entries: saving the line-up calls challengeStart, the finished fight is handed
 * to challenge, and the way back leads to the trials.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { attackLineup } from '../../lineup/modes/owned.ts';
import { backToTrials, enterTrial, openTrial } from '../../secretrealm/hub/trials.ts';
import { affairType, offerAffair } from '../../task/assistant/affairs.ts';
import { sweepAffair } from './sweepAffair.ts';

const dungeons = () => getInstance('DayCopyService');

takePush(1000265, 'DayCopyService');

enterTrial('dailyDungeons', {
  open: () => getInstance('ViewControl').addPanel('DayCopyService'),
  hasRed: () => dungeons().getRed(),
  status: () => [T.DAYCOPY_FREE_TRIES, dungeons().getFreeAllNum()],
  events: [MsgCMD.DAYCOPY_MSG],
});

addWay(701, () => openTrial('dailyDungeons'));

offerLineup(attackLineup(HeroDmblCMD.MRSLATTACK, { afterSave: () => dungeons().challengeStart() }));

enterFightType(FightCMD.DAYCOPY, {
  name: () => T.DAYCOPY_NAME,
  enemies: (id) => Table.get('everydayConfig', id)?.npc,
  progress: () => dungeons().triesUsed,
  // The level comes from the fight, not from the selected dungeon, which may have changed since
  // the fight began.
  report: (result, { passLv, round }) => dungeons().challenge(result, passLv, round),
  wayBack: () => backToTrials('dailyDungeons'),
});

offerAffair(affairType.dailyDungeon, sweepAffair);
