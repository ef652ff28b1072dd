import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(616, 150, claimRow({ title: '累计击败 128 名守卫' }));
