import { MsgCMD } from '../../core/events.ts';
import { type EventId, Message } from '../../core/Message.ts';
import { idsIn } from '../../core/parse.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../game/common/cost.ts';
import type { HeroInfo } from '../../game/hero/HeroInfo.ts';
import { refreshRedDots } from '../../game/hero/redDots.ts';
import { setFunByName } from '../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, UserApplianceInfo } from '../../schema/types.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../ui/viewIds.ts';
import { ApplianceInfo, NOTHING } from './ApplianceInfo.ts';
import { LaunchSlots, type SlotRow } from './LaunchSlots.ts';
import { PartStock } from './PartStock.ts';
import { type ApplianceEquipInfo, POSITIONS } from './parts.ts';

export const MACHINES = 76;
/** The number that names the machines in `initPower`. */
const MACHINE_POWER = 39;

const DRESS = 34007;
const LAUNCH = 34008;
const UNLOCK_SLOT = 34009;
const GARRISON = 34010;

const TIP_NOTHING_TO_WEAR = 307;

/** Whether a machine is launched into a free slot, or takes another one's place. */
const launchKind = { launch: 1, replace: 2 } as const;
type LaunchKind = (typeof launchKind)[keyof typeof launchKind];

/** The line-up whose machine is chosen: its present machine, and the fields by which the request names the line-up. */
export interface BattleTarget {
  battleId: number;
  /** The request's `deployType`. */
  dmblType: number;
  teamType: number;
  WZState: number;
  activityNum: number;
  TTTTeamType: number;
}
export interface BattleOffer extends BattleTarget {
  appInfo: ApplianceInfo;
}

const facadeNames = [
  'addApplianceEquipNum',
  'addApplianceTips',
  'getAPEquipNumById',
  'getAppBattleById',
  'getAppUseBattle',
  'getHeroApplId',
  'setAppBattleId',
] as const;

const isLaunched = (machine: ApplianceInfo): boolean => machine.getActivateStage();
/** Launched machines first, then those that could be launched. Within each group, the best first. */
const launchedFirst = (a: ApplianceInfo, b: ApplianceInfo): number =>
  Number(isLaunched(b)) - Number(isLaunched(a)) ||
  Number(b.getOkActivate()) - Number(a.getOkActivate()) ||
  b.config.quality - a.config.quality ||
  a.id - b.id;

