import { list, popup } from '../../kit/index.ts';

/** One row of things, in the middle; more are scrolled to. */
export default popup({ title: '恭喜获得', w: 704, h: 235 }, [
  list('x_list', { cell: 'PublicIcon/GongXiIconNameList', rows: 1, gap: 8, left: 0, w: 632 }),
]);
