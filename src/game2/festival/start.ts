/** The state with which each festival event begins. The pages are entered in the `start.ts` of their own folders. */
import { textSetting } from '../../core/settings.ts';
import { byId, countInState, heldInState } from '../../game/activity/stateItems.ts';
import { keepActivityState } from '../../game/activity/states.ts';
import { countItems } from '../../game/bag/items/holdings.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { addWay } from '../../game/bag/pack/ways.ts';
import { openFirstOf } from '../../game/city/places.ts';
import { ActivityCMD as A } from '../../ui/activity/ActivityCMD.ts';

// The arrow function puts off the search for the activity until the way is used.
addWay(4301, () => openFirstOf(A.DW));
keepActivityState(A.DW, 1000331, {
  daysTaskMap: [],
  daysTaskAwardRecord: '',
  taskMap: [],
  taskAwardRecord: '',
  count: 0,
});
// The setting is read inside a function, so nothing is looked up while this module loads.
countInState(A.DW, 'count', () => textSetting('activity_theme_dw'));

addWay(4302, () => openFirstOf(A.BIGRISK));
// `round` begins at 1, while the other numbers here begin at 0.
keepActivityState(A.BIGRISK, 33580, {
  place: 0,
  placeLvMap: [],
  round: 1,
  propNum: 0,
  propMap: [],
  awardRecordMap: [],
  incident: 0,
});
// `propMap` is a list of several things, so `byId` is passed to pick from it. The token below has
// a plain number of its own and needs no such help.
countItems(itemType.die, heldInState(A.BIGRISK, 'propMap', byId));
countItems(itemType.boardToken, heldInState(A.BIGRISK, 'propNum'));

addWay(4303, () => openFirstOf(A.FIRECITY));
keepActivityState(A.FIRECITY, 33673, {
  executionNumber: 0,
  cityHpMap: [],
  cityMap: [],
  awardRecord: '',
  userAttackCity: { lastActiveTime: 0, lastGetAwardTime: 0, idleAward: '' },
  resultMap: [],
  logMap: [],
  count: 0,
});
// Here `:1` is put behind the setting, whereas the count for `A.DW` uses its setting as it stands.
countInState(A.FIRECITY, 'count', () => `${textSetting('activity_city_award_type')}:1`);

addWay(4304, () => openFirstOf(A.FOURFOOD));
keepActivityState(A.FOURFOOD, 1000360, {
  propMap: [],
  learnMap: [],
  awardMap: [],
  recordMap: [],
  friendNumMap: [],
  giveNum: '',
  beGiveNum: 0,
});
countItems(itemType.recipeThing, heldInState(A.FOURFOOD, 'propMap', byId));

addWay(4305, () => openFirstOf(A.LUCKBABYMACHINE));
keepActivityState(A.LUCKBABYMACHINE, 33590, { awardRecord: '', number: 0, freeTime: 0, luckyValue: 0, count: 0 });
// The badges are held in `count`. The field `number` beside it is a separate value.
countItems(itemType.clawBadge, heldInState(A.LUCKBABYMACHINE, 'count'));
