/*
 * Sets up the shared treasure hunt page with the suffix 'High'.
 */
import { treasureHunt } from '../../shared/treasureHunt.ts';

export default treasureHunt({ suffix: 'High', many: '寻宝10次', window: ['寻宝', '高级'], blocks: 'buttons' });
