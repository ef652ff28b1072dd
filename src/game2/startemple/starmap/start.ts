import { getInstance2 } from '../../../core/registry.ts';
import { sharePower } from '../../../game/hero/power/shares.ts';
import { takeLogin } from '../../../login/loginPushes.ts';

const starMap = () => getInstance2('HuanYuXingPanService');

// These services are created at the login, because each one makes its screen reachable.
takeLogin(() => {
  starMap();
  getInstance2('ZwSdUpLvService');
  getInstance2('ZwSdEquipUpLvService');
  getInstance2('HyXpRefineService');
});
sharePower('starTemple', () => {
  const totals = starMap().getZwSdAtt();
  return { flat: [totals], percent: [totals] };
});
