import { awaited, hbox, label, type Part, type Place } from '../kit/index.ts';

interface TimeOptions extends Place {
  words?: string;
  /** Field of the words, where code sets them. */
  caption?: string;
}

/** Words and the time behind them: `countdown(this.x_time, end)`. */
export const timeLeft = (as: string, { words = '剩余时间', caption = '', ...place }: TimeOptions = {}): Part =>
  hbox('', [label(caption, words, { bold: true, tone: 'caption' }), awaited(label(as, '23小时59分', 'good'))], {
    gap: 8,
    ...place,
  });
