import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { BackFightHeroInfo, Replies } from '../../../schema/types.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ArenaEmenyInfo } from '../../arena/rival/ArenaEmenyInfo.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { refuse } from '../../common/refuse.ts';
import { isMember } from '../hall/membership.ts';
import { beastFighter } from './beastFighter.ts';
import type { Defender } from './DefenseService.ts';
import type { CityRow } from './records.ts';
import { openStateMap } from './ways.ts';

const FIGHT_CITY = 33313;
const FIGHT_MSG = 33314;

/** The kinds of defenders that a city can have. */
export const defenderKind = { guards: 1, player: 2, beast: 3 } as const;
type DefenderKind = (typeof defenderKind)[keyof typeof defenderKind];
const payment = { free: 1, order: 2 } as const;

const TOTEM_COUNTER = 20;
const NO_FIGHT: FightReport = { randomSeed: 0, fightMap: '', winUserId: 0 };

interface Target {
  city: CityRow;
  kind: DefenderKind;
  defender: Defender;
}

/** What the result of a fight tells of the city. */
export type CityResult = Pick<Replies[typeof FIGHT_MSG], 'attackSuccess' | 'startHp' | 'subHp'>;
const NO_RESULT: CityResult = { attackSuccess: false, startHp: 0, subHp: 0 };

const war = () => getInstance('DefenseService');
const fights = () => getInstance('FightControl');

/** The kind of a defender; undefined if this client doesn't know it. */
export function kindOf({ isNpc, bossId }: Defender): DefenderKind | undefined {
  if (isNpc === 0) return defenderKind.guards;
  if (isNpc === 1) return bossId ? defenderKind.beast : defenderKind.player;
  return undefined;
}
const fightTypeOf = (kind: DefenderKind): number =>
  kind === defenderKind.beast ? FightCMD.DEFENSE_DOGZ_FIGHT : FightCMD.DEFENSE_FIGHT;

/** The player's attacks on cities, from the button to the result. */
export class CityAttacks {
  #target: Target | undefined;
  /** The attack that the server has admitted, until it is reported. */
  #running: (Target & { isOccupy: number }) | undefined;
  heroList: readonly BackFightHeroInfo[] = [];

  /** The city that is attacked. */
  get city(): CityRow | undefined {
    return this.#target?.city;
  }

  /** Whether the player's guild may fight for a city of the chosen state. */
  canAtkCity({ id, stateBelongs }: CityRow, isTip = false): boolean {
    if (!war().canAtkZhou(stateBelongs) || !war().getAttCity().includes(id)) return refuse(isTip, T.DEFENSELAB45);
    return war().getCityOccupy(id) || !war().getById(id)?.isProtect || refuse(isTip, T.DEFENSELAB43);
  }

  /** The player has tapped the attack button of a city's panel. Returns false if the panel should stay open. */
  attack(city: CityRow, scrollValue: number): boolean {
    if (!this.canAtkCity(city, true)) return false;
    const defender = war().garrsionInfo;
    if (defender?.cityId !== city.id) {
      // The city's details aren't there. Their request may have failed, so it is made again.
      war().oneCityMsg(city.id);
      return false;
    }
    const kind = kindOf(defender);
    if (!kind) {
      console.warn('The city has an unknown kind of defender', defender.isNpc);
      return false;
    }
    if (war().orders.getLing() > 0) {
      this.attackCity({ city, kind, defender }, scrollValue);
      return true;
    }
    if (war().orders.canBuy(20) > 0) war().orders.addBuyLingPanel();
    else TipsControl.show(T.JUNLING + T.BUZU);
    return false;
  }

  attackCity(target: Target, scrollValue: number): void {
    const { id } = target.city;
    if (!isMember()) return;
    if (war().getCityOccupy(id)) {
      TipsControl.show(T.DEFENSELAB42);
      return;
    }
    if (war().getById(id)?.isProtect) {
      TipsControl.show(T.DEFENSELAB40);
      return;
    }
    const running = [FightCMD.DEFENSE_FIGHT, FightCMD.DEFENSE_DOGZ_FIGHT].find(
      (type) => fights().getFightService(type).isFighting,
    );
    if (running !== undefined) {
      fights().openFight(running);
      return;
    }
    war().scallValue = scrollValue;
    this.#target = target;
    // A city without a team needs no line-up. Until the teams are known, the defender's id tells whether there is one.
    const isDefended = war().garrisons.userList(id)?.length ?? target.defender.userId;
    if (target.kind === defenderKind.player && !isDefended) this.attackAgain();
    else getInstance('FightDmblService').openDmblView(HeroDmblCMD.QXZLATTACK);
  }

