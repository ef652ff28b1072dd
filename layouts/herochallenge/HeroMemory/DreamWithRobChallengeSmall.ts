import { awardStrip, button, inset, label, popup } from '../../kit/index.ts';

/** What a gate of the dream gives, and the way through it. */
export default popup(
  {
    title: { as: 'x_name', text: '第12章' },
    foot: [button('x_challengeBtn', 'yellow', '挑战', { dot: 'x_challengeRed' })],
  },
  [
    label('x_title', '首通奖励', { style: 'heading', align: 'center' }),
    inset(awardStrip('x_list', { pack: 'middle' })),
    label('x_left', '剩余挑战 3 次', { style: 'caption', align: 'center' }),
  ],
);
