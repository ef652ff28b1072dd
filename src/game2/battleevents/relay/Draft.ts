import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { MapStringInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { type DraftedHero, draftedHeroes } from './heroes.ts';

const SYNCHEROARR = 33562;
const INITSELECTHERO = 33572;

const TIP_TOO_FEW = 250;
const TIP_NO_TICKET = 255;
/** How many heroes a run begins with at least. */
const LEAST_HEROES = 5;
/** The pool whose first two heroes the player gets together, without a choice. */
const PAIR = 1;
const MOST_IN_POOL = 3;

/** Heroes, of whom the player takes one. */
export interface HeroPool {
  id: number;
  name: string;
  heroes: readonly DraftedHero[];
  /** The player gets these heroes without a choice. */
  isGiven: boolean;
}

export const poolsOf = (map: readonly MapStringInfo[]): HeroPool[] =>
  map
    .map(({ key, value }) => ({
      id: Number(key),
      name: T.TXBWNAMELAB[Number(key)] ?? '',
      heroes: draftedHeroes(idsIn(value).slice(0, MOST_IN_POOL)),
      isGiven: Number(key) === PAIR && idsIn(value).length > 1,
    }))
    .sort((a, b) => a.id - b.id);

const service = () => getInstance2('TXBWService');

/** The draft with which a run begins. The same heroes are offered until the player has confirmed his choice. */
export class Draft {
  readonly #told = new Freshness();
  readonly #state = playerData(() => ({
    activityNum: 0,
    /** The start of the activity in which the heroes were drawn. When it runs again, others have to be drawn. */
    drawnIn: 0,
    tempHeroData: [] as readonly HeroPool[],
    tempHeroArr: [] as readonly number[],
  }));

  /** Draws heroes, or shows those that were drawn already. */
  selectHero(activityNum: number): void {
    const { tempHeroData, tempHeroArr, drawnIn, activityNum: heldFor } = this.#state;
    if (!this.#mayDraft(activityNum)) return;
    const isHeld = this.#told.isFresh && tempHeroData.length > 0 && tempHeroArr.length > 0 && heldFor === activityNum;
    if (isHeld && drawnIn === service().runOf(activityNum)?.startTime) this.#open();
    else SocketControl.send(INITSELECTHERO, { activityNum }, this.selectHeroCall, this);
  }
  #mayDraft(activityNum: number): boolean {
    if (service().getSurplusNum(activityNum) <= 0) TipsControl.showById(TIP_NO_TICKET);
    else if (service().getIsSelectHero(activityNum)) TipsControl.show(T.TXBWLAB29);
    else return true;
    return false;
  }
  selectHeroCall(
    { randomHeroMap, matchingCount }: Replies[typeof INITSELECTHERO],
    { activityNum }: Requests[typeof INITSELECTHERO],
  ): void {
    this.#told.renew();
    const tempHeroData = poolsOf(randomHeroMap);
    const given = tempHeroData.filter(({ isGiven }) => isGiven).flatMap(({ heroes }) => heroes.slice(0, 2));
    Object.assign(this.#state, {
      activityNum,
      drawnIn: service().runOf(activityNum)?.startTime ?? 0,
      tempHeroData,
      tempHeroArr: given.map(({ heroId }) => heroId),
    });
    service().change(activityNum, { matchingCount });
    this.#open();
  }
  #open(): void {
    getInstance('ViewControl').addPanel('TXBWSelectHeroControl', this.#state.tempHeroData);
  }

  /** The ids of the chosen heroes, in the order of the choice. */
  getTempHeroArr(): readonly number[] {
    return this.#told.isKnown ? this.#state.tempHeroArr : [];
  }
  getTempHeroInfoArr(): DraftedHero[] {
    return draftedHeroes(this.getTempHeroArr());
  }
  /** Chooses a hero in place of the others in his pool. */
  setTempHeroArr(others: readonly number[], heroId: number): void {
    const left = this.#state.tempHeroArr.filter((id) => id !== heroId && !others.includes(id));
    this.#state.tempHeroArr = [...left, heroId];
    Message.send(MsgCMD.TXBW_TEMP_HERO);
  }

  /** Confirms the choice, with which the run begins. */
  syncHero(): void {
    const { activityNum, tempHeroArr: heroes } = this.#state;
    if (heroes.length < LEAST_HEROES) TipsControl.showById(TIP_TOO_FEW);
    else if (this.#mayDraft(activityNum))
      SocketControl.send(SYNCHEROARR, { activityNum, heroList: heroes.join('#') }, this.syncHeroCall, this);
  }
  /** The run has begun, and has cost a ticket. */
  syncHeroCall({ heroIdList }: Replies[typeof SYNCHEROARR], { activityNum }: Requests[typeof SYNCHEROARR]): void {
    Object.assign(this.#state, { drawnIn: 0, tempHeroData: [], tempHeroArr: [] });
    const matchingCount = Math.max(0, service().getSurplusNum(activityNum) - 1);
    service().change(activityNum, { heroIdList, matchingCount });
    getInstance('PanelControl').removeAll();
    getInstance('ActivityControl').openByAcitvityId(activityNum);
  }
}
