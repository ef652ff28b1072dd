import { flatCell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

/** A step of the festival, or one of its daily tasks. */
export default flatCell(616, 150, claimRow({ title: '在奇货坊购买 1 件商品' }));
