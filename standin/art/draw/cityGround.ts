/** Ground of the city: terraces, roads and a round square, with the palace far behind. */
import { blossom, grove, palace, pond, quarter, road } from './countryside.ts';
import { cloud, MOODS, mistBand, peaks } from './land.ts';
import { dot, flat, group, light, line, n, oval, ovalLine, Pic, rect } from './paint.ts';

/**
 * Ground of the city, 1440 x 1560: its middle 720 x 1280 are what a small screen shows, the rest is for tall and wide ones.
 * Drawn in the coordinates of that middle part. Sky and peaks, then terraces like cut paper with pale roads and a round square.
 */
export function cityGround(): string {
  const pic = new Pic();
  const m = MOODS[0]!;
  const L = -360;
  const R = 1080;
  /** Its shade falls on the terrace behind it; the next one covers its foot. */
  const terraceOf = (y: number, edge: string, tone: string, deep: string) => {
    const shade = pic.lin({ 0: ['#1f6a62', 0], 0.13: ['#1f6a62', 0.16], 0.32: ['#1f6a62', 0] });
    return (
      flat(`M${L},${y - 16}${edge}V${y + 90}H${L}Z`, shade) +
      flat(`M${L},${y}${edge}V${y + 270}H${L}Z`, pic.lin({ 0: light(tone, 0.3), 0.18: tone, 0.9: deep, 1: deep })) +
      line(`M${L},${y}${edge}`, '#fffbe0', 3.5, 0.55)
    );
  };
  const wide = (body: string) => group(body, `translate(${L} 0)`);
  const ways: (readonly [number, number, number])[][] = [
    [
      [L - 20, 330, 9],
      [-160, 336, 9],
      [14, 402, 12],
      [170, 346, 10],
      [340, 314, 9],
      [500, 318, 9],
      [646, 328, 9],
      [860, 380, 11],
      [R + 20, 400, 13],
    ],
    [
      [L - 20, 452, 15],
      [-240, 470, 16],
      [-133, 495, 17],
      [40, 540, 19],
      [200, 566, 20],
      [360, 556, 20],
    ],
    [
      [520, 556, 19],
      [700, 566, 20],
      [860, 596, 22],
      [987, 635, 24],
      [R + 20, 664, 26],
    ],
    [
      [340, 566, 15],
      [252, 630, 18],
      [238, 730, 21],
      [286, 836, 25],
      [374, 930, 29],
      [378, 1070, 34],
      [326, 1230, 40],
      [344, 1440, 48],
    ],
    [
      [412, 530, 16],
      [404, 440, 12],
      [420, 370, 9],
      [420, 296, 6],
    ],
  ];
  const each = (f: (q: readonly (readonly [number, number, number])[]) => string) => ways.map(f).join('');
  const stone = pic.lin({ 0: '#fdf5dc', 1: '#ecdcb4' });
  return pic.end(
    1440,
    1560,
    rect(L, -140, 1440, 800, pic.lin({ 0: '#4f9dba', 0.3: '#9fd0d3', 0.56: '#fbeecd' })) +
      dot(150, 150, 130, pic.rad({ 0: ['#fffbe0', 0.75], 1: ['#fffbe0', 0] })) +
      dot(150, 150, 56, '#fff8dc') +
      cloud(330, -30, 260, '#fffaf0', 0.8) +
      cloud(-300, 40, 280, '#fffaf0', 0.75) +
      cloud(800, 30, 260, '#fffaf0', 0.75) +
      wide(
        peaks(pic, 'cityfar', 1440, 330, 170, 300, 160, '#8abccb', m.mist) +
          mistBand(pic, 190, 170, 1440, m.mist, 0.8) +
          peaks(pic, 'citymid', 1440, 350, 80, 170, 190, '#4d9aa6', m.mist) +
          mistBand(pic, 250, 90, 1440, m.mist, 0.6),
      ) +
      terraceOf(286, `C-200,262 20,300 200,284S560,262 720,290S1000,300 ${R},280`, '#b4dcae', '#7fbf98') +
      quarter(pic, -200, 300, 0.9, '#b4dcae', 7) +
      quarter(pic, 820, 304, 0.85, '#b4dcae', 6) +
      palace(pic, 420, 292, 1.02) +
      blossom(262, 302, 0.6) +
      blossom(590, 302, 0.6, '#f6c0c4') +
      terraceOf(452, `C-160,420 60,470 240,452S620,430 760,458S980,470 ${R},446`, '#a0d2a2', '#5dab8a') +
      grove(-60, 452, 0.8, '#4f9f88') +
      grove(214, 460, 0.7, '#4f9f88') +
      grove(610, 452, 0.75, '#4f9f88') +
      quarter(pic, 900, 470, 1.25, '#9fd0a4', 5) +
      quarter(pic, -270, 440, 1.2, '#9fd0a4', 4) +
      blossom(700, 486, 0.9) +
      terraceOf(652, `C-180,680 40,640 200,668S560,690 720,650S980,640 ${R},668`, '#92cb98', '#4a9b82') +
      grove(-90, 690, 1, '#3c8f7c') +
      grove(20, 668, 0.8, '#3c8f7c') +
      grove(700, 668, 0.9, '#3c8f7c') +
      grove(860, 720, 1.1, '#3c8f7c') +
      pond(pic, -220, 770, 1.1) +
      blossom(-110, 790, 1.2) +
      quarter(pic, 960, 800, 1.7, '#8cc99a', 4) +
      terraceOf(850, `C-200,820 60,880 260,850S620,826 780,862S980,880 ${R},842`, '#82c291', '#3c8d78') +
      grove(30, 872, 1.05, '#2f8272') +
      grove(690, 862, 1, '#2f8272') +
      grove(-200, 880, 1.3, '#2f8272') +
      grove(940, 890, 1.2, '#2f8272') +
      blossom(790, 910, 1.3) +
      terraceOf(1050, `C-160,1084 80,1030 260,1062S620,1080 760,1044S1000,1040 ${R},1070`, '#70b488', '#2f7c6f') +
      grove(86, 1074, 1, '#26736a') +
      grove(-220, 1100, 1.4, '#26736a') +
      pond(pic, 566, 1066, 0.84) +
      blossom(478, 1062, 1.05) +
      pond(pic, 930, 1150, 1.4) +
      blossom(-90, 1110, 1.5) +
      terraceOf(1250, `C-180,1220 60,1280 240,1256S600,1230 780,1262S1000,1280 ${R},1246`, '#5fa47c', '#256258') +
      grove(130, 1290, 1.3, '#1f5f58') +
      grove(640, 1290, 1.3, '#1f5f58') +
      grove(900, 1300, 1.5, '#1f5f58') +
      each((q) => flat(road(q, 4), '#2f7a66', 0.28)) +
      oval(440, 552, 206, 68, '#2f7a66', 0.28) +
      each((q) => flat(road(q, 0), stone)) +
      each((q) =>
        flat(
          road(
            q.map(([x, y, w]) => [x, y, w * 0.45] as const),
            0,
          ),
          '#fffaf0',
          0.5,
        ),
      ) +
      oval(440, 546, 200, 63, stone) +
      ovalLine(440, 544, 184, 55, '#d9c49b', 3, 0.8) +
      oval(440, 544, 92, 27, '#fffaf0', 0.7) +
      ovalLine(440, 544, 92, 27, '#d9c49b', 2.4, 0.8) +
      line(
        [0, 1, 2, 3, 4, 5, 6, 7]
          .map((i) => {
            const a = (i * Math.PI) / 4 + 0.39;
            return `M${n(440 + Math.cos(a) * 98)},${n(544 + Math.sin(a) * 29)}L${n(440 + Math.cos(a) * 180)},${n(544 + Math.sin(a) * 54)}`;
          })
          .join(''),
        '#d9c49b',
        2.4,
        0.7,
      ) +
      cloud(640, 770, 190, '#fffaf0', 0.6) +
      cloud(-60, 1010, 200, '#fffaf0', 0.6) +
      cloud(860, 980, 240, '#fffaf0', 0.7) +
      cloud(-340, 600, 220, '#fffaf0', 0.75),
    `${L} -140 1440 1560`,
  );
}
