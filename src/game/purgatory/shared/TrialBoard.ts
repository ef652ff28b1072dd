import { type EventId, Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { CaseRankInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { RankPages } from '../../common/RankPages.ts';
import { ownEntry, type RankEntry } from '../../common/rankRow.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';

export interface TrialPlace extends RankEntry {
  /** How far the player has come, as the trial counts it. */
  level: number;
  /** The player's line-up. */
  heroes: readonly HeroInfo[];
}

interface RankMessage {
  userRankMsg: readonly CaseRankInfo[];
  userRank: number;
  userRankPass: number;
}

interface BoardOptions {
  /** The heading of the last column. */
  scoreHead: string;
  scoreOf(level: number): string;
  /** Asks for a page, from 1 on. The reply goes to `take`, an error to `fail`. */
  ask(page: number): void;
  /** Sent when a page has come or has failed to, and when the player's rank has changed. */
  event: EventId;
}

/** How many of the best players are shown with their heroes. */
const WITH_TEAM = 3;

/** The ranking of a trial. The trial's service holds it and sends its request. */
export class TrialBoard {
  readonly options: BoardOptions;
  readonly #state = playerData(() => ({ pages: new RankPages<TrialPlace>(), rank: 0, level: 0 }));

  constructor(options: BoardOptions) {
    this.options = options;
  }

  /** The rows so far, the best player first. */
  getRankList(): readonly TrialPlace[] {
    return this.#state.pages.rows;
  }
  get isTold(): boolean {
    return this.#state.pages.isTold;
  }
  /** The page to ask for next; undefined after the last one. */
  get nextPage(): number | undefined {
    return this.#state.pages.next;
  }
  /** The player's rank; 0 for none. */
  get rank(): number {
    return this.#state.rank;
  }
  getMyrankInfo(): RankEntry {
    const { rank, level } = this.#state;
    return ownEntry(rank, level > 0 ? this.options.scoreOf(level) : '');
  }
  /** Called when a fight has changed the player's rank. */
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
  /** A page has failed to come. The others stay, and it can be asked for again. */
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
