/*
 * Lays out one award for reaching a rank as a claim row.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

export default cell(648, 150, claimRow({ title: '达到黄金段位并发起 3 场比赛' }));
