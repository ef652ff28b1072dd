import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(616, 150, claimRow({ title: '第120层首通：云海听风孤客' }));
