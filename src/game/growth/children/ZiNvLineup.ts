import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Told } from '../../common/Told.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { openSlots } from '../../lineup/formations.ts';
import { DEFAULT_FORMATION } from '../../lineup/record.ts';
import { CHILDREN_POWER, strongestFirst, ZiNvBag } from './ZiNvBag.ts';
import type { ZiNvInfoModule } from './ZiNvInfoModule.ts';

/** The child at each open position, by rising position; 0: none. */
type Seats = ReadonlyMap<number, number>;

export interface ChildOffer {
  ziNv: ZiNvInfoModule;
  /** The position of the child in the line-up; 0: none. */
  pos: number;
}

/** Puts children on the positions of a formation, in rising order. Saved line-ups list them in the same order. */
const seat = (ids: readonly number[], formationId: number): Seats =>
  new Map(
    openSlots(formationId)
      .filter(Boolean)
      .sort((a, b) => a - b)
      .map((position, i) => [position, ids[i] ?? 0]),
  );
const savedForm = (seats: Seats): string => [...seats.values()].join('#');

/** The children's line-up. It has the formation of the main one, and each child helps the hero at its position. */
export class ZiNvLineup extends ZiNvBag {
  readonly GETBATTLEHTTP = 31111;
  readonly GOBATTLE = 31112;

  readonly lineup = new Told(() => this.#fetchBattle());
  formId = DEFAULT_FORMATION;
  /** The saved line-up. */
  battleArr: Seats = new Map();
  /** The line-up as the player has changed it, until it is saved. */
  #draft: Seats | undefined;

  override getMsgCall(push: Replies[1000239]): void {
    super.getMsgCall(push);
    this.#fetchBattle();
  }
  #fetchBattle(): void {
    SocketControl.fetch(this.GETBATTLEHTTP, this.getBattleCall, this);
  }
  getBattleCall({ formationId, formationMsg }: Replies[31111]): void {
    this.lineup.renew();
    this.formId = formationId || DEFAULT_FORMATION;
    this.setBattle(formationMsg);
    this.refreshBattle(getInstance('HeroDmblService').getFormationId());
    getInstance('PowerUtil').initPower(CHILDREN_POWER);
    Message.send(MsgCMD.ZINV_MSG);
  }
  setBattle(saved: string): void {
    this.battleArr = seat(idsIn(saved), this.formId);
    this.discardDraft();
  }

  /** The main line-up was saved: the children move to its formation, and the server hears of it. */
  refreshBattle(formationId: number): void {
    if (formationId === this.formId || !openSlots(formationId).length) return;
    this.formId = formationId;
    this.setBattle(savedForm(this.battleArr));
    if (![...this.battleArr.values()].some(Boolean)) return;
    SocketControl.tell(this.GOBATTLE, () => this.#fieldsOf(this.battleArr, false), this);
  }

  /** The children as they stand beside another line-up of heroes, which has a formation of its own. */
  getBattleArr(formationId: number): Seats {
    return seat([...this.battleArr.values()], formationId);
  }
  isDeployed(childId: number): boolean {
    return [...this.battleArr.values()].includes(childId);
  }

  // ---- arranging

  getShowBattle(): Seats {
    return this.#draft ?? this.battleArr;
  }
  get isSave(): boolean {
    return savedForm(this.getShowBattle()) === savedForm(this.battleArr);
  }
  getPositionHero(position: number): HeroInfo | undefined {
    return getInstance('HeroService')
      .getBattleHeroInfo()
      .find((hero) => hero.position === position);
  }
  #positionOf(childId: number): number {
    return [...this.getShowBattle()].find(([, id]) => id === childId)?.[0] ?? 0;
  }

  /** All children, for the choice of one at a position: first the one that is there, then those elsewhere. */
  getAllZiNvCanBattleArr(nowPos: number): ChildOffer[] {
    const rank = ({ pos }: ChildOffer) => (pos === nowPos ? 0 : pos ? 1 : 2);
    return this.ziNvArr
      .map((ziNv) => ({ ziNv, pos: this.#positionOf(ziNv.children_id) }))
      .sort((a, b) => rank(a) - rank(b) || strongestFirst(a.ziNv, b.ziNv));
  }
  /** Puts a child on a position; 0 empties it. If the child had another position, the two children swap. */
  upBattle(position: number, childId: number): void {
    const seats = new Map(this.getShowBattle());
    const before = childId && this.#positionOf(childId);
    if (before) seats.set(before, seats.get(position) ?? 0);
    this.#arrange(seats.set(position, childId));
  }
  /** Ours: the strongest children go beside the strongest heroes, and not to the first positions. */
  oneKeyChange(): void {
    const children = this.ziNvArr.toSorted(strongestFirst);
    const powerAt = (position: number) => this.getPositionHero(position)?.power ?? 0;
    const positions = [...this.battleArr.keys()].sort((a, b) => powerAt(b) - powerAt(a));
    const seats = new Map(this.battleArr);
    for (const [i, position] of positions.entries()) seats.set(position, children[i]?.children_id ?? 0);
    this.#arrange(seats);
  }
  #arrange(seats: Seats): void {
    this.#draft = seats;
    Message.send(MsgCMD.ZINV_CHENAGE_BATTLE);
  }
  discardDraft(): void {
    this.#draft = undefined;
  }

  // ---- saving

  goBattle(): void {
    if (getInstance('HeroService').getBattleHeroInfo(false, false).length) {
      SocketControl.send(this.GOBATTLE, this.#fieldsOf(this.getShowBattle(), true), this.goBattleCall, this);
    }
  }
  /** `refresh` says that the player himself saves, and not the game. */
  #fieldsOf(seats: Seats, refresh: boolean): Requests[31112] {
    return { formationId: this.formId, formationMsg: savedForm(seats), refresh };
  }
  goBattleCall(_reply: object, { formationMsg }: Requests[31112]): void {
    this.setBattle(formationMsg);
    TipsControl.show(T.ZHENGRONGYIBAOCUN);
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.ZINV_GOBATTLE);
  }
}
