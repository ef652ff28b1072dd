import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { isUnsettled } from '../../common/tries.ts';
import { whileHere } from '../../common/whileHere.ts';
import { RUIN } from './feats.ts';
import type { GuildBattleEnemyInfo } from './sides.ts';

const CITY_TEAM_MSG = 21604;
const CITY_FIGHT_PLAN = 21605;
const REPORT_FIGHT = 21606;

const tip = { closed: 183, noAttack: 188 } as const;

const battle = () => getInstance('GuildBattleService');

/** The player's attacks in the guild battle: he looks at a city's team, chooses how many stars he wants, and fights. */
export class GuildBattleAttacks {
  /** The attack that begins once its line-up is saved. */
  #plan: { city: GuildBattleEnemyInfo; star: number } | undefined;

  getTeamMsg(city: GuildBattleEnemyInfo): void {
    if (!battle().getActivityIsOpen()) TipsControl.showById(tip.closed);
    else
      SocketControl.sendChoice(
        CITY_TEAM_MSG,
        { rank: city.rank, type: Number(city.isEnemy), city },
        whileHere(this.teamMsgCall),
        this,
      );
  }
  teamMsgCall(reply: Replies[typeof CITY_TEAM_MSG], { city }: { city: GuildBattleEnemyInfo }): void {
    city.mountSkinId = reply.mountSkinId;
    city.rushMount(reply);
    const data = { model: city, emenyInfo: reply };
    const canBeTaken = city.isEnemy && battle().getCityStarNum(city.rank, true) < RUIN;
    const panel = canBeTaken ? makeView('GuildBattleFightPanel1', data) : makeView('GuildBattleFightPanel2', data);
    getInstance('ViewControl').addSmallPanel(panel);
  }

  /** Whether the player may attack now; if not, he is told why. */
  mayAttack(): boolean {
    if (!battle().getActivityIsOpen()) TipsControl.showById(tip.closed);
    else if (battle().getChangeNum() <= 0) TipsControl.showById(tip.noAttack);
    else return true;
    return false;
  }
  /**
   * The player has chosen a city and how many stars he wants of it, and sets his line-up next. If a fight for another
   * city still runs, it is shown instead, because the server would take its result for that of the new city.
   */
  planAttack(city: GuildBattleEnemyInfo, star: number): void {
    if (isUnsettled(FightCMD.GUILD_BATTLE, REPORT_FIGHT)) getInstance('FightControl').openFight(FightCMD.GUILD_BATTLE);
    else if (this.mayAttack()) {
      this.#plan = { city, star };
      getInstance('FightDmblService').openDmblView(HeroDmblCMD.MPGFZATTACK);
    }
  }
  delEmenyInfo(): void {
    this.#plan = undefined;
  }
  /** Called when the line-up is saved: begins the planned attack. */
  cityFightPlan(): void {
    if (!this.mayAttack() || !this.#plan) return;
    const { city, star: actStar } = this.#plan;
    SocketControl.send(CITY_FIGHT_PLAN, { rank: city.rank, actStar, city }, this.cityFightCall, this);
  }
  cityFightCall({ opponentTeamList }: Replies[typeof CITY_FIGHT_PLAN], { city }: { city: GuildBattleEnemyInfo }): void {
    if (!opponentTeamList.length) {
      console.warn('The attacked city has no team', city.rank);
      return;
    }
    getInstance('FightControl').beginArena(FightCMD.GUILD_BATTLE, opponentTeamList, city);
  }
  challenge({ randomSeed, fightMap, winUserId }: FightReport): void {
    SocketControl.send(REPORT_FIGHT, { randomSeed, fightMap, winUserId }, this.challengeCall, this, (text) => {
      TipsControl.show(text, true);
      getInstance('FightControl').openLose(FightCMD.GUILD_BATTLE);
    });
  }
  challengeCall(reply: Replies[typeof REPORT_FIGHT]): void {
    const award = reply.timeOut ? '' : reply.award;
    MaterilDataManager.add(award, USEIngotMsg.BATTLE_FIGHT_ADD, SILENT);
    battle().countAttack();
    getInstance('FightControl').openWin(FightCMD.GUILD_BATTLE, award, reply);
  }
}
register('GuildBattleAttacks', GuildBattleAttacks);
