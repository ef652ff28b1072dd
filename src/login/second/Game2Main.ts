import { getGameObj, getInstance, type Instances2, register } from '../../core/registry.ts';
import type { UserModel } from '../../schema/types.ts';
import { bindPush } from '../loginPushes.ts';
import type { LoginRecord } from '../UserService.ts';

declare module '../../core/registry.ts' {
  interface Instances2 {
    Game2Main: Game2Main;
  }
}

/** What the services of this package take of the player's record. One that is there counts with its own type. */
interface Wanted {
  WZWJingCaiService: { init(): void };
  HeroSupportService: { supportGetMsgCall(user: UserModel): void };
  FavorabilityService: { setIntimacy(intimacyExp: number): void };
  WuDaoService: { getMsgCall(user: UserModel): void };
  ApplianceNucleusService: { getMsgCall(level: number, skills: string): void };
  ApplianceRecoverService: { getMsgCall(recycleExp: number): void };
  ApplianceService: { getMsgCall(slots: string): void };
  ReviewHeroService: object;
  LittleMaidService: object;
  TotemAmplifyService: { initInfo(level: number, exp: number): void };
  TotemService: { getMsg(): void; getMsgDebris(): void };
  TotemRecruitService: { getMsg(): void };
  LDLTService: { initLDLT(): void };
}
type Service<K extends keyof Wanted> = K extends keyof Instances2 ? Instances2[K] : Wanted[K];
const service = <K extends keyof Wanted>(name: K): Service<K> | undefined =>
  getGameObj(name as string) as Service<K> | undefined;

/** In this order: pushes with the service that takes them, and services that only have to be there. */
const bindings: readonly (readonly [command: number, service: string, method?: string] | string)[] = [
  [1000233, 'OTEFundService'],
  [1000234, 'STEFundService'],
  [1000308, 'LianYuTrialCampService'],
  [1000325, 'MaterialGiftService'],
  [1000327, 'FavorabilityService'],
  [33820, 'ThronePeakService'],
  [33822, 'ThronePeakCaiService'],
  [33821, 'ThronePeakContestService'],
  [1000354, 'WangZuoWarService', 'enterBackDmbl'],
  [1000355, 'TPDmblService', 'enterBackDmbl'],
  [1100111, 'KfSportsService', 'getMainMsgCall'],
  [33832, 'ThronePeakCaiService', 'caiTaskMsgCall'],
  'TowerSubControl',
  'NewCardTastService',
  'GuildYanWuService',
  'FashionShopService',
  [31116, 'ZiNvEquipService', 'getEquipMsgCall'],
  [31114, 'ZiNvEquipService', 'getEquipDsMsgCall'],
  [34005, 'ApplianceService', 'enterEquipInfo'],
  [34006, 'ApplianceService', 'getApplianceMsgCall'],
  [33837, 'MaterialGiftKitService'],
  'RecruitGradeService',
  'TTZLService',
  'DBCZService',
  'ExchargeStoreService',
];

/** Starts the second package for a player. */
export class Game2Main {
  #told: LoginRecord | undefined;

  /** Hands the services what the login reply has for them, once for each reply. */
  initData(): void {
    const { userData } = getInstance('UserService');
    if (!userData || userData === this.#told) return;
    this.#told = userData;
    const { userModel: user } = userData;
    service('WZWJingCaiService')?.init();
    service('HeroSupportService')?.supportGetMsgCall(user);
    service('FavorabilityService')?.setIntimacy(user.intimacyExp);
    service('WuDaoService')?.getMsgCall(user);
    service('ApplianceNucleusService')?.getMsgCall(user.applianceNucleusLv, user.applianceNucleusSkill);
    service('ApplianceRecoverService')?.getMsgCall(user.applianceRecycleExp);
    service('ApplianceService')?.getMsgCall(user.applianceSlot);
    service('ReviewHeroService');
    service('LittleMaidService');
    service('TotemAmplifyService')?.initInfo(user.totemAdditionLv, user.totemAdditionExp);
    service('TotemService')?.getMsg();
    service('TotemService')?.getMsgDebris();
    service('TotemRecruitService')?.getMsg();
    service('LDLTService')?.initLDLT();
  }

  addAllPackListener(): void {
    for (const binding of bindings) {
      if (typeof binding === 'string') getGameObj(binding);
      else bindPush(...binding);
    }
  }
}
register('Game2Main', Game2Main);
