/*
 * Puts the shared rank board in a tall popup, with its score column named for merit.
 */
import { popup } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

export default popup({ title: '军功排行', w: 704, h: 920 }, [rankBoard({ score: '累计军功' })]);
