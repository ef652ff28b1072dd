import { DAY, HOUR, startOfDay } from '../../core/calendar.ts';
import { MsgCMD } from '../../core/events.ts';
import { Freshness } from '../../core/Freshness.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance2, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { numberSetting } from '../../core/settings.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { HeroInfo } from '../../game/hero/HeroInfo.ts';
import {
  friendsHero,
  inShowOrder,
  ownSupport,
  type SupportDesk,
  type SupportHero,
} from '../../game/purgatory/shared/SupportHero.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';

const FRIEND_ZHIYUAN = 33841;
const JIEYONGORZHIYUAN = 33849;

const deed = { borrow: 1, lend: 2 } as const;

/** In how many challenges a friend's hero fights for the player. */
const uses = (): number => numberSetting('hczb_friend_atk');

/** The heroes whom friends lend each other for the imperial city: one of each friend, for a number of challenges. */
export class HCZBFriendSupportService implements SupportDesk {
  readonly told = new Freshness();
  readonly #state = playerData(() => ({
    friends: [] as readonly SupportHero[],
    /** Friends whose hero is on loan, with the challenges in which he has fought. */
    loans: new Map<number, number>(),
    /** The player's own hero whom friends can borrow; 0: none. */
    lentId: 0,
    /** Until when the player can't lend another hero, in ms. */
    changeTime: 0,
  }));

  get hints(): readonly [string, string] {
    return [fillIn(T.HUANGCHENGZB13, [uses()]), T.HUANGCHENGZB14];
  }

  load(): void {
    this.getSupportMsg();
  }
  getSupportMsg(then: () => void = () => {}): void {
    const take = (reply: Replies[typeof FRIEND_ZHIYUAN]) => {
      this.#take(reply);
      then();
    };
    SocketControl.send(FRIEND_ZHIYUAN, {}, take, this);
  }
  #take({ friendSupportHero, optionFriendMap, userSupportHeroId, changeTime }: Replies[typeof FRIEND_ZHIYUAN]): void {
    this.told.renew();
    Object.assign(this.#state, {
      friends: friendSupportHero.flatMap(({ friendId, friendHero }) =>
        friendHero ? friendsHero(friendId, friendHero) : [],
      ),
      loans: new Map(optionFriendMap.map(({ key, value }) => [Number(key), Number(value)])),
      lentId: userSupportHeroId,
      changeTime,
    });
    Message.send(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
  }

  // ---- friends' heroes

  friendsHeroes(): SupportHero[] {
    return inShowOrder(this.#state.friends, (hero) => this.isBorrowed(hero));
  }
  isBorrowed({ friendId }: SupportHero): boolean {
    return this.#state.loans.has(friendId);
  }
  getFriendSupportRed(): boolean {
    return false;
  }
  /** The friends' heroes who can fight for the player now. A hero who has become too strong can't. */
  loans(): HeroInfo[] {
    return this.#state.friends
      .filter((hero) => !hero.isOverPower && this.#getJieYongNum(hero.friendId))
      .map(({ heroInfo }) => heroInfo);
  }
  #getJieYongNum(friendId: number): boolean {
    return (this.#state.loans.get(friendId) ?? uses()) < uses();
  }
  borrow(hero: SupportHero): void {
    if (!hero.isOverPower && !this.isBorrowed(hero)) this.#send(hero.friendId, deed.borrow);
  }
  /** A challenge begins: counts one for each borrowed hero in the attack teams. */
  setOptionFriendMap(): void {
    const { loans } = this.#state;
    for (const friendId of new Set(getInstance2('HuangChengZbDmblService').lenders)) {
      if (loans.has(friendId)) loans.set(friendId, loans.get(friendId)! + 1);
    }
  }

  // ---- own heroes

  lentHero(): SupportHero | undefined {
    return ownSupport().find(({ heroInfo }) => heroInfo.heroId === this.#state.lentId);
  }
  lendable(): SupportHero[] {
    return ownSupport().filter(({ heroInfo }) => heroInfo.heroId !== this.#state.lentId);
  }
  getMySupportRed(): boolean {
    return this.told.isKnown && !this.lentHero() && this.lendable().length > 0;
  }
  lend({ heroInfo }: SupportHero): void {
    if (TimeUtil.now() < this.#state.changeTime) TipsControl.show(T.YIPAIQIANZHIYUANYINGXIONG);
    else this.#send(heroInfo.heroId, deed.lend);
  }

  #send(targetId: number, type: number): void {
    SocketControl.send(JIEYONGORZHIYUAN, { targetId, type }, this.#friendSupportMsgCall, this);
  }
  #friendSupportMsgCall(_: unknown, { targetId, type }: Requests[typeof JIEYONGORZHIYUAN]): void {
    const { loans } = this.#state;
    if (type === deed.lend) {
      const changeTime = startOfDay(startOfDay(TimeUtil.now()) + DAY + HOUR) + 5 * HOUR;
      Object.assign(this.#state, { lentId: targetId, changeTime });
    } else if (!loans.has(targetId)) loans.set(targetId, 0);
    Message.send(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
  }
}
register('HCZBFriendSupportService', HCZBFriendSupportService);
