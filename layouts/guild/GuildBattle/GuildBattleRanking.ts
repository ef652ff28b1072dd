import { group, popup, tabs } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

/** The members of both guilds by their feats. */
export default popup({ title: '功勋榜', w: 704, h: 960, tabs: tabs('x_btn', ['敌方公会', '我方公会']) }, [
  group([], { h: 4 }),
  rankBoard({ score: '功勋' }),
]);
