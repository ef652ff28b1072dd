import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import type { Views } from '../../../core/registry.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { MapMapInfo, Replies, Requests } from '../../../schema/types.ts';
import { type BracketGuild, readBracket } from './guilds.ts';
import { TournamentScreen } from './TournamentScreen.ts';

const MSG = 33810;

const tournament = () => getInstance2('GuildYanWuService');

/** A knockout of the tournament in groups of eight guilds. The screen shows one group at a time. */
export abstract class Bracket extends TournamentScreen {
  readonly #type: number;
  readonly #state = playerData(() => ({
    /** The zone whose bracket has come; 0: none yet. */
    zone: 0,
    resultMap: [] as readonly MapMapInfo[],
    /** The group that shows, from 1. */
    zu: 1,
  }));

  /** `type` names the bracket in requests. */
  constructor(uiView: keyof Views, type: number) {
    super(uiView);
    this.#type = type;
  }

  get zu(): number {
    return this.#state.zu;
  }
  set zu(group: number) {
    this.#state.zu = group;
    Message.send(MsgCMD.GUILDYANWU_MSG);
  }

  /** Asks for the bracket of the chosen zone. Both brackets have the same command. */
  getMsg(): void {
    SocketControl.sendChoice(MSG, { areaId: tournament().selectSaiqu, type: this.#type }, this.getMsgCall, this);
  }
  /** Another tournament begins. An open screen asks for its bracket. */
  begin(): void {
    Object.assign(this.#state, { zone: 0, resultMap: [] });
    Message.send(MsgCMD.GUILDYANWU_STAGE);
  }
  /** If the player has chosen another zone since the request, its bracket is asked for. */
  getMsgCall({ resultMap }: Replies[typeof MSG], { areaId }: Requests[typeof MSG]): void {
    Object.assign(this.#state, { zone: areaId, resultMap });
    Message.send(MsgCMD.GUILDYANWU_MSG);
    if (areaId !== tournament().selectSaiqu) this.getMsg();
  }
  /** Matches of the player's own zone were decided: their winners take the next seats of the groups that are known. */
  recvScoketMsg({ resultMap }: { resultMap: readonly MapMapInfo[] }): void {
    if (this.#state.zone === tournament().saiQu) {
      this.#state.resultMap = this.#state.resultMap.map((group) => ({
        ...group,
        value: [...group.value, ...(resultMap.find(({ key }) => key === group.key)?.value ?? [])],
      }));
    }
    Message.send(MsgCMD.GUILDYANWU_MSG);
    Message.send(MsgCMD.GUILDYANWU_STAGE);
    getInstance2('GuildYanWuJingCaiService').decide(resultMap.flatMap(({ value }) => readBracket(value)));
  }
  /** Whether results come by themselves: not for other zones, nor before the entrants are known. */
  get isFollowed(): boolean {
    return this.#state.zone === tournament().saiQu && this.#state.resultMap.length > 0;
  }

  /** Whether the bracket of the chosen zone has come. */
  get isTold(): boolean {
    return this.#state.zone === tournament().selectSaiqu;
  }
  /** The guilds of the group that shows. */
  getInfoByZu(): BracketGuild[] {
    if (!this.isTold) return [];
    return readBracket(this.#state.resultMap.findLast(({ key }) => Number(key) === this.zu)?.value ?? []);
  }
}
