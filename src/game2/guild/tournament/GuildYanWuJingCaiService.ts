import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { Draft, type Ended } from '../../../game/social/chat/Draft.ts';
import { SendGate } from '../../../game/social/chat/SendGate.ts';
import type {
  MapStringInfo,
  Replies,
  Requests,
  YanWuGuessingRecordInfo,
  YanWuGuessingSchoolInfo,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import type { BracketGuild } from './guilds.ts';
import { TournamentScreen } from './TournamentScreen.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The words of a line that the player has sent. */
    GUILDYANWU_JC_DM: string;
  }
}

const MSG = 33807;
const BET = 33808;
const RECORDS = 33809;
const CHAT = 33815;

const tournament = () => getInstance2('GuildYanWuService');

/** The match on which everybody may bet, the lines that run over it, and the player's bets. */
export class GuildYanWuJingCaiService extends TournamentScreen {
  readonly #gate = new SendGate();
  readonly #state = playerData(() => ({
    schoolList: [] as readonly YanWuGuessingSchoolInfo[],
    /** Ids of guilds: who has won, and on whom the player has bet; 0: nobody. */
    win: 0,
    record: 0,
    supportMap: [] as readonly MapStringInfo[],
    chatMsg: [] as readonly string[],
    guessinglList: [] as readonly YanWuGuessingRecordInfo[],
    draft: new Draft(),
  }));

  constructor() {
    super('GuildYanWuJingCai');
    addViewMsg(ViewCMD.GUILD_YANWU_JC, this);
  }

  // ---- the match

  /** Asks for the match, also after a login: otherwise the red dot wouldn't know whether the player has bet. */
  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall({ schoolList, win, supportMap, record, chatMsg }: Replies[typeof MSG]): void {
    Object.assign(this.#state, { schoolList, win, supportMap, record, chatMsg });
    this.#changed();
  }
  /** Bets on the next match are open. If the match is known already, the player may have bet, and nothing changes. */
  nextMatchCall({ schoolList }: Replies[1000345]): void {
    const isKnown = schoolList.every(({ schoolId }, i) => schoolId === this.schools[i]?.schoolId);
    if (isKnown && !this.winner) return;
    Object.assign(this.#state, { schoolList, win: 0, record: 0, supportMap: [] });
    this.#changed();
  }
  /** Matches were decided. Takes the winner of the one that was offered for bets, if it is among them. */
  decide(winners: readonly BracketGuild[]): void {
    const winner = this.schools.find(({ schoolId }) => winners.some(({ mpId }) => mpId === schoolId));
    if (winner) this.#state.win = winner.schoolId;
    this.#changed();
  }
  supportCall({ supportMap }: Replies[1000349]): void {
    this.#state.supportMap = supportMap;
    Message.send(MsgCMD.GUILDYANWU_JC_JC);
  }
  #changed(): void {
    Message.send(MsgCMD.GUILDYANWU_JC_MSG);
    tournament().redChanged();
  }

  /** Both guilds of the match; empty while there is none. */
  get schools(): readonly YanWuGuessingSchoolInfo[] {
    return this.#state.schoolList;
  }
  get winner(): number {
    return this.#state.win;
  }
  /** The guild on which the player has bet; 0: none. */
  get backed(): number {
    return this.#state.record;
  }
  supportersOf(schoolId: number): number {
    return Number(this.#state.supportMap.findLast(({ key }) => Number(key) === schoolId)?.value) || 0;
  }

  // ---- bets

  bet(schoolId: number): void {
    if (!tournament().isBetting) TipsControl.show(T.YANWU_NO_BETS);
    else if (this.backed) TipsControl.show(T.YANWU_HAS_BET);
    else if (!SocketControl.mayStillAnswer(BET)) SocketControl.send(BET, { schoolId }, this.betCall, this);
  }
  betCall({ record, award }: Replies[typeof BET], { schoolId }: Requests[typeof BET]): void {
    this.#state.record = record || schoolId;
    MaterilDataManager.add(award, USEIngotMsg.GUILD_YANWU_ZP_ADD);
    Message.send(MsgCMD.GUILDYANWU_JC_JC);
    tournament().redChanged();
  }

  record(): void {
    SocketControl.send(RECORDS, {}, this.recordCall, this);
  }
  recordCall({ guessinglList }: Replies[typeof RECORDS]): void {
    this.#state.guessinglList = guessinglList;
    Message.send(MsgCMD.GUILDYANWU_JC_RECORD);
  }
  get guessinglList(): readonly YanWuGuessingRecordInfo[] {
    return this.#state.guessinglList;
  }

  // ---- lines that run across the screen

  get lines(): readonly string[] {
    return this.#state.chatMsg;
  }
  get draft(): Draft {
    return this.#state.draft;
  }
  /** Sends a line. Returns false if that isn't allowed now, and tells the player why. */
  sendChat(text: string, ended: Ended): boolean {
    if (!this.#gate.lets(text)) return false;
    this.#gate.close();
    SocketControl.send(
      CHAT,
      { text },
      () => {
        this.#state.chatMsg = [...this.#state.chatMsg, text];
        Message.send(MsgCMD.GUILDYANWU_JC_DM, text);
        ended(true);
      },
      this,
      (refusal) => {
        this.#gate.open();
        TipsControl.show(refusal, true);
        ended(false);
      },
    );
    return true;
  }
}
register('GuildYanWuJingCaiService', GuildYanWuJingCaiService);
