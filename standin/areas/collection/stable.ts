/** The mounts that the player owns. */
import type { Mount } from '../../../src/schema/types.ts';
import { DAY, type Player, part } from '../../area.ts';

export const mount = (mountId: number, growth: Partial<Mount> = {}): Mount => ({
  mountId,
  mountLv: 1,
  mountStar: 0,
  skinId: 0,
  mountHxStage: 1,
  mountHxTypeLv: '1:0#2:0#3:0',
  mountBlood: '',
  mountBloodLv: '',
  ...growth,
});

/** The veteran's second mount is one step from its transformation. */
const veteranMounts = (): Mount[] => [
  mount(1, {
    mountLv: 24,
    mountStar: 1,
    mountHxStage: 2,
    mountHxTypeLv: '1:7#2:6#3:5',
    mountBlood: '11#12',
    mountBloodLv: '11:3#12:3#13:2',
  }),
  mount(2, { mountLv: 12, mountHxTypeLv: '1:4#2:5#3:5', mountBlood: '21#22', mountBloodLv: '21:3#22:3' }),
  mount(3, { mountLv: 5 }),
];

export const stable = part('mounts', ({ isVeteran, now }) => ({
  owned: isVeteran ? veteranMounts() : [],
  ridden: isVeteran ? 1 : 0,
  /** `num` is when a skin ends; 0: never. */
  skins: isVeteran ? [{ id: 1, num: now + 7 * DAY }] : [],
  worn: 0,
}));

export const find = (player: Player, id: number) => stable(player).owned.find(({ mountId }) => mountId === id);
