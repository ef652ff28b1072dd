/*
 * Connects the heroes-tried service to the trials hub, the line-up and the fight system, mostly
 * through callbacks that look the service up when they are called. Live fights and replays are
 * separate fight types: the first takes its steps from the service's series, the second from its
 * replays. Both lead back to the level view.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { seriesFights } from '../../common/FightSeries.ts';
import { replayResult } from '../../common/replays.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { backToTrials, enterTrial } from '../../secretrealm/hub/trials.ts';
import { triedLineup } from './lineup.ts';

const tried = () => getInstance('HeroesTriedService');
const views = () => getInstance('ViewControl');
const BACKDROP = 'map401.jpg';

enterTrial('heroesTried', {
  open: () => views().addPanel('HeroesTriedChapterControl'),
  status() {
    const chapters = Table.getAll('heroTrialsChapterConfig');
    // Counts only complete chapters: one of eight reads "1/8", however far the others are.
    return [T.HEROESTRIED_STATUS, `${chapters.filter(({ id }) => tried().isComplete(id)).length}/${chapters.length}`];
  },
  told: () => tried().told,
  events: [MsgCMD.HEROES_TRIED_MSG, MsgCMD.HEROES_TRIAL_FIGHT],
});

offerLineup(triedLineup);

/** Leads back to the level that was fought or watched. */
function backToLevel(): void {
  backToTrials('heroesTried');
  // After a victory the selection may have moved on already: whoever has won level 3 returns to
  // level 4.
  if (tried().level) views().addPanel('HeroesTriedItemControl');
}

enterFightType(FightCMD.HEROES_TRIED, {
  ...seriesFights(() => tried().series),
  name: () => T.HEROESTRIED_NAME,
  npcTable: 'npcHeroTrialsConfig',
  // An id without a row gives null, for which the service answers with an empty team.
  enemies: (id) => tried().getNextNpcStr(Table.get('heroTrialsConfig', id)),
  mana: () => tried().getLastFightPowerUtil(),
  backdrop: () => BACKDROP,
  wayBack: backToLevel,
});

enterFightType(FightCMD.HEROES_TRIED_RECORD, {
  name: () => T.HEROESTRIED_NAME,
  npcTable: 'npcHeroTrialsConfig',
  mana: () => tried().replays.getRecordPowerUtil(),
  backdrop: () => BACKDROP,
  report: () => tried().replays.nextFightRecord(),
  ...replayResult(),
  wayBack() {
    backToLevel();
    // Comes after the level view, so that the panel opens over it and requests the records of the
    // selected level.
    views().addSmallPanel(makeView('HeroesTrialRecord'));
  },
});
