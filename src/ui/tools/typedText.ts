/** Checks for the names and texts that a player types, and copying of texts. */
import { channel } from '../../core/channel.ts';
import { fitsName, isPlainName } from '../../core/words.ts';
import { loader } from '../../engine/Loader.ts';
import { copyText } from '../../engine/platform.ts';
import { TipsControl } from '../TipsControl.ts';

const WORD_FILE = 'SDKRes/mgck.txt';
const ONLY_PLAIN_CHARACTERS = 206;

/** Whether a text has only Chinese characters, digits and plain letters. If not, a toast says so unless `quiet`. */
export function judgeStr(text: string, quiet = false): boolean {
  const allowed = isPlainName(text);
  if (!allowed && !quiet) TipsControl.showById(ONLY_PLAIN_CHARACTERS);
  return allowed;
}

/** Whether a name has the right length. If not, a toast says so with `tip`. */
export function getNameLength(text: string, tip = false): boolean {
  const fits = fitsName(text);
  if (!fits && tip) TipsControl.show('请输入4-12位字符');
  return fits;
}

/** The banned words in the file: one in each line, or several with commas. */
const wordsIn = (file: string): string[] => file.split(/[\r\n,，]+/).filter(Boolean);

type Answer = (text: string, allowed: boolean) => void;

/**
 * Looks for banned words, first in the game's list, then by the channel's filter, and answers once. Returns true if
 * the text has gone on to that filter.
 */
export function searchBanWords(content: string, answer: Answer): boolean {
  const file = loader.get<string>(WORD_FILE);
  if (file === undefined) {
    // Without the file, the channel's filter has to do.
    loader.load(WORD_FILE, { done: (there) => void (there ? searchBanWords : askChannel)(content, answer) });
    return false;
  }
  if (!wordsIn(file).some((word) => content.includes(word))) return askChannel(content, answer);
  answer('', false);
  return false;
}

function askChannel(content: string, answer: Answer): true {
  channel.texts.wordsVerify(content, answer);
  return true;
}

export function copyTxt(text: string): void {
  if (channel.texts.copyTxt) channel.texts.copyTxt(text);
  else copyText(text);
}
