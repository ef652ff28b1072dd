/*
 * Builds the travel panel: the level with its points and award button, then the list of tasks.
 */
import { activityPanel, bar, button, flatList, group, image, inset, label } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The sign is 84 high at most for this inset, since 112 less two pads of 14 leaves 84.
 */
const level = inset(
  group(
    [
      image('', 'TravelsLv/travelSign.png', { kind: 'activityIcon', sign: 'treasure-map:paper', x: 0, y: 0, w: 84 }),
      label('x_lv', '游历等级 20 级', { style: 'heading', x: 100, y: 12 }),
      bar('x_bar', 320, { color: 'gold', label: 'x_points', words: '1200/1500', x: 100, y: 50 }),
      button('x_awardBtn', 'green', '等级奖励', { right: 6, y: 16, dot: 'x_awardRed' }),
    ],
    { ground: 'silk' },
  ),
  { pad: 14, h: 112 },
);

/**
 * The key under also repeats the poster's path to give that picture its word, so the two strings
 * have to change together.
 */
export default activityPanel(
  {
    poster: {
      as: 'x_bg',
      path: 'TravelsLv/TravelsLvPoster.jpg',
      also: { 'TravelsLv/TravelsLvPoster.jpg': { word: '行遍异界，处处有获' } },
    },
    offer: [timeLeft('x_time', { words: '活动时间:', x: 26, y: 146 })],
    window: ['七日', '游历'],
  },
  [level, flatList('x_list', { cell: 'TravelsLv/TravelsLvTaskList', gap: 4 })],
);
