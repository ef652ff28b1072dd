import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { whileHeld } from '../../../ui/tools/hold.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { followTyping } from '../../common/CountPicker.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

/** One of the things that a box offers, with how many the player picks. All cells share the picks that are left. */
export class PackChooseListUi extends sceneItem('Pack/PackChooseList') {
  propt: PropParsingTools | undefined;
  proptNum = 0;

  constructor() {
    super();
    whileHeld(this.x_subBtn, () => this.pickMore(-1));
    whileHeld(this.x_addBtn, () => this.pickMore(1));
    followTyping(
      this.x_input,
      (typed) => this.#pickTyped(typed),
      () => this.proptNum,
    );
  }

  override dataChange(record: PropParsingTools): void {
    this.propt = record;
    this.x_propRT.initProp(record, { isNamed: true });
    this.proptNum = getInstance('PackService').getChooseNum(record.id, record.type);
    this.x_input.text = this.proptNum;
  }

  pickMore(by: 1 | -1): void {
    const bag = getInstance('PackService');
    if (!this.propt || this.proptNum + by < 0 || bag.selNum - by < 0) return;
    bag.setChoose(this.propt.id, this.propt.type, by);
    this.#took(by);
    this.x_input.text = this.proptNum;
  }
  /** Picks as many as the player has typed, or as many as he has picks left. */
  #pickTyped(typed: number): void {
    const bag = getInstance('PackService');
    if (!this.propt) return;
    const count = Math.min(typed, bag.selNum + this.proptNum);
    bag.setChoose1(this.propt.id, this.propt.type, count);
    this.#took(count - this.proptNum);
  }

  #took(picks: number): void {
    getInstance('PackService').selNum -= picks;
    this.proptNum += picks;
    Message.send(MsgCMD.PACK_CHOOSE);
  }
}
