import { TxtContents as areaTexts } from '../../generated/areas/texts.ts';
import { textTable } from './frameTexts.ts';

/** The texts of the game, which the build joins out of the areas' `texts.ts`. */
export const TxtContents = textTable(areaTexts);
