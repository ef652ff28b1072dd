import { cell } from '../../kit/index.ts';
import { RECOMMENDED_WIDTH, recommendedHead } from '../../shared/recommended.ts';

export default cell(RECOMMENDED_WIDTH, 186, recommendedHead('RecommendBattle/btn_2_0.png'));
