import { awardStrip, button, inset, label, type Names, type Part, piece, popup, type Scene } from '../kit/index.ts';
import { tickLine } from './question.ts';

interface ReminderOptions {
  title: string;
  /** What has begun, in a line or two. */
  words: string;
  names?: Names<'awards' | 'go' | 'tickBox' | 'tick' | 'tickWords'>;
  /** What stands above the words. */
  above?: readonly Part[];
}

/** A notice that something has begun, with what it gives and the way there; its view extends `Reminder`. */
export function reminder({ title, words, names, above = [] }: ReminderOptions): Scene {
  const node = piece('reminder', names);
  return popup({ title, w: 640, foot: [node('go', (as) => button(as, 'yellow', '前往活动'))] }, [
    ...above,
    label('', words, { size: 22, tone: 'caption', align: 'center', lines: words.split('\n').length }),
    inset(node('awards', (as) => awardStrip(as, { pack: 'middle', sample: 5 }))),
    tickLine(node, '今日不再提示'),
  ]);
}
