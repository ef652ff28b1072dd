import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { type BountyInfo, type Need, needsOf } from './missions.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    BOUNTY_TIP: string;
  }
}

/** A hero's place in a mission. */
export interface HeroPlace extends Need {
  hero: HeroInfo | undefined;
}

const TIP_COMPLETE = 63;

const suits = (hero: HeroInfo, { race, quality }: Need): boolean =>
  hero.getRace() === race && hero.getQuality() >= quality;

/** The weakest heroes first, so that the best stay free for missions that need them. */
const qSort = (one: HeroInfo, other: HeroInfo): number =>
  one.getQuality() - other.getQuality() || one.getStarLv() - other.getStarLv() || one.getLv() - other.getLv();

/** Chooses the heroes for a mission. */
export class Staffing {
  readonly #state = playerData(() => ({ places: [] as readonly HeroPlace[] }));
  readonly #isAway: (heroId: number) => boolean;

  constructor(isAway: (heroId: number) => boolean) {
    this.#isAway = isAway;
  }

  /** The places of the mission that is being staffed. */
  get selectHero(): readonly HeroPlace[] {
    return this.#state.places;
  }
  #change(places: readonly HeroPlace[]): void {
    this.#state.places = places;
    Message.send(MsgCMD.BOUNTY_SET_SELECT_HERO);
  }
  selectHeroInit(mission: BountyInfo): void {
    this.#change(needsOf(mission).map((need) => ({ ...need, hero: undefined })));
  }

  /** The free heroes who suit one of the places; `race` 0 stands for all races. */
  getHeroArr(race: number, needs: readonly Need[]): HeroInfo[] {
    return getInstance('HeroService')
      .getHeroByRace(race)
      .filter((hero) => !this.#isAway(hero.heroId) && needs.some((need) => suits(hero, need)));
  }

  /** Gives a hero the first free place that suits him. If he has a place already, he leaves it. */
  setSelectHero(hero: HeroInfo): void {
    const { places } = this.#state;
    const own = places.findIndex((it) => it.hero === hero);
    const index = own >= 0 ? own : places.findIndex((it) => !it.hero && suits(hero, it));
    this.#change(places.map((it, i) => (i === index ? { ...it, hero: own >= 0 ? undefined : hero } : it)));
  }

  /** Fills all places anew. False when they were full already. */
  onceShangZhen(isTip = true): boolean {
    const { places } = this.#state;
    if (places.every(({ hero }) => hero)) {
      if (isTip) TipsControl.showById(TIP_COMPLETE);
      return false;
    }
    const found = this.choose(places);
    // A place for which nobody was found keeps its hero, unless he was found for another place.
    this.#change(places.map((it, i) => ({ ...it, hero: found[i] ?? (found.includes(it.hero) ? undefined : it.hero) })));
    return true;
  }

  /** A free hero for each need, or undefined if there is none. Those who are `taken` are left out. */
  choose(needs: readonly Need[], taken: readonly HeroInfo[] = []): (HeroInfo | undefined)[] {
    const free = getInstance('HeroService')
      .getAllHeroData()
      .filter((hero) => !this.#isAway(hero.heroId) && !taken.includes(hero))
      .sort(qSort);
    return needs.map((need) => {
      const index = free.findIndex((hero) => suits(hero, need));
      return index < 0 ? undefined : free.splice(index, 1)[0];
    });
  }

  /** Says which hero the first empty place needs; "" if all places are filled. */
  get missing(): string {
    const empty = this.#state.places.find(({ hero }) => !hero);
    return empty
      ? `${T.XUYAOYIGE}${T.PINZHISHUOMING[empty.quality]}${T.PINZHIDE}${T.RACELAB[empty.race]}${T.RECRUIT_TX5}`
      : '';
  }
}
