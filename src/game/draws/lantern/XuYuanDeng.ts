/*
 * Shows the river page with its four lanterns, and a pop-up that lists who has won what. Taps go
 * to the service, which sends the requests and announces the replies as messages; recvMsg then
 * repaints from the service's state. The page itself keeps no wish values, only its nodes and the
 * full width of a bar.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import { showCost } from '../../common/cost.ts';
import { showWins } from '../../common/prizeRun.ts';
import { grades, lanternCost } from './XuYuanDengService.ts';

const MANY = 10;
const lanterns = () => getInstance('XuYuanDengService');

/** The river with the four lanterns. */
export class XuYuanDeng extends sceneView('XuYuanDeng/XuYuanDeng') {
  readonly #values = family(this, 'x_val');
  readonly #bars = family(this, 'x_prog');
  readonly #dots = family(this, 'x_red');
  /**
   * Must be read before the first repaint, which shrinks the bars; a later reading would take a
   * shortened bar for a full one.
   */
  readonly #full = this.x_prog1.width;

  override init(): void {
    const open = (popUp: BaseSmallPanel) => getInstance('ViewControl').addSmallPanel(popUp);
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [lanternCost()]);
    onTap(this.x_oneBtn, () => lanterns().recruit(1));
    onTap(this.x_tenBtn, () => lanterns().recruit(MANY));
    onTap(this.x_ruleBtn, () => open(makeView('PublicExplainPanel', T.XUYUANDENG_RULES)));
    for (const node of [this.x_recordBtn, this.x_wins]) onTap(node, () => open(makeView('XuYuanDengRecord')));
    for (const [i, lantern] of family(this, 'x_lantern').entries()) {
      onTap(lantern, () => open(makeView('XuYuanDengAward', grades[i]!)));
    }
    this.x_list.show(lanterns().getAwardArr());
    // Paints the page for the first time. Any command but GOOD_NUM_REFRESH would do, as that one
    // stops after the costs.
    this.recvMsg(MsgCMD.XUYANDENG_REFRESH, undefined);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.XUYANDENG_REFRESH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    showCost(this.onePrice, lanternCost(), { held: true });
    showCost(this.tenPrice, lanternCost(), { times: MANY, held: true });
    // A change in held goods matters to the two costs alone, so the bars, dots and wins are left
    // as they are.
    if (cmd === MsgCMD.GOOD_NUM_REFRESH) return;
    for (const [i, type] of grades.entries()) {
      const needed = lanterns().getRankInfoByType(type)?.numMax ?? 0;
      const wish = lanterns().getWish(type);
      this.#values[i]!.text = `${wish}/${needed}`;
      // The bar stops at full width while the text shows the whole value: 250 of 100 fills it
      // once. Without a row, needed is 0 and the bar stays empty instead of dividing by zero.
      this.#bars[i]!.width = needed ? this.#full * Math.min(1, wish / needed) : 0;
      this.#dots[i]!.visible = lanterns().getRedByType(type);
    }
    showWins(this.x_wins, lanterns().recordArr());
  }
}
registerView('XuYuanDeng', XuYuanDeng);

/** Who has won what with lanterns. */
export class XuYuanDengRecord extends smallPanel('XuYuanDeng/XuYuanDengRecord') {
  override initData(): void {
    showWins(this.x_list, lanterns().recordArr());
  }
}
registerView('XuYuanDengRecord', XuYuanDengRecord);
