import { cell } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

export default cell(216, 40, [costLine({ centerX: 0, y: 3 })]);
