/*
 * Keeps which part the player wants to make and which spare parts he gives for it, and sends the
 * compound to the server. A quality leads to a list of parts with a recipe, a part of that list is
 * selected, and the materials gather in one shared PartChoice until equipCompound turns them into
 * a request. The reply clears the choice, books gains and costs, and updates the machine if one
 * was involved. Views are told of changes by messages and read the state back from here.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import type { Replies } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { MACHINES } from '../ApplianceService.ts';
import { PartChoice, partsText } from '../PartChoice.ts';
import type { ApplianceEquipInfo, PartRow } from '../parts.ts';

const COMPOUND = 34004;
/**
 * The first belongs to adding by hand, the next two to automatic filling, and the last to making
 * the part.
 */
const TIP = { enoughByHand: 14, enough: 309, noneLeft: 311, tooFew: 314 } as const;
const FIRST_QUALITY = 5;

export interface Recipe {
  /** The quality that all parts for the compound have to have. */
  quality: number;
  /**
   * How many parts in all, including one on a machine if it counts; getNeeded gives the spare ones
   * alone.
   */
  count: number;
  /** The cost beside the parts. */
  cost: string;
}
/** A part on a machine that is turned into a better one there. */
export interface WornPart {
  partId: number;
  machineId: number;
}

/**
 * Looked up at each use, so loading this module doesn't need the other service yet.
 */
const machines = () => getInstance2('ApplianceService');

/** Makes a part out of several of a lower quality. One of them may be on a machine. */
export class ApplianceNuHCService extends BaseControl {
  readonly #state = playerData(() => ({ quality: FIRST_QUALITY, selectId: 0, choice: new PartChoice() }));

  constructor() {
    super('ApplianceNuHCView', MACHINES);
    addViewMsg(ViewCMD.APPLIANCEHCVIEW, this);
  }

  // ---- what can be made

