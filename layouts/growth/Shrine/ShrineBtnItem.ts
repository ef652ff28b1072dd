/*
 * Makes a 127 by 46 tab from the shared tab picture and words.
 */
import { cell } from '../../kit/index.ts';
import { tabPicture, tabWords } from '../../shared/tab.ts';

export default cell(127, 46, [tabPicture('x_btn'), tabWords('x_name', '重 生')]);
