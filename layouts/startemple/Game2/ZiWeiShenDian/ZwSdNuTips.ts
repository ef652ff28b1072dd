/*
 * Popup for a piece in its place on the map: head, attributes and suits, with buttons to take it
 * off, change it or raise its tier.
 */
import { button, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { pieceHead, pieceSuits } from '../../../shared/starMap.ts';

export default popup(
  {
    title: '星辰装备',
    w: 640,
    foot: [
      button('x_downBtn', 'red', '卸下'),
      button('x_changeBtn', 'blue', '更换'),
      button('x_upLvBtn', 'yellow', '升阶', { dot: 'x_upLvRed' }),
    ],
  },
  [pieceHead(), attributeChanges('x_list', 5), pieceSuits(568)],
);
