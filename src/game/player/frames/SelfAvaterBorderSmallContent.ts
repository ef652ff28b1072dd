/*
 * Shows the details of one frame or bubble in a box over the grid. `init` fills the box from the
 * entry it gets, and the static methods find or destroy such a box in a given parent by its name,
 * so the panel keeps no reference to it.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { BubbleEntry } from './ChatBubbleService.ts';
import { showTime } from './ornament.ts';
import type { FrameEntry } from './SelfAvaterBorderService.ts';

const NAME = 'SelfAvaterBorderSmallContent';

/** All about the frame or bubble that the player has tapped: how it looks on him, what it brings, how to get it. */
export class SelfAvaterBorderSmallContent extends sceneView(
  'SelfAvaterBorder/SelfAvaterBorderSmallContent',
  true,
  true,
)<FrameEntry | BubbleEntry> {
  override name = NAME;

  static isIn(parent: Node): boolean {
    return Boolean(parent.getChildByName(NAME));
  }
  static removeFrom(parent: Node): void {
    parent.getChildByName(NAME)?.destroy();
  }

  override init(info: FrameEntry | BubbleEntry): void {
    const isBubble = 'bubble_id' in info;
    this.x_head.visible = !isBubble;
    this.x_headBg.visible = isBubble;
    if (isBubble) this.x_headBg.skin = info.bg;
    else this.x_head.initHead(getInstance('UserDataModel').getMyHead(), info.id);
    this.x_name.text = info.name;
    showTime(this.x_time, info);
    this.x_Jtxt_Content.text = info.text;
    this.#showBonuses(info);
  }
  #showBonuses({ iconInfoArr }: FrameEntry | BubbleEntry): void {
    const lines = [
      { box: this.x_box1, name: this.x_lab1, value: this.x_v1 },
      { box: this.x_box2, name: this.x_lab2, value: this.x_v2 },
    ];
    for (const [index, { box, name, value }] of lines.entries()) {
      // There are two lines, so a third bonus wouldn't be shown; a line without a bonus is emptied
      // and hidden.
      const bonus = iconInfoArr[index];
      box.visible = bonus !== undefined;
      name.text = bonus?.name ?? '';
      value.text = bonus ? bonus.val + bonus.bfh : '';
    }
    // With no bonuses the loop has hidden both lines, so the first is shown again with a text in
    // place of a name.
    if (iconInfoArr.length) return;
    this.x_box1.visible = true;
    this.x_lab1.text = T.NO_BONUS;
  }
}
