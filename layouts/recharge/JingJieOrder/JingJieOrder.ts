import {
  activityPanel,
  awardStrip,
  box,
  button,
  darkPlate,
  flatList,
  image,
  label,
  on,
  ownRowGround,
  text,
} from '../../kit/index.ts';
import { PASS_COLUMNS } from '../../shared/pass.ts';

const offer = [
  image('x_title', 'JingJieOrder/jjorderImg1.png', { x: 20, y: 24, w: 240, h: 60 }),
  label('x_lab', '提升境界，即可领取丰厚奖励', { style: 'strong', x: 26, y: 98 }),
  label('x_lab0', '立即前往', { style: 'good', size: 22, underline: true, x: 26, y: 138, touch: true }),
];
const page = activityPanel({ poster: 'JingJieOrder/realmPoster.png', offer, window: ['境界', '进阶', '至尊'] }, []);

const heading = (as: string, words: string, middle: number) =>
  label(as, words, { bold: true, tone: 'title', align: 'center', x: middle - 60, y: 8, w: 120 });
const headings = [
  heading('x_m_1', '境界等级', PASS_COLUMNS.title),
  heading('x_m_2', '普通奖励', PASS_COLUMNS.common),
  heading('x_m_3', '进阶奖励', PASS_COLUMNS.advanced),
];
const purchase = [
  ownRowGround({ x: 0, y: 0, w: 690, h: 112 }),
  text('解锁\n可得', { style: 'heading', x: 24, y: 30 }),
  awardStrip('x_awardList', { size: 84, x: 84, y: 14, w: 420 }),
  button('x_buyBtn', 'yellow', '解锁战令', { x: 514, y: 30 }),
];

export default {
  ...page,
  parts: [
    ...page.parts,
    on(darkPlate({ x: 15, y: 366, w: 690, h: 36 }), headings),
    flatList('x_list', { cell: 'JingJieOrder/JingJieOrderList', gap: 4, left: 15, right: 15, top: 408, bottom: 340 }),
    box('x_awardBox', purchase, { x: 15, bottom: 220, ground: 'silk' }),
  ],
};
