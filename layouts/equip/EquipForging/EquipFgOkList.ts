import { cell, label } from '../../kit/index.ts';
import { pieceRow } from '../../shared/equipment.ts';

/** A piece that comes from the anvil. */
export default cell(636, 132, [
  ...pieceRow(1),
  label('x_suitName', '套装：破军', { style: 'strong', x: 380, y: 14 }),
  label('x_steps', '2件套：攻击+6%\n4件套：暴击率+5%\n6件套：暴击伤害+15%', { style: 'minor', x: 380, y: 44 }),
]);
