/*
 * Draws a chapter tile with its name, three award previews and progress. Grey mask, passed stamp
 * and opening level start hidden, as do the stamps over the awards.
 */
import { darkPlate, flatCell, image, itemIcon, label, numbered } from '../../kit/index.ts';

/**
 * Side of an award in the tile; icons are scaled by 70 / 94 to reach it.
 */
const SIZE = 70;
const light = { size: 18, bold: true, color: '#ffffff' } as const;
/**
 * Counts from 0: x is 16, 95 and 174, and the last ends at 244, before the progress text at 254.
 * Awards are numbered from 1 and so subtract one; stamps are numbered from 0 and override y after
 * the spread.
 */
const at = (i: number) => ({ x: 16 + 79 * i, y: 98 });

/** A chapter and what it brings. */
export default flatCell(
  354,
  178,
  [
    image('x_bg', 'HeroesTried/htrials1.png', { x: 0, y: 0, w: 354, h: 178, touch: true }),
    label('x_name', '初入江湖', { size: 24, bold: true, tone: 'title', stroke: 4, x: 18, y: 20 }),
    darkPlate({ as: 'x_bg1', x: 8, y: 66, w: 338, h: 106 }),
    label('x_lab0', '奖励预览', { ...light, tone: 'title', x: 16, y: 73 }),
    label('x_lab1', '进度:', { ...light, x: 254, y: 110 }),
    label('x_lab2', '1/1', { ...light, x: 254, y: 136, sample: '12/12' }),
    ...numbered('x_award', 3, (as, number) => itemIcon(as, { ...at(number - 1), scale: SIZE / 94, touch: true })),
    ...numbered(
      'x_rec',
      3,
      (as, i) => image(as, 'OnlineRewards/onlineRewards1.png', { ...at(i), y: 112, w: SIZE, hidden: true }),
      0,
    ),
    image('x_zhez', 'PublicImage/img_mask_grey.png', { x: 0, y: 0, w: 354, h: 178, hidden: true }),
    image('x_pass', 'DunJia/DunJiaImg17.png', { x: 248, y: 4, hidden: true }),
    label('x_startLab', '55级开启', { size: 24, bold: true, align: 'center', x: 0, y: 76, w: 354, hidden: true }),
  ],
  'azure',
);
