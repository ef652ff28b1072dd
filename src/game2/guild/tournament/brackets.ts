import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { Replies, Requests, YanWuVideoInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { Bracket } from './Bracket.ts';

const MATCH = 33811;
const REPLAY = 33812;

const bracketType = { groups: 1, final: 2 } as const;
/** The screens from which a replay can start, and to which it leads back. */
const screens = {
  bets: 'GuildYanWuJingCaiService',
  groups: 'GuildYanWu64Service',
  final: 'GuildYanWu8Service',
} as const;

/** The second day: 64 guilds in eight groups. */
export class GuildYanWu64Service extends Bracket {
  constructor() {
    super('GuildYanWu64', bracketType.groups);
    addViewMsg(ViewCMD.GUILD_YANWU_64, this);
  }
}
register('GuildYanWu64Service', GuildYanWu64Service);

/** The third day: the last eight guilds. Also fetches the fights of a match, from either day, and their replays. */
export class GuildYanWu8Service extends Bracket {
  readonly #match = playerData(() => ({
    /** The screen that the player has opened last. */
    jmType: 'bets' as keyof typeof screens,
    schools: [0, 0] as readonly [one: number, other: number],
    video: undefined as YanWuVideoInfo | undefined,
  }));

  constructor() {
    super('GuildYanWu8', bracketType.final);
  }

  /** The final bracket has moved on, and with it the ranking. */
  roundCall(push: Replies[1000347]): void {
    this.recvScoketMsg(push);
    getInstance2('GuildYanWuService').rankRefresh(push.rankMap);
  }

  set jmType(screen: keyof typeof screens) {
    this.#match.jmType = screen;
  }

  /** The fights of the match that was asked for last; undefined until they have come. */
  get video(): YanWuVideoInfo | undefined {
    return this.#match.video;
  }
  askMatch(school1: number, school2: number): void {
    Object.assign(this.#match, { schools: [school1, school2], video: undefined });
    SocketControl.send(MATCH, { school1, school2 }, this.matchCall, this);
  }
  /** If the player has chosen another match since, it is asked for now: only one such request waits at a time. */
  matchCall({ video }: Replies[typeof MATCH], { school1, school2 }: Requests[typeof MATCH]): void {
    const { schools } = this.#match;
    if (schools[0] === school1 && schools[1] === school2) {
      this.#match.video = video;
      Message.send(MsgCMD.GUILDYANWU_LX);
    } else this.askMatch(...schools);
  }

  jzLuXiang(school1: number, school2: number, number: number): void {
    SocketControl.send(REPLAY, { school1, school2, number }, this.replayCall, this);
  }
  replayCall({ playback }: Replies[typeof REPLAY]): void {
    if (playback) getInstance('FightControl').playback(playback, FightCMD.GUILDYANWURECORD);
    else TipsControl.show(T.WZDFS_NO_REPLAY);
  }
  /** After a replay, shows the match again, over the screen and the zone from which the replay was started. */
  backToMatch(): void {
    const views = getInstance('ViewControl');
    const { jmType, schools } = this.#match;
    const zone = getInstance2('GuildYanWuService').selectSaiqu;
    views.addPanel('GuildYanWuService');
    views.addPanel(screens[jmType], jmType === 'bets' ? undefined : zone);
    views.addSmallPanel(makeView('GuildYanWuLx', schools));
  }
}
register('GuildYanWu8Service', GuildYanWu8Service);
