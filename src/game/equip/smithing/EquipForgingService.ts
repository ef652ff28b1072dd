import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven, ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { EquipInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { heldCount } from '../../bag/items/holdings.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { propCategory } from '../../bag/items/propCategory.ts';
import { currency, TO_INGOTS } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canPay, checkCost, timesPayable } from '../../common/cost.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { targetType } from '../../task/sevenDays/targets.ts';
import { EquipInfoModel } from '../EquipInfoModel.ts';
import { feature } from '../tables.ts';
import { tip } from '../tips.ts';
import { EquipForgingInfo, pityVip, type RecipeRow } from './EquipForgingInfo.ts';
import { durationText, gradeOdds, type IngredientRow } from './rules.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** None when the chosen recipe stays. */
    EQUIP_FORGING_SELECT: EquipForgingInfo | undefined;
  }
}

/** One of the three places for ingredients. */
export interface IngredientSlot {
  /** Its number, from 1 on. */
  type: number;
  /** The ingredient's row and its cost; 0 and nothing while the slot is empty. */
  costId: number;
  prop: string;
}
export const REQUIRED_SLOTS = [1, 2];
export const AUXILIARY_SLOT = 3;
/** What `getRed1` answers. */
export const classNews = { none: 0, ready: 1, canSmith: 2 } as const;

const MOST_IN_A_JOB = 99;
/** The VIP privilege that takes seconds off each piece. */
const VIP_TIME = 12;
/** Materials up to this id are the basic ones, into which the others are taken apart. */
const LAST_BASIC_MATERIAL = 13;

const slotWith = (type: number, row?: IngredientRow): IngredientSlot => ({
  type,
  costId: row?.id ?? 0,
  prop: row?.cost ?? '',
});

/** Smithing that takes its time, and the taking apart of materials. */
export class EquipForgingService {
  readonly EQUIP_SMITH_START = 20502;
  readonly EQUIP_SMITH_GET = 20503;
  readonly EQUIP_SMITH_STOP = 20504;
  readonly EQUIP_SMITH_GET_GUARANTEED = 20505;
  readonly CAILIAO_FENJIE = 20805;

  /** `smithingId` of the chosen recipe. */
  select = 0;
  /** The class whose recipes show. */
  btnSelect = 1;
  /** The ingredients of the chosen recipe, by slot. */
  costArr: IngredientSlot[] = [];
  /** Props that are marked to be taken apart. */
  selectIdArr: number[] = [];
  /** From the start of a job until the smith's next blow, so that even the shortest job shows him. */
  isStart = false;

  #recipes: EquipForgingInfo[] = [];

  init({ guaranteedMap, userEquipSmithingList }: Replies[1000268]): void {
    this.#recipes = Table.getAll('equipSmithingConfig').map((row) => new EquipForgingInfo(row));
    for (const job of userEquipSmithingList) this.getDataById(job.smithingId)?.smithingRefresh(job);
    for (const { key, value } of guaranteedMap) this.#setPity(Number(key), value);
    Message.send(MsgCMD.EQUIP_FORGING_MSG);
  }

  // ---- recipes

