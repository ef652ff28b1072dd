import { digitalConversion } from '../../core/numberFormats.ts';
import { TxtContents as T } from '../../core/texts.ts';

/** Combat power in a line of text: 战力:1286万. */
export const powerWords = (power: number | undefined): string => T.ZHANLIMAOHAO + digitalConversion(power);
