/*
 * Asks for confirmation with the task's text, its progress and two buttons. The title and both
 * captions have names of their own, so they can be changed at run time.
 */
import { button, label, popup } from '../../../kit/index.ts';

/**
 * Spread into both labels to keep them centred alike.
 */
const line = { align: 'center' } as const;

/** Asks before a wish. */
export default popup(
  {
    title: { as: 'x_title', text: '许愿任务' },
    foot: [
      button('x_no', 'blue', '再想想', { caption: 'x_noLab' }),
      button('x_yes', 'yellow', '许愿', { caption: 'x_yesLab' }),
    ],
  },
  [
    label('x_lab1', '在锻坊打造 3 件装备，已完成，是否许愿？', { style: 'strong', ...line, lines: 2 }),
    label('x_lab2', '(12/10)', { style: 'good', ...line }),
  ],
);
