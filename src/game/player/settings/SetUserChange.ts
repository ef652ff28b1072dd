/*
 * Labels a small panel for gift codes and passes what the player typed to SetUserService.getCDK,
 * or shows a tip if nothing usable was typed.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { tip } from './tip.ts';

/** The player types a gift code. */
export class SetUserChange extends smallPanel('SetUser/SetUserChange') {
  override initData(): void {
    this.x_title.text = T.DUIHUANLIBAO;
    this.x_btnLab.text = T.DUIHUAN;
    this.x_input.prompt = T.SHURUCDK;
  }
  override touchTapHandler({ target }: Touch): void {
    // Unlike a comparison with x_btn, contains also accepts a tap on something inside the button,
    // such as a label.
    if (!this.x_btn.contains(target)) return;
    const code = typedWords(this.x_input.text);
    if (code) getInstance('SetUserService').getCDK(code);
    else TipsControl.showById(tip.nothingTyped);
  }
}
registerView('SetUserChange', SetUserChange);
