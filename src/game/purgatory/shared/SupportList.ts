import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { BackFightHeroInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { LineupKey } from '../../common/HeroDmblCMD.ts';
import { Told } from '../../common/Told.ts';
import { isSameHero } from '../../lineup/draft/team.ts';
import type { Loan } from '../../lineup/modes/trials.ts';
import { friendsHero, inShowOrder, ownSupport, type SupportDesk, type SupportHero } from './SupportHero.ts';

interface SupportMessage {
  friendSupportHero: readonly { friendId: number; friendHero?: BackFightHeroInfo | undefined }[];
  userSupportHero?: BackFightHeroInfo | undefined;
  userBorrowHero?: BackFightHeroInfo | undefined;
}

/** The `type` in the request that lends a hero or takes him back. */
export const lending = { lend: 1, takeBack: 2 } as const;
type Lending = (typeof lending)[keyof typeof lending];

interface Choice {
  targetUserId: number;
  targetHeroId: number;
}

interface SupportOptions {
  /** The key under which `HeroService` keeps a lent hero from being turned into shards. */
  guardKey: LineupKey;
  /** The player's own heroes in the trial's saved line-up. */
  fielded(): readonly number[];
  /** Asks for the lists. The reply goes to `take`. */
  load(): void;
  /** Asks to borrow a hero. The reply goes to `hasBorrowed`. */
  borrow(choice: Choice): void;
  /** Like `borrow`, but without a tap of the player. Sends nothing if `choice` gives nothing at that moment. */
  replace(choice: () => Choice | undefined): void;
  /** Lends a hero or takes him back. The reply goes to `hasLent`. */
  lend(type: Lending, heroId: number): void;
}

/** The heroes that friends lend each other for a trial. The trial's service holds this list and sends its requests. */
export class SupportList implements SupportDesk {
  readonly hints = [T.LIANYUTRIAL3, T.LIANYUTRIAL4] as const;
  readonly told = new Told(() => this.load());
  readonly #options: SupportOptions;
  readonly #state = playerData(() => ({
    friends: [] as readonly SupportHero[],
    borrowed: undefined as SupportHero | undefined,
    /** The hero that the player lends; 0 for none. */
    lentId: 0,
    /** The borrowed hero is being replaced without a tap of the player. */
    isMrxz: false,
  }));

  constructor(options: SupportOptions) {
    this.#options = options;
  }

  /** Asks for the lists, once the player's power is known, because that decides which heroes are too strong. */
  load(): void {
    if (getInstance('PowerUtil').nowPower) this.#options.load();
  }
  take({ friendSupportHero, userSupportHero, userBorrowHero }: SupportMessage): void {
    this.told.renew();
    const friends = friendSupportHero.flatMap(({ friendId, friendHero }) =>
      friendHero ? friendsHero(friendId, friendHero) : [],
    );
    const held = userBorrowHero && friendsHero(userBorrowHero.userId, userBorrowHero);
    const borrowed = held && (friends.find((it) => isSameHero(it.heroInfo, held.heroInfo)) ?? held);
    Object.assign(this.#state, { friends, borrowed, lentId: userSupportHero?.heroId ?? 0 });
    this.#initFriendSupportSelect();
    Message.send(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
  }

  // ---- friends' heroes

  /** The borrowed hero, for the line-up. */
  get loan(): Loan | undefined {
    const { borrowed } = this.#state;
    return borrowed && { hero: borrowed.heroInfo, power: borrowed.power };
  }
  friendsHeroes(): SupportHero[] {
    return inShowOrder(this.#state.friends, (hero) => this.isBorrowed(hero));
  }
  isBorrowed({ heroInfo }: SupportHero): boolean {
    const { borrowed } = this.#state;
    return borrowed !== undefined && isSameHero(borrowed.heroInfo, heroInfo);
  }
  /** No red dot if the borrowed hero is no longer on offer, because his present power is unknown then. */
  getFriendSupportRed(): boolean {
    const { friends, borrowed } = this.#state;
    const held = friends.find((hero) => this.isBorrowed(hero));
    if (borrowed && !held) return false;
    return friends.some((hero) => !hero.isOverPower && hero.power > (held?.power ?? -1));
  }

  borrow(hero: SupportHero): void {
    if (hero.isOverPower || this.isBorrowed(hero)) return;
    this.#state.isMrxz = false;
    this.#options.borrow(choiceOf(hero));
  }
  hasBorrowed(fighter: BackFightHeroInfo | undefined, targetUserId: number, targetHeroId: number): void {
    const { friends, isMrxz } = this.#state;
    const offered = friends.find(
      ({ heroInfo }) => heroInfo.userId === targetUserId && heroInfo.heroId === targetHeroId,
    );
    Object.assign(this.#state, { borrowed: fighter ? friendsHero(targetUserId, fighter) : offered, isMrxz: false });
    if (this.#options.fielded().includes(targetHeroId) && !isMrxz) TipsControl.show(T.LIANYUTRIAL36);
    Message.send(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
  }
  /** If the borrowed hero has become too strong, the best one who isn't takes his place. */
  #initFriendSupportSelect(): void {
    if (!this.#state.borrowed?.isOverPower) return;
    this.#state.borrowed = undefined;
    const next = this.friendsHeroes().find((hero) => !hero.isOverPower);
    if (!next) return;
    this.#state.isMrxz = true;
    // Sends nothing if the player has just borrowed another hero himself.
    this.#options.replace(() => (this.#state.borrowed ? undefined : choiceOf(next)));
  }

  // ---- own heroes

  lentHero(): SupportHero | undefined {
    return ownSupport().find(({ heroInfo }) => heroInfo.heroId === this.#state.lentId);
  }
  lendable(): SupportHero[] {
    return ownSupport().filter(({ heroInfo }) => heroInfo.heroId !== this.#state.lentId);
  }
  /** Whether the player has a better hero to lend. */
  getMySupportRed(): boolean {
    const least = this.lentHero()?.power ?? -1;
    return this.lendable().some(({ power }) => power > least);
  }
  lend({ heroInfo }: SupportHero): void {
    this.#options.lend(lending.lend, heroInfo.heroId);
  }
  takeBack({ heroInfo }: SupportHero): void {
    this.#options.lend(lending.takeBack, heroInfo.heroId);
  }
  hasLent(type: number, heroId: number): void {
    const lentId = type === lending.lend ? heroId : 0;
    this.#state.lentId = lentId;
    getInstance('HeroService').setDefendDmbl(this.#options.guardKey, lentId ? String(lentId) : '');
    Message.send(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
  }
}

const choiceOf = ({ heroInfo }: SupportHero): Choice => ({
  targetUserId: heroInfo.userId,
  targetHeroId: heroInfo.heroId,
});
