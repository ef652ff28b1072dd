/*
 * Hooks the shura battlefield into the parts of the game that host it: server pushes, the trials
 * hub, line-ups, fights, a shop and the assistant. The calls run once, on import, and mostly hand
 * over callbacks that look the services up when they are called. A fight takes its enemies from
 * the level's row and its line-up from the service, reports its result to that same service, and
 * then leads back to the battlefield's panel.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { offerShop, shopGroup } from '../../shop/hub/shops.ts';
import { affairType, offerAffair } from '../../task/assistant/affairs.ts';
import { backToTrials, enterTrial, openTrial } from '../hub/trials.ts';
import { SHURA_SHOP } from './LimitShopShuraService.ts';
import { levelRow } from './levels.ts';
import { SHURA_LINEUP, shuraLineup } from './lineup.ts';
import { SHURA_FEATURE } from './ShuraBattlefieldService.ts';

const shura = () => getInstance('ShuraBattlefieldService');

takePush(1000270, 'ShuraBattlefieldService');
takePush(1000302, 'ShuraBattlefieldService', 'allAwardCall');

enterTrial('shura', {
  open: () => getInstance('ViewControl').addPanel('ShuraBattlefieldControl', shura().currChapter),
  hasRed: () => shura().allRed(),
  events: [
    ...[MsgCMD.SHURA_BOX_REC, MsgCMD.SHURA_FAST_FIGHT, MsgCMD.SHURA_FIGHT],
    ...[MsgCMD.SHURA_MSG, MsgCMD.SHURA_SER_AWARD],
  ],
});
addWay(1102, () => openTrial('shura'));

offerLineup(shuraLineup);
offerTalismanSave(SHURA_LINEUP, { command: 33335, saved: (record) => shura().setDefenseMsg(record) });

enterFightType(FightCMD.SHURA_FIGHT, {
  name: () => T.SHURA_NAME,
  npcTable: 'shuraNpcConfig',
  // A level without a row yields undefined here instead of throwing.
  enemies: (level) => levelRow(level)?.npc,
  lineup: () => shura().deployModel,
  // A victory that changes neither number brings no award, so it costs nothing if its report is lost.
  progress: () => shura().userStar + shura().currPass,
  report: (result, { passLv, round, heroManager }) => shura().challenge(result, passLv, round, heroManager.hpInfo1[0]),
  wayBack() {
    backToTrials();
    // Unlike the hub's door, this keeps the chapter that the player has chosen.
    getInstance('ViewControl').addPanel('ShuraBattlefieldControl');
  },
});

offerShop({
  type: shopGroup.limited,
  id: SHURA_SHOP,
  name: T.LIMITSHOPNAME3,
  currency: '1:1:1',
  openId: SHURA_FEATURE,
  keeper: () => getInstance('LimitShopShuraService'),
});
offerAffair(affairType.shura, {
  isOffered: () => shura().fastAward !== '',
  // The count from getSYnum matters only while fastFightRed holds; otherwise there is nothing to
  // do. With a count of 3 this gives 3 steps, and each step asks for a single fast fight.
  steps: () => (shura().fastFightRed() ? shura().getSYnum() : 0),
  step: () => shura().fastFight(1),
});
