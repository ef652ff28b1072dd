import { image, label } from '../../kit/index.ts';
import { placeRow } from '../../shared/placeRow.ts';

/** A place where a thing comes from. */
export default placeRow([
  image('x_icon', 'image/gainWay/way1.png', { kind: 'sign', sign: 'pagoda:red', left: 14, top: 14, w: 80 }),
  label('x_name', '通天塔第三十层', { style: 'heading', left: 112, top: 43 }),
  label('x_lockLab', '通关解锁：第十二章', {
    size: 18,
    bold: true,
    tone: 'bad',
    align: 'right',
    right: 18,
    top: 14,
    w: 280,
  }),
]);
