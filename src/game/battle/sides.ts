/** Who stands in a fight, for each way in which one starts. Here the game is asked all that the rules need of it. */
import { deploy } from '../../core/deploy.ts';
import { getInstance } from '../../core/registry.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { initHero, initNpc } from './core/builders.ts';
import type { FightNpcInfo } from './core/FightNpcInfo.ts';
import { readFightMap } from './core/own/fightMap.ts';
import { MAX_ROUND } from './core/own/turns.ts';
import { numbersIn } from './core/Rulebook.ts';
import {
  type Fighter,
  type FightSetup,
  type LeadSetup,
  leadOfFighters,
  type UnitSetup,
  unitsOfFighters,
} from './core/setup.ts';
import { type Camp, SUPPORT_POSITION } from './core/vocabulary.ts';
import { rulebook } from './FightUtils.ts';
import { fightTypeOf, isReplay, type NpcTeam } from './fightTypes.ts';
import { ownLead, type PlayerCard, withCard } from './leads.ts';
import { NpcConfig } from './NpcConfig.ts';

/** A stored fight. The fields with "be" describe camp 1. */
export interface FightRecord {
  teamList: readonly Fighter[];
  beTeamList: readonly Fighter[];
  randomSeed: number;
  fightMap: string;
  userId?: number;
  niceName?: string;
  sexId?: number;
  fashion?: number;
  /** mountId:form:skin. */
  rideMount?: string;
  beUserId?: number;
  beNiceName?: string;
  beSexId?: number;
  beFashion?: number;
  beRideMount?: string;
}

/** The part of a setup that differs from start to start. */
export type Sides = Pick<FightSetup, 'units' | 'leads'> & Partial<Pick<FightSetup, 'seed' | 'choices'>>;

export interface ServerSides {
  enemyInfos: readonly Fighter[];
  enemyUser: PlayerCard | undefined;
  myFightHero: readonly Fighter[] | undefined;
  selfUser: PlayerCard | undefined;
}

const DEMONSTRATOR: PlayerCard = { fashion: 1, name: '战斗演示官', sexId: 1, userId: 0 };

export const maxRoundOf = (fightType: number): number =>
  fightTypeOf(fightType).maxRound ?? (deploy.maxRound || MAX_ROUND);

/** Sets up one fight of a type. */
export class FightBuilder {
  readonly #book = rulebook();
  readonly #type: number;

  constructor(fightType: number) {
    this.#type = fightType;
  }

