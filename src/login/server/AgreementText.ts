/*
 * Shows the text behind an agreement link and finds out whether the player has read it to its end.
 * `setXieYiTxt` opens the box empty and loads the text; dragging and the wheel both end in
 * `#scrollBy`, which updates `isReadXieYi` and paints the button to match.
 */
import type { Scenes } from '../../../generated/scenes/fields.ts';
import { loader } from '../../engine/Loader.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import type { Wheel } from '../../engine/Stage.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import { popUp } from '../popUp.ts';
import { TxtLogin } from '../texts.ts';
import { AGE_HINT, type AgreementKind, agreementOf } from './agreements.ts';

type Fields = Pick<
  Scenes['SelectService/SelectService'],
  'yinSiBox' | 'yinsiTitle' | 'yinsiTitle1' | 'yinsiTxt' | 'agreeYinSi'
>;

/** The text behind one of the links, which scrolls under the finger. */
export class AgreementText {
  /** Whether the player has scrolled to the end of the text, so that he may agree. */
  isReadXieYi = false;
  readonly #view: Node & Fields;
  #path = '';
  #lastY = 0;

  constructor(view: Node & Fields) {
    this.#view = view;
    view.yinsiTxt.on('press', this.#pressed, this).on('move', this.scrollText, this).on('wheel', this.#turned, this);
  }

  setXieYiTxt(kind: AgreementKind): void {
    const { yinSiBox, yinsiTitle, yinsiTitle1, agreeYinSi } = this.#view;
    const { title, headline, path } = agreementOf(kind);
    popUp(yinSiBox);
    yinsiTitle.text = title;
    yinsiTitle1.text = headline;
    agreeYinSi.visible = kind !== AGE_HINT;
    this.#path = path;
    this.#show('');
    // A text that comes after the player has opened another one is dropped, because its `path` no
    // longer equals `#path`.
    loader.load(path, { done: () => path === this.#path && this.#show(loader.get<string>(path) ?? TxtLogin.NO_TEXT) });
  }
  #show(text: string): void {
    const { yinsiTxt } = this.#view;
    yinsiTxt.text = text;
    yinsiTxt.scrollY = 0;
    this.isReadXieYi = false;
    if (text) this.#scrollBy(0);
  }

  #pressed({ stageY }: Touch): void {
    this.#lastY = stageY;
  }
  scrollText({ stageY }: Touch): void {
    // The text moves twice as far as the finger: from `stageY` 500 to 490 it scrolls by 20.
    this.#scrollBy(2 * (this.#lastY - stageY));
    this.#lastY = stageY;
  }
  #turned(wheel: Wheel): void {
    this.#scrollBy(wheel.deltaY);
  }
  #scrollBy(distance: number): void {
    const { yinsiTxt, agreeYinSi } = this.#view;
    yinsiTxt.scrollY += distance;
    // Once true, it stays so when the player scrolls back; only `#show` resets it.
    this.isReadXieYi ||= yinsiTxt.scrollY >= yinsiTxt.maxScrollY;
    paintButton(agreeYinSi, this.isReadXieYi ? 'yellow' : 'grey');
  }
}
