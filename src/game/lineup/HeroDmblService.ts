import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import type { DeployInfo, Replies } from '../../schema/types.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import type { TeamFields } from './draft/team.ts';
import { DEFAULT_FORMATION, type LineupRecord, lineupString, MAIN_TALISMANS } from './record.ts';
import { keepRecord, sendSave } from './sendSave.ts';

const POWER_SOURCE = 4;

/**
 * The main line-up: it fights in the adventure and wherever a mode has none of its own, and it alone gives the owned
 * heroes their positions. Boards edit drafts (`LineupEditor`); this is what the server has.
 */
export class HeroDmblService {
  readonly SAVE_MSG = 30602;
  readonly DEFEND_SAVE_MSG = 30604;
  readonly ATTACK_SAVE_MSG = 30607;

  #main = { formationId: 0, formationMsg: '', heroSupportId: 0, dressAppliance: 0 };

  getMsgCall({ formationId, formation, heroSupportId, dressAppliance }: Replies[1000259]): void {
    this.#main = { formationId, formationMsg: formation, heroSupportId, dressAppliance };
    getInstance('HeroService').setHeroPosition(this.battleBack, false);
    getInstance('PowerUtil').initPower(POWER_SOURCE);
  }

  /** The main line-up as a record. */
  getMsg(): LineupRecord {
    return { ...this.#main, saveTalisman: MAIN_TALISMANS };
  }
  /** The main line-up's formation string, the support hero included. */
  get battleBack(): string {
    return lineupString(this.#main);
  }
  getFormationId(): number {
    return this.#main.formationId || DEFAULT_FORMATION;
  }
  getDressAppliance(): number {
    return this.#main.dressAppliance;
  }
  setDressAppliance(machineId: number): void {
    this.#main.dressAppliance = Math.max(0, machineId);
  }

  saveMsg(fields: TeamFields): Promise<boolean> {
    return sendSave(this.SAVE_MSG, fields, (reply) => this.saveDmblCall(reply));
  }
  saveDmblCall({ formationId, formationMsg, heroSupportId }: Replies[30602]): boolean {
    if (!formationMsg) return false;
    this.#main = { ...this.#main, formationId, formationMsg, heroSupportId };
    getInstance('HeroService').setHeroPosition(this.battleBack, false);
    getInstance('ZiNvService').refreshBattle(this.getFormationId());
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.RUSH_HERO_RED);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.HERO_NUMUP, 1);
    return true;
  }

  /** Saves the defence of one of the contests. The reply goes to `store`. */
  unifySaveMsg(defendType: number, fields: TeamFields, store: (record: DeployInfo) => void): Promise<boolean> {
    return sendSave(this.DEFEND_SAVE_MSG, { ...fields, defendType }, keepRecord(store));
  }

  /** Saves a mode's own attack line-up. */
  attackSaveMsg(type: number, fields: TeamFields): Promise<boolean> {
    const store = (record: DeployInfo) => getInstance('FightDmblService').setDeployInfo(type, record);
    return sendSave(this.ATTACK_SAVE_MSG, { ...fields, type }, keepRecord(store));
  }
}
register('HeroDmblService', HeroDmblService);
