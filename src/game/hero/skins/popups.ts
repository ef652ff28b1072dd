/*
 * Holds two small pop-ups about skins. One loads a story's text and fills it in on arrival, the
 * other shows the sums that the skin service has computed for the hero on the screen.
 */
import { isGiven } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { loader } from '../../../engine/Loader.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

interface Story {
  /** The name of the story's file; "0": there is no story. */
  text: string;
  /**
   * The title; a default text takes its place when it is missing or empty.
   */
  name?: string;
}

export class HeroSkinStory extends smallPanel('Lead/LeadExplainPanel')<Story> {
  override initData({ text, name }: Story): void {
    this.x_title.text = name || T.LEADING_LAB2;
    this.x_sc.vScrollBar.visible = false;
    // Cleared first, because the text arrives later and an old one would be seen until then.
    Object.assign(this.x_lab, { text: '', height: undefined, visible: isGiven(text) });
    if (!isGiven(text)) return;
    const path = `image/HeroSkin/HeroSkinStory/${text}`;
    loader.load(path, { isWanted: () => !this.destroyed, done: () => this.#showStory(path) });
  }
  #showStory(path: string): void {
    // The pop-up may have been closed while the file was loading.
    if (!this.destroyed) this.x_lab.text = loader.get<string>(path) ?? '';
  }
}
registerView('HeroSkinStory', HeroSkinStory);

/** What all activated skins of a hero add. */
export class HeroSkinTotal extends smallPanel('HeroSkin/HeroSkinTotal') {
  override initData(): void {
    const { attNum1, attNum2 } = getInstance('HeroSkinService').getAddAtt();
    this.x_attNum1.text = attNum1;
    this.x_attNum2.text = attNum2;
  }
}
registerView('HeroSkinTotal', HeroSkinTotal);
