/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

export const rows: Rows = {
  applianceConfig: [
    { id: 1, name: '木牛流马', quality: 5, icon: 'image/PropIcon/machine.png', hp: 3600, atk: 420, def: 260 },
  ],
  applianceEquipConfig: [
    {
      id: 1,
      name: '青铜机簧',
      quality: 3,
      equipType: 1,
      icon: 'image/PropIcon/spring.png',
      text: '木牛流马的机关，一触即发。',
      hp: 320,
    },
  ],
};

export const pictures: Pictures = {
  'image/PropIcon/machine.png': { sign: 'battle-mech:wood' },
  'image/PropIcon/spring.png': { sign: 'gears:gold' },
};
