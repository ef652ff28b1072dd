import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

/** A long text, such as the rules of a feature. */
export class PublicExplainPanel extends smallPanel('Lead/LeadExplainPanel')<string> {
  override initData(text: string): void {
    this.x_title.text = T.LEADING_LAB2;
    this.x_sc.vScrollBar.visible = false;
    // As high as the text needs it: the panel scrolls.
    this.x_lab.height = undefined;
    this.x_lab.text = text;
  }
}
registerView('PublicExplainPanel', PublicExplainPanel);
