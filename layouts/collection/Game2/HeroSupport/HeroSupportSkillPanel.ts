/*
 * Lists the skill levels; five cells of 96 with four gaps of 4 fill the 496 exactly.
 */
import { list, popup, text } from '../../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '助战技能' } }, [
  text('助战英雄在战斗中携带已解锁的最高一级', { style: 'note', align: 'center' }),
  list('x_list', { cell: 'Game2/HeroSupport/HeroSupportSkillItem', gap: 4, w: 488, h: 496 }),
]);