/** The machines: their parts, launch slots and garrisons, and the line-ups that take one into battle. */
export class ApplianceService extends BaseControl {
  readonly stock = new PartStock();
  readonly #state = playerData(() => ({
    /** One for each row of the table, made when they are first needed. */
    machines: undefined as ApplianceInfo[] | undefined,
    slots: new LaunchSlots(),
    /** The machine on the screen. */
    openAppId: 0,
    /** The machine of the line-up whose choice is open. */
    appBattleId: 0,
  }));

  constructor() {
    super('ApplianceView', MACHINES);
    for (const name of facadeNames) setFunByName('PublicGame2Fun', name, this);
    addViewMsg(ViewCMD.APPLIANCEVIEW, this);
  }

  // ---- the server's state

  getMsgCall(applianceSlot: string): void {
    this.#state.slots = new LaunchSlots(applianceSlot);
  }
  enterEquipInfo({ idNum }: Replies[34005]): void {
    this.stock.replace(idNum);
    getInstance('PowerUtil').initPower(MACHINE_POWER);
    refreshRedDots();
  }
  getApplianceMsgCall({ userAppliance }: Replies[34006]): void {
    for (const record of userAppliance) this.setApplianceMsg(record);
    getInstance('PowerUtil').initPower(MACHINE_POWER);
    Message.send(MsgCMD.APPLIANCE_GETMSG);
    refreshRedDots();
  }
  /** Takes a machine's record. Set the launch slots first, because only a launched machine can have a garrison. */
  setApplianceMsg(record: UserApplianceInfo): void {
    const machine = this.getAppInfo(record.applianceId);
    machine?.setEquip(POSITIONS.map((position) => record[`equip${position}`]));
    machine?.setHero(record.garrisonHero || NOTHING);
  }

  // ---- machines

  getAppInfoAll(): ApplianceInfo[] {
    this.#state.machines ??= Table.getAll('applianceConfig').map((row) => new ApplianceInfo(row));
    return this.#state.machines;
  }
  getAppListData(): ApplianceInfo[] {
    const machines = this.getAppInfoAll().sort(launchedFirst);
    this.#state.openAppId ||= machines[0]?.id ?? 0;
    return machines;
  }
  /** A machine by its id, or else the one on the screen. */
  getAppInfo(id = this.#state.openAppId): ApplianceInfo | undefined {
    return this.getAppInfoAll().find((machine) => machine.id === id);
  }
  getOpenAppId(): number {
    return this.#state.openAppId;
  }
  setOpenAppId(id: number): void {
    this.#state.openAppId = id;
    Message.send(MsgCMD.APPLIANCE_RUSH_SELECT);
  }
  #launched(): ApplianceInfo[] {
    return this.getAppInfoAll().filter(isLaunched);
  }
  getAllTalentAppl(): number[] {
    return this.#launched().flatMap((machine) => machine.getWholeTalent());
  }

  // ---- parts

  addApplianceEquipNum(partId: number, by: number): void {
    this.stock.add(partId, by);
  }
  addApplianceTips(partId: number): void {
    getInstance('ViewControl').addSmallPanel(makeView('ApplianceNuTips', { partId }));
  }
  getEquipInfo(partId: number): ApplianceEquipInfo | undefined {
    return this.stock.get(partId);
  }
  getAPEquipNumById(partId: number): number {
    return this.getEquipInfo(partId)?.getMyNum() ?? 0;
  }
  /** How many parts of a kind are on machines. */
  getWearNumById(partId: number): number {
    return this.getAppInfoAll().reduce((sum, machine) => sum + machine.getWearNumById(partId), 0);
  }
  /** Spare parts for a position. */
  getEquipByQandT(leastQuality: number, position: number): ApplianceEquipInfo[] {
    return this.stock.spare.filter((part) => part.getEquipType() === position && part.getQuailty() >= leastQuality);
  }
  getEquipByquality(quality: number): ApplianceEquipInfo[] {
    return this.stock.spare.filter((part) => part.getQuailty() === quality);
  }
  /** How often the spare parts of a quality suffice for a compound that needs so many. */
  getCompoundNum(quality: number, needed: number): number {
    const spare = this.getEquipByquality(quality).reduce((sum, part) => sum + part.getMyNum(), 0);
    return needed > 0 ? Math.floor(spare / needed) : 0;
  }

  // ---- wearing parts

  /** Puts a part into a position of the machine on the screen; 0 takes the one there off. */
  wearApplianceEquip(partId: number, position: number): void {
    const machine = this.getAppInfo();
    if (!machine || !position) return;
    if (partId && machine.isEquipWearing(position, partId)) TipsControl.show(T.APPLIANCE_8);
    else if (partId && !this.getAPEquipNumById(partId)) TipsControl.show(T.APPLIANCE_9);
    else this.#dress(machine, machine.getEquipStr(position, partId));
  }
  /** Whether the one-click button puts better parts on. If there are none, it takes all off. */
  isOneClickWearIds(machine: ApplianceInfo): boolean {
    if (machine.getEquipStr() === NOTHING) return true;
    return POSITIONS.some((position) =>
      this.getEquipByQandT(machine.getEquipQuailty(position), position).some(
        (part) => part.getQuailty() > machine.getEquipTypeQuality(position),
      ),
    );
  }
  /** The best part for each position, among the spare parts and those of the machine itself. */
  getOneClickWearIds(machine: ApplianceInfo): string {
    const isAtHand = (part: ApplianceEquipInfo) => part.getMyNum() + machine.getWearNumById(part.id) > 0;
    const best = POSITIONS.map((position) => {
      const fitting = this.stock.all.filter(
        (part) =>
          part.getEquipType() === position && part.getQuailty() >= machine.getEquipQuailty(position) && isAtHand(part),
      );
      const quality = Math.max(...fitting.map((part) => part.getQuailty()));
      return fitting.find((part) => part.getQuailty() === quality)?.id ?? 0;
    });
    return best.join(':');
  }
  oneClickWear(): void {
    const machine = this.getAppInfo();
    if (!machine) return;
    const best = this.getOneClickWearIds(machine);
    const wished = this.isOneClickWearIds(machine) ? best : NOTHING;
    if (best === NOTHING) TipsControl.showById(TIP_NOTHING_TO_WEAR);
    else if (wished === machine.getEquipStr()) Message.send(MsgCMD.APPLIANCE_EQUIP_RUSH);
    else this.#dress(machine, wished);
  }
  #dress(machine: ApplianceInfo, applianceEquipIds: string): void {
    SocketControl.send(DRESS, { applianceId: machine.id, applianceEquipIds }, this.wearApplianceCall, this);
  }
  wearApplianceCall({ userAppliance }: Replies[typeof DRESS], request: Requests[typeof DRESS]): void {
    const machine = this.getAppInfo(request.applianceId);
    const hasGap = idsIn(request.applianceEquipIds).includes(0);
    this.#showPower(machine, () => {
      if (userAppliance) this.setApplianceMsg(userAppliance);
      // A machine without all its parts can't stay launched.
      if (machine && hasGap) this.#stop(machine);
    });
    if (hasGap) Message.send(MsgCMD.APPLIANCE_HERO_RUSH);
    this.#changed(MsgCMD.APPLIANCEEQUIP_WEAR, MsgCMD.APPLIANCE_EQUIP_RUSH);
  }
  /** Takes a machine out of its slot, and its heroes out of the garrison. */
  #stop(machine: ApplianceInfo): void {
    machine.setHero(NOTHING);
    this.#state.slots = this.#state.slots.without(machine.id);
  }

  /** Makes a change, and shows the player how much stronger or weaker the machine gets. */
  #showPower(machine: ApplianceInfo | undefined, change: () => void): void {
    const before = machine?.getAllAttShow().power ?? 0;
    change();
    if (machine) getInstance('PowerView').guildDogzPowerRefresh(machine.getAllAttShow().power, before, true);
  }
  #changed(...events: EventId[]): void {
    for (const event of events) Message.send(event);
    refreshRedDots();
    getInstance('PowerUtil').refreshPower();
  }

  // ---- launch slots

  /** How many launch slots are free, and how many are unlocked. */
  getCanUseSlotNum(): { num: number; totle: number } {
    const { free, unlocked } = this.#state.slots.count();
    return { num: free, totle: unlocked };
  }
  getSlotArr(): SlotRow[] {
    return this.#state.slots.offered();
  }
  isOpenSlot(slotId: number): boolean {
    const row = Table.get('applianceSlotConfig', slotId);
    return row !== null && this.#state.slots.isUnlocked(row);
  }
  /** The slot of a machine; 0 if it isn't launched. */
  getSlotByApplianceId(machineId: number): number {
    return this.#state.slots.slotOf(machineId);
  }
  /** The machine in a slot; 0 for none. */
  getApplianceIdBySlot(slotId: number): number {
    return this.#state.slots.machineIn(slotId);
  }

  unlockSlot({ id: slotId, cost }: SlotRow): void {
    if (this.isOpenSlot(slotId)) TipsControl.show(T.APPLIANCE_12);
    else if (checkCost(cost)) SocketControl.send(UNLOCK_SLOT, { slotId }, this.unlockSlotCall, this);
  }
  unlockSlotCall({ cost, applianceSlot }: Replies[typeof UNLOCK_SLOT]): void {
    this.#state.slots = new LaunchSlots(applianceSlot);
    MaterilDataManager.sub(cost, USEIngotMsg.APPLIANCENUCLEUSSUB);
    Message.send(MsgCMD.APPLIANCE_SLIT_OPEN);
    refreshRedDots();
  }

  /** Asks whether to launch a machine in place of the one in the slot. */
  applianceSwitch(machineId: number, slotId: number): void {
    const machine = this.getAppInfo(machineId);
    if (!machine) return;
    const question = {
      title: T.TISHI,
      msg: T.APPLIANCE_10 + machine.config.name + T.APPLIANCE_11,
      callBack: () => this.openAppliance(machineId, slotId, launchKind.replace),
      thisObj: this,
    };
    getInstance('ViewControl').addSmallPanel(makeView('XianJieMiZongTips', question));
  }
  openAppliance(applianceId: number, slotId: number, kind: LaunchKind = launchKind.launch): void {
    const machine = this.getAppInfo(applianceId);
    if (!machine) return;
    if (machine.getActivateStage()) TipsControl.show(T.APPLIANCE_13);
    else if (!this.isOpenSlot(slotId)) TipsControl.show(T.APPLIANCE_14);
    else if (kind === launchKind.launch && this.getApplianceIdBySlot(slotId)) TipsControl.show(T.APPLIANCE_15);
    else SocketControl.send(LAUNCH, { applianceId, slotId }, this.openApplianceCall, this);
  }
  /** A machine that takes another one's place also gets its garrison. */
  openApplianceCall(
    { userAppliance, applianceSlot }: Replies[typeof LAUNCH],
    { applianceId, slotId }: Requests[typeof LAUNCH],
  ): void {
    const machine = this.getAppInfo(applianceId);
    const previous = this.getAppInfo(this.getApplianceIdBySlot(slotId));
    this.#showPower(machine, () => {
      const garrison = previous?.getHeroStr() ?? NOTHING;
      previous?.setHero(NOTHING);
      this.#state.slots = new LaunchSlots(applianceSlot);
      if (userAppliance.length) for (const record of userAppliance) this.setApplianceMsg(record);
      else machine?.setHero(garrison);
    });
    this.#changed(MsgCMD.APPLIANCE_OPEN);
  }

  // ---- garrisons

  /** Sends heroes into the machine on the screen, by position; 0 leaves one empty. */
  garrisonHero(heroes: readonly number[]): void {
    const machine = this.getAppInfo();
    const heroIds = POSITIONS.map((position) => heroes[position - 1] ?? 0).join(':');
    if (!machine || heroIds === machine.getHeroStr()) return;
    if (!machine.getActivateStage()) TipsControl.show(T.APPLIANCE_16);
    else SocketControl.send(GARRISON, { applianceId: machine.id, heroIds }, this.garrisonHeroCall, this);
  }
  garrisonHeroCall(_reply: object, { applianceId, heroIds }: Requests[typeof GARRISON]): void {
    this.getAppInfo(applianceId)?.setHero(heroIds);
    this.#changed(MsgCMD.APPLIANCE_HERO_RUSH);
  }
  /** The heroes in a machine's garrison, and those who may join another garrison. `race` 0 stands for all races. */
  getHeroArr(race: number, machine: ApplianceInfo): HeroInfo[] {
    const most = getInstance2('ApplianceNucleusService').getHeroDefendNum();
    const heroes = getInstance('HeroService').getHeroByRace(race);
    return heroes.filter(({ heroId }) => machine.isDefendHero(heroId) || this.getheroApplCount(heroId) < most);
  }
  /** In how many garrisons a hero is. */
  getheroApplCount(heroId: number): number {
    return this.getHeroApplId(heroId).length;
  }
  getHeroApplId(heroId: number): ApplianceInfo[] {
    return heroId ? this.#launched().filter((machine) => machine.isDefendHero(heroId)) : [];
  }

  // ---- line-ups

  /** Whether line-ups have a place for a machine. */
  getAppUseBattle(): boolean {
    return this.isCanOpen();
  }
  getAppBattleById(machineId: number): boolean {
    const machine = this.getAppInfo(machineId);
    return machine !== undefined && machine.getSkillId() > 0 && machine.getActivateStage();
  }
  setAppBattleId(machineId: number): void {
    this.#state.appBattleId = machineId;
  }
  getAppBattleId(): number {
    return this.#state.appBattleId;
  }
  /** The line-up's own machine, the other launched ones, and the rest. */
  getAppBattleArr(target: BattleTarget): BattleOffer[] {
    const able = this.getAppInfoAll().filter((machine) => machine.getSkillId() > 0);
    const isCurrent = (machine: ApplianceInfo) => isLaunched(machine) && machine.id === target.battleId;
    const others = able.filter((machine) => !isCurrent(machine)).sort(launchedFirst);
    return [...able.filter(isCurrent), ...others].map((appInfo) => ({ ...target, appInfo }));
  }

  // ---- red dots

  /** The red dot of the machine screen. */
  override redHandler(): boolean {
    return (
      this.getAppInfoAll().some((machine) => machine.getRedPoint()) || getInstance2('ApplianceMakesService').redAll()
    );
  }
  /** The red dot for all that belongs to machines, on the place that leads there. */
  redHandlerAllAppl(): boolean {
    return this.isCanOpen() && (this.redHandler() || getInstance2('ApplianceNucleusService').redHandler());
  }
}
register('ApplianceService', ApplianceService);
