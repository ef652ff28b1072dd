import { dayNumber, startOfDay } from '../../../core/calendar.ts';
import { getStorage, setStorage } from '../../../core/edition.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { BATTLE } from '../../../ui/mainViews.ts';
import type { Contender } from './contenders.ts';
import { endOn, stageLength } from './schedule.ts';

/** Keys under which the device keeps when a reminder was shown or switched off, for all its players together. */
const stored = { end: 'zhengbajiesuan', notToday: 'zhengbakaishi' } as const;
/** Days of the arena's season: those of a championship, and those after one. */
const DAYS = { championship: [3, 6], after: [4, 7] };
const NOTICE = { id: -1, title: '81' } as const;
const PODIUM = 3;

const season = () => getInstance2('ZhengBaService');

/** Players whom a push announces, and until when the pop-up about them is worth showing, in ms. */
export interface News<Players = readonly Contender[]> {
  players: Players;
  until: number;
}
/** Counts `length` ms from now on: the clock may still be a moment before the stage's start. */
const newsFor = <Players>(players: Players, length: number): News<Players> => ({
  players,
  until: TimeUtil.now() + length,
});
export const isOld = ({ until }: News<unknown>): boolean => TimeUtil.now() >= until;

/** Whether the time that is stored under a key isn't older than today. */
const isSeen = (key: string): boolean => Number(getStorage(key)) >= startOfDay(TimeUtil.now());

/** The pop-ups about the championship that come by themselves. */
export class Reminders {
  readonly #state = playerData(() => ({ isStarShow: false }));

  /** Nothing interrupts a battle. */
  get #mayShow(): boolean {
    return season().isOpen && getInstance('ViewControl').viewType !== BATTLE;
  }

  // ---- on the day of a championship

  /** Called when the day of the next championship is told, and each midnight. */
  announce(): void {
    this.getStartShow();
    if (season().isOpen && this.#isToday) getInstance('MailService').addCodMail(NOTICE.id, NOTICE.title);
  }
  get #isToday(): boolean {
    const { seasonTime } = season();
    return seasonTime > 0 && TimeUtil.isSameDay(seasonTime);
  }
  getStartShow(): void {
    const isDue = () => {
      const now = TimeUtil.now();
      return !this.#state.isStarShow && !this.isNotToday && this.#isToday && now < endOn(now, season().lengths);
    };
    if (this.#mayShow && isDue())
      getInstance('ViewControl').addInTurn(() => (isDue() ? makeView('ZhengBaStarTipUi') : undefined));
  }
  /** The reminder was shown. It doesn't come again before the next login. */
  startWasShown(): void {
    this.#state.isStarShow = true;
  }
  /** Whether the player wants no further reminder today. */
  get isNotToday(): boolean {
    return isSeen(stored.notToday);
  }
  set isNotToday(isOn: boolean) {
    setStorage(stored.notToday, isOn ? String(TimeUtil.now()) : '0');
  }

  // ---- while a championship runs

  getIsTopEightShow(players: readonly Contender[]): void {
    const news = newsFor(players, stageLength(season().lengths));
    if (this.#mayShow)
      getInstance('ViewControl').addInTurn(() => (isOld(news) ? undefined : makeView('ZhengBaTopEightUi', news)));
  }
  getStakeShow(candidates: readonly [Contender, Contender]): void {
    const news = newsFor(candidates, season().lengths.bets);
    if (this.#mayShow)
      getInstance('ViewControl').addInTurn(() => (isOld(news) ? undefined : makeView('ZhengBaStakeTipUi', news)));
  }

  // ---- after a championship

  /** Shows the result once on its own day and once on the next. Called once a second. */
  getEndShow(): void {
    // While a championship still runs, the known ranking is that of the one before.
    if (season().isRunning || season().threeRank.length < PODIUM) return;
    if (isSeen(stored.end) || !this.#isNews || !this.#mayShow) return;
    setStorage(stored.end, String(TimeUtil.now()));
    getInstance('ViewControl').addInTurn(() => makeView('ZhengBaEndRankUi'));
  }
  get #isNews(): boolean {
    const { start } = getInstance('ArenaService').getSeasonTime();
    const now = TimeUtil.now();
    const day = start ? dayNumber(start, now) : 0;
    return DAYS.after.includes(day) || (DAYS.championship.includes(day) && now >= endOn(now, season().lengths));
  }
}
