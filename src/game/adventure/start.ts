/*
 * Connects the adventure to the shared parts of the game: server pushes, login, pop-ups, fights,
 * navigation and the assistant. Importing it is enough, as the calls run at the top level. They
 * mostly hand over callbacks that look up the services when called, so answers follow the state of
 * that moment.
 */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { ADVENTURE } from '../../ui/mainViews.ts';
import { holdPopUps } from '../../ui/popUpTurns.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';
import { leadTo } from '../city/places.ts';
import { affairType, offerAffair } from '../task/assistant/affairs.ts';
import { quickIdleAffair } from './quickIdleAffair.ts';

takePush(1000211, 'AdService');
takePush(1000212, 'AdClearanceService');
takeLogin(() => {
  getInstance('AdService').init();
  getInstance('AdManager').init();
});

// No pop-ups come while the player's figure is on its way from a cleared checkpoint to the next.
holdPopUps(() => getInstance('ViewControl').viewType === ADVENTURE && getInstance('AdManager').isChengeEvent);

enterFightType(FightCMD.ADVENTURE, {
  name: () => T.AD_NAME,
  // A level without a row gives undefined here, and likewise for the backdrop.
  enemies: (level) => Table.get('checkpointConfig', level)?.npc,
  backdrop: (level) => Table.get('checkpointConfig', level)?.backdrop,
  hasGuide: true,
  isContinuous: () => getInstance('AdService').isAuto,
  nextLevel: () => getInstance('AdService').level,
  // The result comes in the first argument, the kind of fight in the second; AdManager needs both.
  report: ({ randomSeed, fightMap, winUserId }, { fightType }) =>
    getInstance('AdManager').finishEvent1(randomSeed, fightMap, winUserId, fightType),
  hasNextFight: () => getInstance('AdService').isCanChallenge(),
  nextFight: () => getInstance('AdManager').nextFight(),
});

// The red dot shows when either service has one.
leadTo(
  'adventure',
  () => getInstance('ViewControl').setMainView(ADVENTURE),
  () => getInstance('AdClearanceService').getRed() || getInstance('AdService').getRed(),
);

offerAffair(affairType.quickIdle, quickIdleAffair);