  /** All recipes. Those whose drawing the player owns come first. */
  getEquipArr(): EquipForgingInfo[] {
    return [...this.#recipes.sort((one, other) => Number(other.isHaveDrawing()) - Number(one.isHaveDrawing()))];
  }
  getArrByClassLv(classLv: number): EquipForgingInfo[] {
    return this.getEquipArr().filter(({ smConfig }) => smConfig.classLv === classLv);
  }
  getDataById(smithingId = this.select): EquipForgingInfo | undefined {
    return this.#recipes.find(({ smConfig }) => smConfig.smithingId === smithingId);
  }
  /** The first recipe of each class. */
  getBtnArr(): RecipeRow[] {
    const rows = Table.getAll('equipSmithingConfig');
    return rows.filter((row) => row === rows.find(({ classLv }) => classLv === row.classLv));
  }
  /** Seconds that the player's VIP level takes off each piece. */
  getVipTime(): number {
    return (
      Table.findArrByObj('vipAuthorityConfig', { lv: getInstance('UserDataModel').vip, type: VIP_TIME })[0]?.num ?? 0
    );
  }
  /** How long one piece of the chosen recipe takes. */
  getTimeLab(): string {
    return durationText(((this.getDataById()?.smConfig.time ?? 0) - this.getVipTime()) * 1000);
  }
  activityTime(ms: number): string {
    return durationText(ms);
  }

  // ---- ingredients

  getBySmithingIdAndType(smithingId: number, type: number): readonly IngredientRow[] {
    return Table.findArrByObj('equipIngredientsConfig', { smithingId, type });
  }
  /** What can go into a slot of the chosen recipe. */
  getCostProp(type: number): readonly IngredientRow[] {
    return this.getBySmithingIdAndType(this.select, type);
  }
  /**
   * Fills the slots: beside a job with what it was begun with; otherwise the required ones with the first ingredient that
   * the player has, and the auxiliary one with nothing.
   */
  getCostIngredients(): IngredientSlot[] {
    const paid = this.getDataById()?.singleCost.split('#') ?? [];
    const used = [...REQUIRED_SLOTS, AUXILIARY_SLOT].map((type) =>
      slotWith(
        type,
        this.getCostProp(type).find(({ cost }) => paid.includes(cost)),
      ),
    );
    if (REQUIRED_SLOTS.every((_, i) => used[i]?.costId)) {
      this.costArr = used;
      return used;
    }
    const required = REQUIRED_SLOTS.map((type) => {
      const rows = this.getCostProp(type);
      return slotWith(type, rows.find(({ cost }) => canPay(cost)) ?? rows[0]);
    });
    this.costArr = [...required, slotWith(AUXILIARY_SLOT)];
    return this.costArr;
  }
  changeCostByIdAndTypeAndProp(costId: number, type: number, prop = ''): void {
    this.costArr = this.costArr.map((slot) => (slot.type === type ? { type, costId, prop } : slot));
    Message.send(MsgCMD.EQUIP_FORGING_SELECT_MATER);
  }
  /** The chances of the grades, the lowest first: "33%". */
  getBestRate(): string[] {
    return gradeOdds(this.#ingredients()).map((odds) => `${odds}%`);
  }
  /** The pity points that so many pieces add. */
  getBaoDi(num: number): number {
    return this.#ingredients().reduce((sum, { guaranteed }) => sum + guaranteed, 0) * num;
  }
  getLab(num: number): string {
    return `${this.getBaoDi(1)}%  x${num}`;
  }
  /** What one piece takes of all three slots. */
  getCost(): string {
    return this.costArr
      .map(({ prop }) => prop)
      .filter(isGiven)
      .join('#');
  }
  /** How many pieces the ingredients suffice for. */
  getMaxNum(): number {
    return Math.min(timesPayable(this.getCost()), MOST_IN_A_JOB);
  }
  /** The chosen recipe has a job, so its ingredients are settled. */
  get isSettled(): boolean {
    return (this.getDataById()?.state ?? 'none') !== 'none';
  }
  #ingredients(): IngredientRow[] {
    return this.costArr.flatMap(({ costId }) => Table.get('equipIngredientsConfig', costId) ?? []);
  }

  // ---- red dots

  /** Whether the player has any of the ingredients that fit a slot. */
  isCanDuanZao(smithingId: number, type: number): boolean {
    return this.getBySmithingIdAndType(smithingId, type).some(({ cost }) => canPay(cost));
  }
  /** Whether the anvil is free, and drawing and ingredients are there. */
  canSmith(recipe: EquipForgingInfo): boolean {
    const { state, smConfig } = recipe;
    return (
      state === 'none' &&
      recipe.isHaveDrawing() &&
      REQUIRED_SLOTS.every((type) => this.isCanDuanZao(smConfig.smithingId, type))
    );
  }
  /** One of `classNews`, about a class or, with 0, about all. */
  getRed1(classLv: number): number {
    const recipes = this.#recipes.filter(({ smConfig }) => !classLv || smConfig.classLv === classLv);
    if (recipes.some(({ state }) => state === 'ready')) return classNews.ready;
    return recipes.some((recipe) => this.canSmith(recipe)) ? classNews.canSmith : classNews.none;
  }
  getRed(classLv = 0): boolean {
    return getInstance('OpenService').isCanOpen(feature.smithing, false) && this.getRed1(classLv) !== classNews.none;
  }

  // ---- jobs

  /** Asks how many pieces are to be made, if one can be. */
  begin(): void {
    const required = this.costArr.filter(({ type, prop }) => type !== AUXILIARY_SLOT && prop);
    if (required.length < REQUIRED_SLOTS.length) {
      endSmithingGuide();
      TipsControl.show(T.FORGINGN0);
    } else if (!required.every(({ prop }) => checkCost(prop))) endSmithingGuide();
    else if (this.getDataById()?.isRealmReached() === false) {
      endSmithingGuide();
      TipsControl.show(T.JINGJIEDENGJIBUZU);
    } else getInstance('ViewControl').addSmallPanel(makeView('EquipFgChooseUI'));
  }
  forging(smithNum: number): void {
    if (!checkCost(this.getCost())) return;
    const [materialId1 = 0, materialId2 = 0, materialId3 = 0] = this.costArr.map(({ costId }) => costId);
    const request = { smithId: this.select, smithNum, materialId1, materialId2, materialId3 };
    SocketControl.send(this.EQUIP_SMITH_START, request, this.forgingCall, this);
  }
  forgingCall({ cost, userEquipSmithModel: job }: Replies[20502]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_FORGING_BEGIN);
    const recipe = job && this.getDataById(job.smithingId);
    recipe?.smithingRefresh(job);
    this.isStart = true;
    Message.send(MsgCMD.EQUIP_FORGING_SELECT, recipe);
  }

