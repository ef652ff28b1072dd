/*
 * Shows one betting pair at a time, with its supporters, the player's own bet, a chat and a red
 * dot for awards. Pairs, bets and tasks stay in WZWJingCaiService: the page asks for them when it
 * opens, and the service's messages make it draw again. `refresh` draws what depends on the chosen
 * group and ends in `upDate`, which follows the clock. The page itself remembers the chosen tab,
 * the chat box and the last phase seen.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showBets, showDuelists } from '../../../game/common/duelists.ts';
import type { DuelRecord } from '../../../game/common/duelRecord.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import { winnerSide } from '../../../game/common/facingTeams.ts';
import { showSupport, supportersOf } from '../../../game/common/support.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { ContestChatBox } from '../../../game/social/chat/ContestChatBox.ts';
import type { ThroneGuessInfo } from '../../../schema/types.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { duelistOf } from '../bets/duelists.ts';
import { duelRecordOf } from '../bets/duels.ts';
import { betPhase, GROUPS, quizTask } from './betRules.ts';

const bets = () => getInstance2('WZWJingCaiService');
const phaseNames = { bets: () => T.JINGCAIJIEDUAN, settlement: () => T.BISAIJIESUAN } as const;

function shownBet(record: ThroneGuessInfo): DuelRecord {
  const title = `${T.DI}${record.group}${T.ZU}`;
  // `title` and `look` come after the spread, so they win over fields of the same name in the
  // converted record.
  return { ...duelRecordOf(record), title, look: () => bets().jingCaiRecord(record) };
}
function showRecords(): void {
  const records = {
    title: T.WZDFS_LAB8,
    event: MsgCMD.WZ_JINGCAI_MSG,
    load: () => bets().getJingCaiMsg(),
    // Read anew at each call, because the reply to `load` replaces the array and then sends the
    // `event` given above.
    records: () => bets().jingCaiArr.map(shownBet),
  };
  getInstance('ViewControl').addSmallPanel(makeView('TPCaiRecordPanel', records));
}

/** The three pairs of the day on which everybody may bet. A bet task that leads here hands its `key` over. */
export class WZWJingCai extends sceneView('Game2/WangZuoWar/WZWJingCai')<number | undefined> {
  readonly #groups = new TabRow(family(this, 'x_tab'), GROUPS, { onChange: () => this.refresh() });
  readonly #tap = new EarlyTap(this, () => bets().told);
  #chat: ContestChatBox | undefined;
  /**
   * Starts with the phase at creation, so that `upDate` asks the server again just for a later
   * change.
   */
  #phase = betPhase(TimeUtil.now()).phase;

  override init(task?: number): void {
    showTimeBox(this.timeBox, () => {
      const { phase, end } = betPhase(TimeUtil.now());
      return { round: T.WANGZUOZHANZHENG, phase: phaseNames[phase](), end };
    });
    this.#chat = new ContestChatBox(this.chat, bets().chat);
    if (task === quizTask.chat) this.#chat.suggest(`${T.CHAT_TASK0}！`);
    // The chat's suggestion comes once, and not again when the player returns from another window.
    this.data = undefined;
    untilTold(() => bets().told.isKnown, this.duelists, this.support);
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZJINGCAI_MSG);
    this.addMessage(MsgCMD.WZJINGCAI_AWARD_MSG);
    TimeUtil.addTimer(this);
    // The messages are registered before this request, as its reply sends WZJINGCAI_MSG and so
    // leads to `refresh`.
    bets().getMsg();
    bets().getAwardMsg();
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.WZJINGCAI_MSG) this.refresh();
    else this.x_awardRed.visible = bets().allRed();
  }

  refresh(): void {
    const { left, right, winner, supportMap } = bets().pairOf(this.#groups.chosen);
    // A side is undefined while its group has no entry, as before the first reply; its id then
    // counts as 0.
    const [leftId, rightId] = [left?.userId ?? 0, right?.userId ?? 0];
    const countOf = (userId: number) => supportersOf(supportMap, userId).length;
    showDuelists(this.duelists, {
      left: duelistOf(left),
      right: duelistOf(right),
      winner: winnerSide(winner, leftId, rightId),
    });
    showSupport(this.support, countOf(leftId), countOf(rightId));
    this.x_awardRed.visible = bets().allRed();
    this.upDate();
  }
  /** Bets open and close by the clock. Then supporters, winners and tasks have changed, and are asked for. */
  upDate(): void {
    const { phase } = betPhase(TimeUtil.now());
    if (phase !== this.#phase) {
      bets().getMsg();
      bets().getAwardMsg();
    }
    // Stored after the comparison. Without this, once the phase had changed, later calls would see
    // the same change again and repeat both requests.
    this.#phase = phase;
    const group = this.#groups.chosen;
    const { left, right, backed } = bets().pairOf(group);
    showBets(this.duelists, {
      backed: winnerSide(backed, left?.userId ?? 0, right?.userId ?? 0),
      isOpen: phase === 'bets',
      // The bet goes to the group that was drawn. `jingCai` checks again for an earlier bet and
      // for the phase, so a tap just after closing time shows a tip and sends nothing.
      bet: (side) => this.#tap.take(() => bets().jingCai(group, side)),
    });
    this.#chat?.upDate();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_xiangQing) bets().jingCaiXiangQing(this.#groups.chosen);
    else if (target === this.x_recordBtn) showRecords();
    else if (target === this.x_awardBtn) bets().showAwards();
  }
}
registerView('WZWJingCai', WZWJingCai);
