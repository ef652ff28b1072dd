/*
 * Builds the shared popup of attribute changes under the title 强化成功.
 */
import { changesPopup } from '../../shared/equipment.ts';

export default changesPopup('强化成功');
