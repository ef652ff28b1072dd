import { group, picture, popup } from '../../kit/index.ts';
import { roundSign } from '../../shared/arenaScreen.ts';
import { podium } from '../../shared/podium.ts';
import { rankBoard } from '../../shared/rank.ts';

export default popup({ title: { as: 'x_title', text: '历练进度榜' }, w: 704, h: 1060 }, [
  group(
    [
      picture('Rank/podiumGround.jpg', { kind: 'view', sign: 'stadium', x: 0, y: 0, w: 632, h: 290 }),
      picture('PublicSource/stageFrame.png', { kind: 'selection', edges: '32,32,32,32', x: -4, y: -4, w: 640, h: 298 }),
      podium({ size: 0.68, step: 204, x: -14, y: 0, likes: false }),
      roundSign('x_awardBtn', '奖励', 'present:red', { x: 556, y: 8, w: 64, dot: 'x_red' }),
    ],
    { w: 632, h: 294 },
  ),
  rankBoard({ score: '积分', names: { scoreHead: 'x_scoreHead', playerHead: 'x_playerHead' } }),
]);
