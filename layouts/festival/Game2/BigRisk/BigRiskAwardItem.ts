import { flatCell } from '../../../kit/index.ts';
import { claimRow } from '../../../shared/claimRow.ts';

/** An award of the round, with the tokens that it takes. */
export default flatCell(616, 150, claimRow({ title: '集齐 1280 枚冒险徽印' }));
