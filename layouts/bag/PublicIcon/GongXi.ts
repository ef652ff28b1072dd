import { list, popup } from '../../kit/index.ts';

/** What the player has gained: three rows. Code makes the pop-up lower for fewer things. */
export default popup({ title: '恭喜获得', w: 640, h: 509 }, [
  list('x_list', { cell: 'PublicIcon/GongXiIconNameList', columns: 4, gap: 8, gapY: 4, left: 32, w: 504 }),
]);
