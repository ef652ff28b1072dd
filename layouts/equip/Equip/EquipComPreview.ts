/*
 * Builds the shared popup of attribute changes under the title 升阶预览.
 */
import { changesPopup } from '../../shared/equipment.ts';

export default changesPopup('升阶预览');
