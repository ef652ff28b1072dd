/*
 * Builds a question with a tick and, above it, a row from the cost to the goods.
 */
import { itemIcon, picture, row } from '../../kit/index.ts';
import { question } from '../../shared/question.ts';

const exchange = [itemIcon('x_costIcon'), picture('Recruit1/arrow.png', { kind: 'arrow' }), itemIcon('x_propIcon')];

export default question({ tick: true, guide: 'guide087', above: [row(exchange, { gap: 28, centerX: 0 })] });
