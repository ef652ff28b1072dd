import { box, darkPlate, flatCell, group, image, label, numbered, type Part } from '../../kit/index.ts';

const TILE = { w: 70, h: 70 } as const;
const step = (it: Part, i: number): Part => group([it], { x: 16 + 79 * i, y: 98, ...TILE });
/** One layer of all three awards. */
const three = (name: string, from: number, make: (as: string, i: number) => Part): Part[] =>
  numbered(name, 3, (as, number) => step(make(as, number - from), number - from), from);
const light = { size: 18, bold: true, color: '#ffffff' } as const;

/** A chapter and what it brings. */
export default flatCell(
  354,
  178,
  [
    image('x_bg', 'HeroesTried/htrials1.png', { x: 0, y: 0, w: 354, h: 178, touch: true }),
    darkPlate({ as: 'x_bg1', x: 8, y: 66, w: 338, h: 106 }),
    label('x_lab0', '奖励预览', { ...light, tone: 'title', x: 16, y: 73 }),
    label('x_lab1', '进度:', { ...light, x: 254, y: 110 }),
    label('x_lab2', '1/1', { ...light, x: 254, y: 136, sample: '12/12' }),
    ...three('x_award', 1, (as, i) =>
      image(as, `image/PropIcon/props${i + 20}.png`, { x: 0, y: 0, ...TILE, touch: true }),
    ),
    ...three('x_awardBox', 1, (as) => box(as, [], { x: 0, y: 0, w: 94, h: 94, scale: 70 / 94 })),
    ...three('x_rec', 0, (as) =>
      image(as, 'OnlineRewards/onlineRewards1.png', { x: 0, y: 14, w: 70, touch: true, hidden: true }),
    ),
    image('x_zhez', 'PublicImage/img_mask_grey.png', { x: 0, y: 0, w: 354, h: 178, hidden: true }),
    image('x_pass', 'DunJia/DunJiaImg17.png', { x: 248, y: 4, hidden: true }),
    label('x_startLab', '55级开启', { size: 24, bold: true, align: 'center', x: 0, y: 76, w: 354, hidden: true }),
  ],
  'azure',
);
