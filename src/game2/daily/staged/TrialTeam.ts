import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import { byPower } from '../../../game/lineup/draft/oneKey.ts';
import { gridHeroes, readTeam } from '../../../game/lineup/draft/team.ts';
import { ownedHero, ownedPool, powerWithLead } from '../../../game/lineup/modes/owned.ts';
import { lineupString, readSeats, type Seat, SUPPORT_SLOT, writeSeats } from '../../../game/lineup/record.ts';
import { keepRecord, sendSave } from '../../../game/lineup/sendSave.ts';
import type { DeployInfo } from '../../../schema/types.ts';

const QIMEN_UPDATE_TEAM = 21101;
const QIMEN_UPDATE_TALISMAN = 21102;

export const TRIAL_TEAM = HeroDmblCMD.HEROFJPLQY;

/** The one line-up of the staged trial, and what its fights have left of the heroes. */
export class TrialTeam {
  /** Until it is saved for the first time, there is none. */
  deployModel: DeployInfo | undefined;
  /** Hit points left, by hero; who isn't in it is healthy. */
  #hp: Record<string, string> = {};

  load(record: DeployInfo | undefined, hp: Record<string, string>): void {
    this.#hp = hp;
    this.deployModel = undefined;
    if (record) this.setDefenseMsg(record);
  }
  heal(): void {
    this.#hp = {};
  }
  /** The server has saved it. */
  setDefenseMsg(record: DeployInfo): void {
    this.deployModel = record;
    getInstance('HeroService').setDefendDmbl(TRIAL_TEAM, lineupString(record));
    Message.send(MsgCMD.QIMENDUNJIA_TEAM);
  }

  getHp(hero: HeroInfo): number {
    return Number(this.#hp[hero.heroId] ?? hero.hp);
  }
  isFallen(hero: HeroInfo): boolean {
    return this.getHp(hero) <= 0;
  }
  get #seats(): Seat[] {
    return readSeats(this.deployModel?.formationMsg);
  }
  getTeamHero(): HeroInfo[] {
    return this.#seats.flatMap(([, heroId]) => getInstance('HeroService').getHeroDataById1(heroId) ?? []);
  }
  /** As the line-up has it, but without the fallen. */
  get power(): number {
    const team = readTeam(this.deployModel, ownedHero);
    return powerWithLead(
      team,
      gridHeroes(team).filter((hero) => !this.isFallen(hero)),
    );
  }
  get canFight(): boolean {
    return this.getTeamHero().some((hero) => !this.isFallen(hero));
  }

  /** The first one is a copy of the main line-up, without its support hero. */
  async changeTeam(): Promise<void> {
    if (this.deployModel) return;
    const main = getInstance('HeroDmblService');
    const seats = readSeats(main.battleBack).filter(([position]) => position !== SUPPORT_SLOT);
    const isSaved = await this.save({ formationId: main.getFormationId(), formationMsg: writeSeats(seats) });
    const saveTalisman = getInstance('LeadActorService').getCostSync();
    if (isSaved && saveTalisman) await sendSave(QIMEN_UPDATE_TALISMAN, { saveTalisman }, keepRecord(this.#keep));
  }

  /** The strongest who are healthy enough to fight, and not in the team yet. */
  get #reserve(): HeroInfo[] {
    const team = this.getTeamHero();
    return byPower(ownedPool().filter((hero) => !team.includes(hero) && !this.isFallen(hero)));
  }
  get canReplace(): boolean {
    return this.getTeamHero().some((hero) => this.isFallen(hero)) && this.#reserve.length > 0;
  }
  /** Others step into the places of the fallen. */
  replaceFallen(): void {
    const fallen = this.getTeamHero().filter((hero) => this.isFallen(hero));
    const reserve = this.#reserve;
    const seats = this.#seats.map(([position, heroId]): Seat => {
      const next = fallen.some((hero) => hero.heroId === heroId) ? reserve.shift() : undefined;
      return [position, next?.heroId ?? heroId];
    });
    this.save({ formationId: this.deployModel?.formationId ?? 0, formationMsg: writeSeats(seats) });
  }

  save(fields: { formationId: number; formationMsg: string }, store = this.#keep): Promise<boolean> {
    return sendSave(QIMEN_UPDATE_TEAM, { ...fields, type: 0 }, keepRecord(store));
  }
  readonly #keep = (record: DeployInfo): void => this.setDefenseMsg(record);
}
