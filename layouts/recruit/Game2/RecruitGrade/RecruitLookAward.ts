import { inset, popup } from '../../../kit/index.ts';
import { oddsList } from '../../../shared/drawResult.ts';

export default popup({ title: '奖励预览', w: 640, h: 600 }, [inset(oddsList('x_list', { columns: 4 }), { pad: 36 })]);
