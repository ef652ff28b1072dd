/*
 * Connects the dungeon with the rest of the game as soon as the module is loaded: as receiver of a
 * server push, as a trial, as a type of fight and as an affair of the assistant. The callbacks
 * look up the service when they are called, so they work on its current state.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takePush } from '../../login/loginPushes.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';
import { whileHere } from '../common/whileHere.ts';
import { backToTrials, enterTrial } from '../secretrealm/hub/trials.ts';
import { affairType, offerAffair } from '../task/assistant/affairs.ts';
import { getDrNpc } from './guards.ts';

const dungeon = () => getInstance('AsgardIndianaService');

takePush(1000304, 'AsgardIndianaService', 'msgCall');

enterTrial('treasureDungeon', {
  open: () => dungeon().getMsg(whileHere(() => dungeon().startDoubtful())),
  hasRed: () => dungeon().baowuRed(),
  status() {
    const { currLayer } = dungeon().round;
    return currLayer ? [T.ASGARD_CURRENT_LAYER, currLayer] : undefined;
  },
  events: [MsgCMD.ASGARD_AWARD_REC, MsgCMD.ASGARD_REFRESH_MAP, MsgCMD.ASGARD_ROUND_OVER],
});

enterFightType(FightCMD.XIANGONG_FIGHT, {
  name: () => T.ASGARD_33,
  npcTable: 'palaceNpcConfig',
  enemies(plot) {
    // Plots count from 1, the array from 0: the boss's plot 13 is at index 12. If the map has no
    // such plot, the result is `undefined`.
    const guard = dungeon().currMapInfo[plot - 1];
    return guard && getDrNpc(guard);
  },
  leadStaysOut: true,
  progress: () => dungeon().round.doneCount,
  report: (result) => dungeon().fights.challenge(result),
  // No result screen opens, because messages above the map tell the result.
  openResult({ fightType, isWin }) {
    getInstance('FightControl').removeWinHandler(fightType, isWin);
    return true;
  },
  wayBack() {
    backToTrials();
    getInstance('ViewControl').addPanel('AsgardIndianaControl');
  },
});

offerAffair(affairType.treasureDungeon, {
  told: () => ({ isKnown: dungeon().round.resetTime > 0, ask: () => dungeon().refresh() }),
  // One step at most: true becomes 1, false 0.
  steps: () => Number(dungeon().runs.hasChores),
  step: () => dungeon().runs.doChores(),
});
