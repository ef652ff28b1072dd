import { label, list } from '../../kit/index.ts';
import { placeRow } from '../../shared/placeRow.ts';

/** An activity from which a thing comes, with what else it gives. */
export default placeRow([
  label('x_fromLab', '来自', { tone: 'caption', left: 44, top: 12 }),
  label('x_name', '七日奇宝', { style: 'strong', underline: true, left: 92, top: 12 }),
  list('x_list', {
    cell: 'PublicIcon/PublicIconList',
    rows: 1,
    gap: 10,
    left: 44,
    top: 43,
    w: 550,
    h: 94,
    scale: 0.58,
  }),
]);
