import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  AssociationInfo,
  FirstPassInfo,
  RankGeneralInfo,
  RankNewInfo,
  Replies,
  Requests,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { RankPages } from '../../common/RankPages.ts';
import { announce } from '../../social/notice/announce.ts';
import { rankTab } from './boards.ts';
import {
  type BoardEntry,
  type Firsts,
  firstsIn,
  growthEntries,
  heroEntries,
  keyOf,
  serverEntries,
} from './catalogue.ts';
import { RankAwards } from './RankAwards.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    RANK_AWARD_MSG: FirstPassInfo[];
  }
}

const GET_FIRST_PLACES = 31406;
const GET_PAGE = 31407;

/** The pages of one board that have come so far. */
export interface Standings {
  /** The guild board has guilds, every other one players. */
  list: RankPages<RankGeneralInfo>;
  associationList: RankPages<AssociationInfo>;
  pageNumArr: number[];
  /** The player's rank, 0 for none, and the number by which he is ranked. */
  myData: { rank: number; param: number; heroId: number };
}

const noStandings = (): Standings => ({
  list: new RankPages(),
  associationList: new RankPages(),
  pageNumArr: [],
  myData: { rank: 0, param: 0, heroId: 0 },
});

/** The leaderboards. Each board keeps its own rows, so a page that comes late never gets into another board. */
export class RankService extends RankAwards {
  readonly #state = playerData(() => ({
    boards: new Map<string, Standings>(),
    lastAsked: '',
    firsts: new Map<string, RankNewInfo>(),
    /** The boards whose first place the server has told, even if nobody has it. */
    toldFirsts: new Set<string>(),
  }));

  // ---- first places

  /** The boards of a tab. `category` is a race, or a kind of growth. */
  getEntries(tab: number, category: number): BoardEntry[] {
    return entriesOf(tab, category).map((it) => ({ ...it, first: this.#state.firsts.get(keyOf(it.type, it.id)) }));
  }

  isFirstTold({ type, id }: BoardEntry): boolean {
    return this.#state.toldFirsts.has(keyOf(type, id));
  }

  getRankMsg(rankType: number, rankCategory: number): void {
    const listed = rankType === rankTab.growth ? growthEntries(rankCategory) : heroEntries(rankCategory);
    const request = { rankType, rankCategory, rankDate: listed.map(({ id }) => id).join('#') };
    SocketControl.sendChoice(GET_FIRST_PLACES, request, this.getRankMsgCall, this, this.#failed);
  }
  /** A board that the reply doesn't name keeps its first player. */
  getRankMsgCall(reply: Firsts, { rankType, rankCategory }: Requests[typeof GET_FIRST_PLACES]): void {
    const entries = entriesOf(rankType, rankCategory);
    const type = entries[0]?.type ?? 0;
    for (const entry of entries) this.#state.toldFirsts.add(keyOf(entry.type, entry.id));
    for (const [key, first] of firstsIn(reply, type)) this.#state.firsts.set(key, first);
    Message.send(MsgCMD.RANK_MSG);
  }

  // ---- pages

  standingsOf(type: number, parameter = 0): Readonly<Standings> {
    return this.#state.boards.get(keyOf(type, parameter)) ?? noStandings();
  }
  /** The players of the board that was asked for last. */
  get rankArr(): readonly RankGeneralInfo[] {
    return this.#state.boards.get(this.#state.lastAsked)?.list.rows ?? [];
  }

  /** Asks for a page. Page 1 begins the board anew. */
  getOneRankMsg(type: number, pageNum: number, parameter = 0): void {
    const key = keyOf(type, parameter);
    this.#state.lastAsked = key;
    if (pageNum === 1) this.#state.boards.delete(key);
    if (this.standingsOf(type, parameter).pageNumArr.includes(pageNum)) return;
    SocketControl.sendChoice(GET_PAGE, { type, pageNum, parameter }, this.getOneRankMsgCall, this, this.#failed);
  }
  getOneRankMsgCall({ rankModel }: Replies[typeof GET_PAGE], request: Requests[typeof GET_PAGE]): void {
    const { type, pageNum, parameter } = request;
    const before = pageNum === 1 ? noStandings() : this.standingsOf(type, parameter);
    if (!rankModel || pageNum !== before.pageNumArr.length + 1) return;
    const { list, associationList, ...myData } = rankModel;
    this.#state.boards.set(keyOf(type, parameter), {
      list: before.list.with(pageNum, list),
      associationList: before.associationList.with(pageNum, associationList),
      pageNumArr: [...before.pageNumArr, pageNum],
      myData,
    });
    Message.send(MsgCMD.RANK_MSG);
    Message.send(MsgCMD.RANK_HERO);
  }

  #failed(text: string): void {
    TipsControl.show(text, true);
    Message.send(MsgCMD.RANK_MSG);
  }

  // ---- the strongest player of the server, or of all servers, has logged in

  loginCall({ name }: Replies[200022]): void {
    announce([T.ZUIQIANGGAOSHOU, { player: name }, T.KUAILAIMOBAI]);
  }
  loginCall1({ name }: Replies[200023]): void {
    announce([T.TIANXIAZUIQIANG, { player: name }, T.KUAILAIMOBAI]);
  }
}
register('RankService', RankService);

function entriesOf(tab: number, category: number): BoardEntry[] {
  if (tab === rankTab.heroes) return heroEntries(category);
  return tab === rankTab.growth ? growthEntries(category) : serverEntries();
}
