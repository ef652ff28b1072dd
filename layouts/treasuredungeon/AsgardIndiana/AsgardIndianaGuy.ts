import { group, picture, popup } from '../../kit/index.ts';
import { onWheel, WHEEL, wheelHub, wheelPrizes } from '../../shared/prizeWheel.ts';

/** The first prize stands at the top, the others follow clockwise. */
const slot = (number: number) => onWheel(((number - 1) * Math.PI) / 4, 166);

export default popup({ title: '仙宫转盘', w: 640 }, [
  group(
    [
      group(
        [
          picture('AsgardIndiana/turntable.png', { kind: 'prizeWheelOfEight', x: 0, y: 0, w: WHEEL }),
          ...wheelPrizes(8, slot),
          ...wheelHub('AsgardIndiana'),
        ],
        { x: 34, y: 0, w: WHEEL, h: WHEEL },
      ),
    ],
    { w: 568, h: WHEEL },
  ),
]);
