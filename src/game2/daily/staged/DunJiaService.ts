import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1, swichParm } from '../../../core/parse.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ArenaEmenyInfo } from '../../../game/arena/rival/ArenaEmenyInfo.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import { Told } from '../../../game/common/Told.ts';
import { GuideCMD, trigger } from '../../../game/guide/GuideCMD.ts';
import { backToTrials } from '../../../game/secretrealm/hub/trials.ts';
import type { AwardInfo, QimenTargetInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { TrialTeam } from './TrialTeam.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    DUNJIA_ENEMY: Rival | undefined;
  }
}

const QIMEN_GET_FIGHT_TARGET = 21103;
const QIMEN_FIGHT = 21104;
const QIMEN_FIND_LEVEL_MSG = 21105;
const GETMSG = 21106;
const QIMEN_CHOICE_ENTRY = 21108;
const QIMEN_BUY_AWARD_STORE = 21109;

const TIP_ALL_FALLEN = 148;
const TOTEM_COUNTER = 2;
/** Stands in place of a level if all are passed. */
const ALL_PASSED = -1;
const CHEST = 2;

export type Level = Readonly<Row<'qimenConfig'>>;

/** The rival on a level. */
export interface Rival {
  levelId: number;
  card: ArenaEmenyInfo;
  fightMsg: QimenTargetInfo;
}
/** One of the goods in a chest. */
export interface Offer {
  /** The id of the chest, and the place of the goods in it. */
  id: number;
  award_pos: number;
  /** The row of the goods in `qimenAwardStoreConfig`. */
  configId: number;
  isBought: boolean;
}

const fights = () => getInstance('FightControl');

export const isChest = ({ type }: Level): boolean => type === CHEST;

/** Reads a rival's card: "user:sex:name:fashion:…". */
function readCard(text: string): ConstructorParameters<typeof ArenaEmenyInfo>[0] | undefined {
  const [userId, sexId, name = '', fashion, ...more] = text.split(':');
  return more.length ? { userId: Number(userId), sexId: Number(sexId), name, fashion: Number(fashion) } : undefined;
}

/**
 * The staged trial: each day the player chooses a difficulty and climbs its levels with one team, which keeps its
 * wounds. Some levels are chests, in which goods are for sale.
 */
export class DunJiaService {
  /** The difficulty that was chosen today; 0 for none. */
  difficulty = 0;
  /** The level to play next, from 1 in each difficulty; -1 once all are passed. */
  id = 1;
  /** How often a difficulty was chosen today. */
  count = 0;
  /** Ids of the opened chests. */
  shopOpen: number[] = [];
  readonly team = new TrialTeam();
  /** The goods by chest, and then by their places in it. */
  #goods: Record<string, Record<string, AwardInfo>> = {};
  readonly #told = new Told(() => this.getMsg());
  readonly #opening = new EarlyTap(this, () => this.#told);

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  // ---- the trial's state

