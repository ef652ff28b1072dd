/*
 * Shows the day's duel with its duelists, their support, the bet buttons and the chat, and passes
 * taps on to the betting service. The view keeps no copy of the duel: `refresh` and `upDate` read
 * it from the service again. `refresh` draws what changes with the data and ends in `upDate`,
 * which draws what also depends on the time. Messages trigger the one, the timer is there for the
 * other.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { showBets, showDuelists } from '../../../game/common/duelists.ts';
import { winnerSide } from '../../../game/common/facingTeams.ts';
import { showSupport, supportersOf } from '../../../game/common/support.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { ContestChatBox } from '../../../game/social/chat/ContestChatBox.ts';
import { channel } from '../../../game/social/chat/channels.ts';
import type { ThroneInfo } from '../../../schema/types.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { duelistOf } from '../bets/duelists.ts';
import { showBetRecords } from './popUps.ts';
import { peakTeams } from './TPDmblService.ts';

const season = () => getInstance2('ThronePeakService');
const bets = () => getInstance2('ThronePeakCaiService');

/** A duelist without his title, which would cover the time box. */
const withoutTitle = (player: ThroneInfo | undefined) => duelistOf(player && { ...player, title: 0 });

/** The duel of the day on which everybody may bet. A bet task that leads here hands its condition over. */
export class ThronePeakCaiView extends sceneView('Game2/ThronePeak/ThronePeakCaiView')<number | undefined> {
  /**
   * Created in `init`; until then `upDate` skips it.
   */
  #chat: ContestChatBox | undefined;

  override init(condition?: number): void {
    season().setOpenType('bets');
    showTimeBox(this.timeBox, () => season().getTopTimeLab());
    this.#chat = new ContestChatBox(this.chat, bets().chat);
    if (condition === TaskDataMsg.WZDFS_CHAT) this.#chat.suggest(`${T.CHAT_TASK0}！`);
    // The chat's suggestion comes once, and not again when the player returns from another window.
    this.data = undefined;
    // Comes after the chat box is created, because `refresh` ends by updating the chat too.
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZDFS_CAIMSG_CHANGE);
    this.addMessage(MsgCMD.WZDFS_CAITASK_REDPOINT);
    this.addMessage(MsgCMD.WZJINGCAI_AWARD_MSG);
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[event]: Received): void {
    // Only a change of the duel redraws the page. The two other events concern tasks and the bet
    // level, which show here just as the red dot on the awards.
    if (event === MsgCMD.WZDFS_CAIMSG_CHANGE) this.refresh();
    else this.x_awardRed.visible = bets().getRedPoint();
  }

  refresh(): void {
    const { leftInfo, rightInfo, win, supportMap } = bets().getCaiDaydInfo();
    // A missing duelist gets the id 0, so the counts and the winner's side are worked out without
    // a special case for an empty duel.
    const [leftId, rightId] = [leftInfo?.userId ?? 0, rightInfo?.userId ?? 0];
    const countOf = (userId: number) => supportersOf(supportMap, userId).length;
    showDuelists(this.duelists, {
      left: withoutTitle(leftInfo),
      right: withoutTitle(rightInfo),
      winner: winnerSide(win, leftId, rightId),
    });
    showSupport(this.support, countOf(leftId), countOf(rightId));
    this.x_awardRed.visible = bets().getRedPoint();
    // Brings the bet buttons in line with the new duel at once, without waiting for the timer.
    this.upDate();
  }
  /** Bets open and close by the clock. */
  upDate(): void {
    const { leftInfo, rightInfo, userGuessing } = bets().getCaiDaydInfo();
    // The backed side is found like the winner's, from the backed id and the two duelists' ids.
    // `isOpen` is asked anew on each call, since the stage can change without a message about the
    // duel. A tap still passes the checks in `jingCai`.
    showBets(this.duelists, {
      backed: winnerSide(userGuessing, leftInfo?.userId ?? 0, rightInfo?.userId ?? 0),
      isOpen: season().getCaiStage(),
      bet: (side) => bets().jingCai(side),
    });
    this.#chat?.upDate();
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_xiangQing) bets().jingCaiXiangQing();
    else if (target === this.x_tiaoZhengBtn) views.addPanel('HeroDmblControl', peakTeams);
    else if (target === this.x_awardBtn) bets().showAwards('tasks');
    else if (target === this.x_recordBtn) showBetRecords();
    else if (target === this.x_chatBtn) {
      // The channel is chosen before the panel is added, so it is already set when the chat opens.
      getInstance('ChatService').select = channel.crossServer;
      views.addPanel('ChatControl');
    }
  }
}
registerView('ThronePeakCaiView', ThronePeakCaiView);
