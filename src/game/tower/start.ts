/*
 * Connects the towers to the rest of the game as soon as it is imported: server pushes, the place
 * in the city, lineups, tasks, retrieval and the assistant. The callbacks look their service up
 * only when called, so loading needs none of them to exist.
 */
import { getInstance } from '../../core/registry.ts';
import { takePush } from '../../login/loginPushes.ts';
import { leadTo } from '../city/places.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { offerLineup } from '../lineup/mode.ts';
import { affairType, offerAffair } from '../task/assistant/affairs.ts';
import { readTaskState } from '../task/feed.ts';
import { offerRetrieval, retrievalKind } from '../task/retrieval/kinds.ts';
import { campLineup, mainTowerLineup, nightmareLineup } from './lineups.ts';
import { sweepAffair } from './sweepAffair.ts';
import { MAIN_TOWER } from './towers.ts';

takePush(1000267, 'TowerService');
takePush(1000330, 'TowerSubService');
takePush(1000357, 'TowerNightMareService');

// Leads to the main tower until the second package has come, which brings the entrance of all six.
leadTo('tower', () => getInstance('TowerSubService').open(MAIN_TOWER));

offerLineup(mainTowerLineup);
offerLineup(campLineup);
offerLineup(nightmareLineup);

// Passed as a function, so the task reads the present count and not the one at loading.
readTaskState(TaskDataMsg.TOWEER_LV, () => getInstance('TowerService').cleared);
offerRetrieval(retrievalKind.tower, () => getInstance('TowerService').sweeps.award);
offerAffair(affairType.towerSweep, sweepAffair);
