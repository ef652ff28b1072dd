/*
 * A row of the shared claim layout, titled with the total of challenges it takes.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(616, 146, claimRow({ title: '累计挑战首领 50 次' }));
