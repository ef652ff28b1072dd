/*
 * Connects the cross-server boss with the rest of the game: server pushes, the door in the trial
 * hub, the fight type, the shop and the retrieval of a missed day. All of it is registered once,
 * when the module loads, and `enterTrial` throws if the door is entered twice. The callbacks look
 * up their services only when they are called.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { offerShop } from '../../shop/hub/shops.ts';
import { offerRetrieval, retrievalKind } from '../../task/retrieval/kinds.ts';
import { backToTrials, enterTrial, openTrial } from '../hub/trials.ts';
import { HUNT_SHOP } from './ServerBossShopService.ts';

/** The first day of a server on which fights against the boss may be skipped. */
const SKIPS_FROM = 10;
const TIP_NO_SKIP = 247;

const bosses = () => getInstance('ServerBossService');
const shop = () => getInstance('ServerBossShopService');
const views = () => getInstance('ViewControl');

takePush(1000264, 'ServerBossService');
takePush(31309, 'ServerBossService', 'bossHurt');
takePush(31310, 'ServerBossService', 'bossDead');

enterTrial('serverBoss', {
  open: () => views().addPanel('ServerBossControl'),
  hasRed: () => bosses().getRed(),
  status: () => [T.BOSS_TRIES_TODAY, bosses().getChallengeNum()],
  events: [MsgCMD.SERVERBOSS_MSG, MsgCMD.SERVERBOSS_ENTER_MSG],
});
addWay(1101, () => openTrial('serverBoss'));

enterFightType(FightCMD.SERVER_BOSS, {
  name: () => T.KUAFUSHOULIE,
  npcTable: 'crossBossNpcConfig',
  enemies: () => bosses().npc,
  // Camp 1 is the boss, who enters with the hit points that the service holds for him. The other
  // camp gets undefined, as no health is carried over for it.
  getNowHp: (camp) => (camp === 1 ? bosses().bossHp : undefined),
  backdrop: () => 'map302.jpg',
  // Does more than answer: before day 10 it also tells the player why he can't skip. Day 9 gives
  // the tip and false, day 10 gives true.
  canSkip() {
    const day = TimeUtil.getDayByTime(getInstance('UserService').server_open_time);
    if (day < SKIPS_FROM) TipsControl.showById(TIP_NO_SKIP, numberSetting('cross_boss_skip_day'));
    return day >= SKIPS_FROM;
  },
  progress: () => bosses().attackNum,
  report: (result) => bosses().challenge(result),
  openRanking: () => views().addSmallPanel(makeView('ServerBossRankUI')),
  // The order matters: `backToTrials` closes all windows before it opens the hub and the hall, so
  // the fight screen has to be added after it.
  wayBack() {
    backToTrials('serverBoss');
    views().addPanel('ServerBossFightControl');
  },
});

offerShop({
  ...HUNT_SHOP,
  name: T.HUNT_SHOP,
  currency: '10:1:1',
  openId: 11,
  assistant: 2,
  keeper: shop,
  stock: shop,
});
offerRetrieval(retrievalKind.crossServerHunt, () => bosses().getLastDayAtkAward());