  /** Called when the line-up is saved: asks the server for the fight. */
  attackAgain(): void {
    const target = this.#target;
    if (!isMember() || !target) return;
    const { city, kind: type } = target;
    if (war().getById(city.id)?.isProtect) {
      this.#backTo(city);
      return;
    }
    const request = { cityId: city.id, type, stateId: city.stateBelongs };
    SocketControl.send(FIGHT_CITY, request, (reply) => this.#admitted(reply, target), this);
  }
  /** Another guild has just taken the city: leads back to its panel, and says so. */
  #backTo(city: CityRow): void {
    getInstance('ViewControl').setMainView(CITY);
    openStateMap();
    getInstance('ViewControl').addSmallPanel(makeView('DefensePanel', city));
    TipsControl.show(T.DEFENSELAB40);
  }

  #admitted({ fightHero, isOccupy }: Replies[typeof FIGHT_CITY], target: Target): void {
    this.#running = { ...target, isOccupy };
    if (isOccupy) {
      this.fight(NO_FIGHT);
      return;
    }
    if (!fightHero.length) {
      console.warn('The attacked city has no defenders', target.city.id);
      return;
    }
    this.heroList = fightHero;
    const { kind, defender } = target;
    if (kind === defenderKind.guards) fights().beginCheck(FightCMD.DEFENSE_FIGHT);
    else if (kind === defenderKind.beast) {
      const beasts = fightHero.flatMap((unit) => beastFighter(unit) ?? []);
      fights().beginArena(FightCMD.DEFENSE_DOGZ_FIGHT, beasts);
    } else {
      const enemy = new ArenaEmenyInfo({ ...defender, name: defender.petName });
      enemy.rushMount({ rideMount: { mountId: defender.mountId, mountHxStage: defender.mountStage } });
      fights().beginArena(FightCMD.DEFENSE_FIGHT, fightHero, enemy);
    }
  }

  /** The hit points with which a defender begins; 0 for one that the server hasn't sent, who then takes no part. */
  getNpcHpById(id: number): number {
    return this.heroList.find(({ heroId }) => Math.abs(heroId) === id)?.nowHp ?? 0;
  }

  /** Reports a fight, or that the city was taken without one. */
  fight({ randomSeed, fightMap, winUserId }: FightReport): void {
    const attack = this.#running;
    if (!isMember() || !attack) {
      this.#failed(attack, '');
      return;
    }
    const { city, kind: type, isOccupy } = attack;
    if (war().getById(city.id)?.isProtect) {
      TipsControl.show(T.DEFENSEtxt1);
      this.#running = undefined;
      if (!isOccupy) fights().openWin(fightTypeOf(type), '', NO_RESULT);
      return;
    }
    const costType = war().orders.free_count > 0 ? payment.free : payment.order;
    const [cityId, stateId] = [city.id, city.stateBelongs];
    const report = { cityId, stateId, type, isOccupy, randomSeed, fightMap, winUserId, costType };
    const taken = (reply: Replies[typeof FIGHT_MSG]) => this.#reported(reply, attack, costType);
    SocketControl.send(FIGHT_MSG, report, taken, this, (text) => this.#failed(attack, text));
  }
  #reported(
    reply: Replies[typeof FIGHT_MSG],
    { city, kind, isOccupy }: Target & { isOccupy: number },
    costType: number,
  ) {
    this.#running = undefined;
    const { attackAward, cost } = reply;
    MaterilDataManager.add(attackAward, USEIngotMsg.DEFENSE_ADD, isOccupy ? 1 : SILENT);
    const { orders } = war();
    if (costType === payment.free) orders.free_count = Math.max(0, orders.free_count - 1);
    else MaterilDataManager.sub(cost, USEIngotMsg.DEFENSE_SUB);
    Message.send(MsgCMD.DEFENSE_BUY_LING_SUC);
    if (reply.attackSuccess) war().awards.earn(city.id);
    // Only the state tells how many feats the player has now.
    war().getStateMsg();
    getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
    if (!isOccupy) fights().openWin(fightTypeOf(kind), attackAward, reply);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.GONGCHENGNUM, 1);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.GONGCHENGNUM, 1);
  }
  #failed(attack: (Target & { isOccupy: number }) | undefined, text: string): void {
    this.#running = undefined;
    if (text) TipsControl.show(text, true);
    if (!attack?.isOccupy) fights().openLose(fightTypeOf(attack?.kind ?? this.#target?.kind ?? defenderKind.guards));
  }
}