  recipeOf(partId: number): Recipe | undefined {
    // Only the first matching row counts. Its compound text is "quality:count", so "5:3" means
    // three parts of quality 5.
    const row = Table.findArrByObj('applianceCompoundConfig', { compoundId: partId })[0];
    if (!row) return undefined;
    const [quality = 0, count = 0] = ParseData1(row.compound, ':');
    return { quality, count, cost: row.comCost };
  }
  getQualities(): number[] {
    // Keeps only parts with a recipe, so no tab opens an empty list. Each quality appears once,
    // lowest first.
    const made = Table.getAll('applianceEquipConfig').filter(({ id }) => this.recipeOf(id));
    return [...new Set(made.map(({ quality }) => quality))].sort((a, b) => a - b);
  }
  get quality(): number {
    return this.#state.quality;
  }
  /** Shows the parts of a quality, and selects the first one. */
  setQuality(quality: number): void {
    // The quality has to be stored first, because getEquipList filters by it. If nothing can be
    // made, 0 is selected.
    this.#state.quality = quality;
    this.select(this.getEquipList()[0]?.id ?? 0);
  }
  getEquipList(): PartRow[] {
    return Table.findArrByObj('applianceEquipConfig', { quality: this.#state.quality }).filter(({ id }) =>
      this.recipeOf(id),
    );
  }
  get selectId(): number {
    return this.#state.selectId;
  }
  /** Selects the part to make, and forgets the chosen materials, since another part needs others. */
  select(partId: number): void {
    this.#state.selectId = partId;
    // Clearing comes before the message, because the views read the choice as soon as they hear
    // it. Selecting the same part again clears it too.
    this.choice.clear();
    Message.send(MsgCMD.APPLIANCEHCRUSHCAILIAO);
  }

  // ---- materials

  get choice(): PartChoice {
    return this.#state.choice;
  }
  /**
   * Adding stops once `needed` is reached, but taking away is possible at any time.
   * PartChoice.change keeps the number between 0 and what is spare.
   */
  setTempHcInfo(part: ApplianceEquipInfo, by: number, needed: number): void {
    if (by > 0 && this.choice.total >= needed) TipsControl.showById(TIP.enoughByHand);
    else {
      this.choice.change(part, by);
      Message.send(MsgCMD.APPLIANCEHCRUSSLECTPANEL);
    }
  }
  handleAutoData(quality: number, needed: number): void {
    // Only the gap is filled and parts chosen by hand stay: with 3 needed and 1 chosen, up to 2
    // are added.
    const room = needed - this.choice.total;
    const parts = machines().getEquipByquality(quality);
    if (room <= 0) TipsControl.showById(TIP.enough);
    else if (parts.length) {
      // fill returns how many it added, so 0 means that every part of this quality is already
      // chosen.
      if (!this.choice.fill(parts, room)) TipsControl.showById(TIP.noneLeft);
      Message.send(MsgCMD.APPLIANCEHCRUSSLECTPANEL);
    }
  }

  // ---- making it

  /** The worn part, if it has the quality of the materials and so counts as one of them. */
  #wornMaterial(recipe: Recipe, worn: WornPart | undefined): ApplianceEquipInfo | undefined {
    // The machine is asked whether it still wears the part, since the caller's WornPart may be out
    // of date.
    const part = worn && machines().getEquipInfo(worn.partId);
    const isWorn = part && machines().getAppInfo(worn.machineId)?.getWearNumById(part.id);
    return isWorn && part.getQuailty() === recipe.quality ? part : undefined;
  }
  /** How many spare parts the compound takes. */
  getNeeded(recipe: Recipe, worn?: WornPart): number {
    // A recipe for 3 parts takes 2 spare ones if the worn part is a material, otherwise 3.
    return recipe.count - (this.#wornMaterial(recipe, worn) ? 1 : 0);
  }
  /**
   * Checks the recipe, the cost and the number of materials in this order, and sends nothing if
   * one of them fails. The choice stays until the reply, so a failed attempt loses nothing.
   */
  equipCompound(applianceEquipId: number, worn?: WornPart): void {
    const recipe = this.recipeOf(applianceEquipId);
    if (!recipe || !checkCost(recipe.cost)) return;
    const material = this.#wornMaterial(recipe, worn);
    const needed = this.getNeeded(recipe, worn);
    // The choice itself doesn't check qualities, so parts of another quality are left out before
    // counting.
    const chosen = this.choice.parts.filter(([part]) => part.getQuailty() === recipe.quality);
    if (chosen.reduce((sum, [, count]) => sum + count, 0) < needed) {
      TipsControl.showById(TIP.tooFew);
      return;
    }
    // The worn part goes first in costMsg with a count of 1, followed by exactly `needed` spare
    // parts. applianceId is 0 if no worn part is used up.
    const fields = {
      applianceEquipId,
      applianceId: material ? (worn?.machineId ?? 0) : 0,
      dressEquipId: machines().getEquipInfo(worn?.partId ?? 0)?.id ?? 0,
      costMsg: partsText([...(material ? [[material, 1] as const] : []), ...firstOf(chosen, needed)]),
    };
    SocketControl.send(COMPOUND, fields, this.equipCompoundCall, this);
  }
  equipCompoundCall({ award, cost, userAppliance }: Replies[typeof COMPOUND]): void {
    this.choice.clear();
    getInstance('ViewControl').removeSmallPanel();
    MaterilDataManager.add(award, USEIngotMsg.APPLIANCEEQUIPHCADD);
    MaterilDataManager.sub(cost, USEIngotMsg.APPLIANCEEQUIPHCSUB);
    // Present only if a machine changed. Its new data has to be stored before the power is
    // refreshed.
    if (userAppliance) {
      machines().setApplianceMsg(userAppliance);
      Message.send(MsgCMD.APPLIANCE_EQUIP_RUSH);
      getInstance('PowerUtil').refreshPower();
    }
    Message.send(MsgCMD.APPLIANCEHCSUCCESS);
    refreshRedDots();
  }
}
register('ApplianceNuHCService', ApplianceNuHCService);

type Counted = readonly [part: ApplianceEquipInfo, count: number];

/** The first `needed` of the chosen parts. */
function firstOf(chosen: readonly Counted[], needed: number): Counted[] {
  // Shared by all steps of flatMap, so the order of the choice decides. With 3 needed and counts
  // of 2, 2 and 1, it takes 2, then 1, and drops the last part.
  let left = needed;
  return chosen.flatMap(([part, count]): Counted[] => {
    const taken = Math.min(count, left);
    left -= taken;
    return taken > 0 ? [[part, taken]] : [];
  });
}
