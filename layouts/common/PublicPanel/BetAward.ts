import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(632, 150, claimRow({ title: '累计竞猜正确 10 次' }));
