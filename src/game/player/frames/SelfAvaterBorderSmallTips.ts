/*
 * Lists the bonuses of owned frames and bubbles, added up. The constructor opens the box in the
 * parent it gets, `init` fills the list, and an activation message fills it again while the box is
 * open.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import type { AttributeEntry } from './AttributeService.ts';

/** One bonus with its amount. */
class SelfAvaterBorderSmallTipsItem extends sceneItem('SelfAvaterBorder/SelfAvaterBorderSmallTipsItem') {
  override dataChange({ name, val, bfh }: AttributeEntry): void {
    this.x_name.text = name;
    this.x_value.text = val + bfh;
  }
}

/** What all owned frames and bubbles bring together. */
export class SelfAvaterBorderSmallTips extends sceneView('SelfAvaterBorder/SelfAvaterBorderSmallTips', true, true) {
  constructor(parent: Node) {
    super();
    this.openView(parent);
  }
  override init(): void {
    this.x_title.text = T.ALLADD;
    this.#fill();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SELFAVATERBORDER_UNLOCK);
  }
  override recvMsg(..._: Received): void {
    this.#fill();
  }
  #fill(): void {
    // `obj` adds the bonuses up anew at each call, so the list has to be asked for again after an
    // activation and can't be kept.
    const { readAtt } = getInstance('SelfAvaterBorderService').obj();
    EuiUtil.setListData(this.x_list, SelfAvaterBorderSmallTipsItem, readAtt);
  }
}
