import { popup } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

/** The guilds by their points. */
export default popup({ title: '公会排行', w: 704, h: 960 }, [
  rankBoard({ score: '积分', names: { playerHead: 'x_guildHead' } }),
]);
