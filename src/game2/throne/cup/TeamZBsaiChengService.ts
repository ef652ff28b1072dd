import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import type { MapMapInfo, MapStringInfo, Replies, Requests, TeamPeakCombatInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { emptySlots, type Page, page, type Slots, withResults } from './bracket.ts';
import { CUP } from './TeamZBService.ts';
import type { TeamZBsaiCheng } from './TeamZBsaiCheng.ts';

const MSG = 200535;
const REPORT = 200540;
const REPLAY = 200541;

/** The pages from which a replay can start, and to which it leads back. */
const screens = {
  match: 'TeamZBbiSaiService',
  bets: 'TeamZBjingCaiService',
  bracket: 'TeamZBsaiChengService',
} as const;
type Screen = keyof typeof screens;
type Results = { resultMap: readonly MapMapInfo[] };

export interface WarReport extends TeamPeakCombatInfo {
  /** Fight -> the user who has won it. */
  winnerMap: readonly MapStringInfo[];
}

/** The knockout of the team cup, of which the server tells one page at a time, and the reports of its matches. */
export class TeamZBsaiChengService extends BaseControl<TeamZBsaiCheng> {
  readonly #state = playerData(() => ({
    page: page.starA as Page,
    slots: emptySlots(),
    /** The server has told which teams are in the slots. */
    isTold: false,
    report: undefined as WarReport | undefined,
    screen: 'bracket' as Screen,
    /** Both teams of the match whose fight is being shown again. */
    jump: undefined as readonly [string, string] | undefined,
  }));

  constructor() {
    super('TeamZBsaiCheng', CUP);
  }

  // ---- the bracket

  get page(): Page {
    return this.#state.page;
  }
  get isTold(): boolean {
    return this.#state.isTold;
  }
  get slots(): Slots {
    return this.#state.slots;
  }
  select(chosen: Page): void {
    Object.assign(this.#state, { page: chosen, slots: emptySlots(), isTold: false });
    this.getMsg();
  }
  getMsg(): void {
    const asked = this.page;
    const take = ({ resultMap }: Replies[typeof MSG]): void => {
      if (asked === this.page) this.#show(withResults(emptySlots(), resultMap[0]));
    };
    SocketControl.sendChoice(MSG, asked, take, this);
  }
  /** A new season has begun. An open page asks for its teams. */
  reset(): void {
    this.#state.slots = emptySlots();
    if (this.view) this.getMsg();
  }
  #show(slots: Slots): void {
    Object.assign(this.#state, { slots, isTold: true });
    Message.send(MsgCMD.TEAMZBS_MSG);
  }

  // Pushes with results. Those for other pages than the shown one are left out: each page is fetched when it is shown.
  xyqScoket({ resultMap }: Results): void {
    const { session } = this.page;
    const half = resultMap.find(({ key }) => Number(key) === session);
    if (this.page === page.starA || this.page === page.starB) this.#show(withResults(this.slots, half));
  }
  xygjScoket({ resultMap }: Results): void {
    if (this.page === page.starFinal) this.#show(withResults(this.slots, resultMap[0]));
  }
  wzgjScoket({ resultMap }: Results): void {
    if (this.page === page.king) this.#show(withResults(this.slots, resultMap[0]));
  }

  // ---- reports and replays

  /** Asks for the report of the match between two teams, and shows it. */
  getZhanBaoMsg(participant1 = '', participant2 = ''): void {
    if (participant1 && participant2)
      SocketControl.sendChoice(REPORT, { participant1, participant2 }, whileHere(this.getZhanBaoMsgCall), this);
  }
  getZhanBaoMsgCall({ fightRecord, winnerMap }: Replies[typeof REPORT]): void {
    if (!fightRecord) {
      TipsControl.show(T.TEAMARENA20);
      return;
    }
    this.#state.report = { ...fightRecord, winnerMap };
    getInstance('ViewControl').addSmallPanel(makeView('TeamZBXiangQing', this.#state.report), -1, false, true);
  }
  /** Plays a fight of the last report. */
  getHuiFangMsg(session: number): void {
    const { teamId1: participant1 = '', teamId2: participant2 = '' } = this.#state.report ?? {};
    if (participant1 && participant2)
      SocketControl.send(REPLAY, { participant1, participant2, session }, this.getHuiFangMsgCall, this);
  }
  getHuiFangMsgCall(
    { playback }: Replies[typeof REPLAY],
    { participant1, participant2 }: Requests[typeof REPLAY],
  ): void {
    if (!playback) {
      TipsControl.show(T.WZDFS_NO_REPLAY);
      return;
    }
    this.#state.jump = [participant1, participant2];
    getInstance('FightControl').playback(playback, FightCMD.TEAMZBSRECORD);
  }

  /** The page to which a replay leads back. */
  setOpenType(screen: Screen): void {
    this.#state.screen = screen;
  }
  /** Back to the last page, and to the match whose fight was shown. */
  openTeamZBSView(): void {
    const { jump, screen } = this.#state;
    this.#state.jump = undefined;
    getInstance('ViewControl').addPanel('ChallengeControl');
    getInstance('ViewControl').addPanel(screens[screen]);
    if (jump) this.getZhanBaoMsg(...jump);
  }
}
register('TeamZBsaiChengService', TeamZBsaiChengService);
