/*
 * Builds the shared tip about a kind of item, titled 图纸详情.
 */
import { kindTip } from '../../shared/equipment.ts';

export default kindTip('图纸详情');
