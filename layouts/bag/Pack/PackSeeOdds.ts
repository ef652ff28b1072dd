/*
 * Shows a scrolling list of names with their odds on a dark plate.
 */
import { darkPlate, group, list, placed, popup } from '../../kit/index.ts';

/**
 * Twenty on both sides leave 448 of the 488, which is the width of a PackSeeOddsList cell.
 */
const room = { left: 20, right: 20, top: 20, bottom: 20 };

export default popup({ title: '概率公示' }, [
  group([darkPlate({ as: 'x_ground' }), placed(room, list('x_list', { cell: 'Pack/PackSeeOddsList', gap: 14 }))], {
    w: 488,
    h: 480,
  }),
]);
