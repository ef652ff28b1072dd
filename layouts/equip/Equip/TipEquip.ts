/*
 * Builds the shared tip about a kind of item, titled 神兵详情.
 */
import { kindTip } from '../../shared/equipment.ts';

export default kindTip('神兵详情');
