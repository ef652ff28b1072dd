/*
 * Shows one ranking in a popup, without tabs, filter or awards.
 */
import { popup } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

export default popup({ title: '闯关排行榜', w: 704, h: 1000 }, [
  rankBoard({ score: '通关', cell: 'LianYuTrial/LianYuInfernalRankItem' }),
]);
