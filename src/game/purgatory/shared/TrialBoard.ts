import { type EventId, Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { CaseRankInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { RankPages } from '../../common/RankPages.ts';
import { ownEntry, type RankEntry } from '../../common/rankRow.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';

export interface TrialPlace extends RankEntry {
  /** How far he has come, as the trial counts it. */
  level: number;
  /** With whom. */
  heroes: readonly HeroInfo[];
}

interface RankMessage {
  userRankMsg: readonly CaseRankInfo[];
  userRank: number;
  userRankPass: number;
}

interface BoardOptions {
  /** Over the last column. */
  scoreHead: string;
  scoreOf(level: number): string;
  /** Asks for a page, from 1 on. Its reply goes to `take`, its refusal to `fail`. */
  ask(page: number): void;
  /** Raised when a page has come, or has failed to, and when the player has another place. */
  event: EventId;
}

/** So many of the best show their heroes. */
const WITH_TEAM = 3;

/** The ranking of a trial, whose service keeps it and answers for its request. */
export class TrialBoard {
  readonly options: BoardOptions;
  readonly #state = playerData(() => ({ pages: new RankPages<TrialPlace>(), rank: 0, level: 0 }));

  constructor(options: BoardOptions) {
    this.options = options;
  }

  /** The best first. */
  getRankList(): readonly TrialPlace[] {
    return this.#state.pages.rows;
  }
  get isTold(): boolean {
    return this.#state.pages.isTold;
  }
  /** The page to ask for next; undefined: there is none. */
  get nextPage(): number | undefined {
    return this.#state.pages.next;
  }
  /** 0: not ranked. */
  get rank(): number {
    return this.#state.rank;
  }
  getMyrankInfo(): RankEntry {
    const { rank, level } = this.#state;
    return ownEntry(rank, level > 0 ? this.options.scoreOf(level) : '');
  }
  /** A fight has changed the player's own place. */
  setRank(rank: number, level: number): void {
    Object.assign(this.#state, { rank, level });
    Message.send(this.options.event);
  }

  getRankMsg(page = 1): void {
    this.options.ask(page);
  }
  take({ userRankMsg, userRank, userRankPass }: RankMessage, page: number): void {
    const places = userRankMsg.map((it) => this.#placeOf(it));
    const pages = this.#state.pages.with(page, places);
    Object.assign(this.#state, { pages, rank: userRank, level: userRankPass });
    Message.send(this.options.event);
  }
  /** The places that are there stay, and the page can be asked for again. */
  fail(reason: string): void {
    TipsControl.show(reason, true);
    Message.send(this.options.event);
  }
  #placeOf({ rankData: level, backFightHeroModels, ...player }: CaseRankInfo): TrialPlace {
    const heroes = player.rank <= WITH_TEAM ? backFightHeroModels.map((it) => new HeroInfo(it)) : [];
    return { ...player, level, heroes, score: this.options.scoreOf(level) };
  }

  /** Names and levels of the first three, line by line. */
  getViewShowRank(): { name: string; level: string } {
    const places = [0, 1, 2].map((i) => this.getRankList()[i]);
    return {
      name: places.map((it) => it?.name ?? (this.isTold ? T.XUWEIYIDAI : '')).join('\n'),
      level: places.map((it) => it?.score ?? '').join('\n'),
    };
  }
}
