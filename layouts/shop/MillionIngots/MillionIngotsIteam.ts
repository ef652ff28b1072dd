import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** What so many days with a login bring. */
export default flatCell(690, 150, claimRow({ title: '累计登录300天' }));
