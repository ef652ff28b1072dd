import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import type { Replies, Requests, Row } from '../../schema/types.ts';
import { openView, ViewCMD } from '../../ui/viewIds.ts';
import { deployTypeOf } from '../common/HeroDmblCMD.ts';
import { type MachineTarget, offeredLineups } from './mode.ts';
import { type LineupRecord, ownMachine } from './record.ts';

/** The machine of the line-up that is on the board. */
export class ApplianceBattleService {
  readonly APPLIANCEBATTLE = 30608;

  /** 0: none. */
  #dressAppliance = 0;

  /** Takes the machine of a record; without one, that of the main line-up. One that cannot fight is dropped. */
  changeDressAppliance(record?: LineupRecord): void {
    const id = ownMachine(record) ?? getInstance('HeroDmblService').getDressAppliance();
    this.#dressAppliance = id && getInstance('PublicGame2Fun').getAppBattleById(id) ? id : 0;
  }
  getDressAppliance(): number {
    return this.#dressAppliance;
  }
  getAppConfig(): Readonly<Row<'applianceConfig'>> | null {
    return Table.get('applianceConfig', this.#dressAppliance);
  }

  /** The deploy type under which the machine request knows a line-up key. */
  typeConversion(key: number): number {
    return deployTypeOf(key);
  }

  /** Opens the choice of machines. The chosen one goes to `appBattle`, with the same target. */
  openAppBattlePanel(key: number, target: MachineTarget = {}): void {
    const { teamType = 1, WZState = 1, activityNum = 0, TTTTeamType = 0 } = target;
    const dmblType = this.typeConversion(key);
    const battleId = this.#dressAppliance;
    openView(ViewCMD.APPLIANCEBATTLEPANEL, { battleId, dmblType, teamType, WZState, activityNum, TTTTeamType });
  }

  /** Puts a machine on, or takes it off when it is the one in the slot. `dmblType` is the request's `deployType`. */
  appBattle(battleAppId: number, dmblType: number, teamType = 1, WZState = 1, activityNum = 0, TTTTeamType = 0): void {
    if (!battleAppId) return;
    const applianceId = battleAppId === this.#dressAppliance ? 0 : battleAppId;
    const fields = {
      deployType: dmblType,
      applianceId,
      type: teamType,
      state: WZState,
      activityNum,
      teamType: TTTTeamType,
    };
    SocketControl.send(this.APPLIANCEBATTLE, fields, this.appBattleCall, this);
  }
  appBattleCall({ deployModel }: Replies[30608], request: Requests[30608]): void {
    if (!deployModel) return;
    const mode = offeredLineups().find(({ key }) => key && this.typeConversion(key) === request.deployType);
    mode?.machine?.store(deployModel, request);
    this.changeDressAppliance(deployModel);
    getInstance('PublicGame2Fun').setAppBattleId(this.#dressAppliance);
    Message.send(MsgCMD.APPLIANCEDMBLRUSH);
  }
}
register('ApplianceBattleService', ApplianceBattleService);
