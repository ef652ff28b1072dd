import { label } from '../../kit/index.ts';
import { buyDialog } from '../../shared/buyDialog.ts';
import { itemHead } from '../../shared/itemHead.ts';

export default buyDialog(itemHead(label('x_limitLab', '每日限购: 10/10', 'caption')));
