import { box, group, iconButton, itemIcon, numbered, picture, popup } from '../../kit/index.ts';

const [WHEEL, RADIUS, ICON, PRIZE] = [500, 166, 94, 80];
const MIDDLE = WHEEL / 2;

/** The first prize stands at the top, the others follow clockwise. */
function slot(number: number) {
  const angle = ((number - 1) * Math.PI) / 4;
  const corner = (share: number) => Math.round(MIDDLE + RADIUS * share - PRIZE / 2);
  return { x: corner(Math.sin(angle)), y: corner(-Math.cos(angle)) };
}

export default popup({ title: '仙宫转盘', w: 640 }, [
  group(
    [
      group(
        [
          picture('AsgardIndiana/turntable.png', { kind: 'prizeWheelOfEight', x: 0, y: 0, w: WHEEL }),
          ...numbered('x_award', 8, (as, n) => itemIcon(as, { ...slot(n), scale: PRIZE / ICON, touch: true })),
          box('x_pointer', [picture('AsgardIndiana/pointer.png', { kind: 'upArrow', centerX: 0, y: 0, h: 72 })], {
            x: MIDDLE,
            y: MIDDLE,
            w: 230,
            h: 230,
            anchor: 0.5,
          }),
          iconButton('x_drawBtn', 'AsgardIndiana/spin.png', {
            kind: 'seal',
            word: '抽',
            centerX: 0,
            centerY: 0,
            w: 110,
          }),
        ],
        { x: 34, y: 0, w: WHEEL, h: WHEEL },
      ),
    ],
    { w: 568, h: WHEEL },
  ),
]);
