import { flatCell, image } from '../../../kit/index.ts';
import { starSuit } from '../../../shared/starSuit.ts';

const star = image('Image3', 'ZiWeiShenDian/star.png', { kind: 'sign', sign: 'polar-star:gold', x: 10, y: 2, w: 38 });

/** What enough good pieces on a star map add. */
export default flatCell(636, 116, starSuit('穿戴7件12阶以上', [star]));
