import { bar, group, image, popup } from '../../../kit/index.ts';
import { rankBoard } from '../../../shared/rank.ts';
import { GRADE } from '../../../shared/throneWar.ts';

/** Beside the player's own row: how far he is in his grade. */
const progress = group(
  [
    image('x_icon', 'WangZuoWar/grade1.png', { ...GRADE, x: 0, y: 26, w: 48 }),
    bar('x_bar', 114, { color: 'gold', label: 'x_score', words: '245/300', x: 72, y: 74 }),
  ],
  { right: 28, bottom: 0, w: 208, h: 108 },
);

export default popup({ title: '王座排行', w: 704, h: 960 }, [
  rankBoard({ score: '王座段位', cell: 'Game2/ThronePeak/TPRankItem', ownRoom: 170 }),
  progress,
]);
