/*
 * Popup that shows a piece with head and attributes only; its one button leads to the sources.
 */
import { button, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { pieceHead } from '../../../shared/starMap.ts';

export default popup({ title: '星辰装备', foot: [button('x_btn', 'blue', '来源')] }, [
  pieceHead(),
  attributeChanges('x_list', 5),
]);
