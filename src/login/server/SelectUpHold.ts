import type { Touch } from '../../engine/Node.ts';
import { smallPanel } from '../../ui/views/scenes.ts';

interface Choice {
  text: string;
  tryAgain(): void;
  chooseOther(): void;
}

/** Tells why a server can't be entered, and what to do about it. */
export class SelectUpHold extends smallPanel('SelectService/SelectUpHold')<Choice> {
  override initData({ text }: Choice): void {
    this.tipLabel.text = text;
  }
  override touchTapHandler({ target }: Touch): void {
    const { tryAgain, chooseOther } = this.data;
    const choose = target === this.againBtn ? tryAgain : target === this.otherBtn ? chooseOther : undefined;
    if (!choose) return;
    this.cost();
    choose();
  }
}
