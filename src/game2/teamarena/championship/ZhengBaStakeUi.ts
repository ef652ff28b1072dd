/*
 * Shows the stage's match that is open to bets, with odds, backers and a chat. Redrawing is split
 * in two: refresh handles what changes with messages, such as the players and their odds, and
 * upDate handles what changes with the clock, such as whether bets are open. While the screen is
 * shown it raises a flag in the championship service, which then asks for new bets data whenever a
 * stage begins. Candidates, backers and the player's own bets stay in the bets object and are read
 * anew each time.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showBets, showDuelists } from '../../../game/common/duelists.ts';
import { showSupport } from '../../../game/common/support.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { ContestChatBox } from '../../../game/social/chat/ContestChatBox.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { championshipDefence } from './lineup.ts';
import { duelistOf, showClosed } from './notices.ts';
import { oddsOf } from './odds.ts';
import { ARENA_SHOP } from './shop.ts';

const NOT_OPEN = 240;

const season = () => getInstance2('ZhengBaService');
const bets = () => season().bets;

/** The match of the stage on which everybody may bet, and the chat beside it. */
export class ZhengBaStakeUi extends sceneView('ZhengBa/ZhengBaStake') {
  #chat: ContestChatBox | undefined;

  override init(): void {
    if (season().getMyStage() === 'closed') TipsControl.showById(NOT_OPEN);
    showTimeBox(this.timeBox, () => season().getTopTimeLab());
    this.#chat = new ContestChatBox(this.chat, bets().chat);
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHENGBA_MSG);
    this.addMessage(MsgCMD.ZHENGBA_AWARD_MSG);
    TimeUtil.addTimer(this);
    // nextStageCall checks this flag to decide whether to ask for the new stage's bets, so it has
    // to be lowered again when the view goes.
    season().isjcView = true;
    if (!season().isRunning) return;
    bets().stakeMsg();
    bets().stakeUser();
  }
  override removeViewHandler(): void {
    season().isjcView = false;
  }
  override recvMsg(...[event]: Received): void {
    // The other message subscribed to concerns awards, for which the red dot is enough and the
    // match needn't be redrawn.
    if (event === MsgCMD.ZHENGBA_MSG) this.refresh();
    else this.x_red.visible = bets().jingCaiRed();
  }

  refresh(): void {
    const stage = season().getMyStage();
    // Both values occur only while the championship is running, and betting isn't tied to taking
    // part in it.
    const isOpen = stage === 'entrant' || stage === 'onlooker';
    this.x_playerBox.visible = isOpen;
    this.x_recordBtn.visible = isOpen;
    showClosed(this.closed, isOpen ? undefined : stage === 'tooFew' ? T.CANSAIWANJIABUZU : '');
    this.x_red.visible = bets().jingCaiRed();
    if (isOpen) this.#showMatch();
    this.upDate();
  }
  #showMatch(): void {
    const [left, right] = bets().candidates;
    const [one, other] = bets().backers;
    const odds = oddsOf(one, other);
    // The index picks the odds of the same side: 0 for the left player, 1 for the right. A
    // candidate not yet known stays without a text, because his level can't be read.
    const withOdds = (player: typeof left, i: 0 | 1) =>
      duelistOf(player, player && fillIn(T.ZHENGBA_ODDS, [player.user_level, odds[i]]));
    showDuelists(this.duelists, { left: withOdds(left, 0), right: withOdds(right, 1) });
    showSupport(this.support, one, other);
  }
  /** Bets open and close by the clock. */
  upDate(): void {
    const [left, right] = bets().candidates;
    // Candidates may be undefined until the server has told them, and then count as not backed.
    const backs = (player: typeof left) => player !== undefined && bets().hasBetOn(player.user_id);
    // Set again at each tick, because isBetting follows the clock and can change without a
    // message.
    showBets(this.duelists, {
      backed: backs(left) ? 'left' : backs(right) ? 'right' : undefined,
      isOpen: season().isBetting,
      bet() {
        // Checked again at the tap, so the bet panel opens only if mayBet agrees at that moment.
        if (bets().mayBet()) getInstance('ViewControl').addSmallPanel(makeView('ZhengBaXiaZhuUi'));
      },
    });
    season().keepUpToDate();
    // The chat box is created in init, so until then this call is skipped.
    this.#chat?.upDate();
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_myBtn) views.addPanel('HeroDmblControl', championshipDefence);
    else if (target === this.x_recordBtn) views.addSmallPanel(makeView('ZhengBaBettingUi'));
    else if (target === this.x_awardBtn) bets().showAwards();
    else if (target === this.x_storeBtn) views.addPanel('ArenaShopControl', ARENA_SHOP);
  }
}
registerView('ZhengBaStakeUi', ZhengBaStakeUi);
