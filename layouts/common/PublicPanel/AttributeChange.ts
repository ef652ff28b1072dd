import { cell } from '../../kit/index.ts';
import { attributeChange, CHANGE } from '../../shared/attributeChange.ts';

export default cell(CHANGE.w, CHANGE.h, attributeChange());
