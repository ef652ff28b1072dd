/*
 * Shows seven daily gifts as a centred row of three and one of four, with a note of two rules
 * below.
 */
import { activityPanel, group, list, rowGround, text } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

const path = 'ServerIntegrateSign/poster3.jpg';

/**
 * Cells are 189 wide and overlap by 11, so each adds 178 and the last one 11 more. Three days take
 * 545; four would take 723 and are held to 720.
 */
const days = (as: string, count: number) =>
  list(as, {
    cell: 'Game2/ServerIntegrate/ServerIntegrateSignItem',
    rows: 1,
    gap: -11,
    centerX: 0,
    w: Math.min(720, count * 178 + 11),
    h: 250,
  });

/**
 * The ground has the size of the group, so change both together.
 */
const note = group(
  [
    rowGround({ x: 0, y: 0, w: 690, h: 116 }),
    text('一、合服期间，每天可领取一份贺礼。\n二、错过的贺礼，活动结束前可补领。', {
      x: 28,
      y: 34,
      w: 634,
      lines: 2,
    }),
  ],
  { w: 690, h: 116, ground: 'silk' },
);

/** Gifts for the days after a merge of servers, in two rows. */
export default activityPanel(
  {
    poster: { as: '', path, also: { [path]: { kind: 'poster' } } },
    offer: [
      text('诸界合一，同贺新程', { style: 'name', x: 26, y: 52 }),
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 140 }),
    ],
    window: ['七日', '签到', '冲级'],
  },
  [days('x_list1', 3), days('x_list2', 4), note],
);
