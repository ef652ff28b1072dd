/*
 * Shows a lost fight in one of two forms: a score record if the mode handed one over, otherwise
 * the mode's lines with ways to grow stronger. Both forms end in the same stacking step, which
 * fits the ground to the visible parts. A tap on a way does not act on the view directly: the row
 * sends LOSE_CLOSE with its skipId, and the view receives it, closes and jumps there. The ordinary
 * close button takes another path, through the fight control.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { narrowTo } from '../../../ui/tools/nodes.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { FightOutcome } from '../../battle/fightTypes.ts';
import { closeByItself, endBackground } from './closing.ts';
import type { LoseWay } from './LoseWayService.ts';
import { addDb, DEFEAT, linesOf, openStatistics } from './parts.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    LOSE_CLOSE: number;
  }
}

/** What a mode with a score hands to `openWin` or `openLose`; it shows in place of the ways to grow stronger. */
export interface ScoreRecord {
  head1: string;
  name1: string;
  score1: number;
  add_score1: number;
  awardArr: string;
}
/**
 * The presence of score1 alone decides; the other fields are taken on trust from the mode.
 */
const isScore = (data: unknown): data is ScoreRecord => typeof data === 'object' && data !== null && 'score1' in data;

/** Pixels around the parts that lie on `x_ground`, and between them. */
const [EDGE, GAP] = [20, 12] as const;
const WAY = { width: 100, gap: 28 } as const;

class LostWayList extends sceneItem('Win/LoseWay')<LoseWay> {
  override dataChange({ icon }: LoseWay): void {
    this.x_img1.skin = icon;
  }
  override touchTapHandler(): void {
    Message.send(MsgCMD.LOSE_CLOSE, this.data.skipId);
  }
}

/** The result of a lost fight, with ways to grow stronger. */
export class LoseUi extends smallPanel('Win/Lose', { isPlay: false })<FightOutcome> {
  /**
   * Packs the arguments into the outcome that initData receives; isWin is fixed to false.
   */
  constructor(data: unknown, fightType: number, isQieChu: boolean, award = '') {
    super({ award, fightType, isQieChu, data, isWin: false });
  }

  override initData(outcome: FightOutcome): void {
    const { data, fightType, isQieChu, award } = outcome;
    if (isScore(data)) this.#droiyanInit(data);
    else this.#showWays(linesOf(outcome), award);
    addDb(DEFEAT, this);
    if (isQieChu) closeByItself(this, fightType, this.x_title, this.timeLabel);
  }

  #showWays(lines: string, award: string): void {
    const ways = getInstance('LoseWayService').getInfo();
    this.x_waysBox.visible = true;
    // Three ways need 3 * 128 - 28 = 356 pixels, as no gap follows the last one. With no ways the
    // sum would be -28, so it is held at 0.
    narrowTo(this.x_list1, Math.max(ways.length * (WAY.width + WAY.gap) - WAY.gap, 0));
    EuiUtil.setListData(this.x_list1, LostWayList, ways);
    // Subscribes to the message that the rows send; without it a tap on a way would not reach
    // recvMsg.
    this.addMessage(MsgCMD.LOSE_CLOSE);
    this.x_lines.text = lines;
    // The stack adds up node heights, so the label has to take the height of its text first.
    this.x_lines.height = this.x_lines.textHeight;
    // Empty lines are passed as undefined, so they take up neither height nor a gap.
    this.#stack(lines ? this.x_lines : undefined, award, this.x_waysBox);
  }
  #droiyanInit({ head1, name1, score1, add_score1, awardArr }: ScoreRecord): void {
    this.x_droiyanBox.visible = true;
    this.x_head1.skin = head1;
    this.x_name1.text = name1;
    this.x_score1.text = score1;
    // A gain gets a plus sign; a loss brings its own minus, and 0 stays bare.
    this.x_addScore1.text = add_score1 > 0 ? `+${add_score1}` : add_score1;
    this.#stack(this.x_droiyanBox, awardArr);
  }
  /** What the mode tells, the award and the ways below it, and a ground that is just large enough for all. */
  #stack(told: Node | undefined, award: string, ways?: Node): void {
    const { x_ground: ground, x_list: strip } = this;
    strip.visible = award !== '';
    strip.show(award, { merge: true });
    const parts = [told, award ? strip : undefined, ways].filter((it) => it !== undefined);
    // The start value takes off the one gap too many that the sum adds. Parts of 60 and 100 give
    // 28 + 72 + 112 = 212, which is 20 + 60 + 12 + 100 + 20.
    const height = parts.reduce((sum, part) => sum + part.height + GAP, 2 * EDGE - GAP);
    // First of all, because it moves whatever lies below the ground.
    lowerPlate(this, ground, ground.height - height);
    // The parts are placed from the ground's top edge, in the order of the array and with the same
    // gap as in the sum, so the last one ends 20 pixels above the bottom.
    let foot = ground.y + EDGE;
    for (const part of parts) {
      part.y = foot;
      foot += part.height + GAP;
    }
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.shujuBtn) openStatistics(this.data.fightType);
    if (target === this.btn) this.cost();
  }

  /** The player takes one of the ways. */
  override recvMsg(...[cmd, skipId]: Received): void {
    // Other messages are ignored. For this one the main view is set to the city before the jump
    // opens the target.
    if (cmd !== MsgCMD.LOSE_CLOSE) return;
    this.costView();
    getInstance('ViewControl').setMainView(CITY);
    getInstance('PackService').jumpView(skipId);
  }

  override cost(): void {
    this.costView();
    getInstance('FightControl').removeWinHandler(this.data.fightType);
    getInstance('FirstChargeService').loseShow();
  }
  /**
   * Runs on removal whichever path led there, so the closing methods don't call endBackground
   * themselves.
   */
  override removeViewHandler(): void {
    endBackground(this.data.fightType);
  }
}
registerView('LoseUi', LoseUi);
