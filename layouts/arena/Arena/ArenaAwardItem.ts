import { flatCell, flatList, image, keptLabel } from '../../kit/index.ts';

/** What a band of places wins. The first three have a medal in place of the numbers. */
export default flatCell(692, 138, [
  image('Image1', 'GradeSprint/GradeSprintImg3.png', {
    x: 0,
    y: 0,
    w: 692,
    h: 138,
    edges: '30,30,30,30',
    name: '背景',
  }),
  image('x_rankImg', 'PublicImage/img_rank_1.png', { x: 94, y: 69, anchor: 0.5, name: '排名图片', sample: false }),
  flatList('x_award', {
    cell: 'PublicIcon/PublicIconList',
    rows: 1,
    gap: 6,
    x: 261,
    y: 22,
    w: 400,
    h: 94,
    name: '奖励列表',
  }),
  keptLabel('x_rankLab', '1001-99999', {
    size: 28,
    bold: true,
    align: 'center',
    valign: 'middle',
    x: 4,
    y: 55,
    w: 180,
    name: '排名',
  }),
]);
