import { popup } from '../../../kit/index.ts';
import { rankBoard } from '../../../shared/rank.ts';

export default popup({ title: '巅峰排行', w: 704, h: 960 }, [
  rankBoard({ score: '王座段位', cell: 'Game2/ThronePeak/TPRankItem' }),
]);