  getMsg(): void {
    this.#told.forget();
    SocketControl.send(GETMSG, {}, this.getMsgCall1, this);
  }
  getMsgCall1(state: Replies[1000247]): void {
    this.#told.renew();
    this.#goods = readGoods(state.awardMsg);
    this.team.load(state.deployModel, swichParm(state.hpMap));
    this.count = state.entryNum;
    this.shopOpen = state.shopOpen.map(Number);
    this.#setProgress(state.scheduleMsg);
    this.#returnToChest();
    Message.send(MsgCMD.QINMENDUNJIA_RED);
  }
  #setProgress(schedule: string): void {
    const [difficulty = 0, id] = ParseData1(schedule, ':');
    Object.assign(this, id === undefined ? { difficulty: 0, id: 1 } : { difficulty, id });
  }
  /** Goes back to a chest that wasn't opened, because the server counts the fight after it as the next level. */
  #returnToChest(): void {
    const row = this.levelToPlay;
    const before = row && this.levelShow.find(({ nextId }) => nextId === row.id);
    if (before && isChest(before) && !this.shopOpen.includes(before.id)) this.id = before.levelId;
  }

  /** At midnight, the player can choose a difficulty again, and all heroes are healed. */
  zeroInit(): void {
    Object.assign(this, { difficulty: 0, id: 1, count: 0, shopOpen: [] });
    this.#goods = {};
    this.team.heal();
    Message.send(MsgCMD.PENGLAIQIYV_LINGDIAN);
    Message.send(MsgCMD.QINMENDUNJIA_RED);
  }

  /** Opens the trial, once the server has told how far the player is. */
  enter(): void {
    this.#told.forgetDoubtful();
    this.#opening.take(() => this.openView());
  }
  openView(): void {
    if (!this.difficulty) getInstance('ViewControl').addPanel('DunJiaStartControl');
    else {
      getInstance('ViewControl').addPanel('DunJiaControl');
      getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1020, trigger.guideOver);
    }
  }

  /** How often a difficulty may still be chosen today. */
  get entriesLeft(): number {
    return Math.max(0, numberSetting('qimen_num') - this.count);
  }
  chooseDifficulty(difficulty: number): void {
    if (this.difficulty) return;
    if (this.entriesLeft) SocketControl.send(QIMEN_CHOICE_ENTRY, { difficulty }, this.chooseDifficultyCall, this);
    else TipsControl.show(T.TIAOZHANCISHUBUZU);
  }
  chooseDifficultyCall({ msg }: Replies[typeof QIMEN_CHOICE_ENTRY]): void {
    this.#setProgress(msg);
    if (this.difficulty) this.count++;
    Message.send(MsgCMD.QINMENDUNJIA_RED);
    backToTrials();
    this.openView();
  }

  /** Lit if a difficulty can be chosen, or the next level is a chest. */
  allRed(): boolean {
    const row = this.levelToPlay;
    return this.difficulty ? row !== undefined && isChest(row) : this.entriesLeft > 0;
  }

  // ---- levels

  /** All levels of the chosen difficulty. */
  get levelShow(): readonly Level[] {
    return Table.findArrByObj('qimenConfig', { difficulty: this.difficulty });
  }
  get levelToPlay(): Level | undefined {
    return this.#levelAt(this.id);
  }
  #levelAt(levelId: number): Level | undefined {
    return this.levelShow.find((it) => it.levelId === levelId);
  }
  isPassed({ levelId }: Level): boolean {
    return this.id === ALL_PASSED || levelId < this.id;
  }

  /** Asks for the rival on a level, or for the goods of its chest, which also opens the chest. */
  levelMsg(levelId: number): void {
    SocketControl.send(QIMEN_FIND_LEVEL_MSG, { levelId }, this.levelMsgCall, this);
  }
  levelMsgCall(
    { awardMsg, fightMsg, targetShowMsg }: Replies[typeof QIMEN_FIND_LEVEL_MSG],
    { levelId }: Requests[typeof QIMEN_FIND_LEVEL_MSG],
  ): void {
    this.#goods = readGoods(awardMsg);
    if (awardMsg.length) {
      Message.send(MsgCMD.DUNJIA_ENEMY);
      if (levelId === this.id) this.#passChest();
      return;
    }
    const card = readCard(targetShowMsg);
    if (fightMsg && card) Message.send(MsgCMD.DUNJIA_ENEMY, { levelId, fightMsg, card: new ArenaEmenyInfo(card) });
  }
  #passChest(): void {
    const row = this.levelToPlay;
    if (!row) return;
    this.shopOpen.push(row.id);
    this.id = Table.get('qimenConfig', row.nextId)?.levelId ?? ALL_PASSED;
    Message.send(MsgCMD.QIMENDUNJIA_UPDATA);
    Message.send(MsgCMD.QINMENDUNJIA_RED);
  }

  // ---- fights

  /** Begins the fight of the next level, or shows the one that still runs. */
  targetFight(): void {
    if (fights().getFightService(FightCMD.QIMENDUNJIA).isFighting) fights().openFight(FightCMD.QIMENDUNJIA);
    else if (!this.team.canFight) TipsControl.showById(TIP_ALL_FALLEN);
    else SocketControl.send(QIMEN_GET_FIGHT_TARGET, {}, this.targetFightCall, this);
  }
  targetFightCall(reply: Replies[typeof QIMEN_GET_FIGHT_TARGET]): void {
    const { fightHero, myFightHero, rideMount, targetShowMsg } = reply;
    const card = readCard(targetShowMsg);
    const rival = card && new ArenaEmenyInfo({ ...card, mountSkinId: rideMount?.skinId ?? 0 });
    rival?.rushMount(reply);
    const own = getInstance('LeadActorService').getFightLead(FightCMD.QIMENDUNJIA).card;
    fights().beginArena(FightCMD.QIMENDUNJIA, fightHero, rival, false, myFightHero, own);
  }

  /** Reports a fight, with the hit points that each hero has left. */
  fight1(report: FightReport): void {
    const { 0: myHeroHp, 1: oHeroHp } = fights().getFightService(FightCMD.QIMENDUNJIA).getHpMsg();
    SocketControl.send(QIMEN_FIGHT, { ...report, myHeroHp, oHeroHp }, this.fightCall, this, this.fightLose);
  }
  fightCall({ award }: Replies[typeof QIMEN_FIGHT], { winUserId }: Requests[typeof QIMEN_FIGHT]): void {
    MaterilDataManager.add(award, USEIngotMsg.QIMEN_ADD, SILENT);
    if (winUserId === getInstance('UserDataModel').user_id) {
      getInstance('TaskDataManger').isSucceed(TaskDataMsg.PENGLAIQIYV, 1);
      getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1, [this.id]);
    }
    fights().openWin(FightCMD.QIMENDUNJIA, award);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.DUNJIA_COUNT, 1);
    // Reads the state anew, because the reply tells neither the wounds nor the next level.
    this.getMsg();
  }
  fightLose(reason: string): void {
    TipsControl.show(reason, true);
    fights().openLose(FightCMD.QIMENDUNJIA);
    this.getMsg();
  }

  // ---- chests

  /** Whether a chest was opened. */
  getShop1(chestId: number): boolean {
    return this.shopOpen.includes(chestId);
  }
  getShop(chestId: number): Offer[] {
    return Object.entries(this.#goods[chestId] ?? {})
      .map(([place, { status, configId }]) => ({
        id: chestId,
        award_pos: Number(place),
        configId,
        isBought: status !== 0,
      }))
      .sort((a, b) => a.award_pos - b.award_pos);
  }
  buy({ id: configId, award_pos: awardId, configId: rowId, isBought }: Offer): void {
    if (isBought || !checkCost(Table.get('qimenAwardStoreConfig', rowId)?.cost)) return;
    SocketControl.send(QIMEN_BUY_AWARD_STORE, { configId, awardId }, this.buyCall, this);
  }
  buyCall(
    { cost, award }: Replies[typeof QIMEN_BUY_AWARD_STORE],
    { configId, awardId }: Requests[typeof QIMEN_BUY_AWARD_STORE],
  ): void {
    const offer = this.#goods[configId]?.[awardId];
    if (offer) offer.status = 1;
    MaterilDataManager.sub(cost, USEIngotMsg.QIMEN_SUB);
    MaterilDataManager.add(award, USEIngotMsg.QIMEN_ADD);
    Message.send(MsgCMD.DUNJIA_ENEMY);
    Message.send(MsgCMD.PENGLAI_SHOP);
  }
}
register('DunJiaService', DunJiaService);

const readGoods = (awardMsg: Replies[1000247]['awardMsg']): Record<string, Record<string, AwardInfo>> =>
  Object.fromEntries(
    awardMsg.map(({ key, value }) => [
      key,
      Object.fromEntries(value.flatMap(({ key: place, value: goods }) => (goods ? [[place, goods]] : []))),
    ]),
  );

export const stagedTrial = (): DunJiaService => getInstance2('DunJiaService');
