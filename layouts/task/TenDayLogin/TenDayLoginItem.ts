import { flatCell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** What a day of login brings. */
export default flatCell(632, 150, claimRow({ title: '累计登录 10 天' }));
