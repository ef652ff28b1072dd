/** Checks what players type. The client makes the same checks, but a changed client might not. */
import { fitsName, getStrLength, isPlainName, typedWords } from '../../../src/core/words.ts';
import { refuse, setting } from '../../area.ts';

export function checkName(name: string): void {
  if (!isPlainName(name) || !fitsName(name)) refuse('请使用4-12位的汉字、字母或数字');
}
/** Refuses a guild's mark unless it is a single character. */
export function checkMark(mark: string): void {
  if (mark.length !== 1 || !isPlainName(mark)) refuse('徽记须为一个字');
}
/** Refuses words that are empty or longer than `most`, which is the limit for a line of chat unless given. */
export function checkWords(words: string, most = Number(setting('chat_num_restrict'))): void {
  if (!typedWords(words)) refuse('请输入内容');
  if (getStrLength(words) > most) refuse(`不能超过${most}个字`);
}
