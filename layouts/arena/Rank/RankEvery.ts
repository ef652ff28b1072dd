/*
 * Shows one ranking in full, with a podium and an awards button over the board of scores. The
 * title and the two column heads have names, so the same pop-up can serve rankings that are worded
 * differently.
 */
import { group, picture, popup } from '../../kit/index.ts';
import { roundSign } from '../../shared/arenaScreen.ts';
import { podium } from '../../shared/podium.ts';
import { rankBoard } from '../../shared/rank.ts';

export default popup({ title: { as: 'x_title', text: '历练进度榜' }, w: 704, h: 1060 }, [
  group(
    [
      picture('Rank/podiumGround.jpg', { kind: 'view', sign: 'stadium', x: 4, y: 4, w: 624, h: 282 }),
      picture('PublicSource/stageFrame.png', { kind: 'selection', x: -5, y: -5, w: 642, h: 300 }),
      podium({ size: 0.68, step: 204, x: -14, y: 0, likes: false }),
      roundSign('x_awardBtn', '奖励', 'present:red', { x: 556, y: 8, w: 64, dot: 'x_red' }),
    ],
    { w: 632, h: 294 },
  ),
  rankBoard({ score: '积分', names: { scoreHead: 'x_scoreHead', playerHead: 'x_playerHead' } }),
]);
