import { box, darkPlate, dot, image, label, namePlate, on, type Part, picture, piece, text } from '../../kit/index.ts';
import { amongPeaks } from '../../shared/tower.ts';

interface Gate {
  type: number;
  words: string;
  area: string;
  red: string;
  /** Its middle, where its foot stands, and how wide its picture is. */
  x: number;
  foot: number;
  w: number;
}

const gates: Gate[] = [
  { type: 2, words: '九天之境', area: 'x_jiuTian', red: 'x_jiutianRed', x: 116, foot: 410, w: 220 },
  { type: 3, words: '昆仑之柱', area: 'x_kunLun', red: 'x_kunlunRed', x: 604, foot: 410, w: 220 },
  { type: 1, words: '通天塔', area: 'x_tongTian', red: 'x_tongtianRed', x: 360, foot: 640, w: 440 },
  { type: 4, words: '洪荒之域', area: 'x_hongHuang', red: 'x_honghuangRed', x: 116, foot: 880, w: 230 },
  { type: 5, words: '阴阳神宫', area: 'x_yinYang', red: 'x_yinyangRed', x: 604, foot: 880, w: 230 },
  { type: 6, words: '噩梦塔', area: 'x_emeng', red: 'x_emengRed', x: 360, foot: 1070, w: 280 },
];

const outside = 'clouds drift over the edge';

function gate({ type, words, area, red, x, foot, w }: Gate): Part[] {
  const node = piece<'area' | 'building' | 'dot' | 'floor'>(`tower${type}`, {
    area,
    dot: red,
    floor: `x_cengLab${type}`,
  });
  const h = (w * 270) / 260;
  const top = foot + 0.09 * w - h;
  return [
    picture(`Tower/cloud${type}.png`, { kind: 'cityCloud', x: x - 0.62 * w, y: foot - 0.24 * w, w: 1.24 * w, outside }),
    node('area', (as) =>
      image(as, 'Tower/light.png', {
        kind: 'buildingLight',
        x: x - 0.3 * w - 30,
        y: top,
        w: 0.6 * w + 60,
        h: h + 50,
        touch: true,
        ...(type === 1 && { name: 'guideGate' }),
      }),
    ),
    node('building', (as) => image(as, `Tower/pagoda${type}.png`, { x: x - w / 2, y: top, w })),
    on(namePlate({ x: x - 80, y: foot, w: 160, h: 40 }), [
      text(words, { style: 'heading', tone: 'title', align: 'center', top: 9 }),
      node('dot', dot),
    ]),
    on(darkPlate({ x: x - 88, y: foot + 42, w: 176, h: 32 }), [
      node('floor', (as) => label(as, '周一/五/六/日开放', { size: 18, align: 'center', top: 7 })),
    ]),
  ];
}

export default amongPeaks([box('', gates.flatMap(gate), { x: 0, centerY: 0, w: 720, h: 1280 })]);
