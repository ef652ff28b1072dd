import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** An award for a number of days with a login. */
export default flatCell(690, 150, claimRow({ title: '累计登录300天' }));
