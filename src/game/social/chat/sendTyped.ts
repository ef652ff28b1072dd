import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { TextInput } from '../../../engine/TextInput.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { searchBanWords } from '../../../ui/tools/typedText.ts';

/** False when nothing went; `refused` runs when the server doesn't take the words. */
type Send = (words: string, refused: () => void) => boolean;

/** Sends what the player has typed. What doesn't arrive is his again, unless he has begun something else. */
export function sendTyped(input: TextInput, send: Send): void {
  const typed = typedWords(input.text);
  if (!typed) {
    TipsControl.show(T.CHAT0);
    return;
  }
  const giveBack = () => {
    if (!input.destroyed && !input.text) input.text = typed;
  };
  searchBanWords(typed, (words, isAllowed) => {
    if (!isAllowed) {
      TipsControl.show(`${T.CHAT1}！`);
      return;
    }
    if (!input.destroyed) input.text = '';
    if (!send(words, giveBack)) giveBack();
  });
}
