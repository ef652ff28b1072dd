/*
 * Maps view names to functions that build a sample argument, where `piece` takes the first owned
 * piece at call time and so needs a non-empty list.
 */
import { getInstance2 } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';

const piece = () => getInstance2('HuanYuXingPanService').xingChenEquipArr[0]!;

export const samples: Samples = {
  XingChenBattlePanel: () => ({ siteId: 1, type: 1 }),
  ZwSdNuTips: piece,
  ZwSdTips: () => piece().equipId,
  ZiWeiShenDianEquipUpLv: piece,
  ZiWeiShenDianXiangQing: () => [],
};
