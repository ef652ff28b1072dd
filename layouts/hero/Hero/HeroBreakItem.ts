/*
 * Shows one breakthrough step as a single line of coloured text.
 */
import { cell, richText } from '../../kit/index.ts';

export default cell(
  184,
  24,
  [
    richText('x_breaDes', '<font color="#ffe9a6">100级</font> 突破至 <font color="#8ee88f">5</font>级', {
      size: 18,
      x: 0,
      y: 2,
      w: 184,
    }),
  ],
  'azure',
);
