import { list, popup } from '../../kit/index.ts';

/** Three rows of things; the game makes it smaller for less. */
export default popup({ title: '恭喜获得', w: 640, h: 509 }, [
  list('x_list', { cell: 'PublicIcon/GongXiIconNameList', columns: 4, gap: 8, gapY: 4, left: 32, w: 504 }),
]);
