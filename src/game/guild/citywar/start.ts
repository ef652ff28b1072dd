/*
 * Enters the city war into the systems that the whole game shares: server pushes, login data,
 * tabs, the contests' hub, shops, combat power, line-ups and fights. It exports nothing; importing
 * it does the work. The callbacks look up their service when they are called, so they read the
 * state of that moment. Both kinds of fight spread the same `siege` object and add how their
 * enemies are found and shown.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { offers } from '../../../ui/offers.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { enterContest } from '../../arena/hub/contests.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType, type FightType } from '../../battle/fightTypes.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { attackLineup } from '../../lineup/modes/owned.ts';
import { offerShop, shopGroup } from '../../shop/hub/shops.ts';
import { isMember } from '../hall/membership.ts';
import { beastLook } from './beastFighter.ts';
import type { CityResult } from './CityAttacks.ts';
import { MERIT_SHOP } from './MeritShopService.ts';
import { openStateMap } from './ways.ts';

const sieges: readonly number[] = [FightCMD.DEFENSE_FIGHT, FightCMD.DEFENSE_DOGZ_FIGHT];
const war = () => getInstance('DefenseService');

// The handler is given by its name as a string, so a method renamed in `DefenseService` has to be
// renamed here, too.
takePush(1000307, 'DefenseService', 'msgCall');
takePush(200510, 'DefenseService', 'recvScoketMsg1');
takePush(200511, 'DefenseService', 'captured');
// A player without a level of the soul starts from 0.
takeLogin((user) => getInstance('DefenseSoulService').initData(user.soulMilitaryLv || 0));

// The pictures of these tabs have no "_" before their number.
offers.tabs.push(
  {
    control: 'DefenseWorldControl',
    tabIndex: 'cityWar',
    btn0: 'Defense/defense_btn1.png',
    btn1: 'Defense/defense_btn0.png',
  },
  {
    control: 'DefenseSoulService',
    tabIndex: 'cityWar',
    btn0: 'DefenseSoul/DS_btn1.png',
    btn1: 'DefenseSoul/DS_btn0.png',
  },
);

enterContest('cityWar', {
  open: () => getInstance('ViewControl').addPanel('DefenseWorldControl'),
  status: () => (isMember() ? `${T.JUNLING}：${war().orders.getLing()}` : T.BANGPAI0),
  // The soul's dot counts for members only, while `allRed` is asked first for everybody.
  // `DEFENSESOUL_LVUP` is among the events below because of the soul's dot.
  hasRed: () => war().allRed() || (isMember() && getInstance('DefenseSoulService').redHandler()),
  mark: () => (war().garrisons.showZhuShou() ? 'Defense/defense_zs.png' : ''),
  events: [MsgCMD.DEFENSE_AWARD, MsgCMD.DEFENSE_ZHUSHOU2, MsgCMD.DEFENSE_UPDATA, MsgCMD.DEFENSESOUL_LVUP],
});

offerShop({
  type: shopGroup.contests,
  id: MERIT_SHOP,
  name: T.MERIT_SHOP,
  currency: '34:1:1',
  openId: 47,
  assistant: 9,
  keeper: () => getInstance('MeritShopService'),
  redrawOn: [MsgCMD.DEFENSE_UPDATA],
});

// Outside the two sieges the answer is `undefined`, so the soul gives no share there.
sharePower('defenceSoul', (_hero, { fightType }) =>
  sieges.includes(fightType) ? getInstance('DefenseSoulService').share : undefined,
);
offerLineup(attackLineup(HeroDmblCMD.QXZLATTACK, { afterSave: () => war().attacks.attackAgain() }));

function strengthLost({ attackSuccess, startHp, subHp }: CityResult): string {
  if (attackSuccess) return T.DEFENSE_CITY_FALLS;
  if (subHp <= 0 || startHp <= 0) return T.DEFENSE_HELD;
  // Rounded up, so that a small loss doesn't read as none: 150 of 400 is 37.5 and gives 38 lost
  // and 62 left, and 1 of 3000 gives 1. The cap applies if more was taken than there was at the
  // start.
  const lost = Math.min(100, Math.ceil((subHp * 100) / startHp));
  return fillIn(T.DEFENSE_WEAKENED, [lost, 100 - lost]);
}

/** The result's lines. The award for taking a city has to be claimed, so a line only tells of it. */
function siegeLines(result: CityResult): string[] {
  const { city } = war().attacks;
  const hasAward = result.attackSuccess && city !== undefined && war().awards.stateOfCity(city) === 'claimable';
  return [strengthLost(result), ...(hasAward ? [T.DEFENSE_AWARD_WAITS] : [])];
}

const siege: FightType = {
  name: () => T.FIGHT_NAME_DEFENSE,
  progress: () => war().orders.getLing(),
  report: (result) => war().attacks.fight(result),
  resultLines: ({ data }) => (data ? siegeLines(data as CityResult) : []),
  hasNextFight: () => false,
  // The player may have lost his guild during the fight; then no map is opened.
  wayBack: () => isMember() && openStateMap(),
};
enterFightType(FightCMD.DEFENSE_FIGHT, {
  ...siege,
  npcTable: 'qunxiongNpcConfig',
  enemies: () => war().attacks.city?.npc,
  // Only camp 1 is looked up in the attack. A fighter whose `npcId` is 0 or missing is found by
  // its `heroId` without the sign: -12 becomes 12.
  getNowHp: (camp, { npcId, heroId }) =>
    camp === 1 ? war().attacks.getNpcHpById(npcId || Math.abs(heroId)) : undefined,
  hidesBoss: true,
});
enterFightType(FightCMD.DEFENSE_DOGZ_FIGHT, {
  ...siege,
  enemiesAreNpcs: () => true,
  enemyLook: beastLook,
  getNowHp: (camp, { heroId }) => (camp === 1 ? war().attacks.getNpcHpById(heroId) : undefined),
});
