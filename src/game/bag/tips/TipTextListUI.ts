import { sceneItem } from '../../../ui/views/scenes.ts';

export interface TextLine {
  txt0: string;
  txtColor0: string;
  txt1: string;
  txtColor1: string;
}

/** A line in two colours: what something is called, and what it does. */
export class TipTextListUI extends sceneItem('Tip/TipTextList') {
  override dataChange({ txt0, txtColor0, txt1, txtColor1 }: TextLine): void {
    Object.assign(this.x_lab0, { text: txt0, color: txtColor0 });
    Object.assign(this.x_lab1, { text: txt1, color: txtColor1 });
    this.x_lab1.x = this.x_lab0.width;
  }
}
