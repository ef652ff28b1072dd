import { dot, flatCell, image } from '../../../kit/index.ts';
import { CARD, cardCount, recipeCard } from '../../../shared/recipeCard.ts';

/** A recipe: a picture once it is learned, until then a grey one with the pieces found so far. */
export default flatCell(CARD.w, CARD.h, [
  ...recipeCard('麻薯包包', { touch: true }),
  image('x_icon', 'image/PropIcon/props21.png', { x: 63, y: 76, anchor: 0.5, scale: 0.5, hidden: true }),
  cardCount('x_dNum', '0/3', '120/120'),
  dot('x_studyBtnRed', { x: 99, y: 0 }),
]);
