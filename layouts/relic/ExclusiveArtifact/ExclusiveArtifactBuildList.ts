import { cell, label } from '../../kit/index.ts';

/** One effect of an exclusive artifact. */
export default cell(
  470,
  20,
  [label('x_text', '[强化+3]生命提高5%', { color: '#00ff00', align: 'left', y: 0 })],
  'azure',
);
