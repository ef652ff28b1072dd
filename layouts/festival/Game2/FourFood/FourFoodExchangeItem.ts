import { flatCell } from '../../../kit/index.ts';
import { giftRow } from '../../../shared/goods.ts';

export default flatCell(608, 150, giftRow({ title: '桂花糖藕羹' }));
