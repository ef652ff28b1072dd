/*
 * Sets up the shared treasure hunt page with no name suffix.
 */
import { treasureHunt } from '../../shared/treasureHunt.ts';

export default treasureHunt({ suffix: '', many: '寻宝15次', window: ['寻宝', '高级'], blocks: 'page' });
