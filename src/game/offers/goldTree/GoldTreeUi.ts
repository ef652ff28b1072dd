/*
 * Draws the gold tree's page and the small panel with everybody's draws. The page keeps no numbers
 * of its own: `recvMsg` reads them from the service and redraws, once at the start and then with
 * the messages that `addViewHandler` names. A tap on the draw button only asks the service; the
 * new counts come back by message. The panel asks for the records as it subscribes and fills its
 * list when they arrive.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showCost } from '../../common/cost.ts';
import { toRecharge } from '../../recharge/toRecharge.ts';
import { colouredLine, markupOfLine, type Segment } from '../../social/notice/colouredLine.ts';
import type { DrawRecord } from './GoldTreeService.ts';

const service = () => getInstance('GoldTreeService');
const onPaper = (segments: readonly Segment[]): string => markupOfLine(colouredLine(segments, 'chat'));

/** Shaking the tree, and what is still to pay for the next draws. */
export class GoldTreeUi extends sceneView('GoldTree/GoldTree') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    onTap(this.x_drawBtn, () => service().getAward());
    onTap(this.x_recharge, toRecharge);
    onTap(this.x_recordBtn, () => getInstance('ViewControl').addSmallPanel(makeView('GoldTreeRecordUi')));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GOLDTREE_MSG, MsgCMD.ACTIVITY_STATE, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const stage = service().getData();
    const next = service().getNumCount();
    this.x_paid.text = service().getNum();
    this.x_left.text = service().getGoldRecruitNum();
    this.x_red.visible = service().redHandler();
    // There is nothing more to pay for when the table's last two rows leave no distance to repeat,
    // so the line is hidden.
    this.x_next.visible = next !== undefined;
    if (next) {
      const [money, draws] = [{ place: String(next.num) }, { place: String(next.count) }];
      this.x_next.markup = onPaper([T.GOLDTREETX3, money, T.GOLDTREETX4, draws, T.GOLDTREETX5]);
    }
    showCost(this.price, stage?.goldcon);
    if (stage) showAward(this.x_most, stage.maxget);
  }
}
registerView('GoldTreeUi', GoldTreeUi);

class GoldTreeReaordList extends sceneItem('GoldTree/GoldTreeReaordList')<DrawRecord> {
  override dataChange({ name: player, award }: DrawRecord): void {
    const { name, quality, num } = new PropParsingTools(award);
    // The award's text is parsed for its name, quality and number; a number of 3 ends the line as
    // *3.
    this.x_line.markup = onPaper([{ player }, T.GOLDTREETX6, { name, quality }, { place: `*${num}` }]);
  }
}

/** What everybody has drawn, the newest first. */
export class GoldTreeRecordUi extends smallPanel('GoldTree/GoldTreeRecord') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHAOCAIJULUSHUAXIN);
    // Asked for only after the message is subscribed to, so that the answer can't go by unseen.
    service().jilu();
  }
  override recvMsg(...[cmd, records]: Received): void {
    // Testing `cmd` also tells TypeScript that `records` are the draw records.
    if (cmd === MsgCMD.ZHAOCAIJULUSHUAXIN) EuiUtil.setListData(this.x_list, GoldTreeReaordList, records);
  }
}
registerView('GoldTreeRecordUi', GoldTreeRecordUi);
