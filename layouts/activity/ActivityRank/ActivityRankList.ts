import { awardStrip, flatCell, headIcon, label } from '../../kit/index.ts';
import { band, ground } from '../../shared/awardRow.ts';

/** A place of the race, who holds it, and what it wins. */
export default flatCell(690, 150, [
  ground(),
  band(),
  label('x_lab', '第1名 (消耗元宝达到50000)', { style: 'heading', tone: 'title', ground: 'azure', x: 24, y: 12 }),
  headIcon('x_headRunTime', { x: 18, y: 52, w: 82, touch: true }),
  label('x_name', 'S12.一剑霜寒十四州', { style: 'strong', x: 108, y: 56, maxWidth: 200 }),
  label('x_integralLab', '消耗元宝', { size: 18, tone: 'caption', x: 108, y: 86 }),
  label('x_integralNum', '12865000', { size: 18, bold: true, x: 108, y: 112 }),
  awardStrip('x_award', { size: 84, right: 20, y: 49, w: 354, pack: 'end' }),
]);