  /** With a price in ingots the job is finished now. */
  receive(price = 0): void {
    if (getInstance('UserDataModel').getCurrencyNum(currency.ingot) < price) TipsControl.show(T.YUANBAOSHULIANGBUZU);
    else
      SocketControl.send(
        this.EQUIP_SMITH_GET,
        { smithId: this.select, isFast: price > 0 ? 1 : 0 },
        this.receiveCall,
        this,
      );
  }
  receiveCall({ cost, award, addEquip, addGuaranteed }: Replies[20503], { smithId }: Requests[20503]): void {
    handOut(addEquip, award);
    MaterilDataManager.sub(cost, USEIngotMsg.EQUIP_FORFING_AWARD);
    this.#endJob(smithId, addGuaranteed);
    Message.send(MsgCMD.EQUIP_FORGING_MSG);
    endSmithingGuide();
  }
  termination(): void {
    SocketControl.send(this.EQUIP_SMITH_STOP, { smithId: this.select }, this.terminationCall, this);
  }
  terminationCall({ award, backAward, addEquip, addGuaranteed }: Replies[20504], { smithId }: Requests[20504]): void {
    if (addEquip.length) handOut(addEquip, award);
    this.#endJob(smithId, addGuaranteed);
    MaterilDataManager.add(backAward, USEIngotMsg.EQUIP_FORFING_AWARD);
    Message.send(MsgCMD.EQUIP_FORGING_SELECT);
  }
  #endJob(smithingId: number, addedPity: number): void {
    const recipe = this.getDataById(smithingId);
    if (!recipe) return;
    recipe.smithingRefresh();
    this.#setPity(recipe.smConfig.classLv, recipe.guaranteed + addedPity);
  }
  #setPity(classLv: number, points: number): void {
    for (const recipe of this.#recipes) if (recipe.smConfig.classLv === classLv) recipe.guaranteed = points;
  }

  /** Claims the guaranteed box of the chosen recipe's class. */
  receiveBox(): void {
    const recipe = this.getDataById();
    if (getInstance('UserDataModel').vip < pityVip()) getInstance('PackService').jumpView(TO_INGOTS);
    else if (!recipe) TipsControl.show('info数据异常');
    else if (!recipe.getBaoDiRed()) TipsControl.show(T.JIFENBUZU);
    else SocketControl.send(this.EQUIP_SMITH_GET_GUARANTEED, { smithId: this.select }, this.receiveBoxCall, this);
  }
  receiveBoxCall({ award, guaranteed }: Replies[20505], { smithId }: Requests[20505]): void {
    MaterilDataManager.add(award, USEIngotMsg.EQUIP_FORFING_AWARD);
    const recipe = this.getDataById(smithId);
    if (recipe) this.#setPity(recipe.smConfig.classLv, guaranteed);
  }

  // ---- taking materials apart

  getFenJieArr(): Readonly<Row<'propsConfig'>>[] {
    const materials = Table.findArrByObj('propsConfig', { type: propCategory.material });
    return materials.filter(({ id }) => id > LAST_BASIC_MATERIAL && heldCount(id, itemType.prop) > 0);
  }
  toggleMaterial(propId: number): void {
    const others = this.selectIdArr.filter((id) => id !== propId);
    this.selectIdArr = others.length < this.selectIdArr.length ? others : [...others, propId];
    Message.send(MsgCMD.CAILITAO_SELECT);
  }
  /** What all that the player has of the marked materials gives. */
  getAward(): string {
    const awards = this.#marked().flatMap(([propId, held]) =>
      ParseData(Table.get('propsConfig', propId)?.award).flatMap(([id, type, num]) =>
        num ? `${id}:${type}:${num * held}` : [],
      ),
    );
    return awards.join('#');
  }
  cailiaoFenJie(): void {
    const propCost = this.#marked()
      .map((idAndCount) => idAndCount.join(':'))
      .join('#');
    if (propCost) SocketControl.send(this.CAILIAO_FENJIE, { propCost }, this.cailiaoFenJieCall, this);
    else TipsControl.show(T.FORGING_PICK_MATERIAL);
  }
  cailiaoFenJieCall({ award, cost }: Replies[20805]): void {
    MaterilDataManager.add(award, USEIngotMsg.CAILIAO_FENJIE_AWARD, 1, true, true);
    MaterilDataManager.sub(cost, USEIngotMsg.CAILIAO_FENJIE_COST);
    this.selectIdArr = [];
    Message.send(MsgCMD.FENJIE_REFRESH);
  }
  #marked(): (readonly [propId: number, held: number])[] {
    return this.selectIdArr.map((id) => [id, heldCount(id, itemType.prop)] as const).filter(([, held]) => held > 0);
  }
}
register('EquipForgingService', EquipForgingService);

/** Shows the new pieces and tells the tasks of them. They enter the bag by a push of their own. */
function handOut(records: readonly EquipInfo[], award: string): void {
  const pieces = records.map((record) => new EquipInfoModel(record));
  for (const { quality } of pieces) {
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAKEEQUIPQUALITY_NUM, quality);
    getInstance('TargetSevenDayService').setTaskMsg(targetType.smithingOfQuality, 1, false, quality);
  }
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAKEEQUIP_COUNT, pieces.length);
  getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.MAKEEQUIP_COUNT, pieces.length);
  if (getInstance('EquipService').isMaxPackage()) {
    MaterilDataManager.add(award, USEIngotMsg.EQUIP_FORFING_AWARD);
    TipsControl.showById(tip.bagFull);
  } else getInstance('ViewControl').addSmallPanel(makeView('EquipFgOk', pieces));
}

export const isSmithingGuided = (): boolean => getInstance('PlotGuideService').getGuidIndex() === GuideCMD.GUID10141;
export function endSmithingGuide(): void {
  getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID10141, trigger.guideOver);
}
