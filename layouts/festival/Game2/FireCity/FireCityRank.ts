import { box, placed, popup, tabs } from '../../../kit/index.ts';
import { RANK_ROW, rankBoard, rankRow } from '../../../shared/rank.ts';
import { outputLine } from './FireCityRankItem.ts';

const W = 642;
const own = box('', [...rankRow({ own: true }), outputLine()], { w: W, h: RANK_ROW.h, centerX: 0 });

/** Who gets the most out of his cities, and who has done the most damage. */
export default popup({ title: '烽火排行', w: 704, h: 960, tabs: tabs('x_btn', ['产出排行', '伤害排行']) }, [
  box(
    '',
    [
      placed(
        { left: 0, right: 0, top: 12, bottom: 0 },
        rankBoard({ score: '每小时产出', cell: 'Game2/FireCity/FireCityRankItem', w: W, own }),
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
