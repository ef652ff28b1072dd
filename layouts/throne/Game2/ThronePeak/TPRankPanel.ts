import { image, popup } from '../../../kit/index.ts';
import { rankBoard } from '../../../shared/rank.ts';
import { GRADE } from '../../../shared/throneWar.ts';

/** The throne peak's ranking. `x_grade` is the sign in the player's own row. */
export default popup({ title: '巅峰排行', w: 704, h: 960 }, [
  rankBoard({ score: '王座段位', cell: 'Game2/ThronePeak/TPRankItem', ownRoom: 178 }),
  image('x_grade', 'WangZuoWar/grade1.png', { ...GRADE, right: 180, bottom: 30, w: 48, h: 48 }),
]);
