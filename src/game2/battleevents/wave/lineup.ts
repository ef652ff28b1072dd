/** The line-up of the wave event, which needs heroes of the day's races. */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { byPower } from '../../../game/lineup/draft/oneKey.ts';
import { dailyConditions } from '../../../game/lineup/modes/conditions.ts';
import { defenceLineup } from '../../../game/lineup/modes/owned.ts';
import { keepRecord, sendSave } from '../../../game/lineup/sendSave.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { getHeroXJMZ } from './candidates.ts';
import { waves } from './waves.ts';

const SAVE = 210010;
/** The number by which the server and the lead character's talismans know this line-up. */
export const WAVE_LINEUP = 23;

/**
 * Read anew at each call, because the line-up below is built once, when the module loads, while
 * the current activity can change. Without an activity it is 0.
 */
const activityNum = (): number => waves().activityId ?? 0;
export const keepLineup = (record: DeployInfo): void => waves().keepLineup(activityNum(), record);

export const waveLineup = defenceLineup(HeroDmblCMD.XIANJIEMIZONG, {
  guardKey: HeroDmblCMD.XIANJIEMIZONG,
  talismanKind: WAVE_LINEUP,
  title: () => T.XJMZ_NAME,
  hasSupport: () => getInstance('HeroService').getSupportByFightType(FightCMD.XIANJIEMIZONG),
  told: () => ({ isKnown: waves().isTold(), ask: () => waves().getMsg() }),
  // Reads back what `keepLineup` has stored in the activity's state.
  record: () => waves().stateOf()?.deployModel,
  store: keepLineup,
  send: (fields, store) => sendSave(SAVE, { ...fields, activityNum: activityNum() }, keepRecord(store)),
  // `getHeroXJMZ` picks in the order it is given, so the heroes go through `byPower` first. With
  // the condition "1:3", it takes the first three heroes of race 1, then fills the free seats from
  // the rest.
  candidates: (heroes, isSupport) => getHeroXJMZ(byPower(heroes), waves().getConditionByDayXJMZ(), isSupport),
  conditions: dailyConditions,
  machine: { target: () => ({ activityNum: activityNum() }), store: keepLineup },
  // `begin` checks the day's condition against the stored `deployModel`, so the new record must be
  // in the state by then.
  afterSave: () => waves().runs.begin(),
});
