import { flatList, inset, popup } from '../../../kit/index.ts';

/** The guards of a place and what they can do. */
export default popup({ title: '守将攻略', w: 704, h: 900 }, [
  flatList('x_heroList', { cell: 'Game2/HuangChengZb/HCZBGLHeroList', rows: 1, gap: 8, h: 166 }),
  inset(flatList('x_skillList', { cell: 'Game2/HuangChengZb/HCZBGLSkillList', gap: 4 }), { pad: 6 }),
]);
