/*
 * Draws the betting page and the pop-up in which the player picks an amount. Neither keeps the bet
 * itself: both read the match, the backed team and the coins from `TeamZBjingCaiService`. The page
 * asks for the match when its handlers are added, redraws in `recvMsg`, and lets `upDate` follow
 * the clock between events. A tap on a side goes to `offerBet`, which opens `TeamZBSBuy` with that
 * team; its OK button hands team and count to `jingCai`, where the conditions are checked again
 * before anything is sent.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { CountPicker } from '../../../game/common/CountPicker.ts';
import { showBets } from '../../../game/common/duelists.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import { showSupport, supportersOf } from '../../../game/common/support.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { ContestChatBox } from '../../../game/social/chat/ContestChatBox.ts';
import type { TeamArenaRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { stage } from './season.ts';
import { cupTask } from './TeamZBjingCaiService.ts';
import { showCupTeams } from './teams.ts';

/**
 * The service is looked up at each call, so it need not be registered yet when this module loads.
 */
const cup = () => getInstance2('TeamZBService');
const bets = () => getInstance2('TeamZBjingCaiService');

/** The match of the day on which everybody may bet. A bet task that leads here hands its `key` over. */
export class TeamZBjingCai extends sceneView('Game2/TeamZhengBaiSai/TeamZBjingCai')<number | undefined> {
  readonly #tap = new EarlyTap(this, () => bets().told);
  #chat: ContestChatBox | undefined;
  /**
   * The stage at the last `upDate`. It starts with the current one, so opening the page while bets
   * are open doesn't count as a change; `addViewHandler` makes the first request anyway.
   */
  #stage = cup().getState();

  override init(task?: number): void {
    // A replay started from the reports opened here then leads back to this page and not to the
    // bracket.
    getInstance2('TeamZBsaiChengService').setOpenType('bets');
    showTimeBox(this.timeBox, () => cup().getTimeBox());
    this.#chat = new ContestChatBox(this.chat, bets().chat);
    if (task === cupTask.chat) this.#chat.suggest(`${T.CHAT_TASK0}！`);
    // The chat's suggestion comes once, and not again when the player returns from another window.
    this.data = undefined;
    // Draws what the service already knows, without waiting for the reply to the request in
    // `addViewHandler`.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG);
    this.addMessage(MsgCMD.ARENA_SHOP_RED);
    this.addMessage(MsgCMD.WZJINGCAI_AWARD_MSG);
    TimeUtil.addTimer(this);
    bets().getMsg();
  }
  override recvMsg(): void {
    const { teamList, win } = bets().offer;
    // With an empty `teamList` both sides are undefined, and `#supportersOf` counts 0 for them.
    const [left, right] = teamList;
    showCupTeams(this, { left, right, win });
    showSupport(this.support, this.#supportersOf(left), this.#supportersOf(right));
    this.x_coins.text = bets().guessingCoin;
    this.x_awardRed.visible = bets().getAwardRed();
    this.upDate();
  }
  /** The player's own bet counts before the server has named him among the others. */
  #supportersOf(team: TeamArenaRankInfo | undefined): number {
    const { supportMap, supportRate } = bets().offer;
    if (!team) return 0;
    const own = supportRate === team.teamId ? [getInstance('UserDataModel').user_id] : [];
    // The set keeps the player from counting twice. If the map names users 7 and 9 for the team
    // and the player, 9, backs it, the result is 2; for a player 5, whom the map lacks, it is 3.
    return new Set([...supportersOf(supportMap, team.teamId), ...own]).size;
  }
  /** Bets open and close by the clock. Both times it is asked who backs whom, because no push tells that. */
  upDate(): void {
    const now = cup().getState();
    if (now !== this.#stage && (now === stage.betting || now === stage.match)) bets().getMsg();
    // Stored after the comparison, so a change of stage leads to one request. Without this, each
    // further call during the bets would ask again.
    this.#stage = now;
    const { teamList, supportRate } = bets().offer;
    // The index of the backed team picks the side: 0 is left, 1 is right. If `supportRate` matches
    // neither team, the index is -1 and `backed` is undefined, so no side is marked.
    showBets(this.teams, {
      backed: (['left', 'right'] as const)[teamList.findIndex(({ teamId }) => teamId === supportRate)],
      isOpen: now === stage.betting,
      bet: (side) => this.#tap.take(() => bets().offerBet(side)),
    });
    // Both dots go together, since a player who may bet can choose either team, and after a bet he
    // can choose neither.
    for (const dot of [this.x_betRed1, this.x_betRed2]) dot.visible = bets().mayBet();
    this.#chat?.upDate();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_recordBtn) getInstance('ViewControl').addSmallPanel(makeView('TeamZBZhanBao', 'bets'));
    else if (target === this.x_lineupBtn) cup().openLineup();
    else if (target === this.x_awardBtn) bets().showAwards();
  }
}
registerView('TeamZBjingCai', TeamZBjingCai);

/** How much the player bets on a team. */
export class TeamZBSBuy extends smallPanel('Game2/TeamZhengBaiSai/TeamZBSBuy')<TeamArenaRankInfo> {
  readonly #picker = new CountPicker(this.picker);

  override initData({ teamName }: TeamArenaRankInfo): void {
    this.x_team.text = fillIn(T.TEAMZBS_BACK, [teamName]);
    // Sets the coins and the picker's limit at once, without waiting for an event.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG);
  }
  override recvMsg(): void {
    this.x_coins.text = bets().guessingCoin;
    // Ties the choice to the coins in hand; `jingCai` compares the count with them once more.
    this.#picker.limit(bets().guessingCoin);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn) this.cost();
    else if (target === this.x_okBtn) {
      // Team and count are read before `cost`, which the other button calls too, so the bet
      // doesn't depend on what is left of the pop-up afterwards.
      const { data: team } = this;
      const { count } = this.#picker;
      this.cost();
      // Sends nothing if the count is 0 or the bets have closed meanwhile; in the latter case the
      // player is told why.
      bets().jingCai(team, count);
    }
  }
}
registerView('TeamZBSBuy', TeamZBSBuy);
