import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  AttributeInfo,
  EquipInfo,
  RankTargetUserInfo,
  HeroInfo as ServerHero,
  UserTalismanInfo,
} from '../../../schema/types.ts';
import { shownPower } from '../../common/shownPower.ts';
import type { HeroData } from '../../hero/record/HeroState.ts';
import { equipSlots } from '../../hero/record/HeroState.ts';
import { FIRST_FASHION } from '../../lead/LeadFashionConfig.ts';
import { type RiderReply, riddenMount } from './ArenaEmenyInfo.ts';

/** A hero of another player, with what he wears. */
export interface HeroEntry {
  /** Undefined for an empty place. */
  hero: HeroData | undefined;
  equip: readonly EquipInfo[];
  heroAtt?: AttributeInfo | undefined;
  isSupport?: boolean;
}

/** A hero's attributes as the client computes them, for the player's own card; undefined for other players. */
function ownAttributes(userId: number, heroId: number): AttributeInfo | undefined {
  if (userId !== getInstance('UserDataModel').user_id) return undefined;
  const hero = getInstance('HeroService').getHeroDataById1(heroId);
  hero?.refreshPower();
  return hero ?? undefined;
}

const GRID = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Another player in full: who he is, his line-up, its equipment and talismans. */
export class ArenaEmenyInfo1 {
  readonly user_id: number;
  readonly pet_name: string;
  readonly user_level: number;
  readonly server_id: number;
  readonly fight_num: number;
  readonly sex_id: number;
  readonly association_duty: number;
  readonly associationName: string;
  readonly vip: number;
  /** His division in the ranked league. */
  readonly rankingDw: number;
  readonly fashion: number;
  readonly title: number;
  readonly frameId: number;
  readonly mountSkinId: number;
  mount = 0;
  mountHxStage = 0;
  readonly card: RankTargetUserInfo;

  constructor(card: RankTargetUserInfo) {
    const { user } = card;
    this.card = card;
    this.user_id = user?.userId ?? 0;
    this.pet_name = user?.petName ?? '';
    this.user_level = user?.userLevel ?? 0;
    this.server_id = user?.serverId ?? 0;
    this.fight_num = shownPower(user?.userId, user?.fightNum ?? 0);
    this.sex_id = user?.sexId ?? 0;
    this.association_duty = user?.associationDuty ?? 0;
    this.associationName = user?.associationName || T.ZANWU;
    this.vip = user?.vip ?? 0;
    this.rankingDw = user?.rankingDw || 1;
    this.fashion = card.fashion || FIRST_FASHION;
    this.title = card.title;
    this.frameId = card.frameId;
    this.mountSkinId = card.mountSkinId;
  }

  rushMount(reply?: RiderReply): void {
    Object.assign(this, riddenMount(reply));
  }

  // ---- the line-up

  get #seats(): number[][] {
    return ParseData(this.card.formationMsg);
  }
  /** The ids of the heroes in the line-up. */
  getBattleId(): number[] {
    return this.#seats.flatMap(([, heroId]) => heroId || []);
  }
  /** The positions of the heroes in the line-up. */
  getBattleId1(): number[] {
    return this.#seats.flatMap(([position]) => position || []);
  }
  getPosHeroId(position: number): number {
    return this.#seats.find((seat) => seat.length === 2 && seat[0] === position)?.[1] ?? 0;
  }
  getPosHeroIndex(heroId: number): number {
    return this.#seats.find((seat) => seat[1] === heroId)?.[0] ?? 0;
  }

  /** The heroes who fight, and then the support hero. */
  getHeroList(): HeroEntry[] {
    const { hero: heroes, supportHero, heroSupportId } = this.card;
    if (!heroes.length) return [];
    const ids = this.getBattleId();
    const entries = heroes.filter(({ heroId }) => ids.includes(heroId)).map((hero) => this.entryOf(hero));
    return supportHero && heroSupportId ? [...entries, { ...this.entryOf(supportHero), isSupport: true }] : entries;
  }
  /** One entry for each place of the grid, also for empty ones. */
  getHeroList1(): HeroEntry[] {
    return GRID.map((position) => this.entryOf(this.getHeroIdData(this.getPosHeroId(position))));
  }
  /** A hero of this player with what he wears. */
  entryOf(hero: HeroData | undefined): HeroEntry {
    if (!hero) return { hero, equip: [] };
    const { heroId = 0 } = hero;
    const equip = this.getEquipList(equipSlots.flatMap((slot) => hero[slot] || []));
    return { hero, equip, heroAtt: ownAttributes(this.user_id, heroId) ?? this.getHeroArr(heroId) };
  }

  getHeroIdData(heroId: number): ServerHero | undefined {
    return heroId ? this.card.hero.find((hero) => hero.heroId === heroId) : undefined;
  }
  /** A hero's attributes. */
  getHeroArr(heroId: number): AttributeInfo | undefined {
    return this.card.heroAtt.find(({ key }) => key === String(heroId))?.value;
  }
  getEquipList(ids: readonly number[]): EquipInfo[] {
    return this.card.equip.filter(({ id }) => ids.includes(id));
  }

  /** Ids of the talismans that the player wears. */
  getBattleTalis(): number[] {
    return ParseData(this.card.saveTalisman).flatMap(([, talismanId]) => talismanId || []);
  }
  getTalisList(): UserTalismanInfo[] {
    const worn = this.getBattleTalis();
    return this.card.talisman.filter(({ talismanId }) => worn.includes(talismanId));
  }
}
