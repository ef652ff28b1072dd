import { TipsControl } from '../../../ui/TipsControl.ts';
import { judgeStr, searchBanWords } from '../../../ui/tools/typedText.ts';

const BANNED = 143;

/** Checks names and marks of a guild, and goes on once all of them have passed; else the player reads why not. */
export function checkWords([first, ...others]: readonly string[], passed: () => void): void {
  if (first === undefined) passed();
  else if (judgeStr(first)) {
    searchBanWords(first, (text, isAllowed) => {
      if (isAllowed && text === first) checkWords(others, passed);
      else TipsControl.showById(BANNED);
    });
  }
}
