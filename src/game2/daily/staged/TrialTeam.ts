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

/** The line-up of the staged trial, and the hit points that its heroes have left. */
export class TrialTeam {
  /** The saved line-up; undefined until it is saved for the first time. */
  deployModel: DeployInfo | undefined;
  /** The hit points that wounded heroes have left, by hero id. All others are healthy. */
  #hp: Record<string, string> = {};

  load(record: DeployInfo | undefined, hp: Record<string, string>): void {
    this.#hp = hp;
    this.deployModel = undefined;
    if (record) this.setDefenseMsg(record);
  }
  heal(): void {
    this.#hp = {};
  }
  /** Called when the server has saved the line-up. */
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
  /** The line-up's power, without fallen heroes. */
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

  /** Saves a first line-up, which is a copy of the main one without its support hero. */
  async changeTeam(): Promise<void> {
    if (this.deployModel) return;
    const main = getInstance('HeroDmblService');
    const seats = readSeats(main.battleBack).filter(([position]) => position !== SUPPORT_SLOT);
    const isSaved = await this.save({ formationId: main.getFormationId(), formationMsg: writeSeats(seats) });
    const saveTalisman = getInstance('LeadActorService').getCostSync();
    if (isSaved && saveTalisman) await sendSave(QIMEN_UPDATE_TALISMAN, { saveTalisman }, keepRecord(this.#keep));
  }

  /** Heroes who could join the team, the strongest first: those who haven't fallen and aren't in it. */
  get #reserve(): HeroInfo[] {
    const team = this.getTeamHero();
    return byPower(ownedPool().filter((hero) => !team.includes(hero) && !this.isFallen(hero)));
  }
  get canReplace(): boolean {
    return this.getTeamHero().some((hero) => this.isFallen(hero)) && this.#reserve.length > 0;
  }
  /** Puts the strongest other heroes in the places of fallen ones. */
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