  /** Against the enemies that the mode names for `lv`, unless the server has sent some. */
  initByCheckPoint(lv: number, myFightHero?: readonly Fighter[], sent: readonly Fighter[] = []): Sides {
    const enemies = sent.length
      ? unitsOfFighters(this.#book, 1, sent, true)
      : this.#npcs(1, fightTypeOf(this.#type).enemies?.(lv) ?? '');
    return {
      units: [...this.#ownSide(myFightHero), ...enemies],
      leads: [this.#lead(0, undefined, myFightHero), {}],
    };
  }

  /** Against a line-up that the server has sent. */
  initByArena({ enemyInfos, enemyUser, myFightHero, selfUser }: ServerSides): Sides {
    const { enemiesAreNpcs, enemyLook } = fightTypeOf(this.#type);
    const enemies = unitsOfFighters(this.#book, 1, enemyInfos, enemiesAreNpcs?.(enemyUser)).map((unit) => {
      return enemyLook ? { ...unit, data: { ...unit.data, ...enemyLook(unit.data.heroId) } } : unit;
    });
    return {
      units: [...this.#ownSide(myFightHero), ...enemies],
      leads: [this.#lead(0, selfUser, myFightHero), this.#lead(1, enemyUser, enemyInfos)],
    };
  }

  /** Two teams of NPCs. */
  initDemonstration(team1: string | NpcTeam, team2: string | NpcTeam): Sides {
    return {
      units: [...this.#npcs(0, team1), ...this.#npcs(1, team2)],
      leads: [this.#lead(0, isReplay(this.#type) ? DEMONSTRATOR : undefined), {}],
    };
  }

  initPlayback(record: FightRecord): Sides {
    const { teamList, beTeamList } = record;
    const mine = cardOf(record.userId, record.niceName, record.sexId, record.fashion, record.rideMount);
    const theirs = cardOf(record.beUserId, record.beNiceName, record.beSexId, record.beFashion, record.beRideMount);
    return {
      units: [...unitsOfFighters(this.#book, 0, teamList), ...unitsOfFighters(this.#book, 1, beTeamList)],
      leads: [this.#lead(0, mine, teamList), this.#lead(1, theirs, beTeamList)],
      seed: record.randomSeed,
      choices: readFightMap(record.fightMap),
    };
  }

  /** Adds what the mode and the player's other features have to say. `seed` counts unless the sides bring theirs. */
  setup(sides: Sides, seed: number): FightSetup {
    const row = fightTypeOf(this.#type);
    const mana = row.mana?.();
    const hasOwnSupport = !isReplay(this.#type) && !row.hasForeignSupport?.();
    return {
      book: this.#book,
      seed,
      ...sides,
      units: sides.units.map((unit) => this.#withStartingHp(unit)),
      leads: [mana ? { ...sides.leads[0], mana } : sides.leads[0], sides.leads[1]],
      maxRound: maxRoundOf(this.#type),
      supportSkills: hasOwnSupport ? getInstance('PublicGame2Fun').supportGetFightSkill() : [],
    };
  }

  #withStartingHp(unit: UnitSetup): UnitSetup {
    const row = fightTypeOf(this.#type);
    if (unit.data.nowHp === 0) return unit;
    const nowHp = row.getNowHp?.(unit.camp, unit.data) ?? unit.data.nowHp ?? unit.data.hp;
    const data = { ...unit.data, nowHp };
    const hp = row.setHp?.(unit.camp, data, Math.floor(nowHp));
    return hp === undefined ? { ...unit, data } : { ...unit, data, hp };
  }

  #ownSide(fighters: readonly Fighter[] | undefined): UnitSetup[] {
    return fighters ? unitsOfFighters(this.#book, 0, fighters) : this.#initSelfHero();
  }

  /** The line-up of the fight type where it has one of its own, else the main one. */
  #initSelfHero(): UnitSetup[] {
    const [heroes, lineUps] = [getInstance('HeroService'), getInstance('FightDmblService')];
    const hasItsOwn = lineUps.hasOwnLineup(this.#type);
    const places = hasItsOwn
      ? lineUps.getDeployInfo(this.#type)
      : heroes.getBattleHeroInfo().map((info) => ({ info, position: heroes.getHeroPosition(info.heroId) }));
    if (!places.length) console.error('The fight has no line-up', this.#type);
    const admitsSupport = heroes.getSupportByFightType(this.#type);
    const units = places
      .filter(({ position }) => admitsSupport || position !== SUPPORT_POSITION)
      .map(({ info, position }): UnitSetup => ({ camp: 0, position, data: this.#hero(info) }));
    // `getDeployInfo` has set the heroes' attributes to those in this line-up. All else needs those in the main one.
    if (hasItsOwn) for (const { info } of places) info.refreshPower();
    return units;
  }

  #hero(hero: HeroInfo): FightNpcInfo {
    return initHero(this.#book, {
      heroId: hero.heroId,
      lv: hero.getLv(),
      attributes: hero,
      skinId: hero.skinId,
      learnt: hero.getLearntSkills(),
      talentSkills: hero.talentSkills,
      shengWuIcon: getInstance('ArtifactService').getArtifactInfo(hero.getArtifact())?.getIcon() ?? '',
    });
  }

  #npcs(camp: Camp, team: string | NpcTeam): UnitSetup[] {
    const rows = typeof team === 'string' ? NpcConfig.getByNpc(this.#type, team, camp) : team;
    return Object.entries(rows).map(([position, row]) => ({
      camp,
      position: Number(position),
      data: initNpc(this.#book, row),
    }));
  }

  /** Only with a player's card does the server's record of a lead count. */
  #lead(camp: Camp, card: PlayerCard | undefined, fighters: readonly Fighter[] = []): LeadSetup {
    if (card) return withCard(card, leadOfFighters(this.#book, fighters));
    if (camp === 1) return {};
    const { leadStaysOut } = fightTypeOf(this.#type);
    return leadStaysOut ? { userId: getInstance('UserDataModel').user_id } : ownLead(this.#book, this.#type);
  }
}

function cardOf(userId = 0, name = '', sexId = 1, fashion = 0, rideMount = ''): PlayerCard {
  const [mount = 0, mountHxStage = 0, mountSkinId = 0] = numbersIn(rideMount, ':');
  return { userId, name, sexId, fashion, mount, mountHxStage, mountSkinId };
}
