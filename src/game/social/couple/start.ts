/*
 * Makes the couple dungeon known to the rest of the game when this module is loaded: as a way, a
 * trial, a fight type, a shop and something to retrieve. The registrations hand over functions or
 * service names instead of values, so the services are asked when something is needed and the
 * answers are current.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { backToTrials, enterTrial } from '../../secretrealm/hub/trials.ts';
import { offerShop } from '../../shop/hub/shops.ts';
import { offerRetrieval, retrievalKind } from '../../task/retrieval/kinds.ts';
import { CoupleTeams } from './cells.ts';
import { COUPLE_SHOP } from './MarriageEctypeShopService.ts';

const dungeon = () => getInstance('MarriageEctypeService');
const shop = () => getInstance('MarriageEctypeShopService');

/** Opens the couple dungeon. A single player comes to the page on which he can marry. */
const openDungeon = (): void =>
  getInstance('ViewControl').addPanel(dungeon().isMarried() ? 'MarriageEctypeControl' : 'MarriageControl');

addWay(1901, openDungeon);
enterTrial('coupleDungeon', {
  open: openDungeon,
  status: () => [T.DAYSHENGYUMIANFEINUM, dungeon().freeLeft],
  events: [MsgCMD.ME_BUYCOUNT, MsgCMD.ME_SAODANG, MsgCMD.ME_FIGHT],
});
takePush(1000305, 'MarriageEctypeService', 'loginCall');

enterFightType(FightCMD.ME_FIGHT, {
  name: () => T.ME_NAME,
  npcTable: 'npcYinyuanConfig',
  enemiesAreNpcs: () => true,
  // Camp 1 is the enemies' side. Their remaining health comes from the dungeon, so the second
  // round goes on with what the first has left of them. The other camp gets no value from here.
  getNowHp: (camp, { heroId }) => (camp === 1 ? dungeon().getNpcHpById(heroId) : undefined),
  overlay: () => new CoupleTeams(),
  // Free and bought tries both count: 2 free and 1 bought make 3.
  progress: () => dungeon().freeCount + dungeon().consumeCount,
  report: (result) => dungeon().challenge(result),
  wayBack: () => backToTrials('coupleDungeon'),
});

offerShop({ ...COUPLE_SHOP, name: T.ME_SHOP, currency: '', isApart: true, keeper: shop, stock: shop });
offerRetrieval(retrievalKind.coupleDungeon, () => dungeon().getSaoDangAward());
