import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { MapStringInfo } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { byPower } from '../lineup/draft/oneKey.ts';

export const PARTY_SIZE = 5;
/** Stands for the damage of a hero who has fallen. */
const DEAD = -1;

/** Hit points after some damage, to two decimals. */
export function hpLeft(full: number, damage: number): number {
  return damage === DEAD ? 0 : Math.max(0, Math.floor((full - damage) * 100) / 100);
}

const heroes = () => getInstance('HeroService');

/** The heroes of the round, and how they are. They fight one at a time and keep their wounds. */
export class Party {
  /** In the server's order. */
  heros: readonly HeroInfo[] = [];
  /** Heroes who are being picked for the round, in the order of the taps. */
  buzhenHero: readonly HeroInfo[] = [];
  /** Damage by hero, as the server counts it. */
  #harmHero = new Map<number, number>();
  /** The hero whom the player has chosen to fight. */
  #chosenId = 0;
  /** The player is choosing a fighter, so the list marks the chosen one. */
  isChoosing = false;

  /** Heroes whom the player doesn't own any more are left out. */
  setHeros(harm: readonly MapStringInfo[]): void {
    this.heros = harm.flatMap(({ key }) => heroes().getHeroDataById1(Number(key)) ?? []);
    heroes().initHeroPower(this.heros);
    heroes().setDefendDmbl(HeroDmblCMD.HEROFJXGDB, this.heros.map(({ heroId }) => heroId).join(':'));
    this.setHeroHP(harm);
  }
  setHeroHP(harm: readonly MapStringInfo[]): void {
    const known = harm.filter(({ key }) => this.heros.some(({ heroId }) => heroId === Number(key)));
    this.#harmHero = new Map(known.map(({ key, value }) => [Number(key), Number(value)]));
    Message.send(MsgCMD.ASGARD_REFRESH_HERO);
  }

  /** 0 for a hero who is unhurt, -1 for one who has fallen; undefined for a hero outside the party. */
  damageOf({ heroId }: HeroInfo): number | undefined {
    return this.#harmHero.get(heroId);
  }
  hpOf(hero: HeroInfo): number {
    return hpLeft(hero.hp, this.damageOf(hero) ?? 0);
  }
  isAlive(hero: HeroInfo): boolean {
    return this.hpOf(hero) > 0;
  }
  /** The strongest first. */
  getHeroByPower(): HeroInfo[] {
    return byPower(this.heros);
  }

  /** The hero who fights next: the chosen one as long as he lives, or else the strongest who does. */
  get fightHero(): HeroInfo | undefined {
    const ranked = this.getHeroByPower();
    const chosen = ranked.find(({ heroId }) => heroId === this.#chosenId);
    return chosen && this.isAlive(chosen) ? chosen : (ranked.find((hero) => this.isAlive(hero)) ?? ranked[0]);
  }
  choose(hero: HeroInfo): void {
    if (this.isAlive(hero)) this.#chosenId = hero.heroId;
    else TipsControl.show(T.ASGARD_11);
    this.isChoosing = true;
    Message.send(MsgCMD.ASGARD_REFRESH_HERO);
  }
  endChoice(): void {
    this.isChoosing = false;
    Message.send(MsgCMD.ASGARD_REFRESH_HERO);
  }

  // ---- the pick for a new round

  pick(picked: readonly HeroInfo[]): void {
    this.buzhenHero = picked;
    Message.send(MsgCMD.ASGARD_SET_SELECT_HERO);
  }
  /** Takes a hero in, or out again. */
  togglePick(hero: HeroInfo): void {
    if (this.buzhenHero.includes(hero)) this.pick(this.buzhenHero.filter((it) => it !== hero));
    else if (this.buzhenHero.length < PARTY_SIZE) this.pick([...this.buzhenHero, hero]);
    else TipsControl.show(T.ASGARD_26);
  }
  yijianbuzhen(): void {
    const owned = heroes().getAllHeroData();
    heroes().initHeroPower(owned);
    this.pick(byPower(owned).slice(0, PARTY_SIZE));
  }
}
