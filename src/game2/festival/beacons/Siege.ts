/*
 * Leads an attack from the checks through the request for the defenders and the fight to the
 * report and its result. FireCityService owns the cities, hit points and points; here only the
 * activity and city of the last begun attack are remembered. The fight and its report use that
 * memory instead of the current choice, which the player may change meanwhile. The reply to the
 * report writes the new state, and only then are the result and the message sent out.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { refuse } from '../../../game/common/refuse.ts';
import { isUnsettled } from '../../../game/common/tries.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { points, tip } from './settings.ts';

const DEFENDERS = 33676;
const REPORT = 33677;
const TYPE = FightCMD.FIRE_CITY;

const cities = () => getInstance2('FireCityService');
const fights = () => getInstance('FightControl');

/** The player's attacks, from the button to the result. Wounded defenders stay wounded until the next attack. */
export class Siege {
  readonly #attack = playerData(() => ({ activityNum: 0, cityId: 0 }));

  /**
   * A fight that is still running is opened again instead of starting a second one, before any
   * other check.
   */
  getFightMsg(cityId = cities().getSelectId()): void {
    if (fights().getFightService(TYPE).isFighting) fights().openFight(TYPE);
    else if (this.#mayAttack(cityId)) {
      const request = { activityNum: cities().activityId ?? 0, cityId };
      SocketControl.send(DEFENDERS, request, this.getFightMsgCall, this);
    }
  }
  /**
   * Each failed check tells the player its own reason, and the first one ends the method, so at
   * most one toast appears.
   */
  #mayAttack(cityId: number): boolean {
    if (!cities().getIsInActivity(true)) return false;
    if (cities().isHasFightOver(cityId)) return refuse(true, tip.taken);
    if (!cities().isCanFightById(cityId)) return false;
    return cities().getActionPower() >= points.forAttack() || refuse(true, tip.tooFewPoints);
  }
  getFightMsgCall({ fightHero }: Replies[typeof DEFENDERS], request: Requests[typeof DEFENDERS]): void {
    // No defenders came back, so there is nothing to fight. The remembered attack stays untouched,
    // and the message makes the map draw the city again.
    if (!fightHero.length) {
      TipsControl.showById(tip.undefended);
      Message.send(MsgCMD.FIRECITY_SOCKETREFRESH);
      return;
    }
    // Copies the request into the remembered attack and reads both values from it. From here on
    // the fight belongs to this city.
    const { activityNum, cityId } = Object.assign(this.#attack, request);
    const wounded = fightHero.map((fighter) => {
      // A missing entry means unhurt and gives the full hit points. With ?? a stored 0 stays 0, so
      // a beaten defender doesn't come back at full strength.
      const nowHp = cities().hpAt(cityId, fighter.positionAtt, activityNum) ?? fighter.hp;
      return { ...fighter, nowHp };
    });
    fights().beginArena(TYPE, wounded);
  }

  /** The action points that a running attack will cost. They are taken only when its result has come. */
  pointsKept(activityId: number | undefined): number {
    // Keeps an exploration from spending points that the open report still needs: if 10 were left
    // and an attack cost 4, only 6 would count. For another activity nothing is held back.
    return activityId === this.#attack.activityNum && isUnsettled(TYPE, REPORT) ? points.forAttack() : 0;
  }

  /** The action points that are left in the activity to which the last attack belongs. */
  get pointsLeft(): number {
    return cities().getActionPower(this.#attack.activityNum);
  }
  /**
   * Reports the result unless an obstacle makes that pointless. In that case the player sees the
   * reason and a win screen without an award, and no state changes.
   */
  fireCityfight(result: FightReport): void {
    const { activityNum } = this.#attack;
    const obstacle = this.#obstacle();
    if (obstacle) {
      refuse(true, obstacle);
      fights().openWin(TYPE);
    } else SocketControl.send(REPORT, { activityNum, ...result }, this.fightCall, this, this.#failed);
  }
  /** Why the fight needn't be reported any more; undefined if it has to be. */
  #obstacle(): number | string | undefined {
    // The order decides which reason is shown: the end of the siege comes before all cities being
    // taken, and that before this one being taken.
    const { activityNum, cityId } = this.#attack;
    if (!cities().getIsInActivity(false, activityNum)) return tip.closed;
    if (cities().isAllHasFightOver(activityNum)) return T.FIRECITY18;
    return cities().isHasFightOver(cityId, activityNum) ? tip.undefended : undefined;
  }
  fightCall(reply: Replies[typeof REPORT], { activityNum }: Requests[typeof REPORT]): void {
    const { award, cityHpMap, cityMap, executionNumber } = reply;
    MaterilDataManager.add(award, USEIngotMsg.FIRE_CITY_ADD, SILENT);
    // The reply's maps replace the stored ones whole. A missing or zero executionNumber leaves the
    // stored count alone. This must come before the message, on which the map reads the state.
    cities().setState(activityNum, { cityHpMap, cityMap, ...(executionNumber && { executionNumber }) });
    fights().openWin(TYPE, award);
    Message.send(MsgCMD.FIRECITY_FIGHT);
  }
  /**
   * Shows the server's text and the lost screen. Hit points and used points stay as they were,
   * since only fightCall stores them.
   */
  #failed(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(TYPE);
  }

  /** Opens the map of the attacked cities after a fight, with the event's page behind it. */
  wayBack(): void {
    const { activityNum } = this.#attack;
    // Without a run of that activity there is no page to return to, so nothing opens.
    if (!cities().runOf(activityNum)) return;
    getInstance('ActivityControl').openByAcitvityId(activityNum);
    getInstance('ViewControl').addPanel('FireCityMajorControl');
  }
}
