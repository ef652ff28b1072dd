/** What players type. The client holds them to the same, but a changed client wouldn't. */
import { fitsName, getStrLength, isPlainName, typedWords } from '../../../src/core/words.ts';
import { refuse, setting } from '../../area.ts';

export function checkName(name: string): void {
  if (!isPlainName(name) || !fitsName(name)) refuse('请使用4-12位的汉字、字母或数字');
}
/** The mark of a guild. */
export function checkMark(mark: string): void {
  if (mark.length !== 1 || !isPlainName(mark)) refuse('徽记须为一个字');
}
/** A line of a chat, unless another limit is given. */
export function checkWords(words: string, most = Number(setting('chat_num_restrict'))): void {
  if (!typedWords(words)) refuse('请输入内容');
  if (getStrLength(words) > most) refuse(`不能超过${most}个字`);
}
