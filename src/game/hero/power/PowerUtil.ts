import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { journal } from '../../../core/journal.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { isInBackground } from '../../../engine/background.ts';
import { timer } from '../../../engine/timer.ts';
import { getSDK } from '../../../login/channel/getSDK.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { SUPPORT_POSITION } from '../limits.ts';
import { addProperty, addProperty1, getInitPercentage, getPercenByName, percentage, powStrs } from './attributes.ts';
import {
  coefficientSettings,
  leadKeys,
  powerKeys,
  powerOf,
  scoreKeys,
  scoreOf,
  type Weighted,
  type WeightedKey,
} from './formulas.ts';
import { talentIsToHero } from './heroAttributes.ts';

/** The pushes of a login come one after the other; power is computed once they have paused for so many frames. */
const QUIET_FRAMES = 30;

function coefficientsOf(keys: readonly WeightedKey[]): Weighted {
  const settings = getInstance('GameConfigControl');
  return Object.fromEntries(keys.map((key) => [key, settings.getValToNum(coefficientSettings[key])]));
}

/** Combat power: of any attributes, and the player's own. */
export class PowerUtil {
  readonly coefficient = coefficientsOf(powerKeys);
  readonly scoreCoefficient = coefficientsOf(scoreKeys);
  readonly leadCoefficient = coefficientsOf(leadKeys);
  /** The player's power, and what it was before the last refresh. */
  nowPower = 0;
  lastPower = 0;
  /** Whether power was computed since the last login, which brings all heroes anew and without power. */
  readonly #computed = new Freshness();
  /** Data of the login has come since power was last computed. */
  #hasLoginData = false;
  #hasArrived = false;
  /** Whether power includes what the second package adds, which takes its login data only when the city appears. */
  isWhole = false;

  readonly powStrs = powStrs;
  readonly percentage = percentage;
  readonly getInitPercentage = getInitPercentage;
  readonly addProperty = addProperty;
  readonly addProperty1 = addProperty1;
  readonly getPercenByName = getPercenByName;
  readonly talentIsToHero = talentIsToHero;

  getPower(record: Weighted): number {
    return powerOf(record, this.coefficient);
  }
  /** What a thing that heroes wear is worth, such as a piece of equipment. */
  getScore(record: Weighted | null | undefined): number {
    return record ? scoreOf(record, this.scoreCoefficient) : 0;
  }
  getLeadPower(record: Weighted): number {
    return powerOf(record, this.leadCoefficient);
  }

  /** The power of heroes and the lead character. The support hero never counts; `isSupport` also skips his refresh. */
  getHerosPower(heroes: readonly HeroInfo[], isRefresh = false, fightType?: number, isSupport = true): number {
    const fighters = heroes.filter(({ position }) => position !== SUPPORT_POSITION);
    if (isRefresh) for (const hero of isSupport ? fighters : heroes) hero.refreshPower(fightType);
    const lead = getInstance('LeadActorService');
    lead.refreshPower();
    return fighters.reduce((sum, { power }) => sum + power, lead.power);
  }

  getPlayerPower(): number {
    return Math.max(Math.floor(this.nowPower), 0);
  }

  /** Computes the power of the main line-up anew. `isShow`: the player sees his power rise or fall. */
  refreshPower(isShow = true): void {
    const heroes = getInstance('HeroService').getBattleHeroInfo();
    const power = this.getHerosPower(heroes, true, undefined, false);
    if (getSDK().isDebugPower)
      console.info(
        `战力 ${power}`,
        heroes.map((hero) => `${hero.getName()} ${hero.power}`),
      );
    this.refreshPowerCall(power, isShow);
  }
  refreshPowerCall(power: number, isShow: boolean): void {
    this.lastPower = this.nowPower;
    this.nowPower = power;
    if (power !== this.lastPower) {
      // The player's first action may come before the login's data is worked in: what that adds isn't shown as a rise.
      getInstance('PowerView').refresh(power, isShow && this.lastPower > 0 && !this.#hasLoginData);
      Message.send(MsgCMD.RUSH_PLAYER_POWER);
      getInstance('ActivityControl').refreshRed(ActivityCMD.POWERGIFT);
    }
    // Without `isShow`, the login's data was worked in: tasks that it completes aren't announced.
    if (!isShow) getInstance('LeadRealmService').overlook(TaskDataMsg.POWER_USER);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.POWER_USER, 1);
  }

  /** For features whose login data has arrived: one silent refresh follows the last call. The number names who asks. */
  initPower(source: number): void {
    journal.note(`power: asked by ${source}`);
    this.lastPower = this.nowPower;
    // Not for data that an action of the player has brought: he sees how it changes his power.
    this.#hasLoginData ||= isInBackground();
    timer.onceAfterFrames(QUIET_FRAMES, this, this.initPowerCall);
  }
  /** Computes power when the city appears, for the first window, and again when the second package has its data. */
  countAtArrival(): void {
    if (!this.#computed.isKnown) this.initPowerCall();
    this.#hasArrived = true;
    timer.onceAfterFrames(QUIET_FRAMES, this, this.initPowerCall);
  }
  initPowerCall(): void {
    this.#computed.renew();
    this.isWhole = this.#hasArrived;
    getInstance('HeroService').initHeroPower();
    this.refreshPower(false);
    this.#hasLoginData = false;
    Message.send(MsgCMD.INIT_POWEROVER);
  }
}
register('PowerUtil', PowerUtil);
